// A box on the road that opens a dialogue when the hero enters it. Each is shown only once.
#pragma once

#include "engine/scene/Component.h"
#include "leveldata/records/TriggerData.h"

class StoryControl final : public Component {
 public:
  static const Class description;

  int storyID = 0;  // number of the dialogue

  StoryControlData Serialize() const;
  void Deserialize(const StoryControlData& record);

  void onContactEnter(Collider& other) override;
  void onContactStay(Collider& other) override {
    if (m_isMissed) onContactEnter(other);
  }

 private:
  void tell();

  bool m_isMissed = false;  // a skill or the opening has kept him from hearing it
};
