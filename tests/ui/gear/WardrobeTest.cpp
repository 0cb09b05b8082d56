// Hats, companions, sets and what can be ridden.
#include "services/prices/PayConfigManager.h"
#include "tests/support/StoreTest.h"
#include "ui/gear/companions/CompanionManager.h"
#include "ui/gear/hats/HatManager.h"
#include "ui/gear/outfits/CollocationManager.h"
#include "ui/gear/records/MethodHelper.h"
#include "ui/gear/riders/RiderManager.h"

namespace {

using testing::ElementsAre;

// The ids handed to the base include those that the tests name: 600 and 601 are hats, 930 and 931
// can be ridden, 1400 to 1403 are companions, and 1500 is a set of 600, 500 and 1400.
struct WardrobeTest : StoreTest {
  WardrobeTest() : StoreTest({1, 2, 500, 600, 601, 930, 931, 1400, 1401, 1402, 1403, 1500}) {}
};

TEST_F(WardrobeTest, AHatHasTwoBonusesOnEachLevel) {
  // With three levels, the six numbers of propertyInfo are two runs of three, one for each bonus.
  // Level 0 of bonus 1 is thus the fourth number, 4, and level 3 of bonus 1 would be a seventh, so
  // it reads as 0. The second hat has no list at all and also gives 0.
  content.write("data/HatAttrs.xml", R"(<ArrayOfHatConfig>
    <HatConfig index="1" itemID="600" maxLevel="3" upgradePayConfigID="7,8" propertyInfo="1,2,3,4,5,6"/>
    <HatConfig index="2" itemID="601"/></ArrayOfHatConfig>)");
  HatManager& hats = *HatManager::instance;
  auto hat = hats.getHatConfigByIndex(1), plain = hats.getHatConfigByItemID(601);
  EXPECT_EQ(hat->getPropertyInfoByLevel(0, 0), 1);
  EXPECT_EQ(hat->getPropertyInfoByLevel(0, 1), 4);
  EXPECT_EQ(hat->getPropertyInfoByLevel(3, 1), 0) << "beyond the list";
  // A level past the end of the price list takes its last entry, 8 of "7,8".
  EXPECT_EQ(hat->getUpgradePayConfigIDByLevel(9), 8);
  EXPECT_EQ(plain->getPropertyInfoByLevel(0, 0), 0);

  EXPECT_FALSE(hats.isBuySomeThing());
  hat->dealSuccess(DealReason::Unlock, 1);
  // A deal reported twice must not give a second hat.
  hat->dealSuccess(DealReason::Unlock, 1);
  EXPECT_EQ(hat->Iitem()->Count(), 1);
  EXPECT_TRUE(hats.isBuySomeThing());
  EXPECT_THAT(hats.getNotBuyList(), ElementsAre(601));
}

TEST_F(WardrobeTest, ThreeCompanionsGoAlong) {
  // The property numbers are ids in this table, and fighting adds up what their rows are worth.
  // Companion 1400 has "1,2,3,3" over two levels: level 1 takes ids 1 and 3, 10 + 4 = 14, and
  // level 2 takes ids 2 and 3, 20 + 4 = 24.
  content.write("data/additionCfg.xml", R"(<ArrayOfAdditionItem><AdditionItem id="1" fighting="10"/>
    <AdditionItem id="2" fighting="20"/><AdditionItem id="3" fighting="4"/></ArrayOfAdditionItem>)");
  content.write("data/CompanionAttr.xml", R"(<ArrayOfCompanionConfig>
    <CompanionConfig index="1" itemID="1400" maxLevel="2" property="1,2,3,3" starNumber="1,2"/>
    <CompanionConfig index="2" itemID="1401" maxLevel="2" property="1,1"/>
    <CompanionConfig index="3" itemID="1402"/><CompanionConfig index="4" itemID="1403"/></ArrayOfCompanionConfig>)");
  CompanionManager& companions = *CompanionManager::instance;
  EXPECT_THAT(companions.getCurrentItemIDs(), ElementsAre(-1, -1, -1));
  EXPECT_EQ(companions.getCurrentFighting(), 0);

  EXPECT_TRUE(companions.setCurrentItemID(1400));
  // Whoever goes along already is refused, so nobody fills two places.
  EXPECT_FALSE(companions.setCurrentItemID(1400));
  EXPECT_EQ(companions.getCurrentFighting(), 14);
  companions.getCompanionByIndex(1)->dealSuccess(DealReason::Upgrade, 2);
  EXPECT_EQ(companions.getCurrentFighting(), 24);

  // 1401 and 1402 fill the two free places. 1403 finds none and replaces 1402 in the last.
  for (int item : {1401, 1402, 1403}) companions.setCurrentItemID(item);
  EXPECT_THAT(companions.getCurrentItemIDs(), ElementsAre(1400, 1401, 1403))
      << "the third place is taken over";
  // Taking someone out leaves no gap: the rest move forward and -1 fills the end.
  companions.setCurrentItemIDByIndex(0, -1);
  EXPECT_THAT(companions.getCurrentItemIDs(), ElementsAre(1401, 1403, -1)) << "the others close up";
}

TEST_F(WardrobeTest, ASetCostsWhatIsMissing) {
  // Each price is named after the parts that it pays for, and its number repeats those letters: 23
  // is for B and C. Whoever has only part A is therefore asked 23, and with two parts in hand the
  // set has no price, 0.
  content.write("data/CollocationAttrs.xml", R"(<ArrayOfCollocationConfig><CollocationConfig itemID="1500"
    itemIDA="600" itemIDB="500" itemIDC="1400" priceAB="12" priceAC="13" priceBC="23" priceAll="123"/></ArrayOfCollocationConfig>)");
  auto set = CollocationManager::instance->getCollocationByBuyItemID(500);
  ASSERT_TRUE(set);
  EXPECT_FALSE(CollocationManager::instance->getCollocationByBuyItemID(-1));
  const struct {
    std::vector<int> owned;
    int price;
  } kCases[] = {{{}, 123}, {{600}, 23}, {{500}, 13}, {{1400}, 12}, {{600, 1400}, 0}, {{600, 500, 1400}, 0}};
  for (const auto& [owned, price] : kCases) {
    for (int item : owned) give(item, 3);
    EXPECT_EQ(set->getPayConfigIDUnlock(), price) << testing::PrintToString(owned);
    EXPECT_EQ(set->isGet(), owned.size() == 3);
    // Takes back what the case gave, so that the next one starts with nothing owned.
    for (int item : owned) give(item, -3);
  }
  // One part is there before the set is bought. Afterwards each part and the set itself must stand
  // at exactly one.
  give(600, 3);
  set->dealSuccess(DealReason::Unlock, set->getMinLevel());
  for (int item : {600, 500, 1400, 1500}) EXPECT_EQ(ItemManager::instance->GetItem(item)->Count(), 1) << item;
  EXPECT_TRUE(set->isGet());
}

TEST_F(WardrobeTest, AllThatCanBeRiddenComesAtOnce) {
  content.write("data/rideUrlrCfg.xml", R"(<RiderConfig mServerURL="http://example.org"/>)");
  content.write("data/riderAttrCfg.xml", R"(<ArrayOfRider><Rider itemId="930" smallLogo="Horse" skillId="4"/>
    <Rider itemId="931" minLevel="2"/></ArrayOfRider>)");
  RiderManager& riders = *RiderManager::instance;
  riders.Initialize();
  EXPECT_EQ(riders.mConfig.mServerURL, "http://example.org");
  // The same lookup takes a position in the list or an item id. 929 is neither and finds nothing.
  EXPECT_EQ(riders.getRider(0), riders.getRider(930));
  EXPECT_FALSE(riders.getRider(929));

  give(930, 1);
  EXPECT_FALSE(riders.isAllRiderGot());
  // What is owned already is not given again, and a new one starts at the minLevel of its row, 2
  // for 931.
  riders.UnLockAllRider();
  EXPECT_TRUE(riders.isAllRiderGot());
  EXPECT_EQ(ItemManager::instance->GetItem(930)->Count(), 1);
  EXPECT_EQ(ItemManager::instance->GetItem(931)->Level(), 2);

  EXPECT_EQ(riders.curRiderSkillID(), -1);
  riders.setCurRiderId(930);
  // Choosing the same one again must raise no change. A second event would name 930 as the one
  // before, and not -1.
  riders.setCurRiderId(930);
  EXPECT_EQ(riders.mOnEquipChangeEvent.preEquipId, -1);
  EXPECT_EQ(riders.curRiderSkillID(), 4);

  riders.setRiderUpgradeCount(930, 5);
  EXPECT_EQ(riders.getRiderUpgradeCount(930), 5);
  // After five counted upgrades the rise in level must leave 1, not 5 or 6.
  ItemManager::instance->UpgradeItem(930, 1);
  EXPECT_EQ(riders.getRiderUpgradeCount(930), 1) << "each level counts anew";
}

}  // namespace
