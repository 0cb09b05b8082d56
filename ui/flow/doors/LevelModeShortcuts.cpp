/*
 * Forwards calls from the level mode to the panels, managers and sounds that do the work, mostly
 * one call each. The exceptions choose or order something: isShowFragment searches for what a
 * fragment can be used for, ChallengeZeroStar pays the run before it ends it, and
 * BuyPermanentPhysical adapts the payment's answer to a simpler callback. Anything about the
 * running game goes through WQUIInterface::instance, which must exist by then. The offer of a
 * purchase is kept in two saved numbers.
 */
#include "ui/flow/doors/LevelModeShortcuts.h"

#include "core/guide/GuidManager.h"
#include "core/log/OstrunLog.h"
#include "core/saved/Saved.h"
#include "core/toolkit/Lots.h"
#include "services/logs/LogSender.h"
#include "services/payment/PaymentManager.h"
#include "ui/audio/MusicManager.h"
#include "ui/flow/ServerSwitches.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/backpacks/BackpackManager.h"
#include "ui/gear/bonuses/AdditionManager.h"
#include "ui/gear/companions/UICompanion.h"
#include "ui/gear/panels/UIFragmentSynthesis.h"
#include "ui/gear/records/MethodHelper.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/hud/results/GameOverUI.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/hud/run/PauseUI.h"
#include "ui/levelmode/speak/SpeakSystem.h"
#include "ui/menu/UIMain.h"
#include "ui/shop/store/StoreUI.h"

namespace {

constexpr int kPayCoins = 230, kPayDiamonds = 231;         // request codes
constexpr int kStarsAnnounced = 2, kPointsForAStar = 100;  // the last star is seen on the result

Saved<int> offerShown{"game_buy_show", Store::Scrambled}, offered{"game_buy_id", Store::Scrambled};

}  // namespace

// --- panels

void LevelModeShortcuts::PurchaseDiamond() {
  StoreUI::Show();
}
void LevelModeShortcuts::ShowUIMain() {
  UIMain::Show(true, true, 0, true);
}
void LevelModeShortcuts::BackModelLevelListAndShow() {
  // Differs from ShowUIMain only in the first argument.
  UIMain::Show(false, true, 0, true);
}
void LevelModeShortcuts::GamePanelOnClose() {
  // PauseGame tells whether the run could be paused; without that the pause panel stays away.
  if (WQUIInterface::instance->PauseGame()) PauseUI::Show();
}
void LevelModeShortcuts::ShowCompanion(bool, const Callback<>& callback) {
  UICompanion::Show(callback);
}

bool LevelModeShortcuts::isShowFragment(const ItemManager::Items& items, Object& normal, Object& fragment) {
  OstrunLog::Log("isShowFragment");
  GameHelper::Things candidates;
  TypeButtonPay action = TypeButtonPay::Unlock;
  // The first fragment that is good for something ends the search. Roles and backpacks to unlock
  // come first; weapons to be reborn are looked up only if a fragment has neither.
  for (const auto& item : items) {
    if (item->tag != TagString::Fragment) continue;
    // The assignment replaces the list, so candidates of different fragments are never mixed.
    candidates = GameHelper::getListDataUnlockPayByFragment(*RoleManager::instance, item->itemId);
    auto backpacks = GameHelper::getListDataUnlockPayByFragment(*BackpackManager::instance, item->itemId);
    candidates.insert(candidates.end(), backpacks.begin(), backpacks.end());
    if (candidates.empty()) {
      // The action has to fit the candidates, because both go to the same panel below.
      action = TypeButtonPay::QuickReborn;
      candidates = GameHelper::getListDataRebornPayByFragment(*EquipmentManage::instance, item->itemId);
    }
    if (!candidates.empty()) break;
    // Back to unlocking for the next fragment. Otherwise a role found there would be offered with
    // the action for weapons.
    action = TypeButtonPay::Unlock;
  }
  // Exactly one of the two objects is active afterwards. Without items, or without a fragment
  // among them, it is the normal one.
  normal.setActive(candidates.empty());
  fragment.setActive(!candidates.empty());
  if (candidates.empty()) return false;
  // Several candidates may fit one fragment; a single one is drawn from them.
  fragment.get<UIFragmentSynthesis>()->init(Lots::oneOf(candidates), action);
  return true;
}

bool LevelModeShortcuts::isGuiding(const Object& obj) {
  // The object must carry a GuidManager, since the component is used unchecked.
  return obj.get<GuidManager>()->isGuiding();
}

// --- a run

void LevelModeShortcuts::ContinueGame() {
  // The intent is logged before the revival is bought, so it is on record whatever comes of the
  // purchase.
  LogSender::SaveIntentPayInfo(
      PayReason::Buy, ItemID::Resurrect, RoleManager::instance->curRoleID(), 8, PayPos::死亡复活界面, "");
  WQUIInterface::instance->PayPlayerResurrection(false);
}
void LevelModeShortcuts::ContinueResult(bool isPayOk, int, int) {
  // A payment that failed changes nothing here; the other two arguments do not matter.
  if (isPayOk) ContinueGame();
}

void LevelModeShortcuts::ChallengeZeroStar() {
  // The finds are paid before the level ends as lost. A later payRun in the same run adds nothing
  // more.
  payRun();
  WQUIInterface::instance->ShowTipUI(false);
}

void LevelModeShortcuts::OnMenuLoaded() {
  OstrunLog::Log("GameOverUI : OnMenuLoaded");
  // The result has to go before the main menu opens.
  GameOverUI::Hide();
  ShowUIMain();
}

void LevelModeShortcuts::StopBGMWhenModelLevelGameOver() {
  WQUIInterface::instance->SaveGameStateAndPause();
  MusicManager::PauseBGM();
}
void LevelModeShortcuts::PlayGameResultVoice() {
  MusicManager::PlayGameOver();
}

void LevelModeShortcuts::OnReachStar(int star) {
  // Stars 1 and 2 get a message, star 3 does not. Without the display of a run there is nowhere to
  // show one, so the call does nothing.
  if (star <= kStarsAnnounced && GameRunUI::instance)
    GameRunUI::instance->ShowCombo(
        GameRunUI::ComboType::Star, GameRunUI::RewardType::Coin, float(star), kPointsForAStar);
}

int LevelModeShortcuts::GetCoinAdd(bool withAdd) {
  const WQUIInterface& facade = *WQUIInterface::instance;
  // If 100 coins become 120 with the bonuses, true gives 120 and false gives 20.
  return withAdd ? facade.GetPlayerSingleRoundCurrencyWithAdd(ItemID::Coin)
                 : facade.GetPlayerSingleRoundCurrencyAdd(ItemID::Coin);
}
bool LevelModeShortcuts::isShoot(int level) {
  return WQUIInterface::instance->mInf->isShoot(level);
}

// --- what is bought

void LevelModeShortcuts::BuyPermanentPhysical(int id, int num, const LateCallback<bool>& buyResult) {
  // The callback is captured by copy, because the answer may come after this method has returned.
  // Only the success is passed on.
  auto answered = [buyResult](bool isPaid, int, int) { buyResult(isPaid); };
  // Any id other than the coin's is requested with the code for diamonds.
  PaymentManager::instance->StartBuyItem(
      id == ItemID::Coin ? kPayCoins : kPayDiamonds, id, num, PaymentManager::CallBack_Void_BII(answered));
}

void LevelModeShortcuts::setGameBuyShow(bool bl) {
  // Stored as 1 or 0; isGameBuyShow takes nothing but 1 for yes.
  offerShown = int(bl);
}
bool LevelModeShortcuts::isGameBuyShow() {
  return offerShown == 1;
}
void LevelModeShortcuts::setGameBuyID(int id) {
  offered = id;
}
int LevelModeShortcuts::getGameBuyID() {
  return offered;
}

// --- the player and his bonuses

int LevelModeShortcuts::getRoleItemID() {
  return RoleManager::instance->curRoleID();
}
void LevelModeShortcuts::setRoleItemID(int v) {
  RoleManager::instance->setCurRoleItemID(v);
}
std::string LevelModeShortcuts::getSpriteName(int st) {
  return MethodHelper::getItemSpriteName(st);
}
bool LevelModeShortcuts::isSpeak(int speakId) {
  return SpeakSystem::instance->isVisit(speakId);
}

float LevelModeShortcuts::getRewardNumic() {
  return AdditionManager::instance->CalcRewardNumicResult();
}
float LevelModeShortcuts::getRewardRate() {
  return AdditionManager::instance->CalcRewardRateResulet();
}
float LevelModeShortcuts::getLettryFreeNumic() {
  return AdditionManager::instance->CalcLettryFreeResult();
}
float LevelModeShortcuts::CalcScoreResult() {
  // Already cut to a whole number by the facade, so the float never has a fraction.
  return float(WQUIInterface::instance->GetPlayerRunScoreWithAdd());
}
int LevelModeShortcuts::CalcLuckyResult() {
  return AdditionManager::instance->CalcLuckyResult();
}
float LevelModeShortcuts::CalcDropPrababityResult(float v) {
  return AdditionManager::instance->CalcDropPrababityResult(v);
}
int LevelModeShortcuts::CalcDropAddResult(int v) {
  // The cast cuts the fraction off: 5.9 becomes 5.
  return int(AdditionManager::instance->CalcDropAddResult(float(v)));
}

// --- what the server allows

bool LevelModeShortcuts::ShowUpgradeBtnInLevelDesc(int level) {
  return ServerSwitches::GetIsTryShowButtonInLevelDescPanel(level);
}
bool LevelModeShortcuts::IsGeneralControl() {
  return ServerSwitches::IsGeneralControl();
}
