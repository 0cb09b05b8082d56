/*
 * Looks up sprites by name, by the beginning of a name and by atlas, in two small atlases that the
 * fixture writes. Both have a coin and they share the stars between them, which shows the atlas
 * that wins and the order of the results. The first two tests load nothing beforehand, so the
 * lookup itself has to read the atlases; the last one asks while LoadAllAync is under way.
 */
#include "ui/shell/sprites/ImageUtil.h"

#include "tests/support/ContentFolder.h"
#include "tests/support/EngineTest.h"
#include "ui/shell/lists/AutoSort.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct ImageUtilTest : EngineTest {
  ImageUtilTest() {
    content.write("UI/Atals/A.xml", atlas("First", {"coin", "star_1", "star_0"}));
    content.write("UI/Atals/B.xml", atlas("Second", {"coin", "star_2"}));
  }
  static std::string atlas(const std::string& name, const std::vector<std::string>& sprites) {
    std::string text = fmt::format(R"(<atlas name="{}">)", name);
    for (const std::string& sprite : sprites)
      text += fmt::format(R"(<sprite name="{}" size="8 8"/>)", sprite);
    return text + "</atlas>";
  }
  static std::vector<std::string> names(const std::vector<ImageUtil::SpriteRef>& sprites) {
    std::vector<std::string> names;
    for (const auto& sprite : sprites) names.push_back(sprite->name);
    return names;
  }

  ContentFolder content;
};

TEST_F(ImageUtilTest, SpritesAreFoundByNameBeginningAndAtlas) {
  // The order is that of the files and of the sprites within them, not of the names, so star_1
  // comes before star_0.
  EXPECT_THAT(names(ImageUtil::GetSpriteWithPrefix("star")), ElementsAre("star_1", "star_0", "star_2"));
  EXPECT_THAT(names(*ImageUtil::GetSpritesAt("First")), ElementsAre("coin", "star_1", "star_0"));
  // An unknown atlas gives an empty result, which is why a known one is dereferenced.
  EXPECT_FALSE(ImageUtil::GetSpritesAt("Third"));
  EXPECT_EQ(ImageUtil::GetSprite("coin"), ImageUtil::GetSpritesAt("Second")->front())
      << "the later atlas counts";
  EXPECT_THAT(logged(), IsEmpty());
  // A missing sprite writes one line to the log, while the lookups above, even that of a missing
  // atlas, wrote none.
  EXPECT_FALSE(ImageUtil::HasImage("nothing"));
  EXPECT_EQ(logged().size(), 1);
}

TEST_F(ImageUtilTest, APictureThatCameLaterHasANameToo) {
  auto picture = std::make_shared<Sprite>();
  // Added before the atlases are first needed. A store that already holds one sprite must not pass
  // for a loaded one.
  ImageUtil::AddSprite("downloaded", picture);
  EXPECT_EQ(ImageUtil::GetSprite("downloaded"), picture);
  EXPECT_TRUE(ImageUtil::GetSprite("coin")) << "the atlases are still read";
  auto& image = Object::create("image").add<Image>();
  GameHelper::SetSpriteCustom(image, "downloaded");
  EXPECT_EQ(image.sprite(), picture);
  GameHelper::SetSpriteCustom(image, "");
  EXPECT_FALSE(image.isEnabled());
}

TEST_F(ImageUtilTest, ASpriteCanBeAskedForWhileTheAtlasesAreStillRead) {
  ImageUtil::LoadAllAync(Object::create("owner").add<AutoSort>());
  step(2);
  EXPECT_TRUE(ImageUtil::HasImage("star_2"));
  step(5);
  // What the lookup in between has read must not be there twice once the loading is through.
  EXPECT_THAT(names(ImageUtil::GetSpriteWithPrefix("star")), ElementsAre("star_1", "star_0", "star_2"));
  EXPECT_THAT(logged(), IsEmpty());
}

}  // namespace
