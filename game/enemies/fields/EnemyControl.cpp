/*
 * Brings one enemy of a wave into the fight and sets it up. Three ways lead to CreateEnemy(): the
 * field calls it for enemies that come by time or with the wave, onFrame for those that wait for
 * the hero, and CreateActiveEnemys for those that a key enemy calls. The flag enabled records that
 * the entry was used. Deserialize fills the data, and Init must wait until the whole wave exists,
 * since it looks up neighbours.
 */
#include "game/enemies/fields/EnemyControl.h"

#include "engine/base/Console.h"
#include "engine/render/Camera.h"
#include "engine/scene/Class.h"
#include "game/enemies/boss/NianBoss.h"
#include "game/enemies/fields/EnemyContainer.h"
#include "game/enemies/fields/EnemyField.h"
#include "game/enemies/figures/Enemy.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/PlayerControl.h"
#include "game/obstacles/ObstacleMoveComponent.h"
#include "game/run/control/Master.h"
#include "game/run/loading/SpawnManager.h"
#include "game/run/roads/GroundManager.h"
#include "game/run/schemes/ObstacleGroupBase.h"

const Class EnemyControl::description =
    Class::of<EnemyControl>("EnemyControl").field("data", &EnemyControl::data);

namespace {

constexpr float kScreenWidth = 800;  // in which level data gives places on the screen

}  // namespace

void EnemyControl::onEnabled() {
  // Switching the object on makes the entry fresh again and drops a call that was still waiting.
  enabled = false;
  m_calling.stop();
  if (!m_moveComponent) m_moveComponent = object().get<ObstacleMoveComponent>();
}

void EnemyControl::Init() {
  m_container = object().parent()->get<EnemyContainer>();
  m_obstacleGroup = object().getAbove<ObstacleGroupBase>();
  m_activeEnemyList.clear();
  if (!data.isKeyEnemy) return;
  // Level data counts enemies from 1, so 1 means enemys[0]. A number outside the wave is reported
  // and left out.
  for (int place : data.activeEnemyIndex)
    if (place >= 1 && place <= std::ssize(m_container->enemys))
      m_activeEnemyList.push_back(m_container->enemys[place - 1]);
    else
      Console::error("{}: there is no enemy {} to call in this wave", object().path(), place);
}

Ref<ObstacleGroupBase> EnemyControl::GetObstacleGroup() const {
  return m_obstacleGroup;
}

Ref<EnemyBase> EnemyControl::CreateEnemy() {
  if (data.isBoss() && enabled) return {};  // the waves repeat while he lives
  // Set before the figure is looked for, so that onFrame does not try again in each frame when
  // there is none.
  enabled = true;
  SpawnType kind = data.isBoss() ? SpawnType::Boss1 : SpawnType::小怪;
  Ref<Object> figure = SpawnManager::instance->GetSpawnObject(kind, data.enemyID);
  if (!figure) return {};
  Ref<Enemy> ordinary = figure->get<Enemy>();
  figure->setParent(EnemyManager::instance->object());
  // The figure is placed before Init and switched on only at the end, when it is fully set up. A
  // figure without an Enemy component gets no side offset.
  figure->setPosition(EntrancePosition(ordinary ? ordinary->sideOffset : 0));
  figure->setRotation(Quat::none());
  figure->setLocalScale(object().localScale());

  Ref<EnemyBase> enemy = figure->get<EnemyBase>();
  // Only a key enemy gets a way to call the others; the rest receive an empty callback.
  Callback<> called = data.isKeyEnemy ? Callback<>(*this, &EnemyControl::CreateActiveEnemy) : nullptr;
  enemy->Init(*this, m_moveComponent, called, false);
  enemy->index = id;
  if (auto boss = figure->get<NianBoss>()) boss->SetBossData(data.bossAttackData, data.bossWeakLastBlood);
  // EnemyField::Arm tells the enemies that are already present; one that comes later has missed
  // that and is told here.
  if (ordinary && GroundManager::instance->hasFieldActive) ordinary->FieldActive();
  figure->setActive(true);
  EnemyManager::instance->AddEnemy(enemy);
  return enemy;
}

// The hero may fight at the end of his field, where the edge of the screen is outside. From there an enemy that keeps its
// distance would never come in, and nobody can hit it.
Vec3 EnemyControl::EntrancePosition(float sideOffset) const {
  Vec3 place = object().position();
  if (data.activeType != ActivityType::时间触发 || !data.isScreenMode) return place;
  const Camera& camera = *CameraFollow::instance->GetMainCamera();
  Vec3 onScreen = camera.toScreen(place);
  // Scales the place to the real screen: 400 of 800 becomes pixel 960 on a screen 1920 wide.
  onScreen.x = data.screenPosX * camera.pixels().x / kScreenWidth;
  place.z = camera.fromScreen(onScreen).z;  // a camera that looks aslant would lead off the road
  const EnemyManager& manager = *EnemyManager::instance;
  place.z = std::min(place.z, manager.GetRightLimited(sideOffset));
  // The left limit comes last, so it wins if the two should cross.
  place.z = std::max(place.z, manager.GetLeftLimited(sideOffset));
  return place;
}

// The hero comes near.
void EnemyControl::onFrame() {
  if (enabled || data.activeType != ActivityType::距离触发 || data.isActiveEnemy) return;
  if (!Master::IsGameRun() || !EnemyField::MayEnemysEnter()) return;
  Ref<EnemyField> field = GroundManager::instance->curEnemyField;
  // An entry in a wave answers only while that wave is the current one of the current field. One
  // without a wave skips this test.
  if (m_container && !(field && field->CheckEnemyWave(m_container))) return;
  float ahead = object().position().z - PlayerControl::instance->trans->position().z;
  // Once the hero has passed the place, ahead is negative, so the enemy enters then too.
  if (ahead > data.activeDistance) return;
  CreateEnemy();
  // Taken off the list even if no enemy came, because the field does not finish a wave while this
  // list has entries.
  std::erase(EnemyManager::instance->fieldDisEnemyControlList, Ref(*this));
}

void EnemyControl::CreateActiveEnemy() {
  // The others may have to wait for their entry, so a routine does the calling.
  m_calling.start(*this, &EnemyControl::CreateActiveEnemys);
}

Routine EnemyControl::CreateActiveEnemys() {
  while (!EnemyField::MayEnemysEnter()) co_await nextFrame();
  // Entries called this way skip the tests of time and distance. A boss that has already entered
  // is not made twice.
  for (const Ref<EnemyControl>& called : m_activeEnemyList) called->CreateEnemy();
}

EnemyControlData EnemyControl::Serialize() const {
  EnemyControlData record = data;
  record.readPlaceOf(object());
  return record;
}

void EnemyControl::Deserialize(const EnemyControlData& record, int placeInWave) {
  data = record;
  id = placeInWave;
  record.place(object());
  // Gives code that uses the drops an empty record to read when the level data has none.
  if (!data.lostItemData) data.lostItemData = std::make_shared<EnemyLostItemData>();
  // The path component is added only for enemies whose data has a path.
  if (data.obstacleMoveComponent)
    object().getOrAdd<ObstacleMoveComponent>().Deserialize(*data.obstacleMoveComponent);
}
