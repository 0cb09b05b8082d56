#include "ui/flow/WQUIInterface.h"

#include <ranges>

#include "core/data/GameDataManager.h"
#include "core/items/ItemManager.h"
#include "core/log/OstrunLog.h"
#include "core/saved/Saved.h"
#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "engine/scene/Class.h"
#include "engine/scene/Scene.h"
#include "services/payment/PaymentManager.h"
#include "services/server/ServerData.h"
#include "ui/flow/TestUIInterface.h"
#include "ui/flow/WQUITest.h"
#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/bonuses/AdditionManager.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/hud/offers/PushUI.h"
#include "ui/hud/results/GameOverUI.h"
#include "ui/hud/results/UIGameResult.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/hud/skills/GameRunSkillUI.h"
#include "ui/levelmode/levels/ModelLevelManager.h"
#include "ui/shell/panels/PanelNames.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shop/pay/PayFlow.h"
#include "ui/shop/vip/VIPManager.h"

const Class WQUIInterface::description = Class::of<WQUIInterface, SceneChanger>("WQUIInterface");

namespace {

Saved<int> muted{"IsMute", Store::Scrambled};
Saved<int> freeRevivals{"free_resurrect_count", Store::Scrambled};  // that were used
constexpr int kFreeRevivals = 1;                                    // in the player's life

constexpr int kFirstRole = 100;                   // its item; the others follow
constexpr int kRevivalPrice = 5;                  // diamonds, and as many more for each one before
constexpr int kDearestRevival = 50;               // unless the server says otherwise
constexpr int kSmallPack = 70, kLargePack = 180;  // diamonds that money buys when they do not suffice
constexpr int kPanelOfRevivals = 8;               // the logs know it by this number

bool isShown(bool goldenArmour) {
  return goldenArmour && GoldenSkinManger::s_isShowGoldSkin();
}

auto allRoles() {
  return std::views::iota(0, 5);
}

Item& itemOf(int roleId) {
  return *ItemManager::instance->GetItem(roleId < kFirstRole ? roleId + kFirstRole : roleId);
}

}  // namespace

void WQUIInterface::onCreated() {
  GameDataManager::Initialize();
  SetUIInterface(std::make_shared<TestUIInterface>());
  PaymentManager::OnPayEvent->add(*this, &WQUIInterface::OnPayEvent);
  instance = this;
}

// --- the running game

bool WQUIInterface::IsSarvel() const {
  OstrunLog::Log("now scene is " + Scene::name());
  return Scene::name() != "Menu";
}

bool WQUIInterface::ShowTipUI(bool IsWin) {
  int resultNum = GameDataManager::getVali(G_DataType::Tmp_Data2);
  OstrunLog::Log("score", resultNum);
  auto result = ModelLevelManager::instance->gameOverAndGetReward(resultNum, IsWin, true);
  GameRunUI::Hide();
  UIGameResult::Show(result, IsWin);
  return true;
}

// --- reviving

bool WQUIInterface::CanFreeResurrect() const {
  return freeRevivals < kFreeRevivals;
}

int WQUIInterface::getResurrectCost() const {
  if (CanFreeResurrect() || VIPManager::instance->canResurrect()) return 0;
  int price = kRevivalPrice * (GameDataManager::getVali(G_DataType::Resurrect_Count) + 1);
  return std::max(std::min(price, GameHelper::GetIntParam("resurrectMax", kDearestRevival)), 0);
}

void WQUIInterface::PayPlayerResurrection(bool) {
  if (CanFreeResurrect()) {
    PlayerResurrection();
    freeRevivals = freeRevivals + 1;
  } else if (VIPManager::instance->canResurrect()) {
    PlayerResurrection();
    VIPManager::instance->AddResurrectd();
  } else {
    buyRevival();
  }
}

void WQUIInterface::buyRevival() {
  auto price = std::make_shared<PayConfigItem>();
  price->priceInDiamond = getResurrectCost();
  price->priceInLess = price->priceInDiamond <= kSmallPack ? kSmallPack : kLargePack;
  auto revive = [this](bool isPaid) {
    if (!isPaid) return;
    GameDataManager::addVal(G_DataType::Resurrect_Count, 1);
    PlayerResurrection();
  };
  GameHelper::dealPay(ItemID::Resurrect, price, PayPosCustom::死亡复活界面, {*this, revive, false},
                      RoleManager::instance->curRoleID(), kPanelOfRevivals);
}

void WQUIInterface::PlayerResurrection() {
  PushUI::Hide(false);
  GameOverUI::Hide();
  mInf->Resurrection();
  if (GameRunUI::instance) GameRunUI::instance->m_skillUI->Refresh();
}

// --- what the run has brought so far

int WQUIInterface::GetPlayerSingleRoundCurrency(int) const {
  return GameDataManager::getVali(G_DataType::Coin_Collection);
}

int WQUIInterface::GetPlayerSingleRoundCurrencyWithAdd(int type) const {
  return int(
      std::floor(AdditionManager::instance->CalcCoinResult(float(GetPlayerSingleRoundCurrency(type)))));
}

int WQUIInterface::GetPlayerSingleRoundCurrencyAdd(int type) const {
  return GetPlayerSingleRoundCurrencyWithAdd(type) - GetPlayerSingleRoundCurrency(type);
}

int WQUIInterface::GetPlayerSingleRoundCurrencyWithoutEncode(int) const {
  return mInf->getPlayerSingleRoundCurrencyWithoutEncode();
}

void WQUIInterface::AddPlayerSingleRoundCurrency(int, int num) {
  mInf->addCoin(mInf->isDoubleCoin() ? 2 * num : num);
}

int WQUIInterface::GetPlayerRunScore() const {
  return int(DynamicData::RunScore);
}

int WQUIInterface::GetPlayerRunScoreWithAdd() const {
  return int(std::floor(AdditionManager::instance->CalcScoreResult(DynamicData::RunScore)));
}

std::string WQUIInterface::GetPlayerRunTime() const {
  int s = int(std::floor(DynamicData::RunTime));
  return fillIn("{0:d2}:{1:d2}:{2:d2}", s / 3600, s % 3600 / 60, s % 60);
}

int WQUIInterface::GetPlayerDebris() const {
  return GameDataManager::getVali(PickUpType::宝箱);
}

// --- roles

int WQUIInterface::GetRoleLevel(int roleId) const {
  return std::max(itemOf(roleId).Level(), 1);
}

bool WQUIInterface::IsRoleUnlock(int roleId) const {
  return itemOf(roleId).Count() > 0;
}

bool WQUIInterface::IsAllRoleUnlock() const {
  return std::ranges::all_of(allRoles(), [&](int role) { return IsRoleUnlock(role); });
}

bool WQUIInterface::IsAllRoleUpgradeToMax() const {
  return std::ranges::all_of(allRoles(), [&](int role) { return GetRoleLevel(role) >= GetRoleMaxLevel(); });
}

void WQUIInterface::UnlockRole(int roleId, bool) {
  int item = itemOf(roleId).itemId;
  ItemManager::instance->AddItem(item, 1);
  if (itemOf(item).Level() < 1) ItemManager::instance->UpgradeItemTo(item, 1);
  UIManager::instance->CallPanelFunction(PanelNames::ExchangePanel, "SetData", {});
}

void WQUIInterface::UpgradeRole(int roleId) {
  ItemManager::instance->UpgradeItem(itemOf(roleId).itemId, 1);
  if (IsSarvel()) mInf->createRoadAndRole(true);
}

void WQUIInterface::UpgradeMax(int roleId) {
  ItemManager::instance->UpgradeItemTo(itemOf(roleId).itemId, GetRoleMaxLevel());
  if (IsSarvel()) mInf->createRoadAndRole(true);
}

// --- the stage on which menus show what the player can get

void WQUIInterface::PreviewScenes_initRole(
    int roleID, int equipmentID, bool isWing, int skillType, bool showGold) {
  mInf->PreviewScenes_initRole(roleID, equipmentID, isWing, skillType, isShown(showGold));
}

void WQUIInterface::PreviewScenes_initRoleSkill(
    int roleID, int equipmentID, bool isWing, int skillType, bool showGold) {
  mInf->PreviewScenes_initRoleSkill(roleID, equipmentID, isWing, skillType, isShown(showGold));
}

void WQUIInterface::PreviewScenes_initWeapon(int roleID, int equmentID, bool wingID, bool showGold) {
  mInf->PreviewScenes_initWeapon(roleID, equmentID, wingID, isShown(showGold));
}

// --- models that a scene offers, and how they move

Object& WQUIInterface::GetMaxRoleModel() const {
  return WQUITest::instance->MaxLevelRole->copy();
}

Object& WQUIInterface::GetBoatModelByLevel(int level) const {
  return WQUITest::instance->Boats.at(level - 1)->copy();
}

Routine WQUIInterface::PlayPlayerAnim() {
  co_await seconds(0.01f);
  mInf->PlayRoleChoiceAnima(Random::range(1, 3));
}

Routine WQUIInterface::doPlayIdleAni(int petId) {
  OstrunLog::Log("doPlayIdleAni start");
  co_await seconds(0.01f);
  mInf->PlayChoiceAnima(petId);
  OstrunLog::Log("doPlayIdleAni end");
}

Routine WQUIInterface::PlayNeedPetAnim() {
  co_await seconds(0.1f);
  mInf->PlayNeedPetAni();
}

// --- others

void WQUIInterface::OnPayEvent(bool isReq) {
  if (!isReq) {
    if (std::exchange(m_pausedScene, 0) == sceneNumber()) ReverseGameState();
  } else if (IsGameRunState()) {
    SaveGameStateAndPause();
    m_pausedScene = sceneNumber();
  }
}

int WQUIInterface::GetItemTotalCount() const {
  int total = 0;
  for (const auto& card : ItemManager::instance->getItemsByTag("card")) total += card->Count();
  return total;
}

int WQUIInterface::GetNextCardDistance() const {
  auto metres = [](G_DataType cell, int otherwise) {
    int set = GameDataManager::getVali(cell);
    return set > 0 ? set : otherwise;
  };
  return Random::range(
      metres(G_DataType::Card_Min_Distance, 1000), metres(G_DataType::Card_Max_Distance, 2000));
}

void WQUIInterface::ShowTestPetPanl() {
  OstrunLog::Log("showTestPet");
  IsTestPet = true;
}

bool WQUIInterface::IsMute() const {
  bool value = muted == 1;
  OstrunLog::Log("get:", value);
  return value;
}

void WQUIInterface::IsMute(bool value) {
  OstrunLog::Log("set:", value);
  muted = value;
}

int WQUIInterface::GetTopDepth() const {
  return UIManager::instance->GetTopPanelZ();
}
