/*
 * Presses the package button on the level map and checks which offers it opens. The offer changes
 * from press to press, so offers() collects the names of many presses in a set. What was bought
 * must drop out until nothing is lacking; then everything is offered again.
 */
#include "ui/shop/push/LevelMapPackage.h"

#include "tests/ui/flow/FlowTest.h"
#include "ui/levelmode/map/UIMapManager.h"
#include "ui/shop/packages/PackageManager.h"
#include "ui/shop/packages/PackagePanels.h"

namespace {

struct LevelMapPackageTest : FlowTest {
  LevelMapPackageTest() {
    stepFor(0.5f);
    UIMapManager::instance->ShowMap();
    step();
  }
  static std::set<std::string> offers() {
    std::set<std::string> offers;
    // Enough presses to see them all: if four offers were equally likely, a given one would be
    // absent with a chance of 0.75^30, about 0.02%.
    for (int i = 0; i < 30; ++i) {
      widget("LevelMapUISnow/Gifts/Package")->get<LevelMapPackage>()->OnClick();
      step();
      offers.insert(UIManager::instance->nameOf(*UIManager::instance->GetTopPanel()));
      press(kBack);
    }
    return offers;
  }
  static void buy(int package) {
    PackageManager::instance->getPackage(package)->dealSuccess(DealReason::Unlock, 1);
  }
};

TEST_F(LevelMapPackageTest, ItOffersWhatThePlayerLacksOrElseAnything) {
  using testing::ElementsAre;
  EXPECT_THAT(offers(), ElementsAre("UIPackageCompanion", "UIPackagePet", "UIPackageRole", "UIPackageWing"));
  widget("LevelMapUISnow/Gifts/Package")->get<LevelMapPackage>()->OnClick();
  UIManager::instance->GetTopPanel()->get<UIPackageBasic>()->OnClickBuy();
  payBy("支付");
  EXPECT_EQ(offers().size(), 3u) << "it was bought here";
  for (int package : packagesToOffer(false)) buy(package);
  UIManager::instance->HidePanels();
  UIMapManager::instance->ShowMap();
  EXPECT_EQ(offers().size(), 4u);
}

}  // namespace
