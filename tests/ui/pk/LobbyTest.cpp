/*
 * Walks through the rooms before a duel as a player would: registration, lobby, boxes, ranks, a
 * role on trial, the choice of gear and skill, and the search for an opponent. Each test starts
 * from openLobby() or from the main menu, follows taps and keys from panel to panel, and then
 * checks both the widgets and the stored state in ChallengeManager, GameDataManager and
 * RoleManager. Answers from the server and from the phone arrive some frames later, so the tests
 * step time between a wish and its result. Where something must outlast the game, killAndStart()
 * ends it and reads the disk again.
 */
#include "core/data/GameDataManager.h"
#include "engine/device/DeviceQuestion.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextInput.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/figures/UIModelShow.h"
#include "ui/gear/panels/Pager.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/menu/UIMain.h"
#include "ui/pk/lobby/LoginPlayerInfoPanel.h"
#include "ui/pk/lobby/PKGameMainPanel.h"
#include "ui/pk/lobby/PKRecordUserSkill.h"
#include "ui/pk/lobby/PKSkillPanel.h"
#include "ui/pk/lobby/PrepareForMatchPanel.h"
#include "ui/pk/ranks/ChallengeManager.h"
#include "ui/pk/ranks/PKBoxManager.h"
#include "ui/shell/dialogs/UIQuickToBuyView.h"

namespace {

// Item numbers, not pages: page 1 shows role 100 and page 3 shows role 102, whose Role_Id in the
// fight is 2.
constexpr int kOwnRole = 100, kTriedRole = 102;

const std::string kPrepare = "PrepareForMatchPanel/m_page/";
const std::string kSearch = "PrepareForMatchPanel/matchPanel/";

struct NoPreview : FakeGame {
  void PreviewScenes_initRole(int, int, bool, int, bool) override {}
  void PreviewScenes_initRoleSkill(int, int, bool, int, bool) override {}
  void PreviewScenes_initPet(int, int) override {}
  void PreviewScenes_SetLoop(bool) override {}
};

struct LobbyTest : FlowTest {
  LobbyTest() {
    facade().SetUIInterface(std::make_shared<NoPreview>());
    stepFor(2);
  }  // the server has answered, and there are videos

  // Registers the player by hand, so the lobby opens without asking for a name. Everything is set
  // before Show(), so that the panel opens with these points.
  static void openLobby(int points = 0) {
    ChallengeManager::IsRegistered = true;
    ChallengeManager::NickName = "阿灯";
    ChallengeManager::PlayerIconName = "game_head1";
    // Raises a number below 1 to the first box but keeps a higher one, so opening the lobby again
    // after a restart does not give back boxes already taken.
    ChallengeManager::CurrentBoxNum = std::max(1, ChallengeManager::CurrentBoxNum.get());
    ChallengeManager::PlayerPoint = points;
    PKGameMainPanel::Show(true, 0);
    step();
  }
  static void turnTo(const char* panel, int page) { widget(panel)->get<Pager>()->turnTo(page); }
  // Answers the phone's question with the choice that the video was seen. The frames before let
  // the question appear, those after let the answer reach the game.
  static void watchVideo() {
    step(3);
    DeviceQuestion::top()->find("Panel/Plate/Choices/看完")->get<Button>()->click();
    step(3);
  }
  // Ends the game without a proper farewell and starts it from the same disk, so only what was
  // stored in time comes back.
  void killAndStart() {
    step();  // what was changed is stored at the end of the frame
    startAgain(Disk(player.path()), Disk::After::Kill);
    stepFor(1);
  }
  static int role() { return RoleManager::instance->curRoleID(); }
};

// --- registration

struct RegistrationTest : LobbyTest {
  // IsRegistered is not set here, unlike in openLobby(), so the tap on PK leads to the dialog for
  // the name.
  RegistrationTest() {
    UIMain::Show(true, true, 0, true);
    step();
    ChallengeManager::NormalGameTimes = 1;
    tap("UIMain/PK");
  }
  static void write(const std::string& name) {
    widget("LoginPlayerInfoPanel/Plate/m_nickName")->get<TextInput>()->setText(name);
  }
};

TEST_F(RegistrationTest, ANameOfUpToNineCharactersLeadsToTheLobby) {
  EXPECT_FALSE(widget("UIMain"));
  // No name and a name of ten characters are refused. The limit counts characters, not bytes: in
  // UTF-8 the nine below take 27 bytes and are accepted.
  for (const char* refused : {"", "一二三四五六七八九十"}) {
    write(refused);
    tap("LoginPlayerInfoPanel/Plate/OK");
    step(3);
    EXPECT_FALSE(ChallengeManager::IsRegistered) << refused;
  }
  turnTo("LoginPlayerInfoPanel", 3);
  write("一二三四五六七八九");
  tap("LoginPlayerInfoPanel/Plate/OK");
  // The request is already on its way, so the name sent with it must count and not what the field
  // says when the answer arrives.
  write("还没问过");  // while the server is thinking
  step(3);
  EXPECT_EQ(text("PKGameMainPanel/Player/m_nickName"), "一二三四五六七八九");
  EXPECT_EQ(ChallengeManager::PlayerIconName.get(), "game_head3");
  EXPECT_EQ(ChallengeManager::CurrentBoxNum, 1);
  press(kBack);
  tap("UIMain/PK");
  EXPECT_TRUE(widget("PKGameMainPanel")) << "once is enough";
}

TEST_F(RegistrationTest, WhoHasLeftHearsNoAnswer) {
  tap("LoginPlayerInfoPanel/Plate/OK");
  widget("LoginPlayerInfoPanel")->get<LoginPlayerInfoPanel>()->OnClose();
  // The answer takes no more than three frames in the test above, so after five it would have
  // shown its effect.
  step(5);
  EXPECT_TRUE(widget("UIMain"));
  EXPECT_FALSE(widget("PKGameMainPanel"));
  EXPECT_FALSE(ChallengeManager::IsRegistered);
}

// --- the lobby

TEST_F(LobbyTest, OnlyARoleOfThePlayerGoesOn) {
  openLobby();
  EXPECT_EQ(GameDataManager::GetCurrentGameMode(), GameModel::PK赛模式);
  turnTo("PKGameMainPanel", 3);
  EXPECT_EQ(ChallengeManager::SelectRoleIndex, 3);
  tap("PKGameMainPanel/Fight");
  // He declines to buy the role of page 3, and the choice falls back to page 1, the role he owns.
  // Only then does the same button lead on.
  agreeToPay(false);
  EXPECT_EQ(ChallengeManager::SelectRoleIndex, 1);
  tap("PKGameMainPanel/Fight");
  EXPECT_FALSE(widget("PKGameMainPanel"));
  EXPECT_TRUE(widget("PrepareForMatchPanel"));
  press(kBack);
  EXPECT_TRUE(widget("PKGameMainPanel"));
  press(kBack);
  EXPECT_TRUE(widget("UIMain"));
  // The mode is bound to the stay in the lobby, and leaving for the menu has to clear it.
  EXPECT_EQ(GameDataManager::GetCurrentGameMode(), GameModel::None);
}

TEST_F(LobbyTest, AfterHisLastUpgradeARoleGetsGoldenArmour) {
  // Level 4 leaves a single upgrade, and the coins pay for it. After one tap the armour takes the
  // place of the role in the property view, with a button to unlock it.
  ItemManager::instance->UpgradeItemTo(kOwnRole, 4);
  ItemManager::instance->AddItem(ItemID::Coin, 100'000);
  openLobby();
  EXPECT_EQ(text("PKGameMainPanel/Info/m_propertyInterface/m_itemtName"), "阿灯");
  tap("PKGameMainPanel/Info/m_buttonUpgrade");
  EXPECT_NE(text("PKGameMainPanel/Info/m_propertyInterface/m_itemtName"), "阿灯");
  EXPECT_TRUE(widget("PKGameMainPanel/Info/m_buttonUnlock"));
}

// With 9 points two boxes are open. For each one the payment and the step to the next box must be
// stored together: after the kill the coins and the number of the box are both as before, so the
// box can be neither paid again nor lost.
TEST_F(LobbyTest, EachBoxIsPaidOnceEvenIfTheGameEndsThen) {
  ChallengeManager::MaxBoxNum = 2;
  openLobby(9);
  int coins = count(ItemID::Coin);
  auto button = [] { return widget("PKBoxPanel/Plate/m_buttonOK")->get<Image>()->shown()->name; };
  for (int box = 1; box <= 2; ++box) {
    tap("PKGameMainPanel/Player/m_boxButton");
    EXPECT_EQ(button(), "ButtonGreen");
    // The second tap must do nothing. If it opened a box as well, CurrentBoxNum would go beyond
    // box + 1.
    for (int i = 0; i < 2; ++i) tap("PKBoxPanel/Plate/m_buttonOK");
    EXPECT_EQ(ChallengeManager::CurrentBoxNum, box + 1);
    EXPECT_GT(count(ItemID::Coin), coins);
    coins = count(ItemID::Coin);
    killAndStart();
    EXPECT_EQ(ChallengeManager::CurrentBoxNum, box + 1);
    EXPECT_EQ(count(ItemID::Coin), coins);
    openLobby(9);
  }
  tap("PKGameMainPanel/Player/m_boxButton");
  EXPECT_EQ(button(), "ButtonGrey") << "his rank is too low for the third one";
  tap("PKBoxPanel/Plate/m_buttonOK");
  EXPECT_EQ(count(ItemID::Coin), coins);

  // One past the last box, the state of a player who has emptied them all.
  ChallengeManager::CurrentBoxNum = int(PKBoxManager::instance->GetPKBoxList().size()) + 1;
  step();
  killAndStart();
  openLobby(9);
  EXPECT_TRUE(widget("PKGameMainPanel/Player/m_boxButton")->get<Button>()->isGrey()) << "he has them all";
}

TEST_F(LobbyTest, ABadgeHasOneStarForEachPoint) {
  // A rank spans four points, so 3 gives three stars, 1 gives one, and 4 begins the next rank with
  // none. Going from three down to one also shows any star that is left lit from before.
  for (int points : {3, 1, 4}) {
    openLobby(points);
    int stars = 0;
    for (const char* star : {"First", "Second", "Third"})
      stars += bool(widget(fmt::format("PKGameMainPanel/Player/m_rank/m_star/{}/Star", star)));
    EXPECT_EQ(stars, points % 4);
    press(kBack);
  }
}

TEST_F(LobbyTest, TheTableOfGloryHasAPlaceForThePlayer) {
  openLobby();
  tap("PKGameMainPanel/Player/Glory");
  EXPECT_EQ(text("GloryRankPanel/Plate/Own/myNumber"), "未上榜");
  press(kBack);
  // Changed while the lobby is open: the table must take the points of the moment it is opened.
  ChallengeManager::PlayerPoint = 1000;
  tap("PKGameMainPanel/Player/Glory");
  EXPECT_EQ(text("GloryRankPanel/Plate/Own/myNumber"), "1");
  EXPECT_EQ(text("GloryRankPanel/Plate/Rows/Grid/Row/m_name"), "阿灯");
  press(kBack);
  EXPECT_TRUE(widget("PKGameMainPanel"));
}

// --- a role on trial

TEST_F(LobbyTest, ATriedRoleIsGivenBackOnEveryWay) {
  using Way = void (*)(LobbyTest&);
  // Five ways out of the preparation: the back key, the menu opened directly, the return to the
  // lobby, the return to the main menu, and a kill with a new start.
  constexpr Way kWays[] = {
      [](LobbyTest&) { press(kBack); },
      [](LobbyTest&) { UIMain::Show(true, true, 0, true); },
      [](LobbyTest&) { facade().GoToMenuScenePKMainPanel(); },
      [](LobbyTest&) { facade().GotoMenuScene(WQUIInterface::kMainMenu); },
      [](LobbyTest& test) { test.killAndStart(); },
  };
  for (Way leave : kWays) {
    openLobby();
    turnTo("PKGameMainPanel", 3);
    tap("PKGameMainPanel/Info/objIosOnTrialBtn");
    // The page changes while the video runs. The trial must still be for role 102, for which it
    // was asked, and not for the role of page 4.
    turnTo("PKGameMainPanel", 4);  // before the phone says that he has seen it
    watchVideo();
    ASSERT_TRUE(widget("PrepareForMatchPanel"));
    EXPECT_EQ(role(), kTriedRole);
    EXPECT_EQ(GameDataManager::getVali(G_DataType::Role_Id), 2) << "he goes to the fight";
    leave(*this);
    stepFor(3);  // so long nobody can ask for another video
    EXPECT_EQ(role(), kOwnRole);
    EXPECT_EQ(ChallengeManager::SelectRoleIndex, 1);
    // Clears whatever panel this way out led to, so the next round begins alike.
    UIManager::instance->HidePanels();
  }
}

// --- the preparation

TEST_F(LobbyTest, WhatTheRoleTakesAlongIsAStepAway) {
  openLobby();
  tap("PKGameMainPanel/Fight");
  for (const char* gear : {"Weapon", "Wing", "Pet", "Skill"}) {
    tap(kPrepare + "Gear/" + gear);
    EXPECT_FALSE(widget("PrepareForMatchPanel")) << gear;
    press(kBack);
    EXPECT_TRUE(widget("PrepareForMatchPanel")) << gear;
  }
}

TEST_F(LobbyTest, TheLayoutSaysWhatStandsOnTheStage) {
  openLobby();
  tap("PKGameMainPanel/Fight");
  auto& panel = *PrepareForMatchPanel::instance;
  // An unmistakable place for the podium of the wings, so the position alone tells which layout
  // was used.
  UIModelShow::instance->m_wingDizuopos = Vec3(1);
  for (auto shown : {PayPosCustom::选人界面, PayPosCustom::翅膀界面}) {
    panel.object().setActive(false);
    // Set while the panel is off, because the layout is applied when the panel is switched on
    // again.
    panel.m_ShowCustom = shown;
    panel.object().setActive(true);
    bool isPodiumOfWings = UIModelShow::instance->m_objDizuo->localPosition() == Vec3(1);
    EXPECT_EQ(isPodiumOfWings, shown == PayPosCustom::翅膀界面);
  }
}

TEST_F(LobbyTest, ThePlayerChoosesASkillOrBuysIt) {
  openLobby();
  tap("PKGameMainPanel/Fight");
  tap(kPrepare + "Gear/Skill");
  EXPECT_EQ(widget("PKSkillPanel")->get<Pager>()->count(), 3) << "the fourth belongs to every duel";
  turnTo("PKSkillPanel", 3);
  tap("PKSkillPanel/Confirm");
  EXPECT_THAT(text("UIQuickToBuyView/Plate/Item/m_labelInfoItem"), testing::HasSubstr("960金币"));
  // The offer is turned down, so the choice stays at skill 0.
  press(kBack);
  EXPECT_TRUE(widget("PrepareForMatchPanel"));
  EXPECT_EQ(PKRecordUserSkill::GetRoleSkillID(1), 0);

  ItemManager::instance->AddItem(ItemID::Coin, 5000);
  tap(kPrepare + "Gear/Skill");
  turnTo("PKSkillPanel", 3);
  tap("PKSkillPanel/Confirm");
  // Pressed at once, the key must not buy anything. After half a second the same key is accepted.
  // The bought skill is on page 3 and is stored as 2, as skills count from 0.
  press(kConfirm);
  EXPECT_FALSE(widget("PrepareForMatchPanel")) << "he has not read what it costs";
  stepFor(0.5f);
  press(kConfirm);
  EXPECT_TRUE(widget("PrepareForMatchPanel"));
  EXPECT_EQ(PKRecordUserSkill::GetRoleSkillID(1), 2);
  EXPECT_EQ(PKRecordUserSkill::GetRoleSkillID(99), 0);

  tap(kPrepare + "Gear/Skill");
  turnTo("PKSkillPanel", 2);
  tap("PKSkillPanel/Confirm");
  int coins = count(ItemID::Coin);
  auto skill = widget("PKSkillPanel")->get<PKSkillPanel>()->thing()->Iitem()->itemId;
  // The skill arrives while the offer for it is open. Confirming must then close the offer without
  // taking coins.
  ItemManager::instance->AddItem(skill, 1);
  press(kConfirm);
  stepFor(0.5f);
  press(kConfirm);
  EXPECT_EQ(count(ItemID::Coin), coins) << "it has come meanwhile";
  EXPECT_FALSE(widget("UIQuickToBuyView"));

  // Takes the skill away again, so that Confirm has to offer it once more.
  ItemManager::instance->UseItem(skill, 1);
  tap("PKSkillPanel/Confirm");
  SkillManager::instance->getSkillByItemID(skill)->unlockPayConfigId = -1;
  UIQuickToBuyView::instance->OnClickOK();
  EXPECT_FALSE(widget("UIQuickToBuyView")) << "an update sells it no more";
}

TEST_F(LobbyTest, TheSearchEndsInADuel) {
  // The second round proves that the search starts afresh, with no rank left over from the first
  // opponent.
  for (int times = 0; times < 2; ++times) {
    openLobby(12);
    tap("PKGameMainPanel/Fight");
    tap(kPrepare + "Start");
    EXPECT_EQ(text(kSearch + "Other/enemyRank/m_name"), "");
    std::string first = text(kSearch + "Other/enemyName");
    stepFor(0.5f);
    press(kBack);
    EXPECT_EQ(text(kSearch + "Search/matchText"), "匹配中") << "there is no way back now";
    EXPECT_NE(text(kSearch + "Other/enemyName"), first);
    // The length of the search is not fixed, so the loop waits for the text to change. The bound
    // of 2000 frames keeps a search without end from hanging the test.
    for (int i = 0; i < 2000 && text(kSearch + "Search/matchText") == "匹配中"; ++i) step();
    EXPECT_EQ(text(kSearch + "Search/matchText"), "匹配成功");
    // The names that ran by were only for show; the last one must be that of the opponent who was
    // stored for the duel.
    EXPECT_EQ(text(kSearch + "Other/enemyName"), ChallengeManager::EnemyNickName.get());
    EXPECT_TRUE(widget(kSearch + "Other/enemyRank"));
    stepFor(2.1f);
    EXPECT_TRUE(widget("PKLoadingPanel"));
    EXPECT_FALSE(widget("PrepareForMatchPanel"));
    stepFor(3);
    EXPECT_EQ(Scene::name(), "PK");
    facade().GoToMenuScenePKMainPanel();
    stepFor(1);
    EXPECT_TRUE(widget("PKGameMainPanel"));
  }
}

}  // namespace
