/*
 * Scrolls the texture of a material for one step of known length and checks that the offset wraps
 * and is put back at the end.
 */
#include "core/behaviours/OstrunUVAnim.h"

#include "engine/render/MeshRenderer.h"
#include "engine/render/Texture.h"
#include "tests/support/EngineTest.h"

namespace {

struct OstrunUVAnimTest : EngineTest {
  Object& object = Object::create("object");
};

TEST_F(OstrunUVAnimTest, TexturesFlowAndReturn) {
  auto material = Material::make();
  auto& flow = object.add<OstrunUVAnim>();
  object.add<MeshRenderer>().setSharedMaterial(material);
  step();
  EXPECT_FALSE(flow.isEnabled()) << "there is no texture";

  material->setTexture("_MainTex", Texture::makeEmpty(1, 1));
  material->offset = {0.98f, 0};
  flow.SetMaterial(material);
  // The first step disabled the behaviour for want of a texture, so it is enabled again by hand.
  flow.setEnabled(true);
  step(1, 0.04f);
  EXPECT_NEAR(material->offset.x, 0.02f, 1e-4f);
  EXPECT_NEAR(material->offset.y, 0.04f, 1e-4f);
  flow.destroy();
  step();
  EXPECT_EQ(material->offset, Vec2(0.98f, 0));
}

}  // namespace
