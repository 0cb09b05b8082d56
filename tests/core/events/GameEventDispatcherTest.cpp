/*
 * Checks who hears an event, in which order, and what happens to the lists when listeners come,
 * go, fail or die while an event is on its way. Listeners are member functions of components or
 * free functions, and each writes to the shared Journal. Most tests go through add(), which
 * registers for G_HealthEvent, and heard(), which raises that event and empties the Journal, so
 * that each call shows one round alone.
 */
#include <malloc.h>

#include "core/events/CoreEvents.h"
#include "core/events/GameEventDispatcher.h"
#include "core/events/ItemEvents.h"
#include "tests/support/EngineTest.h"

namespace {

void raise(const GameEvent& event) {
  GameEventDispatcher::dispatcherEvent(nullptr, event);
}

struct Subscriber : Component {
  static const Class description;

  // The answer is moved out before it runs, so it runs for one event only, even if it throws or
  // raises the same event again.
  void hear() {
    Journal::note(object().name());
    if (auto once = std::exchange(answer, nullptr)) once();
  }
  void hearCount(const ItemCountChangeEvent& event) { Journal::note(fmt::format("item {}", event.itemId)); }
  void hearFrom(const Sender& sender, const G_StartGameEvent& event) {
    Journal::note(fmt::format("level {} {} {}", event.curLevelId, sender.name, sender.is(*this)));
  }

  std::function<void()> answer;
};
const Class Subscriber::description = Class::of<Subscriber>("Subscriber");

// Listens while it is switched on, as panels do.
struct Panel : Subscriber {
  static const Class description;
  // There is no call that ends this; listening has to stop by itself when the panel is switched
  // off.
  void onEnabled() override { GameEventDispatcher::listen<G_HealthEvent>(*this, &Panel::hear); }
};
const Class Panel::description = Class::of<Panel, Subscriber>("Panel");

void hearFreely() {
  Journal::note("free");
}

struct GameEventDispatcherTest : EngineTest {
  Subscriber& add(const char* name) {
    auto& listener = Object::create(name).add<Subscriber>();
    GameEventDispatcher::addListener<G_HealthEvent>(listener, &Subscriber::hear);
    return listener;
  }
  std::string heard() {
    raise(G_HealthEvent());
    return fmt::format("{}", fmt::join(Journal::take(), " "));
  }
};

TEST_F(GameEventDispatcherTest, CallsEachListenerOnceInOrderOfRegistration) {
  add("A");
  Subscriber& b = add("B");
  GameEventDispatcher::addListener<G_HealthEvent>(&hearFreely);
  // Registering twice neither adds a second call nor moves B behind the free function.
  GameEventDispatcher::addListener<G_HealthEvent>(b, &Subscriber::hear);
  GameEventDispatcher::addListener<G_HealthEvent>(&hearFreely);
  EXPECT_EQ(heard(), "A B free");
  GameEventDispatcher::removeListener<G_HealthEvent>(b, &Subscriber::hear);
  GameEventDispatcher::removeListener<G_HealthEvent>(&hearFreely);
  // It was not registered for this event, so this must change nothing.
  GameEventDispatcher::removeListener<G_KillNpcEvent>(&hearFreely);
  EXPECT_EQ(heard(), "A");
}

TEST_F(GameEventDispatcherTest, AFunctionNamedThroughTheBaseClassIsTheSameListener) {
  Panel& panel = Object::create("panel").add<Panel>();
  Subscriber& base = panel;
  GameEventDispatcher::addListener<G_KillNpcEvent>(panel, &Panel::hear);
  // hear is declared in Subscriber alone, so &Panel::hear and &Subscriber::hear are the same
  // member pointer and this registration is a double.
  GameEventDispatcher::addListener<G_KillNpcEvent>(base, &Subscriber::hear);
  raise(G_KillNpcEvent());
  EXPECT_THAT(Journal::take(), testing::ElementsAre("panel"));
  GameEventDispatcher::removeListener<G_KillNpcEvent>(base, &Subscriber::hear);
  raise(G_KillNpcEvent());
  EXPECT_TRUE(Journal::take().empty());
}

TEST_F(GameEventDispatcherTest, HandsOverEventAndSender) {
  Subscriber& listener = Object::create("A").add<Subscriber>();
  GameEventDispatcher::addListener<ItemCountChangeEvent>(listener, &Subscriber::hearCount);
  GameEventDispatcher::addListener<G_StartGameEvent>(listener, &Subscriber::hearFrom);
  raise(ItemCountChangeEvent(2, 100, false));
  // A sender given as text has a name and is no component; one given as a component has an empty
  // name, which leaves two spaces in "level 4  true".
  GameEventDispatcher::dispatcherEvent("G_StartGameEvent", G_StartGameEvent(3));
  GameEventDispatcher::dispatcherEvent(listener, G_StartGameEvent(4));
  raise(GameEvent(G_StartGameEvent::EVT_TAG));  // the same tag, but another class
  // There is no third level line: hearFrom would have to treat a plain GameEvent as a
  // G_StartGameEvent, which it is not.
  EXPECT_THAT(
      Journal::take(), testing::ElementsAre("item 2", "level 3 G_StartGameEvent false", "level 4  true"));
}

TEST_F(GameEventDispatcherTest, ListsKeepTheirLengthWhileAnEventIsOnItsWay) {
  Subscriber& a = add("A");
  Subscriber& b = add("B");
  a.answer = [&] {
    GameEventDispatcher::removeListener<G_HealthEvent>(a, &Subscriber::hear);
    GameEventDispatcher::removeListener<G_HealthEvent>(b, &Subscriber::hear);
    // So many additions force a list kept in one block of memory to move while it is being walked.
    for (int i = 0; i < 100; ++i) add("new");
    raise(G_KillNpcEvent());  // ends inside: nothing is removed yet
  };
  // B is still called although A has just removed it, and the new ones have to wait for the next
  // event.
  EXPECT_EQ(heard(), "A B");
  EXPECT_TRUE(heard().starts_with("new new"));
}

TEST_F(GameEventDispatcherTest, WhoIsRemovedAndAddedAgainMeanwhileStays) {
  Subscriber& a = add("A");
  a.answer = [&] {
    // The removal waits until the event is over, so adding again has to cancel it, or A would be
    // missing in the second round.
    GameEventDispatcher::removeListener<G_HealthEvent>(a, &Subscriber::hear);
    GameEventDispatcher::addListener<G_HealthEvent>(a, &Subscriber::hear);
  };
  EXPECT_EQ(heard(), "A");
  EXPECT_EQ(heard(), "A");
}

TEST_F(GameEventDispatcherTest, AnErrorStopsNeitherTheOthersNorLaterRemovals) {
  Subscriber& a = add("A");
  add("B");
  a.answer = [] { throw std::runtime_error("broken"); };
  EXPECT_EQ(heard(), "A B");
  EXPECT_EQ(logged().size(), 1u);
  // The dispatcher must have noticed that the event ended despite the error, or this removal would
  // be put off as in the nested case above.
  GameEventDispatcher::removeListener<G_HealthEvent>(a, &Subscriber::hear);
  EXPECT_EQ(heard(), "B");
}

TEST_F(GameEventDispatcherTest, DestroyedListenersAreSkipped) {
  Subscriber& a = add("A");
  Subscriber& b = add("B");
  add("C");
  // Unlike a removed listener, which is still called in this round, a destroyed one must be passed
  // over at once, since its component is gone.
  a.answer = [&] { b.object().destroyNow(); };
  EXPECT_EQ(heard(), "A C");
}

TEST_F(GameEventDispatcherTest, AComponentCanListenWhileItRuns) {
  Panel& panel = Object::create("panel").add<Panel>();
  add("A");
  EXPECT_EQ(heard(), "panel A");
  panel.setEnabled(false);
  EXPECT_EQ(heard(), "A");
  panel.setEnabled(true);
  // Switching on registers anew, so the panel now comes after A.
  EXPECT_EQ(heard(), "A panel");
  // Off and on with no event between must not leave two entries behind.
  panel.setEnabled(false), panel.setEnabled(true);
  EXPECT_EQ(heard(), "A panel");
}

TEST_F(GameEventDispatcherTest, ForgetsListenersOfEventsThatNeverCome) {
  auto used = [] { return mallinfo2().uordblks; };
  auto openAndClose = [this](int times) {
    for (int i = 0; i < times; ++i) add("panel").object().destroyNow(), step();
  };
  // A first hundred rounds let buffers grow to their usual size before memory is measured.
  openAndClose(100);
  auto before = used();
  openAndClose(10'000);
  // G_HealthEvent is not raised here, so cleaning up cannot wait for it. The limit is 10 bytes for
  // each of the 10,000 listeners; two pointers kept for each would already take 160,000.
  EXPECT_LT(used(), before + 100'000);
}

}  // namespace
