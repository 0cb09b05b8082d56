#include "ui/flow/DataController.h"

#include "core/data/GameDataManager.h"
#include "core/items/ItemManager.h"
#include "core/items/PayConfigItem.h"
#include "core/log/OstrunLog.h"
#include "core/saved/Saved.h"
#include "core/tables/ShareTable.h"
#include "engine/base/Guard.h"
#include "engine/device/Platform.h"
#include "engine/input/Input.h"
#include "engine/render/Texture.h"
#include "engine/scene/Class.h"
#include "services/facade/TavrinSDK.h"
#include "services/payment/PaymentManager.h"
#include "services/server/ServerData.h"
#include "ui/audio/MusicManager.h"
#include "ui/flow/GameHelperUIInterface.h"
#include "ui/flow/LevelModelInterface.h"
#include "ui/flow/Loadout.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/wings/WingManger.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/levelmode/levels/ModelLevelManager.h"
#include "ui/levelmode/speak/SpeakSystem.h"
#include "ui/roles/RoleManager.h"
#include "ui/roles/armour/GoldenSkinManger.h"
#include "ui/roles/backpacks/BackpackManager.h"
#include "ui/roles/bonuses/AdditionManager.h"
#include "ui/roles/skills/SkillManager.h"
#include "ui/roles/weapons/EquipmentManage.h"
#include "ui/shell/ads/Videos.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shop/packages/PackageManager.h"
#include "ui/shop/pay/Progression.h"
#include "ui/shop/vip/VIPManager.h"

const Class DataController::description =
    Class::of<DataController>("DataController")
        .field("fightAdd", &DataController::fightAdd)
        .field("is_ios", &DataController::is_ios)
        .field("cameraWidth", &DataController::cameraWidth)
        .field("cameraHeight", &DataController::cameraHeight)
        .field("m_panelMusic", &DataController::m_panelMusic);

namespace {

constexpr int kFramesBeforePanels = 2;  // painting them would hold up the first picture of the game

Saved<int> version{"current_version", Store::Scrambled};
Saved<int> hasWing{"wing", Store::Scrambled};

void installLevelMode() {
  *ModelLevelUIController::ModelLevelImpl = std::make_shared<LevelModelInterface>();
}

void installHelpers() {
  *GameHelperUIController::GameHelperUI = std::make_shared<GameHelperUIInterface>();
}

void installMusicPause() {
  *GameHelper::s_callbackPauseMuisc = Callback<>(MusicManager::PauseBGM);
  *GameHelper::s_callbackUnPauseMusic = Callback<>(MusicManager::ResumeBGM);
}

// All that starts with the game, in this order. One that fails is logged, and the next ones start all the same.
constexpr struct {
  const char* name;
  void (*start)();
} kManagers[] = {
    {"the blackboard", GameDataManager::Initialize},
    {"the bonuses", [] { AdditionManager::instance->init(); }},
    {"pets", [] { PetManger::instance->Initialize(); }},
    {"golden armour", [] { GoldenSkinManger::instance->Initialize(); }},
    {"skills", [] { SkillManager::instance->Initialize(); }},
    {"roles", [] { RoleManager::instance->Initialize(); }},
    {"wings", [] { WingManger::instance->Initialize(); }},
    {"weapons", [] { EquipmentManage::instance->loadEquipmentAttrs(); }},
    {"backpacks", [] { GameHelper::initManager(*BackpackManager::instance, "BackpackManager"); }},
    {"the levels", [] { ModelLevelManager::instance->Initialize(); }},
    {"packages", [] { GameHelper::initManager(*PackageManager::instance, "PackageManager"); }},
    {"the level mode", installLevelMode},
    {"the helpers of panels", installHelpers},
    {"VIP", [] { VIPManager::instance->Init(); }},
    {"the dialogues", [] { SpeakSystem::instance->Initialize(); }},
    {"the pause of the music", installMusicPause},
};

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
  for (const auto& manager : kManagers) guarded(manager.name, this, manager.start);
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
  std::string text = price >= 1 ? toText(price) + (isCoin ? "金币" : "钻石") : "",
              currency = isCoin ? "金币" : "钻石";
  bool isCX = TavrinSDK::IsCX();
  if (!text.empty() && isCX) {
    auto charge = PaymentManager::instance->getChargeConfig(
        ChargeType::ITEM, isCoin ? ItemID::Coin : ItemID::Diamond, payItem->priceInLess);
    if (charge)
      text += fmt::format(
          "(若{0}不足，则花费{1}元购买{2}{0})", currency, toText(charge->money), payItem->priceInLess);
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
