/*
 * Carries a scheme through a run: CreateObstacleGroup turns level data into lists and objects,
 * ShowObstacles prepares the slots and opens the first enemy field, onFrame brings in obstacles as
 * the hero comes near, and PutbackObstacles takes everything away again. An obstacle has the same
 * index in obstacleInfoList, obstacleObjs and obstacleComps. ShowObstacles must therefore size the
 * last two before anything is spawned. Obstacles of enemy fields take another path, through the
 * base class.
 */
#include "game/run/schemes/ObstacleGroup.h"

#include "engine/base/Random.h"
#include "engine/scene/Class.h"
#include "game/enemies/fields/EnemyField.h"
#include "game/enemies/traps/TrapControl.h"
#include "game/hero/control/PlayerControl.h"
#include "game/obstacles/ObstacleComponent.h"
#include "game/obstacles/ObstacleContainer.h"
#include "game/offers/PushPoint.h"
#include "game/pickups/PickupSpawn.h"
#include "game/pickups/PickupSpawnGroup.h"
#include "game/run/control/Master.h"
#include "game/run/loading/SpawnManager.h"
#include "game/run/schemes/ObstacleGroupTransition.h"
#include "game/run/schemes/SchemeObjects.h"
#include "leveldata/editor/RecordOrigin.h"
#include "leveldata/records/ObstacleGroupData.h"

const Class ObstacleGroup::description =
    Class::of<ObstacleGroup, ObstacleGroupBase>("ObstacleGroup")
        .FIELDS(ObstacleGroup, canUseDriver, propSpawnInfos)
        .OPERATIONS(ObstacleGroup, TransObstacleGroup, SerializeObstacles, DeserializeObstacles,
                    CreateEnemyField, CreateObstacleContainer, CreateCoinSpline, CreateCameraParameterRecored,
                    CreateStoryControl, CreateObstacleCameras, CreateObstacleCG, CreateTrainModeTrigger,
                    CreatePushPoint, CreateTrap, CreateRoadIndependentCamera);

void ObstacleGroup::CreateObstacleGroup(const ObstacleGroupData& data, bool isPlaying) {
  canUseDriver = data.canUseDriver;
  propSpawnInfos = data.propSpawnInfos;
  obstacleInfoList.resize(data.obstacleInfoList.size());
  // In play each record goes through the transition. For a designer the cast assigns only the
  // level data part and leaves pickupTrigger, which the derived record adds, alone.
  for (std::size_t i = 0; i < obstacleInfoList.size(); ++i)
    isPlaying
        ? ObstacleGroupTransition::TransObstacleComponentFiledInfo(
              obstacleInfoList[i], data.obstacleInfoList[i])
        : void(static_cast<ObstacleComponentFieldInfoData&>(obstacleInfoList[i]) = data.obstacleInfoList[i]);
  obstacleContainerList.resize(data.obstacleContainerList.size());
  for (std::size_t i = 0; i < obstacleContainerList.size(); ++i)
    ObstacleGroupTransition::TransObstacleContainerFieldInfo(
        obstacleContainerList[i], data.obstacleContainerList[i]);
  SchemeObjects::create(*this, data, isPlaying);
  // The groups look up their carriers in obstacleContainers, so that list has to be filled before
  // this call.
  CreatePickupGroups(data, isPlaying);
}

void ObstacleGroup::CreatePickupGroups(const ObstacleGroupData& data, bool isPlaying) {
  pickupGroups.clear();
  for (const PickupSpawnGroupData& record : data.pickupGroups) {
    // A designer sees it below the container itself, and not below the part that moves.
    Ref<ObstacleContainer> container = GetObstacleContainer(record.containerId);
    // A group whose containerId matches no container hangs on the scheme itself.
    Object& carrier =
        !container  ? object()
        : isPlaying ? container->GetObstaclesTrans()
                    : container->object();
    auto& group = Object::create(record.name, carrier).add<PickupSpawnGroup>();
    ObstacleGroupTransition::TransPickupGroup(group, record, isPlaying);
    // The size is the index that the group is about to get, so this must come before push_back.
    if (!isPlaying) RecordOrigin::remember(group.object(), int(pickupGroups.size()), record);
    pickupGroups.push_back(group);
  }
}

void ObstacleGroup::onEnabled() {
  m_dropObsList.clear();
  isEnterNextRoad = false;
}

void ObstacleGroup::ShowObstacles() {
  m_startShow = m_showAllContainer = true;
  // One empty slot for each record, since TakeObstacle writes by index and does not grow the
  // lists.
  obstacleObjs.assign(obstacleInfoList.size(), nullptr);
  obstacleComps.assign(obstacleInfoList.size(), nullptr);
  for (const Ref<PickupSpawnGroup>& group : pickupGroups)
    if (!group->data.isTriggerCreate) group->ShowPickup();
  // Opening the first field already fills slots with its obstacles, so the lists must be assigned
  // before this.
  InitEnemyFields();
}

void ObstacleGroup::onFrame() {
  if (!Master::IsGameRun() || !PlayerControl::instance) return;
  if (m_startShow) {
    // The exchange clears the flag while reading it, so the containers are reset once for each
    // showing, and before the first obstacles are hung on them.
    if (std::exchange(m_showAllContainer, false)) ResetContainers();
    ShowNearObstacles(PlayerControl::instance->trans->position());
  }
  UpdateEnemyField();
}

// Those of enemy fields appear with their field instead.
void ObstacleGroup::ShowNearObstacles(Vec3 hero) {
  for (int i = 0; i < std::ssize(obstacleInfoList); ++i) {
    ObstacleComponentFieldInfo& info = obstacleInfoList[i];
    if (info.isSpawned || BelongsToField(info)) continue;
    if (distance(object().toWorld(info.localPosition), hero) >= ShowDistance) continue;
    // Marked before the draw, so that an obstacle which loses it is not drawn again in the next
    // frame. PutbackObstacles clears the mark, and the next showing draws anew.
    info.isSpawned = true;
    // randomRate is the share that appears. At 0.25 a draw of 25 gives 0.25 and shows the
    // obstacle, while 26 gives 0.26 and hides it. Without random nothing is hidden.
    info.isHide = info.random && Random::range(0, 101) / 100.0f > info.randomRate;
    if (!info.isHide) ShowObstacle(i);
  }
}

void ObstacleGroup::PutbackObstacles() {
  // With this off, later frames skip ShowNearObstacles, which would write into the slots that
  // RemoveObstacles is about to clear.
  m_startShow = false;
  for (ObstacleComponentFieldInfo& info : obstacleInfoList) info.isSpawned = false;
  RemoveObstacles();
  for (const Ref<PickupSpawnGroup>& group : pickupGroups) group->HideAll();
  for (PickupSpawn& pickup : m_addPickupSpawnList) pickup.DestroySelf(false);
  m_addPickupSpawnList.clear();
  RemoveEffects();
  for (const Ref<PushPoint>& point : pushPoints) point->Withdraw();
  for (const Ref<TrapControl>& trap : trapControls) trap->PutbackTrap();
  if (Object* road = object().parent()) road->send("OnPutbackObstaclesObstacleOver");
}

void ObstacleGroup::RemoveObstacles() {
  for (ObstacleComponent& dropped : m_dropObsList)
    SpawnManager::instance->PutbackSpawnObject(dropped.object());
  m_dropObsList.clear();
  ReturnObstacles();
}

void ObstacleGroup::AddDropObstacles(ObstacleComponent& obstacle) {
  m_dropObsList.add(obstacle);
  // Whatever is still on the list is handed to the pool by RemoveObstacles. ClearDropObs is the
  // way for an obstacle to leave the list earlier.
  obstacle.SetClearFare({*this, &ObstacleGroup::ClearDropObs});
}

void ObstacleGroup::ClearDropObs(const Ref<ObstacleComponent>& obstacle) {
  m_dropObsList.remove(*obstacle);
}

void ObstacleGroup::addPickupSpawnToList(const Ref<Object>& spawn, bool isSetParent) {
  // Without a new parent the pickup stays where it hangs, but it is still removed with the road.
  // The object must have a PickupSpawn.
  if (isSetParent) spawn->setParent(object());
  m_addPickupSpawnList.add(*spawn->get<PickupSpawn>());
}
