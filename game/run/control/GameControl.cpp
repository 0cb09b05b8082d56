/*
 * Takes a run from an empty scene to play, and later pauses, resumes or slows it. The start is a
 * chain in which each step is called when the one before has loaded: `Load`, `OnRoadLoaded`,
 * `OnSpawnLoaded`, then `OnPlayerCreated`, which opens the run through `StartCG`. The loading
 * steps run inside `tryTo`, so that a failure leads out of the level. Duels share this path;
 * `isPKMode` picks their interface and screens, while `Duel::instance` takes over their pause.
 */
#include "game/run/control/GameControl.h"

#include "core/data/GameDataManager.h"
#include "core/items/ItemID.h"
#include "core/log/OstrunLog.h"
#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/base/Guard.h"
#include "engine/render/Camera.h"
#include "engine/scene/Class.h"
#include "engine/scene/Scene.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/PlayerControl.h"
#include "game/hero/control/ShipsControl.h"
#include "game/hero/model/PlayerAnimatorControl.h"
#include "game/hero/model/PlayerModelController.h"
#include "game/pets/PetAnimatorControl.h"
#include "game/pets/PetControl.h"
#include "game/pets/PetModelController.h"
#include "game/pickups/ItemDropMgr.h"
#include "game/pk/Duel.h"
#include "game/pk/DuelInterface.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/control/Master.h"
#include "game/run/control/SarvelUIGameInterface.h"
#include "game/run/loading/AssetManager.h"
#include "game/run/loading/SpawnManager.h"
#include "game/run/openings/StartCGCtrl.h"
#include "game/run/roads/GroundManager.h"
#include "game/tutorial/TutorialManager.h"
#include "services/logs/DevieceLogManager.h"
#include "ui/audio/MusicManager.h"
#include "ui/flow/DataController.h"
#include "ui/flow/DataSaveManger.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/flow/scenes/LoadGameSceneUI.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/pk/lobby/PKLoadingPanel.h"
#include "ui/shell/ads/Videos.h"
#include "ui/shell/panels/ScreenHelper.h"

const Class GameControl::description =
    Class::of<GameControl>("GameControl")
        .FIELDS(GameControl, isPKMode, playerId, petId, weaponId, levelId, startCGCtrl, PKAudienceCameraTrans,
                PKSpecialAttackMusicName, PKShowWhiteTime, PKWhiteEffectTime, PKRollDelay, PKDefendTransValue)
        .operation("ShowWhiteEffect", &GameControl::ShowWhiteEffect);

namespace {

constexpr float kSlowMotion = 0.2f;

}  // namespace

// --- the start, step by step

void GameControl::onCreated() {
  instance = this;
  GameDataManager::Initialize();
  GameDataManager::ResetInGame();
  // When `isGame` is false, role, pet and weapon come from this component's own fields and are
  // written into the game data. Otherwise the data is already there, and only a duel has its
  // opponent to read.
  if (!GameHelper::isGame()) {
    GameDataManager::setVal(G_DataType::Role_Id, playerId + ItemID::Role1);
    GameDataManager::setVal(G_DataType::Pet_ID, petId);
    GameDataManager::setVal(G_DataType::Weapon_Index, weaponId);
  } else if (isPKMode) {
    takeOpponent();
  }
}

void GameControl::takeOpponent() {
  auto saved = [](GameData_Type value) { return DataSaveManger::instance->GetVal(value); };
  playerId = GameDataManager::getCurrentRoleIndex();
  PKAIID = saved(GameData_Type::PK_AIID);
  PKAIPetID = saved(GameData_Type::PK_PetID);
  // The saved weapon counts from 0 and this one from 1: a saved 0 becomes 1.
  PKWeaponId = saved(GameData_Type::PK_WeaponID) + 1;
  PKAI_HasWing = saved(GameData_Type::PK_Wing) == 1;
  PKAI_HasSkin = saved(GameData_Type::PK_Skin) == 1;
  // Kept so that `ShowGameUI` can switch it off; it stays null if the scene has no such camera.
  if (Ref<Object> camera = Scene::find("UICamera")) uicamera = camera->get<Camera>();
}

void GameControl::onFirstFrame() {
  tryTo(&GameControl::Load);
}

// A step that fails leads back to the menu. Otherwise the loading bar would stay for ever.
void GameControl::tryTo(void (GameControl::*step)()) {
  if (!guarded("the start of a level", this, [&] { (this->*step)(); })) LeaveBrokenLevel();
}

void GameControl::Load() {
  if (WQUIInterface::instance)
    WQUIInterface::instance->SetUIInterface(
        isPKMode ? std::make_shared<DuelInterface>() : std::make_shared<SarvelUIGameInterface>());
  if (DataController::instance) DataController::instance->initGameData();
  // This comes before the ground, which is given the `levelID` of the same manager.
  LevelModelManager::instance->Initialize();
  if (GroundManager::instance) GroundManager::instance->InitLevelModel(LevelModelManager::instance->levelID);
  // The callback may run long after this step's guard has ended, so it brings its own `tryTo`. The
  // same holds for the spawns.
  AssetManager::instance->LoadAsset({*this, [this] { tryTo(&GameControl::OnRoadLoaded); }});
  Master::GameState(GameState::Start);
  PKEND = false;
  CameraFollow::instance->SetSmoothCameraShakeOrigianlPos();
}

void GameControl::OnRoadLoaded() {
  SpawnManager::instance->Init({*this, [this] { tryTo(&GameControl::OnSpawnLoaded); }});
}

// The hero has to come in the same step as the first road, which looks for him one frame later.
void GameControl::OnSpawnLoaded() {
  OstrunLog::Log("OnSpawnLoaded");
  // A false result throws nothing, so `tryTo` would not notice it and the way out has to be taken
  // here.
  if (GroundManager::instance && !GroundManager::instance->Initialize()) return void(LeaveBrokenLevel());
  if (PlayerControl::instance)
    PlayerControl::instance->shipsContrl->Init({*this, &GameControl::OnPlayerCreated});
}

Routine GameControl::LeaveBrokenLevel() {
  if (!GameHelper::isGame()) co_return;
  // A step can fail while the change into this scene is still going on; the menu is asked for only
  // once that is over.
  co_await until([] { return !WQUIInterface::instance->isChanging(); });
  WQUIInterface::instance->GotoMenuScene(WQUIInterface::kMainMenu);
}

void GameControl::OnPlayerCreated() {
  OstrunLog::Log("onPlayerCreateCallback.");
  AssetManager::instance->loadedAssetPercent = 1;
  if (Duel::instance) Duel::instance->begin();
  DataController::GCCollect();
  StartCG();
}

Routine GameControl::StartCG() {
  // The hero is moved before the loading screen is told to go, with one frame between the two.
  if (startCGCtrl) startCGCtrl->MovePlayer();
  co_await nextFrame();
  if (GameHelper::isGame()) isPKMode ? PKLoadingPanel::LoadFinish() : LoadGameSceneUI::LoadFinish();
  // With an opening, neither `StartGame` nor the running state is set here; only without one does
  // play begin at once.
  if (startCGCtrl) {
    startCGCtrl->StartCG();
  } else {
    StartGame();
    Master::GameState(GameState::Running);
  }
  // Called by the name under which `description` registers the operation, so both must change
  // together.
  if (isPKMode) callLater("ShowWhiteEffect", PKShowWhiteTime);
  if (MusicManager::instance) MusicManager::PlayGameBGM();
  DevieceLogManager::instance->SendStartGameStep();
}

void GameControl::StartGame() {
  OstrunLog::Log("GameContrl__StartGame");
  ItemDropMgr::LevelInit();
}

void GameControl::ShowGameUI() {
  if (!GameHelper::isGame()) return;
  if (!isPKMode) GameRunUI::Show();
  TutorialManager::instance->InitLevelModeTutorial();
  TutorialManager::instance->ShowTutorial();
  // A duel shows no `GameRunUI` above, hence the test of its `instance`.
  if (GameRunUI::instance && GameHelper::HasAdType(PushType::Video)) GameRunUI::instance->ShowPropButtons();
  if (uicamera) uicamera->setEnabled(false);
}

// --- the pause

void GameControl::Pause() {
  // A duel stops its own fighters. Below, the clock is left alone and each figure is halted by
  // itself, so the hero must already exist.
  if (Duel::instance) return Duel::instance->setPaused(true);
  PlayerControl& hero = *PlayerControl::instance;
  const PlayerModelController& model = *hero.characterModelCtrl;
  model.aniControl->GamePauseAnimator();
  hero.PauseEndSkillCameraAni();
  if (model.CheckWingShow()) model.wingControl->GamePauseAnimator();
  if (hero.shipsContrl->isHavePet) PetControl::instance->petModelCtrl->aniControl->GamePauseAnimator();
  EnemyManager::instance->PauseAllEnemys();
}

// The mirror of `Pause`: a part added there must be added here as well, or it stays frozen.
void GameControl::Resume() {
  if (Duel::instance) return Duel::instance->setPaused(false);
  PlayerControl& hero = *PlayerControl::instance;
  const PlayerModelController& model = *hero.characterModelCtrl;
  model.aniControl->GameResumeAnimator();
  hero.ResumeEndSkillCameraAni();
  if (model.CheckWingShow()) model.wingControl->GameResumeAnimator();
  if (hero.shipsContrl->isHavePet) PetControl::instance->petModelCtrl->aniControl->GameResumeAnimator();
  EnemyManager::instance->ResumeAllEnemys();
}

// --- PK fights

void GameControl::StartSlow() {
  // At 0.2, one second of the game takes five real ones. `endSlow` runs when the camera effect is
  // over.
  Clock::setScale(kSlowMotion);
  CameraFollow::instance->ShowPKEndCameraEffect({*this, &GameControl::endSlow});
}

void GameControl::endSlow() {
  // Normal speed returns first, so what the duel does next no longer runs slowed.
  RestoreTimeScale();
  Duel::instance->onSlowMotionOver();
}

void GameControl::RestoreTimeScale() {
  Clock::setScale(1);
}

// The player may leave in the slow motion.
void GameControl::onDestroyed() {
  // The scale belongs to the whole engine and not to this object; left at 0.2, it would slow the
  // next scene too.
  if (PKEND) RestoreTimeScale();
  Engine::setShortSteps(false);  // however the run has ended
}

void GameControl::ShowWhiteEffect() {
  CameraFollow::instance->ShowWhiteEffect(PKWhiteEffectTime);
}
