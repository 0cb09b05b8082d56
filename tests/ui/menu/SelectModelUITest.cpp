#include "ui/menu/SelectModelUI.h"

#include "core/saved/Saved.h"
#include "engine/device/Application.h"
#include "tests/ui/flow/FlowTest.h"

namespace {

struct SelectModelUITest : FlowTest {
  static bool isAgreed() { return bool(widget("SelectModelUI/Consent/Mark")); }
  static bool isPointedAt() { return bool(widget("SelectModelUI/Consent/Arrow")); }
  Saved<int> kept{"FirstLoading", Store::Plain};
};

TEST_F(SelectModelUITest, WhoPlaysHasAgreed) {
  SelectModelUI::Show();
  stepFor(1);
  EXPECT_FALSE(isAgreed());
  EXPECT_TRUE(isPointedAt());
  tap("SelectModelUI/Start");
  EXPECT_TRUE(widget("SelectModelUI"));
  EXPECT_EQ(UIManager::instance->AlertTipPanel->childCount(), 1);

  press(kKeyDown);
  press(kConfirm);
  EXPECT_TRUE(isAgreed());
  EXPECT_EQ(UIManager::instance->AlertTipPanel->childCount(), 0) << "nobody needs to be told any more";
  EXPECT_FALSE(isPointedAt());
  EXPECT_EQ(kept, 1);
  press(kKeyUp);
  press(kConfirm);
  EXPECT_FALSE(widget("SelectModelUI"));
  EXPECT_TRUE(widget("UIMain"));

  press(kBack);
  EXPECT_TRUE(widget("SelectModelUI"));
  tap("SelectModelUI/Consent");
  EXPECT_EQ(kept, 0) << "it can be taken back";
  UIManager::instance->HidePanel("SelectModelUI", true);
  SelectModelUI::Show();
  EXPECT_TRUE(isPointedAt());

  press(kBack);
  EXPECT_TRUE(Application::isQuitting());
  EXPECT_THAT(logged(), testing::IsEmpty());
}

}  // namespace
