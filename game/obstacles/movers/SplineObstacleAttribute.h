// Follows a smooth path through points, once or for ever.
#pragma once

#include "engine/base/Record.h"
#include "game/obstacles/movers/ObstacleMover.h"

class SplineObstacleInterpolator;

class SplineObstacleAttribute final : public ObstacleMover {
 public:
  float Duration = 10;  // seconds for the whole path at speed 1

  void Deserialize(const ObstacleComponentFieldInfo& info, Object& owner) override;
  void Deserialize(const ObstacleContainerFieldInfo& info, Object& owner) override;
  void Reset() override;
  void Update() override;

  // Where the path is at a time, or at a share of the whole way. Only after `Reset`.
  Vec3 getPointAtTime(float time) const;
  Vec3 getPoint(float percent) const { return getPointAtTime(Duration * percent); }
  Quat getQuaternion(float percent) const;

  static const Record description;  // what a template sets

 private:
  template <class Info>
  void ReadPath(const Info& info);
  void BuildPath();
  void Place(float time);

  std::vector<Vec3> m_points;  // relative to the owner, like their rotations
  std::vector<Quat> m_rotations;
  float m_speed = 1;
  bool m_isLoop = false, m_isClosed = true;  // the end of a closed path is its first point
  Ref<SplineObstacleInterpolator> m_path;    // none without a path
  float m_time = 0;                          // on the path
};
