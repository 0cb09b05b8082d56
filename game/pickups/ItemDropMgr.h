// How likely a group of pickups has a box among them.
#pragma once

#include "engine/base/Global.h"

class ItemDropMgr {
 public:
  static constexpr int BoxDropRate = 10;  // percent

  static void LevelInit() { *boxDropRate = BoxDropRate; }  // at the start of each run
  static bool IsDropBox();                                 // draws it

 private:
  static inline Global<int> boxDropRate;
};
