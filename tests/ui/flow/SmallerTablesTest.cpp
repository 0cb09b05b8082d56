// An update takes away what the player has reached, carries or wears. He plays on with what is there.
#include "engine/base/Utf8.h"
#include "engine/storage/Files.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/hud/offers/PushUI.h"
#include "ui/hud/results/UIGameResultFailure.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/menu/UIMain.h"

namespace {

struct SmallerTablesTest : FlowTest {
  // Leaves only the first rows.
  void shorten(const std::string& table, const std::string& row, int rows) {
    // The space after the name keeps longer names that begin alike from matching.
    std::string text = *Files::read(Resources::ownFolder() / "data" / (table + ".xml")),
                open = "<" + row + " ";
    // Starts at the first row and goes on by the number of rows: with 3 it stops at the fourth,
    // the text is cut there and the closing tag is added again.
    std::size_t end = text.find(open);
    for (int i = 0; i < rows; ++i) end = text.find(open, end + 1);
    ASSERT_NE(end, text.npos) << table;
    content.write("data/" + table + ".xml", text.substr(0, end) + "</ArrayOf" + row + ">");
  }
};

TEST_F(SmallerTablesTest, ThePlayerGoesOnWithWhatIsLeft) {
  ItemManager& items = *ItemManager::instance;
  // Level 11 and the weapon, wings and pet given here are what the smaller tables below no longer
  // have.
  items.AddItem(ItemID::GameLevel, 11);
  for (int item : {852, 4000, 35}) items.AddItem(item, 1);
  items.UpgradeItemTo(ItemID::Role1, 3);
  RoleManager::instance->getRoleAttr(RoleManager::instance->curRoleID())->setCurWeaponItemID(852);
  PetManger::instance->setCurPetID(35);

  Disk disk(player.path());
  step();
  shorten("ModelLevelData", "ModelLevelMessage", 3);
  shorten("equipmentattrs", "EquipmentConfig", 2);
  shorten("petConfig", "PetAnimalConfigs", 1);
  content.write("data/wingAttrs.xml",
                "<ArrayOfWingConfig><WingConfig itemID='4004' showIndex='5'/></ArrayOfWingConfig>");
  // The tables have to be changed before this, because the new managers read them while they
  // start.
  startAgain(disk, Disk::After::Kill);
  // What the start logs is dropped, so that the check at the end judges the play alone.
  logged();

  UIManager::instance->ShowPanel("UIMain", 0);
  UIMain::instance->OnClickStartGame();
  step(3);
  press(kConfirm);
  EXPECT_EQ(ModelLevelManager::instance->CurLevelID, 3) << "the last one that there is";
  step(20);
  GameRunUI::Show();
  step(5);
  EXPECT_TRUE(widget("GameRunPanel"));
  for (int i = 0; i < 10; ++i) {
    PushUI::Show({});
    step(2);
    EXPECT_TRUE(widget("PushPanel"));
    PushUI::Hide(false);
    UIGameResultFailure::Show(false, {});
    step(2);
    EXPECT_TRUE(widget("UIGameResultFailure"));
    UIManager::instance->HidePanel("UIGameResultFailure", false);
  }
  // Other lines may be logged; only an exception counts as a failure.
  for (const std::string& line : logged()) EXPECT_EQ(line.find("exception"), line.npos) << line;
}

}  // namespace
