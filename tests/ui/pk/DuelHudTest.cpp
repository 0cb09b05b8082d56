/*
 * Drives the panels of a duel with taps, keys and stepped time, and checks what they show, what
 * they ask of the game and what they store. The game behind them is a fake that notes moves and
 * attacks in the Journal, so a test compares Journal::take() with the list it expects. fight()
 * opens a duel and empties the Journal, end() settles it by health and opens the result, and both
 * may be called repeatedly in one test. The state the panels work from lies in GameDataManager,
 * DataSaveManger and ChallengeManager, so tests set it before a panel opens or is initialised
 * again.
 */
#include "core/models/GameModelHelper.h"
#include "engine/animation/Animator.h"
#include "engine/ui/Image.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/figures/UIModelHelper.h"
#include "ui/flow/DataSaveManger.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/skills/SkillConfig.h"
#include "ui/pk/fight/PKGameRunPanel.h"
#include "ui/pk/fight/PKGameRunSkillUI.h"
#include "ui/pk/fight/PKResultPanel.h"
#include "ui/pk/lobby/PKRecordUserSkill.h"
#include "ui/pk/ranks/ChallengeManager.h"
#include "ui/shell/panels/PanelGroups.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// A duel that notes what the player wants, and allows it or not.
struct NotingDuel : FakeGame {
  // Stops the duel and tells in the same step whether it was running, so a second pause in a row
  // answers false.
  bool PauseGame() override { return std::exchange(isRunning, false); }
  void ResumeGame() override { isRunning = true; }
  bool getRoleDirection() override { return true; }
  void roleMoveToRight() override { Journal::note("right"); }
  void roleMoveToleLeft() override { Journal::note("left"); }
  void roleReleaseAttackSkill() override { Journal::note("attack"); }
  bool roleReleaseSpecialAttack() override { return answer("special"); }
  bool roleReleasePKFinishAttack() override { return answer("finisher"); }
  bool roleReleasePKRoll() override { return answer("roll"); }
  bool UseSkill(const std::shared_ptr<SkillConfig>& skill, int) override {
    return answer(fmt::format("skill {}", skill->skillID));
  }
  // Empty like the two below: these calls leave no note and so cannot disturb the lists that the
  // tests expect.
  void initCacheSkill(const std::vector<int>&) override {}
  void PreviewScenes_initRole(int, int, bool, int, bool) override {}
  void PreviewScenes_SetLoop(bool) override {}
  // A refused wish leaves no note, and the caller learns of it by the false alone. The plain
  // attack and the steps to either side do not pass through here, so they are noted even while
  // isAllowed is false.
  bool answer(const std::string& wish) const {
    if (isAllowed) Journal::note(wish);
    return isAllowed;
  }
  bool isAllowed = true;
};

struct DuelHudTest : FlowTest {
  DuelHudTest() {
    facade().SetUIInterface(duel);
    fight();
  }

  // Starts a duel of the given seconds, the hero with 1000 health and the opponent with 500 of
  // 500. These numbers are stored before Show() and init(), and the length is set before init(),
  // so that the panel starts from them. The wait at the end lets the delay before attacks pass,
  // and take() drops what was noted until then.
  void fight(float length = 120) {
    duel->isRunning = true;
    GameDataManager::StartGame(0, 0, 1, 1000);
    GameDataManager::setVal(G_DataType::Game_Mode, int(GameModel::PK赛模式));
    DataSaveManger& saved = *DataSaveManger::instance;
    saved.SetVal(GameData_Type::PK_AIID, 2);
    saved.SetVal(GameData_Type::PK_AIMaxBlood, 500);
    saved.SetVal(GameData_Type::PK_AIBlood, 500);
    PKGameRunPanel::Show();
    hud().startTime = length;
    hud().init();
    hud().ContinueCountDown();
    stepFor(hud().delayAttackTime());
    Journal::take();
  }
  // The hero or his opponent has a tenth of his health left, and the duel ends.
  void end(bool isWon) {
    // Both numbers are the health that is left, not the loss: 50 of the opponent's 500, or 100 of
    // the hero's 1000. After a fresh fight() the other side is still full, which makes the outcome
    // clear.
    isWon ? hud().OnAIDropBlood(50) : GameDataManager::setVal(G_DataType::Health, 100);
    PKResultPanel::Show();
  }

  static PKGameRunPanel& hud() { return *PKGameRunPanel::instance; }
  static std::string path(const std::string& widget) { return "PKGameRunPanel/root/" + widget; }
  // stoi throws if the text does not begin with a number, so the clock has to be on screen when
  // this is called.
  static int secondsLeft() { return std::stoi(text(path("m_objectUI/countTimeText"))); }
  // An empty text means that the button is ready again.
  static std::string waiting(const char* button) {
    return text(path(fmt::format("m_skillUI/{}/m_textCD", button)));
  }

  // Initialised before the constructor's body runs, which hands it to the facade. The test keeps
  // its own pointer to switch isRunning and isAllowed while the panels use the same object.
  std::shared_ptr<NotingDuel> duel = std::make_shared<NotingDuel>();
};

TEST_F(DuelHudTest, TheClockStandsInAPauseAndInAFinisher) {
  stepFor(2);
  int before = secondsLeft();
  EXPECT_LT(before, 120);
  duel->isRunning = false;
  stepFor(3);
  EXPECT_EQ(secondsLeft(), before);
  duel->isRunning = true;
  hud().SetFinisher(true);
  stepFor(3);
  // The clock belongs to m_objectUI, which is gone during a finisher, so the time is compared only
  // after the finisher has ended.
  EXPECT_FALSE(widget(path("m_objectUI")));
  hud().SetFinisher(false);
  EXPECT_EQ(secondsLeft(), before);
}

// The clock of one second runs out first and the pause follows. The result has to wait out the
// pause, then replace the HUD within two frames. Both sides are at full health here, and a draw
// counts as a defeat.
TEST_F(DuelHudTest, WhoPausesAtTheLastMomentComesBackToTheResult) {
  fight(1);
  stepFor(1);
  ASSERT_TRUE(widget("PKGameRunPanel/timeOutImage"));
  duel->isRunning = false;
  stepFor(5);
  EXPECT_TRUE(widget("PKGameRunPanel"));
  EXPECT_FALSE(widget("PKResultPanel"));
  duel->isRunning = true;
  step(2);
  EXPECT_FALSE(widget("PKGameRunPanel"));
  EXPECT_TRUE(widget("PKResultPanel"));
  EXPECT_EQ(ChallengeManager::PKContinueLoseTimes, 1) << "nobody has lost any health: that is no victory";
}

// Time is already up when the finisher starts, and still the result must wait until
// SetFinisher(false).
TEST_F(DuelHudTest, AFinisherAtTheLastMomentIsSeenToItsEnd) {
  fight(1);
  stepFor(1);
  hud().SetFinisher(true);
  stepFor(4);
  EXPECT_FALSE(widget("PKResultPanel"));
  hud().SetFinisher(false);
  step(2);
  EXPECT_TRUE(widget("PKResultPanel"));
}

TEST_F(DuelHudTest, WhoFallsWhenTimeIsUpEndsTheDuelHimself) {
  fight(1);
  stepFor(1);
  // Hide() does not close the HUD at once here: the notice of the time goes, the sign of defeat
  // follows after the two waits, and the panel leaves about two seconds later.
  PKGameRunPanel::Hide();
  EXPECT_FALSE(widget("PKGameRunPanel/timeOutImage"));
  stepFor(hud().koSoundTime + hud().gameoverTime + 0.1f);
  EXPECT_TRUE(widget("PKGameRunPanel/failedImage"));
  stepFor(2);
  EXPECT_FALSE(widget("PKGameRunPanel"));
  EXPECT_FALSE(widget("PKResultPanel")) << "the winner calls it";
}

// It fills his health, as in every run.
TEST_F(DuelHudTest, AnUpgradeThatComesAfterTheLastBlowWinsNoDuel) {
  GameHelper::initPoor("GAME", false);
  fight();
  hud().OnAIDropBlood(50);
  // The order matters: the hero falls and the duel is closed before the upgrade fills his health.
  // Judged by the health afterwards, he would beat an opponent with 50 of 500, so GameWinStatus()
  // must keep to the outcome of the fall.
  GameDataManager::setVal(G_DataType::Health, 0);
  PKGameRunPanel::Hide();
  ItemManager::instance->UpgradeItemTo(ItemID::Role1, 2);
  EXPECT_FALSE(hud().GameWinStatus());
}

// The limit lies at 0.33 and not at an exact third: 165 of 500 is 0.33 and red, 166 of 500 is
// 0.332 and still yellow. The hero's 330 of 1000 is 0.33 as well, yet his bar stays yellow.
TEST_F(DuelHudTest, OnlyTheOpponentsHealthIsRedAtAThird) {
  auto colour = [](const std::string& who) {
    return widget(path("m_objectUI/" + who + "/m_slider/Room/Fill"))->get<Image>()->colour();
  };
  auto opponentsAt = [&](int health) {
    hud().OnAIDropBlood(health);
    stepFor(0.3f);
    return colour("m_enemyUI");
  };
  GameDataManager::setVal(G_DataType::Health, 330);
  hud().RefreshBloods(0);
  step();
  Rgba yellow = colour("m_playeBlood"), red = opponentsAt(5);
  EXPECT_NE(yellow, red);
  EXPECT_EQ(opponentsAt(166), yellow);
  EXPECT_EQ(opponentsAt(165), red);
}

TEST_F(DuelHudTest, TheConfirmKeyTakesTheGreatestThatIsReady) {
  PKRecordUserSkill::SetRoleSkillID(1, 2);
  hud().m_skillUI->init();
  // Just short of the 100 that a finisher needs. The three presses therefore fall through to the
  // special attack, then the chosen skill, then the plain blow, as each of the first two is
  // waiting after its use.
  hud().SetEnegyPoint(99.9f);
  for (int i = 0; i < 3; ++i) press(kConfirm);
  EXPECT_THAT(Journal::take(), ElementsAre("special", "skill 2", "attack"));
  EXPECT_NE(waiting("Self"), "");
  hud().SetEnegyPoint(100);
  // The game now refuses the finisher, so the key falls back to the plain attack and the energy
  // must not be spent. The next press, with the game willing, proves that it was kept.
  duel->isAllowed = false;
  press(kConfirm);
  EXPECT_THAT(Journal::take(), ElementsAre("attack")) << "refused, it stays full";
  duel->isAllowed = true;
  press(kConfirm);
  EXPECT_THAT(Journal::take(), ElementsAre("finisher"));
  EXPECT_EQ(text(path("m_energyUI/m_textEnergy")), "0%");
}

TEST_F(DuelHudTest, ASkillThatAnUpdateHasTakenAwayGivesWayToTheFirst) {
  // The stored choice names a skill that does not exist. The duel must still start, its clock must
  // run, and the button must offer skill 0 instead.
  PKRecordUserSkill::SetRoleSkillID(1, 7);
  fight();
  stepFor(1);
  EXPECT_LT(secondsLeft(), 120);
  tap(path("m_skillUI/Special"));
  EXPECT_THAT(Journal::take(), ElementsAre("skill 0"));

  auto role = RoleManager::instance->fighting();
  role->skillInfoIds.setText("");
  role->pkSkillInfoIds.setText("");
  fight();
  press(kConfirm);
  EXPECT_THAT(Journal::take(), ElementsAre("attack")) << "without any he still strikes";
}

TEST_F(DuelHudTest, AFingerHasAButtonForEachThing) {
  // The widget names mislead: Self releases the special attack, and Special uses the chosen skill.
  tap(path("m_skillUI/Roll"));
  tap(path("m_skillUI/Self"));
  tap(path("m_skillUI/Special"));
  EXPECT_THAT(Journal::take(), ElementsAre("roll", "special", "skill 0"));
  // 2.5 of 5 seconds are left, so the text reads 2.5 and the cover is half filled. A tap during
  // the wait must not reach the game.
  hud().SetRollCDTime(2.5f, 5);
  EXPECT_EQ(waiting("Roll"), "2.5");
  EXPECT_EQ(widget(path("m_skillUI/Roll/m_imageCD"))->get<Image>()->fillAmount(), 0.5f);
  tap(path("m_skillUI/Roll"));
  EXPECT_THAT(Journal::take(), IsEmpty());
  hud().SetRollCDTime(0, 5);
  EXPECT_EQ(waiting("Roll"), "");
  hud().SetEnegyPoint(100);
  tap(path("m_energyUI/Press"));
  EXPECT_THAT(Journal::take(), ElementsAre("finisher"));
}

// He always looks at his opponent, so that says nothing about his way.
TEST_F(DuelHudTest, HeWalksToWhereTheFingerLies) {
  Object& pad = *widget(path("m_objectMoveRole"));
  // Takes a point in the pad's own coordinates and turns it into a screen position for the input.
  // It also steps two frames, in which the hero may already walk, hence the Journal::take() after
  // a touch and before the frames that count.
  auto touch = [&](Touch::Phase phase, float aside, float higher = 0) {
    Input::feedTouch(0, phase, pad.getAbove<Canvas>()->toScreen(pad.toWorld({aside, higher, 0})));
    step(2);
  };
  touch(Touch::Phase::Began, 90);
  touch(Touch::Phase::Moved, -90);
  Journal::take();
  step(2);
  // One note for each frame while the finger lies there.
  EXPECT_THAT(Journal::take(), ElementsAre("left", "left"));
  touch(Touch::Phase::Moved, -90, 300);
  Journal::take();
  step(2);
  EXPECT_THAT(Journal::take(), IsEmpty()) << "the finger has left the pad";
  // The finger never lifted, so coming back to the pad is enough to walk again, without a new
  // Began.
  touch(Touch::Phase::Moved, -90);
  Journal::take();
  step();
  EXPECT_THAT(Journal::take(), ElementsAre("left"));
  touch(Touch::Phase::Ended, -90);
  Journal::take();
  step();
  EXPECT_THAT(Journal::take(), IsEmpty());
}

// --- the result

TEST_F(DuelHudTest, AResultCountsWhenItsPanelOpensAndOnlyOnce) {
  struct {
    int points;
    bool isWon;
    int after, highest;
  } cases[] = {{0, false, 0, 5}, {3, true, 4, 5}, {4, false, 3, 5}, {5, true, 6, 6}};
  ChallengeManager::HighPoint = 5;
  int duels = 0;
  for (const auto& one : cases) {
    ChallengeManager::PlayerPoint = one.points;
    fight();
    end(one.isWon);
    // end() has already opened the panel. This second Show() must not count the same duel again.
    PKResultPanel::Show();
    EXPECT_EQ(ChallengeManager::PKGameTimes, ++duels);
    EXPECT_EQ(ChallengeManager::PlayerPoint, one.after) << one.points;
    EXPECT_EQ(ChallengeManager::HighPoint, one.highest) << one.points;
    EXPECT_EQ(ChallengeManager::PKContinueWinTimes, one.isWon);
  }
  tap("PKResultPanel/backButtonBig");
  stepFor(5);
  EXPECT_EQ(ChallengeManager::PlayerPoint, 6) << "the stars only show it";
  // The game is killed and read back from its disk, so the points must have been stored by then.
  startAgain(Disk(player.path()), Disk::After::Kill);
  EXPECT_EQ(ChallengeManager::PlayerPoint, 6);
  EXPECT_EQ(ChallengeManager::PKGameTimes, duels);
}

TEST_F(DuelHudTest, AnOpponentOfThePlayersRoleHasAnotherPortrait) {
  auto portrait = [](int ownRole) {
    GameDataManager::setVal(G_DataType::Role_Id, ownRole);
    hud().init();
    return hud().m_imageEnemy->sprite();
  };
  auto usual = portrait(1), inBlue = portrait(2);
  // Without this check a missing picture would also differ from the usual one and pass.
  EXPECT_TRUE(inBlue);
  EXPECT_NE(inBlue, usual);
}

TEST_F(DuelHudTest, OnlyAWinnerWaves) {
  *GameModelHelper::m_Progress = 1;
  Resources::load<Template>("Managers/Models")->copy();
  step(5);
  std::string poses[2];
  for (bool isWon : {true, false}) {
    fight();
    end(isWon);
    // The figure needs some time to get into its pose before the name of the animation is read.
    stepFor(0.5f);
    auto figure = PKResultPanel::instance->m_hero->getModel();
    poses[isWon] = figure->getBelow<Animator>()->current().name;
    PKResultPanel::Hide();
  }
  EXPECT_NE(poses[true], poses[false]);
}

TEST_F(DuelHudTest, AWinnerSeesHisNewRankBeforeHeLeaves) {
  // The fourth point leads into the next rank. The first confirmation shows the old rank, the
  // three stars follow after about two seconds and the new name after two more; only then does a
  // second confirmation leave.
  ChallengeManager::PlayerPoint = 3;
  end(true);
  press(kConfirm);
  EXPECT_EQ(text("PKResultPanel/rankShow/winStatusText"), "恭喜达成");
  std::string before = text("PKResultPanel/rankShow/m_rank/m_name");
  EXPECT_FALSE(widget("PKResultPanel/confirmButton"));
  stepFor(2.1f);
  EXPECT_TRUE(widget("PKResultPanel/rankShow/threeStarShow"));
  stepFor(2);
  EXPECT_NE(text("PKResultPanel/rankShow/m_rank/m_name"), before);
  press(kConfirm);
  step(20);
  EXPECT_TRUE(widget("PKGameMainPanel"));
  EXPECT_FALSE(widget("PKResultPanel"));
}

TEST_F(DuelHudTest, WhoPressesTwiceSeesHisRankAndNoVideo) {
  stepFor(2);  // the server has answered, and there are videos
  end(false);
  EXPECT_TRUE(widget("PKResultPanel/objIosVideoBtn"));
  // The second press comes while the rank is being shown, and it must not fall through to the
  // video button.
  for (int i = 0; i < 2; ++i) press(kConfirm);
  step(3);
  EXPECT_FALSE(DeviceQuestion::top());
  stepFor(4);
  EXPECT_TRUE(widget("PKResultPanel/objIosVideoBtn"));
}

TEST_F(DuelHudTest, TheBackKeyLeadsToTheMenuAtAnyTime) {
  // The back key is tried on the result itself, then one second and five seconds after the rank
  // was called up.
  for (float later : {0.f, 1.f, 5.f}) {
    fight();
    end(false);
    if (later > 0) press(kConfirm);
    stepFor(later);
    press(kBack);
    step(20);
    EXPECT_TRUE(widget("UIMain")) << later;
    EXPECT_FALSE(widget("PKResultPanel"));
  }
}

}  // namespace
