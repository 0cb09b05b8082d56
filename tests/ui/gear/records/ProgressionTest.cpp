#include "ui/gear/records/Progression.h"

#include "services/prices/PayConfigManager.h"
#include "tests/support/StoreTest.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// Holds no level or count of its own: both are looked up by itemId, so two objects with the same
// id describe the same thing. That is why the tests can make temporary ones.
struct Upgradable : IPayData {
  explicit Upgradable(int itemId, int price = 0) : itemId(itemId), price(price) {}
  int itemId, price;
  int minLevel = 1, maxLevel = 10, rebirths = 0;

  std::shared_ptr<Item> Iitem() const override { return ItemManager::instance->GetItem(itemId); }
  void dealSuccess(DealReason, int) override {}
  int getPayConfigIDUnlock() const override { return price; }
  // The level itself serves as the id of the price record, so raising an item to level 3 makes
  // record 3 its upgrade price.
  int getPayConfigIDUpgradeByLevel(int level) const override { return level; }
  int getPayConfigIDQuickReborn() const override { return price; }
  int getPayConfigIDQuickUpgrade() const override { return 0; }
  int getMaxLevel() const override { return maxLevel; }
  int getMinLevel() const override { return minLevel; }
  bool isGet() const override { return Iitem()->Count() > 0; }
  int getRebornMaxCount() const override { return rebirths; }
};

// Adds two evolution limits above the plain maximum of 10: 12 for the first and 20 for the second.
// GameHelper can tell it from a plain Upgradable by its second base, ICommonPay.
struct Evolving : Upgradable, ICommonPay {
  using Upgradable::Upgradable;
  std::string getPropertyInfor(int, int) const override { return ""; }
  std::string getGradeSpriteName() const override { return ""; }
  int getEvolutionMaxLevel() const override { return 12; }
  int getSuperEvolutionMaxLevel() const override { return 20; }
  int getPayConfigIDEvolution() const override { return 0; }
  int getPayConfigIDSuperEvolution() const override { return 0; }
  int getShowIndex() const override { return 0; }
  std::string Desc() const override { return ""; }
};

struct Things : IManager {
  std::vector<std::shared_ptr<IPayData>> things;
  int current = -1;
  // Two places, with -1 for an empty one.
  std::vector<int> currents{-1, -1};

  std::vector<std::shared_ptr<IPayData>> IData() const override { return things; }
  // Gives null for an unknown id, which is what the state test relies on with 999.
  std::shared_ptr<IPayData> find(int itemID) const override {
    auto isIt = [itemID](const auto& thing) { return thing->Iitem()->itemId == itemID; };
    auto found = std::ranges::find_if(things, isIt);
    return found == things.end() ? nullptr : *found;
  }
  int ICurrentID() const override { return current; }
  void setICurrentID(int id) override { current = id; }
  std::vector<int> ICurrentIDs() const override { return currents; }
  void setICurrentIDs(std::vector<int> ids) override { currents = std::move(ids); }
};

struct ProgressionTest : StoreTest {
  // The item ids that these tests use; 1 and 2 are paid as diamonds and coins, 51 is a fragment.
  ProgressionTest() : StoreTest({1, 2, 51, 500, 501, 502, 503}) {}

  static void raise(int itemId, int level) { ItemManager::instance->UpgradeItemTo(itemId, level); }
  static std::vector<int> ids(const GameHelper::Things& things) {
    std::vector<int> ids;
    // A null entry becomes -1, so an empty place shows up in a comparison instead of crashing the
    // test.
    for (const auto& thing : things) ids.push_back(thing ? thing->Iitem()->itemId : -1);
    return ids;
  }
};

TEST_F(ProgressionTest, ARebirthAddsAsManyLevelsAgain) {
  // With a maximum of 10, the rebirths match (level - 1) / 10 and the next one is due at ten times
  // one more than that. Level 20 gives 19 / 10 = 1 rebirth and the next at 20, so it is due; level
  // 21 gives 2 and 30. The final maximum is 10 * (allowed + 1): 10 when none is allowed, 30 when
  // two are. Level 11 with none allowed still counts one rebirth.
  const struct {
    int level, allowed;
    int rebirths, nextAt;
    bool isDue, isMax;
  } kCases[] = {{0, 0, 0, 10, false, false}, {10, 0, 0, 10, true, true},   {11, 0, 1, 20, false, true},
                {20, 2, 1, 20, true, false}, {21, 2, 2, 30, false, false}, {30, 2, 2, 30, true, true}};
  Upgradable thing(500);
  for (const auto& one : kCases) {
    raise(500, one.level);
    thing.rebirths = one.allowed;
    // An item at level 0 is treated as level 1.
    EXPECT_EQ(GameHelper::getLevel(thing), std::max(one.level, 1));
    EXPECT_EQ(GameHelper::getRebornCount(thing), one.rebirths) << one.level;
    EXPECT_EQ(GameHelper::getRebornLevel(thing), one.nextAt) << one.level;
    EXPECT_EQ(GameHelper::isReborn(thing), one.isDue) << one.level;
    EXPECT_EQ(GameHelper::isMaxLevel(thing), one.isMax) << one.level;
  }
  // A thing without levels must give 0 rebirths, although the count is otherwise worked out from
  // the maximum.
  thing.maxLevel = 0;
  EXPECT_EQ(GameHelper::getRebornCount(thing), 0);
}

TEST_F(ProgressionTest, WhatEvolvesIsCompleteAfterBothEvolutions) {
  Upgradable plain(500);
  Evolving evolving(501);
  give(500, 1);
  give(501, 1);
  // The plain thing is complete at its maximum of 10. The evolving one is past that at 19 but is
  // complete only at 20, the limit of its second evolution.
  raise(500, 10);
  raise(501, 19);
  EXPECT_TRUE(GameHelper::isMaxLevelTrue(plain));
  EXPECT_TRUE(GameHelper::isEvolution(evolving));
  EXPECT_FALSE(GameHelper::isMaxLevelTrue(evolving));
  raise(501, 20);
  EXPECT_TRUE(GameHelper::isMaxLevelTrue(evolving));
}

// What one price record lets the player have, with 100 coins, 10 diamonds and 5 fragments.
TEST_F(ProgressionTest, WhatCanBeHadWithoutMoney) {
  // Coins and diamonds are alternatives, so one that suffices is enough: 101 coins are too many,
  // but 10 diamonds will do. A price in money rules out the coins beside it, yet not the
  // fragments. A record without a price is free, and both -1 and 0 stand for no fragment.
  const struct {
    const char* price;
    bool canHave;
  } kCases[] = {
      {"priceInCoin='100' buyInFragmentId='-1'", true},
      {"priceInCoin='101' buyInFragmentId='-1'", false},
      {"priceInDiamond='10' buyInFragmentId='0'", true},
      {"priceInCoin='101' priceInDiamond='10' buyInFragmentId='-1'", true},
      {"priceInMoney='6' buyInFragmentId='-1'", false},
      {"priceInMoney='6' priceInCoin='1' buyInFragmentId='-1'", false},
      {"priceInMoney='6' buyInFragmentId='51' priceInFragment='5'", true},
      {"buyInFragmentId='51' priceInFragment='6'", false},
      {"buyInFragmentId='-1'", true},
      {"buyInFragmentId='0'", true},
  };
  std::string rows;
  for (const auto& one : kCases)
    rows += fmt::format("<PayConfigItem id='{}' {}/>", &one - kCases + 1, one.price);
  // The ids start at 1 and follow the order of the cases, so the loop below can work out the id of
  // a record from its position.
  content.write("data/pay_config.xml", "<ArrayOfPayConfigItem>" + rows + "</ArrayOfPayConfigItem>");
  PayConfigManager::instance->Initialize();
  give(2, 100);
  give(1, 10);
  give(51, 5);
  for (const auto& one : kCases) {
    int id = int(&one - kCases + 1);
    EXPECT_EQ(GameHelper::isUnlockDontPay(Upgradable(500, id)), one.canHave) << one.price;
    // The same record is now asked for as an upgrade price, because the level is the record's id.
    // Record 10 is free, but level 10 is the maximum and leaves nothing to upgrade, hence the id <
    // 10.
    raise(501, id);
    EXPECT_EQ(GameHelper::isUpgradeDontPay(Upgradable(501)), one.canHave && id < 10) << one.price;
  }
  EXPECT_FALSE(GameHelper::isUnlockDontPay(Upgradable(500, 99))) << "there is no such price";
  EXPECT_FALSE(GameHelper::isUpgradeDontPay(Upgradable(501))) << "it has its highest level";
  give(500, 1);
  // Record 1 was affordable above while 500 was not owned; owning it is what makes the answer
  // false.
  EXPECT_FALSE(GameHelper::isUnlockDontPay(Upgradable(500, 1))) << "the player owns it";
}

TEST_F(ProgressionTest, ListsAndStatesOfAManager) {
  content.write(
      "data/pay_config.xml",
      R"(<ArrayOfPayConfigItem><PayConfigItem id="1" buyInFragmentId="51" priceInFragment="5"/></ArrayOfPayConfigItem>)");
  PayConfigManager::instance->Initialize();
  Things manager;
  // The three stand for the three states: 500 is not owned, 501 can still rise and 502 is owned at
  // its maximum. All share the price of 5 fragments of item 51.
  for (int id : {500, 501, 502}) manager.things.push_back(std::make_shared<Upgradable>(id, 1));
  give(501, 1);
  give(502, 1);
  raise(502, 10);
  EXPECT_THAT(ids(GameHelper::getListAvailableUnlock(manager)), ElementsAre(500));
  EXPECT_THAT(ids(GameHelper::getListAvailableIsGet(manager)), ElementsAre(501, 502));
  EXPECT_THAT(ids(GameHelper::getListAvailableUpgrade(manager)), ElementsAre(501));
  // The test hands out no fragments, so the list depends on the kind of fragment in the price and
  // not on how many the player has.
  EXPECT_THAT(ids(GameHelper::getListDataUnlockPayByFragment(manager, 51)), ElementsAre(500));
  EXPECT_THAT(ids(GameHelper::getListDataUnlockPayByFragment(manager, 52)), IsEmpty());

  // No current thing and an id the manager does not know both count as something to unlock. A
  // thing at its maximum gives Other, since nothing is left to buy.
  const std::pair<int, DealReason> kStates[] = {
      {-1, DealReason::Unlock},
      {501, DealReason::Upgrade},
      {502, DealReason::Other},
      {999, DealReason::Unlock}};
  for (auto [current, state] : kStates) {
    manager.current = current;
    EXPECT_EQ(GameHelper::getDataCurrentPayState(manager), state) << current;
  }
  // With several places the state is Unlock when both are empty. One thing at its maximum beside
  // an empty place gives Other, and one that can still rise makes it Upgrade, even in second
  // place.
  EXPECT_EQ(GameHelper::getDataCurrentsPayState(manager), DealReason::Unlock);
  manager.currents = {502, -1};
  EXPECT_EQ(GameHelper::getDataCurrentsPayState(manager), DealReason::Other);
  manager.currents = {502, 501};
  EXPECT_EQ(GameHelper::getDataCurrentsPayState(manager), DealReason::Upgrade);
  EXPECT_THAT(ids(GameHelper::getDataCurrents(manager)), ElementsAre(502, 501));
}

}  // namespace
