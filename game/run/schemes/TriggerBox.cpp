/*
 * Sets an object up as a trigger volume from its record, and reads the volume back from its
 * collider.
 */
#include "game/run/schemes/TriggerBox.h"

#include "engine/physics/Collider.h"
#include "engine/scene/Object.h"
#include "engine/scene/Project.h"

void TriggerBox::place(Object& object, const PlacedData& record, Vec3 centre, Vec3 size) {
  record.place(object);
  object.setLayer(Project::layer("Obstacle"));
  // An object that has a box already keeps it, so placing again only updates it.
  auto& box = object.getOrAdd<BoxCollider>();
  box.setTrigger(true);
  box.setCentre(centre);
  box.setSize(size);
}

void TriggerBox::read(const Object& object, Vec3& centre, Vec3& size) {
  Ref<BoxCollider> box = object.get<BoxCollider>();
  if (!box) return;
  centre = box->centre();
  size = box->size();
}
