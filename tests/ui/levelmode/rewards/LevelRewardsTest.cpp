/*
 * Checks what the level mode gives a player: gifts at certain levels, gifts within a level,
 * rewards for stars, and the extra reward for VIPs on the page after a level. Several tests buy a
 * VIP level while that page is open or just before, with the phone's answer coming late, and
 * compare the coins before and after. Tables are replaced by writing the XML file and then
 * reloading it. The coins are counted right before the step under test, so that earlier gifts do
 * not blur the result.
 */
#include "core/tables/FileUtil.h"
#include "engine/storage/Files.h"
#include "engine/ui/Button.h"
#include "services/payment/PaymentManager.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/levelmode/levels/ModelLevelCompleteManager.h"
#include "ui/levelmode/rewards/LevelGiftManager.h"
#include "ui/levelmode/rewards/ModelLevelRewardButton.h"
#include "ui/levelmode/rewards/UIGameResultReward.h"
#include "ui/menu/levels/ModelLevelMapShowPanel.h"
#include "ui/shell/widgets/RewardItemUI.h"
#include "ui/shop/vip/VIPManager.h"
#include "ui/shop/vip/VIPPurchaseUI.h"

namespace {

struct LevelRewardsTest : FlowTest {
  // Builds the message that a finished level would send, with the stars chosen by the test and the
  // rest taken from the level's own row.
  static GameOverMessage result(int level, int stars) {
    GameOverMessage message;
    message.starNumber = stars;
    message.Full_Message = ModelLevelManager::instance->getModelLevelMessage(level);
    message.Star_Reward = message.Full_Message->getStarReward();
    return message;
  }
};

TEST_F(LevelRewardsTest, AGiftIsClaimedOnceAtItsLevel) {
  const ModelLevelRewardManage& rewards = *ModelLevelRewardManage::instance;
  // The search goes forward to the nearest gift: level 4 finds the one at 6, and so does 6 itself.
  // After the last gift it finds none.
  EXPECT_EQ(rewards.getRewardByLevel(4)->LevelID, 6);
  EXPECT_EQ(rewards.getRewardByLevel(6)->LevelID, 6);
  EXPECT_FALSE(rewards.getRewardByLevel(13));

  // Inactive until its fields are filled, as activation may already use them.
  Object& panel = Object::createInactive("panel", *UIManager::instance->UIRoot);
  auto& button = panel.add<ModelLevelRewardButton>();
  button.m_objectButton = panel;
  button.m_textButton = Object::create("text", panel).add<Text>();
  button.m_stringGet = "claimed", button.m_stringGetNot = "claim";
  button.m_listReward = {Object::create("cell", panel).add<RewardItemUI>()};
  button.m_FOffset = 50;
  panel.setActive(true);

  int coins = count(ItemID::Coin);
  button.init(rewards.getRewardByLevel(4), 4);
  button.OnClickGet();
  EXPECT_EQ(count(ItemID::Coin), coins) << "he is not there yet";
  EXPECT_EQ(button.m_textButton->text(), "claim");
  EXPECT_LT(button.m_textButton->colour().r, 1);
  // The panel was given one cell. The gift has more than one item, so init made a second,
  // m_FOffset to the right of the first.
  EXPECT_EQ(button.m_listReward.at(1)->object().localPosition().x, 50);
  button.init(rewards.getRewardByLevel(4), 6);
  EXPECT_EQ(button.m_textButton->colour().r, 1);
  // The second click must bring nothing: the gift is 500 coins, and 500 is all that is added.
  for (int i = 0; i < 2; ++i) button.OnClickGet();
  EXPECT_EQ(count(ItemID::Coin), coins + 500);
  EXPECT_EQ(button.m_textButton->text(), "claimed");
}

TEST_F(LevelRewardsTest, AGiftOfThreeThingsStandsInARow) {
  Files::write(
      PathConfig::getFilePath(ConfigType::XML, "ModelLevelRewardAttrs"),
      R"(<ArrayOfModelLevelReward><ModelLevelReward LevelID="3" RewardItem="2_300#1_5#100_1"/></ArrayOfModelLevelReward>)");
  // The table is already in memory, so the new file counts only after a reload.
  FileUtil::ReloadConfig("ModelLevelRewardAttrs");
  ModelLevelMapShowPanel::Show(0, 0, 0, 3, {});
  step();
  const auto& cells = ModelLevelMapShowPanel::instance->m_reward->m_listReward;
  ASSERT_EQ(cells.size(), 3u);
  EXPECT_EQ(cells[2]->object().position().y, cells[0]->object().position().y);
}

TEST_F(LevelRewardsTest, GiftsWithinALevelStandInTheirOrder) {
  EXPECT_EQ(LevelGiftManager::getRewardItems(1)->size(), 2u);
  // Positions start at 1. For a level with two gifts, 0 and 3 are both outside and give null, as
  // does a level without gifts.
  EXPECT_EQ(LevelGiftManager::getRewardItem(1, 2)->rewardItemId, ItemID::Diamond);
  for (int missing : {0, 3}) EXPECT_FALSE(LevelGiftManager::getRewardItem(1, missing));
  EXPECT_FALSE(LevelGiftManager::getRewardItems(4));
}

TEST_F(LevelRewardsTest, ThePageOfRewardsMarksStarsAndGivesAVIPWhatHeClaims) {
  auto drops = ItemManager::Items{ItemManager::instance->CloneItem(ItemID::Coin, 7)};
  UIGameResultReward::Show(result(4, 2), drops, {}, 3, 8);
  stepFor(3);
  EXPECT_EQ(text("UIGameResultReward/Plate/Drops/Items/Reward/m_labNum"), "X7");
  EXPECT_TRUE(widget("UIGameResultReward/Plate/Row2/Received"));
  EXPECT_FALSE(widget("UIGameResultReward/Plate/Row3/Received"));
  // This player is no VIP, so confirm closes the page instead of opening a payment.
  press(kConfirm);
  EXPECT_FALSE(widget("UIGameResultReward")) << "the first press asks for no money";

  ItemManager::instance->AddItem(ItemID::VIP, 1);
  UIGameResultReward::Show(result(4, 2), drops, {}, 3, 8);
  // Counted after the page is shown, so the difference is just what the claim brings.
  int coins = count(ItemID::Coin);
  press(kConfirm);
  EXPECT_EQ(count(ItemID::Coin), coins + result(4, 2).Full_Message->getVIPRewardByVIPLevel(1).at(0)->Count());
  press(kBack);
  EXPECT_FALSE(widget("UIGameResultReward"));
}

// An update may bring a bonus on rewards. What stars bring comes without it.
TEST_F(LevelRewardsTest, ThePageOfRewardsShowsWhatTheStarsHaveBrought) {
  Files::write(PathConfig::getFilePath(ConfigType::XML, "additionCfg"),
               R"(<ArrayOfAdditionItem><AdditionItem id="1" rewardAdd="100%"/></ArrayOfAdditionItem>)");
  FileUtil::ReloadConfig("additionCfg");
  ItemManager::instance->AddItem(ItemID::VIP, 1);
  int coins = count(ItemID::Coin);
  ModelLevelCompleteManager::grantStars(result(4, 1));
  UIGameResultReward::Show(result(4, 1), {}, {}, 3, 8);
  // Compares the shown number with the coins that really came, not with a fixed one. A bonus
  // applied on one side but not on the other would show here.
  EXPECT_EQ(text("UIGameResultReward/Plate/Row1/Items/Reward/m_labNum"),
            fmt::format("X{}", count(ItemID::Coin) - coins));
}

TEST_F(LevelRewardsTest, WhoeverBecomesAVIPOnThePageOfRewardsClaimsThemAndDoesNotPayAgain) {
  UIGameResultReward::Show(result(4, 2), {}, {}, 3, 8);
  step();
  ItemManager::instance->AddItem(ItemID::VIP, 1);  // he had paid before, and the phone says so now
  int coins = count(ItemID::Coin);
  // The page was opened for a player without VIP. The tap has to look at his present level, or it
  // would ask him to pay for what he has.
  tap("UIGameResultReward/Plate/m_buttonVIP");
  step(2);
  EXPECT_FALSE(widget(PaymentQuestion::Name));
  EXPECT_FALSE(DeviceQuestion::top());
  EXPECT_EQ(count(ItemID::Coin), coins + result(4, 2).Full_Message->getVIPRewardByVIPLevel(1).at(0)->Count());
}

TEST_F(LevelRewardsTest, ALevelOfVIPThatIsBoughtThereBringsItsRewardOnce) {
  const char* kVIP = "UIGameResultReward/Plate/m_buttonVIP";
  UIGameResultReward::Show(result(4, 2), {}, {}, 3, 8);
  step();
  int coins = count(ItemID::Coin);
  widget(kVIP)->get<Button>()->click();
  agreeToPay();
  // The game gives up waiting while the phone's question is still open, so the payment can be
  // confirmed later.
  PaymentManager::instance->StopWaiting();
  widget(kVIP)->get<Button>()->click();  // he has to wait
  choose("支付");
  EXPECT_EQ(count(ItemID::VIP), 1);
  // The purchase made here has already brought its 70 coins, so this click goes on to sell the
  // next level. Claiming again would make it 140.
  widget(kVIP)->get<Button>()->click();
  EXPECT_TRUE(widget(PaymentQuestion::Name)) << "the next level is for sale";
  EXPECT_EQ(count(ItemID::Coin), coins + 70);
}

TEST_F(LevelRewardsTest, ALevelOfVIPThatIsBoughtElsewhereLeavesItsRewardToBeClaimed) {
  VIPPurchaseUI::Show("青铜VIP");
  // Bought on another panel, the level comes without the page's reward. The page must therefore
  // let the player claim it once the phone has answered.
  VIPPurchaseUI::instance->OnClickPurchaseVIPButton();
  agreeToPay();
  PaymentManager::instance->StopWaiting();
  UIGameResultReward::Show(result(4, 2), {}, {}, 3, 8);
  int coins = count(ItemID::Coin);
  Button& vip = *widget("UIGameResultReward/Plate/m_buttonVIP")->get<Button>();
  vip.click();  // the phone has not answered yet
  choose("支付");
  vip.click();
  EXPECT_EQ(count(ItemID::Coin), coins + 70);
}

}  // namespace
