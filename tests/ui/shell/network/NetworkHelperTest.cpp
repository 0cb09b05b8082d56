/*
 * Follows a helper object from its first use until it removes itself, and a notice panel through
 * confirm, back and a tap on its close button.
 */
#include "ui/shell/network/NetworkHelper.h"

#include "engine/scene/Scene.h"
#include "tests/support/PanelTest.h"

namespace {

struct NetworkHelperTest : PanelTest {};

TEST_F(NetworkHelperTest, IsGoneThreeSecondsAfterTheNetworkCame) {
  auto isThere = [] { return bool(Scene::find("NetWorkHelper")); };
  NetworkHelper& helper = NetworkHelper::instance();
  stepFor(4);
  EXPECT_TRUE(isThere());
  helper.openNet();
  stepFor(2);
  // The second call comes two seconds after the first and must not start the wait anew: the object
  // is gone at 3.1 seconds, not at 5.
  NetworkHelper::instance().openNet();
  EXPECT_TRUE(isThere());
  stepFor(1.1f);
  EXPECT_FALSE(isThere());
  NetworkHelper::instance();
  EXPECT_TRUE(isThere()) << "another one, for the next time";
}

TEST_F(NetworkHelperTest, TheNoticeClosesInEveryWay) {
  for (int key : {kConfirm, kBack}) {
    UIManager::instance->ShowPanel("NoNetworkAlertView");
    step();
    EXPECT_TRUE(widget("NoNetworkAlertView"));
    press(key);
    EXPECT_FALSE(widget("NoNetworkAlertView")) << key;
  }
  UIManager::instance->ShowPanel("NoNetworkAlertView");
  stepFor(0.5f);
  tap("NoNetworkAlertView/Plate/Close");
  EXPECT_FALSE(widget("NoNetworkAlertView"));
}

}  // namespace
