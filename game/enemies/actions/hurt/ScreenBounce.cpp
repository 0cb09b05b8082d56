/*
 * Starts the clip and the flight, gives the limits of the screen drawn in by the enemy's
 * sideOffset, and makes the moves. A derived flight works out its next point and hands it to
 * flyTo, which keeps curHeight in step with the position and reports the landing.
 */
#include "game/enemies/actions/hurt/ScreenBounce.h"

#include <glm/geometric.hpp>

#include "game/enemies/figures/Enemy.h"
#include "game/hero/control/PlayerControl.h"

const ActionClass ScreenBounce::description =
    ActionClass::of<ScreenBounce, EnemyClipAction>("ScreenBounce")
        .FIELDS(ScreenBounce, curHeight, leftSide, rightSide, upSide);

void ScreenBounce::onEnter() {
  if (!findClip()) return;
  playClipAnew();
  begin(PlayerControl::instance->IsDirectLeft());
}

float ScreenBounce::left() const {
  return leftSide + enemy().sideOffset;
}
float ScreenBounce::right() const {
  return rightSide - enemy().sideOffset;
}
float ScreenBounce::top() const {
  return upSide - enemy().sideOffset;
}

void ScreenBounce::flyTo(Vec3 point, Vec3 direction) {
  float height = curHeight + point.y - owner().position().y;
  if (height <= 0) {
    // With direction (0, -0.6, 0.8) and 0.3 below the ground it goes back 0.3 / 0.6 = 0.5 along
    // its path, to where that met the ground.
    point -= direction * wayBack(-height, direction, -kUp);
    height = 0;
  }
  curHeight.set(height);
  owner().setPosition(point);
  if (height == 0) raise(finishEvent);
}

float wayBack(float excess, Vec3 direction, Vec3 axis) {
  float pace = glm::dot(direction, axis);
  return pace == 0 ? 0 : std::abs(excess / pace);
}
