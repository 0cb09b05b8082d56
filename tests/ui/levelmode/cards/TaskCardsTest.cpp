/*
 * Fills in the progress of the current task card, takes its reward and follows the order of the
 * cards, then checks how privileges are read and paid. Progress is saved before the panel is
 * shown, so the panel opens with the counts that a test chose.
 */
#include "tests/ui/flow/FlowTest.h"
#include "ui/levelmode/cards/PrivilegeManage.h"
#include "ui/levelmode/cards/TaskCardsUI.h"

namespace {

using testing::Contains;
using testing::HasSubstr;

struct TaskCardsTest : FlowTest {
  TaskCardsManager& cards = *TaskCardsManager::intance;

  // Sets the first tasks in the order given; tasks beyond the list keep their counts.
  void reach(std::initializer_list<int> counts) {
    auto progress = cards.getCompleteTaskCardsProgressList();
    for (std::size_t i = 0; i < counts.size(); ++i) progress[i].itemNumber = counts.begin()[i];
    cards.saveCopmleteTaskCardsProgressList(progress);
    TaskCardsUI::Show();
  }
};

TEST_F(TaskCardsTest, ACardPaysWhenAllItsTasksAreDone) {
  const std::string button = "TaskCardsUI/Plate/m_buttonGetReward";
  // The second task wants 5, so 4 keeps the whole card from paying although the others are done.
  reach({300, 4, 1});
  EXPECT_FALSE(widget(button)) << "one is missing";
  EXPECT_EQ(cards.getCurrentTaskCardsWithID(ItemID::Coin).itemNumber, 300);
  EXPECT_EQ(
      cards.getCompleteTaskCardsWithItemID(ItemID::Diamond, cards.getCompleteTaskCardsProgressList()), 1);
  // No task asks for this item, so it cannot count as done.
  EXPECT_FALSE(cards.getCompleteTaskCardsWithItemID(100));
  reach({300, 5, 1});
  int coins = count(ItemID::Coin);
  tap(button);
  step();
  EXPECT_EQ(count(ItemID::Coin), coins + 100);
  EXPECT_FALSE(widget("TaskCardsUI"));
  EXPECT_EQ(cards.m_curTask, 1);
  // The next card starts from zero, without the 300 of the last one.
  EXPECT_EQ(cards.getCompleteTaskCardsProgressList()[0].itemNumber, 0);
}

TEST_F(TaskCardsTest, AfterTheLastCardComesTheFirstOne) {
  // The order runs over four places but there are three cards, so place 3 gives card 3 % 3 = 0.
  for (int next : {1, 2, 3, 0}) {
    cards.AddTaskID();
    EXPECT_EQ(cards.m_curTask, next);
    EXPECT_EQ(cards.getTaskCards(next)->ID, next % 3) << "an order without a card counts as the first one";
  }
}

TEST_F(TaskCardsTest, APrivilegeHasToAddUpAndIsPaidWithTheRun) {
  PrivilegeItem good, bad;
  good.infostring = "1_10_50_30_20#2_5_50_70_80", bad.infostring = "1_10_100";
  // Empties the log, so that the next check sees the good text alone.
  logged();
  good.parse();
  EXPECT_TRUE(logged().empty());
  bad.parse();
  EXPECT_THAT(logged(), Contains(HasSubstr("_金币奖励物品概率和为 == 0——————请修正")));

  PrivilegeManage::instance->setPrivilegeAward({.coinNumber = 100, .diamondNumber = 5, .collectNumber = 2});
  PrivilegeManage::instance->UsePrivilege();
  EXPECT_EQ(GameDataManager::getVali(G_DataType::Coin_Collection), 100);
  EXPECT_EQ(GameDataManager::getVali(G_DataType::Diamond_Collectdion), 5);
  EXPECT_EQ(GameDataManager::getVali(G_DataType::Collect_Item), 2);
}

}  // namespace
