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

  void Initialize();                           // reads the prices that are meant for this device
  void UsePrices(const std::string& cfgName);  // from now on, or the variant of that table for this device

  std::shared_ptr<PayConfigItem> getPayConfig(int id) const { return m_prices.find(id); }

  void CreateDefaultPayConfig() const;  // an example of each way to pay, for authors

  std::string Pay_Config_File_Name = "pay_config";

 private:
  ConfigTable<PayConfigItem> m_prices{Pay_Config_File_Name, &PayConfigItem::id};
};
