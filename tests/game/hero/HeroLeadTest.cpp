/*
 * Checks who may lead the hero. Leaders take him and give him back, a stronger one displaces a
 * weaker one, and the player has his buttons only while nobody holds him. A leader who loses him
 * is told through the function it passed, which here notes its number in the journal.
 */
#include "game/hero/control/HeroLead.h"

#include "tests/game/hero/HeroTest.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct HeroLeadTest : HeroTest {
  bool take(Leader leader) {
    return hero.lead.take(leader, hero, [leader] { Journal::note(std::to_string(int(leader))); });
  }
};

TEST_F(HeroLeadTest, TheStrongerOneTakesHimAndTheWeakerOneGivesNothingBack) {
  Journal::take();
  EXPECT_TRUE(take(Leader::Skill));
  EXPECT_TRUE(take(Leader::Ram));
  // One note only: Skill, number 1, lost him to Ram. Taking him does not call the function of the
  // taker.
  EXPECT_THAT(Journal::take(), ElementsAre("1"));
  // A late farewell of the one who was displaced must not free him from the one who holds him now.
  EXPECT_FALSE(hero.lead.giveBack(Leader::Skill, hero));
  EXPECT_FALSE(take(Leader::Skill));
  EXPECT_TRUE(take(Leader::Death));
  EXPECT_FALSE(take(Leader::Entrance));
  EXPECT_TRUE(hero.lead.giveBack(Leader::Death, hero));
  EXPECT_TRUE(hero.EnableInput());
}

TEST_F(HeroLeadTest, ADialogueWaitsUntilTheOthersAreDone) {
  Journal::take();
  hero.lead.take(Leader::Dialogue, hero);
  EXPECT_TRUE(take(Leader::Ram));
  hero.lead.giveBack(Leader::Ram, hero);
  // The dialogue was not displaced but waits beneath Ram, so he is still not free.
  EXPECT_FALSE(hero.EnableInput());
  hero.lead.giveBack(Leader::Dialogue, hero);
  EXPECT_TRUE(hero.EnableInput());
  // Ram gave him back by itself, so nobody may tell it that it lost him.
  EXPECT_THAT(Journal::take(), IsEmpty());
}

TEST_F(HeroLeadTest, WhoeverIsGoneHoldsNobody) {
  Object& cart = Object::create("cart");
  hero.lead.take(Leader::Ride, cart.add<Sandbag>());
  hero.object().setRotation(Quat::fromAxis(kUp, 180));
  EXPECT_TRUE(hero.isAutoMove());
  // Nobody gives him back here. The lead has to end with the object of its leader.
  cart.destroy();
  step();
  EXPECT_TRUE(hero.EnableInput());
}

TEST_F(HeroLeadTest, WhoHasSetOffStopsAtOnceForADialogue) {
  walk(HoldDirKey::Right, 0.02f);
  // The key is still held, so nothing but the dialogue can stop him, and it must do so within
  // take, as no step follows.
  hero.holdKeyType = HoldDirKey::Right;
  ASSERT_EQ(action.curState, ActionState::Run);
  hero.lead.take(Leader::Dialogue, hero);
  EXPECT_EQ(action.curState, ActionState::Stand);
}

// Time is up while he jumps: he lands first, and only then the camera flies to him.
TEST_F(HeroLeadTest, HeDiesOnTheRoad) {
  action.BounceToPosition(nullptr, false, nullptr, {0, 0, 0}, {0, 0, 8}, 8, 20, 0);
  // The jump takes 8 / 8 = 1 s, so he is in the air when he dies.
  stepFor(0.3f);
  hero.OnDead();
  stepUntil([] { return Master::GameState() == GameState::Die; });
  EXPECT_EQ(hero.object().position(), Vec3(0, 0, 8));
  EXPECT_EQ(action.curState, ActionState::Dead);
}

TEST_F(HeroLeadTest, NothingHealsTheBeaten) {
  health.HealthyValue(0);
  health.AddHealthyValueMul(50);
  health.heal(20);
  EXPECT_EQ(health.HealthyValue(), 0);
}

}  // namespace
