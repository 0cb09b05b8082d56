/*
 * Opens the panels that each sell one package, presses their buttons and plays the phone that
 * pays, cancels or answers late. A table ties each panel to its package number, to a function that
 * opens it and to its price text, and several tests walk through it. A panel's answer goes to the
 * Journal through hear, which tells whether the caller was answered and how often, while the goods
 * are read from the player's items. Within a test, purchases add up from one panel to the next.
 */
#include "ui/shop/packages/PackagePanels.h"

#include "core/models/GameModelHelper.h"
#include "services/payment/PaymentManager.h"
#include "services/server/ServerData.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/shop/buttons/PriceManager.h"
#include "ui/shop/packages/PackageManager.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct MenuWithFigures : FakeGame {
  float getIdleTimePlaying(const Ref<Object>&) override { return 0.5f; }
  void PreviewScenes_playSkill() override {}
  void PreviewScenes_playPetSkill() override {}
  void PreviewScenes_playWeapon() override {}
};

struct PackagePanelsTest : FlowTest {
  PackagePanelsTest() {
    facade().SetUIInterface(std::make_shared<MenuWithFigures>());
    *GameModelHelper::m_Progress = 1;
    // No menu leads to the panels here, so the price manager and the models are put up by hand
    // before the first one opens.
    Object::create("prices").add<PriceManager>();
    Resources::load<Template>("Managers/Models")->copy();
    stepFor(0.5f);  // the server has answered
    logged();
  }

  static UIPackageBasic::CallBack_Void_B hear() {
    return {[](bool isBought) { Journal::note(isBought ? "bought" : "declined"); }, false};
  }
  static std::string on(const std::string& panel, const std::string& part) {
    return text(panel + "/Plate/" + part);
  }
};

// Gives each panel class a plain function with the same signature, so that it fits into the table
// below.
template <class Panel>
void show() {
  Panel::Show(PayPosCustom::商店界面, PackagePanelsTest::hear());
}

const struct {
  const char* name;
  int package;
  void (*show)();
  const char* price;
} kPanels[] = {
    {"UIPackageRole", 120, show<UIPackageRole>, "花费12元即可获得"},
    {"UIPackageWing", 121, show<UIPackageWing>, "花费6元即可获得"},
    {"UIPackagePet", 122, show<UIPackagePet>, "花费12元即可获得"},
    {"UIPackageCompanion", 123, show<UIPackageCompanion>, "花费12元即可获得"},
    {"UIPackageMerrow", 124, show<UIPackageMerrow>, "花费20元即可获得"},
    {"UIPackageLucky", 126, show<UIPackageLucky>, "花费6元即可获得"},
    {"UIPackageDime", 128, show<UIPackageDime>, "花费0.1元即可获得"},
    {"UIPackageCent", 129, show<UIPackageCent>, "花费0.01元即可获得"},
};

TEST_F(PackagePanelsTest, EachSellsItsPackageForThePriceThatItShows) {
  // One game serves the whole table, so package 123 must still count as missing after 120, 121 and
  // 122 have been bought.
  for (const auto& panel : kPanels) {
    SCOPED_TRACE(panel.name);
    auto package = PackageManager::instance->getPackage(panel.package);
    panel.show();
    stepFor(0.5f);
    EXPECT_EQ(on(panel.name, "m_textPayfig"), panel.price);
    EXPECT_FALSE(widget(panel.name + std::string("/Plate/IsGet")));

    tap(panel.name + std::string("/Plate/Buy"));
    agreeToPay();
    choose("取消");
    EXPECT_TRUE(widget(panel.name)) << "he can try again";
    EXPECT_THAT(Journal::take(), IsEmpty());
    EXPECT_FALSE(package->isGet());

    tap(panel.name + std::string("/Plate/Buy"));
    agreeToPay();
    choose("支付");
    EXPECT_THAT(Journal::take(), ElementsAre("bought"));
    EXPECT_TRUE(package->isGet());
    EXPECT_FALSE(widget(panel.name));

    panel.show();
    stepFor(0.5f);
    EXPECT_EQ(on(panel.name, "Buy"), "已购买");
    EXPECT_EQ(on(panel.name, "m_textPayfig"), "");
    tap(panel.name + std::string("/Plate/Buy"));
    // Payment is still possible, so the tap on an owned package has started none.
    EXPECT_TRUE(PaymentManager::instance->CheckCanPay());
    press(kBack);
    EXPECT_THAT(Journal::take(), ElementsAre("declined"));
    EXPECT_FALSE(widget(panel.name));
  }
  EXPECT_THAT(logged(), IsEmpty());
}

// The panel may be closed by the time the phone answers.
TEST_F(PackagePanelsTest, AClosedPanelKeepsNothingFromWhoeverPaid) {
  int coins = count(ItemID::Coin), diamonds = count(ItemID::Diamond);
  show<UIPackageLucky>();
  UIPackageLucky::instance->OnClickBuy();
  agreeToPay();
  UIPackageLucky::instance->OnClose();
  UIPackageLucky::instance->OnClose();
  EXPECT_THAT(Journal::take(), ElementsAre("declined"));
  // The caller was already told "declined" when the panel closed. The payment that follows must
  // bring the goods but no second answer.
  choose("支付");
  EXPECT_THAT(Journal::take(), IsEmpty());
  EXPECT_EQ(count(ItemID::Coin), coins + 10000);
  EXPECT_EQ(count(ItemID::Diamond), diamonds + 120);
}

// The phone is slow, and he does not want to wait.
TEST_F(PackagePanelsTest, WhatIsPaidLateIsNoLongerForSale) {
  for (const auto& panel : kPanels) {
    SCOPED_TRACE(panel.name);
    panel.show();
    stepFor(0.5f);
    tap(panel.name + std::string("/Plate/Buy"));
    agreeToPay();
    PaymentManager::instance->StopWaiting();
    choose("支付");
    EXPECT_EQ(on(panel.name, "Buy"), "已购买");
    EXPECT_EQ(on(panel.name, "m_textPayfig"), "");
    // The waiting view goes first so that the back key reaches the package panel.
    UIManager::instance->HidePanel("IAPWaittingView");
    press(kBack);
    // The purchase was made while this panel was up, so closing it answers "bought". A panel
    // opened on a package already owned answers "declined", as the first test expects.
    EXPECT_THAT(Journal::take(), ElementsAre("bought"));
  }
}

TEST_F(PackagePanelsTest, TheyShowWhatIsInThePackage) {
  show<UIPackageDime>();
  EXPECT_EQ(UIPackageDime::instance->m_gold->text(), "金币X3000");
  EXPECT_EQ(UIPackageDime::instance->m_diamond->text(), "钻石X10");
  show<UIPackageCompanion>();
  for (const auto& figure : UIPackageCompanion::instance->m_listFigure) EXPECT_TRUE(figure->getModel());
  EXPECT_EQ(on("UIPackageCompanion", "Content/Reward/m_labNum"), "X1");
  show<UIPackageRole>();
  for (const char* role : {"Role2", "Role3", "Role4", "Role5"})
    EXPECT_EQ(widget(fmt::format("UIPackageRole/Plate/Stage/{}", role))->childCount(), 1) << role;
  // The second opening must leave one figure on the stage; adding another would make the count 2.
  press(kBack);
  show<UIPackageRole>();
  EXPECT_EQ(widget("UIPackageRole/Plate/Stage/Role2")->childCount(), 1) << "he is there already";
}

TEST_F(PackagePanelsTest, TheServerMayDelayTheWayOut) {
  (*ServerData::Dynamicparams)["SetClosePackageDelay"] = "1";
  show<UIPackageCent>();
  EXPECT_FALSE(widget("UIPackageCent/Plate/objTextCloseBtn"));
  stepFor(3.1f);
  EXPECT_TRUE(widget("UIPackageCent/Plate/objTextCloseBtn"));
  EXPECT_FALSE(widget("UIPackageCent/Plate/objImageCloseBtn")) << "one way out is enough";
}

TEST_F(PackagePanelsTest, OneChannelHasNoPresentFromTheSister) {
  GameDataManager::setVal(G_DataType::GAME_CHANNEL, 12);
  show<UIPackageMerrow>();
  EXPECT_FALSE(widget("UIPackageMerrow"));
  EXPECT_THAT(Journal::take(), ElementsAre("declined")) << "whoever asked goes on";
}

TEST_F(PackagePanelsTest, AnyPackageThatThePlayerLacksCanBeOffered) {
  // The set drops repeats and sorts the names, so they are expected in alphabetical order. Lucky,
  // Dime and Cent are for sale but must not turn up.
  std::set<std::string> offers;
  // With five equally likely packages, sixty tries miss a given one about once in 650000 runs.
  for (int i = 0; i < 60; ++i) {
    PackageManager::instance->ShowRandom();
    for (const auto& panel : kPanels)
      if (widget(panel.name)) {
        offers.insert(panel.name);
        press(kBack);
      }
  }
  EXPECT_THAT(
      offers,
      ElementsAre("UIPackageCompanion", "UIPackageMerrow", "UIPackagePet", "UIPackageRole", "UIPackageWing"));
}

}  // namespace
