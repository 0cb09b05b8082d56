/*
 * Plays through the main menu as a player would, by tapping, swiping and pressing keys, and checks
 * what it sells, marks, offers and leads to. Most tests set up coins, items or the stored
 * guidance, open the menu with open(), act, and read the labels and widgets back. Where items are
 * changed behind an open menu, Refresh() brings it up to date. Several tests wait half a second
 * between presses, because the menu ignores one that follows a change too closely.
 */
#include "ui/menu/UIMain.h"

#include "core/items/ItemManager.h"
#include "core/saved/Saved.h"
#include "engine/ui/Image.h"
#include "engine/ui/Rectangle.h"
#include "services/payment/PaymentManager.h"
#include "services/prices/PayConfigManager.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/skills/SkillButtonMsg.h"
#include "ui/menu/UIMaskHide.h"
#include "ui/pk/ranks/ChallengeManager.h"
#include "ui/shell/remote/IptvManager.h"
#include "ui/shop/packages/PackageManager.h"

namespace {

constexpr int kFirstRole = 100, kSecondRole = 101, kAllRoles = 120;

struct UIMainTest : FlowTest {
  UIMainTest() { stepFor(0.5f); }  // the server has answered
  static void open() {
    UIMain::Show(true, true, 0, true);
    step();
  }
  static void give(int item, int count) { ItemManager::instance->AddItem(item, count); }
  static std::string name() { return text("UIMain/Info/m_card/m_itemtName"); }
};

TEST_F(UIMainTest, ItSellsStrengthAndShowsIt) {
  open();
  const std::string health = "UIMain/Info/m_card/Rows/PropertyBar/m_curValue";
  // The old health and the price are kept as text before the tap, which replaces both on the card.
  std::string before = text(health);
  int coins = count(ItemID::Coin);
  std::string price = text("UIMain/Info/m_buttonRoleUpgrade/m_objectPay/m_labelPay");
  EXPECT_TRUE(widget("UIMain/Info/m_buttonRoleUpgrade/Tip")) << "he has coins for it";
  tap("UIMain/Info/m_buttonRoleUpgrade");
  EXPECT_EQ(price, fmt::format("X{}", coins - count(ItemID::Coin)));
  EXPECT_EQ(text("UIMain/Info/m_card/m_level"), "2/5");
  EXPECT_NE(text(health), before);
  EXPECT_FALSE(widget("UIMain/Info/m_buttonRoleUpgrade/Tip")) << "and none for another one";
}

TEST_F(UIMainTest, WhoeverComesBackSeesOneRedPointAndNotAlwaysTheSame) {
  // Thirty openings with three buttons to choose from make it all but impossible that an even
  // choice falls on the same one throughout.
  std::set<std::string> seen;
  for (int i = 0; i < 30; ++i) {
    UIMain::Show(false, true, 0, true);
    step();
    int points = 0;
    for (const char* button : {"m_objectVideo", "Surprise", "Activity"}) {
      if (!widget(fmt::format("UIMain/{}/Point", button))) continue;
      ++points;
      seen.insert(button);
    }
    ASSERT_EQ(points, 1);
    UIManager::instance->HidePanel(UIMain::Name);
  }
  EXPECT_GT(seen.size(), 1u);
}

TEST_F(UIMainTest, AGiftHasAButtonAsLongAsItIsForSale) {
  open();
  EXPECT_TRUE(widget("UIMain/Surprise"));
  // The new list holds a single charge that is not the gift. The menu stays open meanwhile, so the
  // button has to vanish without the panel being shown again.
  content.write("data/plain_charges.xml", R"(<ArrayOfChargeItemTmp>
    <ChargeItemTmp id="1" type="1" itemId="1" content="1_70_12"/></ArrayOfChargeItemTmp>)");
  PaymentManager::instance->UseChargeItems("plain_charges");
  step();
  EXPECT_FALSE(widget("UIMain/Surprise"));
}

TEST_F(UIMainTest, TwoQuickTapsBuyOneThing) {
  give(ItemID::Diamond, 500);
  open();
  tap("UIMain/Info/m_buttonQuickUpgrade");
  EXPECT_EQ(text("UIMain/Info/m_card/m_level"), "5/5");
  int diamonds = count(ItemID::Diamond);
  // Taps the spot on the screen right after the upgrade has rearranged the panel. This must buy
  // nothing, while the same button sells half a second later.
  tap(placeOf("UIMain/Info/m_objectSkin"));  // it has come under his finger
  EXPECT_EQ(count(ItemID::Diamond), diamonds);
  stepFor(0.5f);
  tap("UIMain/Info/m_objectSkin");
  EXPECT_LT(count(ItemID::Diamond), diamonds);
}

TEST_F(UIMainTest, AGiftBoxFollowsTheLastRoleUntilItIsBought) {
  open();
  // The roles and the box form a ring. Previous leads from the first role to the box, another one
  // to the last role, and Next back to the box, so it is met from both sides.
  for (const char* way : {"Previous", "Previous", "Next"}) tap(std::string("UIMain/Figure/") + way);
  EXPECT_TRUE(widget("UIMain/Gift"));
  EXPECT_FALSE(widget("UIMain/Info"));
  EXPECT_EQ(ChallengeManager::SelectRoleIndex, 1) << "the weapons beside the box are his who fights";
  // The package contains the roles, so buying it takes the box out of the ring.
  PackageManager::instance->getPackage(kAllRoles)->dealSuccess(DealReason::Unlock, 1);
  step();
  EXPECT_TRUE(widget("UIMain/Info"));
  std::string first = name();
  // As many steps as there are roles make one full round. If the box still had a place, the walk
  // would end one short of the first name.
  for (int i = 0; i < RoleManager::instance->getRoleCount(); ++i) {
    tap("UIMain/Figure/Next");
    EXPECT_FALSE(widget("UIMain/Gift"));
  }
  EXPECT_EQ(name(), first);
}

TEST_F(UIMainTest, WhoIsMissingIsOfferedAndFightsOnceHeIsBought) {
  give(ItemID::Coin, 5000);
  open();
  // The first round declines the offer and the second accepts it. Declining returns the menu to
  // the first role, so both rounds start from the same place.
  for (bool isWanted : {false, true}) {
    tap("UIMain/Figure/Next");
    EXPECT_EQ(ChallengeManager::SelectRoleIndex, 2);
    tap("UIMain/Start");
    ASSERT_TRUE(widget("UIQuickToBuyView"));
    press(kConfirm);  // to see the focus
    // A confirmation that comes too soon after the question has opened is not accepted, so the
    // answer has to wait.
    stepFor(0.5f);
    press(isWanted ? kConfirm : kBack);
    EXPECT_FALSE(widget("UIQuickToBuyView"));
    EXPECT_EQ(count(kSecondRole), isWanted);
    EXPECT_EQ(UIMain::ShowIndex(), isWanted ? 2 : 1) << "somebody whom the player has";
  }
  // Buying him only shows him. He becomes the current role, and the map opens, when Start is
  // pressed again.
  EXPECT_EQ(RoleManager::instance->curRoleID(), kFirstRole);
  EXPECT_FALSE(facade().isChanging());
  tap("UIMain/Start");
  EXPECT_EQ(RoleManager::instance->curRoleID(), kSecondRole);
  EXPECT_FALSE(widget("UIMain"));
  EXPECT_TRUE(widget("LevelMapUISnow"));
}

// The server has prices of its own.
TEST_F(UIMainTest, ARoleWhoCostsNothingComesAtOnce) {
  auto role = RoleManager::instance->getRoleAttrsByItemID(kSecondRole);
  *PayConfigManager::instance->getPayConfig(role->getPayConfigIDUnlock()) = {};
  open();
  tap("UIMain/Figure/Next");
  // With the price entry emptied there is nothing to ask about: the first press gives him the
  // role, and the second one sets out with him.
  tap("UIMain/Start");
  EXPECT_FALSE(widget("UIQuickToBuyView"));
  EXPECT_TRUE(role->isGet());
  tap("UIMain/Start");
  EXPECT_EQ(RoleManager::instance->curRoleID(), kSecondRole);
}

TEST_F(UIMainTest, NobodyPaysForARoleWhoHasComeMeanwhile) {
  give(ItemID::Coin, 5000);
  open();
  tap("UIMain/Figure/Next");
  tap("UIMain/Start");
  int coins = count(ItemID::Coin), diamonds = count(ItemID::Diamond);
  press(kConfirm);
  EXPECT_EQ(count(ItemID::Coin), coins) << "he has pressed twice, and read nothing";
  stepFor(0.5f);
  give(kSecondRole, 1);  // an order that the device has reported late
  // The question is still on the screen, but its role is his already. Confirming has to check that
  // again, close the question and take neither coins nor diamonds.
  press(kConfirm);
  EXPECT_EQ(count(ItemID::Coin), coins);
  EXPECT_EQ(count(ItemID::Diamond), diamonds);
  EXPECT_FALSE(widget("UIQuickToBuyView"));
  EXPECT_EQ(UIMain::ShowIndex(), 2);
}

// Until he has pressed it, the remote control stands where the hand points to, and later menus say no more about it.
TEST_F(UIMainTest, TheFirstVictoryLeadsToTheFirstUpgrade) {
  // The stored number tells how far the guidance has come: at 1 the next menu shows the hand, and
  // showing it moves the number on to 2.
  Saved<int> guided{"challenge_firstCustom_pass", Store::Plain};
  give(ItemID::GameLevel, 1);
  guided = 1;
  open();
  EXPECT_TRUE(widget("UIMain/Cover"));
  EXPECT_EQ(guided, 2);
  // Neither a key nor a swipe may get past the cover, so the first role must still be shown
  // afterwards.
  press(kKeyDown);  // to what lies behind the cover
  draw({700, 300}, {300, 300});
  EXPECT_EQ(UIMain::ShowIndex(), 1);
  press(kConfirm);
  stepFor(0.5f);
  press(kConfirm);
  EXPECT_EQ(ItemManager::instance->GetItem(kFirstRole)->Level(), 2);
  EXPECT_FALSE(widget("UIMain/Cover"));
  tap(placeOf("UIMain/Info/m_buttonRoleUpgrade"));
  EXPECT_FALSE(widget(PaymentQuestion::Name)) << "he has tapped twice on the first button that he was shown";
  press(kBack);
  open();
  EXPECT_FALSE(widget("UIMain/Cover"));
}

// Whoever has spent his coins is led to an upgrade, and later to wings, when he can pay for them.
TEST_F(UIMainTest, NobodyIsLedToWhatHeCannotPay) {
  Saved<int> guided{"challenge_firstCustom_pass", Store::Plain};
  // Each step starts from a stored number, the levels won so far, and the price of what the hand
  // would point to.
  struct {
    int guided, won, price;
  } const kSteps[] = {{1, 1, 960}, {3, 2, 1380}};
  for (auto [step, won, price] : kSteps) {
    SCOPED_TRACE(step);
    guided = step;
    give(ItemID::GameLevel, won - count(ItemID::GameLevel));
    // Leaves him one coin short, 959 for a price of 960. The difference is negative if he has
    // more, and then takes coins away.
    give(ItemID::Coin, price - 1 - count(ItemID::Coin));
    open();
    EXPECT_FALSE(widget("UIMain/Cover"));
    press(kBack);
    // The last coin and one more victory together fulfil the conditions, and the cover appears.
    give(ItemID::Coin, 1);
    give(ItemID::GameLevel, 1);
    open();
    EXPECT_TRUE(widget("UIMain/Cover"));
    press(kBack);
    open();
    EXPECT_EQ(IptvManager::Instance->focused()->object().name(), "Start") << "he went away from it";
    press(kBack);
  }
}

TEST_F(UIMainTest, AnArrowPointsToASkillThatCanGetBetter) {
  constexpr int kFirstSkill = 150, kSkills = 4, kHighest = 5;
  open();
  // Finds the skill button that the arrow hangs under, or null while the arrow is hidden.
  auto pointed = [] {
    Ref<Object> arrow = UIMain::instance->m_arrowTip;
    return arrow->isActive() ? arrow->getAbove<SkillButtonMsg>() : nullptr;
  };
  for (int i = 0; i < kSkills; ++i) {
    give(kFirstSkill + i, 1);
    // Three skills are on the highest level and only the third, at index 2, can still rise, so the
    // arrow has one place to go.
    ItemManager::instance->UpgradeItemTo(kFirstSkill + i, i == 2 ? 1 : kHighest);
  }
  UIMain::instance->Refresh(false);
  EXPECT_EQ(pointed(), UIMain::instance->m_SkillButtonList[2]);
  ItemManager::instance->UpgradeItemTo(kFirstSkill + 2, kHighest);
  UIMain::instance->Refresh(false);
  EXPECT_FALSE(pointed());
}

TEST_F(UIMainTest, MarksSayWhatCoinsCanBuy) {
  const std::string wings = "UIMain/Gear/WarWingUI/";
  open();
  EXPECT_FALSE(widget(wings + "m_objectFlag"));
  give(ItemID::Coin, 3000);
  step();
  EXPECT_TRUE(widget(wings + "m_objectFlag"));
  // Owning wings changes what the coins are good for: the mark for buying gives way to the one for
  // an upgrade.
  give(4000, 1);
  UIMain::instance->Refresh(false);
  EXPECT_FALSE(widget(wings + "m_objectFlag"));
  EXPECT_TRUE(widget(wings + "m_objectNormalUpgrade"));

  // A weapon evolves for coins, a pet for diamonds.
  constexpr int kWeapon = 850, kPet = 31, kLastOfStage = 5;
  // On the last level of a stage the next upgrade is an evolution, which is paid for differently.
  ItemManager::instance->UpgradeItemTo(kWeapon, kLastOfStage);
  give(kPet, 1);
  ItemManager::instance->UpgradeItemTo(kPet, kLastOfStage);
  // Takes away all his diamonds but leaves the coins, so the weapon can evolve and the pet cannot.
  give(ItemID::Diamond, -count(ItemID::Diamond));
  UIMain::instance->Refresh(false);
  EXPECT_TRUE(widget("UIMain/Gear/WeaponUI/m_objectNormalUpgrade"));
  EXPECT_FALSE(widget("UIMain/Gear/PetUI/m_objectNormalUpgrade"));
}

TEST_F(UIMainTest, EachWayToHisGearShowsWhatTheRoleUses) {
  auto picture = [](const std::string& way) {
    return widget("UIMain/Gear/" + way + "/m_icon")->get<Image>()->sprite()->name;
  };
  open();
  EXPECT_EQ(picture("WeaponUI"), "Weapon1_1");
  EXPECT_EQ(picture("WarWingUI"), "Wing1") << "he has none";
  // Turning to the next role is enough to change the weapon shown, though he has not been chosen
  // for a fight.
  tap("UIMain/Figure/Next");
  EXPECT_EQ(picture("WeaponUI"), "Weapon2_1");
  // Wings 4001 belong to the second role, who is shown now, so his button changes from the default
  // picture to theirs.
  give(4001, 1);
  UIMain::instance->Refresh(false);
  EXPECT_EQ(picture("WarWingUI"), "Wing2");
}

TEST_F(UIMainTest, WhoLeavesWhileTheDuelIsRefusedFindsItsButtonAsItWas) {
  open();
  EXPECT_EQ(widget("UIMain/PK")->get<Image>()->shown()->name, "ButtonGrey") << "he has never fought";
  tap("UIMain/PK");
  // Leaves at once, while the refusal may still be moving. The half second after reopening lets
  // any remainder run out before the size is checked.
  press(kBack);
  open();
  stepFor(0.5f);
  EXPECT_EQ(UIMain::instance->startButton->localScale(), Vec3(1));
}

TEST_F(UIMainTest, AMaskOpensAndClosesAlongOneAxis) {
  Object& object = Object::create("Mask");
  auto& rectangle = object.add<Rectangle>();
  rectangle.setSize({50, 70});
  auto& mask = object.add<UIMaskHide>();
  mask.m_final = 200;
  // Opening starts from a width of 1 whatever the size was, here 50, and grows to m_final. The
  // height of 70 must stay as it is.
  mask.init(true);
  EXPECT_EQ(rectangle.size(), Vec2(1, 70));
  stepFor(0.5f);
  EXPECT_EQ(rectangle.size(), Vec2(200, 70));
  // Closing runs back to a width of 1, not to the 50 from before.
  mask.init(false);
  stepFor(0.5f);
  EXPECT_EQ(rectangle.size(), Vec2(1, 70));
}

}  // namespace
