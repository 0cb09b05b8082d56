#include "game/run/control/ChallengeRun.h"

#include "game/run/control/LevelModelManager.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/hud/run/GameRunBossUI.h"

namespace {

using Rewards = std::map<int, int>;
using testing::ElementsAre;
using testing::IsEmpty;

struct ChallengeRunTest : FlowTest {
  ChallengeRunTest() {
    content.write("data/BossAttr.xml", R"(<ArrayOfBossConfig><BossConfig index="0" rewards="2_30"/>
      <BossConfig index="1" rewards="2_50#1_4"/></ArrayOfBossConfig>)");
    FileUtil::ReloadConfig("BossAttr");
    level = Object::create("level").add<LevelModelManager>();
  }
  Ref<LevelModelManager> level;
};

TEST_F(ChallengeRunTest, EachBossOfTheChallengeLeavesItsGifts) {
  int coins = count(ItemID::Coin), diamonds = count(ItemID::Diamond);
  GameDataManager::SetGameMode(GameModel::冒险模式);
  level->OnBossDefeated();
  EXPECT_THAT(*GameRunBossUI::s_bossCount, IsEmpty());
  GameDataManager::SetGameMode(GameModel::射击模式);
  level->OnBossDefeated();
  level->OnBossDefeated();
  EXPECT_THAT(*GameRunBossUI::s_bossCount, ElementsAre(Rewards{{2, 30}}, Rewards{{1, 4}, {2, 50}}));
  EXPECT_EQ(count(ItemID::Coin), coins + 80);
  EXPECT_EQ(count(ItemID::Diamond), diamonds + 4);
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
