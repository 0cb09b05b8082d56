// What real money buys, and for how much. `PaymentManager` has these operations too.
//
//   float yuan = PaymentManager::instance->FindItemBuyMoney(ItemID::Diamond, 70);
#pragma once

#include "core/tables/ConfigTable.h"
#include "services/prices/ChargeItem.h"
#include "services/prices/chargeConfig.h"

class ChargeTables {
 public:
  void Initialize();  // reads the tables that are meant for this device
  // From now on this table says what charge points pay for.
  void UseChargeItems(const std::string& cfgName);

  std::shared_ptr<chargeConfig> getChargeItem(int chargeId) const { return m_points.find(chargeId); }

  // The charge point that covers so many of an item; for upgrades the count is the level. None when it takes more than
  // is for sale at once.
  std::shared_ptr<chargeConfig> getChargeConfig(ChargeType type, int itemId, int count) const;
  // Its price in yuan, -1 when there is none.
  float FindItemBuyMoney(int itemId, int count) const;
  float FindItemUpgradeMoney(int itemId, int toLevel) const;
  float FindItemQuickUpgradeMoney(int itemId) const;

  // Packs are known by their tags.
  std::shared_ptr<ChargeItem> FindChargeItemByTag(const std::string& tag) const;
  bool HasChargeForTag(const std::string& tag) const { return FindChargeItemByTag(tag) != nullptr; }
  std::shared_ptr<chargeConfig> FindChargeConfig(ChargeType type, const std::string& tag) const;
  float FindGiftMoney(const std::string& tag) const;
  // The device can charge large sums, and the pack is for sale.
  bool HasLargeCharge(const std::string& tag) const;

  std::shared_ptr<ChargeItem> getChargeItemInfo(int itemId, int count) const;
  bool HasChargeInfo(ChargeType type, int itemId, int count) const;  // exactly that count is for sale
  static bool ShowPriceInfoInPayConfirm();

  // Empty tables, for authors.
  static void CreateDefaultChargeItemsCfg();
  static void CreateDefaultItemChargeCfg();

 protected:
  struct Choice {
    std::shared_ptr<ChargeItem> item;
    std::optional<ChargeItemContent> entry;
  };
  // What a payment would charge. Whoever wants more than is for sale at once gets the most that there is.
  Choice choose(ChargeType type, int itemId, int count) const;
  // The items that a charge point pays for; none for those that upgrade something.
  std::vector<ChargeItemContent> goodsOf(int chargeId) const;

 private:
  std::shared_ptr<ChargeItem> itemFor(ChargeType type, int itemId) const;
  std::shared_ptr<chargeConfig> firstPointOf(const std::string& tag) const;

  ConfigTable<chargeConfig> m_points{"chargeItems", &chargeConfig::chargeId};
  ConfigTable<ChargeItem> m_items{"item_charge", &ChargeItem::id};
};
