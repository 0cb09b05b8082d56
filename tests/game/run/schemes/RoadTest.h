// A road with a hero on it, and the managers of a run without a HUD. Enemies are dummies that a test beats by hand.
#pragma once

#include "game/enemies/figures/EnemyBase.h"
#include "game/run/control/Master.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/EngineTest.h"

class ObstacleGroup;
struct ObstacleGroupData;

struct Dummy : EnemyBase {
  static const Class description;
  bool isBeaten = false;

  void Init(const Ref<EnemyControl>& place, const Ref<ObstacleMoveComponent>& path, const Callback<>& called,
            bool isTutorial) override;
  bool IsDeadState() override { return isBeaten; }
  void call() { m_called.fire(); }  // it is weak, and calls others

 private:
  Callback<> m_called;
};

class RoadTest : public EngineTest {
 protected:
  RoadTest();

  // A scheme with these records, which the hero has entered.
  ObstacleGroup& enter(const ObstacleGroupData& data);
  void walkTo(float z);
  std::vector<int> present() const;  // the kinds of all enemies on the road, in the order in which they came
  void beatAll();                    // and they leave

  ContentFolder content;
  Object& managers = Object::create("Managers");
  Object& road = Object::create("Road_1_1");
  Ref<Object> hero;
};
