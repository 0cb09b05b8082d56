/*
 * Cuts a Bézier curve into straight pieces and walks along them by length, which keeps the speed
 * even where equal steps of the curve's parameter would not. onCreated turns the marks into stored
 * positions, Init builds the table of points and lengths from them, and GetPointAtDistance reads
 * that table. Without Init there is no point to return and it throws.
 */
#include "game/run/paths/BezierUtil.h"

#include "core/toolkit/Curves.h"
#include "engine/scene/Class.h"
#include "engine/scene/EditedScene.h"

const Class BezierUtil::description =
    Class::of<BezierUtil>("BezierUtil").FIELDS(BezierUtil, points, lineCount, duration);

void BezierData::TransformBezierUtil(BezierUtil& bezier) const {
  bezier.points = points;
  bezier.points_pos = points_pos;
  bezier.lineCount = lineCount;
  bezier.duration = duration;
  // This must come last, as it samples the curve from the values set above.
  bezier.Init(BezierUtil::Space::Self);
}

void BezierUtil::onCreated() {
  if (points.empty() || EditedScene::isOn()) return;  // there the marks can be seen and moved
  points_pos.clear();
  for (Ref<Object>& point : points) {
    points_pos.push_back(point->localPosition());
    point->destroy();
    point = nullptr;
  }
}

void BezierUtil::Init(Space space) {
  position = {GetPointAtTime(space, 0)};
  distance = {0};
  totalDistance = 0;
  for (int i = 1; i < lineCount; ++i) {
    // With 50 points i / 49 ends at exactly 1, so the last sample is the end of the curve.
    position.push_back(GetPointAtTime(space, float(i) / float(lineCount - 1)));
    distance.push_back(length(position[i] - position[i - 1]));
    totalDistance += distance[i];
  }
}

Vec3 BezierUtil::GetPointAtTime(Space space, float t) const {
  // Self uses the stored positions; World reads the marks where they stand, so they must still
  // exist.
  if (space == Space::Self) return Curves::onBezier(points_pos, t);
  std::vector<Vec3> marks;
  for (const Ref<Object>& point : points) marks.push_back(point->position());
  return Curves::onBezier(marks, t);
}

Vec3 BezierUtil::GetPointAtDistance(float time) {
  float way = duration > 0 ? totalDistance * time / duration : totalDistance;
  if (way <= 0) return position.at(0);
  if (way >= totalDistance) {
    // The callback is taken out before it is called, so it runs once and can itself register the
    // next one.
    if (auto finished = std::exchange(onFinished, {})) finished(*this);
    return EndPoint();
  }
  std::size_t next = 1;
  float passed = distance[next];
  while (passed < way && next + 1 < distance.size()) passed += distance[++next];
  // With pieces of 3 and 4 and a way of 5, passed reaches 7 at the third point; going back 2 from
  // there gives the middle of the second piece.
  return position[next] - normalized(position[next] - position[next - 1]) * (passed - way);
}

int BezierUtil::Factorial(int n) {
  unsigned product = 1;  // which may run over
  // Unsigned, because overflow is then defined: it wraps around, while in an int it would be
  // undefined.
  for (int factor = 2; factor <= n; ++factor) product *= unsigned(factor);
  return int(product);
}

std::vector<Vec3> BezierUtil::TransformPosition(Vec3 pos, const Quat& rot) const {
  std::vector<Vec3> moved;
  for (Vec3 point : position) moved.push_back(rot * point + pos);
  return moved;
}
