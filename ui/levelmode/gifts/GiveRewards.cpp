/*
 * Hands out a list of items with one tip and one sound for them all, and builds such lists from
 * table columns.
 */
#include "ui/levelmode/gifts/GiveRewards.h"

#include "engine/base/Format.h"
#include "services/payment/Charge.h"
#include "ui/audio/MusicManager.h"
#include "ui/shell/panels/UIManager.h"

void GameHelper::giveRewards(const ItemManager::Items& rewards, std::string tip, std::string_view line) {
  if (rewards.empty()) return;
  for (const auto& reward : rewards) {
    Charge::give(reward->itemId, reward->Count());
    // With the default line, 500 of 金币 adds "金币X500" and a line break; the last break is cut off
    // below.
    tip += fillIn(line, reward->name, reward->Count());
  }
  if (tip.ends_with('\n')) tip.pop_back();
  UIManager::instance->showAlertTip(tip);
  MusicManager::PlayGetReward();
}

ItemManager::Items GameHelper::rewardsOf(const std::vector<int>& ids, const std::vector<int>& counts) {
  ItemManager::Items rewards;
  // A count too few makes at() throw; surplus counts are ignored.
  for (std::size_t i = 0; i < ids.size(); ++i)
    rewards.push_back(ItemManager::instance->CloneItem(ids[i], counts.at(i)));
  return rewards;
}
