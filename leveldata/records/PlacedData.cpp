/*
 * Moves a local pose between a record and a Transform.
 */
#include "leveldata/records/PlacedData.h"

#include "engine/scene/Transform.h"

const Record PlacedData::description =
    Record::of<PlacedData>("PlacedData").FIELDS(PlacedData, localPosition, localRotation, localScale);

// Fill the record first: localScale starts as zero, which would shrink the object to nothing.
void PlacedData::place(Transform& object) const {
  object.setLocalPosition(localPosition);
  object.setLocalRotation(localRotation);
  object.setLocalScale(localScale);
}

// Reads the local values that place sets, so the pose fits only under an equal parent.
void PlacedData::readPlaceOf(const Transform& object) {
  localPosition = object.localPosition();
  localRotation = object.localRotation();
  localScale = object.localScale();
}
