// Buys so many of an item at the prices of a record. All else buys with `GameHelper::dealPay`, to which this hands on.
#pragma once

#include <memory>

struct PayConfigItem;

struct PayItemManager {
  // Does nothing without a price.
  static void dealPay(std::shared_ptr<PayConfigItem> payItem, int itemId, int count);
};
