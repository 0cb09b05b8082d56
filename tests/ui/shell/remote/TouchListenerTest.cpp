#include "ui/shell/remote/TouchListener.h"

#include "tests/support/PanelTest.h"

namespace {

struct TouchListenerTest : PanelTest {
  void draw(Vec2 from, Vec2 to) {
    Input::feedTouch(0, Touch::Phase::Began, from);
    step();
    for (float share : {0.3f, 0.6f, 0.9f, 1.f}) {
      Input::feedTouch(0, Touch::Phase::Moved, from + (to - from) * share);
      step();
    }
    Input::feedTouch(0, Touch::Phase::Ended, to);
    step();
  }
};

TEST_F(TouchListenerTest, HearsEachWayOnceOnTheTopPanel) {
  UIManager::instance->ShowPanel("NoticeUI");
  Component& panel = *UIManager::instance->GetPanel("NoticeUI")->get<Component>();
  GameHelper::addTouchListener(
      panel, Callback<>([] { Journal::note("previous"); }), Callback<>([] { Journal::note("next"); }));
  draw({900, 300}, {300, 320});
  EXPECT_THAT(Journal::take(), testing::ElementsAre("next"));
  draw({300, 300}, {900, 320});
  EXPECT_THAT(Journal::take(), testing::ElementsAre("previous"));
  draw({300, 300}, {350, 300});
  draw({300, 100}, {500, 600});
  UIManager::instance->ShowPanel("UIUniversalView");
  draw({900, 300}, {300, 320});
  EXPECT_THAT(Journal::take(), testing::IsEmpty());
}

}  // namespace
