/*
 * Checks that a trail covers the way of the last moments and fades at rest.
 */
#include "engine/render/TrailRenderer.h"

#include "tests/support/EngineTest.h"

namespace {

using TrailRendererTest = EngineTest;

TEST_F(TrailRendererTest, IsAsLongAsTheWayOfTheLastMoments) {
  Object& star = Object::create("Star");
  TrailRenderer& trail = star.add<TrailRenderer>();
  // Without width the bounds measure the path alone.
  trail.width = 0;
  auto fly = [&](float seconds) {
    for (float past = 0; past < seconds; past += 0.02f) {
      star.translate({0.2f, 0, 0});  // 10 a second
      step();
    }
  };
  fly(2);
  // A length of 4 at 10 a second is the way of 0.4 seconds. With a time of 0.1 it shrinks to 1.
  EXPECT_NEAR(trail.bounds().size().x, 4, 0.3f);
  trail.time = 0.1f;
  step();
  EXPECT_NEAR(trail.bounds().size().x, 1, 0.3f);

  star.setActive(false);
  star.setPosition({500, 0, 0});
  star.setActive(true);
  fly(0.1f);
  EXPECT_LT(trail.bounds().size().x, 1.5f) << "no streak from where it was switched off";

  for (int i = 0; i < 10; ++i) step();
  EXPECT_TRUE(trail.isEmpty()) << "what rests has none";
}

}  // namespace
