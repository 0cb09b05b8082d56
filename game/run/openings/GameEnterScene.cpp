/*
 * Plays the opening of a level: the hero breaks in, may be offered wings, runs ahead to the edge
 * of the picture, and is then put back to where the level begins. OnStart leads through these
 * steps one after another and remembers where hero, camera and pet stood. RunIn moves them from
 * these places, and ShowNextRoad returns hero and pet to them. isEnterSceneFinish is the gate
 * between the offer and the rest: ShowPushWing waits for it, and beginLevel opens it.
 */
#include "game/run/openings/GameEnterScene.h"

#include "core/events/GameEventDispatcher.h"
#include "engine/animation/Animator.h"
#include "engine/base/Clock.h"
#include "engine/physics/Collider.h"
#include "engine/render/Camera.h"
#include "engine/scene/Class.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/PlayerControl.h"
#include "game/hero/control/ShipsControl.h"
#include "game/hero/model/PlayerAnimatorEvent.h"
#include "game/hero/model/PlayerModelController.h"
#include "game/offers/PushCamera.h"
#include "game/offers/RunOffer.h"
#include "game/pets/PetControl.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/control/Master.h"
#include "game/run/openings/HeroScenes.h"
#include "ui/audio/MusicManager.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/hud/speak/UISpeak.h"
#include "ui/shell/panels/ScreenHelper.h"

const Class GameEnterScene::description =
    Class::of<GameEnterScene>("GameEnterScene")
        .FIELDS(GameEnterScene, sceneAni, cam, enterWaitTime, standWaitTime, runDistance, blackScreen);

namespace {

constexpr float kGap = 0.1f;  // between the hero and the edge of the screen

// The second role breaks in another way with his better weapons.
std::string enterState() {
  // playerId 1 with weaponId 2 plays EnterScene1; with weaponId 1, or as another role, the hero
  // plays EnterScene.
  const ShipsControl& hero = *PlayerControl::instance->shipsContrl;
  return hero.playerId == 1 && hero.weaponId > 1 ? "EnterScene1" : "EnterScene";
}

void play(PlayerAnimatorEventType type) {
  GameEventDispatcher::dispatcherEvent(HeroScenes::model(), PlayerAnimatorEvent(type));
}

void setTouchable(bool isTouchable) {
  if (auto body = PlayerControl::instance->trans->get<Collider>()) body->setEnabled(isTouchable);
}

}  // namespace

Routine GameEnterScene::OnStart() {
  Object& hero = *PlayerControl::instance->trans;
  // These places must be read before anything moves, since RunIn counts from them and ShowNextRoad
  // goes back to them.
  playerPos = hero.position();
  cameraPos = cam->object().position();
  if (PetControl::instance) petPos = PetControl::instance->object().position();
  // Cleared before ShowPushWing waits for it; a flag still set would end that wait before the
  // offer is answered.
  LevelModelManager::instance->isEnterSceneFinish = false;

  std::string state = enterState();
  HeroScenes::model().ResetTrigger();
  HeroScenes::model().PlayEnterScene(state);
  if (sceneAni) sceneAni->rebind();
  co_await HeroScenes::untilPlays(state);
  if (GameHelper::isGame()) MusicManager::PlayOneShotGame("BreakGlass", false, 0);
  // The first turn freezes hero and scene together for enterWaitTime, the second lets both go on
  // at normal speed, so they stay in step.
  for (float speed : {0.f, 1.f}) {
    HeroScenes::model().SetAnimatorSpeed(speed);
    if (sceneAni) sceneAni->setSpeed(speed);
    if (speed == 0) co_await seconds(enterWaitTime);
  }
  co_await HeroScenes::untilLeaves(state);
  co_await ShowPushWing();
  co_await until([] { return PlayerControl::instance->EnableInput(); });
  co_await seconds(standWaitTime);
  co_await RunIn();

  // In the game the black view calls ShowNextRoad later, so this object has to live until then.
  // That is why it waits for the run to begin before it destroys itself.
  if (GameHelper::isGame())
    GameRunUI::instance->ShowBlackViewAni({*this, &GameEnterScene::ShowNextRoad});
  else
    ShowNextRoad();
  co_await until(Master::IsGameRun);
  object().destroy();
}

// The wings wait for the player's answer, all else goes on at once.
Routine GameEnterScene::ShowPushWing() {
  if (GameHelper::isGame() && LevelModelManager::instance->levelID == LevelModelManager::wingPushLevelID) {
    // The dialogue holds the lead over the hero from the offer until isEnterSceneFinish is set,
    // and it is given back below.
    PlayerControl::instance->lead.take(Leader::Dialogue, *this);
    Callback<> covered(*this, [this] {
      if (blackScreen) blackScreen->setActive(true);
    });
    RunOffer::make(
        [covered](const Callback<bool>& answered, Vec3 hero) {
          return UISpeak::ShowPush_WingSpecial(answered, covered, hero);
        },
        {*this, &GameEnterScene::WingPushCallBack});
  } else {
    beginLevel();
  }
  // Without an offer beginLevel has already set the flag, so there is nothing left to wait for.
  co_await until([] { return LevelModelManager::instance->isEnterSceneFinish; });
  PlayerControl::instance->lead.giveBack(Leader::Dialogue, *this);
}

void GameEnterScene::beginLevel() {
  LevelModelManager::instance->isEnterSceneFinish = true;
  LevelModelManager::instance->ShowLevelStory();
}

void GameEnterScene::WingPushCallBack(bool show) {
  if (blackScreen) blackScreen->setActive(false);
  const Ref<PushCamera>& closeUp = PlayerControl::instance->pushCamera;
  // When the wings are refused, or there is no camera for the close-up, the level begins at once.
  // Otherwise showWings takes over and leaves the flag alone, so ShowPushWing goes on waiting.
  if (!show || !closeUp) return beginLevel();
  showWings(closeUp);
}

// The camera of this scene films the hero again when the close-up is over, or he would run out of the picture.
Routine GameEnterScene::showWings(Ref<PushCamera> closeUp) {
  // One camera is switched off while the other films. The Ref is a copy, as the routine outlasts
  // the call that started it.
  cam->object().setActive(false);
  closeUp->ShowWingPushCamera(true);
  co_await until([closeUp] { return !closeUp->isOpen(); });
  cam->object().setActive(true);
}

// The hero runs over the first part of the road now, and again when the level begins. What lies there notices him only then.
Routine GameEnterScene::RunIn() {
  play(PlayerAnimatorEventType::Run);
  Ref<PlayerControl> hero = PlayerControl::instance;
  // Stays off until ShowNextRoad has put the hero back.
  setTouchable(false);
  // Measured before the first step, while hero and camera still stand at their starting places.
  float cameraEnd = cameraWay();
  for (float way = 0; way < runDistance;) {
    // Places are worked out from the start and the whole way, so no error adds up. The last step
    // is cut: at 9.9 of 10, a step of 0.3 ends at exactly 10.
    way = std::min(way + hero->runSpeed * Clock::delta(), runDistance);
    hero->trans->setPosition(playerPos + kForward * way);
    cam->object().setPosition(cameraPos + kForward * std::min(way, cameraEnd));
    if (PetControl::instance) PetControl::instance->object().setPosition(petPos + kForward * way);
    co_await nextFrame();
  }
  play(PlayerAnimatorEventType::Stand);
}

// The camera stops while the hero runs on to the edge of its picture.
float GameEnterScene::cameraWay() const {
  const PlayerControl& hero = *PlayerControl::instance;
  // Takes the hero's point on the screen, moves it to the right edge at the same depth and turns
  // it back into the world; the difference in z is his room to run. With the edge 7 ahead, a
  // sideOffset of 0.9 and the gap of 0.1, the room is 6, so for a runDistance of 10 the camera
  // goes 4. More room than runDistance keeps it still, and no room lets it go the whole way.
  Vec3 edge = cam->toScreen(hero.trans->position());
  edge.x = cam->pixels().x;
  float room = cam->fromScreen(edge).z - hero.trans->position().z - hero.sideOffset - kGap;
  return std::max(0.f, runDistance - std::max(0.f, room));
}

void GameEnterScene::ShowNextRoad() {
  CameraFollow::instance->setEnabled(true);
  Master::GameState(GameState::Running);
  // The hero goes back before he can be touched again, or he would meet what lies at the end of
  // his run-in.
  PlayerControl::instance->trans->setPosition(playerPos);
  setTouchable(true);
  if (PetControl::instance) PetControl::instance->object().setPosition(petPos);
}
