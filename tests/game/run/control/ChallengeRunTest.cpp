/*
 * Checks what a challenge pays: gifts for each defeated boss, points for progress, and metres for
 * the road. The first fixture drives a LevelModelManager directly within the flow of the menus,
 * while the second moves a hero frame by frame and reads the distance from DynamicData.
 */
#include "game/run/control/ChallengeRun.h"

#include "core/data/GameDataManager.h"
#include "core/saved/Saved.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/roads/GroundManager.h"
#include "tests/game/hero/HeroTest.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/events/gifts/BossSystem.h"
#include "ui/hud/run/GameRunBossUI.h"

namespace {

using Rewards = std::map<int, int>;
using testing::ElementsAre;
using testing::IsEmpty;

struct ChallengeRunTest : FlowTest {
  ChallengeRunTest() { level = Object::create("level").add<LevelModelManager>(); }
  static Rewards promisedBy(int boss) {
    Rewards rewards;
    // Adds up, since two items may share an id and an assignment would lose the first.
    for (const auto& item : BossSystem::instance->getRewardItem(boss)) rewards[item->itemId] += item->Count();
    return rewards;
  }
  Ref<LevelModelManager> level;
};

TEST_F(ChallengeRunTest, EachBossOfTheChallengeLeavesItsGifts) {
  int coins = count(ItemID::Coin);
  level->levelID = 12;
  level->OnBossDefeated();
  // Level 12 is no challenge, so its boss leaves nothing. The same call in level 502 does.
  EXPECT_THAT(*GameRunBossUI::s_bossCount, IsEmpty());
  level->levelID = 502;
  for (GameModel way : {GameModel::射击模式, GameModel::冒险模式}) {  // from the activities, and from the map
    GameDataManager::SetGameMode(way);
    level->OnBossDefeated();
  }
  Rewards first = promisedBy(0), second = promisedBy(1);
  EXPECT_THAT(*GameRunBossUI::s_bossCount, ElementsAre(first, second));
  // This has to come after the comparison above: operator[] inserts a zero for a boss without
  // coins, and the maps would then differ.
  EXPECT_EQ(count(ItemID::Coin), coins + first[ItemID::Coin] + second[ItemID::Coin]);
}

TEST_F(ChallengeRunTest, OnlyChallengesCountPoints) {
  for (auto [mode, points] :
       {std::pair(GameModel::冒险模式, 0), {GameModel::竞技场模式, 200}, {GameModel::射击模式, 200}}) {
    // Each mode counts from nothing. Points carried over would make 400 in the last one.
    DynamicData::Clear();
    GameDataManager::SetGameMode(mode);
    level->SetEnemyProgress(1);
    level->SetEnemyProgress(4);
    EXPECT_EQ(DynamicData::RunScore, points);
    EXPECT_EQ(GameDataManager::getValf(G_DataType::Score_Game), points) << "for the contest";
  }
}

struct WayOfChallengeTest : HeroTest {
  void enterRoad(int road) {
    GroundManager::instance->roadIndex = road;
    goTo(0);
  }
  void goTo(float end) {
    hero.object().setPosition({0, 0, end});
    step();
  }
  void walk(int start, int end) {
    // Takes one frame for each metre, in either direction. The start itself is not visited: from
    // 10 to 2 the hero stands at 9 first and at 2 last.
    for (int place = start; place != end;) goTo(float(place += place < end ? 1 : -1));
  }
};

TEST_F(WayOfChallengeTest, MetresCountOnceOnEachRoad) {
  for (const char* introduction : {"knows_arena_run", "knows_boss_run"})
    Saved<bool>{introduction, Store::Scrambled} = true;
  for (GameModel mode : {GameModel::竞技场模式, GameModel::射击模式}) {
    GameDataManager::SetGameMode(mode);
    // Puts the hero at the beginning and lets a frame pass before Clear, so that the jump back
    // from the last mode cannot enter the sum.
    enterRoad(1);
    DynamicData::Clear();
    for (int road : {1, 2, 3}) {
      enterRoad(road);
      // He walks 10 + 8 + 8 = 26 metres, but only the 10 new ones count. After the third road the
      // sum is 30.
      walk(0, 10), walk(10, 2), walk(2, 10);
      EXPECT_NEAR(DynamicData::RunDistance, 10 * road, 0.01f) << "mode " << int(mode);
    }
  }
}

}  // namespace
