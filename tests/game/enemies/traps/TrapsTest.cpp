/*
 * Places traps on the road and follows them through swinging, turning, shooting and dropping
 * shells. A TrapControl holds the data and waits for the hero; then it takes its trap from the
 * pool of the SpawnManager and hangs it below itself as a child. The trap runs on that data from
 * then on, and bullets and shells become objects of their own in the scene. The templates are
 * written by the fixture, which has to happen before the first placement asks for them.
 */
#include "engine/physics/Collider.h"
#include "engine/scene/Project.h"
#include "engine/scene/Scene.h"
#include "game/enemies/traps/TrapBombShell.h"
#include "game/enemies/traps/TrapBullet.h"
#include "game/enemies/traps/TrapControl.h"
#include "game/run/loading/SpawnManager.h"
#include "tests/game/enemies/FightTest.h"

namespace {

class TrapsTest : public FightTest {
 protected:
  TrapsTest() {
    content.write(
        "Trap/Pendulum.xml",
        R"(<object name="Pendulum"><TrapPendulum child="Arm" rotateType="Right"/><object name="Arm"/></object>)");
    content.write(
        "Trap/Rotor.xml",
        R"(<object name="Rotor" rotation="0 0 0"><TrapRotateRound child="Arm" rotateType="Up" hurtType="后退受伤"/>
      <object name="Arm" tag="Trap" layer="Obstacle"><BoxCollider trigger="true" size="1 3 1"/></object></object>)");
    content.write(
        "Trap/Tower.xml",
        R"(<object name="Tower"><TrapStaticShoot bullet="Ball" shootPoint="Muzzle" shootOffset="-4"/>
      <shape mesh="Shapes/Box"/><object name="Muzzle" position="0 1 0"/></object>)");
    content.write(
        "Trap/Plane.xml",
        R"(<object name="Plane"><TrapPlaneDropBomb dropPoint="Hatch" bomb="Shell"/><object name="Hatch"/></object>)");
    content.write(
        "Ball.xml",
        R"(<object name="Ball"><TrapBullet startSpeed="10" gravity="20" warnEffect="Mark"/><object name="Mark"/></object>)");
    content.write("Shell.xml", R"(<object name="Shell"><TrapBombShell gravity="20"/></object>)");
    auto& pool = managers.add<SpawnManager>();
    // The order gives the ids, counted from 1: trapId 3 is the tower, and 9 names nothing.
    pool.trapNames = {"Pendulum", "Rotor", "Tower", "Plane"};
  }

  TrapControl& place(TrapControlData data, Vec3 position = {0, 0, 0}) {
    data.attack = 40;
    data.localPosition = position;
    data.localScale = Vec3(1);
    auto& placement = Object::create("placement").add<TrapControl>();
    placement.Deserialize(data);
    // These frames let a placement whose hero is near enough create its trap; their time already
    // counts for the trap.
    step(2);
    return placement;
  }
  // Needs a placement that has already created its trap; a waiting one has no child.
  static Object& trapOf(const TrapControl& placement) { return placement.object().child(0); }
  // Degrees from how it hangs, with their sign.
  static float swing(const Object& trap) {
    // The angle is read as 0 to 360, so 330 has to become -30 to show the side.
    float angle = trap.find("Arm")->localEuler().x;
    return angle > 180 ? angle - 360 : angle;
  }
};

TEST_F(TrapsTest, APlacementWaitsForTheHeroAndCanBeUsedAgain) {
  TrapControl& placement = place({.trapId = 1, .activeDis = 5, .angle = 30}, {0, 0, 12});
  EXPECT_EQ(placement.object().childCount(), 0);
  // From 8 to 12 is 4, within the activeDis of 5.
  putHero(8);
  step();
  EXPECT_EQ(placement.object().childCount(), 1);

  placement.PutbackTrap();
  step();
  EXPECT_EQ(placement.object().childCount(), 0) << "once for each time that the road is used";
  // Switching the placement off and on stands for the next use of the road and makes it ready
  // again.
  placement.object().setActive(false);
  placement.object().setActive(true);
  step();
  EXPECT_EQ(placement.object().childCount(), 1);

  TrapControl& box =
      place({.trapId = 1, .activeType = TrapActiveType::触发器, .activeDis = 99, .colliderSize = {2, 2, 2}},
            {0, 0, 20});
  EXPECT_EQ(box.object().childCount(), 0);
  putHero(20);
  step(3);
  EXPECT_EQ(box.object().childCount(), 1);
  EXPECT_EQ(box.Serialize().localPosition, Vec3(0, 0, 20));

  logged();
  EXPECT_EQ(place({.trapId = 9, .activeDis = 99}).object().childCount(), 0);
  EXPECT_THAT(logged(), testing::Contains(testing::HasSubstr("陷阱9不存在")));
}

TEST_F(TrapsTest, APendulumSwingsToBothSides) {
  struct Case {
    const char* what;
    float speed, angle, accelerate;
    float at1, at3, at5;  // seconds
  };
  // At 30 degrees a second the first case is at 30 after 1 second, turns at 60 after 2, is back at
  // 30 after 3 and at -30 after 5. In the last case 1 second costs 15 of the 60 it could cover: 60
  // * 1 - 30 / 2 = 45.
  for (const Case& one :
       {Case{"evenly", 30, 60, 0, 30, 30, -30}, Case{"first to the other side", 30, -60, 0, -30, -30, 30},
        // Two seconds for each quarter: 60 degrees a second in the middle, none at the ends.
        Case{"slower at its ends", 0, 60, 30, 45, 45, -45}}) {
    SCOPED_TRACE(one.what);
    const Object& trap =
        trapOf(place({.trapId = 1, .speed = one.speed, .angle = one.angle, .accelerate = one.accelerate}));
    // A little less than 1 second, because place() has already run two frames.
    stepFor(1 - 0.02f);
    EXPECT_NEAR(swing(trap), one.at1, 2);
    stepFor(2);
    EXPECT_NEAR(swing(trap), one.at3, 2);
    stepFor(2);
    EXPECT_NEAR(swing(trap), one.at5, 3);
  }
}

TEST_F(TrapsTest, WhoTouchesATrapIsHurtAndItTurnsWhileTheRunGoesOn) {
  Object& trap = trapOf(place({.trapId = 2, .activeDis = 99, .speed = 90}, {0, 0, 10}));
  stepFor(1);
  EXPECT_NEAR(trap.find("Arm")->localEuler().y, 90, 4);
  EXPECT_EQ(lost(), 0);
  putHero(10);
  step(3);
  EXPECT_NEAR(lost(), 40, 3);
  EXPECT_EQ(action.curState, ActionState::Hurt);
  float angle = trap.find("Arm")->localEuler().y;
  Master::GameState(GameState::Pause);
  stepFor(0.5f);
  // Exact equality is right here, since a paused trap must not turn at all.
  EXPECT_EQ(trap.find("Arm")->localEuler().y, angle);
}

TEST_F(TrapsTest, ATowerShootsAsLongAsItIsSeen) {
  place({.trapId = 3, .activeDis = 99, .interval = 1}, {0, 0, 4});
  stepFor(0.5f);
  EXPECT_TRUE(Scene::getAll<TrapBullet>().empty());
  cameras.tr->translate({0, 0, 500});
  // A camera left enabled could move back to the hero and see the tower again.
  cameras.setEnabled(false);
  stepFor(3);
  EXPECT_TRUE(Scene::getAll<TrapBullet>().empty()) << "its clock stands still";
  cameras.tr->translate({0, 0, -500});
  // 0.5 seconds before the camera left and 0.6 now make 1.1, just past the interval, so there is
  // one bullet and not four.
  stepFor(0.6f);
  ASSERT_EQ(Scene::getAll<TrapBullet>().size(), 1u);

  Ref<Object> bullet = Scene::getAll<TrapBullet>()[0]->object();
  const Vec3 mark = bullet->find("Mark")->position();
  Vec3 last;
  for (; bullet->isActive(); step()) {
    // Kept before each step, so that after the loop it holds the last place at which the bullet
    // was still active.
    last = bullet->position();
    EXPECT_EQ(bullet->find("Mark")->position(), mark) << "it stays on the ground";
  }
  EXPECT_LT(distance(last, {0, 0, 0}), 0.05f) << "four to the left, at the hero's height";
  EXPECT_LT(distance(mark, last), 0.05f);
}

TEST_F(TrapsTest, APlaneDropsAllShellsThatAreDueWhereItWasThen) {
  Object& plane =
      trapOf(place({.trapId = 4, .activeDis = 99, .speed = 10, .totalTime = 0.9f, .dropTimes = {0.5f, 0.6f}},
                   {0, 10, -5}));
  // One single long frame makes both drops due together. The plane passes 0 after 0.5 seconds and
  // 1 after 0.6, and each shell has to start there and not where the frame ends.
  step(1, 0.7f);
  auto shells = Scene::getAll<TrapBombShell>();
  ASSERT_EQ(shells.size(), 2u);
  std::ranges::sort(shells, {}, [](const auto& shell) { return shell->object().position().z; });
  EXPECT_NEAR(shells[0]->object().position().z, 0, 0.01f);
  EXPECT_NEAR(shells[1]->object().position().z, 1, 0.01f);
  EXPECT_LT(shells[0]->object().position().y, shells[1]->object().position().y) << "it falls since then";
  stepFor(0.4f);
  EXPECT_FALSE(plane.isActive());
  stepFor(1);
  EXPECT_TRUE(Scene::getAll<TrapBombShell>().empty());
}

TEST_F(TrapsTest, AShellThatCannotFallBurstsAtOnce) {
  struct Case {
    const char* what;
    float height, late;
  };
  for (const Case& one : {Case{"the hero is higher", -3, 0}, Case{"it should have landed long ago", 2, 5}}) {
    SCOPED_TRACE(one.what);
    auto& shell = Object::create("shell").add<TrapBombShell>();
    shell.gravity = 20;
    // This reference becomes empty when the object is destroyed, which is what the last check
    // asks.
    Ref<Object> object = shell.object();
    shell.Init(40, one.height, one.late, HurtType::普通受伤);
    // Falling for 5 seconds at a gravity of 20 would carry the shell 250 down, so the delay must
    // not be applied in full.
    EXPECT_GE(object->position().y, -2);
    step(4);
    EXPECT_FALSE(object);
  }
}

}  // namespace
