// How a designer lays out a scheme. Its records become scene objects, and what stands there becomes records again.
#include "core/log/OstrunLog.h"
#include "engine/base/Console.h"
#include "engine/physics/Collider.h"
#include "engine/render/Camera.h"
#include "engine/scene/Project.h"
#include "engine/scene/Scene.h"
#include "game/enemies/fields/EnemyContainer.h"
#include "game/enemies/fields/EnemyControl.h"
#include "game/enemies/fields/EnemyField.h"
#include "game/enemies/traps/TrapControl.h"
#include "game/hero/camera/CameraParameterRecorder.h"
#include "game/obstacles/ObstacleCG.h"
#include "game/obstacles/ObstacleCamera.h"
#include "game/obstacles/ObstacleComponent.h"
#include "game/obstacles/ObstacleContainer.h"
#include "game/offers/PushPoint.h"
#include "game/pickups/PickupSpawnGroup.h"
#include "game/pickups/SpawnCreater.h"
#include "game/run/loading/SpawnManager.h"
#include "game/run/roads/RoadIndependentCamera.h"
#include "game/run/roads/StoryControl.h"
#include "game/run/roads/TrainModeTrigger.h"
#include "game/run/schemes/ObstacleGroup.h"
#include "game/run/schemes/ObstacleGroupTransition.h"
#include "game/run/schemes/SchemeObjects.h"
#include "leveldata/editor/DataSerializableProxyBehavior.h"
#include "leveldata/editor/RecordOrigin.h"
#include "leveldata/records/ObstacleGroupData.h"

namespace {

// CreateObstacleContainer prints this as a reminder each time, SerializeContainers just for a
// container that has no field above its parent.
constexpr const char* kContainerPlace = "障碍组容器 只能在 场/怪物容器 下面";

template <class Placed>
Placed& addPlaced(ObstacleGroup& scheme, const char* name) {
  return Object::create(name, scheme.object()).template add<Placed>();
}

// With a box that notices the hero.
template <class Placed, class Record>
Placed& addTrigger(ObstacleGroup& scheme, const char* name, Record record = {}) {
  Placed& placed = addPlaced<Placed>(scheme, name);
  record.localScale = Vec3(1);
  // Records name the size of their box differently or have none. The tests are made at compile
  // time, so one template serves them all.
  if constexpr (requires { record.size; }) record.size = Vec3(1);
  if constexpr (requires { record.colliderSize; }) record.colliderSize = Vec3(1);
  placed.Deserialize(record);
  return placed;
}

// Name and place are read from the object at the moment of the call, so a group that was moved or
// renamed gives its present state.
PickupSpawnGroupData recordOf(const PickupSpawnGroup& group) {
  PickupSpawnGroupData data;
  ObstacleGroupTransition::TransPickupGroupData(data, group);
  return data;
}

// The record of a scheme has no other place for them.
template <class Part, class Holder>
bool eachIsOn(const Object& scheme) {
  // The direct parent must carry the holder. A wave that stands two levels below its field fails,
  // and the search ends at the first such part.
  for (const Ref<Part>& part : scheme.getAllBelow<Part>()) {
    if (part->object().parent()->template get<Holder>()) continue;
    Console::error("{} needs an {} as its parent", part->object().path(), Holder::description.name());
    return false;
  }
  return true;
}

}  // namespace

// --- records become objects

void ObstacleGroup::TransObstacleGroup() {
  auto holder = object().get<DataSerializableProxyBehavior>();
  auto record = holder ? holder->GetDataSerializable().as<ObstacleGroupData>() : nullptr;
  // Without a record the objects that stand there already are left alone, since the clearing comes
  // after this test.
  if (!record) return;
  while (object().childCount() > 0) object().child(0).destroyNow();  // of an earlier call
  CreateObstacleGroup(*record, false);
  // SchemeObjects does not handle pickup groups and containers in this step, so the two loops
  // below do the same for them.
  SchemeObjects::remember(*this);
  for (const Ref<PickupSpawnGroup>& group : pickupGroups)
    RecordOrigin::show(group->object(), recordOf(*group));
  for (std::size_t i = 0; i < obstacleContainers.size(); ++i)
    RecordOrigin::show<ObstacleContainerFieldInfoData>(
        obstacleContainers[i]->object(), obstacleContainers[i]->Serialized());
}

void ObstacleGroup::DeserializeObstacles() {
  // An obstacle below the scheme means that the list is laid out already. Otherwise the list is
  // emptied, because each obstacle now lives as an object, and an info that cannot be shown is put
  // back so that saving keeps it. Its place is used up all the same: if the third of four fails,
  // the others have the places 0, 1 and 3.
  if (!object().getBelow<ObstacleComponent>())
    for (int place = 0; const ObstacleComponentFieldInfo& info : std::exchange(obstacleInfoList, {}))
      if (!ShowObstacleInEdit(info, place++)) obstacleInfoList.push_back(info);
  for (const Ref<PickupSpawnGroup>& group : pickupGroups)
    if (group) group->Deserialize();
}

bool ObstacleGroup::ShowObstacleInEdit(const ObstacleComponentFieldInfo& info, int place) {
  Ref<Object> shown = SpawnManager::instance->GetSpawnObjectInEdit(info.obstacleID);
  Ref<ObstacleComponent> obstacle = shown ? shown->get<ObstacleComponent>() : nullptr;
  // An object of the wrong sort is destroyed again, so a result of false leaves nothing behind in
  // the scene.
  if (!obstacle) {
    if (shown) shown->destroyNow();
    return false;
  }
  // Fields are numbered from 1 and 0 stands for none. With three fields, the IDs 1 to 3 lead to
  // the indices 0 to 2, and 4 counts as no field.
  bool isInField = info.fieldID >= 1 && info.fieldID <= std::ssize(enemyFields);
  Ref<EnemyField> field = isInField ? enemyFields[info.fieldID - 1] : nullptr;
  Ref<EnemyContainer> wave = field ? field->GetEnemyContainer(info.enemyContainerID) : nullptr;
  Ref<ObstacleContainer> container = GetObstacleContainer(info.containerId);
  // The closest holder that exists wins. An obstacle of field 2 whose wave is not found hangs on
  // the field, and its container is asked for only when it has no field.
  shown->setParent(
      wave        ? wave->object()
      : field     ? field->object()
      : container ? container->object()
                  : object());
  obstacle->fieldID = info.fieldID;
  obstacle->enemyContainerID = info.enemyContainerID;
  obstacle->Deserialize(info, false);
  RecordOrigin::remember<ObstacleComponentFieldInfoData>(*shown, place, info);
  // One whose wave is missing will belong to the scheme, so no value of its old record may stay.
  if (wave || !field) RecordOrigin::show(*shown, RecordOf(*obstacle));
  return true;
}

// --- objects become records

bool ObstacleGroup::SerializeObstacles() {
  // The check comes first, so a scheme that fails it stays as it was. After that the order counts.
  // SchemeObjects::find sorts the fields and numbers the waves, and FindContainers numbers the
  // containers; the records of obstacles and pickup groups take up those numbers. The record of
  // the scheme is written last, from the lists that the steps before have filled.
  if (!CheckObstacles()) return false;
  SchemeObjects::find(*this);
  FindContainers();
  SerializeObstacleObjects();
  SerializePickupGroups();
  SerializeContainers();
  TransObstacleGroupData(object().get<DataSerializableProxyBehavior>());
  return true;
}

bool ObstacleGroup::CheckObstacles() const {
  // ShowObstacleInEdit creates an obstacle from its ID alone, so one without an ID could not be
  // laid out again.
  for (const Ref<ObstacleComponent>& obstacle : object().getAllBelow<ObstacleComponent>()) {
    if (obstacle->data.obstacleID != 0) continue;
    OstrunLog::Error(obstacle->object().name() + " 的 ObstacleID == 0");
    return false;
  }
  return eachIsOn<EnemyField, ObstacleGroup>(object()) && eachIsOn<EnemyContainer, EnemyField>(object()) &&
         eachIsOn<EnemyControl, EnemyContainer>(object());
}

// Its place in the tree says to which field and wave it belongs.
ObstacleComponentFieldInfoData ObstacleGroup::RecordOf(ObstacleComponent& obstacle) const {
  const Object& parent = *obstacle.object().parent();
  auto wave = parent.get<EnemyContainer>();
  // Only a wave gives a field number; an obstacle that stands right on a field gets 0. On saving,
  // CheckObstacles has made sure that the parent of a wave is a field.
  obstacle.fieldID = wave ? GetEnemyFieldID(parent.parent()->get<EnemyField>()) : 0;
  // Without a wave the old number stays, but the field number 0 then keeps ShowObstacleInEdit from
  // looking for a wave.
  if (wave) obstacle.enemyContainerID = wave->containerID;
  return obstacle.Serialized();
}

void ObstacleGroup::SerializeObstacleObjects() {
  Refs<ObstacleComponent> shown = object().getAllBelow<ObstacleComponent>();
  for (const Ref<ObstacleComponent>& obstacle : shown) {
    // An obstacle that hangs on anything but a wave or a container, even right on a field, moves
    // to the scheme. This must be done before the records are made, since RecordOf goes by the
    // parent.
    const Object& carrier = *obstacle->object().parent();
    bool isCarried = carrier.get<EnemyContainer>() || carrier.get<ObstacleContainer>();
    if (!isCarried) obstacle->object().setParent(object());
  }
  auto records = RecordOrigin::inOrder(shown, [this](ObstacleComponent& one) { return RecordOf(one); });
  // The list is not cleared first. It still holds the infos that DeserializeObstacles could not
  // show, or all of them if nothing was laid out, and the new records go behind those.
  for (const ObstacleComponentFieldInfoData& record : records)
    static_cast<ObstacleComponentFieldInfoData&>(obstacleInfoList.emplace_back()) = record;
  // The objects go only after all records are taken. With none left below the scheme,
  // DeserializeObstacles can lay the list out again.
  for (const Ref<ObstacleComponent>& obstacle : shown)
    if (obstacle) obstacle->object().destroyNow();
}

void ObstacleGroup::SerializePickupGroups() {
  auto found = object().getAllBelow<PickupSpawnGroup>();
  pickupGroups.assign(found.begin(), found.end());
  for (const Ref<PickupSpawnGroup>& group : pickupGroups) {
    auto container = group->object().parent()->get<ObstacleContainer>();
    // The number must be final by now, so FindContainers has to run before. A group outside a
    // container gets 0 and moves to the scheme.
    group->data.containerId = container ? container->containerId : 0;
    if (!container) group->object().setParent(object());
    group->Serialize();
  }
}

// A designer may have copied one, or hung it into another scheme.
void ObstacleGroup::FindContainers() {
  std::erase_if(obstacleContainers, [this](const Ref<ObstacleContainer>& known) {
    return !known || !known->object().isBelow(object());
  });
  int last = 0;
  // Known containers keep their numbers, and new ones count on from the highest. With 1, 2 and 5
  // known, two copies become 6 and 7, whatever number they brought along from the container they
  // were copied from.
  for (const Ref<ObstacleContainer>& known : obstacleContainers) last = std::max(last, known->containerId);
  for (const Ref<ObstacleContainer>& found : object().getAllBelow<ObstacleContainer>()) {
    if (std::ranges::find(obstacleContainers, found) != obstacleContainers.end()) continue;
    found->containerId = ++last;
    obstacleContainers.push_back(found);
  }
}

void ObstacleGroup::SerializeContainers() {
  for (const Ref<ObstacleContainer>& container : obstacleContainers) {
    const Object* wave = container->object().parent();
    auto field = wave && wave->parent() ? wave->parent()->get<EnemyField>() : nullptr;
    container->enemyFieldId = GetEnemyFieldID(field);
    // A container in the wrong place is reported, but its record is written all the same.
    if (!field) Console::error("{}", kContainerPlace);
    auto parent = wave->get<EnemyContainer>();
    container->enemyContainerId = parent ? parent->containerID : 0;
  }
  auto records = RecordOrigin::inOrder(obstacleContainers, [](ObstacleContainer& container) {
    return static_cast<ObstacleContainerFieldInfoData>(container.Serialized());
  });
  // Unlike the list of obstacles this one starts empty, since containers that could not be shown
  // are not kept in it.
  obstacleContainerList.clear();
  for (const ObstacleContainerFieldInfoData& record : records)
    ObstacleGroupTransition::TransObstacleContainerFieldInfo(obstacleContainerList.emplace_back(), record);
}

void ObstacleGroup::TransObstacleGroupData(const Ref<DataSerializableProxyBehavior>& target) {
  auto record = target ? target->GetDataSerializable().as<ObstacleGroupData>() : nullptr;
  if (!record) return;
  record->canUseDriver = canUseDriver;
  record->obstacleInfoList.assign(obstacleInfoList.begin(), obstacleInfoList.end());
  record->obstacleContainerList.assign(obstacleContainerList.begin(), obstacleContainerList.end());
  record->propSpawnInfos = propSpawnInfos;
  // The groups carry the container numbers that SerializePickupGroups has just set, so this must
  // come after it.
  record->pickupGroups = RecordOrigin::inOrder(pickupGroups, recordOf);
  SchemeObjects::write(*this, *record);
}

// --- new parts

void ObstacleGroup::CreateObstacle(int obstacleID) {
  // No place in a loaded list can be higher, so a new obstacle does not come before a loaded one
  // by its place.
  constexpr int kLast = std::numeric_limits<int>::max();
  ObstacleComponentFieldInfo info;
  info.obstacleID = obstacleID;
  info.localScale = Vec3(1);
  ShowObstacleInEdit(info, kLast);
}

void ObstacleGroup::CreateEnemyField() {
  EnemyFieldData record;
  record.localScale = Vec3(1);
  // The field reaches from -5 to 5 along z, the same values that SchemeObjects uses for marks it
  // has to add. The new field is not entered in enemyFields here; SchemeObjects::find collects it
  // on saving.
  record.startPos.z = -5;
  record.endPos.z = 5;
  addPlaced<EnemyField>(*this, "场").Deserialize(record);
}

void ObstacleGroup::CreateObstacleContainer() {
  auto& container = addPlaced<ObstacleContainer>(*this, "");
  container.object().setLayer(Project::layer("Obstacle"));
  container.object().add<BoxCollider>().setTrigger(true);
  ObstacleContainerFieldInfo info;
  info.localScale = info.size = Vec3(1);
  info.AutoClose = true;
  container.Deserialize(info);
  // Containers that were deleted have left empty references, which the numbering below would
  // follow. It gives all containers new names and numbers from 1: with 1 and 3 left, the new one
  // makes them 1, 2 and 3.
  std::erase_if(obstacleContainers, std::logical_not<>());
  obstacleContainers.push_back(container);
  for (int number = 1; const Ref<ObstacleContainer>& one : obstacleContainers) {
    one->object().setName(fmt::format("障碍组容器{}", number));
    one->containerId = number++;
  }
  Console::error("{}", kContainerPlace);
}

void ObstacleGroup::CreateCoinSpline() {
  auto& group = addPlaced<PickupSpawnGroup>(*this, "金币");
  group.data.spawnID = 1;
  // TransPickupGroup adds this tool only to a group that has spline points. A new group has none
  // yet, so it gets the tool here.
  group.object().add<SpawnCreater>();
  pickupGroups.push_back(group);
}

void ObstacleGroup::CreateCameraParameterRecored() {
  auto& recorder = addPlaced<CameraParameterRecorder>(*this, "替换相机参数");
  recorder.object().setLayer(Project::layer("Obstacle"));
  recorder.object().add<SphereCollider>().setTrigger(true);
  Ref<Object> box = Scene::find("CameraBox");
  Ref<Camera> camera = box ? box->getBelow<Camera>() : nullptr;
  // Without a camera in the scene the recorder still exists, with the values its data starts with.
  if (!camera) return;
  recorder.data.fileOfView = camera->fieldOfView;
  recorder.data.farClipPlane = camera->far;
  if (Ref<Object> target = box->findBelow("CameraTarget")) recorder.data.targetPos = target->localPosition();
}

void ObstacleGroup::CreateStoryControl() {
  addTrigger<StoryControl, StoryControlData>(*this, "剧情");
}

void ObstacleGroup::CreateObstacleCameras() {
  addTrigger<ObstacleCamera, ObstacleCameraData>(*this, "障碍物摄像机");
}

void ObstacleGroup::CreateObstacleCG() {
  addTrigger<ObstacleCG, ObstacleCGData>(*this, "障碍物开场CG");
}

void ObstacleGroup::CreateTrainModeTrigger() {
  addTrigger<TrainModeTrigger, TrainModeTriggerData>(*this, "火车触发器");
}

void ObstacleGroup::CreatePushPoint() {
  addPlaced<PushPoint>(*this, "推送点");
}

void ObstacleGroup::CreateTrap() {
  addPlaced<TrapControl>(*this, "陷阱").object().setLayerOfAll(Project::layer("Obstacle"));
}

void ObstacleGroup::CreateRoadIndependentCamera() {
  addPlaced<RoadIndependentCamera>(*this, "独立剧情相机").object().setLayerOfAll(Project::layer("Obstacle"));
}
