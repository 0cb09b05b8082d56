/*
 * Plays sounds and shows effects as the clip of the boss reaches their moments. begin() picks the
 * two lists for a state, and update() takes what is due from their front and switches off effects
 * that have ended. The lists are views into soundData and effectData, so those vectors must not
 * change while a state runs.
 */
#include "game/enemies/boss/BossCues.h"

#include "engine/base/Console.h"
#include "engine/scene/Class.h"
#include "ui/audio/MusicManager.h"

const Class BossCues::description = Class::of<BossCues>("BossCues").FIELDS(BossCues, soundData, effectData);

namespace {

// Those of the present state, none when it has none.
template <class Data>
auto keyframesOf(const std::vector<Data>& all, NianBossState state, NianBossAttackType attack) {
  using Keyframes = std::span<const typename decltype(Data::keyframeData)::value_type>;
  // The attack type matters just for attacks; in other states the first entry with the state wins.
  auto found = std::ranges::find_if(all, [&](const Data& one) {
    return one.actionState == state && (state != NianBossState::攻击 || one.attackType == attack);
  });
  return found == all.end() ? Keyframes() : Keyframes(found->keyframeData);
}

// Hands out one keyframe a call, so the list must be sorted by time. With keyframes at 0.2 and
// 0.25 and a time of 0.3, the first call gives 0.2 and the call of the next frame 0.25. The
// pointer stays good after the view shrinks, since it points into the data itself.
template <class Keyframe>
const Keyframe* takeDue(std::span<const Keyframe>& waiting, float time) {
  if (waiting.empty() || time < waiting.front().keyframe) return nullptr;
  const Keyframe& due = waiting.front();
  waiting = waiting.subspan(1);
  return &due;
}

void play(NianBossSoundType sound) {
  using Stone = MusicManager::StoneType;
  switch (sound) {
    case NianBossSoundType::砸地:
      return MusicManager::PlayThing(Stone::Knock, 0, false);
    case NianBossSoundType::吼叫:
      return MusicManager::PlayThing(Stone::Shouts, 0, false);
    case NianBossSoundType::死亡:
      return MusicManager::PlayThing(Stone::death, 0, false);
    case NianBossSoundType::BossQTE:
      return MusicManager::PlayBossAudio(MusicManager::BossType::bossQTE);
    case NianBossSoundType::open9:
      return MusicManager::PlayOpenAudio(8);
  }
}

}  // namespace

void BossCues::Init() {
  m_playing.clear();
  for (const NianBossEffectData& state : effectData)
    for (const NianBossEffectKeyframe& moment : state.keyframeData)
      for (const std::string& name : moment.effects)
        if (Ref<Object> effect = object().findBelow(name)) effect->setActive(false);
}

void BossCues::begin(NianBossState state, NianBossAttackType attack) {
  hideAll();
  m_sounds = keyframesOf(soundData, state, attack);
  m_effects = keyframesOf(effectData, state, attack);
}

void BossCues::update(float normalizedTime) {
  // The sound is taken from the list even without a MusicManager, so it does not come late once
  // there is one.
  if (auto sound = takeDue(m_sounds, normalizedTime); sound && MusicManager::instance) play(sound->soundType);
  if (auto moment = takeDue(m_effects, normalizedTime))
    for (const std::string& name : moment->effects) show(name);
  std::erase_if(m_playing, [](const Playing& one) {
    bool isOver = !CommonTools::IsEffectPlaying(one.systems);
    if (isOver) one.effect->setActive(false);
    return isOver;
  });
}

void BossCues::show(const std::string& name) {
  Ref<Object> effect = object().findBelow(name);
  if (!effect) return Console::error("The boss has no effect {}", name);
  effect->setActive(true);
  m_playing.push_back({effect, CommonTools::EffectsOf(*effect)});
  CommonTools::PlayEffect(m_playing.back().systems);
}

void BossCues::hideAll() {
  for (const Playing& one : std::exchange(m_playing, {})) one.effect->setActive(false);
}
