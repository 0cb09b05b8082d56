/*
 * Launches a bullet at the height and x where the hero is now; it does not follow him later. The
 * upward speed is given, so the flight time comes first and the other speeds from it.
 */
#include "game/enemies/traps/TrapBullet.h"

#include "engine/scene/Class.h"
#include "game/hero/control/PlayerControl.h"

const Class TrapBullet::description =
    Class::of<TrapBullet, FallingProjectile>("TrapBullet").field("startSpeed", &TrapBullet::startSpeed);

void TrapBullet::Init(float offset, float attack, HurtType hurtType) {
  arm(hurtType, attack);
  gravity = std::abs(gravity);
  Vec3 way = PlayerControl::instance->trans->position() - object().position();
  float seconds = flightTime(way.y);
  launch({way.x / seconds, startSpeed, offset / seconds}, seconds);
}

// When it first is so much higher than now; 0 if it never is.
float TrapBullet::flightTime(float height) const {
  // With startSpeed 10, gravity 10 and height -15 the root is 20; rising gives -1, which is past,
  // so falling counts: 3 seconds.
  float root = std::sqrt(startSpeed * startSpeed - 2 * gravity * height);
  float rising = (startSpeed - root) / gravity, falling = (startSpeed + root) / gravity;
  return std::isnan(root) ? 0 : rising >= 0 ? rising : falling;
}
