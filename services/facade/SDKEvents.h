// Hears what the device's services give to the player.
#pragma once

class SDKEvents {
 public:
  virtual ~SDKEvents() = default;
  virtual void OnItemCountChanged(int itemId, int count) = 0;
  virtual void OnItemLevelChanged(int itemId, int level) = 0;
  virtual void OnLevelOpend(int level) = 0;
};
