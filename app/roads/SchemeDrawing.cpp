/*
 * Turns the data of a road into sketched lines, anew on each call. `draw` walks the active enemy
 * fields, enemies and containers of the whole road, then adds what belongs to the selected object.
 * The helpers compute points in world space and pass them to Sketch; those for curves sample them
 * in `kSteps` steps. Most keep nothing, but `drawCurve` leaves an interpolator on the object that
 * it draws.
 */
#include "app/roads/SchemeDrawing.h"

#include "core/toolkit/Curves.h"
#include "engine/debug/Sketch.h"
#include "engine/physics/Collider.h"
#include "game/enemies/fields/EnemyControl.h"
#include "game/enemies/fields/EnemyField.h"
#include "game/enemies/fields/EnemyPathCreater.h"
#include "game/obstacles/ObstacleComponent.h"
#include "game/obstacles/ObstacleContainer.h"
#include "game/obstacles/movers/ObstacleMotorCS.h"
#include "game/obstacles/movers/SplineObstacleNodes.h"
#include "game/run/paths/BezierUtil.h"
#include "game/run/paths/SplineObstacleInterpolator.h"
#include "leveldata/mesh/Spline.h"

namespace {

constexpr float kFieldHalfWidth = 2;
constexpr float kMarkRadius = 0.5f;
constexpr int kSteps = 100;  // of a curve

// Some of them may have been deleted.
std::vector<Vec3> placesOf(const std::vector<Ref<Object>>& objects) {
  std::vector<Vec3> places;
  for (const Ref<Object>& object : objects)
    if (object) places.push_back(object->position());
  return places;
}

// The matrix has neither the turn nor the scale of an object, so the radius is in world units.
void mark(Vec3 place, float radius, const Rgba& colour) {
  Sketch::sphere(poseMatrix(place, Quat::none(), Vec3(1)), Vec3(0), radius, colour);
}

// Only z comes from the start and end marks; x and height are those of the field's object, so a
// mark moved sideways changes nothing. With the object at x = 3 and its right along x, the corners
// lie at x = 5 and x = 1. The first corner is repeated to close the outline.
void drawField(const EnemyField& field) {
  const Object& object = field.object();
  Vec3 side = object.right() * kFieldHalfWidth, place = object.position();
  auto at = [&](const Ref<Object>& mark, Vec3 aside) {
    return Vec3(place.x, place.y, mark->position().z) + aside;
  };
  Vec3 first = at(field.start, side);
  Sketch::path(std::array{first, at(field.end, side), at(field.end, -side), at(field.start, -side), first},
               Sketch::kRed);
}

void drawEnemy(const EnemyControl& place) {
  const Object& object = place.object();
  // The centre is 1 up and the height 2, so the box stands on the object's origin.
  Sketch::box(object.matrix(), {0, 1, 0}, {0.8f, 2, 0.8f}, Sketch::kMagenta);
  if (!place.data.obstacleMoveComponent) return;
  std::vector<Vec3> way;
  // Nodes are local to the enemy's object. The path ends at the object itself, which is added
  // last.
  for (Vec3 node : place.data.obstacleMoveComponent->nodesPos) way.push_back(object.toWorld(node));
  way.push_back(object.position());
  Sketch::path(way, Sketch::kYellow);
}

// The way that an obstacle takes through its nodes.
void drawCurve(Object& owner, bool isClosed) {
  Ref<SplineObstacleNodes> nodes = owner.get<SplineObstacleNodes>();
  std::vector<Vec3> points = nodes ? placesOf(nodes->mTransforms) : std::vector<Vec3>();
  if (points.size() < 2) return;
  // Points are one unit of time apart. Four points end at 3 when open and at 4 when closed, where
  // the extra unit leads from the last back to the first.
  float end = float(isClosed ? points.size() : points.size() - 1);
  // The interpolator stays on the owner between frames, so it must be reset before the points are
  // added, or those of the last frame would still be in it.
  SplineObstacleInterpolator& way = owner.getOrAdd<SplineObstacleInterpolator>();
  way.Reset();
  for (std::size_t i = 0; i < points.size(); ++i) way.AddPoint(points[i], Quat::none(), float(i));
  if (isClosed) way.SetAutoCloseMode(end);
  way.StartInterpolation(false, ObstacleWrapMode::ONCE);
  std::vector<Vec3> curve;
  for (int i = 0; i <= kSteps; ++i) curve.push_back(way.GetHermiteAtTime(end * float(i) / kSteps));
  Sketch::path(curve, Sketch::kGreen);
}

// The offset is relative to the owner and turns with it, but the owner's scale is not applied.
void drawWay(const Object& owner, Vec3 offset) {
  Sketch::line(owner.position(), owner.position() + owner.rotation() * offset, Sketch::kYellow);
}

// The jump of the hero, as he will fly.
void drawBounce(const ObstacleComponent& obstacle) {
  const TriggerResultData& jump = obstacle.triggerData;
  if (obstacle.triggerResult != TriggerResult::弹跳 || !jump.bounceStart || !jump.bounceTarget) return;
  constexpr float kStep = 0.01f, kLeast = 5, kShortFlight = 0.3f;
  Vec3 start = jump.bounceStart->position(), target = jump.bounceTarget->position();
  if (obstacle.data.gravity == 0) return Sketch::line(start, target, Sketch::kRed);
  // Both values are raised to at least 5 here, so a gravity of 2 flies as 5. Zero gravity has
  // already left as a straight line.
  float speed = std::max(obstacle.data.flySpeed, kLeast), gravity = std::max(obstacle.data.gravity, kLeast);
  Vec3 ahead = normalized(Vec3(target.x - start.x, 0, target.z - start.z));
  // `ahead` is level, so the height between start and target does not count towards the duration.
  float duration = dot(target - start, ahead) / speed;
  if (duration <= 0) return;
  bool isThrown = speed > kLeast && duration > kShortFlight;
  // Chosen so that the flight meets the target's height at its end. With speed 10, gravity 10, and
  // a target 20 ahead and 3 up, the duration is 2 and `up` is 1.5 + 10 = 11.5; after 2 that gives
  // 23 - 20 = 3. A slow or short flight gets no upward speed and just falls from the start.
  float up = isThrown ? (target.y - start.y) / duration + duration * gravity / 2 : 0;
  std::vector<Vec3> flight;
  auto add = [&](float t) {
    flight.push_back(start + ahead * speed * t + kUp * (up * t - gravity * t * t / 2));
  };
  for (float t = 0; t < duration; t += kStep) add(t);
  // The loop stops short of the duration, so the exact end is added by itself.
  add(duration);
  Sketch::path(flight, Sketch::kRed);
}

// Parts that take turns: where they go, and from where a running hero starts them.
void drawChain(const ObstacleComponent& obstacle) {
  constexpr float kUsualSpeed = 30;
  bool isChain = obstacle.data.animType == ObstacleAnimType::时间触发连环动画;
  if (!isChain && obstacle.type != ObstacleType::多功能) return;
  const Object& object = obstacle.object();
  Sketch::box(object.matrix(), Vec3(0), {2, 0.2f, 2}, Sketch::kRed);
  if (!isChain) return;
  // The radius is the distance run at the usual speed in `activeTime`: 0.5 gives 15.
  Sketch::sphere(poseMatrix(object.position(), Quat::none(), Vec3(1)), Vec3(0),
                 kUsualSpeed * obstacle.data.multiAnimTriggerData.activeTime, Sketch::kRed);
  for (const ObstacleChainLink& link : obstacle.multiAnimList)
    if (link.animTarget && link.isMove)
      Sketch::line(link.animTarget->position(), link.animTarget->position() + link.moveVec, Sketch::kRed);
}

void drawObstacle(const ObstacleComponent& obstacle) {
  Object& object = obstacle.object();
  const ObstacleComponentFieldInfo& data = obstacle.data;
  if (obstacle.type == ObstacleType::两点移动) drawWay(object, data.PointB);
  if (obstacle.type == ObstacleType::曲线移动) drawCurve(object, data.AutoClose);
  if (obstacle.type == ObstacleType::折线移动) {
    std::vector<Vec3> way;
    // These points are local to the obstacle, so they follow its place, turn and scale.
    for (const BrokenLinePointData& point : data.brokenLinePoints) way.push_back(object.toWorld(point.point));
    Sketch::path(way, Sketch::kYellow);
  }
  // These two test for themselves whether they apply, so an obstacle that moves can show its jump
  // as well.
  drawBounce(obstacle);
  drawChain(obstacle);
}

void drawContainer(const ObstacleContainer& container) {
  // Every other type counts as a curve; without at least two nodes `drawCurve` then draws nothing.
  if (container.data.type == ObstacleContainerType::两点移动)
    drawWay(container.object(), container.data.PointB);
  else
    drawCurve(container.object(), container.data.AutoClose);
}

void drawBezier(const BezierUtil& bezier) {
  std::vector<Vec3> points = placesOf(bezier.points), curve;
  if (points.size() < 2) return;
  // All points together control one curve, so those between the ends need not lie on it.
  for (int i = 0; i <= kSteps; ++i) curve.push_back(Curves::onBezier(points, float(i) / kSteps));
  Sketch::path(curve, Sketch::kYellow);
  for (Vec3 point : points) {
    // Compared by position, not by index: a last point that lies on the first is red, not blue.
    bool isFirst = point == points.front(), isLast = point == points.back();
    mark(point, kMarkRadius, isFirst ? Sketch::kRed : isLast ? Sketch::kBlue : Sketch::kGreen);
  }
}

void drawSpline(const Spline& spline) {
  std::vector<Vec3> nodes = placesOf(spline.nodes);
  Sketch::path(nodes, Sketch::kRed);
  for (Vec3 node : nodes) mark(node, kMarkRadius, Sketch::kGreen);
}

// Where enemies line up before and behind the hero.
void drawPlaces(const EnemyPathCreater& paths) {
  constexpr Rgba kCyan{0, 1, 1, 1};
  // The second number of a place is a distance along z: (1, 2) lies 1 along x and 2 along z. The
  // turn of the object is not applied.
  for (const auto* path : {&paths.frontPath, &paths.backPath})
    for (Vec2 place : *path) mark(paths.object().position() + Vec3(place.x, 0, place.y), 0.1f, kCyan);
}

// Obstacle and motor are sought upwards, so a selected part shows the way of what it belongs to.
// The other components must be on the selected object itself.
void drawSelected(const Object& object) {
  if (auto obstacle = object.getAbove<ObstacleComponent>()) drawObstacle(*obstacle);
  if (auto motor = object.getAbove<ObstacleMotorCS>()) drawWay(motor->object(), motor->PointB);
  if (auto bezier = object.get<BezierUtil>()) drawBezier(*bezier);
  if (auto paths = object.get<EnemyPathCreater>()) drawPlaces(*paths);
  if (auto spline = object.get<Spline>()) drawSpline(*spline);
  if (auto box = object.get<BoxCollider>())
    Sketch::box(object.matrix(), box->centre(), box->size(), Sketch::kGreen);
  mark(object.position(), 0.3f, Sketch::kWhite);
}

}  // namespace

void SchemeDrawing::draw(const Object& road, const Ref<Object>& selected) {
  // Inactive objects are left out, so a hidden scheme adds no lines.
  for (const Ref<EnemyField>& field : road.getAllBelow<EnemyField>(Inactive::LeaveOut))
    if (field->start && field->end) drawField(*field);
  for (const Ref<EnemyControl>& place : road.getAllBelow<EnemyControl>(Inactive::LeaveOut)) drawEnemy(*place);
  for (const Ref<ObstacleContainer>& container : road.getAllBelow<ObstacleContainer>(Inactive::LeaveOut))
    drawContainer(*container);
  if (selected) drawSelected(*selected);
}
