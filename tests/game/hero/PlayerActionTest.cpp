/*
 * Checks how the actions of the hero follow one another: blows and their chain, hits and throws,
 * rolls, whirls and running on. The tests press and hold keys as a player would, step the time and
 * look at two things that have to agree, the state of the action and the animation that his body
 * shows. Many checks depend on single frames, so adding or removing a step can change what they
 * prove.
 */
#include "game/hero/action/PlayerAction.h"

#include "engine/base/Clock.h"
#include "game/hero/action/AnimationSpeedCurveManager.h"
#include "game/hero/action/ModelControl.h"
#include "game/skills/SkillManage.h"
#include "tests/game/hero/HeroTest.h"
#include "ui/gear/skills/SkillConfig.h"

namespace {

using enum ActionState;

class PlayerActionTest : public HeroTest {
 protected:
  // With isPet the whirl belongs to the pet, and the hero keeps his own movements.
  static void whirl(bool isPet = false) {
    SkillManage::instance->UseSkill(TypeSkill::龙卷风移动, isPet, std::make_shared<SkillConfig>());
  }
};

TEST_F(PlayerActionTest, ABlowAnswersInTheFrameOfItsPress) {
  press();
  step();
  EXPECT_TRUE(shows("Attack1"));

  // Lets the first blow end, so that the second press meets a run and not a chain.
  stepFor(1);
  walk(HoldDirKey::Right, 0.02f);  // he has only just begun to run
  press();
  step();
  EXPECT_EQ(action.curState, Attack);
  EXPECT_TRUE(shows("Attack1"));
}

TEST_F(PlayerActionTest, PressesInTimeMakeAChainThatStartsOver) {
  std::vector<std::string> blows;
  for (int frame = 0; frame < 130; ++frame) {
    // A press every 0.1 s, so that one falls into the time in which the next blow can be ordered.
    if (frame % 5 == 0) press();
    step();
    // A name is added only when it differs from the last one, so a blow that lasts many frames
    // counts once.
    for (const char* blow : {"Attack1", "Attack2", "Attack3"})
      if (body->IsName(blow) && (blows.empty() || blows.back() != blow)) blows.push_back(blow);
  }
  EXPECT_THAT(blows, testing::ElementsAre("Attack1", "Attack2", "Attack3", "Attack1", "Attack2", "Attack3"));
}

TEST_F(PlayerActionTest, APressThatComesTooEarlyIsForgotten) {
  // So short a time lets the second press, which comes at the start of Attack1, run out before
  // another blow could follow.
  action.doubleAttackTime = 0.06f;
  press();
  stepUntil([&] { return body->IsName("Attack1"); });
  step();
  press();
  stepUntil([&] { return action.curState != Attack; });
  EXPECT_FALSE(shows("Attack2"));
}

TEST_F(PlayerActionTest, EachBlowHitsOnceAndTheLastOneClosesTheChain) {
  Sandbag& bag = putSandbag(1.2f);
  for (const char* blow : {"Attack1", "Attack2", "Attack3"}) {
    press();
    stepUntil([&] { return body->IsName(blow); });
    // Two frames into the blow the next press still belongs to its chain.
    step(2);
  }
  stepFor(1);
  EXPECT_EQ(bag.hits, 3);
  EXPECT_EQ(bag.closingHits, 1);
}

TEST_F(PlayerActionTest, ABlowGoesOnWhateverCurvePacesIt) {
  auto& curves = managers.add<AnimationSpeedCurveManager>().curves;
  // The first curve starts at 0 and the second has no keys. Taken as they are, either could give a
  // speed of 0 and hold the blow in its first picture for good.
  curves = {{.keys = {{0, 0, 1, 1}, {1, 1, 1, 1}}}, {}};
  for (int curve : {1, 2}) {
    hero.modelControl->data.allAttacksData[0].attackDataCfg[0].attackDataArray[0].animationSpeedCurveId =
        curve;
    // Prepares the attacks again after their data has changed.
    action.Init();
    step(10);
    press();
    step(2);
    EXPECT_EQ(action.curState, Attack);
    stepUntil([&] { return action.curState != Attack; });
  }
}

TEST_F(PlayerActionTest, AHitStopsThePictureInWhichTheWeaponTouches) {
  Sandbag& bag = putSandbag(1.2f);
  press();
  float shown = 0;
  stepUntil([&] {
    // Returns before it reads the time, so shown keeps the picture of the frame before the hit.
    // The hit must leave the body in just that picture, hold it for the next step, and let it go
    // on within 0.1 s.
    if (bag.hits > 0) return true;
    shown = body->GetCurrentStateNormalTime();
    return false;
  });
  EXPECT_EQ(body->GetCurrentStateNormalTime(), shown);
  EXPECT_NEAR(shown, 0.28f, 0.09f);
  step();
  EXPECT_EQ(body->GetCurrentStateNormalTime(), shown);
  stepFor(0.1f);
  EXPECT_GT(body->GetCurrentStateNormalTime(), shown);
}

TEST_F(PlayerActionTest, NoFrameIsTooLongForABlowToHit) {
  Sandbag& bag = putSandbag(1.2f);
  press();
  // A frame of 0.1 s can pass over the moment in which the weapon touches. The hit must neither be
  // lost nor counted twice.
  step(20, 0.1f);
  EXPECT_EQ(bag.hits, 1);
  EXPECT_EQ(action.curState, Stand);
}

TEST_F(PlayerActionTest, WhoBeginsToWalkIsNotStoppedByLightHitsButByDeath) {
  walk(HoldDirKey::Right, 0.02f);
  action.SetState(Hurt, 0);
  EXPECT_EQ(action.curState, ActionState::Run);
  // Even a plain Stand does not end a run that has only just begun; Dead does.
  action.SetState(Stand);
  EXPECT_EQ(action.curState, ActionState::Run);
  action.SetState(Dead);
  EXPECT_EQ(action.curState, Dead);
}

TEST_F(PlayerActionTest, AHardHitThrowsHimInAnArcAwayFromIt) {
  float before = z(), highest = 0;
  // The blow comes from z 1, ahead of him, so he flies towards smaller z and the distance is
  // before - z().
  hero.OnHurt(putSandbag(1).object(), HurtType::后退击飞受伤, 10);
  EXPECT_TRUE(action.IsForceHurtState());
  stepUntil([&] {
    highest = std::max(highest, y());
    return action.curState != Hurt;
  });
  EXPECT_NEAR(highest, action.hurtHeight, 0.05f);
  EXPECT_EQ(y(), 0);
  EXPECT_NEAR(before - z(), action.hurtDistance, 0.5f);
}

TEST_F(PlayerActionTest, WhatStopsHisFlightPutsHimOnTheGround) {
  hero.OnHurt(putSandbag(1).object(), HurtType::后退击飞受伤, 10);
  stepUntil([&] { return y() > 0.5f; });
  // Stopped in the air, he must be on the ground as soon as SetState returns, as no step follows.
  action.SetState(Stand);
  EXPECT_EQ(y(), 0);
}

TEST_F(PlayerActionTest, WhoIsCarriedOrLooksOnDoesNotRunOnTheSpot) {
  for (ActionState state : {Fall, CG}) {
    // He has to be seen running first, or the check for Stand below would prove nothing.
    walk(HoldDirKey::Right, 0.3f);
    ASSERT_TRUE(body->IsName("Run"));
    hero.lead.take(Leader::Ride, hero);
    action.SetState(state);
    step(10);
    EXPECT_EQ(action.curState, state);
    EXPECT_TRUE(body->IsName("Stand"));
    hero.lead.giveBack(Leader::Ride, hero);
    // Clears the state, so that the next round can begin with a run again.
    action.SetState(None);
  }
}

TEST_F(PlayerActionTest, ADoublePressRollsPastHits) {
  // Press, release and press again, each 0.1 s apart, make a roll in the first frame of the second
  // press.
  walk(HoldDirKey::Right, 0.1f);
  walk(HoldDirKey::None, 0.1f);
  float before = z();
  walk(HoldDirKey::Right, 0.02f);
  EXPECT_EQ(action.curState, Roll);
  // A hit that is refused returns false, and so the roll is not broken off.
  EXPECT_FALSE(hero.OnHurt(putSandbag(5).object(), HurtType::普通受伤, 10));
  stepUntil([&] { return action.curState != Roll; });
  EXPECT_NEAR(z() - before, 3.8f, 0.5f);

  walk(HoldDirKey::Right, 0.4f);  // too long for the first of two presses
  walk(HoldDirKey::None, 0.1f);
  walk(HoldDirKey::Right, 0.04f);
  EXPECT_EQ(action.curState, ActionState::Run);
}

TEST_F(PlayerActionTest, AWhirlIsSeenUntilItsLastFrameHoweverHeWalks) {
  step(10);
  whirl();
  int frames = 0;
  for (; SkillManage::isSkill(); ++frames) {
    hero.holdKeyType = frames % 10 < 5 ? HoldDirKey::Right : HoldDirKey::None;  // presses that would roll him
    step();
    EXPECT_TRUE(shows("Skill2")) << frames;
  }
  step(10);
  whirl();
  // The loop above has counted the length of a whirl, so this leaves exactly its last frame for
  // the first step of the walk.
  step(frames - 1);
  walk(HoldDirKey::Right, 0.2f);  // he sets off in the last one
  EXPECT_TRUE(body->IsName("Run"));
}

TEST_F(PlayerActionTest, HeWalksAsUsualWhileHisPetWhirls) {
  whirl(true);
  walk(HoldDirKey::Right, 0.2f);
  EXPECT_TRUE(SkillManage::isSkill());
  EXPECT_TRUE(body->IsName("Run"));
}

TEST_F(PlayerActionTest, RunsOnToTheNextRoadAlsoFromARunTheOtherWay) {
  action.openAutoRun = true;
  walk(HoldDirKey::Left, 0.2f);
  ASSERT_TRUE(hero.IsDirectLeft());
  // No key is held from here on, so only the automatic run can turn him round and raise his z.
  action.StartAutoRun();
  float before = z();
  stepFor(0.5f);
  EXPECT_EQ(action.curState, ActionState::Run);
  EXPECT_GT(z(), before);
}

}  // namespace
