/*
 * Checks that the debug overlay can draw very long logs and rare characters, by rendering to a
 * hidden display and reading the picture back. Two small components draw text in their overlay
 * hook, and the fixture opens graphics and window around each test.
 */
#include "engine/debug/OverlayWindow.h"

#include "engine/debug/Overlay.h"
#include "engine/render/Graphics.h"
#include "engine/render/Screen.h"
#include "engine/render/Texture.h"
#include "tests/support/EngineTest.h"
#include "tests/support/GraphicsDriver.h"

namespace {

struct LongLog : Component {
  static const Class description;
  void onOverlay() override {
    Overlay::scrolledText({0, 0, Screen::pixels.x, Screen::pixels.y}, scroll, text, {.fontSize = 8});
  }
  std::string text;
  Vec2 scroll{0};
};
const Class LongLog::description = Class::of<LongLog>("TestLongLog");

struct Caption : Component {
  static const Class description;
  void onOverlay() override { Overlay::label({0, 0, 200, 60}, text, {.fontSize = 40}); }
  std::string text;
};
const Class Caption::description = Class::of<Caption>("TestCaption");

struct OverlayWindowTest : EngineTest {
  OverlayWindowTest() {
    // The size is set before graphics start, and put back at the end because it is static and
    // would reach later tests.
    Screen::pixels = {2400, 1080};
    Graphics::start(Display::Hidden);
    keepGraphicsDriver();
    OverlayWindow::open();
  }
  ~OverlayWindowTest() override {
    OverlayWindow::close();
    Graphics::stop();
    Screen::pixels = Screen::kReference;
  }
};

TEST_F(OverlayWindowTest, ALogMayFillTheLargestScreen) {
  auto& log = Object::create("Log").add<LongLog>();
  // One text has spaces to break at, one has line feeds and one has neither.
  for (const char* line : {"HHHHHHH ", "HHHHHHHHHHHHHHHHHHHHHHHHHHHHHHHHHHHHHHH\n", "中"}) {
    log.text.clear();
    while (log.text.size() < 400000) log.text += line;
    step();
    std::vector<Rgba8> pixels = Graphics::picture()->pixels();
    // Looks for bright pixels in the last 24000, which are ten rows of 2400; text that gave out
    // early would leave them dark.
    bool isFilled =
        std::any_of(pixels.end() - 2400 * 10, pixels.end(), [](Rgba8 one) { return one.r > 100; });
    EXPECT_TRUE(isFilled) << line;
  }
}

TEST_F(OverlayWindowTest, RareLettersAreShownToo) {
  auto& caption = Object::create("Caption").add<Caption>();
  std::set<std::string> pictures;
  for (const char* letter : {"中", "桔", "柚", "?"}) {
    caption.text = letter;
    step(2);
    pictures.insert(Graphics::picture()->encodePng());
  }
  // A letter that was left out or drawn as "?" would give a picture that is already in the set,
  // and fewer than four would remain.
  EXPECT_EQ(pictures.size(), 4u);
}

}  // namespace
