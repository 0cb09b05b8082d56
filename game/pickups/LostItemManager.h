// What lies on the road, so that it can be collected or put away when a field, a road or the level ends.
#pragma once

#include "engine/base/Living.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

class PickupSpawn;
class PropSpawn;

class LostItemManager final : public Component {
 public:
  static const Class description;
  static inline Singleton<LostItemManager> instance;

  float autoPickupTime = 3;         // seconds until a pickup that lies still collects itself
  float autoPickupInterval = 0.1f;  // seconds between two pickups when a field is cleared

  void AddPickup(PickupSpawn& pickup);
  void RemovePickup(PickupSpawn& pickup);
  void AddProp(PropSpawn& prop);
  void RemoveProp(PropSpawn& prop);

  void RemoveAllPickup(float interval);  // collects one after the other, the farthest first
  void RemoveAllPickupImmediate();       // and all at once, with no sign on the HUD
  void RemoveAllProps();                 // nobody gets them

  void onCreated() override { instance = this; }

 private:
  Living<PickupSpawn> pickupList;
  Living<PropSpawn> propList;
};
