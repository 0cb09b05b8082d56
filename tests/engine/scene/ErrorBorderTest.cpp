/*
 * Checks that an exception thrown in a hook, routine, delayed call or signal callback is logged
 * with its place and does not keep the next call from being made. Worker leads its hooks into one
 * virtual method, and BrokenWorker overrides that method to throw the same word. The journal of
 * the sound worker and the log of the broken one can thus be compared step by step. Reading either
 * of them also empties it, so each check sees what is new since the last.
 */
#include "engine/base/Routine.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Signal.h"
#include "engine/scene/Template.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;

// A component that notes each of its hooks. In the hook that is chosen as broken it then throws.
class Worker : public Component {
 public:
  static const Class description;
  void onCreated() override { work("created"); }
  void onEnabled() override { work("enabled"); }
  void onFirstFrame() override { work("first"); }
  void onFixedStep() override { work("fixed"); }
  void onFrame() override { work("frame"); }
  void onLateFrame() override { work("late"); }
  void onDisabled() override { work("disabled"); }
  void onDestroyed() override { work("destroyed"); }
  void onContactEnter(Collider&) override { work("meets"); }
  void onContactStay(Collider&) override { work("feels"); }
  void onContactExit(Collider&) override { work("leaves"); }
  void Work() { work("works"); }

  Routine walk() {
    // The wait moves the error out of the call that starts the routine and into a later frame.
    co_await nextFrame();
    work("walks");
  }
  Routine waitForever() {
    // The comma notes the question and then answers false, so this routine goes on asking in each
    // frame.
    co_await until([this] { return work("asks"), false; });
  }

 protected:
  virtual void work(const char* what) { Journal::note(what); }
};
const Class Worker::description = Class::of<Worker>("Worker").operation("Work", &Worker::Work);

class BrokenWorker : public Worker {
 public:
  static const Class description;

 protected:
  void work(const char* what) override { throw std::runtime_error(what); }
};
// Worker is named as base so that the operation "Work" is found on a BrokenWorker too.
const Class BrokenWorker::description = Class::of<BrokenWorker, Worker>("BrokenWorker");

struct ErrorBorderTest : EngineTest {
  // The hooks whose errors were logged, without the paths of the objects.
  std::vector<std::string> failures() {
    std::vector<std::string> lines = logged();
    // "created in creation of a (BrokenWorker)" becomes "created in creation". A line without that
    // ending stays whole, since find then gives npos, and so stands out in the comparison.
    for (std::string& line : lines) line = line.substr(0, line.find(" of a (BrokenWorker)"));
    return lines;
  }
};

class Herald : public Component {
 public:
  static const Class description;
  void onCreated() override { worker->Work(); }
  void onFirstFrame() override { horse->copy(); }
  // Both are named in the error because both are unset and of the type that was used. The unset
  // house is of another type and is left out.
  Ref<Worker> worker, helper;
  Ref<Object> house;
  Asset<Template> horse;
};
const Class Herald::description =
    Class::of<Herald>("Herald")
        .field("worker", &Herald::worker)
        .field("helper", &Herald::helper)
        .field("house", &Herald::house)
        .field("horse", &Herald::horse);

TEST_F(ErrorBorderTest, UseOfNothingNamesWhatIsNotSet) {
  Object::create("gate").add<Herald>();
  EXPECT_THAT(
      logged(), ElementsAre(testing::HasSubstr("(not set: worker, helper) in creation of gate (Herald)")));
  step();
  EXPECT_THAT(logged(), ElementsAre("used a reference to no Template (not set: horse) in the first frame of "
                                    "gate (Herald)"));
}

TEST_F(ErrorBorderTest, EveryCallFailsAloneAndTheNextOneIsMade) {
  Object::create("other").add<BoxCollider>().setTrigger(true);
  Object& object = Object::create("a");
  object.add<BoxCollider>();
  // The broken worker comes first on the same object, so an error that ended the round would rob
  // the sound one of its hook.
  Ref<Worker> broken = object.add<BrokenWorker>(), sound = object.add<Worker>();
  EXPECT_THAT(failures(), ElementsAre("created in creation", "enabled in enabling"));
  EXPECT_THAT(Journal::take(), ElementsAre("created", "enabled"));

  Signal<> signal;
  for (const Ref<Worker>& worker : {broken, sound}) {
    worker->walk();
    worker->waitForever();
    worker->callLater("Work", 0);
    signal.add(*worker, &Worker::Work);
  }
  step();
  EXPECT_THAT(
      failures(),
      ElementsAre("first in the first frame", "fixed in a fixed step", "meets in the start of a contact",
                  "frame in a frame", "walks in a routine", "asks in the condition of a routine",
                  "works in Work", "late in a late frame"));
  EXPECT_THAT(
      Journal::take(), ElementsAre("first", "fixed", "meets", "frame", "walks", "asks", "works", "late"));

  step();
  // The first frame, the walk and the delayed call are over. The broken condition is not asked
  // again after its error, while the sound one still notes "asks".
  EXPECT_THAT(
      failures(),
      ElementsAre("fixed in a fixed step", "feels in a contact", "frame in a frame", "late in a late frame"));
  EXPECT_THAT(Journal::take(), ElementsAre("fixed", "feels", "frame", "asks", "late"));

  object.send("Work");
  signal.emit();
  EXPECT_THAT(failures(), ElementsAre("works in Work", "works in a callback"));
  EXPECT_THAT(Journal::take(), ElementsAre("works", "works"));

  // The collider goes before the object, so the end of the contact reaches the workers while they
  // are still enabled.
  object.get<BoxCollider>()->destroyNow();
  object.destroyNow();
  EXPECT_THAT(
      failures(),
      ElementsAre("leaves in the end of a contact", "disabled in disabling", "destroyed in destruction"));
  EXPECT_THAT(Journal::take(), ElementsAre("leaves", "disabled", "destroyed"));
}

}  // namespace
