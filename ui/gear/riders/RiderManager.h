// What the player can ride, from item 930 on. He gets all of it at once, as a gift.
#pragma once

#include "core/events/GameEvent.h"
#include "core/items/ItemID.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/records/RecordManager.h"
#include "ui/gear/riders/Rider.h"

struct OnRiderEquipChangeEvent : GameEvent {
  static constexpr const char* Tag = "OnRiderEquipChangeEvent";
  OnRiderEquipChangeEvent(int preEquipId, int curEquipId)
      : GameEvent(Tag), preEquipId(preEquipId), curEquipId(curEquipId) {}
  int preEquipId, curEquipId;
};

struct OnRiderModelDownloadedEvent : GameEvent {
  static constexpr const char* Tag = "OnRiderModelDownloadedEvent";
  explicit OnRiderModelDownloadedEvent(int riderId) : GameEvent(Tag), riderId(riderId) {}
  int riderId;
};

class RiderManager final : public RecordManager<Rider> {
 public:
  static inline Lazy<RiderManager> instance;
  RiderManager() : RecordManager("riderAttrCfg", {"equip_rider", Store::Scrambled, -1}) {}
  void Initialize();

  // By its item, or its place from 0 on.
  std::shared_ptr<Rider> getRider(int riderId) const {
    return records.find(riderId < ItemID::Rider_Start ? riderId + ItemID::Rider_Start : riderId);
  }
  int getRiderCount() const { return count(); }

  int getCurRiderItemID() const { return ICurrentID(); }  // -1: none
  void setCurRiderId(int itemID);
  int curRiderSkillID() const;  // -1: none

  bool isAllRiderGot() const { return GameHelper::getListAvailableUnlock(*this).empty(); }
  void UnLockAllRider() const;
  bool isBuyVailable() const { return !GameHelper::getListAvailabeleUnlockDontPay(*this).empty(); }

  // For the present count and level of its item; 1 at first.
  int getRiderUpgradeCount(int riderID) const;
  void setRiderUpgradeCount(int riderID, int count) const;

  RiderConfig mConfig;
  OnRiderEquipChangeEvent mOnEquipChangeEvent{-1, -1};  // the last change
};
