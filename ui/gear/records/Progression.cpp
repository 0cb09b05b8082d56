/*
 * Works out levels, rebirths, evolution and prices from a record, its item and the price table,
 * and keeps no state of its own. The level questions build on getLevel, the price questions on
 * what the player holds. The lists run such a question over all records of a manager, so a change
 * to one question also changes the lists that use it.
 */
#include "ui/gear/records/Progression.h"

#include "core/items/ItemManager.h"
#include "core/log/OstrunLog.h"
#include "engine/base/Numbers.h"
#include "services/prices/PayConfigManager.h"

namespace {

int held(int itemId) {
  return ItemManager::instance->GetItem(itemId)->Count();
}

// Keeps the order of the manager, and shares the records instead of copying them.
template <class Test>
GameHelper::Things those(const IManager& manager, Test&& fits) {
  GameHelper::Things things;
  for (const auto& data : manager.IData())
    if (fits(*data)) things.push_back(data);
  return things;
}

// An unknown price counts as not paid in that fragment.
bool isPaidIn(int payID, int fragmentID) {
  auto price = PayConfigManager::instance->getPayConfig(payID);
  return price && price->buyInFragmentId == fragmentID;
}

}  // namespace

namespace GameHelper {

int getLevel(const IPayData& data) {
  // An item whose level is still below the lowest one counts as being at the lowest.
  return std::max(data.getMinLevel(), data.Iitem()->Level());
}
int getRebornCount(const IPayData& data) {
  // The 1 is taken off so that the last level still belongs to its round: with 5 levels, level 5
  // gives 4 / 5 = 0 rebirths and level 6 gives 5 / 5 = 1. A highest level of 0 is caught before
  // the division.
  return data.getMaxLevel() == 0 ? 0 : (getLevel(data) - 1) / data.getMaxLevel();
}
int getRebornLevel(const IPayData& data) {
  // With 5 levels, this is 5 for levels 1 to 5 and 10 for levels 6 to 10.
  return data.getMaxLevel() * (getRebornCount(data) + 1);
}
// Since the due level moves on with each round, this holds only on the last level of a round, such
// as 5 or 10, and is false again at 6.
bool isReborn(const IPayData& data) {
  return getLevel(data) >= getRebornLevel(data);
}
bool isRebornMax(const IPayData& data) {
  return getRebornCount(data) >= data.getRebornMaxCount();
}
bool isMaxLevel(const IPayData& data) {
  // With 5 levels and 2 rebirths the end is 5 * 3 = 15; without rebirths it is 5.
  return getLevel(data) >= data.getMaxLevel() * (data.getRebornMaxCount() + 1);
}
bool isEvolution(const IPayData& data) {
  // The cast looks sideways for the second base of the record. A record that has it but returns 0
  // as its limit, as fighters do, passes too.
  auto* evolving = dynamic_cast<const ICommonPay*>(&data);
  return !evolving || getLevel(data) >= evolving->getEvolutionMaxLevel();
}
bool isEvolutionSuper(const IPayData& data) {
  auto* evolving = dynamic_cast<const ICommonPay*>(&data);
  return !evolving || getLevel(data) >= evolving->getSuperEvolutionMaxLevel();
}
bool isMaxLevelTrue(const IPayData& data) {
  return data.isGet() && isEvolution(data) && isEvolutionSuper(data) && isMaxLevel(data);
}

Things getListAvailableUnlock(const IManager& manager) {
  return those(manager, [](const IPayData& data) { return !data.isGet(); });
}
Things getListAvailableIsGet(const IManager& manager) {
  return those(manager, [](const IPayData& data) { return data.isGet(); });
}
Things getListAvailableUpgrade(const IManager& manager) {
  return those(manager, [](const IPayData& data) { return data.isGet() && !isMaxLevelTrue(data); });
}
Things getListAvailableReborn(const IManager& manager) {
  // At the very end isReborn is true as well: level 15 of 5 levels with 2 rebirths is due at 15.
  // So isMaxLevel has to rule it out.
  return those(
      manager, [](const IPayData& data) { return data.isGet() && !isMaxLevel(data) && isReborn(data); });
}
Things getListAvailabeleUnlockDontPay(const IManager& manager) {
  return those(manager, isUnlockDontPay);
}
Things getListAvailabeleUpgradeDontPay(const IManager& manager) {
  return those(manager, isUpgradeDontPay);
}
Things getListDataUnlockPayByFragment(const IManager& manager, int fragmentID) {
  return those(manager, [=](const IPayData& data) {
    return !data.isGet() && isPaidIn(data.getPayConfigIDUnlock(), fragmentID);
  });
}
Things getListDataRebornPayByFragment(const IManager& manager, int fragmentID) {
  // This does not ask whether the rebirth is due yet, only whether one is left and is priced in
  // this fragment.
  return those(manager, [=](const IPayData& data) {
    return data.isGet() && !isRebornMax(data) && isPaidIn(data.getPayConfigIDQuickReborn(), fragmentID);
  });
}

// Each entry must be a record, so a list from getDataCurrents with an empty place does not fit
// here.
std::vector<int> itemsOf(const Things& things) {
  std::vector<int> items;
  for (const auto& data : things) items.push_back(data->Iitem()->itemId);
  return items;
}
std::shared_ptr<IPayData> getDataByItemID(const IManager& manager, int id) {
  return manager.find(id);
}
bool isEmptyCurrent(const IManager& manager) {
  return manager.ICurrentID() == -1;
}
std::shared_ptr<IPayData> getDataCurrent(const IManager& manager) {
  return isEmptyCurrent(manager) ? nullptr : getDataByItemID(manager, manager.ICurrentID());
}
Things getDataCurrents(const IManager& manager) {
  Things things;
  // The empty places are kept so that the position in the list still tells the place.
  for (int id : manager.ICurrentIDs()) things.push_back(getDataByItemID(manager, id));
  return things;
}
bool isEmptyCurrents(const IManager& manager) {
  // A list without places counts as empty too.
  return std::ranges::all_of(manager.ICurrentIDs(), [](int id) { return id == -1; });
}
DealReason getDataCurrentPayState(const IManager& manager) {
  auto current = getDataCurrent(manager);
  // An id that the manager does not know ends here as well, like no choice at all.
  if (!current) return DealReason::Unlock;
  return isMaxLevel(*current) ? DealReason::Other : DealReason::Upgrade;
}
DealReason getDataCurrentsPayState(const IManager& manager) {
  if (isEmptyCurrents(manager)) return DealReason::Unlock;
  // One thing that can still grow is enough for an upgrade. Empty places are skipped and must be
  // tested before isMaxLevel reads them.
  bool canGrow = std::ranges::any_of(getDataCurrents(manager), [](const std::shared_ptr<IPayData>& data) {
    return data && !isMaxLevel(*data);
  });
  return canGrow ? DealReason::Upgrade : DealReason::Other;
}

bool isAffordable(int payID) {
  auto price = PayConfigManager::instance->getPayConfig(payID);
  if (!price) return false;
  // Enough fragments win over everything, even over a price in real money.
  if (isFragmentEnough(*price)) return true;
  // From here on a price in real money rules the thing out, even if coins or diamonds are named
  // beside it.
  if (price->priceInMoney > 0) return false;
  // Coins and diamonds are alternatives: for 100 coins or 5 diamonds, having either is enough.
  if (price->priceInCoin > 0 && isEnoughCoin(*price)) return true;
  if (price->priceInDiamond > 0 && isEnoughDiamond(*price)) return true;
  // Only a price that names nothing at all is free. The test of the fragment keeps a thing with
  // too few fragments from passing as free.
  return price->priceInCoin == 0 && price->priceInDiamond == 0 && price->buyInFragmentId < 1;
}
bool isUnlockDontPay(const IPayData& data) {
  return !data.isGet() && isAffordable(data.getPayConfigIDUnlock());
}
bool isUpgradeDontPay(const IPayData& data) {
  // This comes first because no step is left to look up at the end, and a missing price there
  // would be logged as an error.
  if (isMaxLevel(data)) return false;
  int level = getLevel(data), payID = data.getPayConfigIDUpgradeByLevel(level);
  if (!PayConfigManager::instance->getPayConfig(payID))
    OstrunLog::Error("isUpgradeDontPay-- payconfigID: " + toText(payID) +
                     " itemID : " + toText(data.Iitem()->itemId) + " level:  " + toText(level));
  return isAffordable(payID);
}
bool isAnyUnlockDontPay(const IManager& manager) {
  for (const auto& data : getListAvailableUnlock(manager)) {
    // This is asked before the price in money, so a thing that the player has enough fragments for
    // still counts. If the first costs coins he lacks, the second money and the third is
    // affordable, the answer is false.
    if (isUnlockDontPay(*data)) return true;
    auto price = PayConfigManager::instance->getPayConfig(data->getPayConfigIDUnlock());
    if (price && price->priceInMoney > 0) return false;
  }
  return false;
}

// Goes through fragments, coins, diamonds and money in this order, and the first price in coins or
// diamonds decides. A thing sold for fragments alone gives false even when they are lacking, as
// money would not help.
bool needsMoney(const PayConfigItem& price) {
  if (isFragmentEnough(price)) return false;
  if (price.priceInCoin >= 1) return !isEnoughCoin(price);
  if (price.priceInDiamond >= 1) return !isEnoughDiamond(price);
  return price.priceInMoney > 0;
}
bool isOnlyMoney(const PayConfigItem& price) {
  return price.priceInMoney > 0 && price.priceInCoin < 1 && price.priceInDiamond < 1;
}
bool isEnoughCoin(const PayConfigItem& price) {
  return held(ItemID::Coin) >= price.priceInCoin;
}
bool isEnoughDiamond(const PayConfigItem& price) {
  return held(ItemID::Diamond) >= price.priceInDiamond;
}
bool isFragmentEnough(const PayConfigItem& price) {
  // An id below 1 means no fragment; without that test, a price of 0 fragments would count as
  // paid.
  return price.buyInFragmentId >= 1 && held(price.buyInFragmentId) >= price.priceInFragment;
}
bool isOnlyFragment(const PayConfigItem& price) {
  return price.priceInCoin < 1 && price.priceInDiamond < 1 && price.priceInMoney <= 0 &&
         price.buyInFragmentId > 0 && price.priceInFragment > 0;
}

int getItemCountByTag(const std::string& tag) {
  return int(ItemManager::instance->getItemsByTag(tag).size());
}

int getTypeSkill(int itemID) {
  constexpr int kFirst = 150, kLast = 155;
  // The numbers run backwards: 150 gives 156 - 150 = 6, and 155 gives 1. Other items are logged
  // and give 0.
  if (itemID >= kFirst && itemID <= kLast) return kLast + 1 - itemID;
  OstrunLog::Error("格式化失败: " + toText(itemID));
  return 0;
}

void initManager(const IManager& manager, const std::string& name) {
  OstrunLog::Log("initManager: " + name + " Count: " + toText(int(manager.IData().size())));
}

}  // namespace GameHelper
