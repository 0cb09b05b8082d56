/*
 * Shows a won level and tries the prizes offered on its result screen. The fixture writes a table
 * of two prizes before the screen opens and keeps the helper found there; the tests then change
 * the table or the player's items and count which offers are still active. A changed table is
 * reloaded first and refreshed on the screen second.
 */
#include "ui/hud/results/ModelLevelResultHelper.h"

#include "tests/ui/hud/HudTest.h"
#include "ui/events/wheel/UIBigWheelManager.h"
#include "ui/hud/results/UIGameResult.h"

namespace {

struct ModelLevelResultHelperTest : HudTest {
  ModelLevelResultHelperTest() {
    Resources::load<Template>("Managers/Draws")->copy();
    prizes(2);
    GameDataManager::SetGameMode(GameModel::冒险模式);
    GameOverMessage result;
    result.Full_Message = ModelLevelManager::instance->getModelLevelMessage(4);
    UIGameResult::Show(result, true);
    offers = widget("UIGameResult/Prizes")->get<ModelLevelResultHelper>();
  }
  // So many of five coins each, for three red envelopes.
  void prizes(int count) {
    std::string rows;
    for (int id = 1; id <= count; ++id)
      rows += fmt::format("<RedPaperItem ID='{}' rewardID='2' rewardNumber='5' goal='3'/>", id);
    content.write("data/redpaperAttrs.xml", "<ArrayOfRedPaperItem>" + rows + "</ArrayOfRedPaperItem>");
    FileUtil::ReloadConfig("redpaperAttrs");
  }
  int shown() const {
    return int(std::ranges::count_if(
        offers->m_listItem, [](const auto& view) { return view.m_objectItem->isActiveSelf(); }));
  }

  Ref<ModelLevelResultHelper> offers;
};

TEST_F(ModelLevelResultHelperTest, ThreeAreOfferedAndOthersWhenThereAreMore) {
  // Five prizes fill the three places and leave others to swap in, so the refresh button is there;
  // with exactly three it is hidden.
  for (auto [count, most, hasOthers] : {std::tuple(2, 2, false), {3, 3, false}, {5, 3, true}}) {
    prizes(count);
    offers->onClickRefresh();
    EXPECT_EQ(shown(), most);
    EXPECT_EQ(offers->btnRefresh->object().isActiveSelf(), hasOthers);
  }
}

TEST_F(ModelLevelResultHelperTest, AFighterWhoHasComeIsNoPrizeAnyMore) {
  content.write(
      "data/redpaperAttrs.xml",
      "<ArrayOfRedPaperItem><RedPaperItem ID='1' rewardID='102'/><RedPaperItem ID='2' rewardID='2'/>"
      "</ArrayOfRedPaperItem>");
  FileUtil::ReloadConfig("redpaperAttrs");
  offers->onClickRefresh();
  EXPECT_EQ(shown(), 2);
  ItemManager::instance->AddItem(102, 1);
  // No refresh is asked for here: the offer of 102 has to go as soon as the item is owned.
  EXPECT_EQ(shown(), 1);
}

TEST_F(ModelLevelResultHelperTest, RedEnvelopesPayForAPrizeAndWhoLacksThemPlaysForIt) {
  int coins = count(ItemID::Coin);
  // A prize costs its goal of 3, so 4 - 3 leaves 1. That is too few for the second click, which
  // opens the wheel and hands it the 5 coins instead of paying them.
  GameDataManager::setVal(G_DataType::红包, 4);
  offers->onClickWheels1();
  EXPECT_EQ(count(ItemID::Coin), coins + 5);
  EXPECT_EQ(GameDataManager::getVali(G_DataType::红包), 1);
  EXPECT_FALSE(widget("UIBigWheelMainPanel"));
  offers->onClickWheels1();
  step(2);
  EXPECT_EQ(count(ItemID::Coin), coins + 5);
  EXPECT_TRUE(widget("UIBigWheelMainPanel"));
  EXPECT_EQ(UIBigWheelManager::instance->RewardNums, 5);
}

}  // namespace
