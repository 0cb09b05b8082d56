#include "ui/shell/widgets/MiddleWhenAlone.h"

#include "engine/scene/Class.h"

const Class MiddleWhenAlone::description =
    Class::of<MiddleWhenAlone>("MiddleWhenAlone").FIELDS(MiddleWhenAlone, other);

void MiddleWhenAlone::onLateFrame() {
  Vec3 place = object().localPosition() - m_way;
  Vec3 way = other->isActiveSelf() ? Vec3(0) : (other->localPosition() - place) / 2.0f;
  if (way == m_way) return;
  m_way = way;
  object().setLocalPosition(place + way);
}
