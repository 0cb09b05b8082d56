/*
 * Answers the panels' questions about the run, the roles and the sound, and passes their commands
 * on. What concerns the live scene goes to mInf, while stored values come from GameDataManager,
 * ItemManager and DynamicData. onCreated has to run first, since it prepares the data, supplies
 * mInf and publishes the instance. Payments touch the run as well: OnPayEvent pauses it for a
 * request and remembers the scene, so that only this scene is resumed.
 */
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
#include "ui/flow/TestUIInterface.h"
#include "ui/flow/WQUITest.h"
#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/bonuses/AdditionManager.h"
#include "ui/hud/offers/Revival.h"
#include "ui/hud/results/UIGameResult.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/levelmode/levels/ModelLevelManager.h"
#include "ui/shell/panels/PanelNames.h"
#include "ui/shell/panels/UIManager.h"

const Class WQUIInterface::description = Class::of<WQUIInterface, SceneChanger>("WQUIInterface");

namespace {

Saved<int> muted{"IsMute", Store::Scrambled};

constexpr int kFirstRole = 100;  // its item; the others follow

// Golden armour needs both the caller's wish and the consent of GoldenSkinManger.
bool isShown(bool goldenArmour) {
  return goldenArmour && GoldenSkinManger::s_isShowGoldSkin();
}

auto allRoles() {
  return std::views::iota(0, 5);
}

// Accepts a role's index as well as its item id: 3 becomes 103, and 103 stays as it is. The item
// has to exist, because the result of GetItem is dereferenced unchecked.
Item& itemOf(int roleId) {
  return *ItemManager::instance->GetItem(roleId < kFirstRole ? roleId + kFirstRole : roleId);
}

}  // namespace

void WQUIInterface::onCreated() {
  GameDataManager::Initialize();
  SetUIInterface(std::make_shared<TestUIInterface>());
  PaymentManager::OnPayEvent->add(*this, &WQUIInterface::OnPayEvent);
  // Set last, so whoever finds the instance also finds the data initialized and the payment
  // handler registered.
  instance = this;
}

// --- the running game

bool WQUIInterface::IsSarvel() const {
  OstrunLog::Log("now scene is " + Scene::name());
  // Every scene except the menu counts as a run.
  return Scene::name() != "Menu";
}

bool WQUIInterface::ShowTipUI(bool IsWin) {
  int resultNum = GameDataManager::getVali(G_DataType::Tmp_Data2);
  OstrunLog::Log("score", resultNum);
  // The reward is settled before the run's display gives way to the result, which shows what was
  // settled here.
  auto result = ModelLevelManager::instance->gameOverAndGetReward(resultNum, IsWin, true);
  GameRunUI::Hide();
  UIGameResult::Show(result, IsWin);
  return true;
}

// --- reviving

bool WQUIInterface::CanFreeResurrect() const {
  return Revival::isFirst();
}
int WQUIInterface::getResurrectCost() const {
  return Revival::cost();
}
void WQUIInterface::PayPlayerResurrection(bool) {
  Revival::buy();
}
void WQUIInterface::PlayerResurrection() {
  Revival::comeBack();
}

// --- what the run has brought so far

int WQUIInterface::GetPlayerSingleRoundCurrency(int) const {
  return GameDataManager::getVali(G_DataType::Coin_Collection);
}

int WQUIInterface::GetPlayerSingleRoundCurrencyWithAdd(int type) const {
  // Fractions are dropped: a result of 10.9 coins counts as 10.
  return int(
      std::floor(AdditionManager::instance->CalcCoinResult(float(GetPlayerSingleRoundCurrency(type)))));
}

int WQUIInterface::GetPlayerSingleRoundCurrencyAdd(int type) const {
  // Taken as a difference of whole numbers, so the coins of the run plus this bonus always give
  // exactly the total with the bonus.
  return GetPlayerSingleRoundCurrencyWithAdd(type) - GetPlayerSingleRoundCurrency(type);
}

int WQUIInterface::GetPlayerSingleRoundCurrencyWithoutEncode(int) const {
  return mInf->getPlayerSingleRoundCurrencyWithoutEncode();
}

void WQUIInterface::AddPlayerSingleRoundCurrency(int, int num) {
  // Doubling happens before the coins are added, so the stored amount already contains it.
  mInf->addCoin(mInf->isDoubleCoin() ? 2 * num : num);
}

int WQUIInterface::GetPlayerRunScore() const {
  return int(DynamicData::RunScore);
}

int WQUIInterface::GetPlayerRunScoreWithAdd() const {
  return int(std::floor(AdditionManager::instance->CalcScoreResult(DynamicData::RunScore)));
}

std::string WQUIInterface::GetPlayerRunTime() const {
  // Cut to whole seconds first: 3725.8 becomes 3725, which gives 1 hour, 2 minutes and 5 seconds,
  // "01:02:05".
  int s = int(std::floor(DynamicData::RunTime));
  return fillIn("{0:d2}:{1:d2}:{2:d2}", s / 3600, s % 3600 / 60, s % 60);
}

int WQUIInterface::GetPlayerDebris() const {
  return GameDataManager::getVali(PickUpType::宝箱);
}

// --- roles

int WQUIInterface::GetRoleLevel(int roleId) const {
  // A role whose item is still at level 0 is reported as level 1; ask IsRoleUnlock whether the
  // player owns it.
  return std::max(itemOf(roleId).Level(), 1);
}

bool WQUIInterface::IsRoleUnlock(int roleId) const {
  return itemOf(roleId).Count() > 0;
}

bool WQUIInterface::IsAllRoleUnlock() const {
  // Covers the indices 0 to 4, which itemOf turns into the items 100 to 104.
  return std::ranges::all_of(allRoles(), [&](int role) { return IsRoleUnlock(role); });
}

bool WQUIInterface::IsAllRoleUpgradeToMax() const {
  return std::ranges::all_of(allRoles(), [&](int role) { return GetRoleLevel(role) >= GetRoleMaxLevel(); });
}

void WQUIInterface::UnlockRole(int roleId, bool) {
  // From here on the item id is used, which ItemManager needs and itemOf accepts too.
  int item = itemOf(roleId).itemId;
  ItemManager::instance->AddItem(item, 1);
  // A level that was reached earlier is kept; only one below 1 is raised.
  if (itemOf(item).Level() < 1) ItemManager::instance->UpgradeItemTo(item, 1);
  UIManager::instance->CallPanelFunction(PanelNames::ExchangePanel, "SetData", {});
}

void WQUIInterface::UpgradeRole(int roleId) {
  ItemManager::instance->UpgradeItem(itemOf(roleId).itemId, 1);
  // During a run the road and the role are created again after the upgrade; in the menu this is
  // left out.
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
  // Levels count from 1, the list from 0: level 1 takes entry 0.
  return WQUITest::instance->Boats.at(level - 1)->copy();
}

Routine WQUIInterface::PlayPlayerAnim() {
  // The wait comes before the call to mInf, so the animation does not start in the moment of the
  // request.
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
    // The remembered scene is cleared whether it matches or not, so one pause is reversed at most
    // once. If the request came in scene 7 and the answer comes in scene 8, the new scene is left
    // alone.
    if (std::exchange(m_pausedScene, 0) == sceneNumber()) ReverseGameState();
  } else if (IsGameRunState()) {
    // Only a running game is paused and remembered. One that already stood still is therefore not
    // set going by the end of the payment.
    SaveGameStateAndPause();
    m_pausedScene = sceneNumber();
  }
}

int WQUIInterface::GetItemTotalCount() const {
  int total = 0;
  // Counts the cards themselves, not their kinds: 2 of one and 3 of another make 5.
  for (const auto& card : ItemManager::instance->getItemsByTag("card")) total += card->Count();
  return total;
}

int WQUIInterface::GetNextCardDistance() const {
  auto metres = [](G_DataType cell, int otherwise) {
    int set = GameDataManager::getVali(cell);
    // A cell of 0 or less counts as not set, which leaves the range at 1000 to 2000 metres.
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
