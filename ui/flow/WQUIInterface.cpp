#include "ui/flow/WQUIInterface.h"

#include "core/data/GameDataManager.h"
#include "core/items/ItemManager.h"
#include "core/log/OstrunLog.h"
#include "core/saved/Saved.h"
#include "engine/base/Random.h"
#include "engine/scene/Class.h"
#include "engine/scene/Scene.h"
#include "services/payment/PaymentManager.h"
#include "services/server/ServerData.h"
#include "ui/flow/TestUIInterface.h"
#include "ui/flow/WQUITest.h"
#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/hud/offers/PushUI.h"
#include "ui/hud/results/GameOverUI.h"
#include "ui/hud/results/RunEarnings.h"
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

constexpr int kRevivalPrice = 5;                  // diamonds, and as many more for each one before
constexpr int kDearestRevival = 50;               // unless the server says otherwise
constexpr int kSmallPack = 70, kLargePack = 180;  // diamonds that money buys when they do not suffice
constexpr int kPanelOfRevivals = 8;               // the logs know it by this number

bool isShown(bool goldenArmour) {
  return goldenArmour && GoldenSkinManger::s_isShowGoldSkin();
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
  return RunEarnings::coins();
}
int WQUIInterface::GetPlayerSingleRoundCurrencyWithAdd(int) const {
  return RunEarnings::coinsWithBonus();
}
int WQUIInterface::GetPlayerSingleRoundCurrencyAdd(int) const {
  return RunEarnings::coinsWithBonus() - RunEarnings::coins();
}
int WQUIInterface::GetPlayerSingleRoundCurrencyWithoutEncode(int) const {
  return mInf->getPlayerSingleRoundCurrencyWithoutEncode();
}
void WQUIInterface::AddPlayerSingleRoundCurrency(int, int num) {
  mInf->addCoin(mInf->isDoubleCoin() ? 2 * num : num);
}
int WQUIInterface::GetPlayerRunScore() const {
  return RunEarnings::score();
}
int WQUIInterface::GetPlayerRunScoreWithAdd() const {
  return RunEarnings::scoreWithBonus();
}
std::string WQUIInterface::GetPlayerRunTime() const {
  return RunEarnings::time();
}
int WQUIInterface::GetPlayerDebris() const {
  return RunEarnings::boxes();
}

// --- roles

int WQUIInterface::GetRoleLevel(int roleId) const {
  return OwnedRoles::levelOf(roleId);
}
bool WQUIInterface::IsRoleUnlock(int roleId) const {
  return OwnedRoles::has(roleId);
}
bool WQUIInterface::IsAllRoleUnlock() const {
  return OwnedRoles::hasAll();
}
bool WQUIInterface::IsAllRoleUpgradeToMax() const {
  return OwnedRoles::areAllAtTop();
}

void WQUIInterface::UnlockRole(int roleId, bool) {
  OwnedRoles::unlock(roleId);
  UIManager::instance->CallPanelFunction(PanelNames::ExchangePanel, "SetData", {});
}

void WQUIInterface::UpgradeRole(int roleId) {
  OwnedRoles::raise(roleId);
  if (IsSarvel()) mInf->createRoadAndRole(true);
}

void WQUIInterface::UpgradeMax(int roleId) {
  OwnedRoles::raiseToTop(roleId);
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
  isReq ? m_paymentPause.begin(*this, sceneNumber()) : m_paymentPause.end(*this, sceneNumber());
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
