/*
 * Starts the game's managers from one table that is walked from top to bottom. Some entries load
 * data; others put an implementation or a callback into a place that the rest of the game calls
 * through, such as ModelLevelImpl, findRecord or the pause of the music, and those places do not
 * lead there until their entry has run. DataController::instance has to be set before start is
 * called, since several entries use it directly. A failure does not stop the walk, so a later
 * entry may meet a manager that has not loaded.
 */
#include "ui/flow/start/ManagerList.h"

#include "core/data/GameDataManager.h"
#include "engine/base/Guard.h"
#include "services/facade/TavrinManager.h"
#include "services/facade/TavrinSDK.h"
#include "services/payment/Charge.h"
#include "services/prices/PayConfigManager.h"
#include "ui/audio/MusicManager.h"
#include "ui/events/gifts/BossSystem.h"
#include "ui/events/gifts/CallsManager.h"
#include "ui/events/gifts/RewardTimeManager.h"
#include "ui/flow/DataController.h"
#include "ui/flow/doors/GameHelperUIInterface.h"
#include "ui/flow/doors/LevelModelInterface.h"
#include "ui/flow/doors/ServicePanels.h"
#include "ui/flow/start/FirstRun.h"
#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/backpacks/BackpackManager.h"
#include "ui/gear/bonuses/AdditionManager.h"
#include "ui/gear/companions/CompanionManager.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/riders/RiderManager.h"
#include "ui/gear/roles/CharacterAttrManger.h"
#include "ui/gear/roles/OnTrialManager.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/ships/ShipManager.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/gear/wings/WingManger.h"
#include "ui/hud/offers/PushManager.h"
#include "ui/levelmode/cards/PrivilegeManage.h"
#include "ui/levelmode/cards/TaskCardsManager.h"
#include "ui/levelmode/levels/ModelLevelManager.h"
#include "ui/levelmode/rewards/LevelGiftManager.h"
#include "ui/levelmode/speak/SpeakSystem.h"
#include "ui/pk/ranks/UserInfoManager.h"
#include "ui/shell/ads/Videos.h"
#include "ui/shop/offers/PropPageManager.h"
#include "ui/shop/packages/PackageManager.h"
#include "ui/shop/pay/Catalogue.h"
#include "ui/shop/pay/IAPWaittingView.h"
#include "ui/shop/pay/MissionOrderCensor.h"
#include "ui/shop/pay/PaymentQuestion.h"
#include "ui/shop/vip/VIPManager.h"

namespace {

// Needs the DataController as well as TavrinManager with its tavrinSDK, and checks none of them.
// Its failure is handled like that of any other entry in the table.
void connectServices() {
  DataController& controller = *DataController::instance;
  // ServicePanels becomes a component of the controller's own object instead of getting an object
  // to itself.
  TavrinManager::instance->RegisterUIInf(controller.object().add<ServicePanels>());
  // A channel login reaches DataController::OnLogin only from here on, so this has to be connected
  // before the player can log in.
  TavrinManager::instance->tavrinSDK->OnChannelLoginListener.add(controller, &DataController::OnLogin);
}

// In this order, since some read what others have loaded. A new manager gets its line here.
constexpr struct {
  // Tells which entry failed, so it should make sense when read alone in a log.
  const char* name;
  // A plain function pointer takes a static function or a lambda without captures, so an entry
  // reaches its manager through `instance`, which is read when the entry runs and not when the
  // table is made. One order that matters: the gifts for new players come after skills and
  // weapons, because FirstRun looks up its items in both. Before them it might find nothing, would
  // still grant the first role, and that role keeps it from ever granting the rest.
  void (*start)();
} kManagers[] = {
    {"the blackboard", GameDataManager::Initialize},
    {"the bonuses", [] { AdditionManager::instance->init(); }},
    {"characters", [] { CharacterAttrManger::instance->initLoad(); }},
    {"pets", [] { PetManger::instance->Initialize(); }},
    {"golden armour", [] { GoldenSkinManger::instance->Initialize(); }},
    {"skills", [] { SkillManager::instance->Initialize(); }},
    {"roles", [] { RoleManager::instance->Initialize(); }},
    {"trials of roles", [] { OnTrialManager::instance->Initialize(); }},
    {"wings", [] { WingManger::instance->Initialize(); }},
    {"weapons", [] { EquipmentManage::instance->loadEquipmentAttrs(); }},
    {"riders", [] { RiderManager::instance->Initialize(); }},
    {"backpacks", [] { GameHelper::initManager(*BackpackManager::instance, "BackpackManager"); }},
    {"ships, and the coins of a contest that was cut off", [] { ShipManager::instance->UseLastCoins(); }},
    {"companions", [] { GameHelper::initManager(*CompanionManager::instance, "CompanionManager"); }},
    {"prices", [] { PayConfigManager::instance->Initialize(); }},
    {"levels", [] { ModelLevelManager::instance->Initialize(); }},
    {"the players of duels", [] { UserInfoManager::instance->GetUserInfoList(); }},
    {"packages", [] { GameHelper::initManager(*PackageManager::instance, "PackageManager"); }},
    {"the level mode",
     [] { *ModelLevelUIController::ModelLevelImpl = std::make_shared<LevelModelInterface>(); }},
    {"the helpers of panels",
     [] { *GameHelperUIController::GameHelperUI = std::make_shared<GameHelperUIInterface>(); }},
    {"VIP", [] { VIPManager::instance->Init(); }},
    {"gifts within levels", LevelGiftManager::Initialize},
    {"offers of several things", [] { PropPageManager::instance->Init(); }},
    {"privileges", [] { PrivilegeManage::instance->Initialize(); }},
    {"task cards", [] { TaskCardsManager::intance->Initialize(); }},
    {"what was paid before this start", [] { *Charge::findRecord = Catalogue::find; }},
    {"the question before a payment", PaymentQuestion::install},
    {"the wait for a payment", [] { IAPWaittingView::install(*DataController::instance); }},
    {"paid orders that arrive late", [] { DataController::instance->object().add<MissionOrderCensor>(); }},
    {"the device's services", connectServices},
    {"the prizes for red envelopes", [] { CallsManager::instance->Initialize(); }},
    {"dialogues", [] { SpeakSystem::instance->Initialize(); }},
    {"the notices beside offers", PushManager::Initialize},
    {"what bosses leave", [] { BossSystem::instance->initLog(); }},
    {"the chains of timed rewards", [] { RewardTimeManager::instance->initDebug(); }},
    {"the gifts for new players", [] { FirstRun::grant(DataController::instance->m_freeSkills); }},
    {"the pause of the music",
     [] {
       *GameHelper::s_callbackPauseMuisc = Callback<>(MusicManager::PauseForVideo);
       *GameHelper::s_callbackUnPauseMusic = Callback<>(MusicManager::ResumeAfterVideo);
     }},
};

}  // namespace

void ManagerList::start() {
  // Each entry has its own guarded call. A single one around the loop would let the first failure
  // skip all the managers after it.
  for (const auto& manager : kManagers) guarded(manager.name, DataController::instance.get(), manager.start);
}
