/*
 * Counts how often a chosen enemy is told to show its lost blood: once on being chosen, again when
 * it is refreshed after a chain begins, and not when some other enemy is refreshed.
 */
#include "game/hero/action/ShownEnemy.h"

#include "game/enemies/figures/Enemy.h"
#include "tests/support/EngineTest.h"

namespace {

struct Foe : Enemy {
  static const Class description;
  int shown = 0;
  void ShowLostBloodUI() override { ++shown; }
};
const Class Foe::description = Class::of<Foe, Enemy>("Foe");

class ShownEnemyTest : public EngineTest {};

TEST_F(ShownEnemyTest, TheBarAlsoFallsWhenASkillHitsAfterTheChain) {
  Foe& foe = Object::create("Foe").add<Foe>();
  foe.isLostBlood = true;
  ShownEnemy bar;
  bar.choose({foe});
  ASSERT_EQ(foe.shown, 1);
  bar.beginChain();
  bar.refresh(foe);
  EXPECT_EQ(foe.shown, 2);
  bar.refresh(Object::create("Other").add<Foe>());
  EXPECT_EQ(foe.shown, 2);
}

}  // namespace
