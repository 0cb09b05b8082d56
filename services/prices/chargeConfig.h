// A charge point: something that the device can charge, with its price. A row of the table "chargeItems".
#pragma once

#include "engine/base/Record.h"

struct chargeConfig {
  int chargeId = 0;  // by which the device knows it
  float money = 0;   // yuan
  int count = 1;
  std::string desc = "desc";
  std::string validateMessage;  // who may buy it, see `ChargeRules`
  int isGift = 0;               // above 0 for gift packs
  static const Record description;
};
