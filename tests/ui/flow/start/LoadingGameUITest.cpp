/*
 * Lets the loading screen run by time alone and checks that its bar fills steadily, after which
 * the menu scene opens with its first panel and the loading screen is gone.
 */
#include "ui/flow/start/LoadingGameUI.h"

#include "tests/ui/flow/FlowTest.h"

namespace {

struct LoadingGameUITest : FlowTest {
  Object& screen = Resources::load<Template>("UI/LoadingGame")->copy();
  std::string percent() { return screen.find("Loading/Progress/Percent")->get<Text>()->text(); }
};

TEST_F(LoadingGameUITest, TheCoverComesWhenTheBarIsFull) {
  step();
  stepFor(0.98f);
  EXPECT_EQ(percent(), "50%");
  stepFor(0.8f);
  // At about 1.8 seconds the bar is not yet full.
  EXPECT_FALSE(widget("SelectModelUI"));
  stepFor(0.12f);
  EXPECT_EQ(Scene::name(), "Menu");
  EXPECT_TRUE(widget("SelectModelUI"));
  EXPECT_FALSE(Scene::find("LoadingGame(Clone)"));
  EXPECT_THAT(logged(), testing::IsEmpty());
}

}  // namespace
