/*
 * Writes .picture files into a temporary content folder, loads them as textures through Resources
 * and compares single pixels or the log. Covered are the margins around parts, pictures that take
 * over parts and colours from another one, and faults, which give no texture but a message with
 * file and line. Pixels are counted from the upper left, while "at" in a shape counts upwards from
 * the middle of its part.
 */
#include "engine/render/Texture.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

struct PictureTest : EngineTest {
  ContentFolder content;
};

TEST_F(PictureTest, PartsStandInTheirAreasWithAMarginOfTheirEdges) {
  content.write("Ground.picture",
                R"(<picture size="128 128">
  <part area="0 0 32 32"><box size="32 32" colour="#ff0000"/></part>
  <part area="34 0 32 32"><box at="0 8" size="32 16" colour="#00ff00"/><box at="0 -8" size="32 16" colour="#0000ff"/></part>
</picture>)");
  auto picture = Resources::load<Texture>("Ground");
  ASSERT_TRUE(picture);
  const Rgba8 red{255, 0, 0, 255}, green{0, 255, 0, 255}, blue{0, 0, 255, 255}, none{0, 0, 0, 0};
  // The parts cover columns 0 to 31 and 34 to 65, so their margins meet in the two columns
  // between.
  EXPECT_EQ(picture->pixel(31, 31), red) << "not overwritten by its neighbour's margin";
  EXPECT_EQ(picture->pixel(34, 0), green);
  EXPECT_EQ(picture->pixel(65, 31), blue);
  // This is 5 columns right of the second part and 9 rows below it; the nearest pixel is its lower
  // right corner.
  EXPECT_EQ(picture->pixel(70, 40), blue) << "the nearest pixel goes on";
  EXPECT_EQ(picture->pixel(127, 5), red) << "also around the edge, since the picture repeats";
  // Too far from both parts for a margin, so it stays transparent.
  EXPECT_EQ(picture->pixel(100, 100), none);
}

TEST_F(PictureTest, OthersAreLikeItInTheirOwnColoursAndParts) {
  content.write("Calm.picture", R"(<picture size="16 8" skin="#ff0000" eye="#0000ff">
  <part name="Left" area="0 0 8 8"><box size="8 8" colour="$skin"/></part>
  <part name="Right" area="8 0 8 8"><box size="8 8" colour="$eye"/></part>
</picture>)");
  // Right replaces the part of that name, and Left is taken over but painted with the new $skin.
  // The box covers columns 12 to 15, and its mirror image 8 to 11, so 10 and 14 test both halves.
  content.write("Angry.picture", R"(<picture like="Calm" skin="#00ff00">
  <part name="Right" area="8 0 8 8"><box at="2 0" size="4 8" colour="$skin" mirror="true"/></part>
</picture>)");
  // A colour name that neither the picture nor one it is like defines makes loading fail.
  content.write(
      "Odd.picture", R"(<picture size="8 8"><part area="0 0 8 8"><box colour="$skin"/></part></picture>)");
  auto calm = Resources::load<Texture>("Calm"), angry = Resources::load<Texture>("Angry");
  ASSERT_TRUE(calm && angry);
  EXPECT_EQ(calm->pixel(2, 4), (Rgba8{255, 0, 0, 255}));
  EXPECT_EQ(calm->pixel(10, 4), (Rgba8{0, 0, 255, 255}));
  for (int x : {2, 10, 14}) EXPECT_EQ(angry->pixel(x, 4), (Rgba8{0, 255, 0, 255})) << x;
  EXPECT_FALSE(Resources::load<Texture>("Odd"));
  EXPECT_THAT(logged(), ElementsAre(HasSubstr("nothing says what $skin is")));
}

TEST_F(PictureTest, FaultsAreLoggedWithTheirPlace) {
  content.write("NoArea.picture", "<picture size=\"8 8\">\n  <part/>\n</picture>");
  content.write("NoSize.picture", "<picture/>");
  EXPECT_FALSE(Resources::load<Texture>("NoArea"));
  EXPECT_FALSE(Resources::load<Texture>("NoSize"));
  // The part without an area stands in the second line, the picture without a size in the first.
  EXPECT_THAT(logged(), ElementsAre(HasSubstr("NoArea.picture:2: "), HasSubstr("NoSize.picture:1: ")));
}

}  // namespace
