/*
 * Plays the moment after the hero has fallen: he goes on for free, for a video, as a VIP or for
 * diamonds, buys what the panel offers, or gives up. die() opens the panel and waits until it
 * takes input, "lost" counts how often he gave up, and noting->revivals how often he went on. Most
 * tests call train() before die(), because a hero on level 1 is led through his first upgrade and
 * cannot leave with back. The first revival is free, so tests about later ones use it up with a
 * confirm.
 */
#include "ui/hud/offers/PushUI.h"

#include "core/models/GameModelHelper.h"
#include "engine/device/DeviceQuestion.h"
#include "engine/ui/Button.h"
#include "tests/ui/hud/HudTest.h"
#include "ui/audio/MusicManager.h"
#include "ui/figures/UIModelHelper.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/hud/results/UIGameResultFailure.h"
#include "ui/shell/remote/IptvManager.h"
#include "ui/shop/pay/PayFlow.h"

namespace {

using PushType = PushManager::PushType;
using testing::IsEmpty;

constexpr const char* kContinue = "PushPanel/Plate/Continue";
constexpr const char* kPrice = "PushPanel/Plate/Continue/m_objectPay/m_labelPay";
constexpr const char* kBuy = "PushPanel/Plate/Offer/objBuyButton/Button";
constexpr const char* kCover = "PushPanel/Plate/Cover";

struct PushUITest : HudTest {
  void die() {
    // The callback runs when he gives up. The 0.6 seconds get past the first moments, in which the
    // panel ignores confirm.
    PushUI::Show(Callback<>([this] { ++lost; }));
    stepFor(0.6f);
  }
  static void setLevel(int item, int level) { ItemManager::instance->UpgradeItemTo(item, level); }
  // From now on no beginner is led through the panel.
  static void train() { setLevel(ItemID::Role1, 2); }

  static std::string focus() { return IptvManager::Instance->focused()->object().name(); }

  int lost = 0;
};

TEST_F(PushUITest, TheFirstTimeIsFreeThenHePaysOrGivesUp) {
  train();
  die();
  EXPECT_EQ(text(kContinue), "继续！");
  EXPECT_TRUE(widget("PushPanel/Plate/Continue/tv"));
  EXPECT_FALSE(widget(kPrice));
  press(kConfirm);
  EXPECT_EQ(noting->revivals, 1);
  EXPECT_FALSE(widget("PushPanel"));

  // Counted after the free revival, so that the difference below is the price of the second one
  // alone.
  int diamonds = count(ItemID::Diamond);
  die();
  EXPECT_FALSE(widget("PushPanel/Plate/Continue/tv"));
  EXPECT_FALSE(widget(kPrice)) << "he can watch a video instead";
  PushUI::instance->OnClickVideo();
  // The question of the device stands in for the video; it needs these frames to appear before its
  // answer can be clicked.
  step(2);
  DeviceQuestion::top()->find("Panel/Plate/Choices/播放失败")->get<Button>()->click();
  stepFor(1);
  EXPECT_EQ(noting->revivals, 1);
  // A video that fails revives nobody, but it uses up the chance: the price of 5 diamonds takes
  // the place of the video.
  EXPECT_EQ(text(kPrice), "X5") << "it did not play";
  tap(kContinue);
  EXPECT_EQ(noting->revivals, 2);
  EXPECT_EQ(count(ItemID::Diamond), diamonds - 5);

  die();
  press(kBack);
  EXPECT_FALSE(widget("PushPanel"));
  EXPECT_EQ(lost, 1);
  // The panel is gone, so a second back must not report the defeat again.
  press(kBack);
  EXPECT_EQ(lost, 1);
  EXPECT_EQ(noting->revivals, 2);
}

TEST_F(PushUITest, ItSaysHowTheLevelWasLost) {
  constexpr int kAgainstTime = 7, kWithSomebody = 8;  // levels
  // Without health the lantern is the reason, even on the level against time. The kind of level
  // decides the title just where he has health left.
  constexpr struct {
    int level, health;
    const char* title;
  } kLosses[] = {
      {4, 0, "灯笼灭了"},
      {kAgainstTime, 500, "时间到了"},
      {kAgainstTime, 0, "灯笼灭了"},
      {kWithSomebody, 500, "没护住他"}};
  train();
  for (const auto& loss : kLosses) {
    ModelLevelManager::instance->CurLevelID = loss.level;
    GameDataManager::setVal(G_DataType::Health, loss.health);
    die();
    EXPECT_EQ(text("PushPanel/Plate/title"), loss.title) << loss.level;
    PushUI::Hide(false);
  }
}

TEST_F(PushUITest, AVipNeedsNoVideoOnceADay) {
  train();
  die();
  press(kConfirm);
  die();
  EXPECT_TRUE(widget("PushPanel/Plate/videoButton"));
  // The panel is already open when he becomes a VIP, and its text must change without a further
  // frame.
  ItemManager::instance->AddItem(ItemID::VIP, 1);
  EXPECT_EQ(text(kContinue), "VIP 继续！");
  tap(kContinue);
  EXPECT_EQ(noting->revivals, 2);
  // The VIP has used his turn without a video on the fall before, so the button for the video is
  // back.
  die();
  EXPECT_TRUE(widget("PushPanel/Plate/videoButton"));
}

TEST_F(PushUITest, ABeginnerIsLedToHisFirstUpgrade) {
  die();
  EXPECT_EQ(PushUI::instance->getType(), PushType::Role);
  EXPECT_TRUE(widget(kCover));
  EXPECT_EQ(text("PushPanel/Plate/objBuyButton/Button"), "升 级");
  // While the cover leads him, back does nothing; confirm buys the upgrade from level 1 to 2.
  press(kBack);
  EXPECT_TRUE(widget("PushPanel")) << "he is meant to stay";
  press(kConfirm);
  EXPECT_EQ(ItemManager::instance->GetItem(ItemID::Role1)->Level(), 2);
  EXPECT_TRUE(widget(kCover)) << "now it shows him how to go on";
  // A pause between two confirms, so that the second one counts as a new press and revives him.
  stepFor(0.5f);
  press(kConfirm);
  EXPECT_EQ(noting->revivals, 1);
}

TEST_F(PushUITest, WhoStillStrikesBuysNothing) {
  GameRunUI::Show();
  press(kConfirm);
  // Shown directly and not by die(), because the wait in there would skip the moments that are
  // tested: confirms meant for the fight arrive while the panel opens.
  PushUI::Show({});
  int coins = count(ItemID::Coin);
  for (int i = 0; i < 3; ++i) press(kConfirm);
  EXPECT_EQ(count(ItemID::Coin), coins);
  EXPECT_EQ(noting->revivals, 0);
  EXPECT_TRUE(widget("PushPanel"));
}

TEST_F(PushUITest, TwoQuickTapsBuyOneThing) {
  train();
  ItemManager::instance->AddItem(ItemID::Coin, 9000);
  server("GeneralControl", "1");
  server("isReviveShow", "0");
  die();
  // Both currencies together, as the offered thing may cost either of them.
  auto purse = [] { return std::pair(count(ItemID::Coin), count(ItemID::Diamond)); };
  auto before = purse();
  tap(kBuy);
  auto after = purse();
  EXPECT_NE(after, before);
  // Taps the point on the screen and not the widget, since after the purchase another offer may
  // lie there. Half a second later the same button sells again.
  tap(placeOf(kBuy));
  EXPECT_EQ(purse(), after) << "the next weapon has come under his finger";
  stepFor(0.5f);
  tap(kBuy);
  EXPECT_NE(purse(), after);
}

TEST_F(PushUITest, ABeginnerWhoCannotPayCanLeave) {
  // With an empty purse the upgrade fails, and the callback below keeps the shop from answering.
  // The panel must then let go of him: no cover, the focus on the free way on, and back works
  // again.
  ItemManager::instance->UseItem(ItemID::Coin, count(ItemID::Coin));
  GameHelper::SetOpenShopCallback(Callback<ItemID::Id>([](ItemID::Id) {}));
  die();
  press(kConfirm);
  EXPECT_FALSE(widget(kCover));
  EXPECT_EQ(focus(), "Continue") << "it costs nothing";
  press(kBack);
  EXPECT_EQ(lost, 1);
}

TEST_F(PushUITest, WhoDidNotPayIsNotAskedAgain) {
  train();
  die();
  press(kConfirm);
  // Both currencies are emptied, so the purchase fails whatever it costs.
  for (int currency : {ItemID::Coin, ItemID::Diamond})
    ItemManager::instance->UseItem(currency, count(currency));
  GameHelper::SetOpenShopCallback(Callback<ItemID::Id>([](ItemID::Id) {}));
  server("GeneralControl", "1");
  server("isReviveShow", "0");
  for (bool hasVideo : {true, false}) {
    *PushUI::canPlayVideo = hasVideo;
    die();
    press(kKeyRight);
    EXPECT_EQ(focus(), "Button");
    press(kConfirm);
    // After the failed purchase the focus leaves the buy button, so a repeated confirm does not
    // ask for money again. It goes to the video if one can be played, otherwise to Close.
    EXPECT_EQ(focus(), hasVideo ? "videoButton" : "Close");
    PushUI::Hide(false);
  }
}

TEST_F(PushUITest, TheOfferIsWhatHelpsNext) {
  // Opens the panel, reads what it offers and closes it, so that each call gets a new choice.
  auto offered = [this] {
    die();
    PushType type = PushUI::instance->getType();
    PushUI::Hide(false);
    return type;
  };
  train();
  EXPECT_EQ(offered(), PushType::Equipment) << "his weapon has not evolved";
  // Level 6 is one past the highest level before the first evolution, so the weapon no longer
  // comes first. The choice among the rest varies, hence ten rounds.
  setLevel(850, 6);
  for (int i = 0; i < 10; ++i)
    EXPECT_THAT(offered(), testing::AnyOf(PushType::Pet, PushType::Wing, PushType::Skin))
        << "he has none of them";

  // The list must be compared number by number: a search in the text would find a 4 within 14.
  server("push_resurrect_levelID", "3,14");
  EXPECT_NE(offered(), PushType::Package);
  server("push_resurrect_levelID", "3,4,12");
  die();
  EXPECT_EQ(PushUI::instance->getType(), PushType::Package);
  EXPECT_TRUE(widget("PushPanel/Plate/Offer/m_objectGift"));
  EXPECT_FALSE(widget("PushPanel/Plate/Offer/Thing"));
  const std::string buy = "PushPanel/Plate/Offer/m_buttonPackage";
  EXPECT_EQ(text(buy), "购买礼包");
  tap(buy);
  payBy("支付");
  EXPECT_EQ(text(buy), "已拥有");
}

TEST_F(PushUITest, AWeaponOnItsHighestLevelEvolvesOnce) {
  const std::string price = std::string(kBuy) + "/m_objectPay/m_labelPay";
  train();
  // Level 5 is the last before the weapon evolves, so the next purchase is the evolution itself,
  // at 590 coins.
  setLevel(850, 5);
  ItemManager::instance->AddItem(ItemID::Coin, 2000);
  server("GeneralControl", "1");
  server("isReviveShow", "0");
  *GameModelHelper::m_Progress = 1;
  // The figure in the panel comes from these models; they get a few frames before the panel asks
  // for one.
  Resources::load<Template>("Managers/Models")->copy();
  step(5);
  die();
  EXPECT_EQ(text(price), "X590");
  EXPECT_TRUE(PushUI::instance->m_model->getModel()->findTagged("Weapon2")->isActive()) << "as it will be";
  int coins = count(ItemID::Coin);
  tap(kBuy);
  EXPECT_EQ(count(ItemID::Coin), coins - 590);
  EXPECT_EQ(text(price), "X2000") << "the next one";
}

TEST_F(PushUITest, ADefeatOffersSomethingElse) {
  train();
  die();
  ASSERT_EQ(PushUI::instance->getType(), PushType::Equipment);
  PushUI::Hide(false);
  // The choice varies, so ten rounds are tried. The result must avoid what the panel before it
  // offered, and must not change the type that this panel remembers.
  for (int i = 0; i < 10; ++i) {
    UIGameResultFailure::Show(false, {});
    EXPECT_NE(UIGameResultFailure::s_instance->getType(), PushType::Equipment);
    EXPECT_EQ(PushUI::instance->getType(), PushType::Equipment);
  }
  stepFor(0.5f);
  press(kBack);
  EXPECT_FALSE(widget("UIGameResultFailure"));
  EXPECT_TRUE(facade().isChanging()) << "back to the menu";
}

TEST_F(PushUITest, TheSoundOfADefeatIsHeardToItsEnd) {
  Object::create("Music").add<MusicManager>();
  step();
  train();
  UIGameResultFailure::Show(false, {});
  // Stops 0.2 seconds before the end of the clip, when it must still be playing; anything that the
  // figure in the offer starts may not cut it off.
  stepFor(MusicManager::getAudioClip("defaultResult", 0)->length() - 0.2f);
  EXPECT_TRUE(MusicManager::isPlayingUI()) << "although the offer shows a figure";
}

}  // namespace
