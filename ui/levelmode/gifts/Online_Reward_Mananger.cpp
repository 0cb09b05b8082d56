/*
 * Runs a chest whose gifts follow the rows of a table, one row further with each claim of the day.
 * The number of claims, the start of the wait and the mark for a double reward are saved under
 * keys that contain the day, so a new day finds none of them and begins at the first row.
 * Online_Reward_Panel uses the same methods to show and claim what is due.
 */
#include "ui/levelmode/gifts/Online_Reward_Mananger.h"

#include "core/data/GameDataManager.h"
#include "core/saved/PlayerUtils.h"
#include "core/tables/FileUtil.h"
#include "core/time/Days.h"
#include "core/toolkit/Lots.h"
#include "engine/base/Format.h"
#include "engine/base/Utf8.h"
#include "engine/scene/Class.h"
#include "ui/levelmode/ModelLevelInterface.h"
#include "ui/levelmode/gifts/Online_Reward_Panel.h"
#include "ui/levelmode/levels/ModelLevelCompleteManager.h"

const Record OnlineRewardData::description =
    Record::of<OnlineRewardData>("OnlineRewardData")
        .FIELDS(OnlineRewardData, index, time, rewards, doubleRewards, costItemID, costNumber);

const Class Online_Reward_Mananger::description =
    Class::of<Online_Reward_Mananger>("Online_Reward_Mananger")
        .FIELDS(Online_Reward_Mananger, remainTime, effect)
        .operation("OnGetReward", &Online_Reward_Mananger::OnGetReward);

namespace {

constexpr int kLevelOfOffers = 2;  // whoever has come further is offered a package first
constexpr int kPageOfChest = -18;  // in the cell that has the level, for the logs

ItemManager::Items groupOf(const std::string& groups) {
  std::vector<std::string> list = split(groups, '#');
  // "2_100,1_2#3_1" gives either the items of "2_100,1_2" or those of "3_1". Each call draws anew,
  // so a caller that shows the items must keep them.
  return list.empty() ? ItemManager::Items() : ItemManager::instance->CloneItems(Lots::oneOf(list));
}

}  // namespace

ItemManager::Items OnlineRewardData::getRewards() const {
  return groupOf(rewards);
}
ItemManager::Items OnlineRewardData::getDoubleRewards() const {
  return groupOf(doubleRewards);
}

void Online_Reward_Mananger::onCreated() {
  FileUtil::loadConfig(File_Name, rewardDatas);
}

void Online_Reward_Mananger::onEnabled() {
  // Set before show() starts, because every key is built from it.
  m_day = dayText(Date::now());
  show();
}

// --- what was claimed on that day

std::string Online_Reward_Mananger::keyOf(const std::string& what) const {
  return "OnlineReward" + m_day + what;
}
int Online_Reward_Mananger::claimed() const {
  return PlayerUtils::GetInt(keyOf("Get_Time"), 0);
}
Countdown Online_Reward_Mananger::wait() const {
  // The object can be made anew for each call, as its state lies in the store under the key.
  return Countdown(keyOf("Last_Get_Time"), Store::Scrambled);
}

const OnlineRewardData& Online_Reward_Mananger::current() const {
  // With five rows, no claim gives row 0 and four claims row 4; seven claims stay at row 4. An
  // empty table makes at() throw.
  return rewardDatas.at(std::min(claimed(), int(rewardDatas.size()) - 1));
}

std::string Online_Reward_Mananger::timeLeft() {
  int left = wait().left(seconds());
  // 299 seconds give "04:59". Minutes do not turn into hours: 3661 seconds give "61:01".
  return left > 0 ? fillIn("{0:D2}:{1:D2}", left / 60, left % 60) : "";
}

void Online_Reward_Mananger::TrueGetNormalReward() {
  // Counted first, so that seconds() below belongs to the next row: if the rows say 5 and 10
  // minutes, the first claim starts a wait of 10. After midnight the claim still counts for the
  // old day, while the wait is saved under the new one and takes its length from there.
  PlayerUtils::Save(keyOf("Get_Time"), claimed() + 1);
  m_day = dayText(Date::now());
  wait().restart(seconds());
  refresh();
}

void Online_Reward_Mananger::TryeGetDoubleReward() {
  // The number is that of the gift on show, from 1: after two claims the key ends in 3. The count
  // of claims stays as it is.
  PlayerUtils::Save(keyOf("Get_Double_Reward" + toText(claimed() + 1)), 1);
}
bool Online_Reward_Mananger::isGetDouble() const {
  return PlayerUtils::GetInt(keyOf("Get_Double_Reward" + toText(claimed() + 1)), 0) != 0;
}

// --- the chest

Routine Online_Reward_Mananger::show() {
  while (true) {
    refresh();
    co_await ::seconds(0.25f);
  }
}

void Online_Reward_Mananger::refresh() {
  std::string time = timeLeft();
  // Both may be unset: Online_Reward_Panel can add this component to itself without them.
  if (remainTime) remainTime->setText(time);
  if (effect) effect->setActive(time.empty());
}

void Online_Reward_Mananger::OnGetReward() {
  // Level 2 goes straight to the panel, level 3 asks for the package first. If none is shown, the
  // panel opens at once; otherwise onGetReward2() opens it when the player does not buy.
  bool isOffered =
      ModelLevelCompleteManager::highestLevel() > kLevelOfOffers &&
      (*ModelLevelUIController::ModelLevelImpl)
          ->ShowBallonPackage({*this, &Online_Reward_Mananger::onGetReward2});
  if (!isOffered) OnGetReward1();
}

void Online_Reward_Mananger::onGetReward2(bool isBought) {
  if (!isBought) OnGetReward1();
}

void Online_Reward_Mananger::OnGetReward1() {
  // The panel writes the page of the map into this cell again when it closes.
  GameDataManager::setVal(G_DataType::Game_Level, kPageOfChest);
  Online_Reward_Panel::Show(*this, -1);
}
