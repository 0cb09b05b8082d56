/*
 * Runs small play scripts against the engine and checks what they do to the game or the message
 * they fail with. A script holds keys, sends touches and lets frames pass, and the Walker answers
 * as a figure in a game would. The command and the value registered here let scripts change and
 * read a count of coins. play turns each outcome into a text, so that success and failure are
 * compared alike.
 */
#include "engine/play/PlayScript.h"

#include "engine/base/Clock.h"
#include "engine/base/Dates.h"
#include "engine/input/Input.h"
#include "engine/play/PlayWords.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;

int coins = 0;
const PlayCommand giveCoins("give coins", [](PlayLine& line) { coins += line.integer(); });
const PlayValue coinCount("coins", [](PlayLine&) { return [] { return coins; }; });

// A figure that walks with the arrow keys and notes where a finger touches and lifts.
struct Walker : Component {
  static const Class description;
  void onFrame() override {
    if (Input::isHeld(kKeyRight)) ++steps;
    if (Input::wasPressed(kConfirm)) Object::create("Shot");
    for (const Touch& touch : Input::touches())
      if (touch.phase == Touch::Phase::Began || touch.phase == Touch::Phase::Ended)
        Journal::note(fmt::format("{} {}", touch.position.x, touch.position.y));
  }
  int steps = 0;
};
const Class Walker::description = Class::of<Walker>("ScriptWalker");

std::string play(const std::string& text) {
  try {
    PlayScript("walk.play", text).run();
    return "good";
  } catch (const std::exception& error) {
    return error.what();
  }
}

struct PlayScriptTest : EngineTest {
  // The command and the value share one global count, which would otherwise carry over from test
  // to test.
  PlayScriptTest() { coins = 0; }
  Walker& walker = Object::create("Walker").add<Walker>();
};

TEST_F(PlayScriptTest, DrivesTheGame) {
  EXPECT_EQ(play(R"(
    # walks, shoots and looks
    hold right 0.2
    expect not object Shot   # yet
    repeat 2
      repeat 2
        give coins 5
      end
      wait 0.5
    end
    press confirm
    until object "Shot"
    expect coins >= 20
    touch 100 50
    drag 0 0 640 360 0.1
    set date "2026-05-01 23:59:59"
    wait 2
  )"),
            "good");
  // Holding the key for 0.2 s makes 10 frames of 0.02 s. The nested repeats give 2 * 2 * 5 = 20
  // coins, just enough for the script's own check.
  EXPECT_EQ(walker.steps, 10);
  EXPECT_EQ(Date::now().text("d H:m:s"), "2 0:0:1") << "the calendar goes with the game";
  EXPECT_THAT(Journal::take(), ElementsAre("100 50", "100 50", "0 0", "640 360"));
}

TEST_F(PlayScriptTest, StopsAtTheLineThatFails) {
  struct Case {
    const char* script;
    const char* result;
  } cases[] = {
      {"wait 0.1\n\nexpect object Shot\nwait 1", "walk.play:3: expect object Shot: it is not so"},
      {"until coins > 3 0.5", "walk.play:1: until coins > 3 0.5: not within 0.5 s"},
      {"repeat 3\n  expect coins = 1\nend", "walk.play:2: expect coins = 1: it is not so"},
      {"press start", "walk.play:1: press start: there is no key \"start\""},
      {"wait 1 2", "walk.play:1: wait 1 2: \"2\" is one word too many"},
  };
  for (const Case& one : cases) EXPECT_EQ(play(one.script), one.result);
}

TEST_F(PlayScriptTest, WhatCannotBeReadFailsBeforeAnythingRuns) {
  struct Case {
    const char* script;
    const char* result;
  } cases[] = {
      {"wait 1\njump", "walk.play:2: jump: there is no command \"jump\""},
      {"wait 1\nrepeat 2\nwait 1", "walk.play:2: repeat 2: it has no \"end\""},
      {"wait 1\nend", "walk.play:2: end: there is no \"repeat\" before it"},
      {"wait 1\nexpect object \"Shot", "walk.play:2: expect object \"Shot: a quote has no end"},
  };
  for (const Case& one : cases) EXPECT_EQ(play(one.script), one.result);
  // The good wait before each mistake would have taken frames, so 0 shows that the whole text is
  // read first.
  EXPECT_EQ(Clock::frame(), 0);
}

}  // namespace
