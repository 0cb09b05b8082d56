#include "game/run/paths/SplineObstacleInterpolator.h"

#include "engine/scene/Class.h"

const Class SplineObstacleInterpolator::description =
    Class::of<SplineObstacleInterpolator>("SplineObstacleInterpolator");

namespace {

constexpr const char* kOpen = "Reset";  // the state in which the path takes points

constexpr double kTooSmallToDivide = 0.0001, kSameDirection = 0.00001;

// Speeds up until k1 and slows down from k2 on.
float ease(float t, float k1, float k2) {
  if (t >= 1) return 1;
  float rise = 2 * k1 / kPi, fall = 1 - k2;
  float total = rise + k2 - k1 + 2 * fall / kPi;
  float way = rise + t - k1;
  if (t < k1)
    way = k1 * (2 / kPi) * (std::sin(t / k1 * kPi / 2 - kPi / 2) + 1);
  else if (t >= k2)
    way = rise + k2 - k1 + fall * (2 / kPi) * std::sin((t - k2) / fall * kPi / 2);
  return way / total;
}

Quat sum(const Quat& a, float shareA, const Quat& b, float shareB) {
  return {shareA * a.x + shareB * b.x, shareA * a.y + shareB * b.y, shareA * a.z + shareB * b.z,
          shareA * a.w + shareB * b.w};
}

Quat conjugate(const Quat& q) {
  return {-q.x, -q.y, -q.z, q.w};
}

Quat logarithm(const Quat& q) {
  float angle = std::abs(q.w) < 1 ? std::acos(q.w) : 0;
  float sine = std::sin(angle);
  float share = std::abs(sine) > kTooSmallToDivide ? angle / sine : 1;
  return {q.x * share, q.y * share, q.z * share, 0};
}

Quat exponential(const Quat& q) {
  float angle = length(Vec3(q.x, q.y, q.z));
  float sine = std::sin(angle);
  float share = std::abs(sine) > kTooSmallToDivide ? sine / angle : 1;
  return {q.x * share, q.y * share, q.z * share, std::cos(angle)};
}

// Unlike `slerp`, it takes the way that the signs of the two rotations say, even if that is the longer one.
Quat turn(const Quat& from, const Quat& to, float t) {
  float cosine = dot(from, to);
  if (1 + cosine <= kSameDirection) {
    Quat across{-from.y, from.x, -from.w, from.z};
    Quat turned = sum(from, std::sin((1 - t) * kPi / 2), across, std::sin(t * kPi / 2));
    return {turned.x, turned.y, turned.z, from.z};
  }
  if (1 - cosine <= kSameDirection) return sum(from, 1 - t, to, t);
  float angle = std::acos(cosine), sine = std::sin(angle);
  return sum(from, std::sin((1 - t) * angle) / sine, to, std::sin(t * angle) / sine);
}

// Where the rotation heads for as it passes `at`.
Quat tangent(const Quat& before, const Quat& at, const Quat& after) {
  Quat back = conjugate(at);
  return at * exponential(sum(logarithm(back * before), -0.25f, logarithm(back * after), -0.25f));
}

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
  mNodes.push_back({pos, quat, timeInSeconds, easeInOut});
}

void SplineObstacleInterpolator::SetExplicitMode() {
  require(kOpen, "Cannot change mode after start");
  mEndPointsMode = ObstacleEndPointsMode::EXPLICIT;
}

void SplineObstacleInterpolator::SetAutoCloseMode(float joiningPointTime) {
  require(kOpen, "Cannot change mode after start");
  if (mNodes.size() < 2) throw std::logic_error("Invalid number of points");
  mEndPointsMode = ObstacleEndPointsMode::AUTOCLOSED;
  SplineNode first = mNodes.front(), joint = first;
  joint.Time = joiningPointTime;
  Vec3 toSecond = mNodes[1].Point - first.Point, toLast = mNodes.back().Point - first.Point;
  SplineNode before = first, behind = joint;
  before.Point += normalized(toLast) * length(toSecond);
  behind.Point += normalized(toSecond) * length(toLast);
  mNodes.insert(mNodes.begin(), before);
  mNodes.insert(mNodes.end(), {joint, behind});
}

void SplineObstacleInterpolator::StartInterpolation(bool bRotations, ObstacleWrapMode mode) {
  require(kOpen, "First reset, add points and then call here");
  bool isExplicit = mEndPointsMode == ObstacleEndPointsMode::EXPLICIT;
  if (mNodes.size() < (isExplicit ? 4u : 2u)) throw std::logic_error("Invalid number of points");
  mRotations = bRotations;
  mState = mode == ObstacleWrapMode::LOOP ? "Loop" : "Once";
  if (mRotations) prepareRotations();
  if (mEndPointsMode != ObstacleEndPointsMode::AUTO) return;
  mNodes.insert(mNodes.begin(), SplineNode(mNodes.front()));
  mNodes.push_back(SplineNode(mNodes.back()));
}

// Two quaternions stand for each rotation. Neighbours get those between which the way is short.
void SplineObstacleInterpolator::prepareRotations() {
  for (std::size_t i = 1; i < mNodes.size(); ++i)
    if (Quat& q = mNodes[i].Rot; dot(q, mNodes[i - 1].Rot) < 0) q = {-q.x, -q.y, -q.z, -q.w};
}

SplineObstacleInterpolator::Place SplineObstacleInterpolator::placeAt(float time) const {
  std::size_t last = mNodes.size() - 2;
  if (time >= mNodes[last].Time) return {last, 0};
  std::size_t node = 1;
  while (node + 1 < last && mNodes[node + 1].Time <= time) ++node;
  const SplineNode &from = mNodes[node], &to = mNodes[node + 1];
  if (time <= from.Time) return {node, 0};
  return {node, ease((time - from.Time) / (to.Time - from.Time), from.EaseIO.x, from.EaseIO.y)};
}

Vec3 SplineObstacleInterpolator::GetHermiteAtTime(float timeParam) const {
  if (!hasPath()) return object().position();
  auto [node, t] = placeAt(timeParam);
  Vec3 from = mNodes[node].Point;
  if (t == 0) return from;
  Vec3 to = mNodes[node + 1].Point;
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
  Quat heading = turn(tangent(before, from, to), tangent(from, to, after), t);
  return turn(turn(from, to, t), heading, 2 * t * (1 - t));
}
