#include "ui/flow/doors/WQUIInterface.h"

#include "core/data/GameDataManager.h"
#include "core/items/ItemManager.h"
#include "core/log/OstrunLog.h"
#include "core/saved/Saved.h"
#include "engine/base/Random.h"
#include "engine/render/Camera.h"
#include "engine/render/Screen.h"
#include "engine/scene/Class.h"
#include "engine/scene/Scene.h"
#include "services/payment/PaymentManager.h"
#include "ui/flow/doors/TestUIInterface.h"
#include "ui/flow/doors/WQUITest.h"
#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/hud/offers/Revival.h"
#include "ui/hud/results/GameOverUI.h"
#include "ui/hud/results/RunEarnings.h"
#include "ui/hud/results/UIGameResult.h"
#include "ui/hud/run/GameRunTargetUI.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/levelmode/levels/ModelLevelManager.h"
#include "ui/shell/panels/PanelNames.h"
#include "ui/shell/panels/UIManager.h"

const Class WQUIInterface::description = Class::of<WQUIInterface, SceneChanger>("WQUIInterface");

namespace {

Saved<int> muted{"IsMute", Store::Scrambled};

// Gold needs both the caller's wish and the switch in `GoldenSkinManger`; the three preview calls
// below pass their flag through here.
bool isShown(bool goldenArmour) {
  return goldenArmour && GoldenSkinManger::s_isShowGoldSkin();
}

Ref<GameRunUI> hudOrLog() {
  if (!GameRunUI::instance) OstrunLog::Log("GameRunUI.instance == null");
  return GameRunUI::instance;
}
// Stricter than `hudOrLog`: a HUD that exists but is inactive also counts as none and logs the
// same line.
Ref<GameRunUI> shownHudOrLog() {
  bool isShown = GameRunUI::instance && GameRunUI::instance->object().isActive();
  if (!isShown) OstrunLog::Log("GameRunUI.instance == null");
  return isShown ? Ref<GameRunUI>(GameRunUI::instance) : nullptr;
}

}  // namespace

void WQUIInterface::onCreated() {
  GameDataManager::Initialize();
  // Comes before `instance` is set, so that whoever finds the instance also finds an interface
  // that answers.
  SetUIInterface(std::make_shared<TestUIInterface>());
  PaymentManager::OnPayEvent->add(*this, &WQUIInterface::OnPayEvent);
  instance = this;
}

// --- the running game

bool WQUIInterface::IsSarvel() const {
  OstrunLog::Log("now scene is " + Scene::name());
  // Any scene not called "Menu" counts, whether or not a fight is moving in it; `isChanging()` is
  // a separate question.
  return Scene::name() != "Menu";
}

// Two modes go straight to `GameOverUI`. In the others `ModelLevelManager` first settles the
// level, and its result is what `UIGameResult` shows.
bool WQUIInterface::ShowTipUI(bool IsWin) {
  GameModel mode = GameDataManager::GetCurrentGameMode();
  if (mode == GameModel::竞技场模式 || mode == GameModel::射击模式) {
    GameRunUI::Hide();
    GameOverUI::Show();
    return true;
  }
  // The score is taken from this temporary cell, so it must be stored there before the level is
  // ended.
  int resultNum = GameDataManager::getVali(G_DataType::Tmp_Data2);
  OstrunLog::Log("score", resultNum);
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
  // The type is ignored here and in the getters below; there is one sum of coins.
  return RunEarnings::coins();
}
int WQUIInterface::GetPlayerSingleRoundCurrencyWithAdd(int) const {
  return RunEarnings::coinsWithBonus();
}
int WQUIInterface::GetPlayerSingleRoundCurrencyAdd(int) const {
  // The bonus alone: with 100 coins, and 120 including the bonus, it answers 20.
  return RunEarnings::coinsWithBonus() - RunEarnings::coins();
}
int WQUIInterface::GetPlayerSingleRoundCurrencyWithoutEncode(int) const {
  return mInf->getPlayerSingleRoundCurrencyWithoutEncode();
}
void WQUIInterface::AddPlayerSingleRoundCurrency(int, int num) {
  // Doubling is done here, before the game gets the number: 5 coins arrive as 10 while double
  // coins are on. Callers must pass the plain amount.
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
  // Told after the unlocking, so that the panel can pick up the new state when it sets its data.
  UIManager::instance->CallPanelFunction(PanelNames::ExchangePanel, "SetData", {});
}

void WQUIInterface::UpgradeRole(int roleId) {
  OwnedRoles::raise(roleId);
  // The level is raised first, so that what is created next can use it. In the menu nothing is
  // created.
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
  // Hands out a copy, so the caller's changes do not reach the model that the scene keeps.
  return WQUITest::instance->MaxLevelRole->copy();
}

Object& WQUIInterface::GetBoatModelByLevel(int level) const {
  // Levels count from 1 and the list from 0: level 3 takes index 2. Level 0 has no boat.
  return WQUITest::instance->Boats.at(level - 1)->copy();
}

Routine WQUIInterface::PlayPlayerAnim() {
  co_await seconds(0.01f);
  // `mInf` is read after the wait, so the move goes to the interface that is in place by then.
  mInf->PlayRoleChoiceAnima(Random::range(1, 3));
}

// `petId` is taken by value, so it stays valid in the coroutine across the wait.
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
  // A request begins the pause and the answer ends it. If a fight was paused in scene 4 and the
  // answer comes in scene 5, the numbers differ and nothing is resumed.
  isReq ? m_paymentPause.begin(*this, sceneNumber()) : m_paymentPause.end(*this, sceneNumber());
}

int WQUIInterface::GetItemTotalCount() const {
  int total = 0;
  // Adds up the copies and not the kinds: two kinds held 3 and 4 times give 7.
  for (const auto& card : ItemManager::instance->getItemsByTag("card")) total += card->Count();
  return total;
}

int WQUIInterface::GetNextCardDistance() const {
  // A cell that is zero or negative counts as not set. Each end falls back by itself: with only
  // the minimum set, to 500, the draw is between 500 and 2000.
  auto metres = [](G_DataType cell, int otherwise) {
    int set = GameDataManager::getVali(cell);
    return set > 0 ? set : otherwise;
  };
  return Random::range(
      metres(G_DataType::Card_Min_Distance, 1000), metres(G_DataType::Card_Max_Distance, 2000));
}

// --- the HUD

void WQUIInterface::SetEnemyPosition(Vec3 enemyPosition, float distance) {
  Ref<GameRunUI> hud = hudOrLog();
  if (!hud) return;
  hud->ShowTargetEnemy(enemyPosition, distance);
  // The distance goes to the HUD's marker and also to its target display; the overload without a
  // position updates only the former.
  hud->m_targetUI->RefreshLeftAsNPCDistance(distance);
}

void WQUIInterface::SetEnemyPosition(float distance) {
  if (Ref<GameRunUI> hud = hudOrLog()) hud->ShowTargetEnemy(distance);
}

void WQUIInterface::CreateClickItem(Vec3 createPosition, int id, float lifeTime) {
  Ref<GameRunUI> hud = shownHudOrLog();
  if (!hud) return;
  OstrunLog::Log(fmt::format("CLICK {}is create", id));
  // Viewport coordinates have their origin in a corner and the HUD's in the middle, hence the
  // shift by half. A point at (0.5, 0.5) lands on (0, 0), and one at (1, 0.5) lands half the
  // reference width to the right.
  Vec2 place = (Vec2(Camera::main()->toViewport(createPosition)) - 0.5f) * Screen::kReference;
  hud->CreateClick(Vec3(place, 0), id, lifeTime);
}

void WQUIInterface::TapClickItem(int id) {
  if (Ref<GameRunUI> hud = shownHudOrLog()) hud->ClickTheItem(id);
}

void WQUIInterface::ShowBlankView(float time) {
  // Here and in the calls below a missing HUD is passed over without a log line.
  if (GameRunUI::instance) GameRunUI::instance->ShowBlankView(time);
}
void WQUIInterface::ShowBlackView(float time) {
  if (GameRunUI::instance) GameRunUI::instance->ShowBlackView(time);
}
void WQUIInterface::ShowWaterView(float time) {
  if (GameRunUI::instance) GameRunUI::instance->ShowWaterAnima(time);
}
void WQUIInterface::HidePropInGameRun() {
  if (GameRunUI::instance) GameRunUI::instance->HideProp(true);
}
void WQUIInterface::ShowTrail(Vec3 position, int trailId) {
  if (GameRunUI::instance) GameRunUI::instance->SetTrail(position, trailId);
}
void WQUIInterface::SetPropInfo(const std::string& spriteName) {
  if (GameRunUI::instance) GameRunUI::instance->SetPropInfo(spriteName);
}

// --- others

void WQUIInterface::ShowTestPetPanl() {
  OstrunLog::Log("showTestPet");
  // Opens nothing itself; it raises a flag for others to read.
  IsTestPet = true;
}

bool WQUIInterface::IsMute() const {
  // Only a stored 1 means muted; any other number counts as sound on.
  bool value = muted == 1;
  OstrunLog::Log("get:", value);
  return value;
}

void WQUIInterface::IsMute(bool value) {
  OstrunLog::Log("set:", value);
  // The bool is stored as 1 or 0, which is what the getter compares with.
  muted = value;
}

int WQUIInterface::GetTopDepth() const {
  return UIManager::instance->GetTopPanelZ();
}
