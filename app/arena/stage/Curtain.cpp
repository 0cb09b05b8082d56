/*
 * Slides both halves equally far in opposite directions from where they stand. So open() and
 * close() must take turns, each begun after the other has ended.
 */
#include "app/arena/stage/Curtain.h"

#include "engine/render/Screen.h"
#include "engine/scene/Class.h"

const Class Curtain::description =
    Class::of<Curtain>("Curtain").field("left", &Curtain::left).field("right", &Curtain::right);

namespace {

constexpr float kAside = Screen::kReference.x * 0.8f;  // far enough to be out of sight on the widest screen
constexpr float kOpening = 1.1f, kClosing = 0.7f;      // seconds

}  // namespace

Motion Curtain::open() {
  return part(kAside, kOpening, Ease::InOutCubic);
}

Motion Curtain::close() {
  return part(-kAside, kClosing, Ease::OutBounce);
}

Motion Curtain::part(float way, float seconds, Ease ease) {
  Vec3 aside{way, 0, 0};
  Motion::move(*left, left->localPosition() - aside, seconds).ease(ease);
  // Both motions last equally long, so whoever awaits this one has waited for both.
  return Motion::move(*right, right->localPosition() + aside, seconds).ease(ease);
}
