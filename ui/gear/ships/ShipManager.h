// The ships, and the one that the player steers.
#pragma once

#include "ui/gear/records/RecordManager.h"
#include "ui/gear/ships/ShipConfig.h"

class ShipManager final : public RecordManager<ShipConfig> {
 public:
  static inline Lazy<ShipManager> instance;
  ShipManager();

  std::shared_ptr<ShipConfig> getShipConfigByItemID(int itemID) const { return records.find(itemID); }
  std::shared_ptr<ShipConfig> getShipConfigByIndex(int index) const {
    return records.findBy(&ShipConfig::index, index);
  }
  int getShipCount() const { return count(); }

  int getCurrentShip() const { return ICurrentID(); }
  void setCurrentShipByItemID(int itemID) { setICurrentID(itemID); }

  static void createFile();  // for authors: writes a first table
};
