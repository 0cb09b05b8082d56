/*
 * Sets up a small running game with templates written as text, managers, a camera, a hero and one
 * ground. The constructor does all of it in order, and sets the state to Running last, when
 * everything is in place. Tests then call enter to lay out a scheme, walkTo to move the hero and
 * beatAll to clear the enemies. Each of these ends with a step, so the game has reacted before the
 * test looks. EnemyManager's list is the shared state that present and beatAll read.
 */
#include "tests/game/run/schemes/RoadTest.h"

#include "engine/render/Camera.h"
#include "engine/scene/Project.h"
#include "engine/scene/Template.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/PlayerControl.h"
#include "game/pickups/LostItemManager.h"
#include "game/run/control/GameControl.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/loading/AssetManager.h"
#include "game/run/loading/SpawnManager.h"
#include "game/run/roads/Ground.h"
#include "game/run/roads/GroundManager.h"
#include "game/run/schemes/ObstacleGroup.h"
#include "leveldata/records/ObstacleGroupData.h"

const Class Dummy::description = Class::of<Dummy, EnemyBase>("Dummy");

// The callback is kept here as well as passed on to the base, so that call() can fire it by hand.
// Resetting isBeaten means that a Dummy initialised a second time starts unbeaten.
void Dummy::Init(const Ref<EnemyControl>& place, const Ref<ObstacleMoveComponent>& path,
                 const Callback<>& called, bool isTutorial) {
  EnemyBase::Init(place, path, called, isTutorial);
  m_called = called;
  isBeaten = false;
}

RoadTest::RoadTest() {
  Project::use(
      {.layers = {{"Default", ""},
                  {"Ground", "Player Obstacle"},
                  {"Obstacle", "Player"},
                  {"Player", ""},
                  {"Look", ""}},
       .tags = {{"Player"}, {"Enemy"}, {"Obstacle"}, {"Trap"}, {"Boss"}, {"MainCamera"}}});
  // The templates must be written before the pool is filled below, because Coin and Melon are
  // loaded there at once.
  content.write("Enemy/One.xml", "<object name='One'><Dummy/></object>");
  content.write("Enemy/Two.xml", "<object name='Two'><Dummy/></object>");
  content.write("Obstacle/Crate.xml", "<object name='Crate'><ObstacleComponent/></object>");
  content.write("Coin.xml",
                "<object name='Coin'><PickupSpawn spawnID='1' gravity='10'><pickupData "
                "num='5'/></PickupSpawn></object>");
  content.write(
      "Melon.xml",
      "<object name='Melon'><PickupSpawn spawnID='2'><pickupData type='1' num='3'/></PickupSpawn></object>");

  auto& pool = managers.add<SpawnManager>();
  pool.enemyNames = {"One", "Two"};
  pool.prefabNames = {"Crate"};
  pool.pickups = {Resources::load<Template>("Coin"), Resources::load<Template>("Melon")};
  pool.leftFieldWall = Object::createInactive("left wall");
  pool.rightFieldWall = Object::createInactive("right wall");
  managers.add<EnemyManager>();
  managers.add<LostItemManager>();
  managers.add<LevelModelManager>();
  managers.add<AssetManager>();
  managers.add<GameControl>().setEnabled(false);

  Object& view = Object::create("CameraBox");
  auto& camera = Object::create("Camera", view).add<Camera>();
  auto& cameras = view.add<CameraFollow>();
  cameras.cam = {camera};
  cameras.setEnabled(false);
  auto& control = Object::create("Player").add<PlayerControl>();
  control.setEnabled(false);  // the tests move him
  control.playerAction = control.object().add<PlayerAction>();
  hero = control.object();

  auto& ground = road.add<Ground>();
  ground.start = Object::create("start", road);
  ground.end = Object::create("end", road);
  // start keeps its default place, so the ground reaches 150 along z.
  ground.end->setPosition({0, 0, 150});
  managers.add<GroundManager>().curGround = ground;
  Master::GameState(GameState::Running);
}

ObstacleGroup& RoadTest::enter(const ObstacleGroupData& data) {
  auto& scheme = Object::create("障碍方案1", road).add<ObstacleGroup>();
  scheme.CreateObstacleGroup(data, true);
  scheme.ShowObstacles();
  step();
  return scheme;
}

void RoadTest::walkTo(float z) {
  hero->setPosition({0, 0, z});
  step();
}

// Gives one entry for each enemy, so a kind that is there twice is listed twice.
std::vector<int> RoadTest::present() const {
  std::vector<int> kinds;
  for (const Ref<EnemyBase>& enemy : EnemyManager::instance->enemyList) kinds.push_back(enemy->enemyID);
  return kinds;
}

void RoadTest::beatAll() {
  // The loop runs over a copy of the list, because an enemy that leaves it during Recycle would
  // otherwise invalidate the iteration.
  for (const Ref<EnemyBase>& enemy : std::vector(EnemyManager::instance->enemyList)) enemy->Recycle();
  step();
}
