/*
 * Plays single clips on the puppet and checks time, pose and events after steps of known length. A
 * clip's time, speed and wrap mode are set through its state before it is played; each step then
 * moves the time, applies the pose and fires the events passed on the way. Walk turns the arm
 * evenly from 0 to 100 degrees in a second, while Hit starts from the arm's rest of 10 and reaches
 * 60 in the middle. Later tests bring their own clips to check how poses are written and reported.
 */
#include "engine/animation/ClipPlayer.h"

#include "tests/engine/animation/Puppet.h"

namespace {

using testing::ElementsAre;
using testing::FloatNear;

struct ClipPlayerTest : PuppetTest {
  ClipPlayerTest() {
    player.setClips(Resources::load<ClipSet>("Clips/Puppet"));
    figure.setActive(true);
  }
  void play(const char* clip, float speed, float time, WrapMode wrap) {
    // Playing a clip that is already running just goes on, so it is stopped first. The settings
    // come before the call to play, which starts from the time they give.
    player.stop();
    ClipState state = player.state(clip);
    state.setSpeed(speed);
    state.setTime(time);
    state.setWrapMode(wrap);
    player.play(clip);
  }

  ClipPlayer& player = figure.add<ClipPlayer>();
};

TEST_F(ClipPlayerTest, WrapModesAtTheEnd) {
  struct Case {
    WrapMode wrap;
    float speed, start;
    bool isPlaying;
    float time, turn;  // 1.25 seconds later
  };
  // After 1.25 seconds Loop backward stands at -1.25, which is 0.75 of the clip, and PingPong is
  // on its way back at the same point: both show 75. Once resets the time to 0 but leaves the arm
  // in the end pose. At speed 0 even a clip standing at its end counts as playing.
  constexpr Case kCases[] = {
      {WrapMode::Default, 1, 0, true, 1.25f, 25},  // the clip's own: it loops
      {WrapMode::Once, 1, 0, false, 0, 100},
      {WrapMode::Once, -1, 1, false, 0, 0},
      {WrapMode::Loop, -1, 0, true, -1.25f, 75},
      {WrapMode::PingPong, 1, 0, true, 1.25f, 75},
      {WrapMode::ClampForever, 1, 0, true, 1.25f, 100},
      {WrapMode::Once, 0, 1, true, 1, 100},  // held
  };
  for (const Case& c : kCases) {
    SCOPED_TRACE(nameOf(c.wrap) + " at speed " + toText(c.speed));
    play("Walk", c.speed, c.start, c.wrap);
    step(5, 0.25f);
    EXPECT_EQ(player.isPlaying(), c.isPlaying);
    EXPECT_NEAR(player.state("Walk").time(), c.time, 1e-4);
    EXPECT_NEAR(turn(), c.turn, 0.01);
  }
}

TEST_F(ClipPlayerTest, LoopsForDaysWithoutAHalt) {
  for (WrapMode wrap : {WrapMode::Loop, WrapMode::PingPong}) {
    // Both modes are at the start of a forward pass here, as a million is an even number of
    // passes. The steps of 0.01 would be lost if they were added to a float of that size.
    play("Walk", 1, 1e6f, wrap);
    step(25, 0.01f);
    EXPECT_NEAR(turn(), 25, 0.1);
  }
  play("Walk", 1, 1e6f, WrapMode::ClampForever);
  step();
  EXPECT_NEAR(turn(), 100, 0.01);
}

TEST_F(ClipPlayerTest, OneClipPlaysAtATimeAndQueuedOnesFollow) {
  EXPECT_FALSE(player.play("NoSuchClip"));
  EXPECT_EQ(player.state("NoSuchClip").length(), 0);
  EXPECT_FALSE(player.isPlaying());

  player.play("Hit");
  // The queued clip waits for the end of Hit. Calling play for Hit again neither restarts it nor
  // drops the queue, so Walk takes over in the fourth step.
  player.playQueued("Walk");
  step(3, 0.25f);
  EXPECT_TRUE(player.play("Hit")) << "goes on";
  EXPECT_NEAR(player.state("Hit").time(), 0.75f, 1e-4);
  step(1, 0.25f);
  EXPECT_TRUE(player.isPlaying("Walk"));
  player.play("Hit");
  EXPECT_EQ(player.state("Walk").time(), 0);
}

TEST_F(ClipPlayerTest, PoseStandsStillAndAMissingKeyIsTheRest) {
  player.state("Hit").setTime(0.25f);
  player.pose("Hit");
  EXPECT_NEAR(turn(), 35, 0.01) << "between the rest of 10 and 60";
  EXPECT_FALSE(player.isPlaying());
  EXPECT_EQ(player.state("Hit").time(), 0);
  EXPECT_THAT(Journal::take(), ElementsAre()) << "no events by sampling";

  player.play("Hit");
  // Hit has no key for the arm at its end, so it closes with the rest of 10, just as it began.
  step(4, 0.25f);
  EXPECT_NEAR(turn(), 10, 0.01);
}

TEST_F(ClipPlayerTest, APartThatRestsAtANegativeAngleTakesTheShortWay) {
  arm.setLocalEuler({0, 0, -20});
  player.setClips(nullptr);  // which are bound to how it stood before
  player.setClips(Resources::load<ClipSet>("Clips/Puppet"));
  player.play("Hit");
  step(1, 0.25f);
  // Half-way from -20 to 60. Were the rest read as 340 degrees, half-way would be 200.
  EXPECT_NEAR(turn(), 20, 0.01);
}

TEST_F(ClipPlayerTest, EventsFireWhenPlayedOverInEitherDirection) {
  play("Hit", 1, 0, WrapMode::Default);
  player.step(0);
  // Setting the time jumps over the blow without firing it, and the step that follows gets only as
  // far as the blow. An event fires once the time has moved past it, which the next steps do.
  player.state("Hit").setTime(0.75f);
  player.state("Hit").setTime(0.25f);
  step(1, 0.25f);
  EXPECT_THAT(Journal::take(), ElementsAre()) << "neither sought nor reached";
  step(3, 0.25f);
  EXPECT_THAT(Journal::take(), ElementsAre("strike 3", "step"));

  play("Hit", -1, 1, WrapMode::Default);
  step(5, 0.25f);
  EXPECT_THAT(Journal::take(), ElementsAre("step", "strike 3"));

  play("Walk", 1, 0, WrapMode::Loop);
  step(7, 0.5f);
  EXPECT_THAT(Journal::take(), ElementsAre("step", "step", "step", "step")) << "at 0, 1, 2 and 3 seconds";
  play("Hit", 1, 0, WrapMode::PingPong);
  // One long step passes everything in order: the blow on the way out, the end, the blow on the
  // way back, and the same again. The end fires once per turn, not once per direction.
  step(1, 3.9f);
  EXPECT_THAT(Journal::take(), ElementsAre("strike 3", "step", "strike 3", "strike 3", "step", "strike 3"));
}

TEST_F(ClipPlayerTest, EventMayTakeTheClipsOrEndTheFigure) {
  Ref<Object> gone = figure;
  player.play("Last");
  step(1, 1);
  EXPECT_THAT(Journal::take(), ElementsAre("step"));
  EXPECT_FALSE(gone);
}

TEST_F(ClipPlayerTest, PartsRestWhenTheNextClipLeavesThemAlone) {
  player.play("Hit");
  step(1, 0.5f);
  player.stop();
  step();
  EXPECT_NEAR(turn(), 60, 0.01) << "only stopped";
  // Stopping leaves the arm where it is. Only the next clip, which doesn't move the arm, sends it
  // back to its rest.
  player.play("Glow");
  step();
  EXPECT_NEAR(turn(), 10, 0.01);

  player.play("Hit");
  step(1, 0.5f);
  // Switching off and on puts the parts back to rest, since a reused object must not keep an old
  // pose. A pose taken while the object is off is meant for its return and stays.
  figure.setActive(false);
  figure.setActive(true);
  EXPECT_NEAR(turn(), 10, 0.01) << "a pool gave it back in the midst of a blow";
  figure.setActive(false);
  player.state("Hit").setTime(0.5f);
  player.pose("Hit");
  figure.setActive(true);
  EXPECT_NEAR(turn(), 60, 0.01) << "posed while it was off";
}

TEST_F(ClipPlayerTest, ChangesStartFromTheRestAndComeInPairsAndHalves) {
  Object& left = Object::create("ArmL", &figure);
  Object& right = Object::create("ArmR", &Object::create("Chest", &figure));
  right.setLocalPosition({1, 2, 0});
  right.setLocalEuler({5, 0, 10});
  right.setLocalScale(Vec3(2));
  left.setLocalPosition({-1, 2, 0});
  content.write("Clips/Pairs.xml", R"(<clips>
    <clip name="Shrug">
      <pose at="0"><part both="Arm" move="0.5 1 0" turn="30 20 40" grow="0.5"/></pose>
      <event at="0.1" call="Step"/>
    </clip>
    <clip name="Wave" like="Shrug"><pose at="0"><part path="ArmL" turn="0 0 -90"/></pose></clip>
    <clip name="Swim">
      <pose at="0" ease="Linear"><part path="ArmR" move="0 0 1"/><part path="ArmL" move="0 0 -1"/></pose>
      <pose at="0.5" ease="Linear"><part path="ArmL" move="0 4 0"/></pose>
      <mirror at="1"/>
    </clip>
  </clips>)");
  player.setClips(Resources::load<ClipSet>("Clips/Pairs"));
  player.pose("Shrug");
  EXPECT_EQ(right.localPosition(), Vec3(1.5f, 3, 0));
  EXPECT_EQ(left.localPosition(), Vec3(-1.5f, 3, 0));
  EXPECT_EQ(right.localEuler(), Vec3(35, 20, 50));
  EXPECT_EQ(left.localEuler(), Vec3(30, 340, 320));
  EXPECT_EQ(right.localScale(), Vec3(1));
  player.play("Wave");
  step(1, 0.5f);
  EXPECT_EQ(left.localEuler(), Vec3(0, 0, 270)) << "what it moves itself";
  EXPECT_EQ(left.localPosition(), Vec3(-1.5f, 3, 0)) << "and the rest as its model";
  EXPECT_THAT(Journal::take(), ElementsAre("step"));

  EXPECT_EQ(player.state("Swim").length(), 2);
  auto heights = [&](float time) {
    player.state("Swim").setTime(time);
    player.pose("Swim");
    return Vec4(
        right.localPosition().y, right.localPosition().z, left.localPosition().y, left.localPosition().z);
  };
  EXPECT_EQ(heights(0.5f), Vec4(2, 0, 6, 0));
  EXPECT_EQ(heights(1), Vec4(2, -1, 2, 1)) << "left and right have changed places";
  EXPECT_EQ(heights(1.5f), Vec4(6, 0, 2, 0));
  EXPECT_EQ(heights(2), heights(0));
}

TEST_F(ClipPlayerTest, SwitchingTheObjectOffEndsWhatPlays) {
  player.play("Walk");
  figure.setActive(false);
  EXPECT_FALSE(player.isPlaying());
  player.play("Hit");
  // What was played while the object was off takes precedence. On the second return nothing has
  // been asked for, so autoplay starts Walk.
  player.autoplay = true;
  figure.setActive(true);
  EXPECT_TRUE(player.isPlaying("Hit")) << "played while it was off";
  figure.setActive(false);
  figure.setActive(true);
  EXPECT_TRUE(player.isPlaying("Walk"));
}

TEST_F(ClipPlayerTest, ErrorsInContentAreLoggedWithTheirPlace) {
  content.write("Clips/Wrong.xml", R"(<clips>
    <clip name="A" sped="1">
      <pose at="1"><part path="Arm" NoSuchClass.size="1"/></pose>
      <pose at="1"><part path="Arm" rotation="left"/></pose>
      <pose at="1"><part path="Leg" scale="2"/></pose>
    </clip>
  </clips>)");
  player.setClips(Resources::load<ClipSet>("Clips/Wrong"));
  EXPECT_THAT(logged(), ElementsAre(testing::EndsWith("Wrong.xml:2: <clip> has no \"sped\""),
                                    testing::EndsWith("Wrong.xml:3: there is no class NoSuchClass"),
                                    testing::EndsWith("Wrong.xml:4: \"left\" does not read as its value")));
  // A part that is absent can only be noticed against a figure, so this is logged later than the
  // errors in the text and names the figure.
  player.play("A");
  step();
  EXPECT_THAT(logged(), ElementsAre("figure has nothing at \"Leg\" that Clips/Wrong can move"));
}

}  // namespace
