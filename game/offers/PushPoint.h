// A place on the road where the player is offered something as the hero comes near: a weapon or wings, which then lie there, or
// a pet. On set-top boxes nothing is offered.
#pragma once

#include "engine/scene/Component.h"
#include "leveldata/records/TriggerData.h"

class PushPoint final : public Component {
 public:
  static const Class description;

  void Deserialize(const PushPointData& record);
  PushPointData Serialize() const;

  void Withdraw();  // the hero has gone on without it

  bool isCreateFinish = false;  // what it offers has appeared
  bool isPushFinish = false;    // the pet was offered

  void onEnabled() override { isCreateFinish = isPushFinish = false; }
  void onFrame() override;

 private:
  void offerProp(int spawnID);
  void offerPet(float distance);
  void PetPushCallBack(bool show);

  PushPointData m_data;
};
