// What the reactions to a blow have in common: the enemy flies in an arc, falls to the ground, waits for the end of its clip,
// and then goes on or rolls away. While the hero pulls it, it does nothing of its own.
#pragma once

#include "game/enemies/actions/EnemyAction.h"
#include "game/enemies/actions/MotionTime.h"

class KnockAction : public EnemyClipAction {
 public:
  static const ActionClass description;
  void onFrame() override;

 protected:
  static constexpr float kUsualGravity = 20;  // where a blow does not say how fast it falls

  void begin();  // to be called when the action is entered, before the motion is planned
  bool isPulledIn() const;
  // Upward from where it is to `height`, and down to the ground. Answers the seconds until it has got there from its highest
  // point, and plans the motion.
  void throwUp(float height, float gravity);
  void rise(float seconds);  // a step of that arc
  void land();
  void move(Vec3 by) { owner().translate(by); }

  virtual void fly(float seconds) = 0;  // a step of the motion, before it is over

  Bound<float> curHeight, height;
  Bound<Vec3> forward;  // becomes the direction in which the blow has thrown it
  Bound<bool> isAbsorb, isRoll;
  bool checkAnimPlaying = true;
  GraphEvent rollEvent;

  MotionTime m_time;
  Vec3 m_direction{0};
  float m_gravity = kUsualGravity;

 private:
  void fall(float seconds);
  void end();

  float m_rise = 0;  // speed upward
  bool m_isFalling = false;
  bool m_isRolling = false;
};
