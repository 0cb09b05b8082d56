// A window that changes leaves an open panel as if it had been opened so.
#include <sstream>

#include "app/players/WhatIf.h"
#include "engine/render/Screen.h"
#include "engine/ui/ScrollView.h"
#include "tests/support/PanelNames.h"
#include "tests/ui/gear/panels/NoStage.h"
#include "ui/shell/remote/IptvManager.h"

namespace {

const Vec2 kUsual{1280, 720}, kHigh{960, 720}, kWide{1600, 720};

struct WindowSizeTest : FlowTest {
  WindowSizeTest() { facade().SetUIInterface(std::make_shared<NoStage>()); }
  ~WindowSizeTest() override { Screen::pixels = kUsual; }

  static void resize(Vec2 window) {
    Screen::pixels = window;
    Canvas::refreshAll();  // as each drawn frame does
  }

  // A line for each widget, with its corners.
  static std::string layoutOf(Object& panel) {
    std::string lines;
    for (const Ref<Rectangle>& widget : panel.getAllBelow<Rectangle>(Inactive::LeaveOut)) {
      Rect area = widget->bounds();
      Vec3 low = widget->object().toWorld({area.x, area.y, 0});
      Vec3 high = widget->object().toWorld({area.right(), area.top(), 0});
      lines += fmt::format("{} {:.1f} {:.1f} {:.1f} {:.1f}\n", widget->path(), low.x, low.y, high.x, high.y);
    }
    return lines;
  }

  // Each panel is opened in the first window, and seen in the last.
  static std::string look(const std::vector<Vec2>& windows) {
    std::string all;
    for (const std::string& name : panelNames()) {
      resize(windows.front());
      UIManager::instance->ShowPanel(name);
      for (Vec2 window : windows) {
        resize(window);
        step(2);
      }
      step(40 - 2 * int(windows.size()));
      all += layoutOf(*UIManager::instance->GetPanel(name));
      UIManager::instance->HidePanels();
      step(2);
    }
    return all;
  }
};

TEST_F(WindowSizeTest, NoPanelRemembersTheWindowInWhichItWasOpened) {
  auto seen = WhatIf::play({[] { return look({kHigh}); }, [] { return look({kUsual, kWide, kHigh}); }});
  std::istringstream opened(seen[0]), changed(seen[1]);
  for (std::string one, other; std::getline(opened, one);) {
    std::getline(changed, other);
    ASSERT_EQ(one, other);
  }
}

TEST_F(WindowSizeTest, AListThatShowsLessStillShowsItsFocus) {
  resize(kWide);
  UIManager::instance->ShowPanel("LevelMapUISnow");
  stepFor(0.5f);
  for (int i = 0; i < 5; ++i) press(kKeyRight);  // to the last place that can be seen
  stepFor(0.5f);
  resize(kUsual);
  stepFor(0.5f);
  Object& focus = IptvManager::Instance->focused()->object();
  Ref<ScrollView> map = focus.getAbove<ScrollView>();
  ASSERT_TRUE(map);
  EXPECT_TRUE(map->rectangle().bounds().contains(Vec2(map->object().toLocal(focus.position()))));
}

}  // namespace
