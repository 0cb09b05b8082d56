// What everything in the game costs. Whatever can be bought names its price by a number:
//
//   auto price = PayConfigManager::instance->getPayConfig(pet.getPayConfigIDUnlock());
#pragma once

#include "core/items/PayConfigItem.h"
#include "core/tables/ConfigTable.h"
#include "engine/base/Lazy.h"

class PayConfigManager {
 public:
  static inline Lazy<PayConfigManager> instance;

  void Initialize() { m_prices.load(); }

  std::shared_ptr<PayConfigItem> getPayConfig(int id) const { return m_prices.find(id); }

 private:
  ConfigTable<PayConfigItem> m_prices{"pay_config", &PayConfigItem::id};
};
