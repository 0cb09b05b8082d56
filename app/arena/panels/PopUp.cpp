/*
 * Switches a dialog on at once but off only when its plate has shrunk, so isOpen() stays true
 * while it closes.
 */
#include "app/arena/panels/PopUp.h"

#include "engine/scene/Class.h"

const Class PopUp::description = Class::of<PopUp>("PopUp").field("plate", &PopUp::plate);

namespace {

constexpr float kClosing = 0.15f;  // seconds

}  // namespace

bool PopUp::isOpen() const {
  return object().isActive();
}

void PopUp::open() {
  // Otherwise the end of a running close() would switch the reopened dialog off.
  Motion::stopAll(*plate);
  object().setActive(true);
}

Motion PopUp::close() {
  return Motion::scale(*plate, Vec3(0.01f), kClosing).ease(Ease::InBack).onDone(*this, [this] {
    object().setActive(false);
  });
}
