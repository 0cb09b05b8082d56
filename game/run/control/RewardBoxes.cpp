/*
 * Shows two reward boxes and passes hits on to them. `fall` comes first, since it fills the two
 * slots; then `strike` and `openTouched` hurt the boxes, while `untilEmpty` updates them frame by
 * frame until both are done. Each slot may be empty, and every loop allows for that.
 */
#include "game/run/control/RewardBoxes.h"

#include "engine/base/Random.h"
#include "engine/input/Input.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/scene/Project.h"
#include "game/hero/action/AttackData.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/PlayerControl.h"
#include "game/run/control/GameLevelReward.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/loading/SpawnManager.h"

namespace {

constexpr float kTouchRange = 100;  // from the camera to a box

}  // namespace

void RewardBoxes::fall() {
  // Exactly one of the two gets `needPush`: the gold box when the draw is 0, otherwise the other
  // one.
  bool isGoldOffer = Random::range(0, 2) == 0;
  m_boxes = {show(SpawnManager::instance->goldRewardBox, isGoldOffer),
             show(SpawnManager::instance->cuprumRewardBox, !isGoldOffer)};
}

Ref<GameLevelReward> RewardBoxes::show(const Ref<Object>& box, bool needPush) {
  if (!box) return {};
  box->setActive(true);
  auto reward = box->get<GameLevelReward>();
  reward->Init(needPush);
  return reward;
}

// Both go on in every frame.
Routine RewardBoxes::untilEmpty(Ref<LevelModelManager> /*level*/) {
  std::array<bool, 2> areEmpty{};
  for (;; co_await nextFrame()) {
    // A slot that is done stays done, and its box is not updated again. A missing box counts as
    // done at once, so with both missing the routine ends without waiting for a frame.
    for (std::size_t i = 0; i < m_boxes.size(); ++i)
      areEmpty[i] = areEmpty[i] || !m_boxes[i] || m_boxes[i]->OnUpdate();
    if (areEmpty[0] && areEmpty[1]) co_return;
  }
}

void RewardBoxes::strike(const PlayerAttackData& blow) {
  const PlayerControl& hero = *PlayerControl::instance;
  float z = hero.trans->position().z, nearest = blow.minAttackDistance, farthest = blow.maxAttackDistance;
  // The reach lies ahead of the hero on the z axis. At z 10 with distances 1 and 4 it runs from 11
  // to 14, or from 6 to 9 when he faces left.
  float from = hero.IsDirectLeft() ? z - farthest : z + nearest;
  float to = hero.IsDirectLeft() ? z - nearest : z + farthest;
  for (const Ref<GameLevelReward>& box : m_boxes) {
    if (!box) continue;
    float middle = box->object().position().z;
    // Touching edges count as a hit: a box of size 2 at 15 spans 14 to 16, and a reach that ends
    // at 14 still strikes it.
    if (to >= middle - box->size / 2 && from <= middle + box->size / 2) box->OnHurt();
  }
}

void RewardBoxes::beginBlow() {
  for (const Ref<GameLevelReward>& box : m_boxes)
    if (box) box->isHurt = false;
}

// Another finger may lie on an arrow.
void RewardBoxes::openTouched() {
  for (const Touch& touch : Input::touches()) {
    if (touch.phase != Touch::Phase::Began) continue;
    const Camera& camera = *CameraFollow::instance->GetMainCamera();
    Vec3 eye = camera.object().position();
    // The point at depth 1 under the finger, less the eye, gives the direction of the ray.
    Vec3 ahead = normalized(camera.fromScreen({touch.position, 1}) - eye);
    if (auto hit = Physics::ray(eye, ahead, kTouchRange, Project::layerMask("Look")))
      if (auto box = hit->object->get<GameLevelReward>()) box->OnHurtImmediate();
  }
}

void RewardBoxes::remove() {
  for (const Ref<GameLevelReward>& box : m_boxes)
    if (box) box->object().setActive(false);
}
