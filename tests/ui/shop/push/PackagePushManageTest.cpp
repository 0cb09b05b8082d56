/*
 * Checks which package is offered to a player on his way from one panel to another. The rules are
 * a text among the server's parameters: commas separate them, and underscores separate their
 * fields, which are package, way, chance and number of times. One test walks all of kWays with and
 * without an offer, the other mixes rules that fit with rules that must be passed over.
 */
#include "ui/shop/push/PackagePushManage.h"

#include "services/server/ServerData.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/flow/doors/LevelModelInterface.h"
#include "ui/menu/SelectModelUI.h"
#include "ui/menu/UIMain.h"
#include "ui/pk/lobby/PKGameMainPanel.h"
#include "ui/shop/packages/PackageManager.h"
#include "ui/shop/packages/PackagePanels.h"

namespace {

struct PackagePushManageTest : FlowTest {
  PackagePushManageTest() { stepFor(2); }  // the server has answered, and there are videos

  static void setRules(const std::string& rules) {
    ServerData::Dynamicparams->insert_or_assign("ShowGiftsbox", rules);
  }
  using FlowTest::step;
  // The offer that is open, which one press closes.
  static std::string declined() {
    step();
    Ref<Object> top = UIManager::instance->GetTopPanel();
    std::string offer = top ? UIManager::instance->nameOf(*top) : "";
    // Returns before the back key is pressed, so a panel that is no offer, such as the one the way
    // leads to, stays open for the test to find.
    if (!offer.starts_with("UIPackage")) return "";
    press(kBack);
    EXPECT_FALSE(widget(offer));
    return offer;
  }
};

// From the main menu.
const struct {
  TypePos pos;
  void (*go)();
  const char* arrival;
} kWays[] = {
    {TypePos::封面到选人,
     [] {
       UIManager::instance->HidePanels();
       SelectModelUI::Show();
       SelectModelUI::s_instance->StartNormal();
     },
     "UIMain"},
    {TypePos::选人到宠物, [] { UIMain::instance->OnClickPet(); }, "PetUI"},
    {TypePos::选人到战翅, [] { UIMain::instance->OnClckWarWing(); }, "WarWingUI"},
    {TypePos::选人到武器, [] { UIMain::instance->OnClckWeapon(); }, "WeaponUI"},
    {TypePos::选人到备战, [] { UIMain::instance->OnClickStartGame(); }, "LevelMapUISnow"},
    {TypePos::大地图到主菜单, [] { LevelModelInterface().BackToMenu(); }, "UIMain"},
    {TypePos::游戏到主菜单,
     [] {
       WQUIInterface::instance->GotoMenuScene(WQUIInterface::kMainMenu);
       PackagePushManageTest::step(20);
     },
     "UIMain"},
    {TypePos::PK赛主界面, [] { PKGameMainPanel::Show(true, 0); }, "PKGameMainPanel"},
};

TEST_F(PackagePushManageTest, EachWayAsksOnceAndLeadsOnWithOrWithoutAnOffer) {
  std::string rules;
  // Each way gets two rules with full chance, good for one time each: first package 2, then
  // package 3.
  for (const auto& way : kWays) rules += fmt::format("2_{0}_100_1,3_{0}_100_1,", int(way.pos));
  setRules("");
  // The first round has no rules. In the second, rule 2 opens the wings and is used up, in the
  // third rule 3 opens the pet, and in the fourth both are spent.
  for (const char* offer : {"", "UIPackageWing", "UIPackagePet", ""}) {
    for (const auto& way : kWays) {
      SCOPED_TRACE(fmt::format("{} to {}", offer, way.arrival));
      UIManager::instance->HidePanels();
      UIMain::Show(true, true, 0, true);
      step();
      way.go();
      EXPECT_EQ(declined(), offer);
      EXPECT_EQ(declined(), "") << "one press closes all that was offered";
      EXPECT_TRUE(widget(way.arrival));
    }
    setRules(rules);
  }
}

TEST_F(PackagePushManageTest, TheFirstRuleThatFitsAndIsLuckyOpensItsPackage) {
  constexpr int kWings = 121;
  // The wings are owned now, so the rule for package 2 below is passed over although its way and
  // chance fit.
  PackageManager::instance->getPackage(kWings)->dealSuccess(DealReason::Unlock, 1);
  setRules(
      "x,1_2_3,6_1_100_9,2_1_100_9,3_1_0_9,4_1_100_0,one_1_100_9,1_1_100_2,3_2_100_9,10_1_100_1_7,5_1_100_1");
  std::vector<std::string> offers;
  for (int i = 0; i < 5; ++i) {
    PackagePushManage::Show(TypePos::封面到选人);
    offers.push_back(declined());
    // Would open the pet if it counted at once. The offers that follow still come from the first
    // text: package 1 twice, then 10 and 5 once each, then nothing.
    setRules("3_1_100_9");  // counts from the next start on
  }
  EXPECT_THAT(
      offers, testing::ElementsAre("UIPackageRole", "UIPackageRole", "UIPackageCent", "UIPackageVideo", ""));
}

}  // namespace
