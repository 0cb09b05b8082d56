/*
 * Leads a smooth curve through timed points and answers where it is, and how it is turned, at a
 * given time. mState guards the order: Reset opens the list, StartInterpolation closes it, and
 * only then do the queries use the points. By then there is one helper node before the path and
 * one behind it, whatever the mode, so the queries can look at the neighbours of each piece
 * without testing for the ends.
 */
#include "game/run/paths/SplineObstacleInterpolator.h"

#include "engine/scene/Class.h"
#include "game/run/paths/GoldMathUtils.h"

const Class SplineObstacleInterpolator::description =
    Class::of<SplineObstacleInterpolator>("SplineObstacleInterpolator");

namespace {

constexpr const char* kOpen = "Reset";  // the state in which the path takes points

}  // namespace

void SplineObstacleInterpolator::require(std::string_view state, const char* complaint) const {
  if (mState != state) throw std::logic_error(complaint);
}

void SplineObstacleInterpolator::Reset() {
  mNodes.clear();
  mState = kOpen;
  mRotations = false;
  mEndPointsMode = ObstacleEndPointsMode::AUTO;
}

void SplineObstacleInterpolator::AddPoint(Vec3 pos, const Quat& quat, float timeInSeconds, Vec2 easeInOut) {
  require(kOpen, "Cannot add points after start");
  // Times have to ascend from point to point, as placeAt searches for the first later one.
  mNodes.push_back({pos, quat, timeInSeconds, easeInOut});
}

void SplineObstacleInterpolator::SetExplicitMode() {
  require(kOpen, "Cannot change mode after start");
  mEndPointsMode = ObstacleEndPointsMode::EXPLICIT;
}

void SplineObstacleInterpolator::SetAutoCloseMode(float joiningPointTime) {
  require(kOpen, "Cannot change mode after start");
  if (mNodes.size() < 2) throw std::logic_error("Invalid number of points");
  // Call this after the last AddPoint, because a point added later would land behind the helper
  // node.
  mEndPointsMode = ObstacleEndPointsMode::AUTOCLOSED;
  SplineNode first = mNodes.front(), joint = first;
  joint.Time = joiningPointTime;
  Vec3 toSecond = mNodes[1].Point - first.Point, toLast = mNodes.back().Point - first.Point;
  SplineNode before = first, behind = joint;
  // Each helper continues the ring past the joint. With the first point at 0, the second at (2, 0,
  // 0) and the last at (0, 0, 5), they are (0, 0, 2) and (5, 0, 0).
  before.Point += normalized(toLast) * length(toSecond);
  behind.Point += normalized(toSecond) * length(toLast);
  mNodes.insert(mNodes.begin(), before);
  mNodes.insert(mNodes.end(), {joint, behind});
}

void SplineObstacleInterpolator::StartInterpolation(bool bRotations, ObstacleWrapMode mode) {
  require(kOpen, "First reset, add points and then call here");
  bool isExplicit = mEndPointsMode == ObstacleEndPointsMode::EXPLICIT;
  // In explicit mode two of the points serve as helpers, so four leave a path of two. The check
  // comes before mState changes, so after a throw points can still be added.
  if (mNodes.size() < (isExplicit ? 4u : 2u)) throw std::logic_error("Invalid number of points");
  mRotations = bRotations;
  mState = mode == ObstacleWrapMode::LOOP ? "Loop" : "Once";
  // This runs before the end nodes are doubled, so that the copies get the same signs as their
  // originals.
  if (mRotations) prepareRotations();
  if (mEndPointsMode != ObstacleEndPointsMode::AUTO) return;
  mNodes.insert(mNodes.begin(), SplineNode(mNodes.front()));
  mNodes.push_back(SplineNode(mNodes.back()));
}

// Two quaternions stand for each rotation. Neighbours get those between which the way is short.
void SplineObstacleInterpolator::prepareRotations() {
  // Going forward compares each rotation with a neighbour that is already settled.
  // GoldMathUtils::Slerp follows the signs and would otherwise turn the long way round.
  for (std::size_t i = 1; i < mNodes.size(); ++i)
    if (Quat& q = mNodes[i].Rot; dot(q, mNodes[i - 1].Rot) < 0) q = {-q.x, -q.y, -q.z, -q.w};
}

SplineObstacleInterpolator::Place SplineObstacleInterpolator::placeAt(float time) const {
  // The last real point, with a helper behind it. A share of 0 makes the queries return a node as
  // it is; otherwise node + 1 is at most this one, and node + 2 still exists.
  std::size_t last = mNodes.size() - 2;
  if (time >= mNodes[last].Time) return {last, 0};
  std::size_t node = 1;
  while (node + 1 < last && mNodes[node + 1].Time <= time) ++node;
  const SplineNode &from = mNodes[node], &to = mNodes[node + 1];
  if (time <= from.Time) return {node, 0};
  // Here to.Time is later than time and from.Time earlier, so the divisor is above zero even if
  // some points share a time.
  return {
      node, GoldMathUtils::Ease((time - from.Time) / (to.Time - from.Time), from.EaseIO.x, from.EaseIO.y)};
}

Vec3 SplineObstacleInterpolator::GetHermiteAtTime(float timeParam) const {
  if (!hasPath()) return object().position();
  auto [node, t] = placeAt(timeParam);
  Vec3 from = mNodes[node].Point;
  if (t == 0) return from;
  Vec3 to = mNodes[node + 1].Point;
  // The direction at a point is half the way between its two neighbours. The pieces on both sides
  // of it compute the same one, so they join without a kink.
  Vec3 leaving = (to - mNodes[node - 1].Point) * 0.5f, arriving = (mNodes[node + 2].Point - from) * 0.5f;
  float t2 = t * t, t3 = t2 * t;
  return (2 * t3 - 3 * t2 + 1) * from + (3 * t2 - 2 * t3) * to + (t3 - 2 * t2 + t) * leaving +
         (t3 - t2) * arriving;
}

Quat SplineObstacleInterpolator::GetQuaternionAtTime(float timeParam) const {
  if (!hasPath()) return object().rotation();
  auto [node, t] = placeAt(timeParam);
  const Quat& from = mNodes[node].Rot;
  if (t == 0) return from;
  const Quat &before = mNodes[node - 1].Rot, &to = mNodes[node + 1].Rot, &after = mNodes[node + 2].Rot;
  // The helper rotation at a node is the same for the piece before it and the one after it, which
  // makes the turn pass smoothly through the node.
  return GoldMathUtils::GetQuatSquad(
      t, from, to, GoldMathUtils::GetSquadIntermediate(before, from, to),
      GoldMathUtils::GetSquadIntermediate(from, to, after));
}
