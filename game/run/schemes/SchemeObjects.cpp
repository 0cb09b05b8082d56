/*
 * Creates, collects, reads and destroys the objects of a scheme by way of one table, in which each
 * entry ties a list of records to the list of components made from it. Overloads of arrange,
 * findParts, rest and recordOf add what a single type needs. Before saving, find must bring the
 * lists and parents up to date, and write then turns them into records. Containers stand outside
 * the table and have functions of their own.
 */
#include "game/run/schemes/SchemeObjects.h"

#include "engine/physics/Collider.h"
#include "engine/scene/Project.h"
#include "game/enemies/fields/EnemyContainer.h"
#include "game/enemies/fields/EnemyField.h"
#include "game/enemies/traps/TrapControl.h"
#include "game/hero/camera/CameraParameterRecorder.h"
#include "game/obstacles/ObstacleCG.h"
#include "game/obstacles/ObstacleCamera.h"
#include "game/obstacles/ObstacleComponent.h"
#include "game/obstacles/ObstacleContainer.h"
#include "game/offers/PushPoint.h"
#include "game/run/control/ProtectedNpcControl.h"
#include "game/run/roads/Ground.h"
#include "game/run/roads/RoadIndependentCamera.h"
#include "game/run/roads/StoryControl.h"
#include "game/run/roads/TrainModeTrigger.h"
#include "game/run/schemes/ObstacleGroupBase.h"
#include "leveldata/editor/RecordOrigin.h"
#include "leveldata/records/ObstacleGroupData.h"

namespace {

// One object with one component for each record.
template <class Record, class Placed>
struct Kind {
  // Pointers to members let one loop reach both lists of a kind, as data.*records and
  // scheme.*placed.
  std::vector<Record> ObstacleGroupData::*records;
  std::vector<Ref<Placed>> ObstacleGroupBase::*placed;
  const char* name;  // of the objects
  // Both create and find ask this function, so an object that was moved returns to the parent
  // under which a run would create it.
  Object& (*parentOf)(ObstacleGroupBase& scheme, const Record& record);
};

Object& roadOrScheme(ObstacleGroupBase& scheme, const CameraParameterRecorderData& record) {
  // On the road, a zone meant for all schemes does not depend on this scheme being active. Without
  // a road above, the scheme takes it.
  Ref<Ground> road = scheme.object().getAbove<Ground>();
  bool isForAll = record.type == CameraRecorderType::适用于所有障碍方案;
  return isForAll && road ? road->object() : scheme.object();
}

// The number is an index into the sorted list plus 1, so the fields must be created and arranged
// before this is called. With two fields, 2 gives the second, and 0 or 3 gives null.
EnemyField* fieldOf(const ObstacleGroupBase& scheme, int fieldId) {
  return fieldId >= 1 && fieldId <= std::ssize(scheme.enemyFields)
             ? &*scheme.enemyFields[fieldId - 1]
             : nullptr;
}

Object& waveOrScheme(ObstacleGroupBase& scheme, const ObstacleCameraData& record) {
  EnemyField* field = fieldOf(scheme, record.fildID);
  if (!field) return scheme.object();
  Ref<EnemyContainer> wave = field->GetEnemyContainer(record.enemyContainerID);
  // A wave that is not found leaves the camera on its field instead of the scheme.
  return wave ? wave->object() : field->object();
}

Object& fieldOrScheme(ObstacleGroupBase& scheme, const ObstacleCGData& record) {
  EnemyField* field = fieldOf(scheme, record.fildId);
  return field ? field->object() : scheme.object();
}

template <class Record>
Object& below(ObstacleGroupBase& scheme, const Record&) {
  return scheme.object();
}

using Data = ObstacleGroupData;
using Scheme = ObstacleGroupBase;

// The fields come first, because others stand in them.
constexpr std::tuple kKinds{
    Kind{&Data::enemyFields, &Scheme::enemyFields, "场", below},
    Kind{&Data::cameraParameterRecord, &Scheme::cameraParmRecord, "相机参数", roadOrScheme},
    Kind{&Data::storyControl, &Scheme::storyControl, "剧情", below},
    Kind{&Data::obstacleCameras, &Scheme::obstacleCameras, "障碍物摄像机", waveOrScheme},
    Kind{&Data::obstacleCG, &Scheme::obstacleCG, "障碍物开场CG", fieldOrScheme},
    Kind{&Data::trainModeTrigger, &Scheme::trainModeTrigger, "火车触发器", below},
    Kind{&Data::pushPoints, &Scheme::pushPoints, "推送点", below},
    Kind{&Data::trapControls, &Scheme::trapControls, "陷阱", below},
    Kind{&Data::independentCameras, &Scheme::independentCameras, "独立剧情相机", below},
};

template <class Do>
void forEachKind(Do&& act) {
  // The fold over the comma runs the kinds strictly in the order of the table, on which fieldOf
  // depends.
  std::apply([&](const auto&... kind) { (act(kind), ...); }, kKinds);
}

// Does nothing for types without an overload. An overload must be declared above create and find,
// or they would silently take this empty one.
template <class Placed>
void arrange(std::vector<Ref<Placed>>&) {}

// The hero meets them in this order.
void arrange(std::vector<Ref<EnemyField>>& fields) {
  // The order decides the numbers of the fields. Of two fields at z 40 and z 10, the second
  // becomes number 1. Fields with the same z keep their order.
  std::ranges::stable_sort(fields, {}, [](const auto& field) { return field->object().position().z; });
}

template <class Placed>
void findParts(const std::vector<Ref<Placed>>&) {}

// A designer may have copied or deleted some, or hung them into another field. A run counts waves from 0.
void findParts(const std::vector<Ref<EnemyField>>& fields) {
  for (const Ref<EnemyField>& field : fields) {
    auto waves = field->object().getAllBelow<EnemyContainer>();
    // Gaps and duplicates vanish, but the order stays. Waves numbered 0, 2 and 2 become 0, 1 and
    // 2, and the two equal ones keep the order in which they were found.
    std::ranges::stable_sort(waves, {}, [](const auto& wave) { return wave->containerID; });
    for (int number = 0; const Ref<EnemyContainer>& wave : waves) wave->containerID = number++;
    field->enemyWaves.assign(waves.begin(), waves.end());
    field->protectedNpcCtrl = field->object().getBelow<ProtectedNpcControl>();

    auto need = [&](Ref<Object>& mark, const char* name, float z) {
      // A mark that exists keeps its place. The reference leads to the member of the field, so a
      // new mark is entered there at once.
      if (mark) return;
      mark = Object::create(name, field->object());
      mark->setLocalPosition({0, 0, z});
    };
    need(field->start, "start", -5);
    need(field->end, "end", 5);
    if (!field->isBossRange) continue;
    // The marks of a boss range start out where the field begins and ends, so start and end must
    // exist before.
    need(field->bossLeft, "boss left", field->start->localPosition().z);
    need(field->bossRight, "boss right", field->end->localPosition().z);
  }
}

// In a run, each field waits for its turn.
template <class Placed>
void rest(const std::vector<Ref<Placed>>&) {}
void rest(const std::vector<Ref<EnemyField>>& fields) {
  for (const Ref<EnemyField>& field : fields) field->object().setActive(false);
}

// A zone that stands on an obstacle is no part of the scheme.
void arrange(std::vector<Ref<CameraParameterRecorder>>& zones) {
  // The zone leaves only the list, not the scene, so write makes no record of it and find does not
  // move it. In create this removes nothing, because each zone has a new object of its own.
  std::erase_if(
      zones, [](const auto& zone) { return bool(zone->object().template get<ObstacleComponent>()); });
}

// The wave on which it stands, or else the scheme. A record has its pose in the scheme.
void hangOnWave(ObstacleContainer& container, ObstacleGroupBase& scheme) {
  EnemyField* field = fieldOf(scheme, container.enemyFieldId);
  Ref<EnemyContainer> wave = field ? field->GetEnemyContainer(container.enemyContainerId) : nullptr;
  if (wave) container.object().setParent(wave->object());
}

// A designer may have put it into another field or wave.
template <class Placed>
auto recordOf(const ObstacleGroupBase&, const Placed& placed) {
  return placed.Serialize();
}
ObstacleCameraData recordOf(const ObstacleGroupBase& scheme, const ObstacleCamera& camera) {
  ObstacleCameraData record = camera.Serialize();
  // The place in the tree overrules the number that the component carries. Without a wave above,
  // the old wave number stays in the record.
  record.fildID = scheme.GetEnemyFieldID(camera.object().getAbove<EnemyField>());
  if (auto wave = camera.object().getAbove<EnemyContainer>()) record.enemyContainerID = wave->containerID;
  return record;
}
ObstacleCGData recordOf(const ObstacleGroupBase& scheme, const ObstacleCG& scene) {
  ObstacleCGData record = scene.Serialize();
  record.fildId = scheme.GetEnemyFieldID(scene.object().getAbove<EnemyField>());
  return record;
}

void createContainers(ObstacleGroupBase& scheme) {
  // This drops only the references. Objects of an earlier call are the business of destroy.
  scheme.obstacleContainers.clear();
  for (const ObstacleContainerFieldInfo& info : scheme.obstacleContainerList) {
    // The number in the name counts the containers from 1 and may differ from containerId, which
    // comes from the info.
    int number = int(scheme.obstacleContainers.size()) + 1;
    Object& shown = Object::create(fmt::format("障碍组容器{}", number), &scheme.object());
    shown.setLayer(Project::layer("Obstacle"));
    shown.add<BoxCollider>().setTrigger(true);
    auto& container = shown.add<ObstacleContainer>();
    container.containerId = info.containerId;
    container.enemyFieldId = info.enemyFieldId;
    container.enemyContainerId = info.enemyContainerId;
    container.Deserialize(info);
    scheme.obstacleContainers.push_back(container);
  }
}

void prepareForDesigner(ObstacleGroupBase& scheme, const ObstacleGroupData& data) {
  for (std::size_t i = 0; i < scheme.obstacleContainers.size(); ++i) {
    // This cannot happen in createContainers, which runs before the fields and waves exist. The
    // index is valid for both lists only if obstacleContainerList was filled from the same data in
    // the same order.
    hangOnWave(*scheme.obstacleContainers[i], scheme);
    RecordOrigin::remember(scheme.obstacleContainers[i]->object(), int(i), data.obstacleContainerList[i]);
  }
}

template <class Placed>
void destroyAll(std::vector<Ref<Placed>>& placed) {
  // A reference may be empty by now: a camera can stand on a field, and the fields are destroyed
  // first.
  for (const Ref<Placed>& one : placed)
    if (one) one->object().destroy();
  placed.clear();
}

}  // namespace

void SchemeObjects::create(ObstacleGroupBase& scheme, const ObstacleGroupData& data, bool isPlaying) {
  createContainers(scheme);
  forEachKind([&]<class Record, class Placed>(const Kind<Record, Placed>& kind) {
    auto& placed = scheme.*kind.placed;
    placed.clear();
    for (const Record& record : data.*kind.records) {
      auto& component = Object::create(kind.name, &kind.parentOf(scheme, record)).template add<Placed>();
      component.Deserialize(record);
      // Before the component is added, the size of the list equals the index of its record, 0 for
      // the first. It has to be taken here, because arrange may change the order later.
      if (!isPlaying) RecordOrigin::remember(component.object(), int(placed.size()), record);
      placed.push_back(component);
    }
    // All objects of a kind must exist before they are sorted, and the fields must be sorted
    // before a later kind asks for one by number.
    arrange(placed);
    if (isPlaying) rest(placed);
  });
  if (!isPlaying) prepareForDesigner(scheme, data);
}

ObstacleGroupData SchemeObjects::read(const ObstacleGroupBase& scheme) {
  ObstacleGroupData data;
  forEachKind([&](const auto& kind) {
    // Takes what the components themselves hold, without looking at their place in the tree as
    // write does. Containers, obstacles and pickup groups are not filled in.
    for (const auto& placed : scheme.*kind.placed) (data.*kind.records).push_back(placed->Serialize());
  });
  return data;
}

void SchemeObjects::find(ObstacleGroupBase& scheme) {
  // The fields are sorted and their waves numbered in the first round, so recordOf finds valid
  // numbers when the cameras follow.
  forEachKind([&]<class Record, class Placed>(const Kind<Record, Placed>& kind) {
    auto& placed = scheme.*kind.placed;
    auto found = scheme.object().getAllBelow<Placed>();
    placed.assign(found.begin(), found.end());
    arrange(placed);
    findParts(placed);
    // A designer may have hung it elsewhere, but the pose in its record counts from where a run creates it.
    for (const Ref<Placed>& one : placed)
      one->object().setParent(kind.parentOf(scheme, recordOf(scheme, *one)));
  });
}

void SchemeObjects::remember(ObstacleGroupBase& scheme) {
  // Uses the same recordOf as write, so the two do not differ merely in the way a record is made.
  forEachKind([&](const auto& kind) {
    for (const auto& placed : scheme.*kind.placed)
      RecordOrigin::show(placed->object(), recordOf(scheme, *placed));
  });
}

void SchemeObjects::write(const ObstacleGroupBase& scheme, ObstacleGroupData& data) {
  forEachKind([&](const auto& kind) {
    // Each list of the record is replaced as a whole, so a part that find no longer met drops out
    // of the data.
    data.*kind.records = RecordOrigin::inOrder(
        scheme.*kind.placed, [&](const auto& placed) { return recordOf(scheme, placed); });
  });
}

void SchemeObjects::destroy(ObstacleGroupBase& scheme) {
  destroyAll(scheme.obstacleContainers);
  forEachKind([&](const auto& kind) { destroyAll(scheme.*kind.placed); });
}
