/*
 * Takes the player's items from the loaded table through adding, using and upgrading to a restart.
 * The fixture writes a small table, opens the preferences and makes the manager, while two
 * listeners write each announced change to the Journal, so tests can compare counts with
 * announcements. startAgain() clears the engine and starts over on the same folders, which shows
 * what was really saved and how an updated table is received.
 */
#include "core/items/ItemManager.h"

#include "core/events/GameEventDispatcher.h"
#include "engine/Engine.h"
#include "engine/play/PlayScript.h"
#include "engine/storage/Files.h"
#include "engine/storage/Preferences.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/DataFolder.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;

struct ItemManagerTest : EngineTest {
  ContentFolder content;
  DataFolder player;

  ItemManagerTest() {
    content.write("data/items.xml", R"(<ArrayOfItem>
      <Item><itemId>2</itemId><name>金币</name><price>3</price></Item>
      <Item><itemId>1</itemId><description>shines</description></Item>
      <Item><itemId>2</itemId><name>again</name></Item>
      <Item><itemId>31</itemId><tag>pet</tag></Item>
    </ArrayOfItem>)");
    start();
    // Takes away what loading has written, so that tests see only their own lines.
    logged();
  }

  void start() {
    Preferences::open();
    Object::create("items").add<ItemManager>();
    GameEventDispatcher::addListener<ItemCountChangeEvent>(&noteCount);
    GameEventDispatcher::addListener<ItemUpgradeEvent>(&noteUpgrade);
  }
  void startAgain() {
    step();
    Engine::clear();
    start();
  }

  // The sign is always written: a use of 30 coins reads "2 -30 used", one without a log entry ends
  // in "silently".
  static void noteCount(const ItemCountChangeEvent& event) {
    Journal::note(fmt::format("{} {:+}{}{}", event.itemId, event.nums, event.isConsume ? " used" : "",
                              event.needSendLog ? "" : " silently"));
  }
  static void noteUpgrade(const ItemUpgradeEvent& event) {
    Journal::note(fmt::format("{} up", event.itemId));
  }

  ItemManager& items() { return *ItemManager::instance; }
  int count(int id) { return items().GetItem(id)->Count(); }
};

TEST_F(ItemManagerTest, KeepsTheFirstOfTwoRowsWithOneId) {
  EXPECT_EQ(items().getItems().size(), 3u);
  EXPECT_EQ(items().GetItem(2)->name, "金币");
  EXPECT_EQ(items().GetItem(1)->descriptionText, "shines");
  EXPECT_EQ(items().getItemsByTag(TagString::Pet).size(), 1u);
  EXPECT_TRUE(items().getItemsByTag(TagString::Role).empty());
  EXPECT_EQ(count(1), 0);
  // An item that was not yet owned has count 0 but level 1.
  EXPECT_EQ(items().GetItem(1)->Level(), 1);
}

TEST_F(ItemManagerTest, ChangesAreAnnouncedAndSurvive) {
  items().AddItem(ItemID::Coin, 100);
  EXPECT_TRUE(items().UseItem(ItemID::Coin, 30));
  // Only 70 are left, so nothing is taken and nothing is announced.
  EXPECT_FALSE(items().UseItem(ItemID::Coin, 80));
  EXPECT_TRUE(items().UseItemWithoutLog(ItemID::Coin, 1));
  items().UpgradeItemTo(ItemID::Pet1, 3);
  // Upgrading to the level already reached is announced again.
  items().UpgradeItemTo(ItemID::Pet1, 3);
  EXPECT_THAT(Journal::take(), ElementsAre("2 +100", "2 -30 used", "2 -1 used silently", "31 up", "31 up"));

  startAgain();
  EXPECT_EQ(count(ItemID::Coin), 69);
  EXPECT_EQ(items().GetItem(ItemID::Pet1)->Level(), 3);
  // Id, count and level of what is owned: 100 - 30 - 1 = 69. The pet has level 3 but count 0 and
  // is left out.
  EXPECT_EQ(items().GetItemDataString(), "2_69_1,");
  // Already 69 + 2147483647 is more than an int holds, so the count has to stop at the largest
  // one.
  for (int num : {2147483647, 2147483647}) items().AddItem(ItemID::Coin, num);
  EXPECT_EQ(count(ItemID::Coin), 2147483647);
}

TEST_F(ItemManagerTest, UsingTheSmallestNumberTakesNothing) {
  // Using a negative number adds: 0 + 2147483648 is one more than an int holds, and even turning
  // the sign of this number would overflow.
  EXPECT_TRUE(items().UseItem(ItemID::Coin, std::numeric_limits<int>::min()));
  EXPECT_EQ(count(ItemID::Coin), 2147483647);
}

TEST_F(ItemManagerTest, NoUpdateHidesWhatThePlayerOwns) {
  items().AddItem(ItemID::Coin, 100);
  // None of these holds a usable row: an empty list, a row with a wrong name and text that breaks
  // off. Each has to be logged, and the coins have to stay.
  for (const char* update : {"<ArrayOfItem/>", "<ArrayOfItem><Itm itemId='2'/></ArrayOfItem>", "<ArrayOf"}) {
    Files::write(PathConfig::getFilePath(ConfigType::XML, "items"), update);
    startAgain();
    EXPECT_EQ(count(ItemID::Coin), 100) << update;
    EXPECT_FALSE(logged().empty());
  }
}

TEST_F(ItemManagerTest, AnUpdateWithoutAnItemLeavesItToThePlayer) {
  items().AddItem(ItemID::Coin, 100);
  Files::write(PathConfig::getFilePath(ConfigType::XML, "items"),
               "<ArrayOfItem><Item itemId='1' name='new'/></ArrayOfItem>");
  startAgain();
  EXPECT_EQ(items().GetItem(1)->name, "new");
  EXPECT_TRUE(items().UseItem(ItemID::Coin, 30));
  EXPECT_EQ(count(ItemID::Coin), 70);
  EXPECT_EQ(items().GetItemDataString(), "2_70_1,") << "for the maker";
  // The list has only the rows of the update, while looking up by tag still counts pet 31 of the
  // table that the fixture wrote.
  EXPECT_EQ(items().getItems().size(), 1u);
  EXPECT_EQ(items().getItemsByTag(TagString::Pet).size(), 1u) << "as many figures are loaded";
}

TEST_F(ItemManagerTest, AnUpdateWithoutATagThatIsKnownLeavesTheItemItsKind) {
  // With no tag or an unknown one, item 31 stays a pet as in the first table, and with the new 32
  // that makes two.
  for (const char* tag : {"", "tag='beast'"}) {
    Files::write(
        PathConfig::getFilePath(ConfigType::XML, "items"),
        fmt::format("<ArrayOfItem><Item itemId='31' name='new' {}/><Item itemId='32' tag='pet'/>"
                    "</ArrayOfItem>",
                    tag));
    startAgain();
    EXPECT_EQ(items().GetItem(31)->name, "new");
    EXPECT_EQ(items().getItemsByTag(TagString::Pet).size(), 2u) << "as many figures are loaded";
  }
}

TEST_F(ItemManagerTest, AnnouncesChangesInsideOfChanges) {
  // Listeners are called in order of registration, so noteCount is moved behind the one that makes
  // the inner change. The diamond is therefore noted before the coins that caused it.
  GameEventDispatcher::removeListener<ItemCountChangeEvent>(&noteCount);
  GameEventDispatcher::addListener<ItemCountChangeEvent>(+[](const ItemCountChangeEvent& event) {
    // Without this condition the added diamond would be announced to this listener and add another
    // one, without end.
    if (event.itemId == ItemID::Coin) ItemManager::instance->AddItem(ItemID::Diamond, 1);
  });
  GameEventDispatcher::addListener<ItemCountChangeEvent>(&noteCount);
  items().AddItem(ItemID::Coin, 5);
  EXPECT_THAT(Journal::take(), ElementsAre("1 +1", "2 +5")) << "each listener hears of each change";
}

TEST_F(ItemManagerTest, NobodyOwnsAnUnknownItem) {
  items().AddItem(999, 5);
  EXPECT_THAT(logged(), ElementsAre("Don't have item with id :999"));
  // Using 0 or less would succeed for a known item whatever its count, so the id has to be checked
  // first.
  EXPECT_FALSE(items().UseItem(999, 0));
  EXPECT_FALSE(items().UseItem(999, -5));
  EXPECT_THAT(logged(), testing::Each("item of : 物品名称_and id is_999 cout str is null"));
  EXPECT_TRUE(Journal::take().empty());
}

TEST_F(ItemManagerTest, UsesAllOrNothing) {
  items().AddItem(ItemID::Coin, 10);
  items().AddItem(ItemID::Diamond, 10);
  auto coins = [&](int count) { return items().CloneItem(ItemID::Coin, count); };
  // Each 6 alone could be paid from 10 coins, but together they are 12. The sum has to be checked
  // before the diamond, which comes first, is taken.
  EXPECT_FALSE(items().UseItems({items().CloneItem(ItemID::Diamond, 1), coins(6), coins(6)}));
  EXPECT_EQ(count(ItemID::Diamond), 10);
  EXPECT_TRUE(items().UseItems({coins(6), coins(4)}));
  EXPECT_EQ(count(ItemID::Coin), 0);
}

TEST_F(ItemManagerTest, AClonedItemBelongsToNobody) {
  // With three arguments the second is the level; with two, as in coins() above, it is the count.
  auto reward = items().CloneItem(ItemID::Coin, 2, 5);
  EXPECT_EQ(reward->name, "金币");
  EXPECT_EQ(reward->Level(), 2);
  reward->setCount(50);
  EXPECT_EQ(count(ItemID::Coin), 0);
  EXPECT_TRUE(Journal::take().empty());
}

TEST_F(ItemManagerTest, ReadsListsOfItems) {
  std::vector<std::string> read;
  // "2_500" and "31_1_7" are read. "1" has no count, "x_1" no number as its id and "31_-2" a
  // negative count, which makes three lines in the log; the empty entry between two separators is
  // passed over silently.
  for (const auto& item : items().CloneItems("2_500#1#x_1#31_-2##31_1_7", '#'))
    read.push_back(fmt::format("{} {}", item->itemId, item->Count()));
  EXPECT_THAT(read, ElementsAre("2 500", "31 1"));
  EXPECT_EQ(logged().size(), 3) << "one line for each entry that is no item";
}

TEST_F(ItemManagerTest, PlayScriptsGiveAndCountItems) {
  // A script can name an item by its name or its number; Coin is 2.
  PlayScript("items", "give item Coin 500\n expect item 2 >= 500").run();
  EXPECT_EQ(count(ItemID::Coin), 500);
  EXPECT_ANY_THROW(PlayScript("items", "give item 999 1").run());
}

TEST_F(ItemManagerTest, NobodySpendsWhatIsBeingUsed) {
  items().AddItem(ItemID::Coin, 10);
  items().AddItem(ItemID::Diamond, 1);
  // While the coins are being taken, this listener tries to spend the diamond that the same call
  // still needs. It has to be refused, or UseItems would find the diamond gone halfway through.
  GameEventDispatcher::addListener<ItemCountChangeEvent>(+[](const ItemCountChangeEvent& event) {
    if (event.itemId == ItemID::Coin)
      Journal::note(ItemManager::instance->UseItem(ItemID::Diamond, 1) ? "bought" : "too poor");
  });
  // Drops the two announcements of AddItem above.
  Journal::take();
  EXPECT_TRUE(items().UseItems({items().CloneItem(ItemID::Coin, 10), items().CloneItem(ItemID::Diamond, 1)}));
  EXPECT_THAT(Journal::take(), ElementsAre("2 -10 used", "too poor", "1 -1 used"));
}

}  // namespace
