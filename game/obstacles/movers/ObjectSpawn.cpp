/*
 * Fills a list of slots with pooled objects and empties it again, as routines spread over frames.
 * The base class handles slots, pool and timing, while the derived classes say how many places
 * there are and how to write or read one. For editing, capture and place do the same work in both
 * directions without the slots.
 */
#include "game/obstacles/movers/ObjectSpawn.h"

#include "core/log/OstrunLog.h"
#include "engine/scene/Class.h"
#include "game/run/loading/SpawnManager.h"

const Class ObjectSpawnBase::description =
    Class::of<ObjectSpawnBase>("ObjectSpawnBase")
        .field("type", &ObjectSpawnBase::type)
        .OPERATIONS(ObjectSpawnBase, CreateObject, DestroySpawn, GetObjectTransform, CreateObjectInEdit);

const Class ObjectSpawn::description =
    Class::of<ObjectSpawn, ObjectSpawnBase>("ObjectSpawn")
        .FIELDS(ObjectSpawn, objPosition, objRotation, objScale);

const Class MoveObjectSpawn::description =
    Class::of<MoveObjectSpawn, ObjectSpawnBase>("MoveObjectSpawn")
        .field("objAttribute", &MoveObjectSpawn::objAttribute);

void ObjectSpawnBase::CreateObject() {
  m_work.start(*this, &ObjectSpawnBase::fill);
}

void ObjectSpawnBase::DestroySpawn() {
  if (SpawnManager::instance) m_work.start(*this, &ObjectSpawnBase::empty);
}

// What an earlier call has placed stays in its slot.
Routine ObjectSpawnBase::fill() {
  m_objects.resize(count());
  for (int i = 0; i < std::ssize(m_objects); ++i) {
    if (m_objects[i]) continue;
    // If the pool gives nothing, the slot stays empty and a later CreateObject tries it again.
    if (Ref<Object> taken = SpawnManager::instance->GetSpawnObject(type)) {
      // The parent comes first, because places are local to it, and activation comes last, so the
      // object starts in its final place.
      taken->setParent(object());
      place(*taken, i);
      taken->setActive(true);
      m_objects[i] = taken;
    }
    co_await nextFrame();
  }
}

Routine ObjectSpawnBase::empty() {
  for (Ref<Object>& placed : m_objects) {
    if (!placed) continue;
    // The slot is emptied as the object goes back, so a later fill sees it as free.
    SpawnManager::instance->PutbackSpawnObject(std::exchange(placed, nullptr));
    co_await nextFrame();
  }
}

void ObjectSpawn::place(Object& taken, int index) const {
  taken.setLocalPosition(objPosition[index]);
  // There must be a rotation for each position, as at() throws for a missing one. An empty list of
  // scales means 1 for all, but a list with entries must cover every index.
  taken.setLocalRotation(objRotation.at(index));
  taken.setLocalScale(objScale.empty() ? Vec3(1) : objScale.at(index));
}

void MoveObjectSpawn::place(Object& taken, int index) const {
  objAttribute[index].place(taken);
  // The first argument receives the values: here the motor, in capture the attribute.
  if (Ref<ObstacleMotorCS> motor = taken.get<ObstacleMotorCS>()) copyShared(*motor, objAttribute[index]);
}

// --- in a scene that is edited

void ObjectSpawnBase::GetObjectTransform() {
  Refs<Object> children = object().children();
  if (children.empty()) return;
  resize(int(children.size()));
  for (int i = 0; i < std::ssize(children); ++i) {
    // Each child is read before it is destroyed; the list was sized for all of them beforehand.
    capture(*children[i], i);
    children[i]->destroyNow();
  }
}

void ObjectSpawnBase::CreateObjectInEdit() {
  // Existing children would be doubled, so nothing is made until they are gone.
  if (object().childCount() > 0) return;
  for (int i = 0; i < count(); ++i) {
    Ref<Object> made = SpawnManager::instance->GetSpawnObjectInEdit(type);
    if (!made) return;
    made->setParent(object());
    place(*made, i);
  }
}

void ObjectSpawn::resize(int count) {
  objPosition.resize(count);
  objRotation.resize(count);
  objScale.resize(count);
}

void ObjectSpawn::capture(const Object& child, int index) {
  objPosition[index] = child.localPosition();
  objRotation[index] = child.localRotation();
  objScale[index] = child.localScale();
}

void MoveObjectSpawn::capture(const Object& child, int index) {
  ObstacleMotorAttribute& attribute = objAttribute[index];
  if (Ref<ObstacleMotorCS> motor = child.get<ObstacleMotorCS>()) {
    copyShared(attribute, *motor);
    OstrunLog::Log(attribute.Speed);
  }
  // Read for every child, so one without a motor still keeps its place.
  attribute.readPlaceOf(child);
}
