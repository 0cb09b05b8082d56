#include "app/players/VirtualPlayer.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/base/Clock.h"
#include "engine/base/Console.h"
#include "engine/input/Input.h"
#include "engine/scene/Class.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/hero/control/Healthy.h"
#include "game/hero/control/PlayerControl.h"
#include "game/run/control/GameLevelReward.h"
#include "game/run/control/Master.h"
#include "game/run/loading/SpawnManager.h"
#include "game/run/roads/GroundManager.h"

const Class VirtualPlayer::description = Class::of<VirtualPlayer>("VirtualPlayer");

const Names& names(VirtualPlayer::Kind) {
  using Kind = VirtualPlayer::Kind;
  static const Names table{{"idler", Kind::Idler}, {"masher", Kind::Masher}, {"fighter", Kind::Fighter}};
  return table;
}

namespace {

constexpr int kReaction = 15;            // frames: 0.3 s
constexpr float kStrikeDistance = 1.5f;  // from here his blows reach
constexpr float kDanger = 3.2f;          // so far a blow of an enemy may reach
constexpr float kStrikePause = 0.14f;    // between two presses of the button

bool isAboutToStrike(const EnemyBase& enemy) {
  auto clips = enemy.object().get<ClipPlayer>();
  return clips && (clips->isPlaying("LeanBack") || clips->isPlaying("Strike"));
}

}  // namespace

void VirtualPlayer::begin(Kind kind) {
  if (!instance) {
    Object& player = Object::create("VirtualPlayer");
    player.keepAcrossScenes();
    instance = &player.add<VirtualPlayer>();
  }
  instance->kind = kind;
}

void VirtualPlayer::end() {
  if (instance) instance->object().destroy();
}

void VirtualPlayer::onFrame() {
  if (!PlayerControl::instance || !Master::IsGameRun()) return walk(0);
  m_time += Clock::delta();
  watchHealth();
  m_seen.push_back(look());
  if (m_seen.size() <= kReaction) return;
  act(m_seen.front());
  m_seen.pop_front();
}

void VirtualPlayer::onDestroyed() {
  Console::information(
      "{}: {:.0f} s, hurt {} times, {} of his health lost", nameOf(kind), m_time, m_hurts, m_lost);
  walk(0);
  Input::feedKey(kConfirm, false);
}

void VirtualPlayer::watchHealth() {
  int before = std::exchange(m_health, Healthy::instance->HealthyValue());
  if (m_health >= before) return;
  ++m_hurts;
  m_lost += before - m_health;
}

VirtualPlayer::Sight VirtualPlayer::look() {
  Sight sight;
  float hero = PlayerControl::instance->trans->position().z;
  auto note = [&](const Object& object, bool threatens) {
    float way = object.position().z - hero;
    if (!sight.hasTarget || std::abs(way) < std::abs(sight.target)) sight.target = way;
    sight.hasTarget = true;
    bool isNearer = sight.threat == 0 || std::abs(way) < std::abs(sight.threat);
    if (threatens && std::abs(way) < kDanger && isNearer) sight.threat = way;
  };
  for (const Ref<EnemyBase>& enemy : EnemyManager::instance->enemyList)
    if (enemy && GroundManager::instance->hasFieldActive && !enemy->IsDeadState())
      note(enemy->object(), isAboutToStrike(*enemy));
  const SpawnManager& pool = *SpawnManager::instance;
  for (const Ref<Object>& chest : {pool.goldRewardBox, pool.cuprumRewardBox})
    if (chest && chest->isActive() && chest->get<GameLevelReward>()->IsNontOpenBox()) note(*chest, false);
  return sight;
}

void VirtualPlayer::act(const Sight& sight) {
  bool isIdle = kind == Kind::Idler, isCareful = kind == Kind::Fighter;
  bool flees = isCareful && sight.threat != 0;
  bool isFacing = PlayerControl::instance->IsDirectLeft() == (sight.target < 0);
  bool isNear = sight.hasTarget && std::abs(sight.target) < kStrikeDistance;
  if (!sight.hasTarget)
    walk(1);
  else if (flees)
    walk(-sight.threat);
  else
    walk(isIdle || (isNear && isFacing) ? 0 : sight.target);
  strike(isNear && !isIdle && !flees);
}

void VirtualPlayer::walk(float direction) {
  Input::feedKey(kKeyLeft, direction < 0);
  Input::feedKey(kKeyRight, direction > 0);
}

void VirtualPlayer::strike(bool wants) {
  m_untilStrike -= Clock::delta();
  bool isDue = wants && m_untilStrike <= 0;
  Input::feedKey(kConfirm, isDue);
  if (isDue) m_untilStrike = kStrikePause;
}
