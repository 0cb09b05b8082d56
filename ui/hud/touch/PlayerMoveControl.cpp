/*
 * Moves its object along the joystick's direction and turns it that way, but only between a call
 * of moveStart and one of moveEnd, which set the flag that onFrame tests.
 */
#include "ui/hud/touch/PlayerMoveControl.h"

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"

const Class PlayerMoveControl::description =
    Class::of<PlayerMoveControl>("PlayerMoveControl")
        .FIELDS(PlayerMoveControl, _mJoystackCc, moveSpeed)
        .OPERATIONS(PlayerMoveControl, OnMoveStart, OnMoveEnd);

namespace {
constexpr float kModelTurn = -10;  // degrees by which the model stands turned
}

void PlayerMoveControl::onCreated() {
  Instance = this;
  *moveStart = {*this, &PlayerMoveControl::OnMoveStart};
  *moveEnd = {*this, &PlayerMoveControl::OnMoveEnd};
}

void PlayerMoveControl::onFrame() {
  if (!_turnBase) return;
  Vec3 way = _mJoystackCc->MovePosiNorm;
  // At speed 50, a delta of 0.02 moves it by 0.1.
  object().setLocalPosition(object().localPosition() + way * (Clock::delta() * moveSpeed / 10));
  // The direction (1, 0, 0) gives 90 degrees, so 80 with the model's turn.
  object().setLocalEuler({0, glm::degrees(std::atan2(way.x, way.z)) + kModelTurn, 0});
}
