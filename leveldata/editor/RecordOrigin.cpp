/*
 * Answers the remembered place of an object, or the largest int, which sorts it behind the
 * remembered ones.
 */
#include "leveldata/editor/RecordOrigin.h"

#include "engine/scene/Class.h"

const Class RecordOrigin::description = Class::of<RecordOrigin>("RecordOrigin");

int RecordOrigin::placeOf(const Object& object) {
  Ref<RecordOrigin> origin = object.get<RecordOrigin>();
  return origin && origin->m_type ? origin->m_place : std::numeric_limits<int>::max();
}
