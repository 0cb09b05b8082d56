// The whole game on the way to a duel and back. At each step the phone may end it, and at most of them the player may leave.
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/Engine.h"
#include "engine/play/PlayScript.h"
#include "engine/play/ScriptHand.h"
#include "engine/scene/Scene.h"
#include "engine/storage/FreshFolder.h"
#include "game/pk/PKTutorial.h"
#include "tests/support/Disk.h"
#include "tests/support/NoErrors.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/pk/ranks/ChallengeManager.h"
#include "ui/shell/panels/UIManager.h"

namespace {

// The points and duels that count before the duel on this way is decided. Its result adds one to
// both, so 9 and 2 become 10 and 3.
constexpr int kPoints = 9, kDuels = 2, kOwnRole = 100, kTriedRole = 102;

enum class Leave { No, ByBackKey, ByPause };

// One stretch of the way. Its script goes on from where the one before it ended, so it works only
// after all earlier ones have run. The other fields tell what holds at its end: how the player may
// leave from there, whether the result counts yet, and which role he has.
struct Step {
  const char* script;
  Leave leave;
  int results = 0;  // that count from here on
  int role = kOwnRole;
};

// The order of the rows is the order of play. The tried role is his from the confirmed offer until
// he is back in the lobby, and the result counts from the row in which the result panel shows up,
// before he has confirmed anything.
const Step kWay[] = {
    {R"(duel lobby 9
        wait 3                  # so long nobody can ask for another video
        touch 518 63            # a role whom the player lacks
        wait 0.3)",
     Leave::ByBackKey},
    {R"(tap PKGameMainPanel/Info/objIosOnTrialBtn
        wait 0.3
        press confirm
        until top PrepareForMatchPanel 5)",
     Leave::ByBackKey, 0, kTriedRole},
    {R"(tap PrepareForMatchPanel/m_page/Start
        wait 0.5)",
     Leave::No, 0, kTriedRole},
    {"until panel PKLoadingPanel 20", Leave::No, 0, kTriedRole},
    {R"(until panel PKGameRunPanel 40
        wait 0.3
        press back
        until top GamePausePanel 2
        wait 5                  # longer than the opening
        press back
        until top PKGameRunPanel 2)",
     Leave::ByPause, 0, kTriedRole},
    {R"(until duel begins 2
        duel finisher
        wait 0.3
        press back
        until top GamePausePanel 2
        wait 1
        press back
        until top PKGameRunPanel 2
        wait 4)",
     Leave::ByPause, 0, kTriedRole},
    {R"(foe falls
        until duel over 1
        press back
        wait 1)",
     Leave::No, 0, kTriedRole},
    {"until top PKResultPanel 20", Leave::ByBackKey, 1, kTriedRole},
    {R"(press confirm
        wait 1)",
     Leave::ByBackKey, 1, kTriedRole},
    {R"(wait 4
        press confirm
        until top PKGameMainPanel 20)",
     Leave::ByBackKey, 1},
};

class WayTest : public testing::Test {
 protected:
  WayTest() {
    startGame();
    PKTutorial::IsPKTutorial = 0;
  }
  ~WayTest() override {
    ScriptHand::begin();  // other tests have steady frames
    Engine::stop();
  }

  // This also serves for starting again over the same folder: whatever files lie there at that
  // moment are what the game finds. The fixed seed keeps the runs alike.
  void startGame() {
    ScriptHand::begin();
    Engine::start({.display = Display::None, .data = player.path(), .seed = 1});
    for (auto entered = Scene::load(0); !entered->isDone;) ScriptHand::passFrame();
    play("until panel SelectModelUI 5");
  }
  static void play(const char* script) { PlayScript("way", script).run(); }
  // Both ways must end in the main menu. From a running duel the way leads through the pause panel
  // and a question to confirm; elsewhere the back key is enough.
  static void leave(Leave way) {
    if (way == Leave::ByPause)
      play(R"(press back
              until top GamePausePanel 2
              wait 0.5
              press down
              press confirm
              until top UIUniversalView 2
              wait 0.5
              press confirm
              wait 3)");
    auto isInMenu = [] {
      Ref<Object> menu = UIManager::instance->GetPanel("UIMain");
      // The panel may not exist yet, so the reference is tested before it is used.
      return menu && menu->isActive();
    };
    // Up to three presses, depending on how deep he is. The menu is looked for before every press,
    // so none is spent on the menu itself.
    for (int i = 0; way == Leave::ByBackKey && i < 3 && !isInMenu(); ++i) play("press back\nwait 3");
    play("until panel UIMain 1");
  }
  static void expect(int results, int role) {
    EXPECT_EQ(ChallengeManager::PlayerPoint, kPoints + results);
    EXPECT_EQ(ChallengeManager::PKGameTimes, kDuels + results);
    EXPECT_EQ(RoleManager::instance->curRoleID(), role);
  }

  // Members are destroyed in reverse order, so this one outlives the folder and the disk. The
  // folder comes before the disk, which needs its path.
  NoErrors noErrors;
  FreshFolder player;
  Disk disk{player.path()};
};

TEST_F(WayTest, AResultCountsOnceItsPanelIsThereAndATriedRoleIsGivenBackWhereverThePhoneEndsTheGame) {
  std::vector<Disk::Files> ends;
  // The way is played once, and after every step the files are kept as a kill at that point would
  // leave them. The second loop starts the game from each of these sets, so the two loops must go
  // through the steps in the same order.
  for (const Step& step : kWay) {
    play(step.script);
    expect(step.results, step.role);
    ScriptHand::passFrame();
    ends.push_back(disk.left(Disk::After::Kill));
  }
  for (std::size_t i = 0; i < ends.size(); ++i) {
    SCOPED_TRACE(kWay[i].script);
    Engine::stop();
    disk.put(ends[i]);
    startGame();
    // The count of results must be that of the step, but the role is his own at every one, even
    // where he was playing the tried one when the game ended.
    expect(kWay[i].results, kOwnRole);
  }
}

TEST_F(WayTest, WhoLeavesGetsHisOwnRoleBackAndOnlyTheResultThatHeHasSeen) {
  for (const Step& last : kWay) {
    if (last.leave == Leave::No) continue;
    SCOPED_TRACE(last.script);
    // Leaving ends in the menu, so every round plays the way again from its first step up to and
    // including this one. That first step also has to bring points and duels back to their start,
    // since several rounds gain a result and still expect no more than one.
    for (const Step* step = kWay; step <= &last; ++step) play(step->script);
    leave(last.leave);
    expect(last.results, kOwnRole);
  }
}

// At this pace his last blow comes just after the time for which the guard is taught.
TEST_F(WayTest, InTheLessonOnGuardingTheHeroIsSafeUntilTheOpponentHasStruckAllHisBlows) {
  play(R"(start duel role 3 pet 0 rank 1
          duel teaches
          until panel PKGameRunPanel 40)");
  // The pace is changed after the loading is done, and the fixture's destructor sets the steady
  // frames again for later tests.
  ScriptHand::setFrames(1 / 30.f, 1 / 30.f);
  // After the lessons on rolling and striking, the guard is held to the left. At least nine tenths
  // of his health must remain at the end, which leaves room for the little that a guard lets
  // through.
  play(R"(until panel UISpeak 20
          wait 0.8
          press confirm
          wait 0.8
          press confirm
          until not panel UISpeak 2
          wait 1.5
          duel rolls
          until panel UISpeak 10
          wait 0.8
          press confirm
          until not panel UISpeak 2
          wait 1
          press confirm           # a blow
          until panel UISpeak 20
          wait 0.8
          press confirm
          until not panel UISpeak 2
          wait 1
          press left
          until panel UISpeak 10
          wait 2
          expect hero health >= 0.9)");
}

}  // namespace
