/*
 * Sets up a hero with 1000 health and two kinds of enemies, and builds enemies from graphs and
 * templates written on the spot.
 */
#include "tests/game/enemies/FightTest.h"

#include "engine/scene/Template.h"

FightTest::FightTest() {
  content.write("Clips/Test.xml", R"(<clips><clip name="Second" length="1"/></clips>)");
  health.maxHP = 1000;
  health.HealthyValue(1000);
  health.attack = 20, health.defend = 0;
  EnemyManager::instance->SetEnemyLimited(-50, 50);
  putHero(0);
  EnemyManager::instance->InitEnemyAttributes(
      {{.enemyID = 1, .hp = 100, .attack = 30, .stamina = 0},
       {.enemyID = 2, .hp = 100, .attack = 30, .stamina = 3}});
}

Enemy& FightTest::enemyAt(float z, const std::string& firstState, const std::string& fields) {
  // A new name for each call keeps a template loaded earlier from being used again.
  static int kinds = 0;
  std::string name = "Foe" + std::to_string(++kinds);
  content.write(
      "Graphs/" + name + ".xml",
      R"(<graph like="Graphs/Enemy" events="Told"><state name="Enter">)" + firstState + "</state></graph>");
  content.write(
      name + ".xml", "<object name='Foe'><ClipPlayer clips='Clips/Test'/><BehaviourGraph graph='Graphs/" +
                         name + "'/><Enemy " + fields + "/></object>");
  Object& object = Resources::load<Template>(name)->copyInactive();
  object.setPosition({0, 0, z});
  Enemy& enemy = *object.get<Enemy>();
  if (enemy.enemyID == 0) enemy.enemyID = 1;
  enemy.Init(nullptr, nullptr, nullptr, false);
  enemy.FieldActive();
  set(enemy, "是否出场状态", false);
  EnemyManager::instance->AddEnemy(enemy);
  // The enemy wakes only after its setup, and two steps let its first state begin before the test
  // goes on.
  object.setActive(true);
  step(2);
  return enemy;
}
