/*
 * Keeps an angle and writes it to its object about Axis in each frame. Turning freely, it adds to
 * the angle; on the way to a goal, it counts down the degrees left and derives the angle from
 * them.
 */
#include "core/animations/WQRotateGUI.h"

#include "engine/base/Clock.h"

const Class WQRotateGUI::description =
    Class::of<WQRotateGUI>("WQRotateGUI")
        .FIELDS(WQRotateGUI, Speed, Axis)
        .operation("RotateFree", &WQRotateGUI::RotateFree)
        .operation("RotateTo", static_cast<void (WQRotateGUI::*)(float)>(&WQRotateGUI::RotateTo));

void WQRotateGUI::onEnabled() {
  angle = 0;
  RotateFree();
}

void WQRotateGUI::RotateFree() {
  freeRot = true;
  // RotateTo may have left another speed, or 0 after its rest. A Speed set after onCreated is lost
  // here.
  Speed = origSpeed;
}

void WQRotateGUI::RotateTo(float angle) {
  freeRot = false;
  toAngle = angle;
  // Measured in the direction of the turn, so Speed has to be set before this is called.
  float way = Speed < 0 ? this->angle - angle : angle - this->angle;
  m_left = inCircle(Vec3(way)).x;
}

void WQRotateGUI::RotateTo(float angle, float newSpeed) {
  Speed = newSpeed;
  RotateTo(angle);
}

float WQRotateGUI::RotateToAtLeastRound(float _angle, float newSpeed) {
  RotateTo(_angle, newSpeed);
  if (_angle < 180) {
    toAngle += 360;
    // Both grow together, so the turn still begins at the present angle: from 0 to 90, it is 450 -
    // 450 = 0.
    m_left += 360;
  }
  return toAngle;
}

void WQRotateGUI::onFrame() {
  float turn = Speed * Clock::delta();
  if (freeRot) {
    angle += turn;
    if (angle < 0) angle = 360;
    if (angle > 360) angle = 0;
  } else {
    m_left = std::max(0.f, m_left - std::abs(turn));
    // Counting back from the goal makes it end exactly on toAngle, however long the last frame
    // was.
    angle = Speed < 0 ? toAngle + m_left : toAngle - m_left;
    if (m_left == 0) Speed = 0;
  }
  object().setLocalRotation(Quat::fromAxis(Axis, angle));
}
