/*
 * Leads the hero through the enemy fields of a scheme and lends obstacles from the pool.
 * UpdateEnemyField watches the field at enemyFieldIndex; when its waves are done, CloseField opens
 * the next one or, after the last, raises isEnterNextRoad unless a train ride follows. FinishRoad
 * then waits until no enemy is left. TakeObstacle is the one way in for obstacles, near the hero
 * or in a field, and ReturnObstacles gives them back. Both rely on slots that run parallel to
 * obstacleInfoList.
 */
#include "game/run/schemes/ObstacleGroupBase.h"

#include "engine/scene/Class.h"
#include "engine/scene/Template.h"
#include "game/enemies/fields/EnemyContainer.h"
#include "game/enemies/fields/EnemyField.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/control/PlayerControl.h"
#include "game/obstacles/ObstacleCG.h"
#include "game/obstacles/ObstacleCamera.h"
#include "game/obstacles/ObstacleComponent.h"
#include "game/obstacles/ObstacleContainer.h"
#include "game/pickups/LostItemManager.h"
#include "game/pickups/PickupSpawnGroup.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/loading/SpawnManager.h"
#include "game/run/roads/GroundManager.h"
#include "game/run/roads/RoadIndependentCamera.h"
#include "game/run/roads/TrainContainer.h"

const Class ObstacleGroupBase::description = Class::of<ObstacleGroupBase>("ObstacleGroupBase");

namespace {

// The members of a list that belong to one field.
template <class T>
std::vector<Ref<T>> ofField(const std::vector<Ref<T>>& all, int T::*fieldOf, int fieldId) {
  std::vector<Ref<T>> own;
  for (const Ref<T>& one : all)
    if (one && (*one).*fieldOf == fieldId) own.push_back(one);
  return own;
}

}  // namespace

void ObstacleGroupBase::InitEnemyFields() {
  enemyFieldIndex = 0;
  // All are switched off first, so that of these fields only the one opened next is active.
  for (const Ref<EnemyField>& field : enemyFields) field->object().setActive(false);
  if (!enemyFields.empty()) OpenField(0);
}

void ObstacleGroupBase::OpenField(int index) {
  EnemyField& field = *enemyFields[index];
  field.object().setActive(true);
  ShowEnemyField(field);
  // Both parts must hold: with three fields, index 2 gives 3 == 3, but the field counts as last
  // only when the road is the last one too.
  bool isLast = index + 1 == std::ssize(enemyFields) && GroundManager::instance->IsLastRoad();
  field.Init(index + 1, *this, isLast);
}

void ObstacleGroupBase::ShowEnemyField(EnemyField& field) {
  // Field numbers start at 1, so the field at index 0 collects everything marked 1, and 0 is left
  // for what belongs to no field.
  int id = GetEnemyFieldID(field);
  field.SetObstacles(ShowFieldObstacles(field));
  field.SetObstacles(ofField(obstacleContainers, &ObstacleContainer::enemyFieldId, id));
  field.SetObstacles(ofField(obstacleCameras, &ObstacleCamera::fildID, id));
  field.SetObstacles(ofField(obstacleCG, &ObstacleCG::fieldID, id));
}

// The poses of obstacles are relative to their wave, but the obstacles outlive the field.
std::vector<Ref<ObstacleComponent>> ObstacleGroupBase::ShowFieldObstacles(EnemyField& field) {
  std::vector<Ref<ObstacleComponent>> shown;
  for (int i = 0, id = GetEnemyFieldID(field); i < std::ssize(obstacleInfoList); ++i) {
    if (obstacleInfoList[i].fieldID != id) continue;
    Ref<EnemyContainer> wave = field.GetEnemyContainer(obstacleInfoList[i].enemyContainerID);
    // TakeObstacle applies the record while the obstacle hangs on its wave, or on the field when
    // the wave is not found. Moving it to the scheme earlier would apply the pose to the wrong
    // parent.
    Ref<ObstacleComponent> obstacle = TakeObstacle(i, wave ? wave->object() : field.object());
    if (!obstacle) continue;
    obstacle->object().setParent(object());
    obstacle->Init();
    shown.push_back(obstacle);
  }
  return shown;
}

bool ObstacleGroupBase::BelongsToField(const ObstacleComponentFieldInfo& info) const {
  Ref<ObstacleContainer> container = GetObstacleContainer(info.containerId);
  // An obstacle with fieldID 0 still counts when its container is tied to a wave.
  // ShowNearObstacles passes over both kinds.
  return info.fieldID >= 1 || (container && container->enemyContainerId >= 1);
}

void ObstacleGroupBase::ShowObstacle(int index) {
  Ref<Object> carrier = GetObstacleContainerTrans(obstacleInfoList[index].containerId);
  if (auto obstacle = TakeObstacle(index, carrier ? carrier : object())) obstacle->Init();
}

// Takes it from the pool and switches it on. None when there is no such obstacle.
Ref<ObstacleComponent> ObstacleGroupBase::TakeObstacle(int index, const Ref<Object>& parent) {
  const ObstacleComponentFieldInfo& info = obstacleInfoList[index];
  Ref<Object> taken = SpawnManager::instance->GetSpawnObject(info.obstacleID);
  if (!taken) return {};
  taken->setParent(parent);
  taken->setActive(true);
  // Stored before the component is looked up, so that ReturnObstacles can give back even an object
  // without an ObstacleComponent.
  obstacleObjs[index] = taken;
  Ref<ObstacleComponent> obstacle = taken->get<ObstacleComponent>();
  obstacleComps[index] = obstacle;
  if (!obstacle) return {};
  // The field and wave numbers are set on the component before Deserialize runs.
  obstacle->fieldID = info.fieldID;
  obstacle->enemyContainerID = info.enemyContainerID;
  obstacle->Deserialize(info, true);
  return obstacle;
}

// One may have gone back to the pool by itself, and stand on another road by now.
void ObstacleGroupBase::ReturnObstacles() {
  for (const Ref<Object>& shown : obstacleObjs)
    if (shown && shown->isBelow(object())) SpawnManager::instance->PutbackSpawnObject(shown);
  // Afterwards the lists have no slots at all; they must be assigned again, as ShowObstacles does,
  // before another obstacle is taken.
  obstacleObjs.clear();
  obstacleComps.clear();
}

void ObstacleGroupBase::ResetContainers() {
  // Containers and records are paired by index, so both lists must keep the same order, with a
  // record for each container.
  for (std::size_t i = 0; i < obstacleContainers.size(); ++i) {
    obstacleContainers[i]->Deserialize(obstacleContainerList[i]);
    obstacleContainers[i]->Init();
  }
}

void ObstacleGroupBase::ShowEffect(Object& cause, const Template& effect, Vec3 position,
                                   const Quat& rotation) {
  Ref<ObstacleGroupBase> scheme = cause.getAbove<ObstacleGroupBase>();
  // If the cause stands in no scheme, the copy gets no parent and is not listed, so RemoveEffects
  // will not remove it.
  Object& shown = effect.copyAt(position, rotation, scheme ? &scheme->object() : nullptr);
  if (scheme) scheme->m_effects.add(shown);
}

void ObstacleGroupBase::RemoveEffects() {
  for (Object& effect : m_effects) {
    // The coins must be hidden before the effect is destroyed, while their group can still be
    // reached.
    if (auto coins = effect.getBelow<PickupSpawnGroup>()) coins->HideAll();
    effect.destroy();
  }
}

void ObstacleGroupBase::UpdateEnemyField() {
  // After the last field the index equals the size, and the first test keeps the list from being
  // read past its end.
  if (enemyFieldIndex < std::ssize(enemyFields) && enemyFields[enemyFieldIndex]->CheckWaveFinish())
    CloseField();
  // This can follow CloseField in the same frame, when the last field has just closed and no enemy
  // is left.
  if (isEnterNextRoad && EnemyManager::instance->enemyList.empty()) FinishRoad();
}

void ObstacleGroupBase::CloseField() {
  GroundManager& road = *GroundManager::instance;
  LostItemManager& lost = *LostItemManager::instance;
  enemyFields[enemyFieldIndex]->object().setActive(false);
  lost.RemoveAllPickup(lost.autoPickupInterval);
  road.hasFieldActive = false;
  SpawnManager::instance->HideFieldWall();

  // With two fields, closing the first moves the index from 0 to 1 and opens the second. Closing
  // that one gives 2, which is past the end, so the road either leads to the train or waits for
  // FinishRoad. The closed field had to be switched off before this step, while the index still
  // pointed to it.
  ++enemyFieldIndex;
  if (enemyFieldIndex < std::ssize(enemyFields)) {
    OpenField(enemyFieldIndex);
    road.ShowGoAnimation();
  } else if (LeadsToTrain()) {
    road.ShowGoAnimation();
  } else {
    isEnterNextRoad = true;
  }
  road.ResetFieldLimited();
}

bool ObstacleGroupBase::LeadsToTrain() const {
  Ref<TrainContainer> train = TrainContainer::instance;
  // The last test leaves out a scheme on the train's own object. Its last field therefore raises
  // isEnterNextRoad instead of pointing to the ride again.
  return train && train->HasEnemyFields() && &train->object() != &object();
}

void ObstacleGroupBase::FinishRoad() {
  GroundManager& road = *GroundManager::instance;
  // Lowered at once, so that the next frame does not finish the road a second time.
  isEnterNextRoad = false;
  road.TrainModeFinished();
  // On the last road the level is completed, and neither the go animation nor the automatic run
  // starts.
  if (!road.HasNextRoad()) return LevelModelManager::instance->LevelComplete();
  road.ShowGoAnimation();
  PlayerControl::instance->playerAction->StartAutoRun();
}

int ObstacleGroupBase::GetEnemyFieldID(const Ref<EnemyField>& field) const {
  auto place = std::ranges::find(enemyFields, field);
  // The test of the field itself matters, because a null reference could match an empty entry of
  // the list. The third field, at index 2, gives 3.
  return field && place != enemyFields.end() ? int(place - enemyFields.begin()) + 1 : 0;
}

Ref<ObstacleContainer> ObstacleGroupBase::GetObstacleContainer(int id) const {
  // If two containers share an id, the first one in the list wins.
  for (const Ref<ObstacleContainer>& container : obstacleContainers)
    if (container && container->containerId == id) return container;
  return {};
}

Ref<Object> ObstacleGroupBase::GetObstacleContainerTrans(int id) const {
  Ref<ObstacleContainer> container = GetObstacleContainer(id);
  return container ? Ref(container->GetObstaclesTrans()) : nullptr;
}

Ref<RoadIndependentCamera> ObstacleGroupBase::GetRoadIndependentCamera(int ID) const {
  // The ID alone is not enough: a camera with the same ID but another trigger type is passed over.
  for (const Ref<RoadIndependentCamera>& camera : independentCameras)
    if (camera->triggerType == TriggerType::怪物触发 && camera->ID == ID) return camera;
  return {};
}

void ObstacleGroupBase::UpdateBrokenLineFiledTime(int fieldId, int waveIndex, float fieldTime) {
  // Slots are empty until their obstacle appears. Those that are filled all get the call, without
  // a check here of the field they belong to.
  for (const Ref<ObstacleComponent>& obstacle : obstacleComps)
    if (obstacle) obstacle->BrokenLineFieldTime(fieldId, waveIndex, fieldTime);
}

void ObstacleGroupBase::UpdateBrokenLineWaveFinished(int fieldId, int waveIndex) {
  for (const Ref<ObstacleComponent>& obstacle : obstacleComps)
    if (obstacle) obstacle->BrokenLineEnemyWaveFinished(fieldId, waveIndex);
}
