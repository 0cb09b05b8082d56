// The events of the item store.
#pragma once

#include "core/events/GameEvent.h"

// nums keeps its sign: spending 5 gives nums -5 with isConsume true.
struct ItemCountChangeEvent : GameEvent {
  static constexpr const char* ITEM_COUNT_CHAGE_EVENT_TAG = "ItemCountChangeEvent";
  static constexpr const char* Tag = ITEM_COUNT_CHAGE_EVENT_TAG;
  ItemCountChangeEvent(int itemId, int nums, bool isConsume)
      : GameEvent(Tag), itemId(itemId), isConsume(isConsume), nums(nums) {}
  int itemId;
  bool isConsume;  // the count went down
  int nums;        // the change
  // Set after construction by ItemManager::DealAddItem; events from UseItems keep true.
  bool needSendLog = true;
};

// Carries no level; the item already has its new one when ItemManager sends this.
struct ItemUpgradeEvent : GameEvent {
  static constexpr const char* ITEM_UPGRADE_EVENT_TAG = "ItemUpgradeEvent";
  static constexpr const char* Tag = ITEM_UPGRADE_EVENT_TAG;
  explicit ItemUpgradeEvent(int itemId) : GameEvent(Tag), itemId(itemId) {}
  int itemId;
};
