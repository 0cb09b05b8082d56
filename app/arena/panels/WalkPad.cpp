#include "app/arena/panels/WalkPad.h"

#include "engine/render/Screen.h"
#include "engine/scene/Class.h"
#include "engine/ui/Pointer.h"

const Class WalkPad::description = Class::of<WalkPad>("WalkPad");

namespace {

constexpr float kDragCounts = 24;  // a finger that has moved by so many canvas units counts as a drag

}  // namespace

void WalkPad::follow(const Pointer& finger) {
  float dragged = (finger.position.x - finger.pressedAt.x) * Screen::unitsPerPixel();
  float way = std::abs(dragged) > kDragCounts ? dragged : finger.position.x - Screen::pixels.x / 2;
  m_direction = way < 0 ? -1.0f : 1.0f;
}
