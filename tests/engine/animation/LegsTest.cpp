/*
 * Builds a bare skeleton of hips, jointed legs, shoes and separate feet, and checks that the legs
 * bend so that each shoe follows its foot. Clips move the hips and feet only; the legs are worked
 * out from these afterwards. The walking test moves the whole figure along as well and watches
 * whether a standing foot keeps its place.
 */
#include "engine/animation/Legs.h"

#include "engine/animation/ClipPlayer.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/EngineTest.h"

namespace {

struct LegsTest : EngineTest {
  LegsTest() {
    place("Hips", body, Vec3(0));
    for (float side : {-1.f, 1.f}) {
      std::string ending = side < 0 ? "L" : "R";
      Object& thigh = place("Leg" + ending, *body.find("Hips"), {side * 0.2f, 0, 0});
      // Thigh and shin measure 0.5 and 0.4, 0.9 together, while the foot is just 0.8 below the
      // hips and on the floor. The spare length is what bends the knee.
      place("Shoe" + ending, place("Shin" + ending, thigh, {0, -0.5f, 0}), {0, -0.4f, 0});
      place("Foot" + ending, body, {side * 0.2f, -0.8f, 0});
    }
    content.write("Clips/Walker.xml", R"(<clips>
      <clip name="Crouch"><pose at="0"><part path="Hips" move="0 -0.5 0"/></pose></clip>
      <clip name="Walk" wrap="Loop" stride="2">
        <pose at="0" ease="Linear">
          <part path="FootR" move="0 0 0.4"/><part path="FootL" move="0 0.3 -0.5"/><part path="Hips" move="0 -0.2 0"/>
        </pose>
        <pose at="0.2" ease="Linear"><part path="FootR" move="0 0 -0.4"/></pose>
        <mirror at="0.25"/>
      </clip>
    </clips>)");
    player.setClips(Resources::load<ClipSet>("Clips/Walker"));
  }
  static Object& place(const std::string& name, Object& parent, Vec3 position) {
    Object& part = Object::create(name, &parent);
    part.setLocalPosition(position);
    return part;
  }
  Vec3 of(const char* part) { return figure.findBelow(part)->position(); }

  ContentFolder content;
  Object& figure = Object::createInactive("figure");
  Object& body = place("Body", figure, {0, 0.8f, 0});
  Legs& legs = body.add<Legs>();
  ClipPlayer& player = figure.add<ClipPlayer>();
};

TEST_F(LegsTest, ShoesAreWhereTheFeetAreAndKneesPointForward) {
  figure.setActive(true);
  EXPECT_NEAR(distance(of("ShoeR"), of("FootR")), 0, 1e-4);
  EXPECT_GT(of("ShinR").z, 0.1f) << "the leg is longer than the way, so the knee bends";
  EXPECT_NEAR(of("ShinR").x, 0.2f, 1e-4);

  player.play("Crouch");
  step();
  // The clip asks for 0.5, but the hips sink by 0.45 at most, half of the leg's 0.9.
  EXPECT_NEAR(of("Hips").y, 0.8f - 0.45f, 1e-4) << "half a leg";
  EXPECT_NEAR(distance(of("ShoeL"), of("FootL")), 0, 1e-4);
  EXPECT_NEAR(distance(of("LegL"), of("ShinL")), 0.5f, 1e-4);

  figure.findBelow("FootR")->setLocalPosition({0.2f, -5, 0});
  // Applies the legs directly, as a step would let the clip place the foot again.
  legs.follow();
  EXPECT_NEAR(of("ShoeR").y, of("LegR").y - 0.9f, 0.01f) << "out of reach: stretched toward it";
}

// A foot that stands on the floor does not slide: for bodies of any size, at any speed, forward and backward, and also for a
// fighter who is mirrored to look left.
TEST_F(LegsTest, AFootOnTheGroundDoesNotSlide) {
  struct {
    float speed, scale, facing;
  } constexpr kCases[] = {{1, 1, 1}, {3, 1, 1}, {3, 0.5f, -1}, {-1, 2, 1}};
  player.play("Walk");
  for (auto [speed, scale, facing] : kCases) {
    SCOPED_TRACE(testing::Message() << "speed " << speed << ", scale " << scale << ", facing " << facing);
    figure.setActive(false);
    // A negative depth turns the figure to face the other way; the way it travels below has to
    // change its sign too.
    figure.setLocalScale({scale, scale, scale * facing});
    figure.setActive(true);
    player.play("Walk");
    step(2);
    int planted = 0;
    for (int i = 0; i < 100; ++i) {
      Vec3 before = of("ShoeR");
      figure.translate({0, 0, speed * facing * 0.02f});
      step();
      Vec3 now = of("ShoeR");
      // Only steps that begin and end with the shoe on the floor count. The tolerance grows with
      // the body.
      if (before.y > 0.001f * scale || now.y > 0.001f * scale) continue;
      ++planted;
      EXPECT_NEAR(now.z, before.z, 0.002f);
    }
    // Without this the test would pass if the foot never touched the floor.
    EXPECT_GT(planted, 10);
  }

  Vec3 before = of("ShoeR");
  step(20);
  EXPECT_GT(distance(of("ShoeR"), before), 0.05f) << "who gets nowhere walks on the spot";
}

}  // namespace
