/*
 * Tries bundles of gifts without any payment: each is looked up by its number and handed over by
 * calling dealSuccess directly. One fixture writes a small PackageAttr table and checks ownership
 * and refused rows. The other has the whole game around it and looks at which role, weapon and pet
 * the player carries afterwards. In its long test each step builds on what was opened before, so
 * the order matters.
 */
#include "ui/shop/packages/PackageConfigUI.h"

#include <set>

#include "tests/support/StoreTest.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/shop/packages/PackageManager.h"

namespace {

struct PackageTest : StoreTest {
  PackageTest() : StoreTest({1, 2, 31, 101, 120, 126}) {
    // The three lists of a row are read side by side: package 120 holds item 101 once at level 3
    // and item 2 five hundred times at level 1.
    content.write("data/PackageAttr.xml", R"(<ArrayOfPackageConfigUI>
      <PackageConfigUI itemID="120" GiftItemID="101,2" GiftItemCount="1,500" GiftLevel="3,1"/>
      <PackageConfigUI itemID="126" GiftItemID="1,2" GiftItemCount="100,500" GiftLevel="1,1"/>
      <PackageConfigUI itemID="124" GiftItemID="1,x" GiftItemCount="100,500" GiftLevel="1,1"/>
      <PackageConfigUI itemID="129" GiftItemID="1,2" GiftItemCount="100" GiftLevel="1,1"/></ArrayOfPackageConfigUI>)");
  }
  static std::shared_ptr<PackageConfigUI> package(int id) { return PackageManager::instance->getPackage(id); }
};

TEST_F(PackageTest, IsOwnedOnceItWasBoughtOrAllOfItIsThere) {
  EXPECT_FALSE(package(120)->isGet());
  package(120)->dealSuccess(DealReason::Unlock, 0);
  EXPECT_TRUE(package(120)->isGet());
  EXPECT_EQ(ItemManager::instance->GetItem(101)->Level(), 3);
  EXPECT_EQ(count(2), 500);

  EXPECT_FALSE(package(126)->isGet()) << "coins are never owned";
  package(126)->dealSuccess(DealReason::Upgrade, 0);
  EXPECT_EQ(count(1), 0) << "it can only be unlocked";
  package(126)->dealSuccess(DealReason::Unlock, 0);
  // Coins show nothing about ownership, so here only the purchase itself can make this true.
  EXPECT_TRUE(package(126)->isGet());
}

TEST_F(PackageTest, RowWhoseListsDoNotFitTogetherIsRefused) {
  // Row 124 has an x in place of an item number, and row 129 names two items but one count.
  EXPECT_FALSE(package(124));
  EXPECT_FALSE(package(129));
}

// With the game's own bundles, after the first gifts.
struct GamePackageTest : FlowTest {
  static void open(TypePackage package) {
    PackageManager::instance->getPackage(int(package))->dealSuccess(DealReason::Unlock, 0);
  }
};

TEST_F(GamePackageTest, ThePlayerGoesOnWithWhatIsNew) {
  open(TypePackage::套装礼包);
  auto role = RoleManager::instance->getRoleAttr(RoleManager::instance->curRoleID());
  EXPECT_EQ(role->itemID, 103);
  EXPECT_EQ(role->getCurWeaponItemID(), 860);
  EXPECT_EQ(PetManger::instance->curPetID(), 34);
  EXPECT_TRUE(SkillManager::instance->getSkillAttrsBySkillID(role->skillInfoIds[0])->isGet());

  std::set<int> pets;
  // If the five pets are equally likely, a hundred openings miss a given one with a chance of 0.8
  // to the power 100, about one in five billion.
  for (int i = 0; i < 100; ++i) {
    open(TypePackage::宠物礼包);
    pets.insert(PetManger::instance->curPetID());
  }
  EXPECT_THAT(pets, testing::ElementsAre(31, 32, 33, 34, 35)) << "any of the new ones";

  open(TypePackage::人物礼包);
  EXPECT_TRUE(RoleManager::instance->isAllRoleGot());
  EXPECT_EQ(RoleManager::instance->curRoleID(), 103) << "this one changes nothing else";
  open(TypePackage::翅膀礼包);
  EXPECT_TRUE(role->isGetWing());
  constexpr int kOnlyMoney = 124;  // whoever has used up what was in it has still bought it
  for (const auto& package : PackageManager::instance->IData())
    EXPECT_EQ(package->isGet(), package->Iitem()->itemId < kOnlyMoney) << package->Iitem()->name;
  open(TypePackage(kOnlyMoney));
  EXPECT_TRUE(PackageManager::instance->getPackage(kOnlyMoney)->isGet());
  EXPECT_THAT(logged(), testing::IsEmpty());
}

// The others cannot use it: whoever paid to make it better got nothing, and the game ended at his next defeat.
TEST_F(GamePackageTest, NobodyElseCarriesTheWeaponOfASuitWhoseRoleIsGone) {
  // The suit normally makes role 103 current with weapon 860. This row keeps the weapon but leaves
  // role 103 out, so nobody present may take it up.
  content.write("data/PackageAttr.xml", R"(<ArrayOfPackageConfigUI>
    <PackageConfigUI itemID="123" GiftItemID="34,109,860" GiftItemCount="1,1,1" GiftLevel="1,1,6"/></ArrayOfPackageConfigUI>)");
  FileUtil::ReloadConfig("PackageAttr");
  auto role = RoleManager::instance->current();
  int carried = role->getCurWeaponItemID();
  open(TypePackage::套装礼包);
  EXPECT_EQ(RoleManager::instance->current(), role);
  EXPECT_EQ(role->getCurWeaponItemID(), carried);
}

}  // namespace
