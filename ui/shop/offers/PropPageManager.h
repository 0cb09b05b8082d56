// Offers of several items for one price, some of them for a level: the table "prop_page_config".
//
//   auto offer = PropPageManager::instance->getRandomPropConfig(3);
#pragma once

#include "core/items/ItemManager.h"
#include "core/tables/ConfigTable.h"
#include "engine/base/Lazy.h"

enum class PropConfigType { Normal, Model, PropGift, RoleGift, PetGift, RiderGift };

struct PropPageConfig {
  static const Record description;

  int id = 0, levelId = 0, isPush = 0;
  std::string message = "1_10,2_10,32_1";  // the items
  int type = 0;                            // a `PropConfigType`
  std::string desc;
  int payConfigItem = 0, useConfigPrice = 1;  // the price

  ItemManager::Items items;

  void Init();              // reads the items
  bool isValidate() const;  // the player has none of its roles, pets and riders
};

class PropPageManager {
 public:
  static inline Lazy<PropPageManager> instance;
  PropPageManager() {
    configs.parse = [](PropPageConfig& row) { row.Init(); };
  }
  void Init() { configs.load(); }

  using Offer = std::shared_ptr<PropPageConfig>;
  Offer getPropConfig(int configId) const { return configs.find(configId); }
  // Models and gifts for the level come first, then props for it, then the same for other levels. None when nothing is left.
  Offer getRandomPropConfig(int levelId) const;

 private:
  ConfigTable<PropPageConfig> configs{"prop_page_config", &PropPageConfig::id};
};
