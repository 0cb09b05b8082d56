// A box on the road behind which the hero rides on the train.
#pragma once

#include "engine/scene/Component.h"
#include "leveldata/records/TriggerData.h"

class TrainModeTrigger final : public Component {
 public:
  static const Class description;

  bool isTriggered = false;  // since it was last switched on
  Ref<Object> start, end;    // of the train

  TrainModeTriggerData Serialize() const;
  void Deserialize(const TrainModeTriggerData& record);

  void onEnabled() override { isTriggered = false; }
  void onContactEnter(Collider& other) override;
  void onContactStay(Collider& other) override { onContactEnter(other); }  // when his skill has ended
};
