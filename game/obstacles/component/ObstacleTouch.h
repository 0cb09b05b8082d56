// What happens when the hero touches an obstacle: it is knocked away, he jumps, he rides on it. The table in the .cpp file
// says what each kind does at once, and what it does in the frames after.
#pragma once

#include "engine/base/Ref.h"
#include "engine/math/Math.h"

class ObstacleComponent;
class PlayerControl;

class ObstacleTouch {
 public:
  explicit ObstacleTouch(ObstacleComponent& obstacle) : m_obstacle(obstacle) {}

  void Deserialize();
  void Init() { m_triggerEndTime = 0; }
  void GetObstacle(PlayerControl& hero);
  void Update();               // in each frame since the obstacle was activated
  bool IsKnockedAway() const;  // then it does not follow its path

  bool IsAtOrigin(Vec3 ahead) const;  // he has come to the part on which he rides
  bool MayRide() const;
  void LetPass();  // he has come there, but may not ride now
  void BeginRide();
  void EndAutoMove();

 private:
  struct Outcome;
  static const Outcome kOutcomes[];
  const Outcome& outcome() const;

  template <int type>
  void Report();
  template <int type>
  void ReportOnce();
  void Replace();
  void KnockAway();
  void Jump();
  void Arm();

  void WaitForTap();
  void FlyFromTap();
  void FlyFromHero();
  void Collect();
  void ShowPickups();

  bool IsTapped() const;
  void PlayTriggerClip();
  void Leave();
  void PlaceJump();
  void DropHero();

  ObstacleComponent& m_obstacle;
  Ref<PlayerControl> m_playerCtrl;  // who touched it last
  float m_triggerEndTime = 0;       // seconds of flight
  float m_road = 0;                 // its height where he got on
  float m_stepUp = 0;               // from the road onto what carries him
};
