#include "ui/shop/packages/PackageConfigUI.h"

#include "tests/support/StoreTest.h"
#include "ui/shop/packages/PackageManager.h"

namespace {

struct PackageTest : StoreTest {
  PackageTest() : StoreTest({1, 2, 31, 101, 120, 126}) {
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
  EXPECT_TRUE(package(126)->isGet());
}

TEST_F(PackageTest, RowWhoseListsDoNotFitTogetherIsRefused) {
  EXPECT_FALSE(package(124));
  EXPECT_FALSE(package(129));
}

}  // namespace
