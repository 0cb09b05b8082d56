/*
 * Runs the effects that widgets get from templates and checks their values at chosen moments. Each
 * test builds a widget from the components it needs, steps the time and reads the widget;
 * callbacks write to the journal when an effect is done. Some components here are no tweens but
 * set up a widget once, by a server value, an order or the screen.
 */
#include "engine/scene/Template.h"
#include "engine/ui/SortingOrder.h"
#include "services/server/ServerData.h"
#include "tests/support/CanvasTest.h"
#include "tests/support/ContentFolder.h"
#include "ui/shell/effects/UITweenEffectBase.h"

namespace {

struct UITweenEffectTest : CanvasTest {
  ContentFolder content;

  // All widgets share one file name, so each is loaded fresh after the file is written.
  Object& make(const std::string& components) {
    content.write(
        "Widget.xml", "<object name='Widget'><Rectangle size='10 10'/><Image/>" + components + "</object>");
    return Resources::loadFresh<Template>("Widget")->copy(&canvas);
  }
  static std::string noted() { return fmt::format("{}", fmt::join(Journal::take(), " ")); }
};

TEST_F(UITweenEffectTest, FadesTwiceAfterASingleDelay) {
  Object& widget =
      make("<UIDotweenAlphaEffect delay='0.5' duration='1' loopTimer='2' targetAlpha='1' image='.'/>");
  auto alpha = [&] { return widget.get<Image>()->colour().a; };
  EXPECT_EQ(alpha(), 1) << "it waits for its start";
  widget.get<UITweenEffectBase>()->Init({widget, [] { Journal::note("done"); }});
  stepFor(0.5f);
  EXPECT_EQ(alpha(), 0);
  stepFor(0.5f);
  EXPECT_NEAR(alpha(), 0.5f, 0.05f);
  // 1.6 s in all, less 0.5 s of delay and 1 s for the first round, leaves 0.1 s of the second. A
  // repeated delay would still show another value.
  stepFor(0.6f);
  EXPECT_NEAR(alpha(), 0.1f, 0.06f) << "once more from the start";
  EXPECT_EQ(noted(), "");
  stepFor(2);
  EXPECT_EQ(alpha(), 1);
  EXPECT_EQ(noted(), "done");
}

TEST_F(UITweenEffectTest, EndsExactlyAtItsTarget) {
  Object& widget = make(
      "<UIDotweenMoveEffect targetPos='100 50 0' isLocal='true' duration='0.37' isEnable='true'/>"
      "<UIDotweenRotateEffect targetAngels='0 0 90' isLocal='true' duration='0.37' isEnable='true'/>"
      "<UIDotweenScaleEffect startSize='0.5' targetSize='3' duration='0.37' isEnable='true'/>");
  EXPECT_EQ(widget.localScale(), Vec3(1));
  stepFor(0.2f);
  // 0.2 s of 0.37 s is 54 percent: x is at 54 of 100 and the angle near 48 of 90. The tolerance
  // leaves room for the size of a step.
  EXPECT_NEAR(widget.localPosition().x, 54, 6);
  EXPECT_NEAR(widget.localEuler().z, 48, 6);
  widget.setActive(false);
  EXPECT_EQ(widget.localPosition(), Vec3(0)) << "back to where it began";
  widget.setActive(true);
  // Activating starts the effect from the beginning, and 0.5 s is enough for the whole 0.37 s.
  stepFor(0.5f);
  EXPECT_EQ(widget.localPosition(), Vec3(100, 50, 0));
  EXPECT_EQ(widget.localScale(), Vec3(3));
  EXPECT_NEAR(widget.localEuler().z, 90, 0.01f);
}

TEST_F(UITweenEffectTest, AnEndMayBeTheNextBeginning) {
  Object& widget = make("<UIDotweenScaleEffect startSize='1' targetSize='2' duration='0.1'/>");
  UITweenEffectBase& effect = *widget.get<UITweenEffectBase>();
  // Init is called again from within the end of the same effect; finishing the first run must not
  // wipe out the second.
  effect.Init({widget, [&] { effect.Init({widget, [] { Journal::note("second"); }}); }});
  stepFor(0.5f);
  EXPECT_EQ(noted(), "second");
  // With no rounds to count down the effect does not end, so its callback stays silent.
  effect.loopTimer = 0;
  effect.Init({widget, [] { Journal::note("never"); }});
  stepFor(3);
  EXPECT_EQ(noted(), "");
}

TEST_F(UITweenEffectTest, TheServerDecidesAboutHands) {
  // Only "1" shows the hand; an empty or unknown value hides it.
  for (auto [value, isShown] : {std::pair("", false), {"0", false}, {"yes", false}, {"1", true}}) {
    (*ServerData::Dynamicparams)["showFinger"] = value;
    EXPECT_EQ(make("<UIFinger/>").isActive(), isShown) << value;
  }
}

TEST_F(UITweenEffectTest, AWidgetMayHaveAnOrderOfItsOwn) {
  Object& widget = make("<UIDepath order='5'/>");
  step();
  EXPECT_EQ(widget.get<SortingOrder>()->order(), 5);
}

TEST_F(UITweenEffectTest, TabletsHaveASizeOfTheirOwn) {
  const char* kSet = "<IosImageSizeSet rectImage='.' m_IPadScale='2 2 2' m_IPadPos='7 0 0'/>";
  // The shape of the screen decides, not its size: 2048 by 1536 is 1.33 and takes the tablet
  // values, while 1.78 and 1.7 keep the widget as it is.
  for (auto [screen, scale] : {std::pair(Vec2(2048, 1536), 2), {{1920, 1080}, 1}, {{1700, 1000}, 1}}) {
    Screen::pixels = screen;
    Object& widget = make(kSet);
    step();
    EXPECT_EQ(widget.localScale(), Vec3(float(scale))) << screen.x;
    EXPECT_EQ(widget.localPosition().x, scale == 2 ? 7 : 0);
  }
}

}  // namespace
