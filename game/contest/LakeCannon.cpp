/*
 * Turns the barrel and shoots balls along it, with 0 degrees pointing straight down. Keys and
 * fingers all end in setAngle, which keeps the angle within m_widest on both sides, and shoot
 * starts from the angle stored there.
 */
#include "game/contest/LakeCannon.h"

#include "engine/animation/Motion.h"
#include "engine/scene/Class.h"
#include "game/contest/CannonBall.h"
#include "game/contest/LakeFish.h"

const Class LakeCannon::description =
    Class::of<LakeCannon>("LakeCannon").FIELDS(LakeCannon, m_ball, m_barrel, m_muzzle, m_turnSpeed, m_widest);

namespace {

constexpr float kRecoil = 0.15f;  // seconds

Vec3 below(float degrees) {
  float angle = glm::radians(degrees);
  return {0, -std::cos(angle), std::sin(angle)};
}

}  // namespace

void LakeCannon::setAngle(float degrees) {
  m_angle = std::clamp(degrees, -m_widest, m_widest);
  m_barrel->setRotation(Quat::looking(below(m_angle), kRight));
}

void LakeCannon::turn(float direction, float seconds) {
  setAngle(m_angle + direction * m_turnSpeed * seconds);
}

void LakeCannon::aimAt(Vec3 place) {
  Vec3 way = place - m_barrel->position();
  // A place 3 m below and 3 m aside gives 45 degrees. One level with the barrel or above it counts
  // as just below, which gives nearly 90 degrees to that side before the clamp.
  setAngle(glm::degrees(std::atan2(way.z, std::max(-way.y, 0.01f))));
}

// The time until they meet changes where they do, so a few steps bring it nearer.
void LakeCannon::aimAhead(const LakeFish& fish, float speed) {
  Vec3 place = fish.object().position(), meeting = place;
  // Each round takes the flight time to the last guess: 10 m at 20 m/s is 0.5 s, in which a fish
  // of 2 m/s gets 1 m further. A speed below 1 counts as 1, so zero does not divide.
  for (int i = 0; i < 4; ++i)
    meeting = place + fish.velocity() * (length(meeting - m_muzzle->position()) / std::max(speed, 1.f));
  aimAt(meeting);
}

void LakeCannon::shoot(int number, float angles, float speed, int type, int effect) {
  for (int i = 0; i < number; ++i) {
    // Spreads the balls evenly over the whole angle: three over 30 degrees go at -15, 0 and 15. A
    // single ball goes straight, which also avoids dividing by zero.
    float aside = number > 1 ? angles * (float(i) / float(number - 1) - 0.5f) : 0;
    Vec3 from = m_muzzle->position();
    // Starts the ball on the barrel's own plane, as its velocity has no part along x to bring it
    // there.
    from.x = m_barrel->position().x;
    Projectile::shoot(m_ball, from).get<CannonBall>()->fly(below(m_angle + aside) * speed, type, effect);
  }
  Motion::scale(*m_barrel, Vec3(1), kRecoil).from(Vec3(1.15f, 1.15f, 0.8f)).ease(Ease::OutBack);
}
