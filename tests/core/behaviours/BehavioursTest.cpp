/*
 * Drives small behaviours that follow, look, move, turn, scroll textures, set render queues and
 * cut trails, and checks what they leave on two plain objects. Each test sets the fields of a
 * behaviour and then steps, since most effects appear in the next frame. Some behaviours disable
 * themselves when they are done or have nothing to work on, and that is checked as well.
 */
#include "core/behaviours/OstrunFollow.h"
#include "core/behaviours/OstrunLookAt.h"
#include "core/behaviours/OstrunMonoMove.h"
#include "core/behaviours/OstrunRenderQueue.h"
#include "core/behaviours/OstrunUVAnim.h"
#include "core/behaviours/TrailRendererClear.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Texture.h"
#include "engine/render/TrailRenderer.h"
#include "tests/support/EngineTest.h"

namespace {

struct BehavioursTest : EngineTest {
  Object& object = Object::create("object");
  Object& target = Object::create("target");
};

TEST_F(BehavioursTest, FollowsOnChosenAxes) {
  object.setPosition({1, 2, 3});
  auto& follow = object.add<OstrunFollow>();
  follow.target = target;
  follow.isPosX = follow.isPosZ = false;
  target.setPosition({10, 20, 30});
  target.setEuler({0, 90, 0});
  step();
  // Only y is followed, so x and z keep their own values of 1 and 3.
  EXPECT_EQ(object.position(), Vec3(1, 20, 3));
  EXPECT_TRUE(sameRotation(object.rotation(), target.rotation()));
  object.add<OstrunLookAt>().target = target;
  // Following the rotation has to be off, or it would compete with the look-at for the same
  // rotation.
  follow.isRot = false;
  step();
  // From (1, 20, 3) to (10, 20, 30) the way is (9, 0, 27).
  EXPECT_LT(length(object.forward() - normalized(Vec3(9, 0, 27))), 1e-4f);

  follow.target = nullptr;
  step();
  // A target that is taken away is logged; one that was never set makes the behaviour disable
  // itself.
  EXPECT_EQ(logged().size(), 1);
  auto& lost = target.add<OstrunFollow>();
  step();
  EXPECT_FALSE(lost.isEnabled());
}

TEST_F(BehavioursTest, MovesAndTurnsEvenly) {
  object.setEuler({0, 90, 0});
  object.add<OstrunMonoMove>().moveSpeed = {0, 0, 5};
  target.add<OstrunMonoRotation>().rotSpeed = {0, 30, 0};
  auto& about = target.add<OstrunMonoRotation>();
  about.rotSpace = Space::World;
  about.isAngle = true;
  about.rotAxis = kUp;
  about.rotAngle = 15;
  stepFor(1);
  // Turned by 90 degrees, the object's own z axis points along world x, so 5 units a second end at
  // (5, 0, 0).
  EXPECT_LT(length(object.position() - Vec3(5, 0, 0)), 1e-3f);
  // Two rotations on one object add up: 30 + 15 = 45 degrees in a second.
  EXPECT_NEAR(target.euler().y, 45, 0.01f);
}

TEST_F(BehavioursTest, TexturesFlowAndReturn) {
  auto material = Material::make();
  auto& flow = object.add<OstrunUVAnim>();
  object.add<MeshRenderer>().setSharedMaterial(material);
  step();
  EXPECT_FALSE(flow.isEnabled()) << "there is no texture";

  material->setTexture("_MainTex", Texture::makeEmpty(1, 1));
  material->offset = {0.98f, 0};
  flow.SetMaterial(material);
  flow.setEnabled(true);
  step(1, 0.04f);
  // 0.98 + 0.04 is 1.02, which wraps to 0.02, so the offset stays small however long the texture
  // flows.
  EXPECT_NEAR(material->offset.x, 0.02f, 1e-4f);
  EXPECT_NEAR(material->offset.y, 0.04f, 1e-4f);
  flow.destroy();
  step();
  // The material is shared and outlives the behaviour, so the offset it had before must come back.
  EXPECT_EQ(material->offset, Vec2(0.98f, 0));
}

TEST_F(BehavioursTest, RenderQueues) {
  auto shared = Material::make();
  for (Object* one : {&object, &target}) one->add<MeshRenderer>().setSharedMaterial(shared);
  auto& once = object.add<OstrunRenderQueue>();
  step();
  EXPECT_EQ(shared->renderQueue(), 3000);
  EXPECT_FALSE(once.isEnabled());
  auto& own = target.add<RenderQ>();
  // The queue is set as soon as the behaviour is added. It goes to the renderer's own material, so
  // the shared one keeps 3000.
  EXPECT_EQ(target.get<Renderer>()->material().renderQueue(), 3100);
  own.renderQueue = 2000;
  step();
  EXPECT_EQ(target.get<Renderer>()->material().renderQueue(), 2000);
  EXPECT_EQ(shared->renderQueue(), 3000);
}

TEST_F(BehavioursTest, TrailsAreCutOffAfterAJump) {
  step(50);
  auto& trail = object.add<TrailRenderer>();
  object.add<TrailRendererClear>();
  object.setActive(false);
  // The object is away for a single step, so the old trail would still be there and stretch to the
  // new place. A time of 0.01 makes it vanish.
  step();
  object.setActive(true);
  EXPECT_EQ(trail.time, 0.01f);
  object.setActive(false);
  EXPECT_EQ(trail.time, 0.4f) << "also when it is hidden again at once";
  object.setActive(true);
  step(3);
  EXPECT_EQ(trail.time, 0.4f);
  object.setActive(false);
  // After a second, longer than the 0.4 a trail lasts, nothing is left to cut off and the time
  // stays as it is.
  stepFor(1);
  object.setActive(true);
  EXPECT_EQ(trail.time, 0.4f);
}

}  // namespace
