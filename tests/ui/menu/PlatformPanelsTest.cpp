// The small panels that join the menu with the device and its services.
#include "core/data/GameDataManager.h"
#include "engine/base/Console.h"
#include "engine/device/DeviceMessages.h"
#include "engine/render/Texture.h"
#include "engine/storage/Files.h"
#include "engine/storage/Json.h"
#include "services/payment/Charge.h"
#include "services/payment/PaymentSDK.h"
#include "tests/support/HttpServer.h"
#include "tests/support/Tips.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/flow/doors/ServicePanels.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/levelmode/map/UIMapManager.h"
#include "ui/menu/UIMain.h"
#include "ui/menu/platform/CUUserPanel.h"
#include "ui/menu/platform/ChannelButton.h"
#include "ui/menu/platform/GetUserInfoFromServer.h"
#include "ui/menu/platform/UIInputCode.h"
#include "ui/menu/platform/UINetworkLink.h"
#include "ui/menu/promotion/PromotionBtn.h"
#include "ui/menu/promotion/PromotionDetailUI.h"
#include "ui/menu/supply/Showcase.h"
#include "ui/shop/offers/PayTwiceInterfaceUI.h"
#include "ui/shop/packages/PackageManager.h"
#include "ui/shop/vip/VIPManager.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

// Takes the requests for a scene preview and does nothing, so that menu panels which show a role,
// a weapon or a pet can open with no scene behind them.
struct MenuStage : FakeGame {
  void PreviewScenes_initRole(int, int, bool, int, bool) override {}
  void PreviewScenes_initWeapon(int, int, bool, bool) override {}
  void PreviewScenes_initPet(int, int) override {}
  void PreviewScenes_SetLoop(bool) override {}
};

struct PlatformPanelsTest : FlowTest {
  // Keeps only the recorded device calls that contain the word. The whole record is taken each
  // time, so the calls that are dropped here cannot be asked for later in the same test.
  static std::vector<std::string> calls(const std::string& word) {
    std::vector<std::string> all = StandInDevice::takeCalls();
    std::erase_if(all, [&](const std::string& call) { return call.find(word) == call.npos; });
    return all;
  }
};

TEST_F(PlatformPanelsTest, AGiftCodeIsTypedAndGivesWhatItSays) {
  UIInputCode::Show();
  // An empty field must neither close the panel nor send a request to the device.
  UIInputCode::instance->OnClickConfirm();
  EXPECT_TRUE(widget(UIInputCode::Name)) << "nothing was typed";
  EXPECT_THAT(calls("getCDKeyT"), IsEmpty());
  int coins = count(ItemID::Coin);
  std::string lines;
  // The listener is there before the code is typed and stays until the reward has come, so the
  // last check covers both the request and the answer: the code must not appear in the console.
  int subscription = Console::subscribe([&](const Console::Message& message) { lines += message.text; });
  UIInputCode::instance->m_fieldInputCode->setText("LANTERN");
  tap("UIInputCode/Plate/m_buttonOK");
  EXPECT_FALSE(widget(UIInputCode::Name));
  // ElementsAre with one matcher also demands that there was exactly one request.
  EXPECT_THAT(calls("getCDKeyT"), ElementsAre(HasSubstr("LANTERN")));
  // No answer is sent by hand in this test. It arrives by itself within this half second and
  // brings the 500 coins.
  stepFor(0.5f);
  Console::unsubscribe(subscription);
  EXPECT_EQ(count(ItemID::Coin), coins + 500);
  EXPECT_THAT(lines, testing::Not(HasSubstr("LANTERN")));
}

TEST_F(PlatformPanelsTest, AWrongCodeSaysSoAndOneForAllLevelsLeavesTheGameWhole) {
  // Sends the answer straight after the confirmation, ahead of the one that would come by itself a
  // little later. The panel is shown anew each time because confirming a code closes it.
  auto redeem = [](const char* answer) {
    UIInputCode::Show();
    UIInputCode::instance->m_fieldInputCode->setText("LANTERN");
    UIInputCode::instance->OnClickConfirm();
    DeviceMessages::send("TavrinManager", "onGotCDKeyData", answer);
    stepFor(0.5f);
  };
  // The refusal still carries a reward in its data, and the status comes as text instead of a
  // number. Neither may open a level.
  redeem(R"({"status": "0", "data": ["3_-1_0"]})");
  EXPECT_EQ(lastTip(), "无效的操作");
  EXPECT_EQ(count(ItemID::GameLevel), 0);
  // Now the status is a number and the same entry counts. The second entry asks for 500 levels of
  // role 100, far more than he has, so the panels opened below must cope with both.
  redeem(R"({"status": 1, "data": ["3_-1_0", "2_100_500"]})");
  EXPECT_THAT(lastTip(), HasSubstr("关卡"));
  facade().SetUIInterface(std::make_shared<MenuStage>());
  // Drops what has been logged so far, so that the check at the end concerns the panels alone.
  logged();
  UIMain::Show(true, true, 0, true);
  stepFor(1);
  EXPECT_TRUE(widget("UIMain"));
  UIManager::instance->HidePanels();
  UIMapManager::instance->ShowMap();
  stepFor(1);
  press(kConfirm);
  stepFor(1);
  EXPECT_TRUE(widget("ModelLevelShowPanel"));
  EXPECT_THAT(logged(), IsEmpty());
}

TEST_F(PlatformPanelsTest, WhatACodeHasGivenSurvivesAPowerCut) {
  Disk disk(player.path());
  int coins = count(ItemID::Coin);
  UIInputCode::Show();
  UIInputCode::instance->m_fieldInputCode->setText("LANTERN");
  UIInputCode::instance->OnClickConfirm();
  // Stops at the first step in which the coins are there. The power is cut right after it, so the
  // reward must already be on the disk by then.
  EXPECT_TRUE(stepUntil([&] { return count(ItemID::Coin) > coins; }));
  startAgain(disk, Disk::After::PowerCut);
  EXPECT_EQ(count(ItemID::Coin), coins + 500);
  // This answer is well formed and reports success, so it can only be turned down because the
  // restarted game has no request open.
  DeviceMessages::send("TavrinManager", "onGotCDKeyData", R"({"status": 1, "data": ["1_2_500"]})");
  step(2);
  EXPECT_EQ(count(ItemID::Coin), coins + 500) << "nobody waits for it any more";
}

// As if he had bought it: fighters with their skills, a package with what is in it.
TEST_F(PlatformPanelsTest, WhatAPageGivesIsComplete) {
  constexpr int kPets = int(TypePackage::宠物礼包);
  // An entry reads kind, item, number: kind 1 adds the item and kind 2 raises its level. "1_101_1"
  // brings role 101 once, and "2_100_4" lifts role 100 from level 1 to 5, his highest.
  DeviceMessages::send("TavrinManager", "AddItem",
                       fmt::format(R"({{"status": 1, "data": ["1_101_1", "1_{}_1", "2_100_4"]}})", kPets));
  step(2);
  const RoleManager& roles = *RoleManager::instance;
  // A new role has to bring at least the first of his skills, while one on the highest level must
  // have them all.
  int firstSkill = roles.getRoleAttr(101)->skillInfoIds.front();
  EXPECT_TRUE(SkillManager::instance->getSkillAttrsBySkillID(firstSkill)->isGet());
  EXPECT_TRUE(roles.getRoleAttr(100)->isGetAllSkill()) << "he is on his highest level";
  for (int gift : PackageManager::instance->getPackage(kPets)->getGiftItemID()) EXPECT_GT(count(gift), 0);

  // The numbers add up: 1 and then 2 make VIP level 3. Each of the three levels must then count as
  // reached, with its bound item on at least the level that it names.
  Charge::give(ItemID::VIP, 1);
  Charge::give(ItemID::VIP, 2);
  for (int level : {1, 2, 3}) {
    auto vip = VIPManager::instance->getMessage(level);
    EXPECT_TRUE(vip->isGet());
    EXPECT_GE(ItemManager::instance->GetItem(vip->bindItemId)->Level(), vip->bindItemLevel) << level;
  }
  // An amount of 0 must not leave the item behind as something he owns.
  Charge::give(104, 0);
  EXPECT_EQ(count(104), 0);
}

TEST_F(PlatformPanelsTest, LevelsFromAPageStopAtTheHighest) {
  stepFor(1);  // the server has switched the golden armour on
  const RoleAttr& owned = *RoleManager::instance->getRoleAttr(100);
  const RoleAttr& forSale = *RoleManager::instance->getRoleAttr(101);
  // Seven levels are more than either role can take, so both have to stop at maxLevel. Role 101
  // gains hers although nobody has bought her yet.
  DeviceMessages::send("TavrinManager", "AddItem", R"({"status": 1, "data": ["2_100_7", "2_101_7"]})");
  step(2);
  EXPECT_EQ(owned.Iitem()->Level(), owned.maxLevel);
  EXPECT_EQ(forSale.Iitem()->Level(), forSale.maxLevel);
  // Both roles stand on their highest level now, so owning the role is what decides about the
  // offer.
  EXPECT_TRUE(Showcase::armourOffer(owned));
  EXPECT_FALSE(Showcase::armourOffer(forSale)) << "she has to be bought first";
  // Buying her must keep the levels that she gained beforehand and not start her again from the
  // first.
  RoleManager::instance->getRoleAttr(101)->dealSuccess(DealReason::Unlock, 1);
  EXPECT_EQ(forSale.Iitem()->Level(), forSale.maxLevel);
}

// All that the device can tell the game, with what nobody should ever send.
TEST_F(PlatformPanelsTest, HostileMessagesChangeNothing) {
  const char* kObjects[] = {
      "TavrinManager", "SDKLinkUI", "JavaCallback11", "__dynamic_event__", "JavaInterface"};
  // Each of these goes to each object above, also where the two do not belong together.
  const char* kMessages[] = {
      "AddItem",
      "addUserItem",
      "giveUserReward",
      "reduceUserItems",
      "discount",
      "discountForLottery",
      "JumpIntoGameType",
      "jumpPage",
      "UseUIMode",
      "commonMethod",
      "activityIconPath",
      "ShareoWXCallback",
      "onGotCDKeyData",
      "onGotCDKey",
      "onGotPackListData",
      "onGotPackageListData",
      "onGotRankInfo",
      "onGotBeatRat",
      "onGotCompetitionData",
      "onGotRankDataAfterUpload",
      "OnGotValidateVIPStatusData",
      "IsNameOK",
      "IsCanDoCharge",
      "LeShiLoginStatus",
      "onMailCountChanged",
      "getNeverReadMailNum",
      "MissionOrders",
      "ZLQMissionOrders",
      "RefuseStoragePermission",
      "handleResult",
      "onLoadSuccess",
      "onLoadFail",
      "onStartShow",
      "onClose",
      "onPlaySuccess",
      "onPlayFail"};
  const std::string save = (player.path() / "save.db").string();
  // Besides plain rubbish there are numbers too large for an integer, negative amounts, paths,
  // JSON of the wrong shape, and 100,000 open brackets to strain a parser that calls itself for
  // each level.
  const std::string kTexts[] = {
      "",
      "1",
      "-1",
      "99999999999999999999",
      "null",
      "[]",
      "{}",
      "_",
      "1_",
      "_1_",
      "1_-5",
      "2_-999999999",
      "||",
      "a|b|c",
      "../../save.db",
      save,
      "/etc/passwd",
      std::string(100000, '['),
      R"({"status": 1, "data": {"a": ["1_2_5"]}})",
      R"({"status": 1, "data": [["1_2_5"], null, "1_2", "1_-1_5", "1_2_-5", "2_100_-1", "7_2_5", "1__5"]})",
      R"({"chargeId": [12], "data": "9_2_5"})",
      R"({"chargeId": "", "data": "9_2_5"})",
      R"({"pageName": "PaymentQuestion", "method": "OnClickOK", "param": {"a": 1}})",
      R"({"pageName": "../Device/Services"})",
      R"({"revert": {"channel": "huaweiad", "unit": "lamp", "pool": 99}})",
      R"({"revert": [], "code": "x"})"};
  // The file gets known contents, so that a message which treated its text as a path and wrote
  // there would show at the end.
  Files::write("save.db", "precious");
  // Whatever the start of the game still brings must arrive before the items are noted. Otherwise
  // it would look like the work of the first message.
  stepFor(2);
  std::string items = ItemManager::instance->GetItemDataString();
  for (const char* object : kObjects)
    for (const char* message : kMessages) {
      for (const std::string& text : kTexts) DeviceMessages::send(object, message, text);
      // Messages may take effect in a later step, so the comparison waits for two. It follows all
      // the texts of one message, which is why a failure names the object and the message but not
      // the text.
      step(2);
      ASSERT_EQ(ItemManager::instance->GetItemDataString(), items) << object << "." << message;
      ASSERT_FALSE(DeviceQuestion::top()) << object << "." << message;
    }
  EXPECT_EQ(Files::read("save.db"), "precious");
  EXPECT_FALSE(widget("PaymentQuestion"));
}

TEST_F(PlatformPanelsTest, WebPagesOpenAFewPanelsThatFillThemselves) {
  enter("Menu");
  for (const char* name : {"UIInputCode", "StorePanel", "UIVIP", "UIActivity", "UIBigWheelMainPanel"}) {
    ServicePanels().ShowPanel(name, 0);
    step(2);
    EXPECT_TRUE(widget(name)) << name;
    UIManager::instance->HidePanel(name);
  }
  // A web page must not be able to call up the question about a payment.
  ServicePanels().ShowPanel("PaymentQuestion", 0);
  step(2);
  EXPECT_FALSE(widget("PaymentQuestion"));
  // The same name opened its panel from the menu above. During a run the request must be ignored.
  enter("Run");
  ServicePanels().ShowPanel("UIActivity", 0);
  step(2);
  EXPECT_FALSE(widget("UIActivity")) << "the fight goes on";
}

TEST_F(PlatformPanelsTest, FromTheActivitiesOfAWebPageTheWayOutLeadsToTheMenuAlone) {
  enter("Menu");
  for (const char* page : {"SelectModelUI", "LevelMapUISnow", "UIShip"}) {
    UIManager::instance->HidePanels();
    UIManager::instance->ShowPanel(page);
    step(2);
    ASSERT_TRUE(widget(page));
    // UIMain was closed with the other panels, so merely returning to the page underneath would
    // not pass: this request has to clear that page away, and the way back has to end in the menu.
    ServicePanels().ShowPanel("UIActivity", 0);
    step(2);
    press(kBack);
    EXPECT_TRUE(widget("UIMain"));
    EXPECT_FALSE(widget(page)) << "it would stand between the menu and its stage";
  }
}

TEST_F(PlatformPanelsTest, OnlyANewPetGoesAlong) {
  UIInputCode::Show();
  auto pets = PetManger::instance->IData();
  int first = pets.at(0)->Iitem()->itemId, second = pets.at(1)->Iitem()->itemId;
  auto skill = SkillManager::instance->getSkillAttrsBySkillID(
      PetManger::instance->getPetAttrsByItemID(second)->skillID);
  // A pet that he did not have becomes the current one at once and brings its skill along.
  ItemManager::instance->AddItem(second, 1);
  EXPECT_EQ(PetManger::instance->curPetID(), second);
  EXPECT_GT(count(skill->itemID), 0);
  // Level 5 serves as a mark: if the skill were given a second time from the start, the level
  // would show it.
  ItemManager::instance->UpgradeItemTo(skill->itemID, 5);
  ItemManager::instance->AddItem(first, 1);
  // The second pet is no longer new. Neither another copy nor using it may replace the first pet,
  // which came last, or touch the skill.
  ItemManager::instance->AddItem(second, 1);
  ItemManager::instance->UseItem(second, 1);
  EXPECT_EQ(PetManger::instance->curPetID(), first);
  EXPECT_EQ(ItemManager::instance->GetItem(skill->itemID)->Level(), 5);
}

TEST_F(PlatformPanelsTest, AContestIsClosedOnlyWhenTheServerSaysSo) {
  Object& panel = Object::create("Contest");
  // The component asks the server as soon as it is on an active object, and the answer within the
  // next half second sets the id.
  panel.add<GetUserInfoFromServer>();
  std::string before = lastTip();
  stepFor(0.5f);
  EXPECT_EQ(GetUserInfoFromServer::s_id(), "1");
  // Switching the object off and on makes the component ask again.
  auto showAgain = [&] {
    panel.setActive(false);
    panel.setActive(true);
  };
  showAgain();
  panel.setActive(false);
  // The question was asked, but the panel is hidden by the time this answer comes, so it must show
  // no tip.
  DeviceMessages::send("TavrinManager", "onGotCompetitionData", "");
  step(2);
  EXPECT_EQ(lastTip(), before) << "nobody looks any more";
  // Lets the answer to the abandoned question go by, so that the message below meets only the new
  // one.
  stepFor(0.5f);
  showAgain();
  DeviceMessages::send("TavrinManager", "onGotCompetitionData", "");
  step(2);
  // The same message counts this time because the panel is open and waiting. It shows the tip and
  // clears the contest's id.
  EXPECT_EQ(lastTip(), "当前活动已关闭!");
  EXPECT_EQ(GetUserInfoFromServer::s_id(), "");
}

TEST_F(PlatformPanelsTest, TheNetworkIsRewardedOnce) {
  UINetworkLink::Show();
  EXPECT_FALSE(widget(UINetworkLink::Name)) << "there is one";
  // From here on the game believes that it is offline, which is what makes the panel appear.
  platform.isNetworkReachable = [] { return false; };
  int coins = count(ItemID::Coin);
  for (int i = 0; i < 2; ++i) {
    UINetworkLink::Show();
    stepFor(0.3f);
    tap("UINetworkLink/Plate/m_buttonOK");
    EXPECT_FALSE(widget(UINetworkLink::Name));
    // Coins were counted before the loop, so the same sum in both rounds means that the second
    // press closes the panel without paying again.
    EXPECT_EQ(count(ItemID::Coin), coins + 500);
  }
}

TEST_F(PlatformPanelsTest, OnlyItsChannelSeesALoginButton) {
  auto button = [](int type) {
    Object& object = Object::create("Login");
    // The object is switched off while the type is set. An active one could start the component
    // before m_type has its value, and the button would be judged by the wrong channel.
    object.setActive(false);
    object.add<ChannelButton>().m_type = type;
    object.setActive(true);
    return Ref<Object>(&object);
  };
  GameDataManager::setCurrentChannel(GameChannel::QIHOO);
  Ref<Object> login = button(0), other = button(1);
  EXPECT_TRUE(login->isActive());
  EXPECT_FALSE(other->isActive());
  ChannelButton::setLogin(true);
  EXPECT_FALSE(login->isActive());
  // setLogin reaches buttons that exist already, so a destroyed one must no longer be among them.
  // Logging out must also not bring up the button of another channel.
  login->destroy();
  step();
  ChannelButton::setLogin(false);
  EXPECT_FALSE(other->isActive());
}

TEST_F(PlatformPanelsTest, GamesAreRecommendedWithTheirPictures) {
  HttpServer server;
  // The two pictures differ by one pixel in width: the one 33 wide is kept, the one 32 wide is
  // refused and leaves its texture empty.
  server.answer("/good", Texture::makeEmpty(33, 8)->encodePng());
  server.answer("/small", Texture::makeEmpty(32, 8)->encodePng());
  GameShowData game{
      .id = 1,
      .icon = server.address() + "/small",
      .img = server.address() + "/good",
      .banner = server.address() + "/good"};
  game.clickEvt = Callback<int>([](int position) { Journal::note(fmt::format("opened at {}", position)); });
  auto promotion = std::make_shared<PromotionDataVO>(game);
  PromotionManager::instance().StartDownImg(promotion, Callback<>([] { Journal::note("picture"); }));
  // A picture that cannot be used must not hold up the rest: the promotion counts as done although
  // its icon is missing.
  EXPECT_TRUE(stepUntil([&] { return promotion->isDone; }));
  EXPECT_FALSE(promotion->iconTexture);
  EXPECT_TRUE(promotion->bannerTexture);
  PromotionManager::OpenUrl(PromotionPos::选人界面, promotion);
  // The callback runs once for each picture that was kept, here the large one and the banner, and
  // not for the refused icon.
  EXPECT_THAT(Journal::take(), ElementsAre("picture", "picture", "opened at 2"));
  auto requests = server.requests();
  // A refused picture is requested three times before it is given up.
  EXPECT_EQ(std::ranges::count(requests, "GET /small"), 3);
}

TEST_F(PlatformPanelsTest, AButtonCanLeadToAnotherGame) {
  HttpServer server;
  server.answer("/good", Texture::makeEmpty(33, 8)->encodePng());
  GameShowData game{.id = 1, .icon = server.address() + "/good", .img = server.address() + "/good"};
  game.clickEvt = Callback<int>([](int position) { Journal::note(fmt::format("opened at {}", position)); });
  PayTwiceInterfaceUI::Show(PayPosCustom::翅膀界面);
  Object& button = *PayTwiceInterfaceUI::instance->m_objectVideo;
  PromotionBtn& recommends = *button.getBelow<PromotionBtn>();
  EXPECT_FALSE(PromotionBtn::takesClick(button)) << "there is no game";
  // Neither a list that comes while promotions are switched off nor an empty one may leave a game
  // on the button.
  PromotionManager::setShown(false);
  recommends.take({game});
  PromotionManager::setShown(true);
  recommends.take({});
  EXPECT_FALSE(recommends.hasPromotion());
  recommends.take({game});
  // The button has a promotion only once the picture has been downloaded, so the click has to wait
  // for it.
  EXPECT_TRUE(stepUntil([&] { return recommends.hasPromotion(); }));
  // With a game at hand, the button for the video leads to the details of that game instead.
  // Opening it from there runs its click event and closes the panel.
  PayTwiceInterfaceUI::instance->OnClickVideo();
  step(2);
  tap("PromotionDetailUI/Plate/Open");
  EXPECT_THAT(Journal::take(), ElementsAre("opened at 2"));
  EXPECT_FALSE(widget("PromotionDetailUI"));

  // A fresh promotion has no pictures yet. The panel must open without one and add it when the
  // download is finished.
  auto later = std::make_shared<PromotionDataVO>(game);
  PromotionDetailUI::OpenUI(PromotionPos::选人界面, later);
  EXPECT_FALSE(widget("PromotionDetailUI/Plate/Picture"));
  EXPECT_TRUE(stepUntil([&] { return bool(widget("PromotionDetailUI/Plate/Picture")); }));
}

TEST_F(PlatformPanelsTest, TheLevelEditorMakesUpAFewGames) {
  platform.isEditor = true;
  HttpServer server;
  server.answer("/good", Texture::makeEmpty(33, 8)->encodePng());
  Json games = Json::list();
  for (int id = 1; id <= 5; ++id) {
    Json game = Json::object();
    // The games get an icon but no large picture, so the request for one further down finds
    // nothing.
    game.set("id", toText(id)).set("icon", server.address() + "/good");
    games.add(std::move(game));
  }
  PromotionManager& promotions = PromotionManager::instance();
  // The list has to be in place before Initialize, which builds the games from it.
  promotions.testData = games.toText();
  promotions.Initialize();
  EXPECT_TRUE(stepUntil([&] { return bool(promotions.GetPromontion(PromotionType::ICON, false)); }));
  EXPECT_FALSE(promotions.GetPromontion(PromotionType::ICON, true)) << "none has a large picture";
  // In the editor, opening a game only shows a tip with the name of the place.
  PromotionManager::OpenUrl(PromotionPos::选人界面, promotions.GetPromontion(PromotionType::ICON, false));
  EXPECT_EQ(lastTip(), "测试内推打开: 选人界面");
}

}  // namespace
