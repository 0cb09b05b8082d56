// In any of their hooks, components create, destroy and switch each other at random. Nothing of this may crash, and each
// component must get its hooks in the right order.
#include "engine/base/Callback.h"
#include "engine/base/Random.h"
#include "engine/base/Routine.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Signal.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::AnyOf;
using testing::StartsWith;

// Limits the list of objects to choose from, not the number of objects that exist.
constexpr int kMostObjects = 60;
constexpr int kDeepest = 12;  // hooks within hooks

// Each hook of the life cycle first checks its flags, then changes them and acts last. The order
// matters, because acting may lead straight into further hooks of the same component, which must
// find the new state.
class Gremlin : public Component {
 public:
  static const Class description;
  // Shared by all gremlins. Entries may be empty or stand twice, as when an object made by one
  // gremlin is later given a Gremlin, which lists it again.
  static inline std::vector<Ref<Object>> objects;
  static inline Signal<int> rumour;
  static inline int depth = 0;
  static inline bool isCalm = false;

  // Whoever was enabled must have been disabled before the component is freed.
  ~Gremlin() override { EXPECT_FALSE(m_isOn); }

  void onCreated() override {
    EXPECT_FALSE(m_isCreated || m_isDestroyed);
    m_isCreated = true;
    if (objects.size() < kMostObjects) objects.push_back(object());
    act();
  }
  void onEnabled() override {
    EXPECT_TRUE(m_isCreated && !m_isOn && !m_isDestroyed);
    m_isOn = true;
    act();
  }
  void onFirstFrame() override {
    EXPECT_TRUE(m_isOn && !m_hadFirstFrame);
    m_hadFirstFrame = true;
    act();
  }
  void onFixedStep() override { actInFrame(); }
  void onFrame() override { actInFrame(); }
  void onLateFrame() override { actInFrame(); }
  void onDisabled() override {
    EXPECT_TRUE(m_isOn);
    m_isOn = false;
    act();
  }
  void onDestroyed() override {
    EXPECT_TRUE(m_isCreated && !m_isOn && !m_isDestroyed);
    m_isDestroyed = true;
    act();
  }
  void onContactEnter(Collider&) override { act(); }
  void onContactStay(Collider&) override { act(); }
  void onContactExit(Collider&) override { act(); }
  void Act() { act(); }

  Ref<Gremlin> friendly;

 private:
  // Counts down in the destructor, so the depth is also right after an action that throws.
  struct Depth {
    Depth() { ++depth; }
    ~Depth() { --depth; }
  };

  void actInFrame() {
    EXPECT_TRUE(m_isOn && m_hadFirstFrame);
    // The upper bound is left out, so the values are 0 to 3 and one frame hook in four acts.
    if (Random::range(0, 4) == 0) act();
  }

  static Object& anyone() {
    // The list must not be empty here. A dead entry is replaced in its place; the new object has
    // no components, so no hook can lengthen the list while this reference into it is held.
    Ref<Object>& chosen = objects[Random::range(0, int(objects.size()))];
    if (!chosen) chosen = Object::create("new");
    return *chosen;
  }
  // One time in three there is no parent.
  static Object* anyoneOrNone() { return Random::range(0, 3) ? &anyone() : nullptr; }

  Routine wander(int steps) {
    for (int i = 0; i < steps; ++i) {
      if (Random::range(0, 2))
        co_await nextFrame();
      else
        co_await fixedStep();
      act();
    }
  }
  // Waits for another routine and then for a condition that itself acts whenever it is asked, so
  // the object may end while the question is being answered.
  Routine follow(Routine other) {
    co_await other;
    act();
    co_await until([this] { return act(), Random::range(0, 3) == 0; });
    act();
  }

  void act() {
    // Without the limit on depth, actions that set off hooks that act again could go on without
    // end.
    if (isCalm || depth >= kDeepest) return;
    Depth deeper;
    Object& other = anyone();
    // Values run from 0 to 27. Actions with two cases are twice as likely, and 27 alone reaches
    // the default, which throws.
    switch (Random::range(0, 28)) {
      case 0:
        return other.destroy();
      case 1:
        return other.destroyNow();
      case 2:
        return object().destroyNow();
      case 3:
        return destroyNow();
      case 4:
        return destroy();
      case 5:
      case 6:
        return other.setActive(!other.isActiveSelf());
      case 7:
        object().setActive(false);
        return object().setActive(true);
      case 8:
        return setEnabled(!isEnabled());
      case 9:
        if (Ref<Gremlin> victim = other.get<Gremlin>()) victim->setEnabled(!victim->isEnabled());
        return;
      case 10:
      case 11:
        // The chosen parent may be the object itself or lie below it. That throws, and the test
        // accepts the message.
        return object().setParent(anyoneOrNone());
      case 12:
        return other.setParent(anyoneOrNone(), Pose::KeepLocal);
      case 13:
      case 14:
        if (objects.size() < kMostObjects) objects.push_back(Object::create("made", anyoneOrNone()));
        return;
      case 15:
        other.add<Gremlin>();
        return;
      case 16:
        // A copy brings all gremlins below with it, so copying large trees would multiply them.
        // The room is checked before the copy, whose own hooks fill the list too, so it may end
        // slightly above the limit.
        if (objects.size() < kMostObjects && other.getAllBelow<Gremlin>().size() < 10)
          objects.push_back(other.copy(anyoneOrNone()));
        return;
      case 17:
        wander(Random::range(0, 4));
        return;
      case 18:
        follow(wander(2));
        return;
      case 19:
        return stopRoutines();
      case 20:
        return callLater("Act", Random::range(0.0f, 0.1f));
      case 21:
        return cancelCalls();
      case 22:
        return other.send("Act");
      case 23:
        // The listener acts as well and may emit again while the signal is being emitted.
        rumour.add(*this, [this](int) { act(); });
        return rumour.emit(1);
      case 24:
        rumour.remove(*this);
        return other.add<BoxCollider>().setTrigger(Random::range(0, 2));
      case 25:
        return other.keepAcrossScenes();
      case 26:
        if (Random::range(0, 10) == 0) Scene::load("Random");
        return;
      default:
        throw std::runtime_error("a storm");
    }
  }

  bool m_isCreated = false, m_isOn = false, m_hadFirstFrame = false, m_isDestroyed = false;
};
const Class Gremlin::description =
    Class::of<Gremlin>("Gremlin").field("friendly", &Gremlin::friendly).operation("Act", &Gremlin::Act);

struct RandomHooksTest : EngineTest {
  RandomHooksTest() {
    content.write("Scenes/Random.xml", R"(
      <scene>
        <object name="parent"><Gremlin friendly="parent/child"/><object name="child"><Gremlin/></object></object>
        <object name="off" active="false"><Gremlin friendly="parent"/></object>
      </scene>)");
  }
  ContentFolder content;
};

TEST_F(RandomHooksTest, HooksMayDoAnything) {
  for (int seed = 1; seed <= 200; ++seed) {
    SCOPED_TRACE(seed);
    // A fixed seed for each round makes a failure repeatable from the number in the trace.
    Random::seed(seed);
    Gremlin::isCalm = false;
    for (int i = 0; i < 10; ++i) Object::create("first").add<Gremlin>();
    for (int frame = 0; frame < 30; ++frame) {
      step();
      // Dead entries would take up the room of new objects. The gremlin added next lists itself
      // before it acts, so the list is never empty when one is chosen.
      std::erase_if(Gremlin::objects, [](const Ref<Object>& object) { return !object; });
      Object::create("late").add<Gremlin>();
    }
    // Odd seeds end in peace; with even seeds the gremlins go on acting while they are destroyed.
    Gremlin::isCalm = seed % 2;
    Gremlin::rumour.clear();
    // The loop runs over the old list, taken out whole, while hooks choose from and add to the new
    // one. Adding to the list under the loop could move its entries away.
    for (Ref<Object>& object : std::exchange(Gremlin::objects, {Object::create("last")}))
      if (object) object->destroyNow();
    Gremlin::isCalm = true;
    // Lets what is still pending finish while nobody acts any more.
    step(2);
    Gremlin::objects.clear();
  }
  // Just these errors may come from the random actions; any other line in the log fails the test.
  for (const std::string& line : logged())
    EXPECT_THAT(
        line, AnyOf(StartsWith("a storm in"), StartsWith("an object cannot stand below itself in"),
                    StartsWith("a routine was started on"), StartsWith("used a reference to no Object in")));
}

}  // namespace
