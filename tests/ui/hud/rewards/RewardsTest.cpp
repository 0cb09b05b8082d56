// Tasks, gifts and the ends of runs.
#include "engine/scene/Template.h"
#include "tests/ui/hud/HudTest.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/hud/cards/LevelOverRewardUI.h"
#include "ui/hud/results/GameOverUI.h"
#include "ui/hud/rewards/DropBoxController.h"
#include "ui/hud/rewards/LuckyMananger.h"
#include "ui/hud/rewards/RandomMissionManager.h"
#include "ui/hud/run/PauseUI.h"
#include "ui/levelmode/levels/ModelLevelCompleteManager.h"

namespace {

using RewardsTest = HudTest;

TEST_F(RewardsTest, TheFirstTaskGivesAPetAndTheOthersFollow) {
  auto& tasks = Object::create("Tasks").add<RandomMissionManager>();
  // The fraction is dropped before the 3000 of the first task are added: 120.7 becomes 120, and
  // the target 3120.
  GameDataManager::setVal(G_DataType::Distance_Game, 120.7f);
  tasks.Initialize();
  EXPECT_EQ(tasks.targetDistance, 3120);
  // A tenth short is not enough, while reaching the target exactly completes the task.
  tasks.UpdateDistance(3119.9f);
  EXPECT_FALSE(tasks.IsCompletedPipkin());
  tasks.UpdateDistance(3120);
  EXPECT_TRUE(tasks.IsCompletedPipkin());
  EXPECT_EQ(tasks.curMissionType, RandomMissionType::None);

  // Later tasks are drawn at random, so fifty are checked. Their targets lie 200 to 499 beyond the
  // starting 120, which gives 320 to 619.
  for (int i = 0; i < 50; ++i) {
    tasks.CompleteMission();
    tasks.GetRandomMission();
    EXPECT_GE(int(tasks.curMissionType), int(RandomMissionType::TresureBox));
    EXPECT_TRUE(tasks.targetDistance >= 320 && tasks.targetDistance < 620) << tasks.targetDistance;
  }
}

TEST_F(RewardsTest, LuckBringsOneGiftAfterTheOtherForAsLongAsHePlays) {
  LuckyMananger& gifts = *LuckyMananger::instance;
  int coins = count(ItemID::Coin), diamonds = count(ItemID::Diamond);
  // Seven is below the first gift. Fifteen more make 22, which passes it: its coins and diamond
  // are paid within the call, and the second gift becomes the current one.
  auto way = gifts.addLuck(7);
  EXPECT_TRUE(way.gifts.empty());
  way = gifts.addLuck(15);
  EXPECT_EQ(std::pair(way.from, way.to), std::pair(7, 22));
  EXPECT_EQ(count(ItemID::Coin), coins + 100);
  EXPECT_EQ(count(ItemID::Diamond), diamonds + 1);
  EXPECT_EQ(gifts.getCurLuckyReward(), gifts.getLuckyRewardByID(2));
  // Moves past the remaining gifts of the table until none is current.
  for (int gift = 2; gift < gifts.getCount(); ++gift) gifts.setNextLuckReward();
  EXPECT_FALSE(gifts.getCurLuckyReward());
  // Even with the table used up, a full measure of luck brings a gift. It starts from 2, which is
  // what the 22 left over when the first gift was given.
  way = gifts.addLuck(LuckyMananger::kFull);
  EXPECT_EQ(way.from, 2);
  EXPECT_EQ(way.gifts.at(0)->Count(), 100);
}

// A table of levels can have fighters among its gifts.
TEST_F(RewardsTest, FightersComeWithTheirSkills) {
  // Three places hand out items: the stars of a level, the level's own rewards and the page whose
  // button has to be tapped. Each gets a different fighter, so none is owned already when its turn
  // comes.
  const std::pair<int, std::function<void(const ItemManager::Items&)>> kWays[] = {
      {101,
       [](const auto& gifts) {
         ModelLevelCompleteManager::grantStars({.starNumber = 1, .Star_Reward = {gifts}});
       }},
      {102, [](const auto& gifts) { ModelLevelManager::instance->getRewardByItems(gifts); }},
      {104,
       [](const auto& gifts) {
         LevelOverRewardUI::Show(gifts, {});
         tap("LevelOverRewardUI/Plate/btnGet");
       }},
  };
  for (const auto& [role, give] : kWays) {
    give({ItemManager::instance->CloneItem(role, 1)});
    EXPECT_EQ(count(role), 1);
    // Owning the fighter is not enough; the first of his skills must be there as well.
    int first = RoleManager::instance->getRoleAttr(role)->skillInfoIds.front();
    EXPECT_TRUE(SkillManager::instance->getSkillAttrsBySkillID(first)->isGet()) << role;
  }
}

TEST_F(RewardsTest, TheServerSaysHowOftenABoxComes) {
  auto& boxes = Object::create("Boxes").add<DropBoxController>();
  boxes.box = Object::create("Box");
  boxes.TryDrop(2, false);
  EXPECT_TRUE(boxes.box->isActive()) << "the server has not allowed any";
  server("showDropBox", "1");
  // The list is read part by part. Here 10 is the rate for coins, x is no number and makes the
  // rate for props 0, and the absent third part leaves payRate at 30.
  server("dropBoxRate", "10_x");
  boxes.TryDrop(3, false);
  EXPECT_FALSE(boxes.box->isActive());
  EXPECT_EQ(boxes.curDropType, DropType::Prop);
  EXPECT_EQ(boxes.coinRate, 10);
  EXPECT_EQ(boxes.propRate, 0);
  EXPECT_EQ(boxes.payRate, 30);
}

TEST_F(RewardsTest, ATokenVanishesWhenItsFlashHasFaded) {
  Ref<Object> token = Resources::load<Template>("UI/FlyDaiBi")->copy();
  // The picture goes first and the flash stays on a little longer. After 1.1 s in all the whole
  // object is destroyed, which turns the Ref false.
  stepFor(0.6f);
  EXPECT_FALSE(token->find("daibi_sprite")->isActive());
  EXPECT_TRUE(token->find("flashlight")->isActive());
  stepFor(0.5f);
  EXPECT_FALSE(token);
}

TEST_F(RewardsTest, TheEndOfARunPaysItsCoinsOnce) {
  GameDataManager::setVal(G_DataType::Game_Mode, int(GameModel::射击模式));
  // What was picked up in the run is put in before the counts are taken, so it shows up in them
  // only when the run is paid out.
  GameDataManager::addVal(PickUpType::金币, 30);
  GameDataManager::addVal(PickUpType::钻石, 2);
  int coins = count(ItemID::Coin), diamonds = count(ItemID::Diamond);
  PauseUI::Show();
  // Giving up asks for confirmation first, and the end of the run follows the OK.
  PauseUI::instance->OnClickMenu();
  tap("UIUniversalView/Plate/m_buttonOK");
  EXPECT_TRUE(widget("GameOverPanel/Plate/m_shootUI")) << "whoever gives up hears what it was worth";
  EXPECT_FALSE(widget("GameOverPanel/Plate/m_runUI"));
  EXPECT_EQ(widget("GameOverPanel/Plate/m_shootUI/Row0/Got")->get<Image>()->sprite()->name, "Lock")
      << "he has beaten nobody";
  EXPECT_EQ(count(ItemID::Coin), coins + 30) << "he may switch the device off now";
  GameOverUI::instance->OnClickMenu();
  // A second click on the menu while the scene is already changing must not pay the run again.
  GameOverUI::instance->OnClickMenu();
  EXPECT_EQ(count(ItemID::Coin), coins + 30);
  EXPECT_EQ(count(ItemID::Diamond), diamonds + 2);
  EXPECT_TRUE(facade().isChanging());
}

}  // namespace
