/*
 * Checks which of two gift packages the menu offers when it opens, and whether closing one brings
 * up the other. The tests work through offered(), which closes the panels, shows UIMain anew and
 * reports the one package button it finds. The choice varies from one opening to the next, so a
 * test that needs a certain package reopens the menu until it turns up.
 */
#include "ui/menu/MenuPackages.h"

#include "core/items/ItemManager.h"
#include "services/server/ServerData.h"
#include "tests/ui/gear/panels/NoStage.h"
#include "ui/menu/UIMain.h"
#include "ui/shop/packages/PackagePanels.h"

namespace {

const std::string kButtons = "UIMain/Packages/", kLucky = "m_objectPackageLusky",
                  kMerrow = "m_objectPackageMerrow";

struct MenuPackagesTest : FlowTest {
  MenuPackagesTest() {
    facade().SetUIInterface(std::make_shared<NoStage>());
    stepFor(0.5f);  // the server has answered
  }

  // The package that the menu offers when it opens.
  std::string offered() {
    UIManager::instance->HidePanels();
    UIMain::Show(false, true, 0, true);
    step();
    bool isLucky = bool(widget(kButtons + kLucky)), isMerrow = bool(widget(kButtons + kMerrow));
    EXPECT_FALSE(isLucky && isMerrow);
    return isLucky ? kLucky : isMerrow ? kMerrow : "";
  }
};

TEST_F(MenuPackagesTest, ItOffersOneThatThePlayerLacks) {
  std::set<std::string> offers;
  // With an even choice, twenty openings would miss one of the two only about once in 500,000
  // runs.
  for (int i = 0; i < 20; ++i) offers.insert(offered());
  // A set is sorted, so the order of the names here is alphabetical and not the order of the
  // offers.
  EXPECT_THAT(offers, testing::ElementsAre(kLucky, kMerrow));
  while (offered() != kLucky) continue;
  ItemManager::instance->AddItem(UIPackageLucky::kPackage, 1);
  EXPECT_FALSE(widget(kButtons + kLucky)) << "nobody is offered it twice";
  EXPECT_EQ(offered(), kMerrow);
  // He still lacks Merrow, so the channel alone is what ends the offer.
  GameDataManager::setVal(G_DataType::GAME_CHANNEL, 12);
  EXPECT_EQ(offered(), "");
}

TEST_F(MenuPackagesTest, TheServerMayLetTheOtherOneFollow) {
  for (const char* second : {"0", "1"}) {
    (*ServerData::Dynamicparams)["packagePayConfigPopWindow"] = second;
    while (offered() != kMerrow) continue;
    tap(kButtons + kMerrow);
    ASSERT_TRUE(widget("UIPackageMerrow"));
    press(kBack);
    // Only the value "1" lets the other package follow when the first is closed.
    EXPECT_EQ(bool(widget("UIPackageLucky")), second == std::string("1"));
    press(kBack);
    EXPECT_FALSE(widget("UIPackageLucky"));
  }
}

}  // namespace
