/*
 * Plays a staged fight before the run: the hero borrows wings and a weapon while the clips of the
 * enemies and the camera run, and the camera clip's progress sets off the sounds. OnStart notes
 * what the hero had, OnMiddle gives it back and OnEnd sets the game running. In a game the white
 * screen gets those two as callbacks, so OnStart does not wait for them.
 */
#include "game/run/openings/GameOpenning.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/render/Atmosphere.h"
#include "engine/scene/Class.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/PlayerControl.h"
#include "game/hero/control/ShipsControl.h"
#include "game/hero/model/PlayerAnimatorControl.h"
#include "game/hero/model/PlayerModelController.h"
#include "game/run/control/Master.h"
#include "game/run/openings/HeroScenes.h"
#include "ui/audio/MusicManager.h"
#include "ui/hud/run/WhiteScreenUI.h"
#include "ui/shell/panels/ScreenHelper.h"

const Class GameOpenning::description =
    Class::of<GameOpenning>("GameOpenning").FIELDS(GameOpenning, enemyAni, camAni, audioData, totalFrame);

namespace {

constexpr int kBestWeapon = 3;
constexpr const char* kScene = "Openning";

}  // namespace

Routine GameOpenning::OnStart() {
  Ref<PlayerModelController> hero = HeroScenes::model();
  // Weapon and wings must be read before the hero is dressed up below, because OnMiddle restores
  // exactly these values.
  m_weapon = PlayerControl::instance->shipsContrl->weaponId;
  m_hadWing = hero->CheckWingShow();
  hero->ShowWing(true);
  hero->PutOnWeapon(kBestWeapon);
  hero->ResetTrigger();
  for (const Ref<ClipPlayer>& enemy : enemyAni) {
    enemy->stop();
    enemy->play();
  }
  camAni->play();
  std::vector<KeyframeAudioData> waiting = audioData;
  hero->PlayOpenning(kScene);
  co_await HeroScenes::untilPlays(kScene);

  bool hasPosed = false;
  // The end of the camera clip alone is not enough: the hero must have left his scene as well. The
  // exchange makes him take the stand only once, in the first pass that finds him out of it.
  while (camAni->isPlaying() || !hasPosed) {
    playSounds(waiting);
    if (!hero->aniControl->IsName(kScene) && !std::exchange(hasPosed, true)) hero->PlayUIStand(kBestWeapon);
    co_await nextFrame();
  }
  if (GameHelper::isGame()) {
    WhiteScreenUI::Show({*this, &GameOpenning::OnMiddle}, {*this, &GameOpenning::OnEnd});
  } else {
    OnMiddle();
    OnEnd();
  }
}

void GameOpenning::playSounds(std::vector<KeyframeAudioData>& waiting) const {
  // With 200 frames and half the clip played, frame is 100: a sound at keyframe 90 is due, one at
  // 110 waits. Erasing a sound as it plays keeps it from sounding again in the next pass.
  float frame = camAni->defaultState().normalizedTime() * float(totalFrame);
  std::erase_if(waiting, [frame](const KeyframeAudioData& sound) {
    bool isDue = frame >= float(sound.keyframe);
    if (isDue) MusicManager::PlayOpenAudio(sound.audioID);
    return isDue;
  });
}

// Nobody sees it behind the white. Afterwards the picture stays as it is when the run begins.
void GameOpenning::OnMiddle() {
  PlayerModelController& hero = HeroScenes::model();
  object().setActive(false);
  Atmosphere::fog.isClear = false;
  PlayerControl::instance->stayInField();
  hero.ShowWing(m_hadWing);
  hero.PutOnWeapon(m_weapon);
  CameraFollow::instance->setEnabled(true);
  CameraFollow::instance->UpdatePosition();
  hero.PlayUIStand(m_weapon);
}

void GameOpenning::OnEnd() {
  Master::GameState(GameState::Running);
  object().destroy();
}
