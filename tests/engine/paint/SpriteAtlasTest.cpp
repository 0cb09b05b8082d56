/*
 * Writes atlas files into a temporary content folder and looks up sprites by name, then reads the
 * colour at a point of the painted sprite. The tests cover sprites that are like others, copies of
 * shapes, pictures inside groups, and faults. A reference may point to a later sprite or into
 * another atlas, and a faulty sprite is left out without harming its neighbours.
 */
#include "engine/paint/Sprite.h"
#include "engine/render/Texture.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

constexpr Rgba8 kRed{255, 0, 0, 255}, kGreen{0, 255, 0, 255}, kBlue{0, 0, 255, 255};

struct SpriteAtlasTest : EngineTest {
  ContentFolder content;

  // The colour of the point so many units to the right of the middle and above it.
  static Rgba8 colourAt(const std::string& sprite, Vec2 place) {
    auto found = Sprites::find(sprite);
    // A sprite that is not found gives the empty colour, which differs from the three colours
    // expected below.
    if (!found) return {};
    const Picture& picture = found->picture();
    // Turns a place counted from the middle upwards into shares from the upper left. In a sprite
    // of 40 × 40, (10, 0) becomes (0.75, 0.5).
    Vec2 share = {0.5f + place.x / found->size.x, 0.5f - place.y / found->size.y};
    Vec2 whole(picture.texture->width(), picture.texture->height());
    // The area is given in shares of the whole texture, so it is scaled by the texture's size to
    // find the pixel.
    Vec2 pixel =
        whole *
        Vec2(picture.area.x + picture.area.width * share.x, picture.area.y + picture.area.height * share.y);
    return picture.texture->pixel(int(pixel.x), int(pixel.y));
  }
};

TEST_F(SpriteAtlasTest, SpritesAreLikeOthersAndCopyTheirShapes) {
  content.write("UI/Atals/Frames.xml", R"(<atlas name="Frames">
  <sprite name="Frame" size="40 40" back="#ff0000"><box size="40 40" colour="$back"/></sprite>
</atlas>)");
  content.write("UI/Atals/Icons.xml", R"(<atlas name="Icons">
  <sprite name="Small" like="Gem" back="#00ff00"><copy of="Gem" at="10 10" scale="0.5" stone="#00ff00"/></sprite>
  <sprite name="Gem" like="Frames/Frame" stone="#0000ff"><box at="10 0" size="10 10" colour="$stone"/></sprite>
</atlas>)");
  // Small takes over Gem's shapes with its own green back, then lays a Gem of half size over them
  // around (10, 10). There (5, 10) is the copy's (-10, 0), red as in Gem itself, and (15, 10) is
  // its (10, 0), where the copy's own stone makes it green.
  const struct {
    const char* sprite;
    Vec2 place;
    Rgba8 colour;
  } kCases[] = {
      {"Gem", {-10, 0}, kRed},   {"Gem", {10, 0}, kBlue},     {"Small", {-10, 0}, kGreen},
      {"Small", {10, 0}, kBlue}, {"Small", {15, 10}, kGreen}, {"Small", {5, 10}, kRed},
      {"Frame", {10, 0}, kRed},
  };
  for (const auto& it : kCases)
    EXPECT_EQ(colourAt(it.sprite, it.place), it.colour) << it.sprite << it.place.x;
  // The size comes from Frame by way of Gem.
  EXPECT_EQ(Sprites::find("Small")->size, Vec2(40));
  EXPECT_THAT(logged(), testing::IsEmpty());
}

TEST_F(SpriteAtlasTest, APictureLiesOverWhatIsBelowAndStandsInItsGroup) {
  content.write(
      "Dot.picture",
      R"(<picture size="8 8"><part area="0 0 8 8"><circle size="4 4" colour="#ffffff"/></part></picture>)");
  content.write("UI/Atals/Icons.xml", R"(<atlas name="Icons">
  <sprite name="Eyes" size="40 40"><box size="40 40" colour="#ff0000"/>
    <group scale="2" mirror="true"><picture of="Dot" at="5 0" size="8 8" colour="#0000ff"/></group>
  </sprite>
</atlas>)");
  // The group doubles everything: the picture's middle moves from 5 to 10, and its circle, 4 wide,
  // becomes 8 wide and covers 6 to 14. The mirror image covers -14 to -6. White takes on the given
  // blue.
  for (float x : {-10.f, 10.f}) EXPECT_EQ(colourAt("Eyes", {x, 0}), kBlue) << x;
  // These points lie outside both circles, where the transparent rest of the picture lets the red
  // box through.
  for (float x : {-16.f, 0.f, 16.f}) EXPECT_EQ(colourAt("Eyes", {x, 0}), kRed) << x;
}

TEST_F(SpriteAtlasTest, ABrokenSpriteLeavesTheOthersAlone) {
  content.write("UI/Atals/Icons.xml", R"(<atlas name="Icons">
  <sprite name="Good" size="8 8"><box size="8 8" colour="#ff0000"/></sprite>
  <sprite name="Lost" like="Nothing"/>
  <sprite name="Endless" size="8 8"><copy of="Endless"/></sprite>
  <sprite name="Same" like="Same"/>
</atlas>)");
  EXPECT_EQ(colourAt("Good", {0, 0}), kRed);
  // Both kinds of circle, a copy of itself and being like itself, must end in a message and not in
  // endless recursion.
  for (const char* broken : {"Lost", "Endless", "Same"}) EXPECT_FALSE(Sprites::find(broken)) << broken;
  // One message for each broken sprite, in the order of the file and with its line.
  EXPECT_THAT(
      logged(),
      ElementsAre(
          HasSubstr("Icons.xml:3: there is no sprite \"Nothing\""),
          HasSubstr("Icons.xml:4: it is a copy of itself"), HasSubstr("Icons.xml:5: it is like itself")));
}

}  // namespace
