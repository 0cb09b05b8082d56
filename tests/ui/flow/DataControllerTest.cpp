/*
 * Checks how the game's data is started and how it is reset for a run. The first test builds a
 * small scene itself, with one manager left out; the second works in the full scene of FlowTest.
 */
#include "ui/flow/DataController.h"

#include "tests/ui/flow/FlowTest.h"
#include "ui/hud/run/GameRunBossUI.h"
#include "ui/levelmode/ModelLevelInterface.h"
#include "ui/shop/vip/VIPManager.h"

namespace {

struct DataControllerTest : EngineTest {
  DataControllerTest() {
    Preferences::open();
    TestDevice::install();
    Resources::load<Template>("UI/UIRoot")->copy();
    Object::create("Items").add<ItemManager>();
    Resources::load<Template>("Managers/Services")->copy();
  }
  GameContent content;
  DataFolder player;
  TestDevice phone;
};

TEST_F(DataControllerTest, AManagerThatFailsDoesNotStopTheOthers) {
  Object::create("Game").add<DataController>();  // there is no ModelLevelManager
  step(5);
  // One line for the one manager that is absent; VIP and levels below have to work in spite of it.
  EXPECT_THAT(logged(), testing::ElementsAre(testing::HasSubstr("in levels")));
  EXPECT_TRUE(VIPManager::instance->getMessage(1));
  EXPECT_TRUE(*ModelLevelUIController::ModelLevelImpl);
}

TEST_F(FlowTest, EveryRunBeginsWithoutBosses) {
  GameRunBossUI::s_bossCount->push_back({{1, 2}});
  *GameRunBossUI::s_bossIndex = 3;
  DataController::instance->initGameData();
  EXPECT_TRUE(GameRunBossUI::s_bossCount->empty());
  EXPECT_EQ(*GameRunBossUI::s_bossIndex, 0);
}

}  // namespace
