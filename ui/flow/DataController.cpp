#include "ui/flow/DataController.h"

#include "core/data/GameDataManager.h"
#include "core/log/OstrunLog.h"
#include "core/saved/Saved.h"
#include "core/tables/ShareTable.h"
#include "engine/device/Platform.h"
#include "engine/input/Input.h"
#include "engine/render/Texture.h"
#include "engine/scene/Class.h"
#include "services/server/ServerData.h"
#include "ui/flow/ManagerList.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/panels/PanelNames.h"
#include "ui/shell/panels/UIManager.h"

const Class DataController::description =
    Class::of<DataController>("DataController")
        .field("fightAdd", &DataController::fightAdd)
        .field("is_ios", &DataController::is_ios)
        .field("cameraWidth", &DataController::cameraWidth)
        .field("cameraHeight", &DataController::cameraHeight)
        .field("m_panelMusic", &DataController::m_panelMusic)
        .field("m_freeSkills", &DataController::m_freeSkills);

namespace {

constexpr int kFramesBeforePanels = 2;  // painting them would hold up the first picture of the game

Saved<int> version{"current_version", Store::Scrambled};

}  // namespace

void DataController::onCreated() {
  instance = this;
  object().keepAcrossScenes();
  if (version != CurVerCode) version = CurVerCode;
  Input::setMultiTouch(false);
  m_render = RenderTexture::make(cameraWidth, cameraHeight);
  GameHelper::InitShareConfig({});
}

void DataController::onFirstFrame() {
  ManagerList::start();
  initPoorUI();
}

// The panels of the menu and those of a run are never needed together.
Routine DataController::initPoorUI() {
  GameHelper::addPoor("PanelMusic", m_panelMusic);
  GameHelper::addPoor("UI", {"SelectModelUI", "UIMain"});
  GameHelper::addPoor("GAME", {});
  GameHelper::addPoorDontClear({"UIUniversalView", "UIUniversalViewSpecial"});
  for (int i = 0; i < kFramesBeforePanels; ++i) co_await nextFrame();
  GameHelper::initPoor("UI", true);
}

void DataController::initGameData() {
  *GameRunUI::s_pushItemID = -1;
}

void DataController::GCCollect() {
  OstrunLog::Log("DO GC Collect");
  Resources::releaseUnused();
}

bool DataController::Is_IOS() {
  return platform.isEditor ? instance->is_ios : platform.system == Platform::System::Ios;
}

int DataController::CalculatePowerAddition(int blood, int attack, int defense) {
  return instance ? instance->fightAdd.power(blood, attack, defense) : 0;
}

bool DataController::IsShowGoldSkin() {
  return GameHelper::GetIntParamNet("GeneralControl", 0) == 1 &&
         GameHelper::GetIntParamNet("ShowGoldSkin", 0) == 1;
}

bool DataController::DistinguishPayUI() {
  Ref<Object> panel = UIManager::instance->GetPanel("PayTwiceInterfaceUI");
  return panel && panel->isActive();
}

void DataController::OnLogin(bool isSuccess) {
  *s_Is_LoginSuccess = isSuccess;
}

void DataController::ShowAlertTip(const std::string& text) {
  UIManager::instance->showAlertTip(text);
}
void DataController::ShowPanel(const std::string& panelName, int depth) {
  GameHelper::ShowPanelPoor(panelName, depth);
}
Ref<Object> DataController::getPanel(const std::string& panelName) {
  return UIManager::instance->GetPanel(panelName);
}
void DataController::showNotePanel(NOTE_FROM, NOTE_REASON, const std::string&) {
  ShowPanel(PanelNames::NoNetworkAlertView, 0);
}
