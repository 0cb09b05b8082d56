/*
 * Checks that listeners can be added, removed and destroyed while the signal calls them.
 */
#include "engine/scene/Signal.h"

#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;

struct Ear : Component {
  static const Class description;
  void OnSound(int loudness) { Journal::note(object().name() + " hears " + std::to_string(loudness)); }
};
const Class Ear::description = Class::of<Ear>("Ear");

struct SignalTest : EngineTest {
  Ear& left = Object::create("left").add<Ear>();
  Ear& right = Object::create("right").add<Ear>();
  Signal<int> sound;
};

TEST_F(SignalTest, MayChangeWhileItIsEmitted) {
  sound.add(left, [this](int) {
    sound.clear();
    sound.add(right, &Ear::OnSound);
    left.object().destroyNow();
  });
  sound.add(left, &Ear::OnSound);
  sound.add(right, &Ear::OnSound);
  // The first listener empties the signal, yet the old entry of right is still called: the round
  // covers those who stood there at its start, except whose owner has ended.
  sound.emit(1);
  EXPECT_THAT(Journal::take(), ElementsAre("right hears 1"))
      << "the left one is gone, the new one was not there yet";
  sound.emit(2);
  // Once only, by the entry added during the first round.
  EXPECT_THAT(Journal::take(), ElementsAre("right hears 2"));
  sound.remove(right);
  sound.emit(3);
  EXPECT_THAT(Journal::take(), ElementsAre());
}

}  // namespace
