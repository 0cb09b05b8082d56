// Panels that offer one thing with its figure and its numbers.
#include "core/models/GameModelHelper.h"
#include "services/payment/PaymentManager.h"
#include "tests/support/Tips.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/gear/wings/WingManger.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/menu/UIMain.h"
#include "ui/menu/supply/Showcase.h"
#include "ui/shop/offers/PayTwiceInterfaceUI.h"
#include "ui/shop/offers/UIGameEndBuy.h"
#include "ui/shop/offers/UIGamePropBuy.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using enum PayPosCustom;

// Notes who shows what on the preview stage.
struct StageOfMenu : FakeGame {
  float getIdleTimePlaying(const Ref<Object>&) override { return 0.5f; }
  bool isTouchPetAvilable(const Ref<Object>&) override { return false; }
  // The wings pages put their figure on the stage through this call, so it is noted as wings and
  // not as a role.
  void PreviewScenes_initRole(int role, int weapon, bool, int, bool) override {
    shows("wings", role, weapon);
  }
  void PreviewScenes_initWeapon(int role, int weapon, bool, bool isGolden) override {
    shows(isGolden ? "armour" : "weapon", role, weapon);
  }
  void PreviewScenes_initPet(int pet, int) override { shows("pet", pet, 0); }
  void PreviewScenes_SetLoop(bool) override {}
  void PreviewScenes_playSkill() override {}
  void PreviewScenes_playPetSkill() override {}
  void PreviewScenes_playWeapon() override {}

  // Only the last call is kept, as text such as "weapon 0 1", so a test sees what stands on the
  // stage now and not what was shown before.
  void shows(const char* what, int who, int weapon) { shown = fmt::format("{} {} {}", what, who, weapon); }
  std::string shown;
};

struct ShownOffersTest : FlowTest {
  ShownOffersTest() {
    // The stage is a member with an initializer, so it already exists when the constructor body
    // hands it over.
    facade().SetUIInterface(stage);
    *GameModelHelper::m_Progress = 1;
    stepFor(0.5f);  // the server has answered
    logged();
  }

  static void give(int item, int count) { ItemManager::instance->AddItem(item, count); }
  static std::string coins(const std::string& button) { return text(button + "/m_objectPay/m_labelPay"); }
  // Turns the coins spent since coinsBefore into the wording of a button: 100000 before and 98620
  // now give "X1380". It has to be called after the purchase.
  static std::string priceOf(int coinsBefore) {
    return fmt::format("X{}", coinsBefore - count(ItemID::Coin));
  }

  std::shared_ptr<StageOfMenu> stage = std::make_shared<StageOfMenu>();
};

const std::string kEndBuy = "UIGameEndBuy/m_Panel/m_buttonBuy",
                  kEndCard = "UIGameEndBuy/m_Panel/m_endAttribute";

// Each answer of a panel becomes a word in the Journal, so a missing answer and a second one both
// show in the list.
UIGameEndBuy::CallBack_Void_B noteAnswer() {
  return {[](bool isBought) { Journal::note(isBought ? "bought" : "closed"); }, false};
}

TEST_F(ShownOffersTest, AtTheEndOfARunEachStepCostsWhatItsButtonSays) {
  give(ItemID::Coin, 100000);
  give(ItemID::Diamond, 100000);
  *GameRunUI::s_pushItemID = 850;
  auto first = EquipmentManage::instance->getEquipmentByItemID(850);
  UIGameEndBuy::Show(first, noteAnswer());
  stepFor(0.5f);
  EXPECT_EQ(*GameRunUI::s_pushItemID, -1);
  auto next = EquipmentManage::instance->getEquipmentByItemID(851);
  EXPECT_EQ(text(kEndCard + "/m_labelName"), next->Iitem()->name) << "what evolving brings";
  EXPECT_FALSE(widget(kEndCard + "/Rows/PropertyBar(2)")) << "a weapon has two numbers";

  // From 850 one tap leads to 851 and the next to 852. The price is read before the tap because
  // afterwards the panel already offers the new stage.
  for (int weapon : {851, 852}) {
    int before = count(ItemID::Coin);
    std::string price = coins(kEndBuy);
    tap(kEndBuy);
    step(2);
    EXPECT_EQ(count(weapon), 1);
    EXPECT_EQ(price, priceOf(before));
    EXPECT_EQ(UIGameEndBuy::instance->thing()->Iitem()->itemId, weapon) << "it is offered on its new stage";
  }
  EXPECT_THAT(Journal::take(), IsEmpty());
  UIGameEndBuy::instance->OnClose();
  // The second close has nothing left to answer: the Journal must hold one "closed", not two.
  UIGameEndBuy::instance->OnClose();
  EXPECT_THAT(Journal::take(), ElementsAre("closed"));
  UIGameEndBuy::Show(first, noteAnswer());
  EXPECT_EQ(UIGameEndBuy::instance->thing()->Iitem()->itemId, 852) << "the first one cannot grow any more";
}

TEST_F(ShownOffersTest, OneConfirmationLeavesTheOfferAndSpendsNothing) {
  // With this much in hand, an unchanged balance at the end cannot be put down to want of money.
  give(ItemID::Coin, 100000);
  int before = count(ItemID::Coin);
  UIGameEndBuy::Show(WingManger::instance->getWingAttrsByItemIDByIndex(1), noteAnswer());
  stepFor(0.5f);
  press(kConfirm);
  EXPECT_FALSE(widget("UIGameEndBuy"));
  EXPECT_THAT(Journal::take(), ElementsAre("closed"));
  EXPECT_EQ(count(ItemID::Coin), before);
}

TEST_F(ShownOffersTest, TheButtonSpeaksOfWhatIsOffered) {
  // No one waits for an answer here, so the callback is empty, and the second Show takes over a
  // panel that is still open.
  UIGameEndBuy::Show(GoldenSkinManger::instance->getSkinbyShowIndex(1), {});
  step();
  EXPECT_EQ(text(kEndBuy), "超级进化");
  UIGameEndBuy::Show(RoleManager::instance->getRolesbyShowIndex(2), {});
  step();
  EXPECT_EQ(text(kEndBuy), "购买");
}

TEST_F(ShownOffersTest, WhatCannotGetAnyBetterLeavesItToItsGreyButton) {
  auto role = RoleManager::instance->getRolesbyShowIndex(1);
  ItemManager::instance->UpgradeItemTo(role->itemID, role->getMaxLevel());
  UIGameEndBuy::Show(role, {});
  stepFor(0.5f);
  ASSERT_EQ(text(kEndBuy), "已满级");
  tap(kEndBuy);
  EXPECT_EQ(lastTip(), "");
}

TEST_F(ShownOffersTest, FivePropsComeOnceHoweverThePanelEnds) {
  constexpr int kProp = 1000;
  auto prop = ItemManager::instance->GetItem(kProp);
  give(ItemID::Coin, 100000);
  give(ItemID::Diamond, 100000);
  int before = prop->Count();
  UIGamePropBuy::Show(prop, noteAnswer());
  step();
  tap("UIGamePropBuy/Plate/m_button");
  payBy("支付");
  // Exactly five: were both the payment and the end of the panel to hand the props over, there
  // would be ten.
  EXPECT_EQ(prop->Count(), before + 5);
  EXPECT_FALSE(widget("UIGamePropBuy"));
  EXPECT_THAT(Journal::take(), ElementsAre("bought"));
}

// --- before a run

const std::string kPrepare = "PayTwiceInterfaceUI/";

TEST_F(ShownOffersTest, OnlyTheServerAsksForOffersBeforeARun) {
  const struct {
    // This many levels are added to those he already has, so the second case stands one level
    // above the first.
    int more;
    bool isOffered;
  } kCases[] = {{3, false}, {1, true}};
  for (auto [more, isOffered] : kCases) {
    give(ItemID::GameLevel, more);
    UIMain::Show(false, true, 0, true);
    step(2);
    UIMain::instance->OnClickStartGame();
    step(2);
    EXPECT_EQ(bool(widget("PayTwiceInterfaceUI")), isOffered) << count(ItemID::GameLevel);
    EXPECT_EQ(bool(widget("LevelMapUISnow")), !isOffered) << count(ItemID::GameLevel);
    // Otherwise the map opened by the first case would still be there when the second expects
    // none.
    UIManager::instance->HidePanels();
  }
}

TEST_F(ShownOffersTest, PagesLeadThroughTheOfferedKindAndTheFigureShowsIt) {
  PayTwiceInterfaceUI::Show(武器界面);
  stepFor(8);
  EXPECT_EQ(stage->shown, "weapon 0 1");
  // Weapons have a page for each role, so their pages are counted by roles. The braces are filled
  // with the page less one, since figures count from 0 and pages from 1.
  const struct {
    const char* tab;
    const char* shown;
    int pages;
  } kCases[] = {{"Weapon", "weapon {} 1", RoleManager::instance->getRoleCount()},
                {"Wing", "wings {} 1", WingManger::instance->getWingCount()},
                {"Pet", "pet {} 0", PetManger::instance->getPetCount()}};
  for (const auto& one : kCases) {
    tap(kPrepare + "Kinds/" + one.tab);
    int first = PayTwiceInterfaceUI::instance->page();
    for (int i = 1; i <= one.pages; ++i) {
      tap(kPrepare + "Figure/Next");
      // Pages wrap after the last. With 5 pages and first at 4, i = 1 gives 4 % 5 + 1, page 5, and
      // i = 2 gives 5 % 5 + 1, page 1. The last tap of the loop comes back to first.
      int page = (first - 1 + i) % one.pages + 1;
      EXPECT_EQ(PayTwiceInterfaceUI::instance->page(), page) << one.tab;
      EXPECT_EQ(stage->shown, fmt::format(fmt::runtime(one.shown), page - 1));
    }
  }
  press(kBack);
  EXPECT_EQ(UIMain::ShowIndex(), Showcase::currentRole()) << "pages of pets choose no role";
}

TEST_F(ShownOffersTest, WhatIsBoughtBeforeARunCostsWhatItsButtonSays) {
  give(ItemID::Coin, 100000);
  give(ItemID::Diamond, 100000);
  PayTwiceInterfaceUI::Show(翅膀界面);
  stepFor(0.5f);
  std::string button = kPrepare + "Info/m_buttonQuickUpgrade";
  EXPECT_EQ(text(button), "觉醒");
  int before = count(ItemID::Coin);
  std::string price = coins(button);
  tap(button);
  EXPECT_EQ(count(4000), 1);
  EXPECT_EQ(price, priceOf(before));
  // Once the wings are owned the button speaks of something else, which is why the price was read
  // before the tap.
  EXPECT_NE(text(button), "觉醒");

  // The package is bought in a panel of its own, and the page that led there has to notice it
  // without being shown again.
  tap(kPrepare + "m_objectPackage");
  stepFor(0.5f);
  tap("UIPackageCompanion/Plate/Buy");
  payBy("支付");
  EXPECT_FALSE(widget(kPrepare + "m_objectPackage")) << "nobody is offered it twice";

  press(kConfirm);
  EXPECT_FALSE(widget("PayTwiceInterfaceUI"));
  EXPECT_TRUE(widget("LevelMapUISnow")) << "one press leads on";
}

TEST_F(ShownOffersTest, AVideoBeforeARunBringsDiamonds) {
  stepFor(2);  // there are videos now
  PayTwiceInterfaceUI::Show(翅膀界面);
  stepFor(0.5f);
  int diamonds = count(ItemID::Diamond);
  tap(kPrepare + "m_objectVideo");
  step(2);
  // The diamonds depend on this answer, that the video was watched to its end.
  choose("看完");
  EXPECT_EQ(count(ItemID::Diamond), diamonds + 10);
}

TEST_F(ShownOffersTest, TheArrowBeforeAFightPointsToWhatCanStillGrow) {
  auto wings = WingManger::instance->getWingAttrsByItemIDByIndex(1);
  give(ItemID::GameLevel, 5);
  give(wings->itemID, 1);
  PayTwiceInterfaceUI::Show(翅膀界面);
  step();
  const Ref<Object>& arrow = PayTwiceInterfaceUI::instance->m_objectDiamondeTips;
  EXPECT_TRUE(arrow->isActiveSelf());
  // The panel stays open, so the arrow has to follow the wings by itself at the next step.
  ItemManager::instance->UpgradeItemTo(wings->itemID, wings->getMaxLevel());
  step();
  EXPECT_FALSE(arrow->isActiveSelf());
}

}  // namespace
