/*
 * Checks who hears an event, in which order, and what happens when listeners come, go, fail or are
 * destroyed while it is on its way. Listeners write their names into the Journal; heard() raises a
 * G_HealthEvent and returns the names joined by blanks. A listener's answer runs inside the
 * dispatch, which is how the tests change the lists at that moment.
 */
#include "core/events/CoreEvents.h"
#include "core/events/GameEventDispatcher.h"
#include "core/events/ItemEvents.h"
#include "tests/support/EngineTest.h"

namespace {

void raise(const GameEvent& event) {
  GameEventDispatcher::dispatcherEvent(nullptr, event);
}

struct Listener : Component {
  static const Class description;

  void hear() {
    Journal::note(object().name());
    // The answer is cleared before it is called, so it runs once, even if it throws or raises the
    // same event again.
    if (auto once = std::exchange(answer, nullptr)) once();
  }
  void hearCount(const ItemCountChangeEvent& event) { Journal::note(fmt::format("item {}", event.itemId)); }
  void hearFrom(const Sender& sender, const G_StartGameEvent& event) {
    Journal::note(fmt::format("level {} {} {}", event.curLevelId, sender.name, sender.is(*this)));
  }

  std::function<void()> answer;
};
const Class Listener::description = Class::of<Listener>("Listener");

// Registers itself the way panels do.
struct Panel : Listener {
  static const Class description;
  // Registers at each enabling and has no code for leaving. The last test shows that disabling
  // ends it.
  void onEnabled() override { GameEventDispatcher::listen<G_HealthEvent>(*this, &Panel::hear); }
};
const Class Panel::description = Class::of<Panel, Listener>("Panel");

void hearFreely() {
  Journal::note("free");
}

}  // namespace

struct EventBusTest : EngineTest {
  Listener& add(const char* name) {
    auto& listener = Object::create(name).add<Listener>();
    GameEventDispatcher::addListener<G_HealthEvent>(listener, &Listener::hear);
    return listener;
  }
  // Taking the notes empties the Journal, so each call returns the names for its own event only.
  std::string heard() {
    raise(G_HealthEvent());
    return fmt::format("{}", fmt::join(Journal::take(), " "));
  }
};

TEST_F(EventBusTest, CallsEachListenerOnceInOrderOfRegistration) {
  add("A");
  Listener& b = add("B");
  GameEventDispatcher::addListener<G_HealthEvent>(&hearFreely);
  // Adding the same listener again neither calls it twice nor moves it back; the same holds for
  // the free function.
  GameEventDispatcher::addListener<G_HealthEvent>(b, &Listener::hear);
  GameEventDispatcher::addListener<G_HealthEvent>(&hearFreely);
  EXPECT_EQ(heard(), "A B free");
  GameEventDispatcher::removeListener<G_HealthEvent>(b, &Listener::hear);
  GameEventDispatcher::removeListener<G_HealthEvent>(&hearFreely);
  // It was never added for this event, so nothing happens, and its other registration is not
  // affected.
  GameEventDispatcher::removeListener<G_KillNpcEvent>(&hearFreely);
  EXPECT_EQ(heard(), "A");
}

TEST_F(EventBusTest, HandsOverEventAndSender) {
  Listener& listener = Object::create("A").add<Listener>();
  GameEventDispatcher::addListener<ItemCountChangeEvent>(listener, &Listener::hearCount);
  GameEventDispatcher::addListener<G_StartGameEvent>(listener, &Listener::hearFrom);
  raise(ItemCountChangeEvent(2, 100, false));
  // A text as sender gives a name but is no component. The listener as sender is recognized and
  // has an empty name, hence the two blanks in "level 4  true".
  GameEventDispatcher::dispatcherEvent("G_StartGameEvent", G_StartGameEvent(3));
  GameEventDispatcher::dispatcherEvent(listener, G_StartGameEvent(4));
  // Only the tag fits, so hearFrom must not be called with an object that is not a
  // G_StartGameEvent.
  raise(GameEvent(G_StartGameEvent::EVT_TAG));  // the same tag, but another class
  EXPECT_THAT(Journal::take(),
              testing::ElementsAre("item 2", "level 3 G_StartGameEvent false", "level 4  true"));
}

TEST_F(EventBusTest, ListsKeepTheirLengthWhileAnEventIsOnItsWay) {
  Listener& a = add("A");
  Listener& b = add("B");
  // B is removed before its turn but still hears this event, and the hundred new ones have to wait
  // for the next. So many additions would likely move a growing list in memory, which the running
  // loop must survive.
  a.answer = [&] {
    GameEventDispatcher::removeListener<G_HealthEvent>(a, &Listener::hear);
    GameEventDispatcher::removeListener<G_HealthEvent>(b, &Listener::hear);
    for (int i = 0; i < 100; ++i) add("new");
    // The end of this inner event must not carry out the removals while the outer loop is still
    // running.
    raise(G_KillNpcEvent());  // ends inside: nothing is removed yet
  };
  EXPECT_EQ(heard(), "A B");
  EXPECT_TRUE(heard().starts_with("new new"));
}

TEST_F(EventBusTest, WhoIsRemovedAndAddedAgainMeanwhileStays) {
  Listener& a = add("A");
  // The removal is put off until the event has ended, so adding again has to cancel it; otherwise
  // A would be missing in the second round.
  a.answer = [&] {
    GameEventDispatcher::removeListener<G_HealthEvent>(a, &Listener::hear);
    GameEventDispatcher::addListener<G_HealthEvent>(a, &Listener::hear);
  };
  EXPECT_EQ(heard(), "A");
  EXPECT_EQ(heard(), "A");
}

TEST_F(EventBusTest, AnErrorStopsNeitherTheOthersNorLaterRemovals) {
  Listener& a = add("A");
  add("B");
  // A notes its name before it throws, so both names are heard and the error goes to the log.
  a.answer = [] { throw std::runtime_error("broken"); };
  EXPECT_EQ(heard(), "A B");
  EXPECT_EQ(logged().size(), 1u);
  // Works only if the failed dispatch was properly ended; otherwise the removal would wait
  // forever.
  GameEventDispatcher::removeListener<G_HealthEvent>(a, &Listener::hear);
  EXPECT_EQ(heard(), "B");
}

TEST_F(EventBusTest, DestroyedListenersAreSkipped) {
  Listener& a = add("A");
  Listener& b = add("B");
  add("C");
  // Unlike a removed listener, a destroyed one must not be called even for the current event.
  a.answer = [&] { b.object().destroyNow(); };
  EXPECT_EQ(heard(), "A C");
}

TEST_F(EventBusTest, AComponentCanListenWhileItRuns) {
  Panel& panel = Object::create("panel").add<Panel>();
  add("A");
  EXPECT_EQ(heard(), "panel A");
  panel.setEnabled(false);
  EXPECT_EQ(heard(), "A");
  // Enabling is a new registration, so the panel now comes after A.
  panel.setEnabled(true);
  EXPECT_EQ(heard(), "A panel");
  // Off and on again between two events must leave one registration, not two.
  panel.setEnabled(false), panel.setEnabled(true);
  EXPECT_EQ(heard(), "A panel");
}
