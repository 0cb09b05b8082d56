/*
 * Plays each animation on a small widget, a rectangle with an image built from an XML template,
 * and compares the pose it comes to rest in with the wanted one. A table of attribute strings and
 * end poses feeds the parameterized tests, which play, interrupt, time and disable each row. The
 * tests after them take one behaviour at a time, such as events, restarts, removal or the path of
 * a single class. Finding the rest depends on a finished animation disabling itself: stepping goes
 * on while it is enabled, and then the pose is read.
 */
#include "core/animations/WQAnimation.h"

#include "core/animations/ScaleAnimations.h"
#include "core/animations/TurnAnimations.h"
#include "engine/scene/Template.h"
#include "engine/storage/Resources.h"
#include "tests/support/CanvasTest.h"
#include "tests/support/ContentFolder.h"

namespace {

using testing::ElementsAre;
using AnimaStatus = WQAnimation::AnimaStatus;

// The defaults are an untouched widget, so {} in the table means back in place, at full size,
// unturned and opaque.
struct Pose {
  Vec3 position{0}, scale{1};
  float angle = 0, alpha = 1;
};

// Angles are compared modulo a full turn, because Euler angles may come back wrapped: 340 against
// -20 differs by 360, which leaves a remainder of 0.
bool isLike(const Pose& a, const Pose& b) {
  return distance(a.position, b.position) < 0.01f && distance(a.scale, b.scale) < 0.001f &&
         std::abs(std::remainder(a.angle - b.angle, 360.f)) < 0.01f && std::abs(a.alpha - b.alpha) < 0.001f;
}

void PrintTo(const Pose& pose, std::ostream* out) {
  *out << fmt::format("at ({}, {}), scale {} × {}, angle {}, alpha {}", pose.position.x, pose.position.y,
                      pose.scale.x, pose.scale.y, pose.angle, pose.alpha);
}

struct AnimationTest : CanvasTest {
  ContentFolder content;

  // The attributes begin with the element name of the animation, which becomes a sibling of the
  // image. Each call writes the same file again, so the template is loaded fresh; a kept one would
  // still describe the previous widget.
  Object& make(const std::string& attributes) {
    content.write("Widget.xml",
                  "<object name='Widget'><Rectangle size='10 10'/><Image/><" + attributes + "/></object>");
    return Resources::loadFresh<Template>("Widget")->copy(&canvas);
  }
  static Pose poseOf(const Object& widget) {
    return {widget.localPosition(), widget.localScale(), widget.localEuler().z, widget.get<Image>()->alpha()};
  }
  // An animation that has finished disables itself.
  static Pose restOf(const Object& widget) {
    WQAnimation& animation = *widget.get<WQAnimation>();
    // This does not end the test when it fails, so the pose reached so far is still returned and
    // compared.
    EXPECT_TRUE(stepUntilQuiet(animation)) << "it has no end";
    return poseOf(widget);
  }
  // The limit of 500 steps turns an animation that loops into a failure instead of a hang. One
  // that is already disabled passes without a step. The animation is read after each step, so it
  // must not remove itself meanwhile.
  static bool stepUntilQuiet(const WQAnimation& animation) {
    for (int steps = 0; steps < 500 && animation.isEnabled(); ++steps) step();
    return !animation.isEnabled();
  }
};

// --- all of them

struct Case {
  const char* attributes;
  Pose afterIntro, afterOutro;
};

// Lets a failing test name its row by the attributes.
void PrintTo(const Case& one, std::ostream* out) {
  *out << one.attributes;
}

// The orbits show how the poses come about. From angle 90 with radius 100 the start is (0, 100),
// and 450 degrees counterclockwise lead to 540, which is 180, or (-100, 0). With horizon set,
// WQSlideAnima2 rests at y 0, whatever heights its two positions give. The flicker and the star
// have one resting pose for both directions.
const Case kCases[] = {
    {"WQAlphaAnima endAlpha='1' startSpeed='2'", {}, {.alpha = 0}},
    {"WQAlphaAnima endAlpha='1' accelerate='2'", {}, {.alpha = 0}},
    {"WQAlphaAnima startAlpha='1' startSpeed='-1' accelerate='-2'", {.alpha = 0}, {}},
    {"WQFlickerAnima endAlpha='1' startSpeed='8' startAtIntro='true'", {.alpha = 0}, {.alpha = 0}},
    {"WQStarAnima startScale='0 0 0' endScale='2 2 2' startSpeed='4'",
     {.scale = Vec3(2)},
     {.scale = Vec3(2)}},
    {"WQScaleAnima endScale='1 1 1' startSpeed='0.03' accelerate='0.1'", {}, {.scale = Vec3(0)}},
    {"WQScaleBoundAnima endScale='1 1 1'", {}, {.scale = Vec3(0)}},
    {"WQScaleBoundAnima endScale='1 1 1' boundInIntro='false' boundInOutro='false'", {}, {.scale = Vec3(0)}},
    {"WQScaleBoundAnima endScale='1 1 1' boundLimitRate='5000'", {}, {.scale = Vec3(0)}},
    {"WQPopUpAnimation", {}, {.position{0, -350, 0}, .scale = Vec3(0)}},
    {"WQPopUpAnimation startScale='1 1 1'", {}, {.position{0, -350, 0}}},
    {"WQSlideAnima startPos='-90 0 0' endPos='0 40 0' startSpeed='2' accelerate='0.2'",
     {.position{0, 40, 0}},
     {.position{-90, 0, 0}}},
    {"WQSlideAnima2 startPos='-90 50 0' endPos='70 20 0' startSpeed='300' horizon='true'",
     {.position{70, 0, 0}},
     {.position{-90, 0, 0}}},
    {"WQSlideScaleAnima startPos='-90 0 0' accelerate='400' startScale='0.5 0.5 1' endScale='2 2 1'",
     {.scale{2, 2, 1}},
     {.position{-90, 0, 0}, .scale{0.5f, 0.5f, 1}}},
    {"WQSlideScaleRotAnima startPos='-90 0 0' startSpeed='200' endScale='2 2 1' revertProgress='0.5' "
     "rotaTotal='400' rotaDiect='0 0 1'",
     {},
     {.position{-90, 0, 0}, .scale{2, 2, 1}}},
    {"WQSlideBoundAnima startPos='0 90 0' accelerate='900' boundIntro='true' boundOutro='true'",
     {},
     {.position{0, 90, 0}}},
    {"WQRotateAnima rotateAngle='90' startSpeed='200'", {.angle = 90}, {}},
    {"WQRotateAnima rotateAngle='90' accelerate='300'", {.angle = 90}, {}},
    {"WQRotateAnima rotateAngle='180' startSpeed='-400'", {.angle = 180}, {}},
    {"CardAnima rotateAngle='180' startSpeed='500'", {.angle = 180}, {}},
    {"WQRotateRevertAnima", {.angle = -20}, {.angle = -20}},
    {"WQRoundAnima angleCount='90' minRadio='50' maxRadio='50'",
     {.position{0, -50, 0}},
     {.position{50, 0, 0}}},
    {"WQRoundAnima startAngle='90' angleCount='450' rotateSpeed='900' maxRadio='100' isClockwise='false'",
     {.position{-100, 0, 0}},
     {.position{0, 100, 0}}},
    {"WQRoundAnima angleCount='90' minRadio='400'", {.position{0, -300, 0}}, {.position{300, 0, 0}}},
};

// The members are initialised in the order they are declared, so the widget has to stand before
// the animation that is looked up in it. It is made disabled so that each test decides when the
// animation begins.
struct EachAnimationTest : AnimationTest, testing::WithParamInterface<Case> {
  Object& widget = make(std::string(GetParam().attributes) + " enabled='false'");
  WQAnimation& animation = *widget.get<WQAnimation>();
  const Pose &afterIntro = GetParam().afterIntro, &afterOutro = GetParam().afterOutro;

  void expectRest(const Pose& wanted, const char* when) {
    Pose rest = restOf(widget);
    EXPECT_TRUE(isLike(rest, wanted)) << when << ": " << testing::PrintToString(rest);
  }
};

TEST_P(EachAnimationTest, RestsWhereItShould) {
  // The second round starts from where the first outro ended, so state left over from a finished
  // run would show here.
  for (const char* when : {"the first time", "the second time"}) {
    animation.startIntro();
    expectRest(afterIntro, when);
    animation.startOutro();
    expectRest(afterOutro, when);
  }
}

TEST_P(EachAnimationTest, RestsThereAfterAnInterruption) {
  animation.startIntro();
  // Four steps are 0.08 seconds. Whatever the cut-off run has reached by then, the next one must
  // end in the same pose as an undisturbed one.
  step(4);
  animation.startIntro();
  expectRest(afterIntro, "an intro in an intro");
  animation.startIntro();
  step(4);
  animation.startOutro();
  expectRest(afterOutro, "an outro in an intro");
  animation.startOutro();
  step(4);
  animation.startIntro();
  expectRest(afterIntro, "an intro in an outro");
  // The intro is over and the animation disabled, so switching the object off and on must leave
  // the pose as it is.
  widget.setActive(false);
  widget.setActive(true);
  step(4);
  expectRest(afterIntro, "hidden and shown");
}

TEST_P(EachAnimationTest, ComesAndGoesByItself) {
  animation.startOnEnable = true;
  // Both waits have to be set before the animation is enabled, since enabling starts it.
  animation.timeToShow = animation.timerToEnd = 0.2f;
  animation.setEnabled(true);
  // Eight steps of 0.02 seconds make 0.16 and the ninth makes 0.18, both short of the wait of 0.2,
  // so the two poses must be equal.
  step(8);
  Pose first = poseOf(widget);
  step();
  EXPECT_TRUE(isLike(poseOf(widget), first)) << "it waits";
  expectRest(afterOutro, "after its outro");
  EXPECT_EQ(animation.status(), AnimaStatus::HIDE);
}

// Switched off while it is shown, it goes once, and then it rests.
TEST_P(EachAnimationTest, GoesWhenItIsDisabled) {
  animation.startOnDisable = true;
  animation.startIntro();
  expectRest(afterIntro, "shown");
  // The finished intro has disabled the animation, so it is enabled first; otherwise disabling it
  // would change nothing and start no outro.
  animation.setEnabled(true);
  animation.setEnabled(false);
  // Stepping goes on only while the animation is enabled, so this also needs the outro to enable
  // it again for as long as it plays.
  expectRest(afterOutro, "gone");
  // The outro ends by disabling the animation, which must not count as another reason to play it.
  // A second of further steps would let such a loop show.
  step(50);
  EXPECT_FALSE(animation.isEnabled());
}

INSTANTIATE_TEST_SUITE_P(All, EachAnimationTest, testing::ValuesIn(kCases));

// --- what they have in common

struct WQAnimationTest : AnimationTest {
  // Notes all that the animation tells.
  static void watch(WQAnimation& animation) {
    // The animation is passed as the owner of its own listeners. They capture nothing, so they
    // hold no reference to locals of a test.
    animation.callback.add(animation, [](Ref<WQAnimation>, bool intro, bool finish) {
      Journal::note(fmt::format("{} {}", intro ? "intro" : "outro", finish ? "finished" : "begins"));
    });
    animation.onTimeReach.add(
        animation, [](Ref<WQAnimation>, bool show) { Journal::note(show ? "moves" : "leaves"); });
  }
};

TEST_F(WQAnimationTest, TellsEachPhaseOnce) {
  Object& widget =
      make("WQAlphaAnima endAlpha='1' startSpeed='5' timeToShow='0.5' timerToEnd='0.6' enabled='false'");
  WQAnimation& animation = *widget.get<WQAnimation>();
  watch(animation);
  animation.startIntro();
  // 0.45 seconds lie within the wait of 0.5, so the intro has been announced but nothing has
  // moved.
  stepFor(0.45f);
  EXPECT_THAT(Journal::take(), ElementsAre("intro begins"));
  EXPECT_EQ(poseOf(widget).alpha, 0);
  // Now 0.85 seconds have passed. Alpha needs 1 / 5 = 0.2 seconds after the wait and is full at
  // about 0.7, yet the intro is not told as finished before the widget leaves.
  stepFor(0.4f);
  EXPECT_THAT(Journal::take(), ElementsAre("moves"));
  EXPECT_EQ(poseOf(widget).alpha, 1);
  stepFor(2);
  EXPECT_THAT(Journal::take(), ElementsAre("leaves", "intro finished", "outro begins", "outro finished"));
  animation.startIntro();
  // Three steps are 0.06 seconds, far less than timeToShow, so alpha can have risen only if the
  // wait is skipped this time.
  step(3);
  EXPECT_GT(poseOf(widget).alpha, 0) << "only a reset makes it wait again";
}

TEST_F(WQAnimationTest, AListenerMayStartItAgain) {
  Object& widget = make("WQRotateAnima rotateAngle='90' startSpeed='900' enabled='false'");
  WQAnimation& animation = *widget.get<WQAnimation>();
  int rounds = 0;
  animation.callback.add(animation, [&](Ref<WQAnimation> sender, bool intro, bool finish) {
    // The finishes alternate: intro, outro, intro, outro. The fourth starts nothing, so the last
    // run is an outro and the angle ends at 0. A restart from inside the callback must outlast the
    // disabling at the end of a run, or the count would stay at 1.
    if (finish && ++rounds < 4) intro ? sender->startOutro() : sender->startIntro();
  });
  animation.startIntro();
  EXPECT_NEAR(restOf(widget).angle, 0, 0.01f);
  EXPECT_EQ(rounds, 4);
}

TEST_F(WQAnimationTest, HidesOrRemovesItself) {
  Object& hidden =
      make("WQScaleAnima endScale='1 1 1' startSpeed='0.3' hideAfterFinish='true' enabled='false'");
  WQAnimation& animation = *hidden.get<WQAnimation>();
  animation.startIntro();
  restOf(hidden);
  // The object is hidden after the outro, not after the intro, and the next intro shows it again.
  EXPECT_TRUE(hidden.isActive());
  animation.startOutro();
  restOf(hidden);
  EXPECT_FALSE(hidden.isActive());
  animation.startIntro();
  EXPECT_TRUE(hidden.isActive());

  Object& once = make(
      "WQFlickerAnima endAlpha='1' startSpeed='20' startAtIntro='true' startOnEnable='true' "
      "removeAnimaAfterFinished='true'");
  // Steps are counted by hand here, because the animation removes itself and a reference to it
  // could not be asked whether it is still enabled.
  step(4);
  EXPECT_TRUE(once.get<WQAnimation>()) << "it has only begun";
  step(30);
  EXPECT_FALSE(once.get<WQAnimation>());
  EXPECT_EQ(poseOf(once).alpha, 0);
}

// A panel that is hidden and shown again shows its widgets anew.
TEST_F(WQAnimationTest, PlaysWheneverItsObjectIsShown) {
  Object& widget =
      make("WQPopUpAnimation startOnEnable='true' startOnDisable='true' disableAfterOutro='false' speed='5'");
  for (int i = 0; i < 3; ++i) {
    step();
    // One step after being shown the widget must be small again, which proves that the animation
    // starts over instead of staying at the full size of the last round.
    EXPECT_LT(poseOf(widget).scale.x, 0.5f);
    stepFor(1);
    EXPECT_EQ(poseOf(widget).scale, Vec3(1));
    widget.setActive(false);
    step();
    widget.setActive(true);
  }
}

TEST_F(WQAnimationTest, MovesAnotherObjectOutOfAThird) {
  Object& window = place("Window", canvas, {0, 0}, {10, 10});
  Object& icon = place("Icon", canvas, {200, 100}, {10, 10});
  // Shifting the canvas makes local and world positions differ. The window must start at (200,
  // 100), the icon's place within the canvas, without the 500 mixed in.
  canvas.setLocalPosition({500, 0, 0});
  WQPopUpAnimation& animation =
      *make("WQPopUpAnimation useTarget='true' enabled='false'").get<WQPopUpAnimation>();
  animation.mTarget = icon;
  animation.bindTarget(window);
  window.setActive(false);
  animation.startIntro();
  // The window is shown and put on the icon by startIntro itself, before the first step, so it is
  // not seen at its old place.
  EXPECT_TRUE(window.isActive());
  EXPECT_EQ(window.localPosition(), Vec3(200, 100, 0));
  stepFor(1);
  EXPECT_EQ(window.localPosition(), Vec3(0));
}

// --- single ones

TEST_F(WQAnimationTest, ACardTellsWhenItIsEdgeOnAndWhenItHasTurned) {
  // At 50 degrees a second a step is 1 degree and meets 90 exactly. At 360 it is 7.2 and passes
  // over it, and at 20000 it is 400, past both marks at once. Each mark must still be told once,
  // in order, with the card standing at that angle.
  for (float speed : {50.f, 100.f, 360.f, 450.f, 20000.f}) {
    Object& card = make("CardAnima rotateAngle='180' enabled='false'");
    CardAnima& animation = *card.get<CardAnima>();
    animation.startSpeed = speed;
    animation.SetHalfEvent({animation, [&](int times) {
                              Journal::note(fmt::format("{} at {:.0f}", times, poseOf(card).angle));
                            }});
    animation.startIntro();
    restOf(card);
    EXPECT_THAT(Journal::take(), ElementsAre("1 at 90", "2 at 180")) << speed;
    animation.startOutro();
    restOf(card);
    EXPECT_THAT(Journal::take(), ElementsAre("1 at 90", "2 at 0")) << speed;
  }
}

TEST_F(WQAnimationTest, APendulumSwingsBetweenItsAngles) {
  Object& widget = make("WQRotateRevertAnima loop='true' startOnEnable='true'");
  float least = 0, most = 0;
  // A loop has no end to wait for, so it runs for a fixed 300 steps, or 6 seconds. The extremes
  // must be met within 0.01 degrees, so a swing may not overshoot before it turns.
  for (int i = 0; i < 300; ++i) {
    step();
    float angle = std::remainder(poseOf(widget).angle, 360.f);
    least = std::min(least, angle);
    most = std::max(most, angle);
  }
  EXPECT_NEAR(least, -20, 0.01f);
  EXPECT_NEAR(most, 20, 0.01f);
  EXPECT_TRUE(widget.get<WQAnimation>()->isEnabled());
}

TEST_F(WQAnimationTest, AShakeRestsAfterEveryThirdTurn) {
  Object& widget = make(
      "WQShakeAnima direction='0 0 1' startSpeed='350' timeBeteenTimes='2' timeBetween='0.5' "
      "angleAfterOutro='5' enabled='false'");
  WQAnimation& shake = *widget.get<WQAnimation>();
  shake.startIntro();
  std::vector<int> rests;  // the steps at which they begin
  bool wasStill = false;
  for (int i = 0; i < 130; ++i) {
    step();
    // The swing moves 7 degrees a step, so an angle of exactly 0 is taken as a rest, and only its
    // first step is noted.
    bool isStill = poseOf(widget).angle == 0;
    if (isStill && !wasStill) rests.push_back(i);
    wasStill = isStill;
  }
  ASSERT_GE(rests.size(), 3u);
  // At 350 degrees a second, 40 degrees take 5.7 steps, rounded up to 6, and three turns take 18.
  // Half a second of rest adds 25. The first rest is left out because the start comes before it.
  EXPECT_NEAR(rests[2] - rests[1], 25 + 18, 1) << "a rest of half a second, and three times 40 degrees";
  shake.startOutro();
  EXPECT_NEAR(restOf(widget).angle, 5, 0.01f);
}

TEST_F(WQAnimationTest, AShakeBetweenSwappedAnglesCanBeStopped) {
  Object& widget = make("WQShakeAnima direction='0 0 1' minAngle='20' maxAngle='-20' enabled='false'");
  widget.get<WQAnimation>()->startIntro();
  // With the lower angle above the upper one, the outro must still find its end; otherwise the
  // step limit is reached and the test fails.
  stepFor(0.5f);
  widget.get<WQAnimation>()->startOutro();
  EXPECT_NEAR(restOf(widget).angle, 0, 0.01f);
}

TEST_F(WQAnimationTest, AnOrbitEndsWithItsRadius) {
  Object& widget = make("WQRoundAnima stopBaseOnRadio='true' radioAccelerate='400' enabled='false'");
  WQAnimation& orbit = *widget.get<WQAnimation>();
  orbit.startIntro();
  // The run ends when the radius has grown to 300, without regard to the angle, so only the
  // distance from the centre is checked.
  EXPECT_NEAR(length(restOf(widget).position), 300, 0.01f);
  orbit.startOutro();
  EXPECT_NEAR(length(poseOf(widget).position), 300, 0.01f) << "it goes on from there";
  EXPECT_NEAR(length(restOf(widget).position), 100, 0.01f);
}

}  // namespace
