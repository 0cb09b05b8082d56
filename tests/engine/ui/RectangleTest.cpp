/*
 * Checks where a Rectangle stands and how large it is when its anchor, pivot, parent, canvas or
 * contents change. The fixture puts a 60 by 40 child into a 400 by 200 parent, and later tests
 * build their widgets from XML templates or piece by piece. Positions count from the middle of the
 * parent with y upward, so expected numbers follow from half sizes and offsets. Many checks read a
 * size or position straight after a change, without a step, so the layout has to be up to date at
 * once.
 */
#include "engine/animation/TweenAnimation.h"
#include "engine/ui/Rectangle.h"

#include "engine/render/Screen.h"
#include "engine/scene/Template.h"
#include "engine/ui/Grid.h"
#include "engine/ui/Text.h"
#include "tests/support/CanvasTest.h"
#include "tests/support/ContentFolder.h"

namespace {

struct RectangleTest : CanvasTest {
  // Members are initialised in the order of their declaration, so the parent has to come before
  // the child that is placed in it.
  Object& parent = place("parent", canvas, {0, 0}, {400, 200});
  Rectangle& rectangle = *place("child", parent, {0, 0}, {60, 40}).get<Rectangle>();
  Vec2 position() { return rectangle.object().localPosition(); }
};

TEST_F(RectangleTest, AnAnchorHoldsTheEdgeThatItNames) {
  struct {
    Anchor anchor;
    Vec2 size, position;
  } cases[] = {
      {Anchor::Center, {60, 40}, {0, 0}},          {Anchor::TopLeft, {60, 40}, {-170, 80}},
      {Anchor::BottomRight, {60, 40}, {170, -80}}, {Anchor::Left, {60, 40}, {-170, 0}},
      {Anchor::StretchTop, {460, 40}, {0, 80}},    {Anchor::Stretch, {460, 240}, {0, 0}},
  };
  for (auto& one : cases) {
    rectangle.setAnchor(one.anchor);
    EXPECT_EQ(rectangle.size(), one.size) << nameOf(one.anchor);
    EXPECT_EQ(position(), one.position) << nameOf(one.anchor);
  }
}

TEST_F(RectangleTest, ItMovesWithItsAnchorAndIsFreeOtherwise) {
  rectangle.setAnchor(Anchor::TopRight);
  rectangle.object().setLocalPosition({100, 50, -3});
  // The parent's right edge goes from 200 to 250, so the child moves by 50 from 100 to 150, while
  // its y and z stay.
  parent.get<Rectangle>()->setSize({500, 200});
  EXPECT_EQ(rectangle.object().localPosition(), Vec3(150, 50, -3));

  rectangle.setSize({80, 40});
  // The right edge is at 150 + 30 = 180, and half the new width back from it is 140.
  EXPECT_EQ(position().x, 140) << "its right edge stays";
  rectangle.setPivot({1, 1});
  float right = position().x;
  rectangle.setSize({200, 40});
  EXPECT_EQ(position().x, right) << "and so does a pivot";
}

TEST_F(RectangleTest, ACopyAndANewParentKeepWhereItStands) {
  rectangle.setAnchor(Anchor::TopLeft);
  rectangle.object().setLocalPosition({10, 20, 0});
  Object& copy = rectangle.object().copy(&parent);
  EXPECT_EQ(copy.localPosition(), Vec3(10, 20, 0));
  EXPECT_EQ(copy.get<Rectangle>()->size(), Vec2(60, 40));

  // The parent stands at 0, 0 in the canvas, so the same place has the same local numbers there.
  // The step gives the layout its chance to apply the top left anchor anew, which must not shift
  // the copy.
  copy.setParent(&canvas);
  step();
  EXPECT_EQ(copy.localPosition(), Vec3(10, 20, 0));
}

// Lists are filled in this way: each row is a copy of the first one, which is already shown.
TEST_F(RectangleTest, ACopyOfALiveRowLooksLikeIt) {
  ContentFolder content;
  content.write("Row.xml", R"(
    <object name="Row">
      <Rectangle anchor="top left" size="300 60"/><Text/>
      <object name="Name" position="20 0"><Rectangle anchor="left"/><Text text="灯笼"/></object>
      <object name="Price" position="-20 0"><Rectangle anchor="right" size="80 40"/><Text text="300"/></object>
      <object name="Line"><Rectangle anchor="stretch bottom" size="-20 2"/></object>
    </object>)");
  // The row stands at -200 + 150 = -50 and 100 - 30 = 70. A copy that took these laid-out numbers
  // for an offset from the anchor would add the anchor's place a second time.
  Object& row = Resources::load<Template>("Row")->copy(&parent);
  step();
  auto expectLikeTheRow = [&](Object& copy) {
    step();
    EXPECT_EQ(Vec2(copy.localPosition()), Vec2(row.localPosition()));
    for (const char* part : {"Name", "Price", "Line"}) {
      EXPECT_EQ(Vec2(copy.find(part)->localPosition()), Vec2(row.find(part)->localPosition())) << part;
      EXPECT_EQ(copy.find(part)->get<Rectangle>()->size(), row.find(part)->get<Rectangle>()->size()) << part;
    }
  };
  expectLikeTheRow(row.copy(&parent));
  // This copy has no parent to be anchored in until the next line, and KeepLocal hands its local
  // numbers over as they are.
  Object& broughtLater = row.copy();
  broughtLater.setParent(&parent, Pose::KeepLocal);
  expectLikeTheRow(broughtLater);
}

// Notes the local positions of two other objects at the moment of onCreated, so that a test can
// tell whether the layout was ready by then.
struct Measuring : Component {
  static const Class description;
  Ref<Object> widget, cell;
  Vec3 ofWidget{0}, ofCell{0};
  void onCreated() override { ofWidget = widget->localPosition(), ofCell = cell->localPosition(); }
};
const Class Measuring::description =
    Class::of<Measuring>("Measuring").field("widget", &Measuring::widget).field("cell", &Measuring::cell);

TEST_F(RectangleTest, APanelIsLaidOutBeforeItsCodeMeasuresIt) {
  ContentFolder content;
  content.write("Panel.xml", R"(
    <object name="Panel">
      <Rectangle size="400 200"/>
      <Measuring widget="Hidden/Corner" cell="Row/Second"/>
      <object name="Hidden" active="false">
        <Rectangle anchor="stretch"/>
        <object name="Corner" position="5 5"><Rectangle anchor="bottom left" size="20 10"/></object>
      </object>
      <object name="Row">
        <Rectangle/><Grid cellSize="50 50"/>
        <object name="First"><Rectangle/></object><object name="Second"><Rectangle/></object>
      </object>
    </object>)");
  Measuring& panel = *Resources::load<Template>("Panel")->copy(&canvas).get<Measuring>();
  // Corner is laid out although its parent is inactive: -200 + 10 + 5 = -185 and -100 + 5 + 5 =
  // -90. The grid puts two cells of 50 side by side, so the second has its middle at 25.
  EXPECT_EQ(panel.ofWidget, Vec3(-185, -90, 0));
  EXPECT_EQ(panel.ofCell, Vec3(25, 0, 0));
}

TEST_F(RectangleTest, ACopyGoesWhereCodePutsItBeforeItIsShown) {
  ContentFolder content;
  content.write("Tip.xml", R"(<object name="Tip"><Rectangle anchor="top" size="100 20"/></object>)");
  auto tip = Resources::load<Template>("Tip");
  Object& shownLater = tip->copyInactive(&parent);
  // The inactive copy already has its place at the top: 100 - 10 = 90. A position set from here on
  // is final, and activating the copy must not anchor it again.
  EXPECT_EQ(shownLater.localPosition(), Vec3(0, 90, 0));
  shownLater.setLocalPosition({7, 8, -9});
  shownLater.setActive(true);
  EXPECT_EQ(shownLater.localPosition(), Vec3(7, 8, -9));
  EXPECT_EQ(tip->copyAt({7, 8, -9}, {}, &parent).position(), Vec3(7, 8, -9));
}

TEST_F(RectangleTest, TheCanvasGrowsWithAnotherScreenAndWhatStretchesWithIt) {
  Object& panel = place("panel", canvas, {0, 0}, {0, 0});
  panel.get<Rectangle>()->setAnchor(Anchor::Stretch);
  struct {
    Vec2 pixels, units;
  } cases[] = {{{1920, 1080}, {1280, 720}}, {{2340, 1080}, {1560, 720}}, {{1024, 768}, {1280, 960}}};
  for (auto& one : cases) {
    Screen::pixels = one.pixels;
    step();
    EXPECT_EQ(panel.get<Rectangle>()->size(), one.units);
  }
}

TEST_F(RectangleTest, AGridLaysOutItsActiveCellsAndIsAsLargeAsTheyNeed) {
  Object& object = Object::create("grid", &canvas);
  auto& grid = object.add<Grid>();
  grid.cellSize = {100, 50};
  grid.spacing = {10, 10};
  grid.columns = 2;
  std::vector<Object*> cells;
  for (int i = 0; i < 4; ++i) cells.push_back(&place("cell", object, {0, 0}, {1, 1}));
  // An inactive cell takes no room, so three cells fill two rows: 2 * 100 + 10 = 210 wide and 2 *
  // 50 + 10 = 110 high.
  cells[0]->setActive(false);
  step();
  EXPECT_EQ(grid.rectangle().size(), Vec2(210, 110));
  EXPECT_EQ(Vec2(cells[1]->localPosition()), Vec2(-55, 30));
  EXPECT_EQ(Vec2(cells[2]->localPosition()), Vec2(55, 30));
  // The last row begins at the left even when it is not full, below the first one by 50 + 10.
  EXPECT_EQ(Vec2(cells[3]->localPosition()), Vec2(-55, -30));
  EXPECT_EQ(cells[3]->get<Rectangle>()->size(), Vec2(100, 50));

  grid.columns = 0;
  // Two columns need 210 and three need 320, so 250 holds two. With a width of 0 there is no
  // limit, and all three cells stand in one row.
  EXPECT_EQ(grid.naturalSize(250), Vec2(210, 110)) << "as many columns as its width holds";
  EXPECT_EQ(grid.naturalSize(0), Vec2(320, 50));
}

TEST_F(RectangleTest, APlateGrowsWithItsText) {
  ContentFolder content;
  content.write("Note.xml", R"(
    <object name="Note">
      <Rectangle size="80 100" around="./Words"/><Image/>
      <object name="Words" position="0 -20"><Rectangle anchor="top" width="300"/><Text text="短"/></object>
      <object name="Close" position="0 10"><Rectangle anchor="bottom" size="60 40"/></object>
    </object>)");
  Object& first = Resources::load<Template>("Note")->copy(&canvas);
  // The copy is made before the loop body first runs, so both notes begin with the short text.
  for (Object* note : {&first, &first.copy(&canvas)}) {
    Rectangle &plate = *note->get<Rectangle>(), &words = *note->find("Words")->get<Rectangle>();
    float oneLine = words.size().y;
    // With "around", the plate's own size is a margin added to the size of the words: 300 + 80 =
    // 380 wide, and 100 more than the text in height.
    EXPECT_EQ(plate.size(), Vec2(380, 100 + oneLine));
    note->find("Words")->get<Text>()->setText(
        "很长的说明，一行写不下，两行也写不下，所以牌子要跟着长高一些才行。");
    EXPECT_GT(words.size().y, 2 * oneLine);
    EXPECT_EQ(plate.size(), Vec2(380, 100 + words.size().y));
    EXPECT_FLOAT_EQ(words.object().localPosition().y, plate.size().y / 2 - 20 - words.size().y / 2);
    // Half of the button's 40 plus its offset of 10 put it 30 above the lower edge, wherever that
    // edge has gone.
    EXPECT_FLOAT_EQ(note->find("Close")->localPosition().y, -plate.size().y / 2 + 30);
  }
}

// Destroys its own object in the middle of the resize that tells it of the new size.
struct Fragile : Component {
  static const Class description;
  void onRectResized() override { object().destroyNow(); }
};
const Class Fragile::description = Class::of<Fragile>("TestFragile");

TEST_F(RectangleTest, AWidgetMayEndWithItsNewSize) {
  Object& object = Object::create("widget", &canvas);
  auto& rectangle = object.add<Rectangle>();
  object.add<Fragile>();
  object.add<Grid>();
  // The object is destroyed inside this call with a Grid still on it, so neither reference may be
  // used afterwards.
  rectangle.setSize({10, 10});
  EXPECT_THAT(logged(), testing::IsEmpty());
}

// A slide that begins 300 units below its place does so after the panel has got another size, too.
TEST_F(RectangleTest, SlidesCountFromTheAnchor) {
  Object& panel = place("panel", canvas, {0, 0}, {800, 600});
  Object& button = Object::createInactive("button", &panel);
  button.add<Image>().rectangle().setAnchor(Anchor::Bottom);
  button.get<Rectangle>()->setOwnSize({100, 50});
  // Set before the button has been laid out, the 40 counts from the bottom anchor. It comes to
  // rest at -300 + 25 + 40 = -235.
  button.setLocalPosition({0, 40, 0});
  TweenAnimation& slide = button.add<TweenAnimation>();
  slide.setProperty("position");
  slide.from = "0 -300";
  slide.duration = 0.1f;
  button.setActive(true);
  EXPECT_FLOAT_EQ(button.localPosition().y, -300 - 300 + 25);
  stepFor(0.3f);
  EXPECT_FLOAT_EQ(button.localPosition().y, -300 + 40 + 25);
  // The bottom edge rises from -300 to -200, so the second slide has to end 100 higher than the
  // first.
  panel.get<Rectangle>()->setSize({800, 400});
  slide.restart();
  stepFor(0.3f);
  EXPECT_FLOAT_EQ(button.localPosition().y, -200 + 40 + 25);
}

TEST_F(RectangleTest, AWidgetOnItsWayGoesWithItsAnchor) {
  rectangle.setAnchor(Anchor::Right);
  Motion::move(rectangle.object(), {100, 0, 0}, 1).from(Vec3(0)).ease(Ease::Linear);
  stepFor(0.5f);
  // Frames need not add up to exactly half a second, so the place is read and not calculated. The
  // right edge then moves by 100, and both the current place and the end of the motion have to
  // move with it.
  float before = position().x;
  parent.get<Rectangle>()->setSize({600, 200});
  EXPECT_EQ(position().x, before + 100);
  stepFor(0.6f);
  EXPECT_EQ(position().x, 100 + 100);
}

}  // namespace
