#include "game/run/control/ProtectedNpc.h"

#include "game/run/control/Master.h"
#include "tests/game/hero/HeroTest.h"

namespace {

struct ProtectedNpcTest : HeroTest {
  ProtectedNpc& npc = Object::create("npc").add<ProtectedNpc>();
};

TEST_F(ProtectedNpcTest, TheHeroFailsWhenThePersonFalls) {
  npc.Init(100, 10);
  npc.OnHurt(3);  // weaker than his defence
  EXPECT_EQ(npc.hp(), 99);
  npc.OnHurt(50);
  EXPECT_NEAR(npc.hp(), 59, 3);
  Master::GameState(GameState::Pause);
  npc.OnHurt(500);
  EXPECT_GT(npc.hp(), 0);
  Master::GameState(GameState::Running);
  npc.OnHurt(500);
  EXPECT_EQ(npc.hp(), 0);
  step(2);
  EXPECT_EQ(Master::GameState(), GameState::Die);

  npc.Resurrection();
  EXPECT_EQ(npc.hp(), 100);
}

}  // namespace
