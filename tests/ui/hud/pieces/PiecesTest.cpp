// The parts of which the HUD and the results are made.
#include "engine/base/Numbers.h"
#include "engine/ui/RawImage.h"
#include "engine/ui/Slider.h"
#include "tests/support/EngineTest.h"
#include "ui/hud/pieces/Bezier.h"
#include "ui/hud/pieces/BezierPath.h"
#include "ui/hud/pieces/Bubble.h"
#include "ui/hud/pieces/CoveredChange.h"
#include "ui/hud/pieces/UIScore.h"
#include "ui/hud/pieces/UITextAdd.h"
#include "ui/hud/run/BloodImage.h"

namespace {

using PiecesTest = EngineTest;

TEST_F(PiecesTest, DamageIsLaidOutAroundItsMiddle) {
  Object& object = Object::create("Digits");
  MeshRenderer& renderer = object.add<MeshRenderer>();
  Bubble& bubble = object.add<Bubble>();
  // Without a shift to the side the position can be compared exactly.
  bubble.m_shiftXleft = bubble.m_shiftXright = 0;
  int ended = 0;
  // A digit is 2 wide, but the next one begins 1 further on: one digit gives 2, half of it 1.0,
  // and four give 2 + 3 = 5, half of it 2.5.
  for (const auto& [number, half] : {std::pair("7", 1.0f), std::pair("1234", 2.5f)}) {
    bubble.SetNumber(number, {}, {100, 50, 3}, -1, Callback<>([&] { ++ended; }));
    EXPECT_FLOAT_EQ(renderer.mesh->bounds().min.x, -half);
    EXPECT_FLOAT_EQ(renderer.mesh->bounds().max.x, half);
    // The -1 puts it on the left: 100 - 2 = 98. The height grows from 50 to 51.5, and the depth of
    // 3 is dropped to 0.
    EXPECT_EQ(object.position(), Vec3(98, 51.5f, 0)) << "left of the hit";
    stepFor(3.4f);
  }
  // Each digit has four corners, so index 4 is the first corner of the second digit, the 2 in
  // "1234".
  EXPECT_EQ(renderer.mesh->uvs()[4], Vec2(0.5f, 1)) << "the 2 is the third of the first row";
  EXPECT_EQ(ended, 2);
  // The end was reported, but the callback did not put the bubble away, so it hides itself a
  // little later.
  stepFor(1);
  EXPECT_FALSE(object.isActive()) << "nobody took it back";
}

TEST_F(PiecesTest, ANumberCountsToItsNewValue) {
  Object& object = Object::create("Number");
  Text& label = object.add<Text>();
  UITextAdd& number = object.add<UITextAdd>();
  number.m_text = label;
  number.init(100);
  step(20);
  // A range and not a number, because counting up need not go by one a frame.
  int midway = toInt(label.text(), 0);
  EXPECT_TRUE(midway > 20 && midway < 60) << midway;
  step(60);
  EXPECT_EQ(label.text(), "100");
  number.init(90);
  step(5);
  // init takes the first step at once, 100 to 99, and five frames lead on to 94.
  EXPECT_EQ(label.text(), "94") << "down by one a frame";
  // Switching it off and on puts the shown value back to 0, so init(3) writes 1 with its first
  // step.
  object.setActive(false);
  object.setActive(true);
  number.init(3);
  EXPECT_EQ(label.text(), "1") << "it begins anew";
  object.setActive(false);
  object.setActive(true);
  // Start and target are both 0, so no step is taken; init must write the text all the same.
  number.init(0);
  EXPECT_EQ(label.text(), "0") << "there is nothing to count, but something to read";
}

struct CoverTest : EngineTest {
  Object& object = Object::create("Cover");
  CoveredChange& cover = object.add<CoveredChange>();
  CoverTest() {
    auto& motion = object.add<TweenAnimation>();
    // The first loop ends at 0.2 + 0.5 = 0.7 seconds and the second at 1.2. The tests look at
    // 0.66, 0.76 and 1.26, just around the moments of change and end.
    motion.delay = 0.2f, motion.duration = 0.5f, motion.loops = 2;
    object.setActive(false);
    // Empties the journal, so that nothing noted during the setup counts in a test.
    Journal::take();
  }
  static Callback<> note(const char* what) {
    return Callback<>([what] { Journal::note(what); });
  }
};

TEST_F(CoverTest, SomethingChangesWhileNothingIsSeen) {
  cover.play(note("changed"), note("ended"));
  stepFor(0.66f);
  EXPECT_THAT(Journal::take(), testing::IsEmpty());
  stepFor(0.1f);
  EXPECT_THAT(Journal::take(), testing::ElementsAre("changed"));
  stepFor(0.5f);
  EXPECT_THAT(Journal::take(), testing::ElementsAre("ended"));
  EXPECT_FALSE(object.isActive());
}

TEST_F(CoverTest, TheLastCallCountsAndNoneIsForgotten) {
  cover.play(note("first"));
  stepFor(0.5f);
  // Takes the place of the first change, which is not run, and starts the motion anew: after
  // another 0.5 seconds its 0.7 are not over yet.
  cover.play(note("second"));
  stepFor(0.5f);
  EXPECT_THAT(Journal::take(), testing::IsEmpty());
  // Hiding the cover stops its motion, so the waiting change has to run right now or it would be
  // lost.
  object.setActive(false);
  EXPECT_THAT(Journal::take(), testing::ElementsAre("second")) << "the run waits for its road";
  Object& panel = Object::create("Panel");
  panel.setActive(false);
  // Under an inactive parent the cover cannot become visible, so play() must run the change itself
  // before it returns.
  object.setParent(panel);
  cover.play(note("third"));
  EXPECT_THAT(Journal::take(), testing::ElementsAre("third")) << "no motion can show it";
}

TEST_F(PiecesTest, ABarHasAMarkForEach1000Points) {
  Object& bar = Object::create("Bar");
  Slider& slider = bar.add<Slider>();
  slider.setMaximum(4000);
  slider.setValue(2500);
  Object& fill = Object::create("Fill", Object::create("Room", &bar));
  RawImage& marks = fill.add<RawImage>();
  // Nobody hands it the slider; it has to find it two levels up, above "Room".
  fill.add<BloodImage>();
  marks.rectangle().setOwnSize({200, 20});
  step();
  // 2500 / 1000 = 2.5: the texture repeats two and a half times over the bar. The value counts
  // here, not the maximum of 4000.
  EXPECT_EQ(marks.area(), (Rect{0, 0, 2.5f, 1}));
}

TEST_F(PiecesTest, AScoreVanishesWithItsLastDigit) {
  Object& object = Object::create("Score");
  UIScore& score = object.add<UIScore>();
  // One digit is the pattern. init copies it until each character of "128" has its own, and sets
  // them 30 apart around the middle: -30, 0 and 30.
  score.m_listImage = {Object::create("Digit", object).add<Image>()};
  score.m_width = 30;
  bool isOver = false;
  score.init("128", {}, 0, Callback<>([&] { isOver = true; }));
  EXPECT_EQ(score.m_listImage.size(), 3u);
  EXPECT_EQ(score.m_listImage[0]->object().localPosition().x, -30);
  EXPECT_EQ(score.m_listImage[2]->object().localPosition().x, 30);
  // The end lies between 3.3 and 3.4 seconds, and the callback must not come sooner.
  stepFor(3.3f);
  EXPECT_FALSE(isOver);
  stepFor(0.1f);
  EXPECT_TRUE(isOver);
}

TEST_F(PiecesTest, ASparkFollowsItsCurveAndSaysThatItHasArrived) {
  Object& object = Object::create("Spark");
  Bezier& curve = object.add<Bezier>();
  int arrived = 0;
  curve.m_event.add(curve, [&] { ++arrived; });
  curve.m_duration = 1;
  step();
  // Halfway the curve is at a quarter of the first point, half of the second and a quarter of the
  // third: x = 0.5 + 0.5 = 1, y = 0.5 * 2 = 1.
  curve.initWithList({{0, 0, 0}, {1, 2, 0}, {2, 0, 0}}, false);
  stepFor(0.5f);
  EXPECT_NEAR(distance(object.position(), {1, 1, 0}), 0, 0.001f);
  EXPECT_EQ(arrived, 0);
  // 1.1 seconds in all, past the duration of 1: the spark must rest exactly on the last point and
  // not overshoot.
  stepFor(0.6f);
  EXPECT_EQ(object.position(), Vec3(2, 0, 0));
  EXPECT_GT(arrived, 0);
}

TEST_F(PiecesTest, MarksShowWhereACurveRuns) {
  Object& object = Object::create("Path");
  BezierPath& path = object.add<BezierPath>();
  path.m_pathMarker = Object::create("Mark");
  path.m_pathParents = Object::create("Marks");
  for (float x : {0.f, 1.f, 2.f}) {
    path.m_pathControlObjectList.push_back(Object::create("Control"));
    path.m_pathControlObjectList.back()->setLocalPosition({x, 0, 0});
  }
  path.showMarkerPath();
  EXPECT_EQ(path.m_pathParents->childCount(), 20);
  // No frame passes before the count, so the marks must leave their parent at once.
  path.deletePathMarkers();
  EXPECT_EQ(path.m_pathParents->childCount(), 0);
}

}  // namespace
