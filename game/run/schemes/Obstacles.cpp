/*
 * Keeps one scheme and one decoration of a road switched on. SetObstacleID stores the choice and
 * starts a routine that switches the others off, waits a frame and shows the chosen pair.
 * OnDisableObstacle stops that routine and takes both down. The road itself goes to the
 * AssetManager in OnPutbackObstaclesObstacleOver, which is called directly when no group is shown.
 */
#include "game/run/schemes/Obstacles.h"

#include "core/debug/DebugLog.h"
#include "engine/base/Console.h"
#include "engine/scene/Class.h"
#include "game/hero/control/PlayerControl.h"
#include "game/run/control/Master.h"
#include "game/run/loading/AssetManager.h"
#include "game/run/roads/Ground.h"
#include "game/run/roads/GroundManager.h"
#include "game/run/scenery/BuildGroup.h"
#include "game/run/schemes/ObstacleGroup.h"

const Class Obstacles::description =
    Class::of<Obstacles>("Obstacles")
        .OPERATIONS(Obstacles, OnPutbackObstaclesObstacleOver, HideObstacles, HideBuilds);

namespace {

// An index outside the list gives null, which callers take as nothing chosen. An ID of 0, stored
// as -1, ends here as well.
Ref<Object> schemeAt(const std::vector<Ref<Object>>& schemes, int index) {
  return index >= 0 && index < std::ssize(schemes) ? schemes[index] : nullptr;
}

std::optional<std::string> nameForDebugging() {
  Ref<GroundManager> roads = GroundManager::instance;
  if (!roads || !roads->curGround) return {};
  Ref<Obstacles> shown = roads->curGround->object().get<Obstacles>();
  return shown ? std::optional(shown->GetObstacleName()) : std::nullopt;
}

}  // namespace

void Obstacles::onCreated() {
  // The function looks up the current road at each call, so it does not matter which road was
  // created last.
  DebugLog::obstacleName = nameForDebugging;
}

// A level that names a wrong scheme would have nobody to fight, and so no end; or no scenery. A road without any scenery has
// this among its own faults.
void Obstacles::SetObstacleID(int obstacleId, int buildId) {
  if (obstacleId > std::ssize(obstacle))
    Console::error("{} has no obstacle scheme {}", object().name(), obstacleId);
  if (buildId > 1 && buildId > std::ssize(build))
    Console::error("{} has no decoration scheme {}", object().name(), buildId);
  m_obstacleID = obstacleId - 1;
  m_buildID = buildId - 1;
  m_isInDisable = false;
  m_switching.start(*this, &Obstacles::SetActive);
}

// A scheme that was chosen the last time, too, is switched off and on, and so begins anew.
Routine Obstacles::SetActive() {
  for (const Ref<Object>& scheme : obstacle) scheme->setActive(false);
  // The chosen decoration is left as it is during the wait, while the schemes are all switched
  // off.
  for (const Ref<Object>& scheme : build)
    if (scheme != schemeAt(build, m_buildID)) scheme->setActive(false);
  co_await nextFrame();

  if (Ref<Object> scheme = schemeAt(obstacle, m_obstacleID)) {
    scheme->setActive(true);
    m_obstacleGroup = scheme->get<ObstacleGroup>();
    // Once the level is complete the scheme still becomes active, but shows no obstacles. The
    // group is kept all the same, so OnDisableObstacle will put it back.
    bool isOver = Master::GameState() == GameState::LevelComplete;
    if (m_obstacleGroup && PlayerControl::instance && !isOver) m_obstacleGroup->ShowObstacles();
  }
  if (Ref<Object> scheme = schemeAt(build, m_buildID)) {
    scheme->setActive(true);
    m_buildGroup = scheme->get<BuildGroup>();
    if (!m_buildGroup) co_return;
    m_buildGroup->Init();
    m_buildGroup->ShowBuild();
  }
}

void Obstacles::OnDisableObstacle() {
  // A second call does nothing until SetObstacleID clears the flag, so the road is not handed over
  // twice.
  if (std::exchange(m_isInDisable, true)) return;
  m_switching.stop();
  if (Ref<BuildGroup> shown = std::exchange(m_buildGroup, nullptr)) shown->DestroyBuild();
  // The member is emptied before the call, so AddObstacles no longer reaches a group that is being
  // put back.
  if (Ref<ObstacleGroup> shown = std::exchange(m_obstacleGroup, nullptr))
    shown->PutbackObstacles();
  else
    OnPutbackObstaclesObstacleOver();
}

void Obstacles::OnPutbackObstaclesObstacleOver() {
  // The ID is not reset when the road is put away, so it still leads to the scheme here.
  if (Ref<Object> scheme = schemeAt(obstacle, m_obstacleID)) scheme->setActive(false);
  AssetManager::instance->addObject(object());
}

void Obstacles::AddObstacles(ObstacleComponent& dropped) {
  if (m_obstacleGroup) m_obstacleGroup->AddDropObstacles(dropped);
}

std::string Obstacles::GetObstacleName() const {
  Ref<Object> scheme = schemeAt(obstacle, m_obstacleID);
  return object().name() + (scheme ? scheme->name() : "");
}

void Obstacles::ShowShakeColor(float r, float g, float b, float a, float duration, float speed) {
  if (m_buildGroup) m_buildGroup->ShowShakeColor({r, g, b, a}, duration, speed);
}

void Obstacles::HideObstacles() {
  for (const Ref<Object>& scheme : obstacle) {
    if (auto group = scheme->get<ObstacleGroup>()) group->SerializeObstacles();
    scheme->setActive(false);
  }
}

void Obstacles::HideBuilds() {
  for (const Ref<Object>& scheme : build) scheme->setActive(false);
}
