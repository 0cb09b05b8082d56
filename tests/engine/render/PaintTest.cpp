/*
 * Checks that a second palette recolours the parts of a figure while its Paint is active, and that
 * the old colours return afterwards. Meshes name their colours, and the palette beside them in the
 * figure's folder gives those names a value. Paint then swaps the mesh of a part that uses a
 * colour the new palette names.
 */
#include "engine/render/Paint.h"

#include "tests/support/ContentFolder.h"
#include "tests/support/EngineTest.h"

namespace {

struct PaintTest : EngineTest {
  PaintTest() {
    content.write("Figures/Monk.palette", R"(<palette skin="#ffcc99" cloth="#ff0000"/>)");
    content.write("Figures/Monk/Arm.mesh", R"(<mesh><box colour="cloth"/></mesh>)");
    content.write("Figures/Monk/Hand.mesh", R"(<mesh><box colour="skin"/></mesh>)");
    content.write("Palettes/Gold.palette", R"(<palette cloth="#ffff00"/>)");
    arm.mesh = Resources::load<Mesh>("Figures/Monk/Arm");
    hand.mesh = Resources::load<Mesh>("Figures/Monk/Hand");
  }
  // One corner is enough, because each of these meshes is a single box of one colour.
  static Rgba8 colour(const MeshRenderer& part) { return part.mesh->colours().front(); }

  ContentFolder content;
  Object& monk = Object::create("monk");
  MeshRenderer& arm = Object::create("arm", &monk).add<MeshRenderer>();
  MeshRenderer& hand = Object::create("hand", &arm.object()).add<MeshRenderer>();
  const Rgba8 red{255, 0, 0, 255}, gold{255, 255, 0, 255};
};

TEST_F(PaintTest, AnotherPaletteReplacesWhatItNamesWhileItIsOn) {
  EXPECT_EQ(colour(arm), red);
  // Kept to compare the mesh itself and not just its colour, since a part that uses no replaced
  // colour has to keep the very same one.
  auto hands = hand.mesh;
  Paint& paint = Object::createInactive("dress", &monk).add<Paint>();
  paint.figure = monk;
  paint.setPalette(Resources::load<Palette>("Palettes/Gold"));
  EXPECT_EQ(colour(arm), red);

  paint.object().setActive(true);
  EXPECT_EQ(colour(arm), gold);
  EXPECT_EQ(hand.mesh, hands) << "it has no such colour";
  paint.object().setActive(false);
  EXPECT_EQ(colour(arm), red);
  paint.object().setActive(true);
  // Taking the palette away while the object is active restores the colours too.
  paint.setPalette(nullptr);
  EXPECT_EQ(colour(arm), red);
}

TEST_F(PaintTest, AColourThatNobodyKnowsIsReported) {
  content.write("Figures/Monk/Hat.mesh", R"(<mesh><box colour="straw"/></mesh>)");
  Resources::load<Mesh>("Figures/Monk/Hat");
  EXPECT_THAT(logged(), testing::ElementsAre(testing::EndsWith("Hat.mesh:1: there is no colour \"straw\"")));
}

}  // namespace
