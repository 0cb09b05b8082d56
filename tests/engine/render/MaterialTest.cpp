/*
 * Checks how renderers share materials, which properties a shader lets a material hold, and how a
 * material is read from its file. A renderer uses the shared material until material() is called.
 * That call gives it a copy of its own, which sharedMaterial() then returns too.
 */
#include "engine/render/MeshRenderer.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/EngineTest.h"

namespace {

using MaterialTest = EngineTest;

TEST_F(MaterialTest, SharedOnesChangeForAllAndOwnOnesForOne) {
  std::shared_ptr<Material> stone = Material::make("Lit");
  MeshRenderer &wall = Object::create("Wall").add<MeshRenderer>(),
               &gate = Object::create("Gate").add<MeshRenderer>();
  wall.setSharedMaterial(stone);
  gate.setSharedMaterial(stone);

  wall.sharedMaterial()->setFloat("_Alpha", 0.5f);
  EXPECT_EQ(gate.sharedMaterial()->getFloat("_Alpha"), 0.5f);

  // From here gate holds its own copy, so 0.25 reaches it alone while wall keeps the 0.5 set on
  // stone.
  gate.material().setFloat("_Alpha", 0.25f);
  EXPECT_EQ(&gate.material(), &gate.material()) << "copied once";
  EXPECT_EQ(wall.sharedMaterial()->getFloat("_Alpha"), 0.5f);
  EXPECT_EQ(gate.sharedMaterial()->getFloat("_Alpha"), 0.25f);

  Ref<MeshRenderer> twin = gate.object().copy().get<MeshRenderer>();
  EXPECT_EQ(twin->sharedMaterial()->getFloat("_Alpha"), 0.25f);
  gate.material().setFloat("_Alpha", 1);
  EXPECT_EQ(twin->sharedMaterial()->getFloat("_Alpha"), 0.25f) << "a copy does not follow the original";
}

TEST_F(MaterialTest, OnlyWhatTheShaderHasCanBeSet) {
  std::shared_ptr<Material> figure = Material::make("Figure");
  figure->setInt("_Type", 1);
  // A value for a property that the shader lacks is dropped without a log entry, and reading it
  // gives 0.
  figure->setFloat("_FillAmount", 1);
  EXPECT_TRUE(figure->has("_Color") && figure->has("_Alpha") && figure->has("_Type"));
  EXPECT_FALSE(figure->has("_FillAmount"));
  EXPECT_EQ(figure->getFloat("_Type"), 1);
  EXPECT_EQ(figure->getFloat("_FillAmount"), 0);
  EXPECT_EQ(figure->getFloat("_Alpha"), 1);

  figure->setFloat("_Alpha", 0.5f);
  // Values that both shaders know outlive the change, and the new shader no longer has "_Type".
  figure->setShader("Lit");
  EXPECT_EQ(figure->getFloat("_Alpha"), 0.5f);
  EXPECT_FALSE(figure->has("_Type"));
  figure->setShader("Lead");
  EXPECT_THAT(logged(), testing::ElementsAre("There is no shader \"Lead\""));
}

TEST_F(MaterialTest, ReadsItsFile) {
  ContentFolder content;
  content.write(
      "Materials/Brook.material",
      R"(<material shader="Water" _Color="#ff000080" tiling="2 3" renderQueue="2900" _Alpha="1"/>)");
  auto brook = Resources::load<Material>("Materials/Brook");
  ASSERT_TRUE(brook);
  // The last two digits of the colour are its alpha, and hexadecimal 80 is 128.
  EXPECT_EQ(brook->getColour(), Rgba::from8({255, 0, 0, 128}));
  EXPECT_EQ(brook->tiling, Vec2(2, 3));
  EXPECT_EQ(brook->renderQueue(), 2900);
  EXPECT_THAT(logged(), testing::ElementsAre(testing::HasSubstr("<material> has no \"_Alpha\"")));
}

}  // namespace
