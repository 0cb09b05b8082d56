// Shakes its object while it is shown: once, or every few seconds.
#pragma once

#include "engine/animation/Motion.h"
#include "engine/scene/Class.h"
#include "engine/scene/Signal.h"

class TweenShake : public Component {
 public:
  static const Class description;

  float delay, duration;
  Vec3 strength;  // the farthest that it moves on each axis
  int vibrato;    // number of swings
  float randomess = 90;
  float cycleTime = 4;  // seconds from the start of one delay to the start of the next
  bool oneTime = false;

  void onEnabled() override;

 protected:
  TweenShake(float delay, float duration, Vec3 strength, int vibrato)
      : delay(delay), duration(duration), strength(strength), vibrato(vibrato) {}
  virtual void rest() = 0;
  virtual Motion shake() = 0;

 private:
  Routine play();

  RoutineSlot m_play;
  Motion m_motion;
};

// In these three, a rest value of zero, or no rotation, means the one that the object has in the layout.
class TweenShakePosition : public TweenShake {
 public:
  static const Class description;
  TweenShakePosition() : TweenShake(0.2f, 0.3f, {15, 15, 0}, 50) {}
  Vec3 position{0};
  void onCreated() override;

 private:
  void rest() override;
  Motion shake() override;
};

class TweenShakeRotation : public TweenShake {
 public:
  static const Class description;
  TweenShakeRotation() : TweenShake(0.2f, 0.3f, {0, 0, 45}, 50) {}
  Quat rotation = Quat::none();
  void onCreated() override;

 private:
  void rest() override;
  Motion shake() override;
};

class TweenShakeScale : public TweenShake {
 public:
  static const Class description;
  TweenShakeScale() : TweenShake(0.3f, 1.5f, Vec3(0.5f), 7) {}
  Vec3 m_vec3Scale{0};
  Signal<> m_event;  // after each shake
  void onCreated() override;

 private:
  void rest() override;
  Motion shake() override;
};
