/*
 * Starts the train ride once when the hero touches the box while no skill locks his movement. The
 * ends of the train are child objects, stored as local places but handed to TrainContainer in
 * world space.
 */
#include "game/run/roads/TrainModeTrigger.h"

#include "engine/physics/Collider.h"
#include "engine/scene/Class.h"
#include "game/run/roads/TrainContainer.h"
#include "game/run/schemes/TriggerBox.h"
#include "game/skills/SkillManage.h"

const Class TrainModeTrigger::description =
    Class::of<TrainModeTrigger>("TrainModeTrigger").FIELDS(TrainModeTrigger, start, end);

void TrainModeTrigger::onContactEnter(Collider& other) {
  if (!other.object().hasTag("Player") || SkillManage::isSkillLockMove()) return;
  // The exchange sets the flag and tells its old value. It stands after the check of the lock,
  // because a contact during a skill would otherwise use up the trigger without starting the ride.
  if (std::exchange(isTriggered, true)) return;
  TrainContainer::instance->OnStart(start->position(), end->position());
}

TrainModeTriggerData TrainModeTrigger::Serialize() const {
  TrainModeTriggerData record;
  record.readPlaceOf(object());
  TriggerBox::read(object(), record.colliderCenter, record.colliderSize);
  if (start) record.startPos = start->localPosition();
  if (end) record.endPos = end->localPosition();
  return record;
}

void TrainModeTrigger::Deserialize(const TrainModeTriggerData& record) {
  TriggerBox::place(object(), record, record.colliderCenter, record.colliderSize);
  start = Object::create("start", object());
  start->setLocalPosition(record.startPos);
  end = Object::create("end", object());
  end->setLocalPosition(record.endPos);
}
