/*
 * Checks which row of prop_page_config is offered at a given level by writing small tables,
 * reloading them and asking for a pick while the player's belongings grow; the later expectations
 * rely on the gifts before them.
 */
#include "ui/shop/offers/PropPageManager.h"

#include "tests/ui/flow/FlowTest.h"
#include "ui/gear/roles/RoleManager.h"

namespace {

struct PropPageManagerTest : FlowTest {
  void table(const std::string& rows) {
    content.write("data/prop_page_config.xml", "<ArrayOfPropPageConfig>" + rows + "</ArrayOfPropPageConfig>");
    FileUtil::ReloadConfig("prop_page_config");
  }
  static int offered(int level) {
    auto offer = PropPageManager::instance->getRandomPropConfig(level);
    return offer ? offer->id : 0;
  }
};

// Models and gifts of the level, then props for it, then those of other levels.
TEST_F(PropPageManagerTest, WhatFitsTheLevelBestIsOffered) {
  table(R"(<PropPageConfig id="1" levelId="7" type="0"/>
    <PropPageConfig id="2" levelId="7" type="3" message="101_1"/>
    <PropPageConfig id="3" levelId="5" type="2"/>
    <PropPageConfig id="4" levelId="5" type="1" message="31_1,900_1"/>
    <PropPageConfig id="5" levelId="5" type="4" message="32_1"/>)");
  EXPECT_EQ(offered(5), 4);
  ItemManager::instance->AddItem(31, 1);
  EXPECT_EQ(offered(5), 3) << "he has the pet, and pets by themselves are never offered";
  EXPECT_FALSE(PropPageManager::instance->getPropConfig(4)->isValidate());
  // No row is for level 1, so the pick falls to other levels, where row 2 with its item 101 still
  // goes before rows 1 and 3, which have no message.
  EXPECT_EQ(offered(1), 2);
  RoleManager::instance->UnlockAllRole();
  EXPECT_EQ(offered(7), 1);
  table("");
  EXPECT_EQ(offered(7), 1) << "an empty update changes nothing";
}

}  // namespace
