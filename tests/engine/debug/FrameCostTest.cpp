/*
 * Checks the measuring of what frames cost in memory and time, driven by play scripts. FrameWorker
 * gives each frame ordinary work, a motion that starts a routine that looks up children, and can
 * be told to allocate or to be slow.
 */
#include "engine/debug/FrameCost.h"

#include "engine/Engine.h"
#include "engine/animation/Motion.h"
#include "engine/debug/Allocations.h"
#include "engine/play/PlayScript.h"
#include "tests/support/EngineTest.h"

namespace {

// Works in every frame, and keeps something new each time if it is greedy.
struct FrameWorker : Component {
  static const Class description;
  void onFrame() override {
    // Keeps the processor busy for a twenty-fifth of a second, 40 ms, in one frame only.
    if (std::exchange(isSlowOnce, false))
      for (std::clock_t begun = std::clock(); std::clock() - begun < CLOCKS_PER_SEC / 25;) {
      }
    // The new int is made before the old one is freed, so this allocates in every frame.
    if (isGreedy) kept = std::make_unique<int>(1);
    Motion::move(object(), {1, 0, 0}, 0.04f).onDone(*this, [this] { wait(0.04f); });
  }
  Routine wait(float time) {
    co_await seconds(time);
    for (const Ref<Object>& child : object().children()) child->setActive(false);
  }

  bool isGreedy = false, isSlowOnce = false;
  std::unique_ptr<int> kept;
};
const Class FrameWorker::description = Class::of<FrameWorker>("FrameWorker");

struct FrameCostTest : EngineTest {
  FrameWorker& worker = Object::create("worker").add<FrameWorker>();
  FrameCostTest() { Object::create("child", worker.object()); }

  static void play(const std::string& text) { PlayScript("cost.play", text).run(); }
};

TEST_F(FrameCostTest, MotionsRoutinesAndLookUpsUseTheirMemoryAgain) {
  // The first second lets motions and routines get the memory they will use again; in the next,
  // all 50 frames must do without new memory.
  play("wait 1 \n measure frames \n wait 1 \n expect quiet frames = 50");
}

#ifndef __SANITIZE_ADDRESS__

TEST_F(FrameCostTest, CountsWhatFramesTakeAndTellsWhoDid) {
  worker.isGreedy = true;
  play("wait 1 \n measure frames \n wait 0.2 \n expect quiet frames = 0 \n expect frame time > 0");
  // 0.2 s are ten frames with one allocation each.
  EXPECT_THAT(Allocations::callers(), testing::ElementsAre(testing::StartsWith("10x HookList::run < ")));
}

TEST_F(FrameCostTest, EndsWithTheGameSoThatTheNextIsNotSlow) {
  play("measure frames \n wait 0.2");
  Engine::clear();
  // This worker is greedy too, so an empty list means that the clearing ended the measurement.
  Object::create("worker").add<FrameWorker>().isGreedy = true;
  step();
  EXPECT_THAT(Allocations::callers(), testing::IsEmpty());
}

TEST_F(FrameCostTest, OneSlowFrameIsTheLongest) {
  worker.isSlowOnce = true;
  // The slow frame takes 40 ms and passes 30, while over ten frames it adds just 4 ms to the
  // average.
  play("time frames \n wait 0.2 \n expect longest frame >= 30 \n expect frame time < 10");
  play("time frames \n wait 0.2 \n expect longest frame < 30");
}

#endif

}  // namespace
