// A row of coins on the road, sometimes with a fruit among them.
#pragma once

#include "engine/base/Routine.h"
#include "engine/scene/Component.h"
#include "leveldata/records/PickupData.h"

class PickupSpawnGroup : public Component {
 public:
  static const Class description;

  PickupSpawnGroupData data;
  bool isSpawned = false;  // its pickups are out

  void ShowPickup();
  void HidePickup(int id);  // gives it back, unless somebody else has it by now
  void HideAll();

  // In a scene that is edited, its pickups are its children. They become positions, and positions become pickups.
  void Serialize();
  void Deserialize();

 private:
  void SplineSerialize();
  void ManualSerialize();
  Routine LayOut();
  Ref<Object> TakePickup(bool isFruit) const;

  RoutineSlot m_layingOut;
  std::vector<Ref<Object>> m_pickupArr;  // one for each position; none where the pool had nothing
};
