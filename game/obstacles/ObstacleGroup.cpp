/*
 * Builds a scheme from its record, then shows and removes what stands on it as the hero runs.
 * CreateObstacleGroup makes the lasting objects: fields, containers, pickup groups, triggers and
 * cameras. ShowObstacles arms the scheme, and onFrame takes out obstacles as he comes near, with
 * isSpawned in obstacleInfoList as the mark. PutbackObstacles undoes this and leaves fields and
 * containers standing for the next ShowObstacles. Dropped obstacles, added pickups and effects are
 * kept in lists of their own, so that they can go too.
 */
#include "game/obstacles/ObstacleGroup.h"

#include "engine/base/Random.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Class.h"
#include "engine/scene/Project.h"
#include "engine/scene/Template.h"
#include "game/enemies/fields/EnemyContainer.h"
#include "game/enemies/fields/EnemyField.h"
#include "game/enemies/traps/TrapControl.h"
#include "game/hero/camera/CameraParameterRecorder.h"
#include "game/hero/control/PlayerControl.h"
#include "game/obstacles/ObstacleCG.h"
#include "game/obstacles/ObstacleCamera.h"
#include "game/obstacles/ObstacleComponent.h"
#include "game/obstacles/ObstacleContainer.h"
#include "game/obstacles/ObstacleGroupTransition.h"
#include "game/obstacles/PickupSpawn.h"
#include "game/obstacles/PickupSpawnGroup.h"
#include "game/offers/PushPoint.h"
#include "game/run/control/Master.h"
#include "game/run/loading/SpawnManager.h"
#include "leveldata/records/ObstacleGroupData.h"

const Class ObstacleGroup::description = Class::of<ObstacleGroup, ObstacleGroupBase>("ObstacleGroup");

namespace {

// ---- Triggers and cameras: one object with one component for each record.

template <class Record, class Placed>
struct Kind {
  // Pointers to members, so that one create() serves every kind: it reads the records here and
  // fills the list below.
  std::vector<Record> ObstacleGroupData::*records;
  std::vector<Ref<Placed>> ObstacleGroupBase::*placed;
  const char* name;  // of the objects
  Object& (*parentOf)(ObstacleGroup& group, const Record& record);
};

Object& roadOrScheme(ObstacleGroup& group, const CameraParameterRecorderData& record) {
  // Such a record hangs on the parent, beside the schemes, and so does not depend on the object of
  // this one.
  bool isForAll = record.type == CameraRecorderType::适用于所有障碍方案;
  return isForAll ? *group.object().parent() : group.object();
}

// Ids count from 1 in the order of enemyFields. With 3 fields, id 3 gives index 2, while 0 and 4
// give null and the callers fall back to the scheme.
EnemyField* fieldOf(const ObstacleGroup& group, int fieldId) {
  return fieldId >= 1 && fieldId <= std::ssize(group.enemyFields)
             ? &*group.enemyFields[fieldId - 1]
             : nullptr;
}

// Falls back step by step: the wave, else its field, else the scheme.
Object& waveOrScheme(ObstacleGroup& group, const ObstacleCameraData& record) {
  EnemyField* field = fieldOf(group, record.fildID);
  if (!field) return group.object();
  Ref<EnemyContainer> wave = field->GetEnemyContainer(record.enemyContainerID);
  return wave ? wave->object() : field->object();
}

Object& fieldOrScheme(ObstacleGroup& group, const ObstacleCGData& record) {
  EnemyField* field = fieldOf(group, record.fildId);
  return field ? field->object() : group.object();
}

template <class Record>
Object& scheme(ObstacleGroup& group, const Record&) {
  return group.object();
}

// A kind of record without a row is skipped, because its component does not exist yet.
constexpr std::tuple kKinds{
    Kind{&ObstacleGroupData::cameraParameterRecord, &ObstacleGroupBase::cameraParmRecord, "相机参数",
         roadOrScheme},
    Kind{&ObstacleGroupData::obstacleCameras, &ObstacleGroupBase::obstacleCameras, "障碍物摄像机",
         waveOrScheme},
    Kind{&ObstacleGroupData::obstacleCG, &ObstacleGroupBase::obstacleCG, "障碍物开场CG", fieldOrScheme},
    Kind{&ObstacleGroupData::pushPoints, &ObstacleGroupBase::pushPoints, "推送点", scheme},
    Kind{&ObstacleGroupData::trapControls, &ObstacleGroupBase::trapControls, "陷阱", scheme},
};

template <class Record, class Placed>
void create(const Kind<Record, Placed>& kind, ObstacleGroup& group, const ObstacleGroupData& data) {
  auto& placed = group.*kind.placed;
  placed.clear();
  for (const Record& record : data.*kind.records) {
    auto& component = Object::create(kind.name, &kind.parentOf(group, record)).template add<Placed>();
    component.Deserialize(record);
    placed.push_back(component);
  }
}

}  // namespace

void ObstacleGroup::CreateObstacleGroup(const ObstacleGroupData& data, bool /*isPlaying*/) {
  canUseDriver = data.canUseDriver;
  propSpawnInfos = data.propSpawnInfos;
  obstacleInfoList.resize(data.obstacleInfoList.size());
  for (std::size_t i = 0; i < obstacleInfoList.size(); ++i)
    ObstacleGroupTransition::TransObstacleComponentFiledInfo(obstacleInfoList[i], data.obstacleInfoList[i]);
  // Fields come first, because the kinds at the end look them up by id. Containers come before the
  // pickup groups that hang in them.
  CreateEnemyFields(data);
  CreateContainers(data);
  CreatePickupGroups(data);
  std::apply([&](const auto&... kind) { (create(kind, *this, data), ...); }, kKinds);
}

void ObstacleGroup::CreateEnemyFields(const ObstacleGroupData& data) {
  enemyFields.clear();
  for (const EnemyFieldData& record : data.enemyFields) {
    auto& field = Object::create("场", &object()).add<EnemyField>();
    field.Deserialize(record);
    enemyFields.push_back(field);
  }
  // Field ids follow this order, not that of the records: fields at z 40 and 10 get ids 2 and 1.
  // At equal z the order of the records stays.
  std::ranges::stable_sort(enemyFields, {}, [](const auto& field) { return field->object().position().z; });
}

void ObstacleGroup::CreateContainers(const ObstacleGroupData& data) {
  obstacleContainerList.resize(data.obstacleContainerList.size());
  obstacleContainers.clear();
  // Info and container share an index, on which ResetContainers relies.
  for (std::size_t i = 0; i < obstacleContainerList.size(); ++i) {
    ObstacleContainerFieldInfo& info = obstacleContainerList[i];
    ObstacleGroupTransition::TransObstacleContainerFieldInfo(info, data.obstacleContainerList[i]);
    Object& shown = Object::create(fmt::format("障碍组容器{}", i + 1), &object());
    shown.setLayer(Project::layer("Obstacle"));
    // The box has to be there before Deserialize, which gives it its centre and size.
    shown.add<BoxCollider>().setTrigger(true);
    auto& container = shown.add<ObstacleContainer>();
    container.containerId = info.containerId;
    container.enemyFieldId = info.enemyFieldId;
    container.enemyContainerId = info.enemyContainerId;
    container.Deserialize(info);
    obstacleContainers.push_back(container);
  }
}

void ObstacleGroup::CreatePickupGroups(const ObstacleGroupData& data) {
  pickupGroups.clear();
  for (const PickupSpawnGroupData& record : data.pickupGroups) {
    Ref<Object> container = GetObstacleContainerTrans(record.containerId);
    auto& group = Object::create(record.name, container ? container : object()).add<PickupSpawnGroup>();
    ObstacleGroupTransition::TransPickupGroup(group, record);
    pickupGroups.push_back(group);
  }
}

void ObstacleGroup::onEnabled() {
  m_dropObsList.clear();
  isEnterNextRoad = false;
}

void ObstacleGroup::ShowObstacles() {
  // Only flags are set here; the obstacles wait for onFrame, which needs a hero and a running
  // game.
  m_startShow = m_showAllContainer = true;
  obstacleObjs.assign(obstacleInfoList.size(), nullptr);
  obstacleComps.assign(obstacleInfoList.size(), nullptr);
  for (const Ref<PickupSpawnGroup>& group : pickupGroups)
    if (!group->data.isTriggerCreate) group->ShowPickup();
  InitEnemyFields();
}

void ObstacleGroup::onFrame() {
  if (!Master::IsGameRun() || !PlayerControl::instance) return;
  if (m_startShow) {
    // Once for each ShowObstacles, and before the first obstacles, which would otherwise hang on
    // containers that the last run has moved.
    if (std::exchange(m_showAllContainer, false)) ResetContainers();
    ShowNearObstacles(PlayerControl::instance->trans->position());
  }
  UpdateEnemyField();
}

void ObstacleGroup::ResetContainers() {
  for (std::size_t i = 0; i < obstacleContainers.size(); ++i) {
    // Deserialize brings back the recorded place, then Init makes the container wait again.
    obstacleContainers[i]->Deserialize(obstacleContainerList[i]);
    obstacleContainers[i]->Init();
  }
}

// Those in enemy fields appear with their field instead.
void ObstacleGroup::ShowNearObstacles(Vec3 hero) {
  for (int i = 0; i < std::ssize(obstacleInfoList); ++i) {
    ObstacleComponentFieldInfo& info = obstacleInfoList[i];
    if (info.isSpawned || info.fieldID >= 1) continue;
    Ref<ObstacleContainer> container = GetObstacleContainer(info.containerId);
    if (container && container->enemyContainerId >= 1) continue;
    if (distance(object().toWorld(info.localPosition), hero) >= ShowDistance) continue;
    // Marked before the draw, so that a hidden one is not drawn again in the next frame. The mark
    // stays until PutbackObstacles.
    info.isSpawned = true;
    // Without random it is not hidden. With randomRate 0.3, a draw of 50 gives 0.5 and hides it,
    // while 20 gives 0.2 and shows it.
    info.isHide = info.random && Random::range(0, 101) / 100.0f > info.randomRate;
    if (info.isHide) continue;
    Ref<Object> carrier = GetObstacleContainerTrans(info.containerId);
    if (auto obstacle = TakeObstacle(i, carrier ? carrier : object())) obstacle->Init();
  }
}

void ObstacleGroup::PutbackObstacles() {
  // Without this, onFrame would show the near obstacles again, as their isSpawned is cleared next.
  m_startShow = false;
  for (ObstacleComponentFieldInfo& info : obstacleInfoList) info.isSpawned = false;
  RemoveObstacles();
  for (const Ref<PickupSpawnGroup>& group : pickupGroups) group->HideAll();
  for (PickupSpawn& pickup : m_addPickupSpawnList) pickup.DestroySelf(false);
  m_addPickupSpawnList.clear();
  for (Object& effect : m_effects) {
    // Coins that an effect holds are put away before the effect is destroyed with all below it.
    if (auto coins = effect.getBelow<PickupSpawnGroup>()) coins->HideAll();
    effect.destroy();
  }
  for (const Ref<PushPoint>& point : pushPoints) point->Withdraw();
  for (const Ref<TrapControl>& trap : trapControls) trap->PutbackTrap();
  // Sent last, so that the road hears it when the steps above are done.
  if (Object* road = object().parent()) road->send("OnPutbackObstaclesObstacleOver");
}

// An obstacle may have gone back to the pool by itself, and stand on another road by now.
void ObstacleGroup::RemoveObstacles() {
  for (ObstacleComponent& dropped : m_dropObsList)
    SpawnManager::instance->PutbackSpawnObject(dropped.object());
  m_dropObsList.clear();
  for (const Ref<Object>& shown : obstacleObjs)
    if (shown && shown->isBelow(object())) SpawnManager::instance->PutbackSpawnObject(shown);
  obstacleObjs.clear();
  obstacleComps.clear();
}

// The list lets RemoveObstacles put it back. The callback strikes it out if it is switched off
// earlier, so that the scheme no longer lays claim to it.
void ObstacleGroup::AddDropObstacles(ObstacleComponent& obstacle) {
  m_dropObsList.add(obstacle);
  obstacle.SetClearFare({*this, &ObstacleGroup::ClearDropObs});
}

void ObstacleGroup::ClearDropObs(const Ref<ObstacleComponent>& obstacle) {
  m_dropObsList.remove(*obstacle);
}

// The object must have a PickupSpawn. Whether or not it gets a new parent, PutbackObstacles
// removes it.
void ObstacleGroup::addPickupSpawnToList(const Ref<Object>& spawn, bool isSetParent) {
  if (isSetParent) spawn->setParent(object());
  m_addPickupSpawnList.add(*spawn->get<PickupSpawn>());
}

// The scheme is looked for above the cause. Without one the effect has no parent and is in no
// list, so no PutbackObstacles removes it.
void ObstacleGroup::ShowEffect(Object& cause, const Template& effect, Vec3 position, const Quat& rotation) {
  Ref<ObstacleGroup> scheme = cause.getAbove<ObstacleGroup>();
  Object& shown = effect.copyAt(position, rotation, scheme ? &scheme->object() : nullptr);
  if (scheme) scheme->m_effects.add(shown);
}
