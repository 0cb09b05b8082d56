/*
 * Puts an enemy at 5, gives it a small action graph and measures how the action moves it. The
 * action under test runs in the state "Enter", and its finishing event leads to "Wait", so leaving
 * "Enter" means that the flight is over. The tests read the result from the object's position,
 * while the height travels through the graph variable 当前上升高度. Expected values follow from the
 * speeds, heights and gravities in the XML.
 */
#include "engine/physics/Collider.h"
#include "engine/scene/Project.h"
#include "tests/game/enemies/FightTest.h"

namespace {

// How blows throw enemies. The hero stands at 0, so everybody flies to the right.
class KnockTest : public FightTest {
 protected:
  struct Flight {
    float peak = 0, way = 0, seconds = 0;
  };
  // Watches the enemy, who came to 5, until its action has raised "Landed".
  Flight watch(Enemy& enemy) {
    Flight flight;
    // The limit of 500 frames, ten seconds, ends the loop when the event never comes.
    for (int frame = 0; graphOf(enemy).state() == "Enter" && frame < 500; ++frame) {
      flight.peak = std::max(flight.peak, enemy.object().position().y);
      // The variable and the object must agree in every frame, because a following action takes
      // over the height from the variable.
      EXPECT_NEAR(get<float>(enemy, "当前上升高度"), enemy.object().position().y, 1e-4f);
      step();
      flight.seconds += 0.02f;
    }
    flight.way = enemy.object().position().z - 5;
    return flight;
  }
  Flight hurt(const std::string& fields) {
    return watch(enemyAt(
        5,
        "<EnemyHurt animName='Second' checkAnimPlaying='false' curHeight='$当前上升高度' "
        "finishEvent='Landed' " +
            fields + "/><to state='Wait' when='Landed'/>"));
  }
};

TEST_F(KnockTest, ThrowsUpAndBack) {
  // A height of 2 against a gravity of 16 needs a speed of sqrt(2 * 16 * 2) = 8, which is used up
  // after 8 / 16 = 0.5 seconds.
  Flight flight = hurt("height='2' gravity='16' distance='3'");  // up half a second, down half a second
  EXPECT_NEAR(flight.peak, 2, 0.02f);
  EXPECT_NEAR(flight.way, 3, 0.01f);
  EXPECT_NEAR(flight.seconds, 1, 0.05f);

  // Without a height it only slides: sqrt(2 * 6 * 3) = 6 at the start, slowed by 6 per second,
  // ends after one second and 3 of way.
  Flight slide = hurt("distance='3' accelerate='6'");
  EXPECT_EQ(slide.peak, 0);
  EXPECT_NEAR(slide.way, 3, 0.01f);
}

TEST_F(KnockTest, ComesDownWhateverTheBlowSays) {
  // A gravity of 0 would never bring it down, and yet the height must be reached and the event
  // raised.
  Flight flight = hurt("height='2' gravity='0'");
  EXPECT_GT(flight.peak, 1.9f);
  EXPECT_LT(flight.seconds, 2);
  // No slide can be worked out from a braking of zero or less, so the enemy keeps its place.
  EXPECT_EQ(hurt("distance='3' accelerate='0'").way, 0);
  EXPECT_EQ(hurt("distance='3' accelerate='-1'").way, 0);
}

TEST_F(KnockTest, StopsItsClipForAMoment) {
  Enemy& enemy = enemyAt(
      5,
      "<EnemyHurt animName='Second' freezeTime='0.4' freezeNormalTime='0.5' finishEvent='Landed'/>"
      "<to state='Wait' when='Landed'/>");
  // One second of the clip and the 0.4 of freezeTime. With neither height nor distance, nothing
  // else holds the action.
  EXPECT_NEAR(watch(enemy).seconds, 1.4f, 0.06f);
}

TEST_F(KnockTest, StandsStillWhileTheHeroPullsIt) {
  Enemy& enemy = enemyAt(
      5,
      "<EnemyHurt animName='Second' distance='3' accelerate='6' isAbsorb='$是否吸怪' "
      "curHeight='$当前上升高度' finishEvent='Landed'/><to state='Wait' when='Landed'/>");
  set(enemy, "是否吸怪", true);
  float before = enemy.object().position().z;
  stepFor(0.5f);
  // Compared exactly, since even a small slide during the pull would count.
  EXPECT_EQ(enemy.object().position().z, before);
  set(enemy, "是否吸怪", false);
  // The slide must not run on unseen during the pull. After half a second its speed would be down
  // to 3, which leaves only 3 * 3 / (2 * 6) = 0.75 of way.
  EXPECT_GT(watch(enemy).way, 1);
}

TEST_F(KnockTest, ReboundsFromTheSideOfTheScreen) {
  Enemy& enemy = enemyAt(
      5,
      "<EnemyFlyHurt upAnimName='Second' checkAnimPlaying='false' height='2' minGravity='16' "
      "maxGravity='16' rightSide='10' leftSide='-10' minLostDistance='2' maxLostDistance='2' "
      "curHeight='$当前上升高度' finishEvent='Landed'/><to state='Wait' when='Landed'/>");
  float farthest = 0;
  // 60 frames are 1.2 seconds, a little more than the one second in the air that height 2 and
  // gravity 16 give.
  for (int frame = 0; frame < 60; ++frame) {
    farthest = std::max(farthest, enemy.object().position().z);
    step();
  }
  // It turns half a unit before rightSide, 10 - 0.5, and is held exactly there.
  EXPECT_EQ(farthest, 9.5f);
  EXPECT_NEAR(enemy.object().position().z, 2, 0.2f) << "beside the hero";
}

TEST_F(KnockTest, WhomASkillHasLeftInTheAirComesDown) {
  // The blow itself has no height. The 1 that the variable holds beforehand must be enough to
  // start a fall, or "Landed" would never come.
  Enemy& enemy = enemyAt(
      5,
      "<SetVariable variable='$当前上升高度' value='1'/>"
      "<EnemyFlyHurt upAnimName='Second' checkAnimPlaying='false' height='0' minGravity='16' "
      "maxGravity='16' rightSide='10' leftSide='-10' curHeight='$当前上升高度' finishEvent='Landed'/>"
      "<to state='Wait' when='Landed'/>");
  stepFor(1);
  EXPECT_NE(graphOf(enemy).state(), "Enter");
}

TEST_F(KnockTest, HopsUntilItLies) {
  Enemy& enemy = enemyAt(
      5,
      "<EnemyHurtBounce bounceHeight='1 0.25' gravity='20' distance='3' forward='0 0 1' "
      "curHeight='$当前上升高度' finishEvent='Landed'/><to state='Wait' when='Landed'/>");
  Flight flight = watch(enemy);
  // Two hops follow each other. The one of height 1 takes 2 * sqrt(2 / 20) = 0.63 seconds, the one
  // of 0.25 half of that, together 0.95; the distance of 3 is shared by both.
  EXPECT_NEAR(flight.peak, 1, 0.02f);
  EXPECT_NEAR(flight.way, 3, 0.3f);
  EXPECT_NEAR(flight.seconds, 0.95f, 0.06f);
}

TEST_F(KnockTest, BouncesOffTheScreen) {
  const char* common =
      " animName='Second' curHeight='$当前上升高度' leftSide='-20' rightSide='8' upSide='5' "
      "finishEvent='Landed'/><to state='Wait' when='Landed'/>";
  // At 45 degrees it goes as far sideways as up and down. It turns at 4.5, half a unit below
  // upSide, so up and down make nine: 2.5 to the side at 7.5, and 6.5 back.
  Flight straight =
      watch(enemyAt(5, "<EnemyScreenBounce startSpeed='10' bounceAngle='45'" + std::string(common)));
  EXPECT_LE(straight.peak, 4.6f);
  EXPECT_GT(straight.peak, 4.3f);
  EXPECT_NEAR(straight.way, 2.5f - 6.5f, 0.3f) << "to the side, and the rest of the nine back";

  // Speed 8 against gravity 16 lasts one second. At 10 it meets the side after 0.25 seconds, loses
  // 4 there, and flies back for 0.75 seconds at about 5.5.
  Flight arc = watch(enemyAt(
      5,
      "<EnemyScreenBounceGravity startSpeed='8' gravity='16' initVelocity='10' accelerate='1' "
      "lostSpeed='4 0'" +
          std::string(common)));
  EXPECT_NEAR(arc.peak, 2, 0.05f);
  EXPECT_NEAR(arc.way, 2.5f - 0.75f * 5.5f, 0.5f);
}

TEST_F(KnockTest, WhoIsOutsideTheScreenFliesBackIn) {
  for (const char* flight : {"<EnemyScreenBounce startSpeed='10' bounceAngle='45'",
                             "<EnemyScreenBounceGravity startSpeed='8' gravity='16' initVelocity='10'"}) {
    Enemy& enemy = enemyAt(
        -9, std::string(flight) +
                " animName='Second' curHeight='$当前上升高度' leftSide='-4' rightSide='20' upSide='3' "
                "finishEvent='Landed'/><to state='Wait' when='Landed'/>");
    // A speed of 10 is 0.2 in a frame, while a jump from -9 to the side at -4 would show as about
    // 5.
    float farthest = 0, before = -9;  // on its way in one frame
    while (graphOf(enemy).state() == "Enter") {
      step();
      float place = enemy.object().position().z;
      farthest = std::max(farthest, std::abs(place - std::exchange(before, place)));
    }
    EXPECT_LT(farthest, 0.5f) << flight;
    EXPECT_GT(before, -5) << flight;
  }
}

TEST_F(KnockTest, TellsStrongBlowsFromLightOnes) {
  // Only one outcome is bound to an event in each round, so a wrong comparison raises nothing and
  // leaves the enemy in "Enter".
  for (auto [height, event] : {std::pair{"1", "lessThan"}, {"2", "equal"}, {"3", "greaterThan"}}) {
    Enemy& enemy = enemyAt(5, std::string("<EnemyHurtCheck curHeight='") + height + "' value='2' " + event +
                                  "='Told'/><to state='Wait' when='Told'/>");
    EXPECT_NE(graphOf(enemy).state(), "Enter") << event;
  }
  Enemy& enemy = enemyAt(
      5,
      "<EnemyHurtTest boolVariable='$是否受伤' isTrue='Told' everyFrame='true'/>"
      "<to state='Wait' when='Told'/>");
  EXPECT_EQ(graphOf(enemy).state(), "Enter");
  // The test runs in every frame, so it notices a blow that comes after the state was entered. It
  // also takes the mark back, or the next visit would see the same blow again.
  enemy.OnHurt(blow, false, 0);
  step();
  EXPECT_NE(graphOf(enemy).state(), "Enter");
  EXPECT_FALSE(get<bool>(enemy, "是否受伤"));
}

TEST_F(KnockTest, AWhirlwindLiftsItAndDropsItOnTheGround) {
  Object& floor = Object::create("floor");
  floor.setLayer(Project::layer("Ground"));
  // The box is 2 high and its middle lies at -1, so its top is the ground at 0.
  floor.add<BoxCollider>().setSize({20, 2, 100});
  floor.setPosition({0, -1, 0});
  Enemy& enemy = enemyAt(
      5,
      "<EnemyHurtSkill animName='Second' m_FSpeedMove='10' m_FSkillRange='1' m_FtimeMax='1' "
      "m_Vec3SkillPostion='0 0 2' m_FrotateSpeedBase='360' m_FrotateUpSpeedBase='4' "
      "m_FrotateHeightMax='2' m_FdropSpeedYBase='1' m_FdropSpeedYA='20' finishEvent='Landed'/>"
      "<to state='Wait' when='Landed'/>");
  // Shortly before m_FtimeMax is over, when it has been lifted but not yet dropped.
  stepFor(0.9f);
  EXPECT_GT(enemy.object().position().y, 1.5f);
  // Taking out the height leaves the distance on the ground from the middle of the whirl, which
  // must be m_FSkillRange.
  EXPECT_NEAR(distance(enemy.object().position() * Vec3(1, 0, 1), {0, 0, 2}), 1, 0.25f);
  stepUntil([&] { return graphOf(enemy).state() != "Enter"; });
  EXPECT_NEAR(enemy.object().position().y, 0, 1e-3f);
}

}  // namespace
