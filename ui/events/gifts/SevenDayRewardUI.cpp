#include "ui/events/gifts/SevenDayRewardUI.h"

#include "core/saved/MD5Code.h"
#include "core/tables/LevelValues.h"
#include "engine/base/Dates.h"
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

constexpr const char* kSaved = "loginDay";
constexpr int kDays = 7;
constexpr Rgba kClaimed{0.8f, 0.8f, 0.8f, 1};

struct Login {
  int day = 1;  // of the calendar
  bool isDue = false;
};

// What was saved: the day of the month, the day of the calendar, and whether that was claimed.
Login login() {
  std::string text = Preferences::getText(kSaved);
  LevelValues<int> saved(text.empty() ? "-1_0_0" : MD5Code::Decode(text), '_');
  bool isNew = saved.exact(1) != Date::now().day();
  int day = std::max(saved.exact(2), 0) + isNew;
  return {day, day <= kDays && (isNew || saved.exact(3) == 0)};
}

void saveClaim(int day) {
  Preferences::setText(kSaved, MD5Code::Encode(fmt::format("{}_{}_1", Date::now().day(), day)));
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
  saveClaim(now.day);
  GameHelper::giveRewards({ItemManager::instance->CloneItem(reward.itemID, reward.Count)}, "", "获得{0}X{1}");
  Preferences::commit();
}

void SevenDayRewardUI::OnClose() {
  UIManager::instance->HidePanel(Name);
}
