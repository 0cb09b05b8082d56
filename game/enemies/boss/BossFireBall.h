// A ball of fire that falls from the sky. A mark on the ground tells the player where.
#pragma once

#include "engine/base/Callback.h"
#include "game/enemies/bullets/FallingProjectile.h"

class BossFireBall final : public FallingProjectile {
 public:
  static const Class description;
  using RemoveBossFireBall = Callback<Ref<Object>>;

  float delay = 0;  // seconds until the ball is shown

  void Init(float height, int damage, const RemoveBossFireBall& removeFireBallEvt);
  void DestroySelf();

  void onFrame() override;

 protected:
  void land() override;
  void leave() override { DestroySelf(); }

 private:
  void drop();

  float m_height = 0, m_curDelay = 0;
  bool m_isFalling = false;
  RemoveBossFireBall m_removeFireBallEvt;
};
