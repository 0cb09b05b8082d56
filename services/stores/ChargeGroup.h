// What an app store, or a store in one country, sells by its own billing.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/base/Record.h"

enum class EnumChargeType { GooglePlay, MI, OPPO, HUAWEI, SAMSUNG, VIVO };
const Names& names(EnumChargeType);

struct QD_ChargeItem {
  static const Record description;

  int chargeIndex = 0;
  float chargeAmount = 0;
  std::string chargeName, chargeDesc;  // the store's billing screen shows both
  bool isMonth = false;                // a subscription
  std::string ext;
  EnumChargeType mType = EnumChargeType::GooglePlay;
};

struct QDChargeConfigGroup {
  static const Record description;

  std::string desc, code;  // the name of the store or country, and the code of the country
  std::vector<QD_ChargeItem> items;

  std::optional<QD_ChargeItem> findByChargeIndex(int index) const;
  std::vector<std::string> getAllCharges(bool isMonth) const;  // their names
  std::vector<int> getAllChargeIds() const;
  // Logs what is wrong with the items, and answers their indices; none when there are no items.
  std::optional<std::vector<int>> check() const;
};
