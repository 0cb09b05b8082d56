/*
 * Keeps the VIP level as the count of an item and derives from it what the player has, can buy
 * next and may claim. A paid order ends in dealSuccess(), which raises that count and hands over
 * the bound item. Daily claims and free revivals are saved under keys that contain the date, so a
 * new day starts afresh without any reset.
 */
#include "ui/shop/vip/VIPManager.h"

#include "core/log/OstrunLog.h"
#include "core/saved/Saved.h"
#include "core/time/Days.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/shell/panels/UIManager.h"

const Record VipMessage::description =
    Record::of<VipMessage>("VipMessage")
        .FIELDS(VipMessage, level, rewards, vipName, additionId, bindItemId, bindItemLevel, timeToRefresh,
                unlock);

namespace {

std::string today() {
  return dayText(Date::now(), '_');
}
// The level is part of the key, so a player who rises from 1 to 2 on the same day can still claim
// the gifts of 2.
Saved<int> claimed(int level) {
  return {"collection_vip_reward_" + today() + "_" + std::to_string(level), Store::Scrambled};
}
Saved<int> freeRevives() {
  return {today(), Store::Scrambled};
}

}  // namespace

std::shared_ptr<Item> VipMessage::Iitem() const {
  return ItemManager::instance->GetItem(ItemID::VIP);
}

bool VipMessage::isGet() const {
  return VIPManager::instance->getVipLevel() >= level;
}

// Money has brought the level itself, coins have not.
void VipMessage::dealSuccess(DealReason reason, int /*toLevel*/) {
  if (reason != DealReason::Unlock) return OstrunLog::Error("VIP 支付失败! ");
  ItemManager& items = *ItemManager::instance;
  // Adds only the difference: reaching level 3 with a count of 1 adds 2. A count that is already
  // higher adds 0 and is not lowered.
  items.AddItem(ItemID::VIP, std::max(level - Iitem()->Count(), 0));
  auto bound = items.GetItem(bindItemId);
  if (bound->Count() < 1) items.AddItem(bindItemId, 1);
  // The higher level wins: an item at 5 stays at 5 when the row brings 3.
  items.UpgradeItemTo(bindItemId, std::max(bound->Level(), bindItemLevel));
  if (auto role = RoleManager::instance->getRoleAttrsByItemID(bindItemId)) role->giveOpenSkills();
  if (UIManager::instance) UIManager::instance->showAlertTip("恭喜您VIP升级成功\n\n获得: " + bound->name);
}

void VIPManager::Init() {
  m_levels.load();
  m_levels.findPackagedRows();
}

int VIPManager::getVipLevel() const {
  // While no rows are known, last is 0 and the count is returned uncapped. With 3 levels, a count
  // of 5 gives 3.
  int level = ItemManager::instance->GetItem(ItemID::VIP)->Count(), last = int(m_levels.known().size());
  return last > 0 ? std::min(level, last) : level;  // a gift can bring more than there are levels
}

std::shared_ptr<VipMessage> VIPManager::getMessage(int level) const {
  return m_levels.find(level < 0 ? std::max(getVipLevel(), 1) : level);
}

std::shared_ptr<VipMessage> VIPManager::getBuyMessage() const {
  return hasNextLevel() ? getMessage(getVipLevel() + 1) : nullptr;
}

// True if the next level's bound item is this one and the player lacks it or has it at a lower
// level. After the last level there is no next row, so the answer is false.
bool VIPManager::willBring(const IPayData& thing) const {
  auto next = getBuyMessage();
  return next && next->bindItemId == thing.Iitem()->itemId &&
         (!thing.isGet() || GameHelper::getLevel(thing) < next->bindItemLevel);
}

bool VIPManager::isTodayHasCollected(int level) const {
  return claimed(level) > 0;
}
void VIPManager::setTodayHasCollected(int level, int isCollection) {
  claimed(level) = isCollection;
}

// Level 2 allows a revival after 0 or 1 used and refuses after 2; level 0 allows none.
bool VIPManager::canResurrect() const {
  return freeRevives() < getVipLevel();
}
void VIPManager::AddResurrectd() {
  // The key is built once, so reading and writing use the same day even across midnight.
  Saved<int> used = freeRevives();
  used = used + 1;
}
