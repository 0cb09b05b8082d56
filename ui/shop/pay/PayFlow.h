// Every purchase in the game. It is paid with fragments, else with coins or diamonds, else with money, and then gives the player
// what was bought, once, however it was paid.
//
//   GameHelper::dealPay(role, DealReason::Intelligent, PayPosCustom::选人界面, {*this, &RolePanel::bought, false});
//
// The caller gets exactly one answer, and only has to show it. An answer about money may take minutes: it does not reach a panel
// that was closed meanwhile, but the player gets what he has paid for, even after the game was closed.
#pragma once

#include "core/items/IPayData.h"
#include "core/items/ItemManager.h"
#include "core/items/PayConfigItem.h"
#include "core/toolkit/Answer.h"
#include "ui/shop/pay/PayPosCustom.h"

namespace GameHelper {

using Paid = Answer<bool>;

// The reason gives the price and the level. `Intelligent` unlocks what the player does not own, and upgrades the rest. Gifts come
// with the thing, however late it is paid.
void dealPay(std::shared_ptr<IPayData> payData, DealReason reason, PayPosCustom pos, Paid callback,
             const ItemManager::Items& gifts = {});
// `payCount` is how many of its item a charge point sells for the thing.
void dealPay(std::shared_ptr<IPayData> payData, DealReason reason, PayPosCustom pos, int payID, int toLevel,
             Paid callback, int payCount = 1, const ItemManager::Items& gifts = {});

// The price of a step, and the level to which it leads.
struct Terms {
  int payID = -1, toLevel = -1;
};
Terms termsOf(const IPayData& thing, DealReason reason);

// So many of an item that has no record. `payLogWantedItemID` is what the player really wanted, for the logs.
void dealPay(int itemID, int payID, PayPosCustom payPos, Paid callback, int payCount,
             int payLogWantedItemID = -1);
void dealPay(int itemID, std::shared_ptr<PayConfigItem> payItem, PayPosCustom payPos, Paid callback,
             int payCount, int payLogWantedItemID = -1);

// Something that happens at once, such as a revival: the answer makes it happen. Nothing is spent on it once the panel that asked
// is closed; coins and diamonds that money has bought stay with the player. If money was paid for the thing itself, the next one is
// free. The item stands for it.
void payMoment(int itemID, std::shared_ptr<PayConfigItem> price, PayPosCustom pos, Paid happens,
               int loggedCount = -1, int payLogWantedItemID = -1);

void sendPayLog(const IPayData& payData, DealReason reason, PayPosCustom pos, int toLevel);

// While it is set, whoever lacks coins or diamonds is led to the shop and not asked for money.
void SetOpenShopCallback(Callback<ItemID::Id> callback);
void ShowNotOpen();   // "it cannot be bought yet"
void ShowNewPrice();  // "the price has changed, please confirm it again"

// Weapons come in threes, the later two being the earlier one's evolutions. Money is charged for the one that is bought.
int SwitchEqumentEvolutionID(int itemID);
int SwitchEqumentSupEvolutionID(int itemID);

}  // namespace GameHelper
