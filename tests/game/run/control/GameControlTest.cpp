#include "game/run/control/GameControl.h"

#include "tests/ui/flow/FlowTest.h"
#include "ui/menu/UIMain.h"

namespace {

using GameControlTest = FlowTest;

// Here the scene lacks everything else that a run needs.
TEST_F(GameControlTest, ALevelThatCannotBeginLeadsBackToTheMenu) {
  Object::create("Control").add<GameControl>();
  step(2);
  EXPECT_THAT(logged(), testing::Contains(testing::HasSubstr("the start of a level")));
  ASSERT_TRUE(facade().isChanging());
  while (facade().isChanging()) step();
  EXPECT_TRUE(widget(UIMain::Name));
}

}  // namespace
