/*
 * Writes values into the cells of a global data store and reads them back as numbers, text,
 * sub-cells and item ids. A cell keeps its integer, its float and its text apart, so the getters
 * may disagree after a write of another type. Writes to some cells have effects: health raises an
 * event, and a distance may raise the record. The store is filled once by Initialize and acts
 * again only after the engine is cleared, which the season test does for each day.
 */
#include "core/data/GameDataManager.h"

#include "core/events/CoreEvents.h"
#include "core/events/GameEventDispatcher.h"
#include "core/items/ItemManager.h"
#include "core/saved/PlayerUtils.h"
#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/base/Dates.h"
#include "engine/play/PlayScript.h"
#include "tests/support/EngineTest.h"

namespace {

using Cell = G_DataType;
using Data = GameDataManager;

struct GameDataManagerTest : EngineTest {
  GameDataManagerTest() {
    Data::Initialize();
    // The listener is added after Initialize, so events from filling the store are not counted.
    GameEventDispatcher::addListener<G_HealthEvent>(+[] { Journal::note("health"); });
  }
  std::size_t events() { return Journal::take().size(); }
};

TEST_F(GameDataManagerTest, KeepsNumbersAndTextSideBySide) {
  Data::setVal(Cell::Health, 7);
  Data::setVal(Cell::Health, 5.9f);
  EXPECT_EQ(Data::getVali(Cell::Health), 7);
  // The write of 5.9 leaves the integer at 7. parseVali reads the text instead and cuts it to 5.
  EXPECT_EQ(Data::parseVali(Cell::Health), 5);
  EXPECT_EQ(Data::parseValstr(Cell::Health), "5.9");
  Data::setVal(Cell::Health, "12");
  EXPECT_EQ(Data::parseVali(Cell::Health), 12);
  EXPECT_EQ(Data::getValf(Cell::Health), 5.9f);
  Data::setVal(Cell::Health, "many");
  // Text that is no number is read as -1, and a number too large for an int stops at the largest
  // one.
  EXPECT_EQ(Data::parseVali(Cell::Health), -1);
  EXPECT_EQ(Data::parseValf(Cell::Health), -1);
  Data::setVal(Cell::Health, 1e20f);
  EXPECT_EQ(Data::parseVali(Cell::Health), 2147483647);
  EXPECT_EQ(events(), 5u);
}

TEST_F(GameDataManagerTest, WritesASubCellAndTheCellItself) {
  Data::setVal(Cell::Health, 2, 7);
  // Writing sub-cell 2 makes the list grow to three entries and sets the cell too, yet raises a
  // single event.
  EXPECT_EQ(Data::getData(Cell::Health).list.size(), 3u);
  EXPECT_EQ(Data::getSubVali(Cell::Health, 2), 7);
  EXPECT_EQ(Data::getVali(Cell::Health), 7);
  EXPECT_EQ(events(), 1u);
  Data::addVal(PickUpType::金币, 1, 3);
  Data::addVal(PickUpType::金币, 1, 3);
  // A sub-index of -1 adds to the cell alone: the sub-cell stays at 3 + 3 = 6 while the cell
  // reaches 10. Reading a sub-cell past the end gives 0.
  Data::addVal(PickUpType::金币, -1, 4);
  EXPECT_EQ(Data::getSubVali(PickUpType::金币, 1), 6);
  EXPECT_EQ(Data::getSubVali(PickUpType::金币, 5), 0);
  EXPECT_EQ(Data::getVali(Cell::Coin_Collection), 10);
  // 10 more than the largest int would overflow, so the sum stops at the limit.
  Data::addVal(Cell::Coin_Collection, 2147483647);
  EXPECT_EQ(Data::getVali(Cell::Coin_Collection), 2147483647);
}

TEST_F(GameDataManagerTest, KeepsTheBestRun) {
  Data::setVal(Cell::Distance_Game, 120);
  Data::setVal(Cell::Distance_Game, 50);
  EXPECT_EQ(Data::getVali(Cell::Distance_Highest), 120);
  // The record follows the new sum, 50 + 80 = 130, not the amount added.
  Data::addVal(Cell::Distance_Game, 80);
  EXPECT_EQ(Data::getVali(Cell::Distance_Highest), 130);
  // Records are kept by type, so a float distance raises the float record and leaves the integer
  // one at 130.
  Data::setVal(Cell::Distance_Game, 200.5f);
  EXPECT_EQ(Data::getVali(Cell::Distance_Highest), 130);
  EXPECT_EQ(Data::getValf(Cell::Distance_Highest), 200.5f);
}

TEST_F(GameDataManagerTest, BeginsARun) {
  // It is static because the listener is a plain function and cannot capture a local.
  static int startedLevel;
  GameEventDispatcher::addListener<G_StartGameEvent>(+[](const G_StartGameEvent& event) {
    startedLevel = event.curLevelId;
  });
  Object::create("items").add<ItemManager>();
  Data::setVal(Cell::Kill_NPC, 0, 9);
  Data::setVal(Cell::Tmp_Data3, 9);
  Data::setVal(Cell::Health, 9);
  Data::addCostItem(ItemID::Shield, 2);
  Data::addCostItem(ItemID::Shield, 3);
  EXPECT_EQ(Data::getCostItems().at(ItemID::Shield)->Count(), 5);

  Data::ResetInGame();
  // Without a chosen level the event carries -9999, and the run does not count as level mode.
  EXPECT_EQ(startedLevel, -9999);
  EXPECT_FALSE(Data::HasEnterLevelMode());
  EXPECT_TRUE(Data::CurrentGaming());
  // A new run clears its counters and temporary cells, while health is kept.
  EXPECT_EQ(Data::getSubVali(Cell::Kill_NPC, 0) + Data::getVali(Cell::Tmp_Data3), 0);
  EXPECT_EQ(Data::getVali(Cell::Health), 9);
  EXPECT_TRUE(Data::getCostItems().empty());

  Data::setVal(Cell::Game_Level, 3);
  Data::ResetInGame();
  EXPECT_EQ(startedLevel, 3);
  EXPECT_TRUE(Data::HasEnterLevelMode());
  EXPECT_EQ(PlayerUtils::GetInt("last_game_level__", 0), 3);

  Data::Initialize();  // only the first call acts
  EXPECT_EQ(Data::getVali(Cell::Game_Level), 3);
}

TEST_F(GameDataManagerTest, TellsNumbersFromItemIds) {
  struct Row {
    Cell cell;
    int written;
    int (*index)();
    int index_;
    int (*id)();
    int id_;
  };
  const Row rows[] = {
      {Cell::Role_Id, 2, Data::getCurrentRoleIndex, 2, Data::getCurrentRoleId, 102},
      {Cell::Role_Id, 102, Data::getCurrentRoleIndex, 2, Data::getCurrentRoleId, 102},
      {Cell::Pet_ID, 0, Data::getCurrentPetIndex, 0, Data::getCurrentPetId, 31},
      {Cell::Pet_ID, 33, Data::getCurrentPetIndex, 2, Data::getCurrentPetId, 33},
      {Cell::Rider_ID, -1, Data::getCurrentRiderIndex, -1, Data::getCurrentRiderId, -1},
      {Cell::Rider_ID, 930, Data::getCurrentRiderIndex, 0, Data::getCurrentRiderId, 930},
      {Cell::Snow_Board_Index, 5, Data::getCurrentSnowboardIndex, 5, Data::getCurrentSnowboardId, 965},
  };
  // A cell may hold a number or an item id, and each getter gives its own form: role 2 and role
  // 102 are the same, and pet 0 is 31. A rider of -1 stays -1 in both.
  for (const Row& row : rows) {
    Data::setVal(row.cell, row.written);
    EXPECT_EQ(row.index(), row.index_) << row.written;
    EXPECT_EQ(row.id(), row.id_) << row.written;
  }
}

TEST(GameDataManagerActivityTest, FollowsTheSeason) {
  // The days stand on both sides of each border: the first activity runs from October 31 through
  // November 6, and the second has begun by December 19.
  const std::pair<Date, int> days[] = {
      {{2024, 10, 30}, 0}, {{2024, 10, 31}, 1}, {{2024, 11, 6}, 1},
      {{2024, 11, 7}, 0},  {{2024, 12, 18}, 0}, {{2024, 12, 19}, 2}};
  for (const auto& [date, activity] : days) {
    // The date must be set before Initialize, which picks the activity from it.
    Clock::setWallTicks(date.ticks());
    Data::Initialize();
    EXPECT_EQ(Data::getVali(Cell::Activity_ID), activity) << date.text();
    Engine::clear();
  }
  // The clock is global, so it is given back to real time for the tests that follow.
  Clock::followWallClock();
}

TEST_F(GameDataManagerTest, PlayScriptsReadAndWriteCells) {
  PlayScript("cells", R"(
    set cell Kill_NPC 3
    expect cell Kill_NPC = 3
    set cell 背包 2.5
    expect cell 背包 > 2
    set cell Dead_RoadName Bridge)")
      .run();
  EXPECT_EQ(Data::getValstr(Cell::Dead_RoadName), "Bridge");
  // An unknown cell name must stop a script instead of reading as some value.
  EXPECT_ANY_THROW(PlayScript("cells", "expect cell Nonsense = 3").run());
}

}  // namespace
