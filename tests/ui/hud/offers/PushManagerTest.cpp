/*
 * Checks which notices of an XML table can be drawn for an item and a level. A table is written
 * and reloaded, and then many draws are collected into a set, since several rows may fit and one
 * call returns a single text.
 */
#include "ui/hud/offers/PushManager.h"

#include "core/tables/FileUtil.h"
#include "engine/storage/Resources.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/EngineTest.h"

namespace {

struct PushManagerTest : EngineTest {
  ContentFolder content;

  void notices(const std::string& rows) {
    content.write("data/pushNoticeCfg.xml", "<ArrayOfPushNotice>" + rows + "</ArrayOfPushNotice>");
    FileUtil::ReloadConfig(PushManager::PUSh_NOTICE_CFG_NAME);
  }
  static std::set<std::string> drawn(int item, int level) {
    std::set<std::string> texts;
    for (int i = 0; i < 50; ++i)
      texts.insert(PushManager::getPushNotice(PushManager::PushType::Pet, item, level).message);
    return texts;
  }
};

TEST_F(PushManagerTest, ANoticeFitsItsItemAndItsLevel) {
  PushManager::Initialize();
  EXPECT_THAT(drawn(31, 1), testing::ElementsAre("")) << "there are none yet";
  notices(
      R"(<PushNotice itemId="31" level="1" message="one"/><PushNotice itemId="31" level="2" message="two"/>
             <PushNotice itemId="31" message="any"/><PushNotice itemId="32" message="other"/>
             <PushNotice itemId="31" level="2" type="Pet" message="never"/>)");
  // A row with the exact level goes before one without a level, so "any" is not drawn here. On
  // level 5 no row fits exactly, and "any" takes over.
  EXPECT_THAT(drawn(31, 2), testing::ElementsAre("two"));
  EXPECT_THAT(drawn(31, 5), testing::ElementsAre("any"));
  // Item 0 takes the rows of both items, but again just those without a level.
  EXPECT_THAT(drawn(0, 5), testing::ElementsAre("any", "other")) << "all items";
  EXPECT_THAT(drawn(40, 5), testing::ElementsAre(""));
  notices("");
  EXPECT_THAT(drawn(31, 2), testing::ElementsAre("two")) << "an empty table changes nothing";
}

}  // namespace
