/*
 * Chooses how a level begins and brings it to the point where the run goes on by itself.
 * MovePlayer puts the hero in his place first; StartCG then takes one of four ways: contest,
 * train, staged scene or immediate start. Each of them passes through gameStart, which turns on
 * the following camera and starts the countdown, but a staged scene gets there only when it is
 * over.
 */
#include "game/run/openings/StartCGCtrl.h"

#include "core/data/GameDataManager.h"
#include "engine/render/Atmosphere.h"
#include "engine/scene/Class.h"
#include "game/contest/FishContest.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/PlayerControl.h"
#include "game/run/control/GameControl.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/control/Master.h"
#include "game/run/openings/GameEnterScene.h"
#include "game/run/openings/GameOpenning.h"
#include "game/run/roads/GroundManager.h"
#include "ui/hud/run/GameRunTargetUI.h"
#include "ui/hud/run/GameRunUI.h"

const Class StartCGCtrl::description =
    Class::of<StartCGCtrl>("StartCGCtrl").FIELDS(StartCGCtrl, isPlayCG, trainCGLevelId);

namespace {

constexpr float kTrainShift = 11.2f;  // along the road
constexpr float kTrainStart = 0.5f;   // seconds until the fight begins there

}  // namespace

void StartCGCtrl::MovePlayer() {
  if (FishContest::instance) return FishContest::instance->board();
  // StartCG chooses BeginOnTrain by the same condition. If the two differed, the hero would be
  // shifted without that opening, or have it without the shift.
  if (!isPlayCG || LevelModelManager::instance->levelID != trainCGLevelId) return;
  LevelModelManager::instance->isTrainCG = true;
  PlayerControl::instance->trans->translate(kForward * kTrainShift);
  // The same shift as the hero's, so that the camera keeps its distance to him.
  CameraFollow::instance->tr->translate(kForward * kTrainShift);
}

void StartCGCtrl::StartCG() {
  if (FishContest::instance) return BeginContest();
  const LevelModelManager& level = *LevelModelManager::instance;
  // The order counts: a contest goes before everything, and the train before a scene that the
  // level may have too. With isPlayCG off, whatever is not a contest begins at once.
  if (isPlayCG && level.levelID == trainCGLevelId)
    BeginOnTrain();
  else if (isPlayCG && (level.openning || level.enterScene))
    PlayCG();
  else
    BeginAtOnce();
}

void StartCGCtrl::BeginAtOnce() {
  gameStart();
  GameControl::instance->ShowGameUI();
  Master::GameState(GameState::Running);
  tellStory();
}

void StartCGCtrl::BeginContest() {
  gameStart();
  GameControl::instance->ShowGameUI();
  Master::GameState(GameState::Running);
  FishContest::instance->begin();
}

// While lessons run, the story waits for their end.
void StartCGCtrl::tellStory() {
  if (GameDataManager::getVali(G_DataType::Tutorial) == 0) LevelModelManager::instance->ShowLevelStory();
}

// A flight of the camera over the road ends this opening. Without one nobody could ever pause, nor hear the story.
Routine StartCGCtrl::BeginOnTrain() {
  gameStart();
  GameControl::instance->ShowGameUI();
  co_await seconds(kTrainStart);
  Master::GameState(GameState::Running);
  if (CameraFollow::instance->m_isObstacleCamera) co_return;
  LevelModelManager::instance->isTrainCG = false;
  tellStory();
}

// The callers do not await this. They go on while the steps behind nextFrame are still to come, so
// they must not rely on the screen offset, the goal or the countdown.
Routine StartCGCtrl::gameStart() {
  GameControl::instance->StartGame();
  CameraFollow::instance->setEnabled(true);
  co_await nextFrame();
  GroundManager::instance->InitScreenOffset();
  bool hasGoal = GameRunUI::instance && !GameControl::instance->isPKMode;
  if (hasGoal) GameRunUI::instance->m_targetUI->SetTarget(0);
  LevelModelManager::instance->StartCountdown();
}

Routine StartCGCtrl::PlayCG() {
  Ref<LevelModelManager> level = LevelModelManager::instance;
  // The scene has a camera of its own, so the follower rests until gameStart, or already OnMiddle
  // of the opening, turns it on again.
  CameraFollow::instance->setEnabled(false);
  Atmosphere::fog.isClear = true;
  if (level->openning) {
    level->openning->setPosition(PlayerControl::instance->trans->position());
    level->openning->setActive(true);
    co_await level->openning->get<GameOpenning>()->OnStart();
    // OnStart may return while the white screen is still up. The game is set running only in
    // GameOpenning::OnEnd, and the interface and the story wait for that.
    co_await until(Master::IsGameRun);
    GameControl::instance->ShowGameUI();
    tellStory();
  } else {
    GameControl::instance->ShowGameUI();
    GameRunUI::clearView(true, false);
    level->enterScene->setPosition(Vec3(0));
    level->enterScene->setActive(true);
    co_await level->enterScene->get<GameEnterScene>()->OnStart();
    GameRunUI::clearView(false);
  }
  Atmosphere::fog.isClear = false;
  gameStart();
}
