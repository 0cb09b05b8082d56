/*
 * The day of the calendar and whether its reward is due are worked out from the saved numbers by
 * `login()`, anew for showing, drawing and claiming. The panel opens when a reward is due, greys
 * the cells of earlier days, and a press gives the reward of the day.
 */
#include "ui/events/gifts/SevenDayRewardUI.h"

#include "core/saved/DayNumbers.h"
#include "engine/storage/Preferences.h"
#include "ui/hud/run/FightHud.h"
#include "ui/levelmode/gifts/GiveRewards.h"
#include "ui/shell/panels/UIManager.h"

const Record SevenDayItem::description =
    Record::of<SevenDayItem>("SevenDayItem").FIELDS(SevenDayItem, itemID, Count);

const Class SevenDayRewardUI::description =
    Class::of<SevenDayRewardUI, IptvPanel>("SevenDayRewardUI")
        .FIELDS(SevenDayRewardUI, m_listRewards, m_listSevenItemData, m_spriteBackground,
                m_spriteBackgroundLoginDay)
        .operation("OnClickGetReward", &SevenDayRewardUI::OnClickGetReward);

namespace {

constexpr int kDays = 7;
constexpr Rgba kClaimed{0.8f, 0.8f, 0.8f, 1};

// The day of the calendar, and 1 once that was claimed.
DayNumbers lastClaim{"loginDay"};

struct Login {
  int day = 1;  // of the calendar
  bool isDue = false;
};

// Number 1 is the day last claimed, number 2 the mark that it was. Day 3 saved earlier gives day
// 4, due; once claimed it stays 4 and is not due. A missed day costs nothing, as a claim alone
// moves the number. After day 7 comes 8, which is never due and greys all seven cells.
Login login() {
  bool isNew = !lastClaim.areOfToday();
  int day = std::max(lastClaim.at(1), 0) + isNew;
  return {day, day <= kDays && (isNew || lastClaim.at(2) == 0)};
}

}  // namespace

void SevenDayRewardUI::Show() {
  if (FightHud::s_isRunFirst() && login().isDue) UIManager::instance->ShowPanel(Name);
}

void SevenDayRewardUI::onEnabled() {
  IptvPanel::onEnabled();
  refreshData();
}

void SevenDayRewardUI::refreshData() {
  int today = login().day - 1;
  for (int i = 0; i < int(m_listSevenItemData.size()); ++i) {
    RewardItemUI& cell = *m_listSevenItemData[i];
    const SevenDayItem& reward = m_listRewards.at(i);
    cell.init(*ItemManager::instance->CloneItem(reward.itemID, reward.Count), "{0}", i < today,
              i == today ? m_spriteBackgroundLoginDay : m_spriteBackground);
    for (const auto& image : cell.object().getAllBelow<Image>())
      image->setColour(i < today ? kClaimed : Rgba{1});
  }
}

void SevenDayRewardUI::OnClickGetReward() {
  Login now = login();
  OnClose();
  if (!now.isDue) return;
  const SevenDayItem& reward = m_listRewards.at(now.day - 1);
  // The mark is saved before the reward is given, so a further press finds nothing due.
  lastClaim.save({now.day, 1});
  GameHelper::giveRewards({ItemManager::instance->CloneItem(reward.itemID, reward.Count)}, "", "获得{0}X{1}");
  Preferences::commit();
}

void SevenDayRewardUI::OnClose() {
  UIManager::instance->HidePanel(Name);
}
