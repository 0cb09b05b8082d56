/*
 * Makes its own copy of a scheme of obstacles and then runs the ride on it: OnStart opens the
 * train mode, and the frames that follow raise the speed and update the enemy field. The flag for
 * the mode lives in GroundManager, and both onFrame and GetCurSpeed look at it. Recycle empties
 * the container when the ride is over, and also before a new scheme is copied.
 */
#include "game/run/roads/TrainContainer.h"

#include "core/data/GameDataManager.h"
#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "game/enemies/traps/TrapControl.h"
#include "game/offers/PushPoint.h"
#include "game/run/control/Master.h"
#include "game/run/roads/GroundManager.h"
#include "game/run/schemes/ObstacleGroup.h"
#include "game/run/schemes/SchemeObjects.h"
#include "leveldata/records/ObstacleGroupData.h"

const Class TrainContainer::description =
    Class::of<TrainContainer, ObstacleGroupBase>("TrainContainer")
        .FIELDS(TrainContainer, maxSpeed, accelerate);

void TrainContainer::DeserializeObstacleGroupData(ObstacleGroup& obstacleGroup) {
  // Has to come first: Recycle clears the two lists that are filled below.
  Recycle();
  object().setPosition(obstacleGroup.object().position());
  object().setRotation(obstacleGroup.object().rotation());
  object().setLocalScale(obstacleGroup.object().scale());
  obstacleInfoList = obstacleGroup.obstacleInfoList;
  obstacleContainerList = obstacleGroup.obstacleContainerList;
  SchemeObjects::create(*this, SchemeObjects::read(obstacleGroup));
  ShowObstacles();
  isEnterNextRoad = false;
}

void TrainContainer::ShowObstacles() {
  ResetContainers();
  // Entries that belong to a field get a slot too, though the loop skips them. So an index means
  // the same obstacle in all three lists.
  obstacleObjs.assign(obstacleInfoList.size(), nullptr);
  obstacleComps.assign(obstacleInfoList.size(), nullptr);
  for (int i = 0; i < std::ssize(obstacleInfoList); ++i)
    if (!BelongsToField(obstacleInfoList[i])) ShowObstacle(i);
}

void TrainContainer::OnStart(Vec3 startPos, Vec3 endPos) {
  GroundManager& road = *GroundManager::instance;
  road.OpenTrainMode();
  // With a top speed of 20 and an acceleration of 5 the train needs 4 seconds to reach it. With 0
  // it has the full 20 at once, and onFrame leaves that alone.
  curSpeed = accelerate > 0 ? 0 : maxSpeed;
  this->startPos = startPos;
  this->endPos = endPos;
  road.ResetFieldLimited();
  InitEnemyFields();
  GameDataManager::setVal(G_DataType::Score_Game, ++road.roadIndex);
}

float TrainContainer::GetCurSpeed() const {
  return GroundManager::instance->openTrainMode ? curSpeed : 0;
}

void TrainContainer::onFrame() {
  if (!Master::IsGameRun() || !GroundManager::instance->openTrainMode) return;
  if (accelerate > 0) curSpeed = std::min(curSpeed + accelerate * Clock::delta(), maxSpeed);
  UpdateEnemyField();
}

// What comes from a pool goes back before the objects that carry it are destroyed.
void TrainContainer::Recycle() {
  ReturnObstacles();
  for (const Ref<TrapControl>& trap : trapControls) trap->PutbackTrap();
  for (const Ref<PushPoint>& point : pushPoints) point->Withdraw();
  RemoveEffects();
  SchemeObjects::destroy(*this);
  obstacleInfoList.clear();
  obstacleContainerList.clear();
}
