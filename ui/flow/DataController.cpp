/*
 * Starts the game's shared parts in two steps and then answers questions from elsewhere.
 * `onCreated` sets up what must be there at once; `onFirstFrame` starts the managers and a routine
 * that prepares the panels over several frames. Sharing goes through `m_shared`: `ShowSharePanel`
 * keeps what is shared, and `OnShareSuccess` looks there to choose the answer.
 */
#include "ui/flow/DataController.h"

#include "core/log/OstrunLog.h"
#include "core/saved/Saved.h"
#include "engine/device/Platform.h"
#include "engine/input/Input.h"
#include "engine/render/Graphics.h"
#include "engine/render/Texture.h"
#include "engine/scene/Class.h"
#include "engine/scene/Scene.h"
#include "ui/flow/Loadout.h"
#include "ui/flow/start/LoadingGameUI.h"
#include "ui/flow/start/ManagerList.h"
#include "ui/flow/start/PanelLists.h"
#include "ui/hud/contest/GameFishContinueUI.h"
#include "ui/hud/results/UIGameResult.h"
#include "ui/hud/run/GameRunBossUI.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/menu/platform/ChannelButton.h"
#include "ui/menu/sharing/GameShareUI.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shop/buttons/PriceText.h"

const Class DataController::description =
    Class::of<DataController>("DataController")
        .FIELDS(DataController, fightAdd, is_ios, cameraWidth, cameraHeight, m_panelMusic, m_freeSkills);

namespace {

constexpr int kVictory = -1;            // of what can be shared, it doubles the rewards
constexpr int kFramesBeforePanels = 2;  // painting them would hold up the first picture of the game

Saved<int> version{"current_version", Store::Scrambled};

}  // namespace

void DataController::onCreated() {
  instance = this;
  object().keepAcrossScenes();
  if (version != CurVerCode) version = CurVerCode;
  Input::setMultiTouch(false);
  m_render = RenderTexture::make(cameraWidth, cameraHeight);
  // Both sources of sharing lead to the same method, so `m_shared` holds whichever was asked for
  // last.
  GameHelper::InitShareConfig({*this, &DataController::ShowSharePanel});
  UIGameResult::InitShareConfig({*this, &DataController::ShowSharePanel});
}

void DataController::onFirstFrame() {
  ManagerList::start();
  initPoorUI();
}

// A routine, so that each wait gives the game a frame to draw. The managers have been started
// before it runs.
Routine DataController::initPoorUI() {
  PanelLists::declare(m_panelMusic);
  for (int i = 0; i < kFramesBeforePanels; ++i) co_await nextFrame();
  if (Graphics::isDrawing() && !Scene::getAll<LoadingGameUI>().empty()) {  // together they would halt its bar
    // One panel a frame spreads the work while the loading screen is there. Without that screen,
    // or when nothing is drawn, the loop is skipped and `initPoor` follows directly.
    for (const std::string& panel : GameHelper::panelsOf("UI")) {
      UIManager::instance->PrefarePanel(panel);
      co_await nextFrame();
    }
  }
  GameHelper::initPoor("UI", true);
}

// Clears what the previous run left behind. -1 as the pushed item means that nothing is tried out,
// which is how `Loadout` reads it in `SaveGameData`.
void DataController::initGameData() {
  GameRunBossUI::s_bossCount->clear();
  *GameRunBossUI::s_bossIndex = 0;
  *GameRunUI::s_pushItemID = -1;
  *GameFishContinueUI::s_time = 0;
}

void DataController::GCCollect() {
  OstrunLog::Log("DO GC Collect");
  Resources::releaseUnused();
}

bool DataController::Is_IOS() {
  // In the editor the flag set by the scene decides, so `instance` must exist there. On a device
  // it is not needed.
  return platform.isEditor ? instance->is_ios : platform.system == Platform::System::Ios;
}

int DataController::CalculatePowerAddition(int blood, int attack, int defense) {
  // Before the controller exists the power is 0.
  return instance ? instance->fightAdd.power(blood, attack, defense) : 0;
}

// The trial item counts only in the present run; before a run the chosen role is saved without
// one.
void DataController::SaveGameData(bool isPushGame) {
  (isPushGame ? Loadout::ofFighter(*GameRunUI::s_pushItemID) : Loadout::ofPlayer()).save();
}

bool DataController::GetWingStatus() {
  return Loadout::hadWings();
}

std::string DataController::GetAnnotateText(const PayConfigItem* payItem, bool simple) {
  return payItem ? PriceText::of(*payItem, simple) : "";
}

bool DataController::DistinguishPayUI() {
  Ref<Object> panel = UIManager::instance->GetPanel("PayTwiceInterfaceUI");
  // The panel may not exist yet, which counts as closed.
  return panel && panel->isActive();
}

void DataController::OnLogin(bool isSuccess) {
  *s_Is_LoginSuccess = isSuccess;
  if (isSuccess) ChannelButton::setLogin(true);  // the cover need not ask any more
}

void DataController::OnShareSuccess() {
  if (GameShareUI::instance) GameShareUI::instance->Hide();
  // A shared victory is answered by the results panel in place of the tip. If that panel is gone,
  // the tip appears as for everything else.
  if (m_shared.id == kVictory && UIGameResult::instance) return UIGameResult::instance->OnDoubleReward();
  UIManager::instance->showAlertTip("分享成功");
}
void DataController::OnShareFail() {
  UIManager::instance->showAlertTip("分享失败");
}
