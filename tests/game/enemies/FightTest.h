// The hero at 0, facing right, and enemies whose graphs a test writes. The field reaches from -50 to 50.
#pragma once

#include "engine/graph/BehaviourGraph.h"
#include "game/enemies/figures/Enemy.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/hero/action/AttackData.h"
#include "tests/game/hero/HeroTest.h"
#include "tests/support/ContentFolder.h"

class FightTest : public HeroTest {
 protected:
  FightTest();

  // An enemy that has entered and can be hit. It does what the first state says, `<to>` and all; the other states are those of
  // all enemies. Its clip "Second" takes a second.
  Enemy& enemyAt(float z, const std::string& firstState = "", const std::string& fields = "");

  template <class T>
  static T get(const Enemy& enemy, const char* variable) {
    return graphOf(enemy).variable<T>(variable);
  }
  template <class T>
  static void set(const Enemy& enemy, const char* variable, T value) {
    graphOf(enemy).variable<T>(variable).set(value);
  }
  static BehaviourGraph& graphOf(const Enemy& enemy) { return *enemy.object().get<BehaviourGraph>(); }

  void putHero(float z) { hero.object().setPosition({0, 0, z}); }
  int lost() const { return 1000 - health.HealthyValue(); }  // of his health

  ContentFolder content;
  // A blow of the hero that hits everybody up to 3 ahead for 20.
  PlayerAttackData blow{.damageMultiple = 1, .maxAttackHeight = 2, .maxAttackDistance = 3};
};
