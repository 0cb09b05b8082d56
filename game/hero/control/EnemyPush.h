// An enemy that runs into the hero takes him along, until it lets go with a last hit. Only one can do so at a time.
#pragma once

#include "engine/base/Ref.h"
#include "engine/math/Math.h"

class Enemy;
class Object;
class PlayerControl;
enum class HurtType;

class EnemyPush {
 public:
  explicit EnemyPush(PlayerControl& hero) : m_hero(hero) {}

  void begin(Enemy& enemy, const Ref<Object>& pushPoint, float range);
  void end(Enemy& enemy, HurtType type, float damage);  // without damage the hero is only set free
  void update();
  bool isPinned() const { return m_state == State::Pinned; }

 private:
  enum class State { None, Armed, Pinned };
  Vec3 point() const;
  float distanceBefore(Vec3 point) const;  // of the hero; negative behind it
  void pin();
  void release();
  void letGo();

  PlayerControl& m_hero;
  State m_state = State::None;
  Ref<Enemy> m_enemy;
  Ref<Object> m_pushPoint;
  float m_offset = 0;  // for a hero who stands behind the point: he is met where he is
};
