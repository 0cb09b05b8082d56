#include "game/run/roads/StoryControl.h"

#include "engine/physics/Collider.h"
#include "engine/scene/Class.h"
#include "game/obstacles/TriggerBox.h"
#include "game/run/roads/Ground.h"
#include "ui/hud/speak/UISpeak.h"

const Class StoryControl::description = Class::of<StoryControl>("StoryControl");

void StoryControl::onContactEnter(Collider& other) {
  if (other.object().name() != "Player" || !other.object().hasTag("Player")) return;
  Ref<Ground> road = object().getAbove<Ground>();
  UISpeak::Show(storyID, {}, road ? road->key : "");
}

StoryControlData StoryControl::Serialize() const {
  StoryControlData record;
  record.readPlaceOf(object());
  const auto& box = *object().get<BoxCollider>();
  record.center = box.centre();
  record.size = box.size();
  record.storyID = storyID;
  return record;
}

void StoryControl::Deserialize(const StoryControlData& record) {
  TriggerBox::place(object(), record, record.center, record.size);
  storyID = record.storyID;
}
