// A game with the managers of the games of chance.
#pragma once

#include "engine/base/Random.h"
#include "engine/device/DeviceMessages.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/events/wheel/UIBigWheelManager.h"

struct WheelTest : FlowTest {
  static constexpr int kVersion = 2;                // of the wheels that the cover opens
  static constexpr int kSeveral = 601, kOnce = 33;  // prizes of theirs

  WheelTest() {
    for (const auto& wheel : manager().winnable(kVersion))
      if (wheel->rewarditem_id() == kSeveral) wheel->ifsingle = "N";
  }

  // After the tables have changed.
  static void readTablesAgain() {
    manager().object().root().destroyNow();
    Resources::load<Template>("Managers/Draws")->copy();
    step();
  }
  static UIBigWheelManager& manager() { return *UIBigWheelManager::instance; }
  static void give(int item, int number) { ItemManager::instance->AddItem(item, number); }
};
