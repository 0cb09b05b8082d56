/*
 * Starts a flight of the camera when the hero touches the box or when `ShowObstacleCamera` is
 * called directly, once for each time it is enabled. The places are stored relative to the
 * obstacle and become world positions only at the start.
 */
#include "game/obstacles/ObstacleCamera.h"

#include "engine/physics/Collider.h"
#include "engine/scene/Class.h"
#include "engine/scene/Project.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/run/schemes/TriggerBox.h"
#include "game/skills/SkillManage.h"

const Class ObstacleCamera::description =
    Class::of<ObstacleCamera>("ObstacleCamera").field("data", &ObstacleCamera::m_data);

void ObstacleCamera::Deserialize(const ObstacleCameraData& record) {
  m_data = record;
  fildID = record.fildID;
  enemyContainerID = record.enemyContainerID;
  // Each node needs a rotation: with 3 nodes and 2 rotations, all 3 become zero.
  if (m_data.rotate.size() != m_data.nodesLocalPosition.size())
    m_data.rotate.assign(m_data.nodesLocalPosition.size(), Vec3(0));
  TriggerBox::place(object(), record, record.center, record.size);
}

ObstacleCameraData ObstacleCamera::Serialize() const {
  ObstacleCameraData record = m_data;
  record.readPlaceOf(object());
  TriggerBox::read(object(), record.center, record.size);
  return record;
}

void ObstacleCamera::onContactEnter(Collider& other) {
  bool isHero = other.object().layer() == Project::layer("Player") && !SkillManage::isSkillLockMove();
  // With a field number of 1 or more, touching the box does nothing.
  if (fildID < 1 && isHero) ShowObstacleCamera();
}

void ObstacleCamera::ShowObstacleCamera() {
  // The flag is read and cleared in one step, so further contacts start nothing.
  if (!std::exchange(m_isEnable, false) || !CameraFollow::instance) return;
  std::vector<Vec3> places;
  for (Vec3 node : m_data.nodesLocalPosition) places.push_back(object().toWorld(node));
  CameraFollow::instance->ShowObstacleCamera(
      m_data.rotate, places, m_data.time, m_data.delay, m_data.isReturnStart);
}
