// The server takes all rows but one out of a table, while the player looks at a panel that shows the others.
#include "core/items/ItemManager.h"
#include "engine/storage/Files.h"
#include "engine/ui/Pointers.h"
#include "tests/ui/gear/panels/NoStage.h"
#include "ui/gear/panels/GearButton.h"
#include "ui/gear/panels/GearPanel.h"
#include "ui/gear/panels/Pager.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/menu/UIMain.h"
#include "ui/pk/ranks/ChallengeManager.h"
#include "ui/shell/dialogs/UIQuickToBuyView.h"
#include "ui/shop/packages/PackageConfigUI.h"

namespace {

constexpr int kLastRole = 104;
constexpr const char* kPanels[] = {
    "UIMain",
    "WarWingUI",
    "PetUI",
    "GoldenSkinUI",
    "WeaponUI",
    "SkillUI",
    "UIHat",
    "UIBackpack",
    "UICompanionMain",
    "UIShip",
    "EquipmentUI",
    "CustomPassUI",
    "ModelLevelShowPanel",
    "UIVIP",
};

// The parameter is the name of the table to shrink.
struct ShrunkTablesTest : FlowTest, testing::WithParamInterface<const char*> {
  ShrunkTablesTest() { facade().SetUIInterface(std::make_shared<NoStage>()); }

  // Writes the table, has it loaded again, and lets two frames pass so that open panels can react
  // before the test goes on.
  static void replace(const std::string& table, const std::string& text) {
    Files::write(PathConfig::getFilePath(ConfigType::XML, table), text);
    FileUtil::ReloadConfig(table);
    step(2);
  }

  // The buttons of the panel, also those that it has not shown yet.
  static void pressAll(Object& panel) {
    // Calls the handlers directly, so hidden buttons are pressed as well. A handler must cope with
    // a thing that is gone even when its button would not be on show.
    for (const auto& button : panel.getAllBelow<GearButton>(Inactive::Include)) button->onClick({});
    for (const char* press :
         {"OnClickBigBuyCheck", "OnClickPetCarry", "OnClickCarry", "OnClickCompanion0", "OnClickCompanion1",
          "OnClickCompanion2", "OnClickUnlockUpgrade", "OnClickButtonOne"})
      panel.send(press);
    step();
    // The presses may have opened these dialogs. They are hidden so that they do not cover the
    // panel for the next step.
    for (const char* opened : {PaymentQuestion::Name, UIQuickToBuyView::Name, "UIShipUpgrade"})
      if (widget(opened)) UIManager::instance->HidePanel(opened);
  }
};

TEST_P(ShrunkTablesTest, ItsPanelsGoOn) {
  std::string table = GetParam();
  std::string all = Files::read(Resources::ownFolder() / "data" / (table + ".xml")).value();
  // Takes the root's name from the first tag, so the file must begin with it and the tag must have
  // no attributes. The row's name is the rest after "ArrayOf": ArrayOfHatConfig holds HatConfig.
  std::string root = all.substr(1, all.find('>') - 1), row = root.substr(std::string("ArrayOf").size());
  // Cuts one row from its start through the next "/>" and wraps it in the root, so rows must close
  // themselves and have no children.
  auto only = [&](std::size_t begin) {
    return fmt::format("<{0}>{1}</{0}>", root, all.substr(begin, all.find("/>", begin) + 2 - begin));
  };
  // The space after the name keeps the search from stopping at a longer name that begins alike.
  std::string first = only(all.find("<" + row + " ")), last = only(all.rfind("<" + row + " "));

  // The player's current role is one that the first row alone does not hold, so shrinking the role
  // table takes it away from him.
  ItemManager::instance->AddItem(kLastRole, 1);
  RoleManager::instance->setCurRoleItemID(kLastRole);
  UIMain::Show(true, true, 0, true);
  for (const char* panel : kPanels) {
    SCOPED_TRACE(panel);
    // Each panel starts with the full table, so there is something to lose while it is open.
    replace(table, all);
    UIManager::instance->ShowPanel(panel);
    step();
    // A step back from the first page goes round to the last, whose row is gone once only the
    // first is left.
    for (const char* arrow : {"/Figure/Previous", "/m_Panel/Previous"})
      if (widget(panel + std::string(arrow))) tap(panel + std::string(arrow));
    for (const std::string& one : table == "roleAttrs" ? std::vector{first} : std::vector{first, last}) {
      replace(table, one);
      if (widget(panel + std::string("/Figure/Next"))) tap(panel + std::string("/Figure/Next"));
      pressAll(*widget(panel));
      auto pager = widget(panel)->get<Pager>();
      // A pager that counts pages while the panel has no thing to show would be an empty page.
      // Panels without a pager are not asked.
      bool isEmpty = pager && pager->count() > 0 && !widget(panel)->get<GearPanel>()->thing();
      EXPECT_FALSE(isEmpty);
    }
    if (panel != std::string(UIMain::Name)) press(kBack);
    // Opens the panel afresh with the single row still in force, as the rounds above shrank the
    // table only while it stood open.
    UIManager::instance->ShowPanel(panel);
    step();
    EXPECT_TRUE(widget(panel));
    if (panel != std::string(UIMain::Name)) press(kBack);
    EXPECT_TRUE(widget("UIMain"));
  }
}

TEST_P(ShrunkTablesTest, ItsButtonsGoOn) {
  std::string all = Files::read(Resources::ownFolder() / "data" / (std::string(GetParam()) + ".xml")).value();
  std::string root = all.substr(1, all.find('>') - 1), row = root.substr(std::string("ArrayOf").size());
  std::size_t last = all.rfind("<" + row + " ");
  // Here the table is shrunk before the panels open. The cut runs to the end of the file and
  // brings the closing tag with it, so only the opening one is added.
  replace(GetParam(), fmt::format("<{0}>{1}", root, all.substr(last)));
  for (const char* panel : kPanels) {
    SCOPED_TRACE(panel);
    UIManager::instance->ShowPanel(panel);
    step();
    // These are clicks on active buttons. Activity is asked again before each, as an earlier click
    // may have hidden a button from the list.
    for (const auto& button : UIManager::instance->GetPanel(panel)->getAllBelow<GearButton>())
      if (button->object().isActive()) Pointers::click(button->object());
    if (Ref<Object> start = widget(std::string(panel) + "/m_Panel/Start")) Pointers::click(*start);
    UIManager::instance->HidePanels();
    while (facade().isChanging()) step();
  }
}

// The gift box stands behind the things that are left, and has the number of none that is gone.
TEST_F(ShrunkTablesTest, TheGiftBoxIsNothingElse) {
  // This test runs without a parameter, so it must not ask for one; it names its tables itself.
  UIMain::Show(true, true, 0, true);
  const std::pair<std::string, const char*> kScreens[] = {
      {"roleAttrs", "UIMain"}, {"HatAttrs", "UIHat"}, {"BackpackAttrs", "UIBackpack"}};
  for (const auto& [table, panel] : kScreens) {
    SCOPED_TRACE(panel);
    UIManager::instance->ShowPanel(panel);
    std::string all = Files::read(Resources::ownFolder() / "data" / (table + ".xml")).value();
    std::string root = all.substr(1, all.find('>') - 1), row = root.substr(std::string("ArrayOf").size());
    // Finds the second row by searching on from just behind the start of the first. Everything
    // from there is dropped, and the root is closed by hand.
    std::size_t second = all.find("<" + row + " ", all.find("<" + row + " ") + 1);
    replace(table, all.substr(0, second) + "</" + root + ">");
    // Page 0 goes round to the last page, where the box stands. Its number must not be taken for
    // that of a role, so the selected role stays 1.
    widget(panel)->get<Pager>()->turnTo(0);
    EXPECT_EQ(widget(panel)->get<GearPanel>()->thing()->Iitem()->itemId, int(TypePackage::人物礼包));
    EXPECT_EQ(ChallengeManager::SelectRoleIndex, 1);
  }
}

// Both parameterised tests run once for each table. The name of the table becomes part of the
// test's name, so it may hold only letters, digits and underscores, and none may come twice.
INSTANTIATE_TEST_SUITE_P(
    Tables, ShrunkTablesTest,
    testing::Values("roleAttrs", "equipmentattrs", "wingAttrs", "goldSkin", "petConfig", "skillConfig",
                    "HatAttrs", "BackpackAttrs", "CompanionAttr", "ShipAttr", "additionCfg",
                    "CollocationAttrs", "PackageAttr", "pay_config", "VipCfg"),
    [](const auto& table) { return std::string(table.param); });

}  // namespace
