/*
 * Moves a holder of obstacles and pickups once its activation allows it, and leaves the way itself
 * to one of two movers. Deserialize chooses the mover by type, so it comes before Init, which puts
 * everything back to wait. The hero's nearness, his touch, or calls about time, waves and enemies
 * set m_enabled; from then on onFrame updates the mover while the game runs, until the next Init.
 */
#include "game/obstacles/ObstacleContainer.h"

#include "engine/physics/Collider.h"
#include "engine/scene/Class.h"
#include "engine/scene/EditedScene.h"
#include "game/enemies/figures/EnemyBase.h"
#include "game/hero/control/PlayerControl.h"
#include "game/obstacles/movers/SplineObstacleNodes.h"
#include "game/run/control/Master.h"

const Class ObstacleContainer::description =
    Class::of<ObstacleContainer>("ObstacleContainer").field("data", &ObstacleContainer::data);

ObstacleMover& ObstacleContainer::mover() {
  if (m_type == ObstacleContainerType::两点移动) return m_moveObstacleAttribute;
  return m_splineObstacleAttribute;
}

void ObstacleContainer::Deserialize(const ObstacleContainerFieldInfo& info) {
  info.place(object());
  if (Ref<BoxCollider> box = object().get<BoxCollider>()) {
    box->setCentre(info.center);
    box->setSize(info.size);
  }
  // The type goes first, since mover() chooses by it and the record would otherwise reach the
  // wrong one.
  m_type = info.type;
  mover().Deserialize(info, object());
  if (!EditedScene::isOn()) return;
  data = info;
  if (m_type == ObstacleContainerType::曲线移动) SplineObstacleNodes::show(object(), info);
}

ObstacleContainerFieldInfo ObstacleContainer::Serialized() const {
  return ObstacleContainerFieldInfo::CreateObstacleContainerInfo(*this);
}

void ObstacleContainer::Init() {
  m_enabled = false;
  // An enemy given before Init is forgotten, so SetActiveEnemy has to come after it.
  m_activeEnemy = nullptr;
  if (Ref<BoxCollider> box = object().get<BoxCollider>())
    box->setEnabled(mover().activation.activeType == ActiveType::触发器激活);
  // A curve moves the child and not the container, so the child needs its own way back before the
  // mover is set up with it.
  if (m_child) PlacedData{.localScale = Vec3(1)}.place(*m_child);
  mover().Init(object(), GetObstaclesTrans());
  mover().Reset();
}

// Two points move the container itself. A curve moves a child that is created at first need and
// kept for later runs.
Object& ObstacleContainer::GetObstaclesTrans() {
  if (m_type == ObstacleContainerType::两点移动) return object();
  if (!m_child) m_child = Object::create("Spline_Child", object());
  return *m_child;
}

void ObstacleContainer::onFrame() {
  if (!Master::IsGameRun() || !PlayerControl::instance) return;
  const Object& hero = *PlayerControl::instance->trans;
  if (!m_enabled) m_enabled = mover().activation.IsHeroNear(object().position(), hero.forward());
  if (m_enabled) mover().Update();
}

void ObstacleContainer::onContactEnter(Collider& other) {
  if (!other.object().hasTag("Player")) return;
  // Off after the first touch; Init turns it on again only for 触发器激活.
  object().get<BoxCollider>()->setEnabled(false);
  m_enabled = true;
}

// The number of the wave is compared with that of the container itself, as levels count on.
void ObstacleContainer::UpdateFieldTime(int waveIndex, float time) {
  if (waveIndex == containerId && mover().activation.IsTime(time)) m_enabled = true;
}

void ObstacleContainer::EnemyWaveFinished(int waveIndex) {
  if (waveIndex == containerId && mover().activation.IsWaveFinished()) m_enabled = true;
}

void ObstacleContainer::UpdateEnemyTrigger() {
  if (m_enabled || !m_activeEnemy || !mover().activation.IsEnemyReady(*m_activeEnemy)) return;
  m_activeEnemy = nullptr;
  m_enabled = true;
}

// Once started it waits for no enemy, hence -1.
int ObstacleContainer::GetActiveEnemyID() const {
  return m_enabled ? -1 : mover().activation.GetActiveEnemyID();
}

void ObstacleContainer::SetActiveEnemy(EnemyBase& enemy) {
  m_activeEnemy = enemy;
}
