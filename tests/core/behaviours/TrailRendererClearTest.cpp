/*
 * Hides and shows an object with a trail after short and long breaks and follows how the trail's
 * time is shortened and restored.
 */
#include "core/behaviours/TrailRendererClear.h"

#include "engine/render/TrailRenderer.h"
#include "tests/support/EngineTest.h"

namespace {

struct TrailRendererClearTest : EngineTest {
  Object& object = Object::create("object");
};

TEST_F(TrailRendererClearTest, TrailsAreCutOffAfterAJump) {
  step(50);
  auto& trail = object.add<TrailRenderer>();
  object.add<TrailRendererClear>();
  object.setActive(false);
  step();
  object.setActive(true);
  EXPECT_EQ(trail.time, 0.01f);
  // Hiding comes before the short time has run out, and must restore 0.4 rather than keep 0.01.
  object.setActive(false);
  EXPECT_EQ(trail.time, 0.4f) << "also when it is hidden again at once";
  object.setActive(true);
  step(3);
  EXPECT_EQ(trail.time, 0.4f);
  object.setActive(false);
  stepFor(1);
  object.setActive(true);
  EXPECT_EQ(trail.time, 0.4f);
}

}  // namespace
