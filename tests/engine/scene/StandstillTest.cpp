/*
 * Checks that a standstill holds everything below the given objects and later lets it go on with
 * the time it had left. Clockwork starts one of each thing that takes time and counts its frames
 * and poses. One test compares a held fighter with a shop that stands outside; the other begins
 * the standstill in the middle of a frame.
 */
#include "engine/scene/Standstill.h"

#include "engine/animation/Motion.h"
#include "engine/animation/PartMover.h"
#include "engine/base/Clock.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;
using testing::UnorderedElementsAre;

// Does all that takes time, each for half a second.
class Clockwork final : public PartMover {
 public:
  static const Class description;
  int frames = 0, poses = 0;

  void onCreated() override {
    wait();
    callLater("ring", 0.5f);
    // Linear, so the place tells the time that has passed: x is twice the seconds, 0.4 after 0.2
    // seconds.
    Motion::move(object(), kRight, 0.5f).ease(Ease::Linear);
    // Whether this child is still there shows if the delayed destruction has come.
    Object::create(object().name() + "'s spark", object()).destroyLater(0.5f);
  }
  void onFrame() override { ++frames; }
  void step(float) override { ++poses; }

 private:
  void ring() { Journal::note(object().name() + " rings"); }
  Routine wait() {
    co_await seconds(0.5f);
    Journal::note(object().name() + " has waited");
  }
};
const Class Clockwork::description =
    Class::of<Clockwork, PartMover>("Clockwork").operation("ring", &Clockwork::ring);

// A hook that pauses the fight, as a press or a hit does.
struct Pauser final : Component {
  static const Class description;
  Ref<Object> fight;
  void onFrame() override { Standstill::begin({*fight}); }
};
const Class Pauser::description = Class::of<Pauser>("Pauser");

struct StandstillTest : EngineTest {
  Object &fight = Object::create("fight"), &panel = Object::create("panel");
  Clockwork& fighter = Object::create("fighter", fight).add<Clockwork>();
};

TEST_F(StandstillTest, AllGoesOnWhereItStoodStill) {
  stepFor(0.2f);
  Standstill::begin({fight});
  int frames = fighter.frames, poses = fighter.poses;
  double before = Standstill::now();
  // Stands below the panel, which is not held, so within the second all its half-second waits run
  // out.
  Object::create("shop", panel).add<Clockwork>();
  stepFor(1);
  EXPECT_THAT(Journal::take(), UnorderedElementsAre("shop rings", "shop has waited"));
  EXPECT_EQ(fighter.frames, frames);
  EXPECT_EQ(fighter.poses, poses);
  EXPECT_NEAR(fighter.object().localPosition().x, 0.4f, 1e-3);
  EXPECT_EQ(Standstill::now(), before);

  Standstill::end();
  // 0.2 seconds before the standstill and 0.28 after it make 0.48, just short of the half second,
  // so x is 0.96 and nothing has rung.
  stepFor(0.28f);
  EXPECT_NEAR(fighter.object().localPosition().x, 0.96f, 1e-3);
  EXPECT_EQ(fighter.object().childCount(), 1);
  EXPECT_THAT(Journal::take(), ElementsAre());
  // Now 0.52 seconds have run, and all that was waiting is due.
  stepFor(0.04f);
  EXPECT_EQ(fighter.object().childCount(), 0);
  EXPECT_THAT(Journal::take(), UnorderedElementsAre("fighter rings", "fighter has waited"));
  // Only the 0.28 and 0.04 seconds after the end count, not the second in between.
  EXPECT_NEAR(Standstill::now(), before + 0.32, 1e-3);
}

TEST_F(StandstillTest, HoldsAtOnceWhoWouldComeLaterInTheFrame) {
  Object::create("pause").add<Pauser>().fight = fight;
  auto& other = Object::create("other", fight).add<Clockwork>();
  step(2);
  // The fighter was made before the pauser and had its frame in the first step. The other comes
  // after the pauser and is held in that same frame.
  EXPECT_EQ(fighter.frames, 1);
  EXPECT_EQ(other.frames, 0);
}

}  // namespace
