/*
 * Checks the panels that offer gear and levels against what pressing their buttons really does.
 * Prices and promised values are read from the labels first, then the button is tapped and the
 * items or new values are compared. Amounts are set by adding the difference to what the player
 * has, because give() adds and does not replace.
 */
#include "core/items/ItemManager.h"
#include "tests/support/Tips.h"
#include "tests/ui/gear/panels/NoStage.h"
#include "ui/gear/panels/Pager.h"
#include "ui/gear/panels/PropertyInterface.h"
#include "ui/gear/panels/SliderProperty.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/menu/levels/ModelLevelMapShowPanel.h"
#include "ui/menu/supply/CustomPassUI.h"
#include "ui/menu/supply/Showcase.h"
#include "ui/shell/panels/UIManager.h"

namespace {

struct SupplyTest : FlowTest {
  void open(PayPosCustom view, const Ref<Object>& opener = nullptr) {
    CustomPassUI::Show(view, Showcase::thingOf(view, 1), PayPosCustom::大地图界面, {}, opener);
    step();
  }
  static void give(int item, int count) { ItemManager::instance->AddItem(item, count); }
};

TEST_F(SupplyTest, TheOpenerComesBackHoweverOftenItOpens) {
  Object& opener = Object::create("opener", *UIManager::instance->UIRoot);
  opener.setLocalPosition({3, 4, 0});
  open(PayPosCustom::选人界面, opener);
  EXPECT_LT(opener.localPosition().y, -1000);
  // The opener is already out of sight when the panel opens again. If that place were remembered
  // as its own, closing the panel would leave it there.
  open(PayPosCustom::武器界面, opener);
  press(kBack);
  EXPECT_FLOAT_EQ(opener.localPosition().y, 4);
}

TEST_F(SupplyTest, ABetterWeaponCostsWhatItsButtonSays) {
  give(ItemID::Coin, 20000);
  open(PayPosCustom::武器界面);
  for (int step : {2, 3}) {
    std::string button = fmt::format("CustomPassUI/m_targetWeaponUI/Steps/Step{}/m_buttonEvolution", step);
    // The price has to be read before the tap, because the button disappears with the purchase.
    std::string price = text(button + "/m_objectPay/m_labelPay");
    int coins = count(ItemID::Coin);
    tap(button);
    EXPECT_EQ(price, fmt::format("X{}", coins - count(ItemID::Coin)));
    // Step 2 brings item 851 and step 3 brings item 852.
    EXPECT_EQ(count(849 + step), 1);
    EXPECT_FALSE(widget(button)) << "he carries it now";
  }
}

TEST_F(SupplyTest, AWeaponIsAsStrongAsOnEveryOtherPanel) {
  DataController::instance->fightAdd = {.attackAddition = 5};
  open(PayPosCustom::武器界面);
  // He does not own this weapon yet, so its lowest level is what the panel has to reckon with.
  const EquipmentConfig& best = *EquipmentManage::instance->getEquipmentByItemID(852);
  EXPECT_EQ(text("CustomPassUI/m_targetWeaponUI/Steps/Step3/m_fight"),
            "战斗力 " + toText(5 * best.getAttackDataByLevel(best.getMinLevel())));
}

TEST_F(SupplyTest, ThePressBringsWhatTheCardPromises) {
  facade().SetUIInterface(std::make_shared<NoStage>());
  give(ItemID::Diamond, 1000);
  // Pet 31 comes twice: first as a new one, then as the quick upgrade has left it.
  for (auto [view, item] : {std::pair(PayPosCustom::选人界面, 100), std::pair(PayPosCustom::翅膀界面, 4000),
                            std::pair(PayPosCustom::宠物界面, 31), std::pair(PayPosCustom::宠物界面, 31)}) {
    SCOPED_TRACE(item);
    // Tops the item up to exactly one: 1 - 0 adds it, 1 - 1 changes nothing.
    give(item, 1 - count(item));
    open(view);
    const auto& card = *CustomPassUI::instance->m_propertyInterface;
    std::vector<std::string> promised, got;
    // The promises are copied as text before the tap, since the upgrade may rewrite the card.
    for (const auto& number : card.m_ItemNextInfor) promised.push_back(number->text());
    tap("CustomPassUI/m_targetModelUI/Info/m_buttonQuickUpgrade");
    step(2);
    for (const auto& bar : card.m_listSlider) got.push_back(bar->m_curValue->text());
    EXPECT_EQ(promised, got);
    press(kBack);
  }
}

TEST_F(SupplyTest, ALevelStartsOnceTheOneBeforeItIsWon) {
  for (int won : {3, 4}) {
    // Sets the number of levels won: for 4, with 3 there already, it adds one. Level 5 below opens
    // only at 4.
    give(ItemID::GameLevel, won - count(ItemID::GameLevel));
    ModelLevelMapShowPanel::Show(0, 0, 0, 5, {});
    step(20);
    bool isOpen = won == 4;
    EXPECT_EQ(text("ModelLevelShowPanel/m_Panel/Start"), isOpen ? "开始战斗" : "暂未开启");
    press(kConfirm);
    EXPECT_EQ(facade().isChanging(), isOpen);
    if (!isOpen) press(kBack);
  }
}

TEST_F(SupplyTest, ALevelThatIsClosedNeitherSellsARoleNorChoosesOne) {
  constexpr int kOther = ItemID::Role1 + 1;
  // Opens the closed level 5 and says whether the panel offers a role this time. The loop below
  // closes and reopens it until it does.
  auto openWithRoles = [] {
    ModelLevelMapShowPanel::Show(0, 0, 0, 5, {});
    return ModelLevelMapShowPanel::instance->thing()->Iitem()->tag == TagString::Role;
  };
  for (bool isOwned : {false, true}) {
    SCOPED_TRACE(isOwned);
    if (isOwned) give(kOther, 1);
    while (!openWithRoles()) press(kBack);  // it offers something else each time
    widget("ModelLevelShowPanel")->get<Pager>()->turnTo(2);
    stepFor(0.5f);
    // The closed level has to be noticed before anything else: no purchase may be offered for a
    // role he lacks, and one he owns must not become the current role.
    tap("ModelLevelShowPanel/m_Panel/Start");
    EXPECT_FALSE(widget("UIQuickToBuyView"));
    EXPECT_EQ(lastTip(), "该关卡尚未开启!");
    EXPECT_NE(RoleManager::instance->current()->itemID, kOther);
    press(kBack);
  }
}

}  // namespace
