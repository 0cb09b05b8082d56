// A path on which an enemy enters, in straight lines or along a curve. It stands where the enemy is made. The enemy starts at
// the first node, and the last point of the path is the place where it was made.
//
//   path->InitStraight(enemy, finished, changed);
//   path->OnStraightUpdate();   // in each frame
#pragma once

#include "engine/base/Callback.h"
#include "engine/scene/Component.h"
#include "leveldata/records/ObstacleMotionData.h"

class SplineObstacleInterpolator;

class ObstacleMoveComponent : public Component {
 public:
  static const Class description;

  ObstacleMoveComponentData data;  // the nodes, and how to follow them

  void Deserialize(const ObstacleMoveComponentData& record) { data = record; }
  const ObstacleMoveComponentData& Serialize() const { return data; }

  // `changed` is called at each corner, and whenever a curve begins again or turns back.
  void InitStraight(Object& target, Callback<> finished, Callback<> changed);
  void OnStraightUpdate();
  void InitSplineCurve(Object& target, Callback<> finished, Callback<> changed);
  void OnSplineCurveUpdate();
  Vec3 GetStartPosition(Object& target) const;  // it also turns the target to where it will go

 private:
  bool Begin(Object& target, Callback<> finished, Callback<> changed);
  bool Refuse(const char* problem, const Callback<>& finished);
  bool EndPass();
  void StartLeg();
  void Finish();

  Ref<Object> m_target;  // none while nobody is on the path
  Callback<> m_finished, m_changed;
  std::vector<Vec3> m_points;
  bool m_toEnd = true;  // not on the way back
  int m_passes = 0;

  int m_at = 0;  // the corner that it has left

  Ref<SplineObstacleInterpolator> m_curve;
  float m_time = 0, m_duration = 0;  // on the curve
};
