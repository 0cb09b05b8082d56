// A place on the road where a trap appears when the hero comes near or enters a box.
#pragma once

#include "engine/scene/Component.h"
#include "leveldata/records/TrapControlData.h"

class TrapControl final : public Component {
 public:
  static const Class description;

  TrapControlData data;

  void CreateTrap();
  void PutbackTrap();  // when its road is put back

  TrapControlData Serialize() const;
  void Deserialize(const TrapControlData& record);

  void onEnabled() override { m_isSpent = false; }
  void onLateFrame() override;
  void onContactEnter(Collider& other) override;

 private:
  bool m_isSpent = false;  // its trap has appeared since this object was last switched on
  Ref<Object> m_trap;
};
