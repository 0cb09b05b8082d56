#include "engine/animation/Motion.h"
#include "engine/base/Utf8.h"
#include "engine/scene/Project.h"
#include "engine/scene/Template.h"
#include "engine/ui/Button.h"
#include "engine/ui/Pointers.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "engine/ui/TextInput.h"
#include "engine/ui/Toggle.h"
#include "tests/support/CanvasTest.h"
#include "tests/support/ContentFolder.h"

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

TEST_F(WidgetsTest, ATextThatDoesNotFitIsReportedOnce) {
  auto& text = Object::create("text", &canvas).add<Text>();
  text.setText("一二三四五");
  text.setFontSize(20);
  text.mesh();
  text.rectangle().setOwnSize({100, 20});
  text.mesh();
  EXPECT_THAT(logged(), IsEmpty()) << "a line needs no air around it";
  text.rectangle().setOwnSize({99, 50});
  text.mesh();
  EXPECT_THAT(logged(), IsEmpty()) << "nor one more line";
  for (float width : {80, 60}) {
    text.rectangle().setOwnSize({width, 20});
    text.mesh();
  }
  EXPECT_EQ(logged().size(), 1u);
}

TEST_F(WidgetsTest, ASliderKeepsItsValueBetweenItsEnds) {
  auto& slider = place("slider", canvas, {0, 0}, {200, 20}).add<Slider>();
  std::vector<float> told;
  slider.changed.add(canvas, [&](float value) { told.push_back(value); });
  slider.setMaximum(10);
  slider.setValue(12);
  slider.setValue(11);
  slider.setMaximum(5);
  slider.setValue(std::nanf(""));
  tap({50, 0});
  EXPECT_THAT(told, ElementsAre(10, 5, 0, 3.75f));
  slider.setMaximum(0);
  EXPECT_EQ(slider.share(), 0) << "an empty range";
}

TEST_F(WidgetsTest, ABarIsAsLongAsItsValueWhateverItBeganWith) {
  Object& panel = show("UI/Gallery");
  for (float value : {0.f, 100.f}) {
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

TEST_F(WidgetsTest, AToggleTellsOfRealChangesOnly) {
  auto& toggle = place("toggle", canvas, {0, 0}, {50, 50}).add<Toggle>();
  std::vector<bool> told;
  toggle.changed.add(canvas, [&](bool on) { told.push_back(on); });
  toggle.setOn(false);
  toggle.setOn(true);
  toggle.setOn(true);
  toggle.setOnSilently(false);
  tap({0, 0});
  EXPECT_THAT(told, ElementsAre(true, true));
}

TEST_F(WidgetsTest, ATextInputTakesWhatIsTypedUpToItsLimit) {
  Object& object = place("name", canvas, {0, 0}, {200, 50});
  auto& input = object.add<TextInput>();
  input.limit = 4;
  Input::feedText("早");
  step();
  EXPECT_EQ(input.text(), "") << "nobody has tapped it";
  tap({0, 0});
  Input::feedText("勇者😀王人们");
  step();
  EXPECT_EQ(input.text(), "勇者王人") << "what nobody would see is left out";
  input.setText("勇者😀王");
  EXPECT_EQ(input.text(), "勇者😀") << "an emoji counts as two";
  Input::feedKey(kBackspace, true);
  step();
  EXPECT_EQ(input.text(), "勇者") << "and goes as one";
  step();
  EXPECT_TRUE(Input::isAskedForText()) << "a phone shows its keyboard";
  input.setWriting(false);
  step(2);
  EXPECT_FALSE(Input::isAskedForText());
}

TEST_F(WidgetsTest, AFlungListComesToRestAtItsEnd) {
  Object& window = place("window", canvas, {0, 0}, {200, 200});
  Object& content = place("content", window, {0, 0}, {200, 500});
  auto& scroll = window.add<ScrollView>();
  EXPECT_EQ(scroll.share().y, 0) << "it starts at its top";
  press({0, -90});
  for (float y = -60; y <= 90; y += 30) drag({0, y});
  release({0, 90});
  stepFor(3);
  EXPECT_NEAR(scroll.share().y, 1, 0.001f);
  content.get<Rectangle>()->setSize({200, 800});
  scroll.setShare({0, 0.5f});
  EXPECT_FLOAT_EQ(scroll.share().y, 0.5f);
}

TEST_F(WidgetsTest, LooksAndSizesChangeInTime) {
  Ref<Image> image = place("image", canvas, {0, 0}, {100, 40}).get<Image>();
  image->fadeTo(0, 0.2f).ease(Ease::Linear);
  image->colourTo({1, 0, 0, 1}, 0.2f);
  image->rectangle().sizeTo({200, 80}, 0.2f).ease(Ease::Linear);
  stepFor(0.1f);
  EXPECT_NEAR(image->alpha(), 0.5f, 0.11f);
  EXPECT_NEAR(image->rectangle().size().x, 150, 11);
  stepFor(0.2f);
  EXPECT_EQ(image->alpha(), 0);
  EXPECT_EQ(image->colour(), (Rgba{1, 0, 0, 1}));
  EXPECT_EQ(image->rectangle().size(), Vec2(200, 80));
}

TEST_F(WidgetsTest, OnlyItsTargetShowsThatAButtonCannotBeUsed) {
  ContentFolder content;
  content.write("Card.xml", R"(
    <object name="Card"><Rectangle size="100 100"/><Image/><Button interactable="false" target="Icon"/>
      <object name="Icon"><Rectangle size="50 50"/><Image/></object>
    </object>)");
  Object& card = Resources::load<Template>("Card")->copy(&canvas);
  auto looks = [](Object& object) { return object.get<Image>()->mesh().parts()[0].vertices[0].colour; };
  for (Object* one : {&card, &card.copy(&canvas)}) {
    EXPECT_EQ(looks(*one), Rgba{}.to8());
    EXPECT_NE(looks(*one->find("Icon")), Rgba{}.to8());
  }
}

TEST_F(WidgetsTest, APressedButtonGivesWayAndSpringsBack) {
  auto& button = place("button", canvas, {0, 0}, {200, 80}).add<Button>();
  press({0, 0});
  stepFor(0.5f);
  EXPECT_LT(button.pressScale(), 0.95f);
  release({0, 0});
  float largest = 0;
  for (int i = 0; i < 50; ++i, step()) largest = std::max(largest, button.pressScale());
  EXPECT_GT(largest, 1.005f);
  EXPECT_EQ(button.pressScale(), 1);
}

struct ScrollTest : WidgetsTest {
  Object& window = place("window", canvas, {0, 0}, {200, 200});
  Object& content = place("content", window, {0, 0}, {200, 1000});
  ScrollView& scroll = window.add<ScrollView>();
};

TEST_F(ScrollTest, AListStaysWhereAFingerHasHeldIt) {
  press({0, -90});
  for (float y = -60; y <= 60; y += 30) drag({0, y});
  stepFor(1);
  float held = scroll.contentPosition().y;
  release({0, 60});
  stepFor(2);
  EXPECT_NEAR(scroll.contentPosition().y, held, 1);
}

TEST_F(ScrollTest, AFingerStopsAFlungListAndClicksNothing) {
  int clicks = 0;
  auto& button = place("row", content, {0, 0}, {200, 1000}).add<Button>();
  button.clicked.add(canvas, [&] { ++clicks; });
  press({0, -90});
  for (float y = -60; y <= 0; y += 30) drag({0, y});
  release({0, 0});
  step(3);
  press({0, 0});
  EXPECT_EQ(button.pressScale(), 1);
  float caught = scroll.contentPosition().y;
  step(5);
  release({0, 0});
  stepFor(0.1f);
  EXPECT_EQ(scroll.contentPosition().y, caught);
  EXPECT_EQ(clicks, 0);
  tap({0, 0});
  EXPECT_EQ(clicks, 1) << "once it stands";
}

TEST_F(ScrollTest, AListThatLosesRowsShowsItsEnd) {
  scroll.setShare({0, 1});
  content.get<Rectangle>()->setSize({200, 300});
  EXPECT_FLOAT_EQ(scroll.share().y, 1);
  content.get<Rectangle>()->setSize({200, 50});
  EXPECT_EQ(scroll.contentPosition().y, 75) << "at the top of its window";
}

TEST_F(ScrollTest, AListThatWasHiddenBeyondItsEndComesBackWhole) {
  press({0, 50});
  drag({0, 0});
  drag({0, -90});
  EXPECT_LT(scroll.share().y, 0);
  window.setActive(false);
  window.setActive(true);
  EXPECT_EQ(scroll.share().y, 0);
  release({0, -90});
  content.get<Rectangle>()->setSize({200, 900});
  EXPECT_EQ(scroll.share().y, 0) << "no finger holds it any more";
}

TEST_F(ScrollTest, TheFocusOfARemoteControlIsScrolledIntoSight) {
  Object& shelf = Object::create("shelf", &content);
  shelf.add<Rectangle>().setSize({200, 1000});
  std::vector<Object*> rows;
  for (int i = 0; i < 10; ++i) rows.push_back(&place("row", shelf, {0, 450 - i * 100.f}, {200, 100}));
  auto isInSight = [&](int row) {
    float middle = window.toLocal(rows[row]->position()).y;
    return middle >= -50.1f && middle <= 50.1f;
  };
  for (int row : {0, 1, 5, 9, 4, 0}) {
    Pointers::select(rows[row]);
    stepFor(0.5f);
    EXPECT_TRUE(isInSight(row)) << row;
  }
  scroll.setShare({0, 1});
  Pointers::select(rows[0]);
  stepFor(0.5f);
  EXPECT_EQ(scroll.share().y, 1) << "a finger may scroll away from it";
}

TEST_F(ScrollTest, TheLastOfTwoFingersMovesTheList) {
  press({0, -50});
  drag({0, -20});
  touch(Touch::Phase::Began, {0, 80}, 1);
  touch(Touch::Phase::Moved, {0, 60}, 1);
  float start = scroll.contentPosition().y;
  drag({0, -90});
  EXPECT_EQ(scroll.contentPosition().y, start);
  release({0, -90});
  touch(Touch::Phase::Moved, {0, 70}, 1);
  EXPECT_NEAR(scroll.contentPosition().y, start + 10, 0.01f);
}

TEST_F(ScrollTest, AListThatWasStoppedBeyondItsEndReturns) {
  press({0, 50});
  drag({0, 0});
  drag({0, -90});
  release({0, -90});
  step(2);
  EXPECT_LT(scroll.share().y, 0);
  tap({0, 0});
  stepFor(2);
  EXPECT_NEAR(scroll.share().y, 0, 0.001f);
}

struct BrokenWidget : Widget {
  static const Class description;
  void takePlace(CanvasOrder&) override {}
  void arrange() override { throw std::runtime_error("no room"); }
};
const Class BrokenWidget::description = Class::of<BrokenWidget, Widget>("TestBrokenWidget");

TEST_F(WidgetsTest, AWidgetThatFailsToArrangeLeavesTheOthersInOrder) {
  place("broken", canvas, {0, 100}, {50, 50}).add<BrokenWidget>();
  Object& gone = place("gone", canvas, {0, 0}, {50, 50});
  step();
  gone.destroy();
  step();
  EXPECT_FALSE(Canvas::touched(Screen::pixels * 0.5f)) << "and what is gone is not remembered";
  Object& added = place("added", canvas, {0, 0}, {50, 50});
  EXPECT_EQ(Canvas::touched(Screen::pixels * 0.5f).get(), &added);
  EXPECT_THAT(logged(), testing::Not(IsEmpty()));
}

}  // namespace
