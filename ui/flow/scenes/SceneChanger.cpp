/*
 * Runs each change of scene as a routine in one slot, m_change, whose state is what turns further
 * requests away. A public method does what has to be done once beforehand and starts the routine,
 * which resets the shared state through begin, shows a loading panel and waits for the scene in
 * async. A routine to a fight ends with the load and leaves its loading panel open; the one to the
 * menu hides it and opens the first panel itself.
 */
#include "ui/flow/scenes/SceneChanger.h"

#include "core/data/GameDataManager.h"
#include "core/log/OstrunLog.h"
#include "engine/device/Platform.h"
#include "engine/scene/Class.h"
#include "engine/scene/Scene.h"
#include "ui/audio/MusicManager.h"
#include "ui/events/activity/UIActivity.h"
#include "ui/flow/DataController.h"
#include "ui/flow/scenes/LoadGameSceneUI.h"
#include "ui/gear/roles/OnTrialManager.h"
#include "ui/gear/ships/ShipManager.h"
#include "ui/gear/skills/SkillUI.h"
#include "ui/hud/offers/PushUI.h"
#include "ui/hud/results/GameOverUI.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/hud/speak/UISpeak.h"
#include "ui/levelmode/map/UIMapManager.h"
#include "ui/menu/UIMain.h"
#include "ui/menu/supply/Showcase.h"
#include "ui/pk/fight/PKResultPanel.h"
#include "ui/pk/lobby/PKGameMainPanel.h"
#include "ui/pk/lobby/PKLoadingPanel.h"
#include "ui/pk/ranks/ChallengeManager.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shop/push/PackagePushManage.h"

const Class SceneChanger::description = Class::of<SceneChanger>("SceneChanger");

namespace {

constexpr int kMenuScene = 1, kRunScene = 2, kPKScene = 3;
constexpr int kEndless = -1;         // in place of a level's number
constexpr int kFramesOfLoading = 3;  // the loading panel is seen before the load holds everything up

bool isPK() {
  return GameDataManager::GetCurrentGameMode() == GameModel::PK赛模式;
}

// What is left open would go on hearing the remote control, and a question might find nobody who hears its answer.
void showLoadingPanel() {
  UIManager::instance->HidePanels();
  UIManager::instance->ShowPanel(LoadGameSceneUI::Name);
}

// On iOS the menu opens with the role whom the player has chosen.
int firstRole() {
  return platform.system == Platform::System::Ios ? Showcase::currentRole() : 0;
}

// A number other than these three opens no panel at all.
void openMenu(int menu_map_activity) {
  switch (menu_map_activity) {
    case SceneChanger::kActivities:
      return UIActivity::Show();
    case SceneChanger::kMap:
      return UIMapManager::instance->ShowMap();
    case SceneChanger::kMainMenu:
      UIMain::Show(true, true, firstRole(), true);
      return PackagePushManage::Show(TypePos::游戏到主菜单);
  }
}

}  // namespace

void SceneChanger::SetUIInterface(std::shared_ptr<UIInterface> inf) {
  mInf = std::move(inf);
  // The object behind the pointer is read here to name its type, so `inf` must not be null.
  OstrunLog::Log("SetUIInterface  " + typeName(typeid(*mInf)));
}

float SceneChanger::GetLevelLoadProgress() const {
  // A fight reports its own progress, so mInf has to be set before one begins to load. The menu is
  // measured by its scene's task.
  if (loadScene != Menu) return mInf->getLoadAssetPercent();
  return async ? async->progress : 0;
}

void SceneChanger::begin(Load load) {
  ++m_sceneNumber;
  loadScene = load;
  // Without this, the way back to the menu would start with the finished load of the fight, and
  // the bar would jump to its end.
  async = nullptr;
}

// --- to a fight

void SceneChanger::GotoGameScene() {
  if (isChanging()) return;
  DataController::SaveGameData(false);
  GameDataManager::setVal(G_DataType::Game_Level, kEndless);
  m_change.start(*this, &SceneChanger::LoadGameScene);
}

void SceneChanger::GoToLevelModelScene() {
  if (isChanging()) return;
  OstrunLog::Log("WQUIInterface0");
  m_change.start(*this, &SceneChanger::LoadLevelModelScene);
}

void SceneChanger::GoToPKGame() {
  if (!isChanging()) m_change.start(*this, &SceneChanger::LoadPKScene);
}

Routine SceneChanger::LoadGameScene() {
  begin(EndlessRun);
  showLoadingPanel();
  enterFight(kRunScene);
  // Waiting here keeps the slot busy until the scene is there, so no other change can start
  // halfway.
  co_await async;
}

Routine SceneChanger::LoadLevelModelScene() {
  OstrunLog::Log("WQUIInterface1");
  DataController::SaveGameData(false);
  OstrunLog::Log("WQUIInterface2");
  begin(Level);
  showLoadingPanel();
  OstrunLog::Log("WQUIInterface4");
  for (int i = 0; i < kFramesOfLoading; ++i) co_await nextFrame();
  OstrunLog::Log("WQUIInterface4.3");
  enterFight(kRunScene);
  OstrunLog::Log("WQUIInterface4.5");
  co_await async;
  OstrunLog::Log("WQUIInterface5");
}

Routine SceneChanger::LoadPKScene() {
  UIManager::instance->HidePanels();
  PKLoadingPanel::Show();
  // The panel has its own time to play first. Until begin runs, sceneNumber and the progress still
  // belong to the scene that is being left.
  co_await seconds(PKLoadingPanel::DelayTimeAll());
  begin(PKFight);
  for (int i = 0; i < kFramesOfLoading; ++i) co_await nextFrame();
  enterFight(kPKScene);
  co_await async;
}

// Both values are set before the load starts, so the new scene does not begin with what the last
// run left in them.
void SceneChanger::enterFight(int scene) {
  *PushUI::canPlayVideo = true;
  *SkillUI::skillID = 0;
  async = Scene::load(scene);
}

// --- to the menu

void SceneChanger::GotoMenuScene(int menu_map_activity) {
  // This has to come first: a second press would otherwise raise the counts of games below once
  // more. Duels are left out of those counts.
  if (isChanging()) return;
  if (isPK()) {
    PKResultPanel::Hide();
  } else {
    ShipManager::instance->UseLastCoins();
    ++DataController::instance->GameTimes;
    ChallengeManager::NormalGameTimes = ChallengeManager::NormalGameTimes + 1;
    GameRunUI::Hide();
    UISpeak::Hide();
  }
  OnTrialManager::instance->OnTrialEnd(OnTrialManager::kRole);
  // The number is captured by value, because the lambda runs only after the load, when this call
  // has long returned.
  m_change.start(*this, &SceneChanger::LoadMenuScene, [=] { openMenu(menu_map_activity); });
}

void SceneChanger::GoToMenuScenePKMainPanel() {
  if (isChanging()) return;
  OnTrialManager::instance->OnTrialEnd(OnTrialManager::kRole);
  m_change.start(*this, &SceneChanger::LoadMenuScene, [] { PKGameMainPanel::Show(true, 0); });
}

// The function is taken by value so that the routine keeps its own copy across the waits; a
// reference would outlive the caller's temporary.
Routine SceneChanger::LoadMenuScene(std::function<void()> openFirstPanel) {
  begin(Menu);
  GameDataManager::setCurrentGaming(false);
  showLoadingPanel();
  LoadGameSceneUI::instance->init();  // with a tip
  co_await nextFrame();
  async = Scene::load(kMenuScene);
  co_await async;
  // "UI" is the group in which PanelLists names the menu's panels. It is prepared while the
  // loading panel still covers the screen.
  GameHelper::initPoor("UI", true);
  co_await nextFrame();
  UIManager::instance->HidePanel(LoadGameSceneUI::Name);
  // GoToMenuScenePKMainPanel hides no panels before it starts, so the panels of the fight are
  // hidden here for both ways to the menu.
  if (isPK()) {
    PKResultPanel::Hide();
  } else {
    GameRunUI::Hide();
    GameOverUI::Hide();
  }
  openFirstPanel();
  co_await nextFrame();
  MusicManager::PauseBGM();
  MusicManager::PlayMenuBGM();
}
