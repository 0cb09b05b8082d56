/*
 * Keeps which chest gift the player waits for and how long, and hands it out. dealGift() moves the
 * saved id and time on to the next row; the countdown itself is started anew by a separate
 * restart(), which has to follow.
 */
#include "ui/levelmode/gifts/OnlineManger.h"

#include "core/log/OstrunLog.h"
#include "ui/levelmode/gifts/GiveRewards.h"

const Record OnlineConfig::description =
    Record::of<OnlineConfig>("OnlineConfig")
        .FIELDS(OnlineConfig, OnlineID, GiftItemID, GiftItemCount, GiftLevel, GiftIcon, OnlineTime);

void OnlineConfig::check() const {
  // Unreadable lists are reported first, before their lengths are compared.
  for (const auto* list : {&GiftItemID, &GiftItemCount})
    if (!list->problem().empty())
      throw std::invalid_argument("gift " + toText(OnlineID) + ": " + list->problem());
  if (GiftItemID.count() != GiftItemCount.count() || GiftItemID.count() != GiftIcon.count())
    throw std::invalid_argument("gift " + toText(OnlineID) + " has lists of different length");
}

ItemManager::Items OnlineConfig::gifts() const {
  auto gifts = GameHelper::rewardsOf(GiftItemID.values(), GiftItemCount.values());
  // The index fits GiftIcon because check() demands equal lengths when the table is loaded.
  for (int i = 0; i < int(gifts.size()); ++i) gifts[i]->spriteName = GiftIcon.values()[i];
  return gifts;
}

void OnlineConfig::dealGift() const {
  // gifts() reads this row and not the current one, so the player still gets this gift after the
  // move.
  OnlineManger::instance->advance();
  GameHelper::giveRewards(gifts(), "恭喜您", "获得 {0}  X{1}\n");
}

OnlineManger::OnlineManger() {
  m_gifts.parse = [](OnlineConfig& gift) { gift.check(); };
  m_gifts.loaded = [this] { OstrunLog::Log("Count==", getCount()); };
  m_gifts.load();
}

// An update may have taken the gift away for which the player waits. Then he waits for the first one.
std::shared_ptr<OnlineConfig> OnlineManger::current() const {
  auto gift = getAttrsByID(m_id);
  return gift ? gift : getMinConfig();
}

int OnlineManger::getCurOnlineTime() const {
  // The saved time wins over the table while the gift exists: a wait saved as 300 stays 300 if its
  // row now says 600.
  int time = m_time.exists() && getAttrsByID(m_id) ? m_time.get() : current()->OnlineTime;
  OstrunLog::Log("curOnlineTime", time);
  return time;
}

void OnlineManger::advance() {
  // With the ids 0 to 4, 4 looks for 5, finds nothing and goes back to the first row.
  auto next = getAttrsByID(getCurOnlineID() + 1);
  if (!next) next = getMinConfig();
  OstrunLog::Log("id==", next->OnlineID);
  m_id = next->OnlineID;
  m_time = next->OnlineTime;
}
