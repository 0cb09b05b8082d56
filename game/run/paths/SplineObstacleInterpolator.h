// A smooth path through points with times. Whoever uses it keeps the time and asks where on the path that is.
//
//   path->Reset();
//   path->AddPoint(from, Quat::none(), 0);
//   path->AddPoint(to, Quat::none(), 2);
//   path->StartInterpolation(false, ObstacleWrapMode::ONCE);
//   Vec3 halfway = path->GetHermiteAtTime(1);
//
// What is called out of this order throws.
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Component.h"

enum class ObstacleEndPointsMode { AUTO, AUTOCLOSED, EXPLICIT };
enum class ObstacleWrapMode { ONCE, LOOP };

class SplineObstacleInterpolator final : public Component {
 public:
  static const Class description;

  void Reset();
  // `easeInOut`: where on the way to the next point it has its full speed, and where it begins to slow down.
  void AddPoint(Vec3 pos, const Quat& quat, float timeInSeconds, Vec2 easeInOut = {0, 1});
  void SetAutoCloseMode(float joiningPointTime);  // the path ends where it begins
  void SetExplicitMode();  // the first and the last point only give the path its direction
  void StartInterpolation(bool bRotations, ObstacleWrapMode mode);

  // Before the first point the answer is the first one, after the last the last. Without a path it is the object's own
  // pose, so whoever follows it stands still.
  Vec3 GetHermiteAtTime(float timeParam) const;
  Quat GetQuaternionAtTime(float timeParam) const;

 private:
  struct SplineNode {
    Vec3 Point{0};
    Quat Rot;
    float Time = 0;
    Vec2 EaseIO{0, 1};
  };
  struct Place {
    std::size_t node;  // the one before it
    float share;       // of the way to the next one
  };

  bool hasPath() const { return mState == "Once" || mState == "Loop"; }
  void require(std::string_view state, const char* complaint) const;
  void prepareRotations();
  Place placeAt(float time) const;

  ObstacleEndPointsMode mEndPointsMode = ObstacleEndPointsMode::AUTO;
  std::vector<SplineNode> mNodes;  // once it is started, with one more before the path and one behind it
  std::string mState;
  bool mRotations = false;
};
