/*
 * Moves an object along the nodes in its data, by straight legs or on a curve. Either Init sets up
 * through Begin; the update that goes with it then has to run in every frame, and EndPass decides
 * at an end whether to turn, start over or stop. Updates do nothing while m_target is empty. The
 * changed callback tells that the path goes on after a node or an end, finished that it is over or
 * could not start.
 */
#include "game/obstacles/ObstacleMoveComponent.h"

#include "engine/base/Clock.h"
#include "engine/base/Console.h"
#include "engine/scene/Class.h"
#include "game/enemies/figures/Enemy.h"
#include "game/run/paths/SplineObstacleInterpolator.h"
#include "game/run/paths/SplineUtil.h"

const Class ObstacleMoveComponent::description = Class::of<ObstacleMoveComponent>("ObstacleMoveComponent");

namespace {

// A way of (1, 0, 1) has 0.71 of x and is across; (3, 0, 4) has 0.6 and is along.
constexpr float kAcross = 0.7f;  // a way is across the road when its direction has at least this share of x

// Figures look along the road, or across it. To the other side they are mirrored.
void face(Object& figure, Vec3 way) {
  way.y = 0;
  // A way straight up has no direction on the ground, and normalizing it would divide by zero.
  if (way == Vec3(0)) return;
  Vec3 direction = normalized(way), size = glm::abs(figure.localScale());
  bool isAcross = std::abs(direction.x) >= kAcross;
  if (isAcross)
    size.x = -size.x;
  else if (direction.z <= 0)
    size.z = -size.z;
  figure.setRotation(Quat::looking(isAcross ? kRight : kForward));
  figure.setLocalScale(size);
}

}  // namespace

// An enemy that waited for the end of such a path would never fight, and its field would never end.
bool ObstacleMoveComponent::Refuse(const char* problem, const Callback<>& finished) {
  Console::error("{}: {}", path(), problem);
  finished();
  return false;
}

bool ObstacleMoveComponent::Begin(Object& target, Callback<> finished, Callback<> changed) {
  m_target = nullptr;
  if (data.nodesPos.empty()) {
    bool isStraight = data.moveType == ObstacleMoveType::直线移动;
    return Refuse(isStraight ? "直线结点数必须大于0" : "曲线结点数必须大于0", finished);
  }
  // Comes before the nodes, which toWorld reads in the target's present frame.
  if (Ref<Enemy> enemy = target.get<Enemy>()) enemy->ResetTransform();
  m_points.clear();
  for (Vec3 node : data.nodesPos) m_points.push_back(target.toWorld(node));
  // The path ends where the target stood, so even a single node makes a leg.
  m_points.push_back(target.position());
  m_target = target;
  m_finished = std::move(finished);
  m_changed = std::move(changed);
  m_toEnd = true;
  m_passes = 0;
  return true;
}

// At an end of the path. Answers whether it goes on.
bool ObstacleMoveComponent::EndPass() {
  bool isThereAndBack =
      data.moveStyle == ObstacleMoveStyle::PingPongOnce || data.moveStyle == ObstacleMoveStyle::PingPongLoop;
  if (m_toEnd && isThereAndBack) return m_toEnd = false, true;
  bool isOnce =
      data.moveStyle == ObstacleMoveStyle::Once || data.moveStyle == ObstacleMoveStyle::PingPongOnce;
  // For PingPongLoop a pass is there and back. With loopTimer 3 the third pass is the last; 0 does
  // not match, as the count starts at 1.
  if (isOnce || ++m_passes == data.loopTimer) return false;
  m_toEnd = true;
  return true;
}

// --- straight lines

void ObstacleMoveComponent::InitStraight(Object& target, Callback<> finished, Callback<> changed) {
  if (!Begin(target, std::move(finished), std::move(changed))) return;
  if (data.close) m_points.push_back(m_points.front());
  m_at = 0;
  target.setPosition(m_points[0]);
  StartLeg();
}

void ObstacleMoveComponent::StartLeg() {
  if (data.isLineDir) face(*m_target, m_points[m_at + (m_toEnd ? 1 : -1)] - m_points[m_at]);
}

void ObstacleMoveComponent::OnStraightUpdate() {
  if (!m_target) return;
  int next = m_at + (m_toEnd ? 1 : -1);
  Vec3 direction = normalized(m_points[next] - m_points[m_at]);
  m_target->translate(direction * data.speed * Clock::delta());
  // The node still lies ahead while this is positive. With the node at 5 and the target at 5.2 it
  // is -0.2, and the target is set back onto the node.
  if (dot(direction, m_points[next] - m_target->position()) > 0) return;

  m_target->setPosition(m_points[next]);
  m_at = next;
  int last = int(m_points.size()) - 1;
  if (m_at == (m_toEnd ? last : 0)) {
    if (!EndPass()) return Finish();
    // A new pass starts from the first point; on the way back m_at stays at the last.
    if (m_toEnd) m_at = 0;
    m_target->setPosition(m_points[m_at]);
  }
  m_changed();
  // The callback may have begun another path that was refused, which leaves no target.
  if (m_target) StartLeg();
}

void ObstacleMoveComponent::Finish() {
  Ref<Object> target = std::exchange(m_target, nullptr);
  if (data.isLineDir) {
    Vec3 size = target->localScale();
    target->setLocalRotation(Quat::none());
    target->setLocalScale({std::abs(size.x), size.y, size.z});
  }
  m_finished();
}

// --- curves

void ObstacleMoveComponent::InitSplineCurve(Object& target, Callback<> finished, Callback<> changed) {
  if (!Begin(target, std::move(finished), std::move(changed))) return;
  float length = SplineUtil::PathLength(m_points, data.close);
  // A speed of 0 would divide by zero below. Begin has already moved the callback, so m_finished
  // is the one to call.
  if (length <= 0 || data.speed <= 0) {
    m_target = nullptr;
    Refuse("曲线没有长度或速度", m_finished);
    return;
  }
  m_duration = length / data.speed;
  m_time = 0;
  m_curve = object().getOrAdd<SplineObstacleInterpolator>();
  m_curve->Reset();
  std::vector<Vec3> passed;
  for (Vec3 point : m_points) {
    passed.push_back(point);
    // A point gets the time at which steady speed reaches it: 4 units along at speed 2 is 2
    // seconds.
    m_curve->AddPoint(point, Quat::none(), SplineUtil::PathLength(passed, false) / data.speed);
  }
  if (data.close) m_curve->SetAutoCloseMode(m_duration);
  m_curve->StartInterpolation(false, ObstacleWrapMode::ONCE);
  target.setPosition(m_curve->GetHermiteAtTime(0));
}

void ObstacleMoveComponent::OnSplineCurveUpdate() {
  if (!m_target) return;
  // Clamping lets m_time meet the end exactly, so that the comparison below can be one of
  // equality.
  m_time = glm::clamp(m_time + (m_toEnd ? 1.f : -1.f) * Clock::delta(), 0.f, m_duration);
  m_target->setPosition(m_curve->GetHermiteAtTime(m_time));
  if (m_time != (m_toEnd ? m_duration : 0)) return;
  if (!EndPass()) {
    m_target = nullptr;
    return m_finished();
  }
  if (m_toEnd) m_time = 0;
  m_changed();
}

// It also turns the target towards the second node. The start is read first, because face changes
// the rotation and scale that toWorld uses.
Vec3 ObstacleMoveComponent::GetStartPosition(Object& target) const {
  if (data.nodesPos.empty()) return target.position();
  Vec3 start = target.toWorld(data.nodesPos[0]);
  if (data.isLineDir && data.nodesPos.size() > 1) face(target, target.toWorld(data.nodesPos[1]) - start);
  return start;
}
