/*
 * Hurts the person whom the hero protects until he falls, which ends the run, and then revives
 * him. Blows during a pause or after a victory must not count.
 */
#include "game/run/control/ProtectedNpc.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/scene/Template.h"
#include "game/run/control/Master.h"
#include "tests/game/hero/HeroTest.h"

namespace {

struct ProtectedNpcTest : HeroTest {
  ProtectedNpc& npc = *Resources::load<Template>("Open_scene/ProtectedNpc")->copy().get<ProtectedNpc>();
};

TEST_F(ProtectedNpcTest, TheHeroFailsWhenThePersonFalls) {
  npc.Init(100, 10);
  // A blow of 3 against a defence of 10 still costs 1, so 99 are left.
  npc.OnHurt(3);  // weaker than his defence
  EXPECT_EQ(npc.hp(), 99);
  npc.OnHurt(50);
  // 50 less the defence of 10 takes about 40 from 99. The tolerance leaves room for a spread.
  EXPECT_NEAR(npc.hp(), 59, 3);
  EXPECT_TRUE(npc.figure->isPlaying("Hurt1"));
  stepUntil([&] { return npc.figure->isPlaying("Stand"); });
  Master::GameState(GameState::Pause);
  npc.OnHurt(500);
  EXPECT_GT(npc.hp(), 0);
  Master::GameState(GameState::Running);
  PlayerControl::instance->hasWin = true;
  npc.OnHurt(500);
  EXPECT_GT(npc.hp(), 0) << "an arrow still flies beside the chests of the victory";
  PlayerControl::instance->hasWin = false;
  npc.OnHurt(500);
  EXPECT_EQ(npc.hp(), 0);
  EXPECT_TRUE(npc.figure->isPlaying("Dead"));
  step(2);
  EXPECT_EQ(Master::GameState(), GameState::Die);

  npc.Resurrection();
  EXPECT_EQ(npc.hp(), 100);
  EXPECT_TRUE(npc.figure->isPlaying("Stand"));
}

}  // namespace
