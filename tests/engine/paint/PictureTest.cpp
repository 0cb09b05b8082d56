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
  EXPECT_EQ(picture->pixel(31, 31), red) << "not overwritten by its neighbour's margin";
  EXPECT_EQ(picture->pixel(34, 0), green);
  EXPECT_EQ(picture->pixel(65, 31), blue);
  EXPECT_EQ(picture->pixel(70, 40), blue) << "the nearest pixel goes on";
  EXPECT_EQ(picture->pixel(127, 5), red) << "also around the edge, since the picture repeats";
  EXPECT_EQ(picture->pixel(100, 100), none);
}

TEST_F(PictureTest, FaultsAreLoggedWithTheirPlace) {
  content.write("NoArea.picture", "<picture size=\"8 8\">\n  <part/>\n</picture>");
  content.write("NoSize.picture", "<picture/>");
  EXPECT_FALSE(Resources::load<Texture>("NoArea"));
  EXPECT_FALSE(Resources::load<Texture>("NoSize"));
  EXPECT_THAT(logged(), ElementsAre(HasSubstr("NoArea.picture:2: "), HasSubstr("NoSize.picture:1: ")));
}

}  // namespace
