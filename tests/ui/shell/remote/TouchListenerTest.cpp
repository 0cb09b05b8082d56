/*
 * Draws strokes and presses keys to check when a panel answers them. The listener notes "previous"
 * or "next" in the Journal, and take() empties it, so an expectation covers just the strokes since
 * the last one. The second test watches the page of a Pager instead.
 */
#include "ui/shell/remote/TouchListener.h"

#include "engine/device/Platform.h"
#include "tests/support/PanelTest.h"
#include "ui/gear/panels/Pager.h"

namespace {

struct TouchListenerTest : PanelTest {};

TEST_F(TouchListenerTest, HearsEachWayOnceOnTheTopPanel) {
  UIManager::instance->ShowPanel("NoticeUI");
  Component& panel = *UIManager::instance->GetPanel("NoticeUI")->get<Component>();
  GameHelper::addTouchListener(
      panel, Callback<>([] { Journal::note("previous"); }), Callback<>([] { Journal::note("next"); }));
  draw({900, 300}, {300, 320});
  EXPECT_THAT(Journal::take(), testing::ElementsAre("next"));
  draw({300, 300}, {900, 320});
  EXPECT_THAT(Journal::take(), testing::ElementsAre("previous"));
  // Neither stroke may count: the first goes just 50 to the right, the second goes 200 across but
  // 500 down.
  draw({300, 300}, {350, 300});
  draw({300, 100}, {500, 600});
  UIManager::instance->ShowPanel("UIUniversalView");
  draw({900, 300}, {300, 320});
  EXPECT_THAT(Journal::take(), testing::IsEmpty());
}

TEST_F(TouchListenerTest, ANameWithAnADoesNotChangeThePicture) {
  platform.hasDevelopmentKeys = true;
  UIManager::instance->ShowPanel("LoginPlayerInfoPanel");
  const Pager& pictures = *widget("LoginPlayerInfoPanel")->get<Pager>();
  press(kKeyD);
  EXPECT_EQ(pictures.page(), 2);
  tap("LoginPlayerInfoPanel/Plate/m_nickName");
  step();
  // One D against two As, so that turns of the page could not cancel each other out.
  press(kKeyD);
  press(kKeyA);
  press(kKeyA);
  EXPECT_EQ(pictures.page(), 2);
}

}  // namespace
