/*
 * Sets render queues in two ways: once on a material that two renderers share, and continually on
 * a material of one renderer alone.
 */
#include "core/behaviours/OstrunRenderQueue.h"

#include "engine/render/MeshRenderer.h"
#include "tests/support/EngineTest.h"

namespace {

struct OstrunRenderQueueTest : EngineTest {
  Object& object = Object::create("object");
  Object& target = Object::create("target");
};

TEST_F(OstrunRenderQueueTest, RenderQueues) {
  auto shared = Material::make();
  for (Object* one : {&object, &target}) one->add<MeshRenderer>().setSharedMaterial(shared);
  auto& once = object.add<OstrunRenderQueue>();
  step();
  EXPECT_EQ(shared->renderQueue(), 3000);
  EXPECT_FALSE(once.isEnabled());
  auto& own = target.add<RenderQ>();
  EXPECT_EQ(target.get<Renderer>()->material().renderQueue(), 3100);
  // A later change of the field is picked up in the next step, without enabling anything again.
  own.renderQueue = 2000;
  step();
  EXPECT_EQ(target.get<Renderer>()->material().renderQueue(), 2000);
  EXPECT_EQ(shared->renderQueue(), 3000);
}

}  // namespace
