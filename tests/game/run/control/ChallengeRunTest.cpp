#include "game/run/control/ChallengeRun.h"

#include "game/run/control/LevelModelManager.h"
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
    for (const auto& item : BossSystem::instance->getRewardItem(boss)) rewards[item->itemId] += item->Count();
    return rewards;
  }
  Ref<LevelModelManager> level;
};

TEST_F(ChallengeRunTest, EachBossOfTheChallengeLeavesItsGifts) {
  int coins = count(ItemID::Coin);
  level->levelID = 12;
  level->OnBossDefeated();
  EXPECT_THAT(*GameRunBossUI::s_bossCount, IsEmpty());
  level->levelID = 502;
  for (GameModel way : {GameModel::射击模式, GameModel::冒险模式}) {  // from the activities, and from the map
    GameDataManager::SetGameMode(way);
    level->OnBossDefeated();
  }
  Rewards first = promisedBy(0), second = promisedBy(1);
  EXPECT_THAT(*GameRunBossUI::s_bossCount, ElementsAre(first, second));
  EXPECT_EQ(count(ItemID::Coin), coins + first[ItemID::Coin] + second[ItemID::Coin]);
}

TEST_F(ChallengeRunTest, OnlyChallengesCountPoints) {
  for (auto [mode, points] :
       {std::pair(GameModel::冒险模式, 0), {GameModel::竞技场模式, 200}, {GameModel::射击模式, 200}}) {
    DynamicData::Clear();
    GameDataManager::SetGameMode(mode);
    level->SetEnemyProgress(1);
    level->SetEnemyProgress(4);
    EXPECT_EQ(DynamicData::RunScore, points);
  }
}

}  // namespace
