/*
 * Wins a level with chosen stars and follows what the result screen makes of it: falling stars,
 * marks on the rewards, drops, the video that adds to them, the card, the page of rewards and the
 * finger. Most tests show the same panel several times, so their checks also ask whether something
 * of the last victory was left behind. Animations and videos take time, hence the waits between an
 * action and its check.
 */
#include "ui/hud/results/UIGameResult.h"

#include "engine/ui/Image.h"
#include "services/ads/WAdsAPI.h"
#include "tests/services/ads/AdPhone.h"
#include "tests/ui/hud/HudTest.h"
#include "ui/levelmode/ModelLevelInterface.h"

namespace {

struct UIGameResultTest : HudTest {
  // Here best is the record from before this victory. The level is the one of message 4, whose own
  // table sets the star rewards.
  void win(int stars, int best) {
    GameOverMessage result;
    result.starNumber = stars;
    result.bestStarNum = best;
    result.Full_Message = ModelLevelManager::instance->getModelLevelMessage(4);
    result.Star_Reward = result.Full_Message->getStarReward();
    UIGameResult::Show(result, true);
  }
  // Adds up the active marks below the children of one group, so stars that have landed and
  // rewards already received are counted alike.
  static int seen(const std::string& group, const std::string& mark) {
    int found = 0;
    for (const Ref<Object>& one : widget("UIGameResult/Plate/" + group)->children())
      found += one->find(mark)->isActive();
    return found;
  }
};

TEST_F(UIGameResultTest, StarsFallOneByOneAndThenTheRewardsAreMarked) {
  GameRunUI::Show();
  GameDataManager::addVal(PickUpType::金币, 30);
  win(2, 3);
  EXPECT_FALSE(widget("GameRunPanel"));
  EXPECT_EQ(seen("Stars", "Star"), 0);
  // One star is down after 0.4 s and the second after 0.7 s. No reward is marked by then, because
  // the marks come after the stars.
  stepFor(0.4f);
  EXPECT_EQ(seen("Stars", "Star"), 1);
  stepFor(0.3f);
  EXPECT_EQ(seen("Stars", "Star"), 2);
  EXPECT_EQ(seen("Rewards", "Received"), 0);
  stepFor(1);
  EXPECT_EQ(seen("Stars", "Star"), 2);
  EXPECT_EQ(seen("Rewards", "Received"), 3) << "he had them all before";
  EXPECT_EQ(text("UIGameResult/Plate/Rewards/Row1/Items/Reward/m_labNum"), "X140");
  EXPECT_EQ(text("UIGameResult/Plate/Run/Coins"),
            toText(facade().GetPlayerSingleRoundCurrencyWithAdd(ItemID::Coin)));
  EXPECT_THAT(logged(), testing::IsEmpty());
  press(kConfirm);
  EXPECT_TRUE(facade().isChanging());
}

TEST_F(UIGameResultTest, WhoeverHasWonAllStarsIsOfferedAPackage) {
  // Going from 3 stars to 2 shows that the package of the first round is hidden again; the last 3
  // leaves one to tap below.
  for (int stars : {3, 2, 3}) {
    win(stars, 0);
    EXPECT_FALSE(widget("UIGameResult/Plate/m_objectPackage"));
    stepFor(3);
    EXPECT_EQ(bool(widget("UIGameResult/Plate/m_objectPackage")), stars == 3);
  }
  tap("UIGameResult/Plate/m_objectPackage");
  // Which package comes is left open, so just the start of its name is compared.
  std::string offer = UIManager::instance->nameOf(*UIManager::instance->GetTopPanel());
  EXPECT_TRUE(offer.starts_with("UIPackage")) << offer;
  press(kBack);
  EXPECT_TRUE(widget("UIGameResult"));
}

TEST_F(UIGameResultTest, DropsFallByTheirChance) {
  auto level = ModelLevelManager::instance->getModelLevelMessage(4);
  std::string before = std::exchange(level->dropItem, "20_2_100#3_1_0#1001_1_50");
  level->analyzeData();
  int magnets = count(ItemID::Magnet), shields = count(ItemID::Shield), heals = count(ItemID::HpRecover);
  for (int i = 0; i < 100; ++i) win(1, 0);
  // Each drop is an item, a number and a chance in percent. Two magnets at 100 make 200 in a
  // hundred victories, and shields at 0 never come. One heal at 50 makes about 50, and the bounds
  // of 31 to 69 leave room for luck.
  EXPECT_EQ(count(ItemID::Magnet), magnets + 200);
  EXPECT_EQ(count(ItemID::Shield), shields);
  int half = count(ItemID::HpRecover) - heals;
  EXPECT_TRUE(half > 30 && half < 70) << half;
}

TEST_F(UIGameResultTest, AllRewardsCanBeHadTwiceButNotThreeTimes) {
  const std::string kDouble = "UIGameResult/Plate/Double";
  auto button = [&] { return widget(kDouble)->get<Image>()->shown()->name; };
  auto ads = std::make_shared<AdPhone>();
  stepFor(2);  // a video is ready
  DeviceClass::install("com.games.qd.sdks.AdAPIV2", ads);
  win(1, 0);
  EXPECT_EQ(button(), "ButtonGreen");
  // Counted after the victory, so what it paid by itself is not in the differences below; they are
  // what the video adds.
  int coins = count(ItemID::Coin), diamonds = count(ItemID::Diamond);
  tap(kDouble);
  ads->tell("onPlaySuccess", ads->shown.at(0));
  step(2);
  EXPECT_EQ(count(ItemID::Coin), coins + 280);
  EXPECT_EQ(count(ItemID::Diamond), diamonds + 2);
  EXPECT_EQ(button(), "ButtonGrey");
  // The grey button still takes a tap and answers with a tip, which is the last text on the tip
  // panel.
  tap(kDouble);
  auto tips = UIManager::instance->AlertTipPanel->getAllBelow<Text>();
  EXPECT_EQ(tips.back()->text(), "不能重复领取奖励");
}

TEST_F(UIGameResultTest, WithoutVideosTheDoubleRewardIsGrey) {
  *WAdsAPI::closeAds = true;
  win(1, 0);
  EXPECT_EQ(widget("UIGameResult/Plate/Double")->get<Image>()->shown()->name, "ButtonGrey");
}

TEST_F(UIGameResultTest, NewStarsBringACardOnceAndEveryVictoryAPageOfRewards) {
  // Two stars only equal the record of two and bring no card; three beat it.
  win(2, 2);
  EXPECT_FALSE(widget("UIGameResult/Plate/Cards"));
  win(3, 2);
  tap("UIGameResult/Plate/Cards");
  EXPECT_TRUE(widget("CardUI"));
  UIManager::instance->HidePanel("CardUI");
  UIGameResult::instance->Refresh();  // as the cards do when they close
  EXPECT_FALSE(widget("UIGameResult/Plate/Cards"));
  server("levelRewardShowType", "3");
  win(3, 2);
  EXPECT_FALSE(widget("UIGameResult/Plate/Cards")) << "the server has closed them";

  GameDataManager::addVal(PickUpType::金币, 30);
  GameDataManager::addVal(PickUpType::钻石, 2);
  // Read before the role is upgraded. The page opened after the upgrade must still show this sum,
  // not one worked out again with the better role.
  int coins = count(ItemID::Coin), bonus = facade().GetPlayerSingleRoundCurrencyWithAdd(ItemID::Coin);
  win(3, 3);
  EXPECT_EQ(count(ItemID::Coin), coins + 100) << "2, 3, 3 and 3 stars are worth a gift";
  ItemManager::instance->UpgradeItemTo(ItemID::Role1, 5);  // more coins from now on
  tap("UIGameResult/Plate/Chest");
  stepFor(4);
  EXPECT_EQ(text("UIGameResultReward/Plate/Drops/Items/Reward/m_labNum"), fmt::format("X{}", bonus));
  EXPECT_EQ(text("UIGameResultReward/Plate/Drops/Items/Reward(Clone)/m_labNum"), "X2");
  EXPECT_EQ(text("UIGameResultReward/Plate/m_objectLuckyReward/Items/Reward/m_labNum"), "X100");
  press(kBack);
  EXPECT_FALSE(widget("UIGameResult/Plate/Chest")) << "a VIP would claim his reward again";
}

TEST_F(UIGameResultTest, AfterTheFirstLevelAFingerShowsTheWayOnce) {
  Ref<Object> button;
  ItemManager::instance->AddItem(ItemID::GameLevel, 1);
  win(1, 0);
  button = widget("UIGameResult/Plate/m_buttonMenu");
  // The place of the button while the finger points at it, 150 to the left of its home. The next
  // victory has to undo that shift, or it would stay or add up.
  float guided = button->localPosition().x;
  EXPECT_TRUE(widget("UIGameResult/Plate/m_buttonMenu/Finger"));
  win(1, 0);
  EXPECT_FLOAT_EQ(button->localPosition().x, guided + 150) << "back home";
  EXPECT_FALSE(widget("UIGameResult/Plate/m_buttonMenu/Finger"));
  Vec3 home = button->localPosition();
  ItemManager::instance->UpgradeItemTo(ItemID::Role1, 5);
  win(1, 0);
  EXPECT_EQ(button->localPosition(), home) << "nothing is left to upgrade";
}

}  // namespace
