/*
 * Computes where a thrown thing is at each moment, as a chain of parabolas. The constructor makes
 * the first `Arc`; `advance` moves along it and, at its end, lets `bounce` replace it with the
 * next, until no heights are left.
 */
#include "game/pickups/DropPath.h"

#include "game/hero/control/PlayerControl.h"

namespace {

constexpr float kBesideHero = 0.5f;  // from the hero's lane toward the camera, so that he does not hide it

}  // namespace

DropPath::DropPath(Vec3 from, Vec3 target, const Throw& how) : m_bounces(how.bounces) {
  // Only x is replaced; the height and the distance along the road stay as the caller gave them.
  target.x = PlayerControl::instance->trans->position().x + kBesideHero;
  m_way = (target.z - from.z) * how.firstBounce;
  m_arc = Arc::over(from, target, how.height, how.gravity);
}

Vec3 DropPath::advance(float seconds) {
  m_time += seconds;
  Vec3 place = m_arc.at(m_time);
  // The place was read before this, so the frame of a landing returns the exact landing point.
  // Time beyond the landing is dropped, as `bounce` starts again from 0.
  if (m_time >= m_arc.duration) bounce();
  return place;
}

void DropPath::bounce() {
  m_hasLanded = true;
  // Leaving `m_time` past the duration here is what makes `isOver` true.
  if (m_bounces.empty()) return;
  m_time = 0;
  // Each bounce starts where the last arc ended. After a throw of 4 along z with a `firstBounce`
  // of 0.5, the bounces go 2, 1 and 0.5 further.
  m_arc = Arc::over(m_arc.to, m_arc.to + kForward * m_way, m_bounces.front(), m_arc.gravity);
  m_bounces = m_bounces.subspan(1);
  m_way /= 2;
}

DropPath::Arc DropPath::Arc::over(Vec3 from, Vec3 to, float height, float gravity) {
  // With height 5, gravity 10 and a start 3.2 above the target, `rise` is 1.8 and `speed` 6. It
  // climbs for 0.6 s and falls for 1 s, so `duration` is 1.6. A start higher than `height` gives
  // no rise, only a fall.
  float drop = from.y - to.y, rise = std::max(height - drop, 0.0f);
  float speed = std::sqrt(2 * gravity * rise);
  float duration = std::sqrt(2 * rise / gravity) + std::sqrt(2 * std::max(height, drop) / gravity);
  // Zero gravity gives no finite duration. It becomes 0, and `at` then returns the target at once,
  // before it would divide by the duration.
  return {from, to, gravity, speed, isFinite(duration) ? duration : 0};
}

Vec3 DropPath::Arc::at(float time) const {
  if (time >= duration) return to;
  Vec3 point = blend(from, to, time / duration);
  point.y = from.y + speed * time - gravity * time * time / 2;
  return point;
}
