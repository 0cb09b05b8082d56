/*
 * Runs a finishing move from the moment an enemy calls begin until end, or until a stronger leader
 * takes the hero. begin starts the same clip on the hero's model and on a camera of its own, and
 * update then mirrors that camera for a hero who looks left and plays the sounds as the clip
 * reaches them. Outside a show, update only counts how long the hero has been waiting for his
 * enemy. Both ways out meet in endShow, which gives the picture back to the usual camera and lets
 * the enemies go on.
 */
#include "game/hero/control/Finisher.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/base/Clock.h"
#include "engine/render/Camera.h"
#include "game/enemies/figures/Enemy.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/PlayerControl.h"
#include "game/hero/control/PlayerEffect.h"
#include "game/hero/model/PlayerAnimatorControl.h"
#include "game/hero/model/PlayerModelController.h"
#include "game/run/control/Master.h"
#include "ui/audio/MusicManager.h"

namespace {

constexpr float kLongestWait = 3;  // seconds

}  // namespace

const Names& names(EndSkillSoundType) {
  static const Names table{{"open6", EndSkillSoundType::open6}, {"open9", EndSkillSoundType::open9}};
  return table;
}

const Record EndSkillSoundKeyframe::description =
    Record::of<EndSkillSoundKeyframe>("EndSkillSoundKeyframe")
        .FIELDS(EndSkillSoundKeyframe, keyframe, soundType);

const Record EndSkillSoundData::description =
    Record::of<EndSkillSoundData>("EndSkillSoundData").FIELDS(EndSkillSoundData, endKillName, keyframes);

// When somebody stronger leads the hero this returns before anything is changed, so neither the
// enemy nor the camera hears of the attempt.
void Finisher::begin(Enemy& enemy, const std::string& clip) {
  if (!m_hero.lead.take(Leader::Finisher, m_hero, [this] { endShow(); })) return;
  m_hero.playerAction->SetState(ActionState::EndSkill);
  m_enemy = enemy;
  m_hero.characterModelCtrl->PlayOpenning(clip);
  EnemyManager::instance->AllEnemysResurrectHurt(enemy);
  int id = enemy.StartEndSkill();
  if (PlayerEffect::instance) PlayerEffect::instance->ShowEndSkillEffect(id);
  if (m_hero.endSkillCamera) playCamera(clip);

  auto sounds = std::ranges::find(m_hero.endSkillSounds, clip, &EndSkillSoundData::endKillName);
  // This points into the hero's own list, so the list must not change while the clip plays.
  m_sounds = sounds == m_hero.endSkillSounds.end() ? nullptr : &*sounds;
  m_sound = 0;
  m_hasClip = false;
  m_isPlaying = true;
}

void Finisher::playCamera(const std::string& clip) {
  CameraFollow::instance->cam.at(0)->object().setActive(false);
  m_hero.endSkillCamera->setActive(true);
  m_hero.endSkillCamera->setPosition(m_hero.object().position());
  Ref<ClipPlayer> player = m_hero.endSkillCamera->getBelow<ClipPlayer>();
  player->stop();
  // setPaused may have left this state at speed 0.
  player->state(clip).setSpeed(1);
  player->play(clip);
  player->sample();  // the picture of this frame is its first one
}

void Finisher::update() {
  if (!m_isPlaying) return awaitEnemy();
  if (m_hero.endSkillCamera && m_hero.IsDirectLeft()) mirrorCamera();
  if (m_sounds) playSounds();
}

// The clip is made for a hero who looks to the right.
void Finisher::mirrorCamera() {
  // Height and x stay, and z is reflected at the hero: with him at 10, a camera at 13 goes to 7.
  // Doing it twice to the same pose would put it back at 13.
  Object& camera = m_hero.endSkillCamera->child(0);
  Vec3 forward = camera.forward();
  float turn = angleBetween(kRight, normalized(Vec3(forward.x, 0, forward.z)));
  camera.rotate({0, 2 * turn, 0});
  Vec3 place = camera.position();
  place.z = 2 * m_hero.object().position().z - place.z;
  camera.setPosition(place);
}

void Finisher::playSounds() {
  const PlayerAnimatorControl& body = *m_hero.characterModelCtrl->aniControl;
  // Until the body has reached the clip, its normalised time belongs to the state before, and
  // would set off sounds too early.
  if (!m_hasClip) {
    m_hasClip = body.IsName(m_sounds->endKillName);
    return;
  }
  if (m_sound == m_sounds->keyframes.size()) return;
  const EndSkillSoundKeyframe& key = m_sounds->keyframes[m_sound];
  // One key at most is handled in a frame, and each waits for the one before it, so they have to
  // be listed in rising time.
  if (body.GetCurrentStateNormalTime() < key.keyframe) return;
  ++m_sound;
  if (MusicManager::instance) MusicManager::PlayOpenAudio(key.soundType == EndSkillSoundType::open9 ? 8 : 5);
}

// The enemy first walks to its place, but something may hold it up.
void Finisher::awaitEnemy() {
  // The count starts again from 0 whenever the run stops or the hero leaves the state.
  m_waited = m_hero.playerAction->IsEndSkillState() && Master::IsGameRun() ? m_waited + Clock::delta() : 0;
  if (m_waited > kLongestWait) m_hero.playerAction->SetState(ActionState::None);
}

void Finisher::end(Enemy& enemy) {
  // While one enemy's show is on, another enemy can stop only itself.
  if (m_isPlaying && m_enemy.get() != &enemy) return enemy.StopEndSkill();
  bool hadHero = m_hero.lead.giveBack(Leader::Finisher, m_hero);
  // The second condition frees a hero who was still waiting, since begin had not taken him yet.
  if (hadHero || m_hero.playerAction->IsEndSkillState()) m_hero.playerAction->SetState(ActionState::None);
  m_enemy = enemy;
  endShow();
}

void Finisher::endShow() {
  // The flag is cleared as it is read, so the cameras change back once, and not at all if no show
  // had begun.
  if (std::exchange(m_isPlaying, false) && m_hero.endSkillCamera) {
    CameraFollow::instance->cam.at(0)->object().setActive(true);
    m_hero.endSkillCamera->setActive(false);
  }
  EnemyManager::instance->ResumeAllEnemysBySkill(m_enemy);
  if (m_enemy) m_enemy->StopEndSkill();
}

void Finisher::setPaused(bool isPaused) {
  if (!m_sounds || !m_hero.endSkillCamera || !m_hero.endSkillCamera->isActive()) return;
  m_hero.endSkillCamera->getBelow<ClipPlayer>()->state(m_sounds->endKillName).setSpeed(isPaused ? 0 : 1);
}
