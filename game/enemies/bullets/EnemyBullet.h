// What an enemy shoots at the hero, or at the person whom he protects. It flies in an arc and bursts where it lands, or
// straight along the road until it meets somebody.
#pragma once

#include "engine/base/Names.h"
#include "game/enemies/actions/MotionTime.h"
#include "game/enemies/bullets/Projectile.h"

class EnemyBullet : public Projectile {
 public:
  static const Class description;

  enum class TypeBullet { 抛物线, 直线 };  // an arc, a straight line

  TypeBullet m_type = TypeBullet::抛物线;
  float bombDis = 0;                     // whom it harms, by their distance along the road
  float height = 0, gravity = 0;         // of an arc: its highest point above the target
  float startSpeed = 0, accelerate = 0;  // of a straight line
  float totalTime = 0;                   // of a straight line: seconds after which it vanishes

  void Init(Vec3 targetPos, int damage);

  void onFrame() override;

 protected:
  void leave() override;

 private:
  void aimArc(Vec3 target);
  void flyArc(float seconds);
  void flyStraight(float seconds);
  bool harmHero();
  bool harmProtected();

  int m_damage = 0;
  MotionTime m_time;
  float m_rise = 0;                     // speed upward
  float m_speed = 0, m_accelerate = 0;  // along the road
};
const Names& names(EnemyBullet::TypeBullet);
