/*
 * Loads widgets from the content folders and checks that they work, that a bar's fill follows its
 * value, and that one failing widget does not spoil the canvas for the others. The show method
 * registers the folders before it loads the project and the template, and the fixture's destructor
 * forgets them again, so that later tests do not find them.
 */
#include "engine/ui/Widget.h"

#include "engine/scene/Project.h"
#include "engine/scene/Template.h"
#include "engine/ui/Button.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "tests/support/CanvasTest.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct WidgetsTest : CanvasTest {
  // A panel from the tests' own content, with the widgets as the game has them.
  Object& show(const std::string& path) {
    Resources::addFolder(Resources::ownFolder());
    Resources::addFolder(Resources::ownFolder().parent_path() / "tests/play/Gallery");
    Project::load();
    return Resources::load<Template>(path)->copy(&canvas);
  }
  ~WidgetsTest() override { Resources::forgetFolders(); }
};

TEST_F(WidgetsTest, ALayoutBringsEveryWidgetToLife) {
  Object& panel = show("UI/Gallery");
  step();
  EXPECT_THAT(logged(), IsEmpty());
  Ref<Button> leave = panel.findBelow("Leave")->get<Button>();
  leave->clicked.add(panel, [] { Journal::note("left"); });
  tap(Vec2(leave->object().position()));
  EXPECT_THAT(Journal::take(), ElementsAre("left"));
  EXPECT_EQ(panel.findBelow("Health")->get<Slider>()->share(), 0.68f)
      << "whatever the order of its attributes";
  panel.findBelow("Health")->get<Slider>()->setValue(0);
  EXPECT_EQ(panel.findBelow("Health")->find("Room/Fill")->get<Rectangle>()->size().x, 0);
}

TEST_F(WidgetsTest, ABarIsAsLongAsItsValueWhateverItBeganWith) {
  Object& panel = show("UI/Gallery");
  for (float value : {0.f, 100.f}) {
    // The value is set while the bar is still inactive. A slider that took the length of its fill
    // at that moment for the full one would go wrong when it begins at 0. Half is 155 both times,
    // so the full length is 310.
    Object& bar = Resources::load<Template>("UI/Widgets/Bar")->copyInactive(&panel);
    auto& slider = *bar.get<Slider>();
    slider.setValue(value / 100);
    bar.setActive(true);
    step();
    slider.setValue(0.5f);
    EXPECT_EQ(slider.fill->size(), Vec2(155, 22)) << "after " << value;
    slider.setValue(0);
    EXPECT_EQ(slider.fill->size(), Vec2(0, 22)) << "after " << value;
  }
}

struct BrokenWidget : Widget {
  static const Class description;
  void takePlace(CanvasOrder&) override {}
  void arrange() override { throw std::runtime_error("no room"); }
};
const Class BrokenWidget::description = Class::of<BrokenWidget, Widget>("TestBrokenWidget");

TEST_F(WidgetsTest, AWidgetThatFailsToArrangeLeavesTheOthersInOrder) {
  // It is placed first, so its exception comes while there are other widgets to arrange.
  place("broken", canvas, {0, 100}, {50, 50}).add<BrokenWidget>();
  Object& gone = place("gone", canvas, {0, 0}, {50, 50});
  step();
  gone.destroy();
  step();
  EXPECT_FALSE(Canvas::touched(Screen::pixels * 0.5f)) << "and what is gone is not remembered";
  Object& added = place("added", canvas, {0, 0}, {50, 50});
  EXPECT_EQ(Canvas::touched(Screen::pixels * 0.5f).get(), &added);
  // The failure is reported in the log, not passed on to the caller.
  EXPECT_THAT(logged(), testing::Not(IsEmpty()));
}

}  // namespace
