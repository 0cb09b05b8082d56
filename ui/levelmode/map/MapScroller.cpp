/*
 * Scrolls a tall map up and down by moving its content towards a target place. Drags and ScrollTo
 * change only the target; onFrame then brings the content there, gliding or at once.
 * generalCollider has to run first, since until it finds the content taller than the panel,
 * onFrame does nothing.
 */
#include "ui/levelmode/map/MapScroller.h"

#include "engine/physics/Collider.h"

const Class MapScroller::description =
    Class::of<MapScroller>("MapScroller")
        .FIELDS(MapScroller, trans, targetPos, minY, panelHeight, isDragLocked, rate);

namespace {

constexpr float kWidth = 720, kBeyond = 200, kLowEnd = 1300;
constexpr float kNearEnd = 20;

}  // namespace

// With content from -1500 to 500, maxHeight is 2000 and minY is 1300 - 2000 = -700. As 2000
// exceeds a panelHeight of 680, the map moves.
void MapScroller::generalCollider(float lowest, float highest) {
  maxHeight = highest - lowest;
  minY = kLowEnd - maxHeight;
  BoxCollider& box = object().add<BoxCollider>();
  box.setSize({kWidth, maxHeight + kBeyond, 1});
  box.setCentre({0, (highest - kBeyond) / 2, 0});
  isRegisterHeight = maxHeight > panelHeight;
  if (!isRegisterHeight) content().setLocalPosition({0, lowest, 0});
}

// Checks where the content is but corrects only the target. With minY at -700, content at -710
// gets the target -700 and returns there over the next frames.
void MapScroller::clamp() {
  float y = content().localPosition().y;
  if (y < minY) targetPos.y = minY;
  if (y > 0) targetPos.y = 0;
}

void MapScroller::onFrame() {
  if (!isRegisterHeight) return;
  Vec3 place = content().localPosition();
  // Within 20 of either end the content glides even during a drag.
  bool isNearEnd = std::abs(place.y - minY) < kNearEnd || std::abs(place.y) < kNearEnd;
  if (scroller || isNearEnd) {
    // Covers a share of the remaining way per frame: with rate 0.1, from -100 towards -300 it goes
    // to -120, then to -138.
    content().setLocalPosition(place + (targetPos - place) * rate);
    clamp();
  } else {
    clamp();
    content().setLocalPosition(targetPos);
  }
}

// A drag ends a running ScrollTo, unless dragging is locked.
void MapScroller::OnDrag(Vec2 delta) {
  if (isDragLocked) return;
  scroller = false;
  targetPos.y += delta.y;
}

void MapScroller::OnPress(bool isPressed) {
  if (!isPressed) clamp();
}

void MapScroller::ScrollTo(Vec3 pos) {
  targetPos = pos;
  scroller = true;
}

// Sets both places, so no way is left to glide.
void MapScroller::Reset(Vec3 pos) {
  targetPos = pos;
  content().setLocalPosition(pos);
}
