// Moves something along a Bézier curve at a steady speed.
//
//   bezier->Init(BezierUtil::Space::Self);
//   object().setLocalPosition(bezier->GetPointAtDistance(seconds));
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class BezierUtil;

// The settings of a curve, to be given to another one.
struct BezierData {
  std::vector<Ref<Object>> points;
  std::vector<Vec3> points_pos;
  int lineCount = 50;
  float duration = 0;

  void TransformBezierUtil(BezierUtil& bezier) const;
};

class BezierUtil final : public Component {
 public:
  static const Class description;
  enum class Space { World, Self };
  using OnBezierFinished = std::function<void(BezierUtil&)>;

  std::vector<Ref<Object>> points;  // marks in the template; they go when the curve is created
  std::vector<Vec3> points_pos;     // where they were
  int lineCount = 50;               // into how many points the curve is divided
  float duration = 0;               // seconds for the whole curve

  void Init(Space space);
  Vec3 GetPointAtTime(Space space, float t) const;  // t from 0 to 1
  Vec3 GetPointAtDistance(float time);              // after so many seconds
  Vec3 EndPoint() const { return position.at(position.size() - 1); }
  void OnFinished(OnBezierFinished evt) { onFinished = std::move(evt); }  // once, at its end

  BezierData Clone() const { return {points, points_pos, lineCount, duration}; }
  std::vector<Vec3> TransformPosition(Vec3 pos, const Quat& rot) const;  // the curve at another place
  static int Factorial(int n);                                           // 1 below 1

  void onCreated() override;

 private:
  std::vector<float> distance;  // from each point of the curve to the one before it
  std::vector<Vec3> position;
  float totalDistance = 0;
  OnBezierFinished onFinished;
};
