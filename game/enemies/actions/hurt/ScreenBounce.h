// What the flights between the sides of the screen have in common.
#pragma once

#include "game/enemies/actions/EnemyAction.h"

class ScreenBounce : public EnemyClipAction {
 public:
  static const ActionClass description;
  void onEnter() override;

 protected:
  virtual void begin(bool isToTheLeft) = 0;  // the enemy flies where the hero looks

  float left() const;  // they keep its size away from the sides
  float right() const;
  float top() const;

  // Moves it to a point. Where that would be below the ground, it lands on its way along `direction`.
  void flyTo(Vec3 point, Vec3 direction);

  Bound<float> curHeight;

 private:
  Bound<float> leftSide, rightSide, upSide;
};

// How far back along `direction` a point is that lies too far out by `excess` along `axis`. 0 when it moves along the wall.
float wayBack(float excess, Vec3 direction, Vec3 axis);
