// What a hit does to the hero, how he dies, and how he comes back to life.
#pragma once

#include "engine/base/Routine.h"
#include "game/hero/camera/CameraFlight.h"

class PlayerControl;
enum class HurtType;

class HeroLife {
 public:
  explicit HeroLife(PlayerControl& hero) : m_hero(hero) {}

  bool hurt(const Object& sender, HurtType type, float damage);  // false: the hit did not count
  void die();
  void update();  // in each frame in which the run is on, or the hero dies
  void fail();    // the player does not go on
  void revive();
  bool isUp() const { return !m_isDying && !m_isReviving; }

 private:
  int lossBy(float damage) const;
  void react(const Object& sender, HurtType type);
  Routine fall(Ref<PlayerControl> hero);  // when he is on the ground again
  void fly();
  void offerToGoOn();
  void showFoes(bool show);
  void comeBack();

  PlayerControl& m_hero;
  CameraFlight m_flight;
  float m_fieldOfView = 0;  // when he died
  bool m_isDying = false;
  bool m_isReviving = false, m_hasClip = false, m_hasThrownFoes = false;
};
