#include "ui/flow/DataController.h"

#include "core/data/GameDataManager.h"
#include "core/items/ItemManager.h"
#include "core/items/PayConfigItem.h"
#include "core/log/OstrunLog.h"
#include "core/saved/Saved.h"
#include "core/tables/ShareTable.h"
#include "engine/base/Format.h"
#include "engine/device/Platform.h"
#include "engine/input/Input.h"
#include "engine/render/Texture.h"
#include "engine/scene/Class.h"
#include "services/facade/TavrinSDK.h"
#include "services/payment/PaymentManager.h"
#include "services/server/ServerData.h"
#include "ui/flow/Loadout.h"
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
Saved<int> hasWing{"wing", Store::Scrambled};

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
  GameHelper::addPoor(
      "GAME", {"GameRunPanel", "GamePausePanel", "PushPanel", "UIGameResult", "UIGameResultFailure"});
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

void DataController::SaveGameData(bool isPushGame) {
  Loadout::ofPlayer(isPushGame ? *GameRunUI::s_pushItemID : -1).save();
}

void DataController::SetWingStatus(bool value) {
  hasWing = value ? 1 : 0;
}
bool DataController::GetWingStatus() {
  return hasWing != 0;
}

std::string DataController::GetAnnotateText(const PayConfigItem* payItem, bool simple) {
  if (!payItem) return "";
  bool isCoin = payItem->priceInCoin >= 1;
  int price = isCoin ? payItem->priceInCoin : payItem->priceInDiamond;
  std::string currency = isCoin ? "金币" : "钻石";
  std::string text = price >= 1 ? toText(price) + currency : "";
  bool isCX = TavrinSDK::IsCX();
  if (!text.empty() && isCX) {
    auto charge = PaymentManager::instance->getChargeConfig(
        ChargeType::ITEM, isCoin ? ItemID::Coin : ItemID::Diamond, payItem->priceInLess);
    if (charge)
      text += fillIn("(若{0}不足，则花费{1}元购买{2}{0})", currency, charge->money, payItem->priceInLess);
  }
  if (payItem->priceInMoney > 0) text += (text.empty() ? "" : "或") + toText(payItem->priceInMoney) + "元";
  if (text.empty()) return "";
  return "花费" + text + (simple ? "" : isCX ? "即可立即购买" : "即可立即获取");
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
  UIManager::instance->ShowPanel(panelName, depth);
}
Ref<Object> DataController::getPanel(const std::string& panelName) {
  return UIManager::instance->GetPanel(panelName);
}
void DataController::showNotePanel(NOTE_FROM, NOTE_REASON, const std::string&) {
  ShowPanel(PanelNames::NoNetworkAlertView, 0);
}
