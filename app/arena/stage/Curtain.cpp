#include "app/arena/stage/Curtain.h"

#include "engine/scene/Class.h"
#include "engine/ui/Canvas.h"

const Class Curtain::description =
    Class::of<Curtain>("Curtain").field("left", &Curtain::left).field("right", &Curtain::right);

namespace {

constexpr float kOpening = 1.1f, kClosing = 0.7f;  // seconds

}  // namespace

void Curtain::onCreated() {
  m_left = left->localPosition();
  m_right = right->localPosition();
}

Motion Curtain::open() {
  Vec3 aside{Canvas::units().x * 0.6f, 0, 0};
  Motion::move(*left, m_left - aside, kOpening).ease(Ease::InOutCubic);
  return Motion::move(*right, m_right + aside, kOpening).ease(Ease::InOutCubic);
}

Motion Curtain::close() {
  Motion::move(*left, m_left, kClosing).ease(Ease::OutBounce);
  return Motion::move(*right, m_right, kClosing).ease(Ease::OutBounce);
}
