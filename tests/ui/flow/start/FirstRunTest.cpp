#include "ui/flow/start/FirstRun.h"

#include "core/events/GameEventDispatcher.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/gear/skills/SkillManager.h"

namespace {

struct FirstRunTest : FlowTest {  // the managers have started, and so have their gifts
  static int skill(int id) { return count(SkillManager::instance->getSkillAttrsBySkillID(id)->itemID); }

  using Owned = std::map<int, int>;  // how many of each item
  static inline std::vector<Owned> savedAfterEachGift;
  static Owned owned() {
    Owned all;
    for (const auto& item : ItemManager::instance->getItems())
      if (item->Count() > 0) all[item->itemId] = item->Count();
    return all;
  }
  static void own(Owned wanted) {
    for (const auto& item : ItemManager::instance->getItems())
      if (int missing = wanted[item->itemId] - item->Count())
        ItemManager::instance->AddItem(item->itemId, missing);
  }
  // As if the game had been killed before the last gift.
  static void interrupt() { ItemManager::instance->AddItem(ItemID::Role1, -count(ItemID::Role1)); }
};

TEST_F(FirstRunTest, NewPlayersGetARoleWithWeaponSkillsAndMoney) {
  EXPECT_EQ(count(ItemID::Role1), 1);
  EXPECT_EQ(count(ItemID::Coin), 1000);
  EXPECT_EQ(count(ItemID::Diamond), 20);
  EXPECT_EQ(count(850), 1);
  EXPECT_EQ(count(851), 0);
  EXPECT_EQ(count(853), 1) << "each role's first weapon";
  for (int id : {0, 3, 6, 9, 10, 12, 13}) EXPECT_EQ(skill(id), 1) << id;
  EXPECT_THAT(logged(), testing::IsEmpty());
}

// The game may be killed after each of the gifts. What was saved until then is all that the next start knows.
TEST_F(FirstRunTest, WhoWasInterruptedGetsTheRest) {
  const Owned all = owned();
  own({});
  savedAfterEachGift.clear();
  static constexpr auto save = [](const ItemCountChangeEvent&) { savedAfterEachGift.push_back(owned()); };
  GameEventDispatcher::addListener<ItemCountChangeEvent>(+save);
  FirstRun::grant("");
  EXPECT_EQ(owned(), all);
  std::vector<Owned> saved = savedAfterEachGift;
  EXPECT_GT(saved.size(), 10u);
  for (const Owned& some : saved) {
    own(some);
    FirstRun::grant("");
    EXPECT_EQ(owned(), all) << "killed after " << some.size() << " gifts";
  }

  ItemManager::instance->AddItem(ItemID::Coin, -400);
  FirstRun::grant("");
  EXPECT_EQ(count(ItemID::Coin), 600) << "what was spent is gone";
}

TEST_F(FirstRunTest, AMissingSkillIsSkipped) {
  interrupt();
  FirstRun::grant("999_many_6_");
  EXPECT_EQ(logged().size(), 2u);
  EXPECT_EQ(count(ItemID::Role1), 1);
}

}  // namespace
