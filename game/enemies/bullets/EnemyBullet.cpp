/*
 * Flies a bullet along the road and harms the hero or the protected person within bombDis. Init
 * must follow each shot: it resets the clock and speeds, picks arc or straight flight and enters
 * the bullet in EnemyManager. onFrame then moves it until it hits or its time is over, and leave()
 * takes it off that list again.
 */
#include "game/enemies/bullets/EnemyBullet.h"

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/hero/control/PlayerControl.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/control/Master.h"

const Class EnemyBullet::description =
    Class::of<EnemyBullet, Projectile>("EnemyBullet")
        .FIELDS(EnemyBullet, m_type, bombDis, height, gravity, startSpeed, accelerate, totalTime);

const Names& names(EnemyBullet::TypeBullet) {
  using enum EnemyBullet::TypeBullet;
  static const Names table({{"抛物线", 抛物线}, {"直线", 直线}});
  return table;
}

void EnemyBullet::Init(Vec3 targetPos, int damage) {
  m_damage = damage;
  m_time = {totalTime};
  fly();
  if (m_type == TypeBullet::抛物线) {
    aimArc(targetPos);
  } else {
    // Only the side on which the target lies counts here; a straight bullet keeps its height. A
    // target at the same z sends it backward.
    float direction = targetPos.z > object().position().z ? 1 : -1;
    m_speed = direction * startSpeed;
    m_accelerate = direction * accelerate;
  }
  EnemyManager::instance->AddEnemyBullet(this);
}

// It rises to its highest point above the target, or only falls when it starts from higher up. On its way along the road
// it slows down, and lands near the target.
void EnemyBullet::aimArc(Vec3 target) {
  Vec3 from = object().position();
  float above = from.y - target.y, way = target.z - from.z;
  // With height 8, a start 6 above the target and gravity 4, it climbs 2 and falls 8. That gives a
  // rise of 4 and a time of 1 + 2 = 3 seconds.
  float climb = std::max(0.0f, height - above), fall = climb > 0 ? height : above;
  m_rise = std::sqrt(2 * gravity * climb);
  m_time.total = std::sqrt(2 * climb / gravity) + std::sqrt(2 * fall / gravity);
  // Zero gravity makes the time infinite or not a number, and a time of zero would divide by zero
  // below.
  if (!std::isfinite(m_time.total) || m_time.total <= 0) {
    m_time.total = m_speed = m_accelerate = 0;  // it bursts where it is
    return;
  }
  // For a way of 8 in 4 seconds the slowdown is 1 and the speed 4: 4 * 4 - 16 / 2 = 8, and it
  // arrives at rest. In 1 second they are 4 and 8, which covers 6 of the 8.
  float slowdown = std::sqrt(2 * std::abs(way)) / m_time.total;
  m_speed = std::copysign(std::sqrt(2 * std::abs(way) * slowdown), way);
  m_accelerate = -std::copysign(slowdown, way);
}

void EnemyBullet::onFrame() {
  GameState state = Master::GameState();
  // After the hit the object lives on while its burst is shown; without this test it would hit
  // again in each of those frames. Bullets under way go on when the level is complete.
  if (hasHit() || (state != GameState::Running && state != GameState::LevelComplete)) return;
  m_type == TypeBullet::抛物线 ? flyArc(Clock::delta()) : flyStraight(Clock::delta());
}

void EnemyBullet::flyArc(float seconds) {
  if (!m_time.isOver()) {
    float step = m_time.step(seconds);
    // The way is worked out from the speeds before this step, and they change afterwards. With
    // constant acceleration this is exact, so the arc does not depend on the frame rate.
    object().translate(
        {0, step * m_rise - gravity / 2 * step * step, step * m_speed + m_accelerate / 2 * step * step});
    m_rise -= step * gravity;
    m_speed += step * m_accelerate;
  }
  // Asked again after the move, so that it bursts in the frame in which its time runs out.
  if (!m_time.isOver()) return;
  hit();
  harmHero();
  harmProtected();
}

void EnemyBullet::flyStraight(float seconds) {
  // Out of time without meeting anyone: it goes without a burst.
  if (m_time.isOver()) return leave();
  float step = m_time.step(seconds);
  object().translate({0, 0, step * m_speed + m_accelerate / 2 * step * step});
  m_speed += step * m_accelerate;
  // Both are called before the results are joined; a direct || would spare the protected person
  // whenever the hero is met.
  bool hasMetHero = harmHero(), hasMetProtected = harmProtected();
  if (hasMetHero || hasMetProtected) hit();
}

bool EnemyBullet::harmHero() {
  float way = PlayerControl::instance->trans->position().z - object().position().z;
  // Height and sideways distance do not count, and exactly bombDis still harms.
  if (std::abs(way) > bombDis) return false;
  PlayerControl::instance->OnHurt(object(), HurtType::普通受伤, float(m_damage));
  return true;
}

bool EnemyBullet::harmProtected() {
  const auto& level = LevelModelManager::instance;
  if (!level || !level->protectTrans || !level->protectTrans->isActive()) return false;
  if (std::abs(level->protectTrans->position().z - object().position().z) > bombDis) return false;
  level->OnProtectedNpcHurt(m_damage);
  return true;
}

void EnemyBullet::leave() {
  // It leaves the manager's list first, because the base class then gives the object back or
  // destroys it.
  EnemyManager::instance->RemoveEnemyBullet(this);
  Projectile::leave();
}
