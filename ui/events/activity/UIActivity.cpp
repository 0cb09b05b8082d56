/*
 * Runs the map panel: it keeps one featured object at a time in motion and leads each press to
 * another panel or run. The three special runs open an introduction and hand it a callback; only
 * when that is called does the map close and the run get set up and entered. The featuring loop
 * starts with `Show`, starts anew on an item upgrade, and ends in `close`.
 */
#include "ui/events/activity/UIActivity.h"

#include "core/data/GameDataManager.h"
#include "core/events/GameEventDispatcher.h"
#include "core/events/ItemEvents.h"
#include "engine/animation/TweenAnimation.h"
#include "engine/base/Random.h"
#include "services/logs/LogSender.h"
#include "ui/events/activity/UIActivityIntroduction.h"
#include "ui/events/activity/UIBroadCast.h"
#include "ui/events/fish/FishingRun.h"
#include "ui/events/guess/UIGuessManager.h"
#include "ui/gear/ships/ShipManager.h"
#include "ui/gear/stronger/UIStrenthen.h"
#include "ui/levelmode/ModelLevelInterface.h"
#include "ui/levelmode/levels/ModelLevelManager.h"
#include "ui/levelmode/rank/UIRank.h"
#include "ui/menu/UIMain.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shop/packages/PackagePanels.h"
#include "ui/shop/pay/PayPosCustom.h"

const Class UIActivity::description =
    Class::of<UIActivity, IptvPanel>("UIActivity")
        .FIELDS(UIActivity, m_listObjectAniamtionHide, m_listObjectAnimationNotHide, m_FDuration)
        .OPERATIONS(UIActivity, OnClickFish, OnClickShoot, OnClickRun, OnClickStrenthen, OnClickGuess,
                    OnClickCompanionPackage, OnClickRolePackage, OnClickRolePackageLog);

namespace {

constexpr const char* kMap = "活动地图界面";       // in the logs
constexpr int kLines = -1;                         // the version of the lines that pass over it
constexpr int kArena = 501, kBossChallenge = 502;  // levels
constexpr int kNoLevel = -1;

void logPress(const char* button) {
  GameHelper::sendLogButton(kMap, button, "");
}

// Rewinding puts the motions of an object that is not chosen back to their beginning instead of
// freezing them halfway.
void play(const Object& featured, bool isPlaying) {
  for (const auto& motion : featured.getAllBelow<TweenAnimation>())
    isPlaying ? motion->restart() : motion->rewind();
}

}  // namespace

// --- opening and closing

void UIActivity::Show() {
  UIBroadCast::Show(kLines);
  UIManager::instance->ShowPanel(Name);
  // Done after `ShowPanel`, so that the panel just opened does not cover the passing lines.
  UIBroadCast::instance->setToTop();
  GameDataManager::SetGameMode(GameModel::多人模式);
  // `instance` is set when the panel is created, so this can only follow `ShowPanel`.
  instance->RefreshAnimation();
}

// The callback runs last, when the loop has ended and the panel is hidden, so it can open the next
// panel.
void UIActivity::close(const Callback<>& callback, bool isStopBroadCast) {
  if (isStopBroadCast) UIBroadCast::Hide();
  m_featuring.stop();
  UIManager::instance->HidePanel(Name);
  callback();
}

void UIActivity::OnClose() {
  close({*this, [] { UIMain::Show(false, true, 0, true); }}, true);
}

void UIActivity::onEnabled() {
  IptvPanel::onEnabled();
  GameEventDispatcher::listen<ItemUpgradeEvent>(*this, &UIActivity::RefreshAnimation);
  UIRank::getBackground();  // the introductions show it
}

// --- what moves on it

void UIActivity::RefreshAnimation() {
  m_featuring.start(*this, &UIActivity::feature);
}

// Treats both lists as one row of indices, the hiding objects first. With 2 hiding and 3 others, a
// choice of 3 means entry 3 - 2 = 1 of the second list, and both hiding objects are switched off.
// The same object may be chosen twice running.
Routine UIActivity::feature() {
  int hidden = int(m_listObjectAniamtionHide.size()), all = hidden + int(m_listObjectAnimationNotHide.size());
  // With both lists empty the routine ends at once, without choosing from an empty range.
  while (all > 0) {
    int chosen = Random::range(0, all);
    for (int i = 0; i < all; ++i) {
      const Ref<Object>& one =
          i < hidden ? m_listObjectAniamtionHide[i] : m_listObjectAnimationNotHide[i - hidden];
      if (i < hidden) one->setActive(i == chosen);
      play(*one, i == chosen);
    }
    co_await seconds(m_FDuration);
  }
}

// --- to a special run

void UIActivity::OnClickFish() {
  // The press is logged right away, whether or not the player goes on to start the contest.
  UIActivityIntroduction::Show(TypeActivity::Fish, {*this, &UIActivity::callback_startGame});
  logPress("捕鱼争霸赛按钮");
}

void UIActivity::OnClickShoot() {
  UIActivityIntroduction::Show(
      TypeActivity::Shoot, {*this, [this] { callback_startNormal(kBossChallenge, GameModel::射击模式); }});
  logPress("boss挑战赛按钮");
}

void UIActivity::OnClickRun() {
  UIActivityIntroduction::Show(
      TypeActivity::Run, {*this, [this] { callback_startNormal(kArena, GameModel::竞技场模式); }});
  logPress("竞技场按钮");
}

void UIActivity::callback_startGame() {
  // The empty callback keeps the main menu closed, unlike in `OnClose`.
  close({}, true);
  ShipManager::instance->initFishCoin(PayPosCustom::活动界面);
  FishingRun::start(ShipConfig::kFree);
}

// Level and mode must be in place before `EnterModelLevel`, which takes neither as an argument.
// The special level, such as 501, goes into `CurLevelID`, while the saved `Game_Level` is set to
// -1.
void UIActivity::callback_startNormal(int level, GameModel gm) {
  close({}, true);
  ModelLevelInterface& game = **ModelLevelUIController::ModelLevelImpl;
  game.clearFishData();
  GameDataManager::setVal(G_DataType::Game_Level, kNoLevel);
  ModelLevelManager::instance->CurLevelID = level;
  GameDataManager::SetGameMode(gm);
  game.EnterModelLevel();
}

// --- to what else there is

void UIActivity::OnClickStrenthen() {
  UIStrenthen::Show(PayPosCustom::活动界面, nullptr, {}, {}, false);
  logPress("强化基地按钮");
}

void UIActivity::OnClickGuess() {
  UIGuessManager::instance->init(0);
  UIManager::instance->ShowPanel("GuessBeginPanel");
}

void UIActivity::OnClickCompanionPackage() {
  UIPackageCompanion::Show(PayPosCustom::活动界面);
}

void UIActivity::OnClickRolePackage() {
  UIPackageRole::Show(PayPosCustom::活动界面);
}

// Only logs the press; `OnClickRolePackage` opens the panel.
void UIActivity::OnClickRolePackageLog() {
  logPress("奖励中心按钮");
}
