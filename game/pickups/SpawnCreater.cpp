/*
 * Turns stored curve points into objects that can be moved, spaces coins evenly along the curve
 * through them, and stores the points again. `CreateSpawnCreater` loads from the group,
 * `ShowSplineController` makes the points, `CreateSpawn` lays the coins, and
 * `HideSplineController` writes the points back and destroys them. Points and coins are all
 * children of this object, so the order of these calls matters. `onLateFrame` draws a preview
 * meanwhile.
 */
#include "game/pickups/SpawnCreater.h"

#include "core/log/OstrunLog.h"
#include "engine/debug/Sketch.h"
#include "engine/scene/Class.h"
#include "engine/scene/EditedScene.h"
#include "engine/scene/Template.h"
#include "game/pickups/PickupSpawnGroup.h"
#include "game/run/loading/SpawnManager.h"
#include "game/run/paths/SplineObstacleInterpolator.h"
#include "ui/flow/start/QualityManager.h"

// `CreateGolds` is a second name for `CreateSpawn`; `PickupSpawnGroup::SplineSerialize` sends it
// by that name, together with `HideSplineController`.
const Class SpawnCreater::description =
    Class::of<SpawnCreater>("SpawnCreater")
        .FIELDS(SpawnCreater, goldNum, splinePointsPos)
        .field("splinePoints", &SpawnCreater::m_splinePoints)
        .field("golds", &SpawnCreater::m_golds)
        .OPERATIONS(SpawnCreater, CreateSpawnCreater, ShowSplineController, HideSplineController, CreateSpawn)
        .operation("CreateGolds", &SpawnCreater::CreateSpawn)
        .OPERATIONS(SpawnCreater, ClearSpawns, Clear);

namespace {

constexpr float kCoinMark = 0.3f;  // its radius

void destroyAll(std::vector<Ref<Object>>& objects) {
  for (const Ref<Object>& one : objects)
    if (one) one->destroyNow();
  objects.clear();
}

}  // namespace

// The `PickupSpawnGroup` has to sit on the same object; the result is dereferenced without a
// check.
PickupSpawnGroup& SpawnCreater::group() const {
  return *object().get<PickupSpawnGroup>();
}

void SpawnCreater::onCreated() {
  // The full number is kept apart so that low quality halves it only once: 10 becomes 5, and 5
  // again at the next call.
  m_normalGoldCount = goldNum;
  m_splineController.SetupSplineController(m_splinePoints);  // those of a copy
}

// --- the curve

void SpawnCreater::CreateSpawnCreater() {
  splinePointsPos = group().data.splinePointsPos;
  goldNum = int(group().data.position.size());
}

// The coins that lie there make room for those of the curve.
void SpawnCreater::ShowSplineController() {
  if (splinePointsPos.empty()) return;
  // This destroys all children, so it has to come before the points are created as children.
  ClearSpawns();
  std::vector<Ref<Object>> points;
  for (Vec3 place : splinePointsPos) {
    Object& point = Object::create(fmt::format("point_{}", points.size()), object());
    point.setLocalPosition(place);
    points.push_back(point);
  }
  SetupSplineController(std::move(points));
  m_isHideSpline = false;
  m_splineController.drawGizmos = true;
}

void SpawnCreater::HideSplineController() {
  // A point that was deleted in the scene leaves an empty reference, which would be dereferenced
  // below.
  std::erase_if(m_splinePoints, std::logical_not<>());
  // Without points, as after an earlier call, the stored positions stay as they are instead of
  // being emptied.
  if (!m_splinePoints.empty()) {
    splinePointsPos.clear();
    for (const Ref<Object>& point : m_splinePoints) splinePointsPos.push_back(point->localPosition());
    group().data.splinePointsPos = splinePointsPos;
    ClearSplineController();
  }
  m_isHideSpline = true;
  m_splineController.drawGizmos = false;
}

void SpawnCreater::SetupSplineController(std::vector<Ref<Object>> points) {
  // The list is copied here and moved in the next line: one is needed to destroy the objects, the
  // other to compute the curve.
  m_splinePoints = points;
  m_splineController.SetupSplineController(std::move(points));
}

void SpawnCreater::ClearSplineController() {
  m_splineController.Clear();
  destroyAll(m_splinePoints);
}

// --- the coins

Asset<Template> SpawnCreater::FindGold() const {
  int id = group().data.spawnID;
  // Ids count from 1, so id 1 is `pickups[0]`. An id outside the list gives an empty asset, and
  // `CreateSpawn` then returns false.
  if (!SpawnManager::instance || id < 1 || id > std::ssize(SpawnManager::instance->pickups)) return {};
  return SpawnManager::instance->pickups[id - 1];
}

bool SpawnCreater::CreateSpawn() {
  Asset<Template> gold = FindGold();
  if (!gold) return false;
  if (*QualityManager::isLow) goldNum = m_normalGoldCount / 2;
  if (goldNum <= 0) return false;
  OstrunLog::Log(fmt::format("goldNum:{}", goldNum));
  // The old coins go only after the checks above, so a call that returns false leaves them in
  // place.
  destroyAll(m_golds);
  std::erase_if(m_splineController.mTransforms, std::logical_not<>());
  if (HasCurve()) m_splineController.Setup(true, object().getOrAdd<SplineObstacleInterpolator>());
  for (int i = 0; i < goldNum; ++i) {
    bool isOnCurve = goldNum > 1 && HasCurve();
    // The first coin lies at the start and the last at the end: 5 coins get 0, 0.25, 0.5, 0.75 and
    // 1. A single coin would divide by zero, so it lies at the object itself.
    float percent = isOnCurve ? float(i) / float(goldNum - 1) : 0;
    Object& coin =
        isOnCurve
            ? gold->copyAt(m_splineController.getPoint(percent), m_splineController.getQuaternion(percent))
            : gold->copyAt(object().position(), object().rotation());
    coin.setName(fmt::format("Gold{}", i + 1));
    coin.setParent(object());
    m_golds.push_back(coin);
  }
  return true;
}

// Finds the coins by the names that `CreateSpawn` gives them, from Gold1 on. The number of
// children is the upper limit, so the result has one entry for each child, whatever its name.
std::vector<Ref<Object>> SpawnCreater::GetGolds() const {
  std::vector<Ref<Object>> golds;
  for (int i = 1; i <= object().childCount(); ++i) golds.push_back(object().find(fmt::format("Gold{}", i)));
  return golds;
}

// Removes every child, curve points included, and not just the coins in `m_golds`. It takes the
// last child each time until none is left.
void SpawnCreater::ClearSpawns() {
  destroyAll(m_golds);
  while (object().childCount() > 0) object().child(object().childCount() - 1).destroyNow();
}

// Forgets the curve only here; the group keeps its own copy of the points, which
// `CreateSpawnCreater` can load again.
void SpawnCreater::Clear() {
  ClearSplineController();
  splinePointsPos.clear();
  ClearSpawns();
}

void SpawnCreater::onLateFrame() {
  std::erase_if(m_splineController.mTransforms, std::logical_not<>());
  if (!EditedScene::isOn() || m_isHideSpline || m_splineController.mTransforms.empty()) return;
  // The curve is set up anew in each frame, so the preview follows points while they are moved.
  if (HasCurve()) m_splineController.Setup(true, object().getOrAdd<SplineObstacleInterpolator>());
  for (int i = 0; i < goldNum; ++i) {
    // Same spacing as in `CreateSpawn`, so that the marks show where the coins will lie; a change
    // there belongs here too.
    bool isOnCurve = goldNum > 1 && HasCurve();
    Vec3 place = isOnCurve ? m_splineController.getPoint(float(i) / float(goldNum - 1)) : object().position();
    Sketch::sphere(poseMatrix(place, Quat::none(), Vec3(1)), Vec3(0), kCoinMark, Sketch::kYellow);
  }
  if (HasCurve()) m_splineController.Draw();
}
