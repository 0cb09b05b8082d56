/*
 * Follows a change of scene from the request to the new scene's first panel. A request closes the
 * open panels and shows the loading panel at once, the scene itself is loaded some frames later,
 * and the menu then opens the panel asked for. During this time the facade counts as changing and
 * further requests are dropped. Returns to the menu also feed the counters of games played.
 */
#include "ui/flow/scenes/SceneChanger.h"

#include "services/logs/LogSender.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/audio/MusicManager.h"
#include "ui/menu/UIMain.h"
#include "ui/pk/ranks/ChallengeManager.h"
#include "ui/shell/dialogs/UIUniversalView.h"

namespace {

using testing::IsEmpty;

constexpr const char* kLoading = "LoadGameScenePanel";

struct SceneChangerTest : FlowTest {
  void waitFor(const std::string& panel) {
    // The number of frames a change takes is left open, but 100 steps without the panel count as a
    // failure instead of an endless wait.
    for (int i = 0; i < 100 && !widget(panel); ++i) step();
    EXPECT_TRUE(widget(panel)) << panel;
  }
};

TEST_F(SceneChangerTest, ALevelLoadsBehindItsGoal) {
  UIManager::instance->ShowPanel("UIMain");
  ModelLevelManager::instance->CurLevelID = 4;
  // The run's progress is set beforehand, so the 0.5 read later can be told from the 0 that holds
  // before a load begins.
  game->loaded = 0.5f;
  facade().GoToLevelModelScene();
  EXPECT_FALSE(widget("UIMain")) << "it would hear the remote control";
  EXPECT_EQ(text("LoadGameScenePanel/Plate/m_tip"), "关卡目标");
  EXPECT_EQ(text("LoadGameScenePanel/Plate/m_target"),
            ModelLevelManager::instance->getModelLevelMessage(4)->descriptionText);
  step(3);
  EXPECT_NE(Scene::name(), "Run") << "the loading panel is drawn before the load holds the game up";
  step(3);
  EXPECT_EQ(Scene::name(), "Run");
  EXPECT_FLOAT_EQ(facade().GetLevelLoadProgress(), 0.5f) << "the run says how far it is";
  EXPECT_TRUE(widget(kLoading)) << "the run hides it";
  EXPECT_THAT(logged(), IsEmpty());
}

TEST_F(SceneChangerTest, AnEndlessRunHasNoLevel) {
  facade().GotoGameScene();
  EXPECT_EQ(GameDataManager::getVali(G_DataType::Game_Level), -1);
  EXPECT_GT(GameDataManager::getVali(G_DataType::Health_Max), 0) << "the hero has what he takes along";
  step(4);
  EXPECT_EQ(Scene::name(), "Run");
}

TEST_F(SceneChangerTest, TheMenuOpensWithWhatIsAskedFor) {
  const std::pair<int, const char*> cases[] = {
      {WQUIInterface::kMainMenu, "UIMain"},
      {WQUIInterface::kMap, "LevelMapUISnow"},
      {WQUIInterface::kActivities, "UIActivity"}};
  for (auto [first, panel] : cases) {
    // Each round has to come from a run again, since the one before ended in the menu.
    enter("Run");
    GameDataManager::setVal(G_DataType::Game_Level, 4);
    GameDataManager::ResetInGame();  // as its scene does
    UIManager::instance->HidePanels();
    facade().GotoMenuScene(first);
    EXPECT_EQ(text("LoadGameScenePanel/Plate/m_tip"), "小提示");
    EXPECT_EQ(facade().GetLevelLoadProgress(), 0) << "the load has not begun yet";
    waitFor(panel);
    EXPECT_FALSE(widget(kLoading));
    EXPECT_EQ(Scene::name(), "Menu");
    EXPECT_EQ(LogSender::CurLevel(), -9999) << "what is bought in the menu is not bought in that fight";
    // The change is still going on when the panel first appears, and a request made then would be
    // dropped, so some frames pass before the next round.
    step(3);
  }
  // Three returns from a run make three games, whichever panel was asked for.
  EXPECT_EQ(DataController::instance->GameTimes, 3);
  EXPECT_EQ(ChallengeManager::NormalGameTimes, 3);

  UIManager::instance->HidePanels();
  facade().GotoMenuScene(5);
  step(20);
  EXPECT_FALSE(UIManager::instance->GetTopPanel()) << "nothing stands for that number";
  EXPECT_THAT(logged(), IsEmpty());
}

// Whoever asked it is gone with the old scene.
TEST_F(SceneChangerTest, AnOpenQuestionEndsWithTheScene) {
  enter("Run");
  int answers = 0;
  UIUniversalView::Show({.info = "?", .ok = "ok", .callback = Callback<int>([&](int) { ++answers; })});
  facade().GotoMenuScene(WQUIInterface::kMainMenu);
  // The keys are pressed after the change was asked for. None of them may reach the question's
  // callback, whose owner belongs to the scene being left.
  for (int key : {kConfirm, kBack, kKeyLeft}) press(key);
  waitFor("UIMain");
  EXPECT_FALSE(widget("UIUniversalView"));
  EXPECT_EQ(answers, 0);
}

TEST_F(SceneChangerTest, APressWhileTheMenuStillOpensLosesNoPanel) {
  facade().GotoMenuScene(WQUIInterface::kMainMenu);
  waitFor("UIMain");
  // The press below tests something only if the change is still under way, so the test stops here
  // otherwise.
  ASSERT_TRUE(facade().isChanging());
  UIMain::instance->OnClickStartGame();
  step(5);
  EXPECT_TRUE(widget("LevelMapUISnow"));
}

TEST_F(SceneChangerTest, ASecondPressChangesNothing) {
  facade().GotoMenuScene(WQUIInterface::kMainMenu);
  facade().GotoMenuScene(WQUIInterface::kMainMenu);
  facade().GoToLevelModelScene();
  step(20);
  // Two requests for the menu count as one game, and the request for a level in between does not
  // win over the first.
  EXPECT_EQ(DataController::instance->GameTimes, 1);
  EXPECT_EQ(Scene::name(), "Menu");
  EXPECT_TRUE(widget("UIMain"));
}

TEST_F(SceneChangerTest, APKFightIsNoNormalGame) {
  // The mode is set before the fight starts, and the return to the menu must then leave the
  // counter of normal games at 0.
  GameDataManager::SetGameMode(GameModel::PK赛模式);
  facade().GoToPKGame();
  stepFor(3);  // both fighters are introduced first
  EXPECT_EQ(Scene::name(), "PK");
  facade().GotoMenuScene(WQUIInterface::kMainMenu);
  waitFor("UIMain");
  EXPECT_EQ(ChallengeManager::NormalGameTimes, 0);
}

}  // namespace
