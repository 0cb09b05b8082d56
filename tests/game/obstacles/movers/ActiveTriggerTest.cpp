/*
 * Checks when the trigger box of an obstacle can be touched. The obstacle names a field and a
 * wave, the box compares them with the current field of GroundManager, and a touch by the hero
 * counts only in that wave.
 */
#include "game/obstacles/movers/ActiveTrigger.h"

#include "engine/physics/Collider.h"
#include "engine/scene/Project.h"
#include "game/enemies/fields/EnemyField.h"
#include "game/obstacles/ObstacleComponent.h"
#include "game/run/roads/GroundManager.h"
#include "tests/game/run/schemes/RoadTest.h"

namespace {

// The box is armed as long as its collider is on.
TEST_F(RoadTest, ABoxWaitsForItsWaveAndIsArmedAnewWithItsObstacle) {
  hero->setTag("Player");
  hero->setLayer(Project::layer("Player"));
  hero->add<SphereCollider>().setTrigger(true);
  Object& crate = Object::create("crate");
  auto& obstacle = crate.add<ObstacleComponent>();
  obstacle.fieldID = 1;
  obstacle.enemyContainerID = 2;
  Object& trigger = Object::create("Trigger_Box", crate);
  trigger.setLayer(Project::layer("Obstacle"));
  auto& box = trigger.add<BoxCollider>();
  box.setTrigger(true);
  trigger.add<ActiveTrigger>();

  auto& field = Object::create("field").add<EnemyField>();
  // The field's own logic is off, so waveCounter changes only where the test sets it.
  field.setEnabled(false);
  field.id = 1;
  field.waveCounter = 1;
  GroundManager::instance->curEnemyField = field;
  // The hero overlaps the box for three frames in wave 1, but the obstacle waits for wave 2.
  step(3);
  EXPECT_TRUE(box.isEnabled());
  field.waveCounter = 2;
  step();
  EXPECT_FALSE(box.isEnabled());

  // Switching the obstacle off and on, as happens on reuse, has to arm the box again.
  crate.setActive(false);
  crate.setActive(true);
  EXPECT_TRUE(box.isEnabled());
}

}  // namespace
