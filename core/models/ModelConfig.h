// A row of the table "ModelAttr": the name of a model that is not named by its number.
#pragma once

#include "engine/base/Record.h"

struct ModelConfig {
  static const Record description;

  int ItemID = 1200;
  std::string modelName = "Drivers/Model/Driver_1";
  int cachePoorNumber = 1;  // how many of them there are at once, for fish
  std::string decription;
};
