/*
 * Pins down which hooks a component gets, in which order and at what moment, from creation to
 * destruction, also when a hook itself switches, creates or destroys objects. Witness writes each
 * hook and the name of its object into the journal. Its subclasses and the inFrame function
 * interfere from within a hook. Journal::take empties the journal, so tests call it without a
 * check to drop the entries of their setup.
 */
#include "engine/scene/Life.h"

#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;

struct Witness : Component {
  static const Class description;
  void note(const std::string& hook) { Journal::note(hook + " " + object().name()); }
  void onCreated() override { note("created"); }
  void onEnabled() override { note("enabled"); }
  void onFirstFrame() override { note("first"); }
  void onFrame() override {
    note("frame");
    // The hook is noted before the function runs, so whatever the function causes stands after
    // "frame" in the journal.
    if (inFrame) inFrame(*this);
  }
  void onDisabled() override { note("disabled"); }
  void onDestroyed() override { note("destroyed"); }
  std::function<void(Witness&)> inFrame;
};
const Class Witness::description = Class::of<Witness>("Witness");

struct SwitchesItselfOffAndOn : Witness {
  static const Class description;
  void onEnabled() override {
    Witness::onEnabled();
    // The flag is set before the switching, because switching on brings this hook again. The first
    // call gets false and goes on, the second gets true and returns; without this the switching
    // would never end.
    if (std::exchange(hasSwitched, true)) return;
    object().setActive(false);
    object().setActive(true);
  }
  bool hasSwitched = false;
};
const Class SwitchesItselfOffAndOn::description =
    Class::of<SwitchesItselfOffAndOn, Witness>("SwitchesItselfOffAndOn");

// A component that tries to prevent its own end.
struct Stubborn : Witness {
  static const Class description;
  void onDisabled() override {
    Witness::onDisabled();
    switchOn();
  }
  void onDestroyed() override {
    Witness::onDestroyed();
    switchOn();
  }
  // Tries the component's switch, the object's switch and a second destruction, each of which must
  // do nothing on something that is already ending.
  void switchOn() {
    setEnabled(false);
    setEnabled(true);
    object().setActive(false);
    object().setActive(true);
    object().destroyNow();
  }
};
const Class Stubborn::description = Class::of<Stubborn, Witness>("Stubborn");

struct LifeTest : EngineTest {};

TEST_F(LifeTest, ActivationCreatesAllBeforeItEnablesAny) {
  Object& parent = Object::createInactive("parent");
  parent.add<Witness>();
  Object::create("child", &parent).add<Witness>();
  Object::create("other child", &parent).add<Witness>();
  step();
  EXPECT_THAT(Journal::take(), ElementsAre()) << "an inactive object got a hook";

  parent.setActive(true);
  // All are created before the first is enabled, so onEnabled may count on the other components of
  // the tree having had onCreated.
  EXPECT_THAT(Journal::take(), ElementsAre("created parent", "created child", "created other child",
                                           "enabled parent", "enabled child", "enabled other child"));
  step();
  EXPECT_THAT(Journal::take(), ElementsAre("first parent", "first child", "first other child", "frame parent",
                                           "frame child", "frame other child"));
  parent.setActive(false);
  parent.setActive(true);
  // Switching on again brings neither "created" nor a second first frame, just the enabling.
  EXPECT_THAT(Journal::take(), ElementsAre("disabled parent", "disabled child", "disabled other child",
                                           "enabled parent", "enabled child", "enabled other child"));
}

TEST_F(LifeTest, HookMaySwitchItsOwnObjectOffAndOn) {
  Object& object = Object::create("a");
  object.add<SwitchesItselfOffAndOn>();
  // All four hooks come within add, before any step.
  EXPECT_THAT(Journal::take(), ElementsAre("created a", "enabled a", "disabled a", "enabled a"));
  step();
  EXPECT_THAT(Journal::take(), ElementsAre("first a", "frame a"));
}

TEST_F(LifeTest, ObjectMadeDuringAFrameStartsWithTheNext) {
  Object& maker = Object::create("maker");
  // The function clears itself, so just one object is made and the second step shows its start
  // alone.
  maker.add<Witness>().inFrame = [](Witness& witness) {
    witness.inFrame = nullptr;
    Object::create("made").add<Witness>();
  };
  step();
  EXPECT_THAT(Journal::take(), ElementsAre("created maker", "enabled maker", "first maker", "frame maker",
                                           "created made", "enabled made"));
  step();
  // First frames come before the frames of all, so "first made" stands ahead of "frame maker"
  // although maker is older.
  EXPECT_THAT(Journal::take(), ElementsAre("first made", "frame maker", "frame made"));
}

TEST_F(LifeTest, ErrorEndsOneHookAndNotTheFrame) {
  Object& parent = Object::create("parent");
  Object& child = Object::create("child", &parent);
  // Using an empty reference throws, which ends this hook; "frame next" shows that the frame goes
  // on.
  child.add<Witness>().inFrame = [](Witness&) { Ref<Object>()->name(); };
  Object::create("next").add<Witness>();
  Journal::take();
  step();
  EXPECT_THAT(Journal::take(), ElementsAre("first child", "first next", "frame child", "frame next"));
  EXPECT_THAT(logged(), ElementsAre("used a reference to no Object in a frame of parent/child (Witness)"));
}

TEST_F(LifeTest, DestroyedObjectLeavesTheTreeAtOnceButWorksUntilTheFrameEnds) {
  Object& parent = Object::create("parent");
  Ref<Object> old = Object::create("row", &parent);
  old->add<Witness>();
  // It hangs below the row that is about to be destroyed and would end with it.
  Ref<Object> rescued = Object::create("rescued", &*old);
  Journal::take();
  old->destroy();
  EXPECT_EQ(parent.childCount(), 0);
  EXPECT_FALSE(parent.find("row"));
  // The name is free again at once, so a list can be cleared and rebuilt within one frame.
  Object& rebuilt = Object::create("row", &parent);
  EXPECT_EQ(parent.find("row"), Ref(rebuilt));
  ASSERT_TRUE(old) << "references go on until the end of the frame";
  EXPECT_EQ(old->path(), "parent/row");
  // Taken out before the frame ends, it outlives its former parent.
  rescued->setParent(nullptr);
  step();
  // The row still has its first frame and its frame in this step, and ends after them.
  EXPECT_THAT(Journal::take(), ElementsAre("first row", "frame row", "disabled row", "destroyed row"));
  EXPECT_FALSE(old);
  EXPECT_TRUE(rescued);
}

TEST_F(LifeTest, ComponentMayDestroyItsObjectImmediatelyFromItsOwnHook) {
  Ref<Object> object = Object::create("a");
  object->add<Witness>().inFrame = [](Witness& witness) {
    witness.object().destroyNow();
    Journal::note("went on");
  };
  object->add<Witness>();
  Journal::take();
  step();
  // The second witness gets no "frame a", since the object ended in the hook of the first. Both
  // are disabled before either is destroyed, and all this happens inside destroyNow, before the
  // function goes on.
  EXPECT_THAT(Journal::take(), ElementsAre("first a", "first a", "frame a", "disabled a", "disabled a",
                                           "destroyed a", "destroyed a", "went on"));
  EXPECT_FALSE(object);
}

TEST_F(LifeTest, DyingObjectCannotBeSwitchedOnAgain) {
  struct Case {
    const char* what;
    void (*end)(Witness&);
  };
  const Case cases[] = {{"object", [](Witness& witness) { witness.object().destroyNow(); }},
                        {"component", [](Witness& witness) { witness.destroyNow(); }}};
  for (const Case& c : cases) {
    SCOPED_TRACE(c.what);
    Stubborn& stubborn = Object::create("a").add<Stubborn>();
    Journal::take();
    c.end(stubborn);
    EXPECT_THAT(Journal::take(), ElementsAre("disabled a", "destroyed a"));
    // The component and its object can still be used after their end, until the frame is over;
    // here the object still refuses to become its own parent.
    EXPECT_THROW(stubborn.object().setParent(&stubborn.object()), std::logic_error);
    step();
    EXPECT_THAT(Journal::take(), ElementsAre());
  }
}

TEST_F(LifeTest, EndsAfterAWhileEvenWhenItIsOff) {
  Ref<Object> object = Object::createInactive("a");
  // The time runs although an inactive object gets no frames. Two steps are shorter than 0.05
  // seconds, the third passes it.
  object->destroyLater(0.05f);
  step(2);
  EXPECT_TRUE(object);
  step();
  EXPECT_FALSE(object);
}

}  // namespace
