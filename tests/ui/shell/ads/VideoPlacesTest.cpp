// A video from the press to its reward, at every place of the game that offers one.
#include "engine/base/Numbers.h"
#include "engine/base/Random.h"
#include "engine/base/Utf8.h"
#include "services/payment/PaymentManager.h"
#include "tests/services/ads/AdPhone.h"
#include "tests/ui/hud/HudTest.h"
#include "ui/events/gifts/UIOnline.h"
#include "ui/gear/panels/Pager.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/skills/SkillUI.h"
#include "ui/hud/offers/PushUI.h"
#include "ui/hud/offers/Revival.h"
#include "ui/hud/props/UIPropInfo.h"
#include "ui/hud/props/UIVideoProp.h"
#include "ui/hud/results/UIGameResult.h"
#include "ui/levelmode/gifts/OnlineManger.h"
#include "ui/levelmode/map/UIMapManager.h"
#include "ui/menu/UIMain.h"
#include "ui/pk/fight/PKGameRunPanel.h"
#include "ui/pk/fight/PKResultPanel.h"
#include "ui/pk/lobby/PKGameMainPanel.h"
#include "ui/pk/ranks/ChallengeManager.h"
#include "ui/shell/ads/Videos.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/remote/IptvManager.h"
#include "ui/shop/offers/PayTwiceInterfaceUI.h"
#include "ui/shop/packages/UIPackageVideo.h"
#include "ui/shop/store/StoreUI.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// A fight in which everything is allowed. It counts what the player gets there.
struct CinemaGame : NotingGame {
  bool CanUseSkill(const std::shared_ptr<SkillConfig>&, int) override { return true; }
  // Keeps the button for the test that turns the page meanwhile. The raised count is returned as a
  // bool, so it is true from the first call on.
  bool UseSkill(const std::shared_ptr<SkillConfig>&, int button) override {
    cast = button;
    return ++helps;
  }
  void UseProp(const UIPropInfo&) override { ++helps; }
  void ResumeGame() override {}
  void PreviewScenes_initRole(int, int, bool, int, bool) override {}
  void PreviewScenes_initRoleSkill(int, int, bool, int, bool) override {}
  void PreviewScenes_initWeapon(int, int, bool, bool) override {}
  void PreviewScenes_initPet(int, int) override {}
  void PreviewScenes_SetLoop(bool) override {}
  void PreviewScenes_playSkill() override {}
  void PreviewScenes_playWeapon() override {}
  float getIdleTimePlaying(const Ref<Object>&) override { return 0.5f; }
  bool isTouchPetAvilable(const Ref<Object>&) override { return false; }
  int helps = 0, cast = -1;
};

// The first death offers to go on for nothing. That offer is used up here and the panel shown
// again, so that the test meets the one with the video.
void openDeath() {
  PushUI::Show({});
  if (Revival::isFirst()) {  // he goes on for nothing
    PushUI::instance->OnClickContinue();
    PushUI::Show({});
  }
}

void openVictory() {
  GameOverMessage result;
  result.starNumber = result.bestStarNum = 1;
  result.Full_Message = ModelLevelManager::instance->getModelLevelMessage(4);
  result.Star_Reward = result.Full_Message->getStarReward();
  UIGameResult::Show(result, true);
}

// The mode is set first, then the result is laid over the running duel, in the order a real duel
// would bring them.
void openLostDuel() {
  GameDataManager::setVal(G_DataType::Game_Mode, int(GameModel::PK赛模式));
  PKGameRunPanel::Show();
  PKResultPanel::Show();
}

void openLobby() {
  ChallengeManager::IsRegistered = true;
  ChallengeManager::CurrentBoxNum = 1;
  PKGameMainPanel::Show(true, 3);
}

// One row of the table is one run of each VideoPlacesTest. The strings are widget paths; an empty
// pay means a plain gift, for which canPay() holds without looking for a button.
struct Place {
  const char* name;
  void (*open)();
  const char* video;      // its button
  const char* pay = "";   // what the player can pay for instead
  bool isForNow = false;  // it helps him only there
  bool isOnce = false;    // a second video brings nothing more
};
// The flags decide what is expected of a late or second video. Store has neither, so both count;
// Chest is there once, so a second adds nothing; Death helps only on the spot, so a gift after
// leaving is lost.
const Place kPlaces[] = {
    {"Death", openDeath, "PushPanel/Plate/videoButton", "PushPanel/Plate/Continue", true},
    {"Store", [] { StoreUI::Show(); }, "StorePanel/Plate/Packs/Pack"},
    {"Menu", [] { UIMain::Show(true, true, 0, true); }, "UIMain/m_objectVideo"},
    {"Money", [] { PaymentManager::instance->StartBuyItem(-1, ItemID::Diamond, 70, {}); },
     "PaymentQuestion/Plate/m_buttonVideo", "PaymentQuestion/Plate/m_buttonOK"},
    {"Preparation", [] { PayTwiceInterfaceUI::Show(PayPosCustom::翅膀界面); },
     "PayTwiceInterfaceUI/m_objectVideo"},
    {"Chest", [] { UIMapManager::instance->ShowMap(); }, "LevelMapUISnow/Gifts/OnlineChest", "", false, true},
    {"Help", [] { UIVideoProp::Show("?", Callback<>([] { WQUIInterface::instance->mInf->UseProp({}); })); },
     "UIVideoProp/Plate/m_buttonOK", "", true},
    {"Package", [] { UIPackageVideo::Show(PayPosCustom::None); }, "UIPackageVideo/Plate/m_buttonOK"},
    {"Victory", openVictory, "UIGameResult/Plate/Double", "", false, true},
    {"Skill", [] { SkillUI::Show(ItemID::Role1, {}, 1, PayPosCustom::游戏中界面); },
     "SkillUI/Info/m_objectVideo", "SkillUI/Info/m_objectUnlock/m_buttonUnlock", true},
    {"LostDuel", openLostDuel, "PKResultPanel/objIosVideoBtn"},
    {"Lobby", openLobby, "PKGameMainPanel/objIosVideoBtn"},
    {"Trial", openLobby, "PKGameMainPanel/Info/objIosOnTrialBtn", "PKGameMainPanel/Info/m_buttonUnlock",
     true},
};
void PrintTo(const Place& place, std::ostream* out) {
  *out << place.name;
}

// What the device tells after a press, and how long the test then steps before it looks at the
// wealth and the music.
struct Ending {
  const char* name;
  std::vector<const char*> events;
  int patience;  // seconds
  bool isRewarded = false;
};
// Only the row with onPlaySuccess is rewarded; a video that was merely started and closed is not.
// Without any event the game has to give up by itself within 125 steps of one second.
const Ending kEndings[] = {
    {"watched", {"onStartShow", "onPlaySuccess", "onClose"}, 1, true},
    {"left early", {"onStartShow", "onClose"}, 3},
    {"failed", {"onPlayFail"}, 1},
    {"never answered", {}, 125},
};

struct VideoPlacesTest : HudTest, testing::WithParamInterface<Place> {
  // The members below are initialised before this body runs, so the game handed over here already
  // exists. Both music callbacks write to the journal, which lets the tests check their order.
  VideoPlacesTest() {
    facade().SetUIInterface(cinema);
    ItemManager::instance->UpgradeItemTo(ItemID::Role1, 2);  // nobody leads him through the panels
    *GameHelper::s_callbackPauseMuisc = Callback<>([] { Journal::note("silence"); });
    *GameHelper::s_callbackUnPauseMusic = Callback<>([] { Journal::note("music"); });
  }

  void installVideos() {
    stepFor(2);  // some are ready
    DeviceClass::install("com.games.qd.sdks.AdAPIV2", ads);
  }

  // Brings the game to the same state before each press, since one test opens its place eight
  // times: two ways to press times four endings.
  void open() {
    UIManager::instance->HidePanels();
    step(2);
    cinema->isRunning = true;
    *PushUI::canPlayVideo = true;
    *SkillUI::skillID = 0;
    // The question starts the waiting time, so it has to come before the clock is moved. An hour
    // later the chest can be opened.
    OnlineManger::instance->isReady();  // now it is waiting
    Clock::setWallTicks(Date::now().plusSeconds(3600).ticks());
    GetParam().open();
    step(5, 0.2f);
    // Drops what opening has noted; the tests expect just the sounds of the press.
    Journal::take();
  }

  // Wanders with random keys until the focus is on the button, so no layout has to be known here.
  // The button is recognised by its address. After 400 presses without success the test fails.
  static void walkTo(const Object& button) {
    constexpr int kKeys[] = {kKeyLeft, kKeyUp, kKeyRight, kKeyDown};
    for (int i = 0; i < 400; ++i) {
      auto focused = IptvManager::Instance->focused();
      if (focused && &focused->object() == &button) return;
      // This function is static, so the key goes to the press of PanelTest and not to press(bool).
      press(kKeys[Random::range(0, 4)]);
    }
    FAIL() << "the remote control does not reach it";
  }

  // A finger taps the button directly. The remote control has to walk there first, and a failed
  // walk ends this function before anything is confirmed.
  void press(bool isRemote) {
    if (!isRemote) return tap(GetParam().video);
    PanelTest::press(kKeyLeft);  // brings the focus into sight
    ASSERT_NO_FATAL_FAILURE(walkTo(*widget(GetParam().video)));
    stepFor(0.5f);
    PanelTest::press(kConfirm);
  }
  using PanelTest::press;

  // What else there is instead of a video, if it is no plain gift.
  static bool canPay() { return !*GetParam().pay || widget(GetParam().pay); }

  // Whatever a video can bring.
  int wealth() const {
    // An open PrepareForMatchPanel counts as one, as it is what a video can bring in the lobby.
    int all = cinema->revivals + cinema->helps + bool(widget("PrepareForMatchPanel"));
    // Items come as id_count pairs: "1_20,2_500" adds 520. A piece without an underscore is
    // skipped.
    for (const std::string& item : split(ItemManager::instance->GetItemDataString(), ','))
      if (auto parts = split(item, '_'); parts.size() > 1) all += toInt(parts[1], 0);
    return all;
  }

  std::shared_ptr<CinemaGame> cinema = std::make_shared<CinemaGame>();
  std::shared_ptr<AdPhone> ads = std::make_shared<AdPhone>();
};

TEST_P(VideoPlacesTest, OnlyAWatchedVideoIsRewardedAndOnce) {
  installVideos();
  for (bool isRemote : {false, true})
    for (const Ending& ending : kEndings) {
      SCOPED_TRACE(fmt::format("{}, {}", ending.name, isRemote ? "remote control" : "finger"));
      open();
      ASSERT_TRUE(widget(GetParam().video));
      // Measured after opening, so that whatever opening itself grants is not taken for a reward.
      int before = wealth();
      std::size_t shown = ads->shown.size();
      press(isRemote);
      // One press asks the device for exactly one video, and the music stops at once, before any
      // answer.
      ASSERT_EQ(ads->shown.size(), shown + 1);
      EXPECT_THAT(Journal::take(), ElementsAre("silence"));
      for (const char* event : ending.events) ads->tell(event, ads->shown.back());
      step(ending.patience, 1);
      int after = wealth();
      EXPECT_EQ(after > before, ending.isRewarded);
      EXPECT_THAT(Journal::take(), ElementsAre("music"));
      // Whoever got nothing must still find the button to pay, where the place has one.
      EXPECT_TRUE(ending.isRewarded || canPay());
      // A late success for the same video. It must neither reward a second time nor pay for one
      // that was closed, failed or given up, and the music stays as it is.
      ads->tell("onPlaySuccess", ads->shown.back());
      step(4, 1);
      EXPECT_EQ(wealth(), after) << "the device has answered before";
      EXPECT_THAT(Journal::take(), IsEmpty());
    }
}

TEST_P(VideoPlacesTest, WhoHasGoneOnKeepsHisGift) {
  installVideos();
  open();
  int before = wealth();
  press(false);
  UIManager::instance->HidePanels();
  // Sets up both scenes anew, so the answer arrives when the panel that asked for the video no
  // longer exists.
  for (const char* scene : {"UI", "GAME"}) GameHelper::initPoor(scene, true);  // the other's panels are gone
  step(2);
  for (const char* event : {"onStartShow", "onPlaySuccess"}) ads->tell(event, ads->shown.back());
  step(2);
  // Items are kept wherever the player is, while help for the moment, such as going on after a
  // death, has nothing left to act on.
  EXPECT_EQ(wealth() > before, !GetParam().isForNow);
}

// The phone takes its time with the first one.
TEST_P(VideoPlacesTest, ASecondVideoBringsNothingThatIsThereOnce) {
  installVideos();
  open();
  press(false);
  step(4, 1);
  // After four seconds without an answer some places offer the button again; then two videos are
  // under way at once.
  if (widget(GetParam().video)) press(false);
  std::vector<int> wealths{wealth()};
  // Goes through a copy, so the loop stays valid even if an answer makes the list grow.
  for (const Json& video : std::vector(ads->shown)) {
    ads->tell("onPlaySuccess", video);
    step(2);
    wealths.push_back(wealth());
  }
  EXPECT_GT(wealths.at(1), wealths[0]);
  if (wealths.size() == 2) return;  // the button was gone
  // wealths holds the state before, after the first and after the second answer. The last step up
  // is due only at places with neither flag.
  EXPECT_EQ(wealths[2] > wealths[1], !GetParam().isForNow && !GetParam().isOnce);
}

TEST_P(VideoPlacesTest, WithoutANetworkNothingIsPromised) {
  platform.isNetworkReachable = [] { return false; };
  installVideos();
  open();
  int before = wealth();
  if (widget(GetParam().video)) tap(GetParam().video);
  step(3, 0.3f);
  EXPECT_THAT(ads->shown, IsEmpty());
  EXPECT_EQ(wealth(), before);
  // Either nothing was tried, or the music stopped and came back. A lone "silence" would leave the
  // game mute.
  EXPECT_THAT(Journal::take(), testing::AnyOf(IsEmpty(), ElementsAre("silence", "music")));
  EXPECT_TRUE(canPay());
}

TEST_P(VideoPlacesTest, WhoTriesTwiceToSeeAVideoPaysNothing) {
  platform.isNetworkReachable = [] { return false; };
  installVideos();
  // With enough to pay, a purchase made by mistake would go through and show in the wealth.
  ItemManager::instance->AddItem(ItemID::Coin, 9000);
  ItemManager::instance->AddItem(ItemID::Diamond, 900);
  open();
  if (!widget(GetParam().video)) return;
  int before = wealth();
  // The place is kept from before the first tap. If that tap swaps the button for one that costs
  // something, the second lands on it, as a hasty finger would.
  Vec2 place = placeOf(GetParam().video);
  for (int i = 0; i < 2; ++i) tap(place);
  EXPECT_EQ(wealth(), before);
}

// A fixture of its own, so that its test runs for the Skill row alone and not for the whole table.
struct SkillVideoTest : VideoPlacesTest {};

TEST_P(SkillVideoTest, ThePlayerMayLookAtAnotherSkillMeanwhile) {
  installVideos();
  open();
  Pager& skills = *widget("SkillUI")->get<Pager>();
  // Pages count from 1 and buttons from 0. The page is read before turning, since the reward
  // belongs to the skill for which the video was asked.
  int asked = skills.page() - 1;
  press(false);
  skills.Next();
  ads->tell("onPlaySuccess", ads->shown.back());
  step(2);
  EXPECT_EQ(cinema->cast, asked);
}

// The name is wrapped in a std::string so that the text is compared; two plain pointers would be
// compared by address.
INSTANTIATE_TEST_SUITE_P(Place, SkillVideoTest,
                         testing::Values(*std::ranges::find(kPlaces, std::string("Skill"), &Place::name)));
// The name becomes part of the test's name, so it must be unique in the table and made of letters
// and digits.
INSTANTIATE_TEST_SUITE_P(Places, VideoPlacesTest, testing::ValuesIn(kPlaces), [](const auto& place) {
  return std::string(place.param.name);
});

}  // namespace
