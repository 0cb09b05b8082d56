// What all screens of gear have in common.
#include <malloc.h>

#include "core/items/ItemManager.h"
#include "engine/base/Console.h"
#include "engine/base/Random.h"
#include "engine/ui/Button.h"
#include "tests/support/Tips.h"
#include "tests/ui/gear/panels/NoStage.h"
#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/panels/Pager.h"
#include "ui/gear/panels/PropertyInterface.h"
#include "ui/gear/panels/SliderProperty.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/gear/weapons/WeaponMsg.h"
#include "ui/gear/weapons/WeaponUI.h"
#include "ui/gear/wings/WingManger.h"
#include "ui/menu/UIMain.h"
#include "ui/shop/pay/Catalogue.h"

namespace {

struct GearScreensTest : FlowTest {
  GearScreensTest() {
    facade().SetUIInterface(std::make_shared<NoStage>());
    stepFor(0.5f);  // the server has answered
  }

  // Adding 1 - count leaves exactly one whatever was there: none gets 1 more, three lose 2. Rounds
  // of a test can thus use the same item again without piling it up.
  static void own(int item, int level) {
    ItemManager::instance->AddItem(item, 1 - count(item));
    ItemManager::instance->UpgradeItemTo(item, level);
  }
  static int shown(const SliderProperty& bar) { return std::stoi(bar.m_curValue->text()); }
  // Health, attack and defence on the card of a screen.
  static std::array<int, 3> card(const std::string& path) {
    const auto& bars = widget(path)->get<PropertyInterface>()->m_listSlider;
    return {shown(*bars.at(0)), shown(*bars.at(1)), shown(*bars.at(2))};
  }
  // Reads the card of the page on which the screen opens, then goes back, so the caller finds the
  // menu in front again.
  static std::array<int, 3> pageOf(const char* screen) {
    UIManager::instance->ShowPanel(screen);
    step();
    auto numbers = card(screen + std::string("/Info/m_propertyInterface"));
    press(kBack);
    return numbers;
  }
  // The weapon screen has a list in place of one card. Only rows with the carry mark count, and
  // with no such row the result is 0.
  static int attackOfCarriedWeapon() {
    WeaponUI::Show();
    step();
    int attack = 0;
    for (const auto& weapon : WeaponUI::s_instance->m_weaponList)
      if (weapon->m_alreadyCarry->isActive()) attack += shown(*weapon->m_attack);
    press(kBack);
    return attack;
  }
};

TEST_F(GearScreensTest, ARunHasTheSumOfWhatTheyShow) {
  for (int i = 0; i < 12; ++i) {
    // The upper bound of the range is left out, hence the + 1 to reach the last role. In the same
    // way range(0, 3) picks one of three weapons, and range(0, 2) is a toss of a coin.
    auto role = RoleManager::instance->getRoleAttrsByItemIDByIndex(
        Random::range(1, RoleManager::instance->getRoleCount() + 1));
    own(role->itemID, Random::range(1, role->maxLevel + 1));
    int weapon = role->weaponID + Random::range(0, 3);
    auto record = EquipmentManage::instance->getEquipmentByItemID(weapon);
    own(weapon, Random::range(record->minLevel, record->maxLevel + 1));
    // The weapon must be owned and set on the role before the menu opens, since both the screens
    // and the saved numbers depend on it.
    role->setCurWeaponItemID(weapon);
    if (Random::range(0, 2)) own(role->wingID, Random::range(1, 6));
    auto armour = GoldenSkinManger::instance->getSkinAttrsByItemIDByIndex(role->showIndex);
    if (Random::range(0, 2)) own(armour->itemID, Random::range(1, armour->maxLevel + 1));
    RoleManager::instance->setCurRoleItemID(role->itemID);

    UIMain::Show(false, false, role->showIndex, true);
    step();
    auto sum = card("UIMain/Info/m_card");
    auto add = [&](const std::array<int, 3>& numbers) {
      for (std::size_t k = 0; k < numbers.size(); ++k) sum[k] += numbers[k];
    };
    // A weapon adds to attack alone, the middle number.
    add({0, attackOfCarriedWeapon(), 0});
    // Asks for ownership and not for the toss above, because wings and armour won in an earlier
    // round stay with the player.
    if (role->isGetWing()) add(pageOf("WarWingUI"));
    if (armour->isGet()) add(pageOf("GoldenSkinUI"));

    // Saving writes the totals into the cells that are read below, so it has to come after the
    // role and his gear are settled.
    DataController::SaveGameData(false);
    auto cell = [](G_DataType type) { return GameDataManager::getVali(type); };
    EXPECT_THAT(
        sum, testing::ElementsAre(
                 cell(G_DataType::Health), cell(G_DataType::Role_Attack), cell(G_DataType::Role_Defense)))
        << role->Iitem()->name;
  }
}

TEST_F(GearScreensTest, EachWritesTheLinesByWhichTestersKnowIt) {
  const struct {
    const char* screen;
    std::vector<std::string> lines;
  } kScreens[] = {
      {"UIMain", {"m_roleIndex===============", "总数值>>>>>>>>>>", "skin"}},
      {"PetUI", {"getPetCount===============", "getCarryPetID==", "level==============="}},
      {"WarWingUI", {"m_wingIndex===============", "getWingCount==============="}},
      {"EquipmentUI", {"EquipmentUI:OnClose"}},
      {"UIHat", {"UIHat:OnClose"}}};
  std::string log;
  // The callback writes into a local string by reference, so it must be unsubscribed before the
  // test ends.
  int subscription = Console::subscribe([&](const Console::Message& message) { log += message.text; });
  for (const auto& [screen, lines] : kScreens) {
    // Emptied for each screen, so a line from an earlier one cannot satisfy the check.
    log.clear();
    UIManager::instance->ShowPanel(screen);
    step();
    press(kBack);
    for (const std::string& line : lines) EXPECT_THAT(log, testing::HasSubstr("[" + line + "]")) << screen;
  }
  Console::unsubscribe(subscription);
}

TEST_F(GearScreensTest, DemonstrationsShowTheWeaponThatTheRoleCarries) {
  // Notes the weapon of each demonstration that a screen begins, whichever of the three calls it
  // uses.
  struct Watched : NoStage {
    void PreviewScenes_initRole(int, int weapon, bool, int, bool) override { weapons.push_back(weapon); }
    void PreviewScenes_initRoleSkill(int, int weapon, bool, int, bool) override { weapons.push_back(weapon); }
    void PreviewScenes_initWeapon(int, int weapon, bool, bool) override { weapons.push_back(weapon); }
    std::vector<int> weapons;
  };
  auto stage = std::make_shared<Watched>();
  facade().SetUIInterface(stage);
  auto role = RoleManager::instance->getRoleAttrsByItemIDByIndex(1);
  // The role gets his second weapon, so a screen that fell back on his first would be noticed.
  own(role->weaponID + 1, 6);
  role->setCurWeaponItemID(role->weaponID + 1);
  UIMain::Show(false, false, 1, true);
  for (const char* screen : {"WarWingUI", "SkillUI", "GoldenSkinUI"}) {
    UIManager::instance->ShowPanel(screen);
    step();
    press(kBack);
  }
  // Exactly three entries: each screen begins one demonstration, and the menu adds none.
  EXPECT_THAT(stage->weapons, testing::ElementsAre(2, 2, 2));
}

TEST_F(GearScreensTest, DemonstrationsGoOnAfterAnUpgrade) {
  struct Watched : NoStage {
    void PreviewScenes_initRole(int, int, bool, int, bool) override { ++begun; }
    void PreviewScenes_initWeapon(int, int, bool, bool) override { ++begun; }
    int begun = 0;
  };
  auto stage = std::make_shared<Watched>();
  facade().SetUIInterface(stage);
  UIMain::Show(false, false, 1, true);
  for (const auto& [screen, item] : {std::pair{"WarWingUI", 4000}, std::pair{"GoldenSkinUI", 900}}) {
    own(item, 1);
    UIManager::instance->ShowPanel(screen);
    step();
    // Taken after the panel has opened, so that its own first demonstration is not counted against
    // the upgrade.
    int before = stage->begun;
    ItemManager::instance->UpgradeItemTo(item, 2);
    EXPECT_EQ(stage->begun, before) << screen;
    press(kBack);
  }
}

TEST_F(GearScreensTest, WhatCannotGetAnyBetterHasAGreyButtonAndSomeOfItATip) {
  // An empty tip means that the tap on the grey button must say nothing.
  const struct {
    const char *screen, *button;
    int item;
    const char* tip;
  } kScreens[] = {
      {"WarWingUI", "m_buttonWingUpgrade", 4000, "战翅已满级!"},
      {"UIHat", "m_buttonUpgrade", 600, ""},
      {"UIBackpack", "m_buttonUpgrade", 500, ""},
      {"UICompanionMain", "m_buttonUpgrade", 1400, ""}};
  UIMain::Show(false, false, 1, true);
  for (const auto& [screen, button, item, tip] : kScreens) {
    SCOPED_TRACE(screen);
    own(item, Catalogue::find(item)->getMaxLevel());
    UIManager::instance->ShowPanel(screen);
    widget(screen)->get<Pager>()->turnTo(1);
    std::string path = screen + std::string("/Info/") + button;
    ASSERT_EQ(text(path), "已满级");
    EXPECT_TRUE(widget(path)->get<Button>()->isGrey());
    // Clears the tip of the screen before, which would otherwise still be found as the last one.
    UIManager::instance->HideAlertTips();
    stepFor(0.5f);
    tap(path);
    EXPECT_EQ(lastTip(), tip);
    press(kBack);
  }
}

TEST_F(GearScreensTest, AThousandPagesTakeNoMoreMemoryThanAHundred) {
  UIMain::Show(true, true, 0, true);
  for (const char* screen : {"UIMain", "WarWingUI", "UIHat"}) {
    UIManager::instance->ShowPanel(screen);
    // Turns the given number of pages, two frames each, and returns the bytes that malloc then has
    // in use.
    auto turn = [pager = UIManager::instance->GetPanel(screen)->get<Pager>()](int pages) {
      for (int i = 0; i < pages; ++i) {
        pager->Next();
        step(2);
      }
      return mallinfo2().uordblks;
    };
    // The first hundred pages fill whatever is made once and kept. The next 900 may then add less
    // than 50,000 bytes, about 55 a page, so even a small object left behind on each turn would
    // show.
    std::size_t before = turn(100), after = turn(900);
    EXPECT_LT(after, before + 50'000) << screen;
    // The menu stays, as the other screens are opened over it.
    if (screen != std::string(UIMain::Name)) press(kBack);
  }
}

}  // namespace
