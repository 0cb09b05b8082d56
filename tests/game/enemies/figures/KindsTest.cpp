/*
 * Lets the real enemy templates act with their own graphs and clips, and checks what is special to
 * each kind. meet() brings one into the field, awaitState() runs frames until its graph reaches a
 * state, and strikeFrom() hits it from a chosen side. What an enemy does next is partly chance, so
 * the tests wait for states and not for fixed times, and give up after kPatience frames. Names of
 * states and clips have to match those in the content.
 */
#include "engine/animation/ClipPlayer.h"
#include "engine/scene/Template.h"
#include "tests/game/enemies/FightTest.h"

namespace {

// The enemies of the game as they are, who fight the hero at 0.
class KindsTest : public FightTest {
 protected:
  static constexpr int kPatience = 6000;  // frames; what they do next is chance

  Enemy& meet(const std::string& kind, float z = 2.5f) {
    Object& object =
        Resources::load<Template>("Enemy/" + kind)->copyInactive(EnemyManager::instance->object());
    object.setPosition({0, 0, z});
    Enemy& enemy = *object.get<Enemy>();
    enemy.enemyID = 1;
    enemy.Init(nullptr, nullptr, nullptr, false);
    enemy.FieldActive();
    EnemyManager::instance->AddEnemy(enemy);
    // It is switched on last, so no frame can run while it has no data or is missing from the
    // manager's list.
    object.setActive(true);
    return enemy;
  }
  void awaitState(const Enemy& enemy, const std::string& state) {
    for (int frames = 0; graphOf(enemy).state() != state && frames < kPatience; ++frames) step();
    // A failed ASSERT leaves only this helper, and the calling test goes on.
    ASSERT_EQ(graphOf(enemy).state(), state);
    step(2);
  }
  // From so far ahead of it.
  bool strikeFrom(float ahead, Enemy& enemy) {
    // An enemy at 2.5 that looks towards 0 has a forward z of -1, so ahead = 1 puts the hero at
    // 1.5 and -1 puts him behind it, at 3.5.
    putHero(enemy.object().position().z + ahead * enemy.GetForwardDirect().z);
    return enemy.OnHurt(blow, false, 0);
  }
};

TEST_F(KindsTest, AMarkSaysThatTheyAreAboutToStrike) {
  for (const char* kind : {"Imp", "Toad", "Lantern", "Fox", "Panda", "Parasol", "Penguin", "Mole",
                           "Scarecrow", "AshImp", "Crow", "Magpie", "Ram", "Ogre"}) {
    Object& figure = meet(kind).object();
    // The paused graph cannot play clips of its own, so the mark depends on the clip chosen here
    // alone.
    figure.get<BehaviourGraph>()->setPaused(true);
    for (const char* clip : {"LeanBack", "Strike", "Stand"}) {
      figure.get<ClipPlayer>()->play(clip);
      step();
      EXPECT_EQ(figure.find("Alarm")->isActive(), clip == std::string("LeanBack")) << kind << " " << clip;
    }
  }
}

TEST_F(KindsTest, WhoShallLeapInWithoutAPathFallsFromTheSky) {
  Enemy& imp = meet("Imp");
  set(imp, "出场ID", 1);
  awaitState(imp, "Approach");
}

TEST_F(KindsTest, WhoIsKilledInTheAirDoesNotGetUpAgain) {
  Enemy& imp = meet("Imp");
  awaitState(imp, "Rest");
  blow.enemyFlyHeight = 2;
  imp.OnHurt(blow, false, 0);
  awaitState(imp, "Fly");
  imp.OnHurtBullet(imp.object(), 1000);
  // Stops at whichever state comes first, so that getting up cannot slip by unseen.
  stepUntil([&] { return graphOf(imp).state() == "Still" || graphOf(imp).state() == "GetUp"; });
  EXPECT_EQ(graphOf(imp).state(), "Still");
  EXPECT_TRUE(imp.IsDeadState());
}

TEST_F(KindsTest, AShieldStopsWhatComesFromTheFrontUntilItBreaks) {
  Enemy& parasol = meet("Parasol");
  awaitState(parasol, "Rest");
  EXPECT_FALSE(strikeFrom(1, parasol));
  EXPECT_EQ(parasol.skillCurHP(), 100);
  EXPECT_EQ(graphOf(parasol).state(), "Rest");
  EXPECT_TRUE(strikeFrom(-1, parasol));
  EXPECT_LT(parasol.skillCurHP(), 100);
  step(2);
  EXPECT_EQ(graphOf(parasol).state(), "Flinch");
  EXPECT_TRUE(strikeFrom(1, parasol)) << "it has let its shield sink";

  awaitState(parasol, "Rest");
  // These four come from the front and are all refused, also the last; only then does the enemy
  // reel and lie open.
  for (int blows = 0; blows < 4; ++blows) EXPECT_FALSE(strikeFrom(1, parasol));
  step(2);
  EXPECT_EQ(graphOf(parasol).state(), "Reel");
  EXPECT_TRUE(strikeFrom(1, parasol));
}

TEST_F(KindsTest, WhoStrikesABurningLanternIsBurnt) {
  Enemy& lantern = meet("Lantern");
  awaitState(lantern, "Burn");
  int before = lost();
  strikeFrom(1, lantern);
  stepFor(0.2f);
  EXPECT_EQ(graphOf(lantern).state(), "Flare");
  EXPECT_GT(lost(), before);

  // In this second round the hero does not strike, so going from Burn to Rest must cost him
  // nothing.
  awaitState(lantern, "Burn");
  before = lost();
  awaitState(lantern, "Rest");
  EXPECT_EQ(lost(), before) << "he has waited until it was out";
}

TEST_F(KindsTest, WhoCannotStepBackAnyFurtherStrikesAgain) {
  EnemyManager::instance->SetEnemyLimited(-50, 2);
  Enemy& imp = meet("Imp", 0);
  int blows = 0, stepsOnTheSpot = 0;
  // The hero is put back beside the imp whenever he is not hurt, so it keeps being pressed towards
  // the limit at 2.
  for (int frames = 0; blows < 5 && frames < kPatience; ++frames) {
    bool wasHurt = action.IsHurtState();
    float place = imp.object().position().z;
    if (!wasHurt) putHero(imp.object().position().z - 0.5f);
    step();
    // Counts only the frame in which the hero becomes hurt, so a long hurt state is still one
    // blow.
    blows += action.IsHurtState() && !wasHurt;
    bool isWalking = imp.object().get<ClipPlayer>()->isPlaying("Walk");
    stepsOnTheSpot += isWalking && imp.object().position().z == place;
  }
  EXPECT_EQ(blows, 5);
  EXPECT_LT(stepsOnTheSpot, 50);
}

TEST_F(KindsTest, WhoIsThrownIntoACornerRollsOut) {
  float corner = 48;
  putHero(corner - 2);
  Enemy& imp = meet("Imp", corner);
  imp.rollRate = 1;
  blow.enemyRoll = true;
  awaitState(imp, "Warn");
  set(imp, "耐力值", 2);
  EXPECT_TRUE(imp.OnHurt(blow, false, 0));
  step(3);
  set(imp, "耐力值", 0);
  EXPECT_TRUE(imp.OnHurt(blow, false, 0)) << "who stood firm can be hit again";
  EXPECT_FALSE(imp.OnHurt(blow, false, 0));
  awaitState(imp, "RollOut");
  auto isRolling = [&] { return imp.object().get<ClipPlayer>()->isPlaying("Roll"); };
  // Ends when the state changes or the clip is over; if the clip ended first, the imp would still
  // be in RollOut without rolling.
  stepUntil([&] { return graphOf(imp).state() != "RollOut" || !isRolling(); });
  EXPECT_NE(graphOf(imp).state(), "RollOut") << "it slides";
  EXPECT_TRUE(imp.OnHurt(blow, false, 0));
}

}  // namespace
