// Presses every button that has a price, on every panel that sells. What it shows, what the question before a payment says and what is
// taken are the same.
#include <regex>

#include "core/events/GameEventDispatcher.h"
#include "core/events/TableUpdateEvent.h"
#include "core/models/GameModelHelper.h"
#include "core/saved/PlayerUtils.h"
#include "engine/base/Random.h"
#include "engine/paint/Sprite.h"
#include "services/payment/PaymentManager.h"
#include "tests/ui/gear/panels/NoStage.h"
#include "ui/events/activity/UIActivityIntroduction.h"
#include "ui/events/wheel/UIBigWheelMainPanel.h"
#include "ui/figures/UIModelShow.h"
#include "ui/gear/companions/CompanionManager.h"
#include "ui/gear/companions/UICompanion.h"
#include "ui/gear/companions/UICompanionUpgrade.h"
#include "ui/gear/panels/Pager.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/ships/ShipManager.h"
#include "ui/gear/ships/UIShipUpgrade.h"
#include "ui/gear/stronger/UIStrenthen.h"
#include "ui/gear/stronger/UpgradeInGame.h"
#include "ui/hud/cards/CardItemUI.h"
#include "ui/hud/cards/CardManager.h"
#include "ui/hud/cards/CardUI.h"
#include "ui/hud/offers/PushUI.h"
#include "ui/hud/results/GameRetreatPanel.h"
#include "ui/levelmode/rewards/UIGameResultReward.h"
#include "ui/menu/UIMain.h"
#include "ui/menu/levels/ModelLevelMapShowPanel.h"
#include "ui/menu/supply/CustomPassUI.h"
#include "ui/menu/supply/Showcase.h"
#include "ui/pk/lobby/PKGameMainPanel.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shop/buttons/ButtonPayConfig.h"
#include "ui/shop/buttons/PriceManager.h"
#include "ui/shop/gifts/GiftUI.h"
#include "ui/shop/offers/PayTwiceInterfaceUI.h"
#include "ui/shop/offers/UIGameEndBuy.h"
#include "ui/shop/offers/UIGamePropBuy.h"
#include "ui/shop/packages/PackagePanels.h"
#include "ui/shop/pay/Catalogue.h"
#include "ui/shop/store/StoreItemUI.h"
#include "ui/shop/vip/VIPPurchaseUI.h"

namespace {

constexpr int kYuan = 0;  // beside the items for which something is sold

// The currency is kYuan or the id of an item. An amount of 0 stands for no price at all, and such
// prices are left out of the offers.
struct Price {
  int currency = kYuan;
  float amount = 0;
  bool operator==(const Price&) const = default;
};
// GoogleTest finds this function by the type of its argument, so it has to stand in the same
// namespace as Price. It makes a failure read like "6 yuan".
void PrintTo(const Price& price, std::ostream* out) {
  *out << price.amount << (price.currency == kYuan ? " yuan" : " of " + toText(price.currency));
}

// A price that stands elsewhere than on a `ButtonPayConfig`; the icon is missing for money.
struct Sign {
  // Paths below the panel, which offers() puts in front of them. Without an icon, read() can
  // recognise nothing but money.
  const char *button, *price, *icon = "";
};

// One line of the table: the name under which the panel is found, how it is opened, and the place
// of a price that offersOn() would not find. The button of the sign stays null where there is
// none.
struct Stall {
  std::string panel;
  std::function<void()> show;
  Sign sign{};
};
void PrintTo(const Stall& stall, std::ostream* out) {
  *out << stall.panel;
}

void open(const char* panel) {
  UIManager::instance->ShowPanel(panel);
}
// Returns a function instead of opening the panel, because the table is built before main() and
// before there is a UIManager. For the same reason the helpers below look up their things inside
// the lambda and capture just a number or a kind.
std::function<void()> showing(const char* panel) {
  return [panel] { open(panel); };
}
// The supply shows one kind of things at a time.
std::function<void()> supplying(PayPosCustom kind) {
  return [kind] { CustomPassUI::Show(kind, Showcase::thingOf(kind, 1), PayPosCustom::None, {}, {}); };
}
std::function<void()> preparing(PayPosCustom kind) {
  return [kind] {
    // The panel has to be there before its instance can be clicked. Pets and wings need a click to
    // be chosen, while weapons get none.
    PayTwiceInterfaceUI::Show(kind);
    if (kind == PayPosCustom::宠物界面) PayTwiceInterfaceUI::instance->OnClickPet();
    if (kind == PayPosCustom::翅膀界面) PayTwiceInterfaceUI::instance->OnClckWarWing();
  };
}
std::function<void()> offering(int item) {
  return [item] { UIGameEndBuy::Show(Catalogue::find(item), {}); };
}
std::function<void()> strengthening(int item) {
  return [item] { UIStrenthen::Show(PayPosCustom::None, Catalogue::find(item), {}, {}, false); };
}
std::function<void()> upgrading(int item) {
  return [item] {
    // Something must be owned before it can be raised. The stall is opened many times, so one is
    // added just when there is none.
    if (ItemManager::instance->GetItem(item)->Count() < 1) ItemManager::instance->AddItem(item, 1);
    UpgradeInGame::Show(Catalogue::find(item), false);
  };
}

void showCards() {
  CardUI::Show();
  // All cards get the same first item, so the panel does not depend on chance, and the button that
  // has the price is switched on by hand.
  for (const auto& card : CardUI::instance->cards) card->Bind(CardManager::instance->items().front());
  CardUI::instance->rlButton->setActive(true);
}
void showRewards() {
  auto level = ModelLevelManager::instance->getModelLevelMessage(4);
  UIGameResultReward::Show(
      {.starNumber = 2, .Star_Reward = level->getStarReward(), .Full_Message = level}, {}, {}, 0, 0);
}

// Shared by the gifts and packages. It has no icon, so their prices have to be in 元.
const Sign kPackage{"Plate/Buy", "Plate/m_textPayfig"};

// Each line makes one instance of each TEST_P below. A panel appears several times where it sells
// several kinds of things, and its name must be the one by which widget() finds it.
const Stall kStalls[] = {
    {"UIMain", [] { UIMain::Show(false, false, 1, true); }},
    {"EquipmentUI", showing("EquipmentUI")},
    {"WeaponUI", showing("WeaponUI")},
    {"PetUI", showing("PetUI")},
    {"SkillUI", showing("SkillUI")},
    {"PKSkillPanel", showing("PKSkillPanel")},
    {"WarWingUI", showing("WarWingUI")},
    {"GoldenSkinUI", showing("GoldenSkinUI")},
    {"UIHat", showing("UIHat")},
    {"UIBackpack", showing("UIBackpack")},
    {"UICompanion", [] { UICompanion::Show({}); }},
    {"UICompanionMain", showing("UICompanionMain")},
    {"UICompanionUpgrade",
     [] { UICompanionUpgrade::Show(CompanionManager::instance->getCompanionByIndex(1), false, {}, false); }},
    {"UIShip", showing("UIShip")},
    {"UIShipUpgrade",
     [] {
       auto ship = ShipManager::instance->getShipConfigByIndex(1);
       // Added once at most, although the stall is opened for many presses.
       if (!ship->isGet()) ItemManager::instance->AddItem(ship->itemID, 1);
       UIShipUpgrade::Show(ship, {});
     }},
    {"UIStrenthen", strengthening(500)},
    {"UIStrenthen", strengthening(1400)},
    {"UIStrenthen", strengthening(850)},
    {"UpgradeInGame", upgrading(100)},
    {"UpgradeInGame", upgrading(500)},
    {"UpgradeInGame", upgrading(850)},

    {"ModelLevelShowPanel", [] { ModelLevelMapShowPanel::Show(0, 0, 0, 1, {}); }},
    {"CustomPassUI", supplying(PayPosCustom::选人界面)},
    {"CustomPassUI", supplying(PayPosCustom::武器界面)},
    {"CustomPassUI", supplying(PayPosCustom::宠物界面)},
    {"CustomPassUI", supplying(PayPosCustom::翅膀界面)},
    {"PayTwiceInterfaceUI", preparing(PayPosCustom::武器界面)},
    {"PayTwiceInterfaceUI", preparing(PayPosCustom::宠物界面)},
    {"PayTwiceInterfaceUI", preparing(PayPosCustom::翅膀界面)},
    {"ModelLevelBuyPhysicalPanel",
     [] {
       // Takes away what is there by adding the negative count, which leaves 0.
       ItemManager::instance->AddItem(
           ItemID::Physical, -ItemManager::instance->GetItem(ItemID::Physical)->Count());
       open("ModelLevelBuyPhysicalPanel");
     }},
    {"OnlineViewUI", showing("OnlineViewUI")},
    {"Online_Reward_Panel",
     [] {
       PlayerUtils::Save("online_first_time", 1);
       open("Online_Reward_Panel");
     },
     {"Plate/Double/Take", "Plate/Double/Price/Number", "Plate/Double/Price/Icon"}},

    {"PushPanel", [] { PushUI::Show({}); }},
    {"GameRetreatPanel", GameRetreatPanel::Show},
    {"CardUI", showCards, {"Plate/rlButton", "Plate/rlButton/rlPay/Price", "Plate/rlButton/rlPay/Logo"}},
    {"UIGameResultReward", showRewards},
    {"UIGameEndBuy", offering(4000)},
    {"UIGameEndBuy", offering(31)},
    {"UIGameEndBuy", offering(850)},
    {"UIGamePropBuy", [] { UIGamePropBuy::Show(ItemManager::instance->GetItem(ItemID::Shield), {}); }},
    {"PKGameMainPanel", [] { PKGameMainPanel::Show(true, 1); }},

    {"UIActivityIntroduction", [] { UIActivityIntroduction::Show(TypeActivity::Fish, {}); }},
    {"UIBigWheelMainPanel",
     [] {
       ItemManager::instance->UseItem(BigWheelRules::BigWheelId, 1);  // else it turns by itself
       UIBigWheelMainPanel::Show();
       UIBigWheelMainPanel::instance->OnHintOKClick();
       // Switched on directly, since an inactive button or label is not taken for an offer.
       UIBigWheelMainPanel::instance->BuyStarPanelObj->setActive(true);
     }},

    {"StorePanel", showing("StorePanel")},
    {"UIVIP", showing("UIVIP")},
    {"VIPPurchasePanel", [] { VIPPurchaseUI::Show("青铜VIP"); }},
    {"GiftUI", showing("GiftUI"), kPackage},
    {"GiftUI", [] { GiftUI::Show(GiftType::Pet, {}, false); }, kPackage},
    {"UIPackageRole", showing("UIPackageRole"), kPackage},
    {"UIPackageWing", showing("UIPackageWing"), kPackage},
    {"UIPackagePet", showing("UIPackagePet"), kPackage},
    {"UIPackageCompanion", showing("UIPackageCompanion"), kPackage},
    {"UIPackageMerrow", showing("UIPackageMerrow"), kPackage},
    {"UIPackageLucky", showing("UIPackageLucky"), kPackage},
    {"UIPackageDime", showing("UIPackageDime"), kPackage},
    {"UIPackageCent", showing("UIPackageCent"), kPackage},
    {"UIBuyAllStar", showing("UIBuyAllStar"), {"Plate/m_buttonOK", "Plate/Info/m_labelInfo"}},
    {"NoticeBuyBulletUI", showing("NoticeBuyBulletUI"), {"Plate/m_buttonOK", "Plate/Info/m_labelInfo"}},
};

// Returns the first group of the pattern, so a pattern needs one. Without a match the result is 0,
// which the callers treat as no price.
float numberIn(const std::string& text, const char* pattern = "([0-9.]+)") {
  std::smatch found;
  return std::regex_search(text, found, std::regex(pattern)) ? std::stof(found[1]) : 0;
}

// The sign 元 decides first, and the icon is then ignored. Otherwise the sprite of the icon tells
// coins from diamonds, and it may come from Sprites or from ImageUtil. A number without either
// gives an empty price.
Price read(const std::string& text, const Ref<Object>& icon) {
  if (text.find("元") != text.npos) return {kYuan, numberIn(text)};
  for (int currency : {ItemID::Coin, ItemID::Diamond}) {
    std::string name = ItemManager::instance->GetItem(currency)->spriteName;
    auto shown = icon ? icon->get<Image>()->sprite() : nullptr;
    if (shown && (shown == Sprites::find(name) || shown == ImageUtil::GetSprite(name)))
      return {currency, numberIn(text)};
  }
  return {};
}

// Each instance works on one line of the table. show() opens the panel, offers() reads its buttons
// with their prices, and pressRich() or pressPoor() touches one of them and compares what was
// shown, asked and taken.
class ShownPricesTest : public FlowTest, public testing::WithParamInterface<Stall> {
 protected:
  struct Fight : NoStage {
    float getCurNum() override { return 1; }
    bool isTouchPetAvilable(const Ref<Object>&) override { return false; }
  };
  struct Offer {
    Ref<Button> button;
    Price price;
  };

  ShownPricesTest() {
    content.write("Scenes/Menu.xml", "<scene/>");
    Object::create("prices").add<PriceManager>();  // in digits
    facade().SetUIInterface(std::make_shared<Fight>());
    ModelLevelManager::instance->CurLevelID = 4;
    GameDataManager::StartGame(0, 0, 4, 1000);
    // Uses up the free resurrection, if there is one, before a panel is opened.
    if (facade().CanFreeResurrect()) facade().PayPlayerResurrection(false);
    *GameModelHelper::m_Progress = 1;
    stepFor(0.5f);  // the server has answered
  }

  // Sets both counts exactly, by adding the difference: with 300 coins, hold(0) adds -300.
  static void hold(int number) {
    for (int currency : {ItemID::Coin, ItemID::Diamond})
      ItemManager::instance->AddItem(currency, number - count(currency));
  }

  // Shows the panel anew, on that page if it has several.
  void show(int page) const {
    // Whatever the last press has opened goes away first, so that each press begins from the same
    // view.
    UIManager::instance->HidePanels();
    UIModelShow::Show();  // behind all others, as in the menu
    stall.show();
    step(2);
    // Pages count from 1. A Pager without pages is left alone.
    if (auto pager = panel().get<Pager>(); pager && pager->count() > 0) pager->turnTo(page);
    step();
  }
  Object& panel() const { return *widget(stall.panel); }
  int pageCount() const {
    // At least 1, so that a panel without a Pager is still gone through once. The panel must
    // already be open.
    auto pager = panel().get<Pager>();
    return pager ? std::max(pager->count(), 1) : 1;
  }

  // Reads prices from the components that show them. Both the button and the label must be active,
  // and a button that shows money and another currency at once gives two offers.
  static std::vector<Offer> offersOn(const Object& panel) {
    std::vector<Offer> offers;
    auto add = [&](const Ref<Button>& button, const Ref<Text>& label, const Ref<Object>& icon) {
      if (!button || !button->object().isActive() || !label || !label->object().isActive()) return;
      Price price = read(label->text(), icon);
      if (price.amount > 0) offers.push_back({button, price});
    };
    for (const auto& face : panel.getAllBelow<ButtonPayConfig>()) {
      Ref<Button> button = face->object().get<Button>();
      // The label for money needs no icon, while the other one is read just when there is an icon
      // to tell its currency.
      add(button, face->m_labelRMB, nullptr);
      if (face->m_spritePay) add(button, face->m_labelPay, face->m_spritePay->object());
    }
    for (const auto& pack : panel.getAllBelow<StoreItemUI>())
      add(pack->object().get<Button>(), pack->labPrice, nullptr);
    return offers;
  }
  std::vector<Offer> offers() const {
    std::vector<Offer> found = offersOn(panel());
    const Sign& sign = stall.sign;
    // Adds the price of the sign, unless the line has none or its label is not there at the
    // moment.
    if (!sign.button || !widget(stall.panel + "/" + sign.price)) return found;
    Price price = read(text(stall.panel + "/" + sign.price),
                       *sign.icon ? widget(stall.panel + "/" + sign.icon) : Ref<Object>());
    if (price.amount > 0) found.push_back({widget(stall.panel + "/" + sign.button)->get<Button>(), price});
    return found;
  }

  // Goes through Input like a finger instead of calling the button. Began and Ended come in
  // separate frames, at the place of the button on the screen, and one more frame lets the panel
  // react.
  static void touch(const Object& button) {
    step(5, 0.1f);  // he has seen it
    Vec2 place = button.getAbove<Canvas>()->toScreen(button.position());
    for (auto phase : {Touch::Phase::Began, Touch::Phase::Ended}) {
      Input::feedTouch(0, phase, place);
      step();
    }
    step();
  }

  // The question has two layouts, and the text of the second is used when the first is empty.
  static std::string question(const std::string& panel) {
    std::string plain = text(panel + "/Plate/Info/m_labelInfo");
    return plain.empty() ? text(panel + "/Plate/Item/m_labelInfoItem") : plain;
  }

  // The player agrees and pays. What he was told is what the device takes.
  static void pay(float money) {
    // Drops the calls made before, so that a doCharge found below belongs to this payment.
    StandInDevice::takeCalls();
    agreeToPay();
    int chargeId = 0;
    // The number after doCharge is the charge item that the device was asked for, and its money is
    // compared with what the player was told.
    for (const std::string& call : StandInDevice::takeCalls())
      if (call.find("doCharge") != call.npos) chargeId = int(numberIn(call, "doCharge.([0-9]+)"));
    auto point = PaymentManager::instance->getChargeItem(chargeId);
    // Leaves just this helper, so 支付 is not chosen then; the test itself stops at its check of
    // HasFailure().
    ASSERT_TRUE(point);
    EXPECT_FLOAT_EQ(point->money, money);
    choose("支付");
  }

  // Some buttons only lead to the panel that sells.
  bool hasLedOn(const Price& price) const {
    // The question before a payment is no panel that sells, and neither is the stall itself.
    // Another panel on top counts just when it offers the same price, so a button that leads to a
    // different price fails in the caller.
    Ref<Object> panel = UIManager::instance->GetTopPanel(0);
    std::string top = panel ? UIManager::instance->nameOf(*panel) : stall.panel;
    if (top == stall.panel || top.starts_with("UIUniversalView") || top == "UIQuickToBuyView" ||
        top == PaymentQuestion::Name)
      return false;
    for (const Offer& offer : offersOn(*widget(top)))
      if (offer.price == price) return true;
    return false;
  }

  void pressRich(const Offer& offer) const {
    auto [currency, amount] = offer.price;
    constexpr int kRich = 1'000'000;
    // Enough of both currencies, so a price in coins or diamonds must be taken without a question.
    hold(kRich);
    touch(offer.button->object());
    if (currency == kYuan) {
      ASSERT_TRUE(widget(PaymentQuestion::Name));
      EXPECT_FLOAT_EQ(numberIn(question(PaymentQuestion::Name), "花费([0-9.]+)元"), amount);
      pay(amount);
      // A payment in money may add coins or diamonds, but must not reduce their sum.
      EXPECT_GE(count(ItemID::Coin) + count(ItemID::Diamond), 2 * kRich);
      return;
    }
    // Nothing has been taken yet if the button just led on.
    if (hasLedOn(offer.price)) return;
    EXPECT_FALSE(widget(PaymentQuestion::Name));
    // Exactly the price is gone: 2000 would leave 998,000.
    EXPECT_EQ(kRich - count(currency), int(amount));
  }

  // He lacks what it costs, and buys some.
  void pressPoor(const Offer& offer) const {
    auto [currency, amount] = offer.price;
    // Coins and diamonds do not matter for a price in money, so there is nothing different to
    // check.
    if (currency == kYuan) return pressRich(offer);
    hold(0);
    touch(offer.button->object());
    // This package may still be running after the touch. It is closed first, so that the checks
    // below find what lies behind it.
    if (UIPackageLucky::instance && UIPackageLucky::instance->isRunning()) {
      UIPackageLucky::instance->OnClose();
      step(2);
    }
    if (hasLedOn(offer.price)) return;
    ASSERT_TRUE(widget(PaymentQuestion::Name));
    std::string asked = question(PaymentQuestion::Name);
    // The question must name the currency that is lacking, followed by 不足.
    EXPECT_TRUE(asked.starts_with(ItemManager::instance->GetItem(currency)->name + "不足")) << asked;
    // The number at the start of a new line is how much the player buys.
    int bought = int(numberIn(asked, "\n([0-9]+)"));
    pay(numberIn(asked, "花费([0-9.]+)元"));
    // The purchase goes on by itself after the payment: from 0, with 6000 bought and a price of
    // 2000, 4000 are left.
    EXPECT_EQ(count(currency), bought - int(amount));
  }

  const Stall& stall = GetParam();
};

TEST_P(ShownPricesTest, AreAskedAndTaken) {
  constexpr int kPresses = 6;  // on a page at least; things that are bought can be raised after that
  int pressed = 0;
  // pageCount() needs the open panel.
  show(1);
  for (int page = 1, pages = pageCount(); page <= pages; ++page)
    for (int press = 0;; ++press) {
      show(page);
      auto found = offers();
      // A page is done when nothing on it has a price any more. Otherwise it gets six presses, or
      // two for each offer if that is more.
      if (found.empty() || press >= std::max(kPresses, int(found.size()) * 2)) break;
      // Two presses in a row go to the same offer, the even one rich and the odd one poor. With
      // two offers, presses 0 and 1 take the first, 2 and 3 the second, and 4 and 5 the first
      // again, as the list is read anew each time.
      const Offer& offer = found[press / 2 % found.size()];
      SCOPED_TRACE(fmt::format(
          "page {}, {}, {}", page, offer.button->object().path(), testing::PrintToString(offer.price)));
      press % 2 ? pressPoor(offer) : pressRich(offer);
      // An ASSERT in a helper leaves just that helper, so the test has to stop here itself.
      if (HasFailure()) return;
      ++pressed;
    }
  // A line whose panel shows no price would otherwise succeed without a single press.
  EXPECT_GT(pressed, 0);
}

// What the player owns. A second one of a thing that can be raised is worth nothing.
std::map<int, std::pair<int, int>> belongings() {
  std::map<int, std::pair<int, int>> all;
  for (const auto& item : ItemManager::instance->getItems()) {
    auto thing = Catalogue::find(item->itemId);
    // Things with more than one level count once at most: a second copy changes nothing here,
    // while a higher level does.
    bool isOne = thing && thing->getMaxLevel() > 1;
    all[item->itemId] = {isOne ? std::min(item->Count(), 1) : item->Count(), item->Level()};
  }
  return all;
}

// The player goes on pressing on the same panel. His weapon and his pet are about to evolve.
TEST_P(ShownPricesTest, AreNotTakenForNothing) {
  constexpr int kRich = 1'000'000, kPresses = 24, kLastOfStage = 5;
  ItemManager::instance->AddItem(ItemID::Pet1, 1);
  for (int item : {850, int(ItemID::Pet1)}) ItemManager::instance->UpgradeItemTo(item, kLastOfStage);
  show(1);
  // Unlike above, the panel is not opened anew between presses. The loop ends as soon as something
  // else is on top.
  for (int press = 0; press < kPresses && UIManager::instance->GetTopPanel(0) == widget(stall.panel);
       ++press) {
    hold(kRich);
    auto found = offers();
    // Payments in money would bring up the question, so just coins and diamonds are tried.
    std::erase_if(found, [](const Offer& offer) { return offer.price.currency == kYuan; });
    if (found.empty()) return;
    // Three presses in a row go to the same offer before the next one has its turn.
    const auto& [button, price] = found[press / 3 % found.size()];
    auto before = belongings();
    touch(button->object());
    auto after = belongings();
    bool isPaid = before[price.currency] != after[price.currency];
    // The currency itself is removed, or its loss would pass for a change in what the player owns.
    before.erase(price.currency);
    after.erase(price.currency);
    // A price may be taken if something else has changed, or if the button is gone because its
    // offer is used up.
    ASSERT_TRUE(!isPaid || before != after || !button->object().isActive())
        << button->object().path() << " took " << testing::PrintToString(price);
  }
}

// An update gives all things other prices while the panel is open.
TEST_P(ShownPricesTest, FollowAnUpdate) {
  constexpr int kOther = 311;
  auto prices = [this] {
    std::vector<Price> all;
    for (const Offer& offer : offers()) all.push_back(offer.price);
    return all;
  };
  // The same seed is set before both openings, so that what a panel picks at random is the same
  // and just the prices can differ.
  Random::seed(1);
  show(1);
  // Not everything in the catalogue has these fields, so other records are passed over. Unlocking,
  // quick upgrades and upgrades all get the same row.
  for (const auto& item : ItemManager::instance->getItems())
    if (auto thing = std::dynamic_pointer_cast<UpgradableRecord>(Catalogue::find(item->itemId))) {
      thing->unlockPayConfigId = thing->quickUpgradePayConfigId = kOther;
      thing->upgradePayConfigIDs.setText(toText(kOther));
    }
  // Sent after the records have changed, since a panel that listens reads them again now. The name
  // of the table is part of the event.
  GameEventDispatcher::dispatcherEvent(nullptr, TableUpdateEvent("roleAttrs"));
  step();
  // Read from the panel that stayed open. Opening it anew below gives the prices it should have
  // shown.
  std::vector<Price> shown = prices();
  Random::seed(1);
  show(1);
  EXPECT_EQ(shown, prices());
}

// The index keeps the names of the instances apart where a panel has several lines, as GoogleTest
// demands unique names.
INSTANTIATE_TEST_SUITE_P(Panels, ShownPricesTest, testing::ValuesIn(kStalls), [](const auto& info) {
  return fmt::format("{}{}", info.param.panel, info.index);
});

struct PanelsWithPricesTest : PanelTest {};

// A new panel with a price belongs into the table above.
TEST_F(PanelsWithPricesTest, AreAllPressed) {
  const std::set<std::string> kOthers{
      "UIUniversalViewPayTwice",              // repeats the price of another button
      "UIGameResult", "UIGameResultFailure",  // only lead to those that sell
  };
  // Goes through the files themselves, so a new panel is checked without being entered here.
  for (const auto& entry : std::filesystem::directory_iterator(Resources::ownFolder() / "UI")) {
    std::string name = entry.path().stem().string();
    if (entry.path().extension() != ".xml" || kOthers.contains(name)) continue;
    Object& panel = Resources::load<Template>("UI/" + name)->copyInactive(*UIManager::instance->UIRoot);
    // A panel sells if it has one of the two components from which offersOn() reads prices.
    bool sells = panel.getBelow<ButtonPayConfig>() || panel.getBelow<StoreItemUI>();
    EXPECT_TRUE(!sells || std::ranges::count(kStalls, name, &Stall::panel) > 0)
        << name << " has prices, but no line in kStalls";
    // Removed at once, so that the copies do not pile up under UIRoot.
    panel.destroyNow();
  }
}

}  // namespace
