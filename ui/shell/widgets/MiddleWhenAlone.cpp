/*
 * Each late frame, shifts its object halfway towards a hidden neighbour, and back once the
 * neighbour or its substitute shows.
 */
#include "ui/shell/widgets/MiddleWhenAlone.h"

#include "engine/scene/Class.h"

const Class MiddleWhenAlone::description =
    Class::of<MiddleWhenAlone>("MiddleWhenAlone").FIELDS(MiddleWhenAlone, other, instead);

void MiddleWhenAlone::onLateFrame() {
  // Without its own last shift, so that shifts never add up from frame to frame.
  Vec3 place = object().localPosition() - m_way;
  bool isAlone = !other->isActiveSelf() && !(instead && instead->isActiveSelf());
  Vec3 way = isAlone ? (other->localPosition() - place) / 2.0f : Vec3(0);
  if (way == m_way) return;
  m_way = way;
  object().setLocalPosition(place + way);
}
