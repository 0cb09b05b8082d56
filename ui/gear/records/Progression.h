// Questions about things that can be bought and upgraded, which decide what their buttons and lists show. Nothing here changes
// anything.
#pragma once

#include "core/items/IPayData.h"
#include "core/items/PayConfigItem.h"

namespace GameHelper {

using Things = std::vector<std::shared_ptr<IPayData>>;

// A thing has levels up to its highest one, and begins as many again with each rebirth.
int getLevel(const IPayData& data);
int getRebornCount(const IPayData& data);
int getRebornLevel(const IPayData& data);  // at which the next rebirth is due
bool isReborn(const IPayData& data);
bool isRebornMax(const IPayData& data);
bool isMaxLevel(const IPayData& data);
bool isEvolution(const IPayData& data);  // true also for a thing that does not evolve
bool isEvolutionSuper(const IPayData& data);
bool isMaxLevelTrue(const IPayData& data);

// In the order of the manager.
Things getListAvailableUnlock(const IManager& manager);
Things getListAvailableIsGet(const IManager& manager);
Things getListAvailableUpgrade(const IManager& manager);
Things getListAvailableReborn(const IManager& manager);
Things getListAvailabeleUnlockDontPay(const IManager& manager);
Things getListAvailabeleUpgradeDontPay(const IManager& manager);
Things getListDataUnlockPayByFragment(const IManager& manager, int fragmentID);
Things getListDataRebornPayByFragment(const IManager& manager, int fragmentID);

std::vector<int> itemsOf(const Things& things);
// None when the manager has no such thing.
std::shared_ptr<IPayData> getDataByItemID(const IManager& manager, int id);
bool isEmptyCurrent(const IManager& manager);
std::shared_ptr<IPayData> getDataCurrent(const IManager& manager);
Things getDataCurrents(const IManager& manager);  // with a none for each empty place
bool isEmptyCurrents(const IManager& manager);
DealReason getDataCurrentPayState(const IManager& manager);
DealReason getDataCurrentsPayState(const IManager& manager);

// Whether the player can have it now without real money.
bool isAffordable(int payID);  // false for a price that is unknown
bool isUnlockDontPay(const IPayData& data);
bool isUpgradeDontPay(const IPayData& data);
bool isAnyUnlockDontPay(const IManager& manager);  // what costs money hides all that stand behind it

// What the player has does not pay for it: a press leads to the question before a payment. No panel asks anything before that one.
bool needsMoney(const PayConfigItem& price);
bool isOnlyMoney(const PayConfigItem& price);
bool isEnoughCoin(const PayConfigItem& price);
bool isEnoughDiamond(const PayConfigItem& price);
bool isFragmentEnough(const PayConfigItem& price);
bool isOnlyFragment(const PayConfigItem& price);

int getItemCountByTag(const std::string& tag);
int getTypeSkill(int itemID);
void initManager(const IManager& manager, const std::string& name);

}  // namespace GameHelper
