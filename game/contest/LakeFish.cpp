/*
 * Moves one fish along z and tells whether a place touches it. swim() resets the whole state and
 * has to run before advance(), which keeps the straight path in m_place and adds the sway only to
 * the object's position. Once leave() has set m_isCaught, advance() and isAt() ignore the fish
 * while it shrinks.
 */
#include "game/contest/LakeFish.h"

#include "engine/animation/Motion.h"
#include "engine/base/Random.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

const Class LakeFish::description = Class::of<LakeFish>("LakeFish");

namespace {

constexpr float kFright = 1.2f, kHurry = 3;      // seconds, and how much faster it is then
constexpr float kSway = 0.12f, kWag = 14;        // metres up and down, and degrees to and fro
constexpr float kSwayPace = 1.3f, kWagPace = 7;  // radians a second
constexpr float kVanishing = 0.25f;              // seconds

}  // namespace

void LakeFish::swim(Vec3 from, float speed, float size) {
  m_place = from;
  m_speed = speed;
  m_time = Random::range(0.0f, 10.0f);
  m_fright = 0;
  m_isCaught = false;
  object().setLocalScale(Vec3(size));
  object().setPosition(from);
  object().setRotation(Quat::looking({0, 0, speed}));
  object().setActive(true);
  Vec3 half = object().getBelow<Renderer>()->bounds().size() / 2.f;
  m_reach = {half.z, half.y};
}

void LakeFish::advance(float seconds) {
  if (m_isCaught) return;
  float hurry = m_fright > 0 ? kHurry : 1;
  // Counted down after hurry is chosen, so the frame in which the fright ends is still swum fast
  // throughout.
  m_fright -= seconds;
  m_time += seconds * hurry;
  m_place.z += m_speed * hurry * seconds;
  object().setPosition(m_place + kUp * (kSway * std::sin(m_time * kSwayPace)));
  object().setRotation(
      Quat::looking({0, 0, m_speed}) * Quat::fromEuler({0, kWag * std::sin(m_time * kWagPace), 0}));
}

Vec3 LakeFish::velocity() const {
  return {0, 0, m_speed * (m_fright > 0 ? kHurry : 1)};
}

void LakeFish::startle() {
  m_fright = kFright;
}

void LakeFish::leave() {
  m_isCaught = true;
  Motion::scale(object(), Vec3(0), kVanishing).ease(Ease::InBack).onDone(*this, [this] {
    object().setActive(false);
  });
}

bool LakeFish::isAt(Vec3 place, float margin) const {
  if (m_isCaught) return false;
  Vec3 away = place - object().position();
  // An ellipse around the middle: with a reach of 0.5 by 0.2 and a margin of 0.1, a place 0.3
  // along and 0.15 up gives 0.5 and 0.5, and 0.25 + 0.25 is a hit.
  float x = away.z / (m_reach.x + margin), y = away.y / (m_reach.y + margin);
  return x * x + y * y <= 1;
}
