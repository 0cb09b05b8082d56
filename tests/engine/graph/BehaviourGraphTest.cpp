/*
 * Checks state machines that are read from XML and run by a component: how states enter, run and
 * leave their actions, how events move them on, and how content binds variables, builds on another
 * graph or contains faults. make writes the given states into a graph file and puts it on an
 * inactive object; play also switches that on and runs the first frame, and next runs one more and
 * returns its notes. The actions Do and Show write to the shared journal, so the tests can compare
 * the exact order of calls.
 */
#include "engine/graph/BehaviourGraph.h"

#include "tests/support/ContentFolder.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;
using testing::EndsWith;
using testing::IsEmpty;

// A record for lists within an action. Its fields are bound, so content may give a constant or the
// name of a variable for each.
struct Blow {
  Bound<float> moment;
  Bound<int> damage;
  static const Record description;
};
const Record Blow::description =
    Record::of<Blow>("blow").field("moment", &Blow::moment).field("damage", &Blow::damage);

// An action that notes each call and raises its event in every frame.
class Act : public GraphAction {
 public:
  static const ActionClass description;
  void onPrepare() override { note("prepares"); }
  void onEnter() override {
    note("enters");
    // The same action is entered again whenever its state is, so the count has to start over.
    m_frames = 0;
    // With 0 frames the action is done on entry and never acts. The event after it is still
    // raised, so finishing does not cut off the rest of the hook.
    if (frames.get() == 0) finish();
    raise(atOnce);
  }
  void onFrame() override {
    note("acts");
    raise(event);
    // The count runs from 1 upwards and never meets the default of -1, so without a number the
    // action goes on until its state is left.
    if (++m_frames == frames) finish();
  }
  void onLateFrame() override {
    if (isLate) note("acts late");
  }
  void onLeave() override { note("leaves"); }

  // Without a target in the content, the action works on the object that owns the graph.
  Bound<Ref<Object>> target = GraphOwner{};
  std::vector<Blow> blows;

 private:
  void note(const char* what) const { Journal::note(name + " " + what); }
  std::string name;
  Bound<int> frames{-1};
  // event is raised in each frame, atOnce on entry. Content that leaves them out raises nothing.
  GraphEvent event, atOnce;
  bool isLate = false;
  int m_frames = 0;
};
const ActionClass Act::description =
    ActionClass::of<Act>("Do")
        .field("name", &Act::name)
        .field("frames", &Act::frames)
        .field("event", &Act::event)
        .field("atOnce", &Act::atOnce)
        .field("isLate", &Act::isLate)
        .field("target", &Act::target)
        .field("blows", &Act::blows);

// An action that notes the values of its fields.
class Show : public Act {
 public:
  static const ActionClass description;
  // Silences the note of the base class, so that the journal holds just the values.
  void onPrepare() override {}
  void onEnter() override {
    std::string text = target ? target->name() : "nothing";
    // Reads the bound values on entry, so a variable counts with what it holds at that moment.
    for (const Blow& blow : blows) text += fmt::format(" {}@{}", blow.damage.get(), blow.moment.get());
    Journal::note(text);
  }
};
// Naming Act as the base gives Show the fields of Act, so target and blows need no second
// description.
const ActionClass Show::description = ActionClass::of<Show, Act>("Show");

struct Blink : GraphAction {
  static const ActionClass description;
  // Switches the owner off and on while the graph is in the middle of changing states, which makes
  // it leave and restart from within its own transition.
  void onLeave() override {
    owner().setActive(false);
    owner().setActive(true);
  }
};
const ActionClass Blink::description = ActionClass::of<Blink>("Blink");

struct BehaviourGraphTest : EngineTest {
  // Works on an object that is switched off, as objects in a pool are.
  BehaviourGraph& make(const std::string& states) {
    // Counts on across the tests of this program, so that no two graphs share a file name.
    static int graphs = 0;
    std::string name = "Graph" + std::to_string(++graphs);
    // The declared events are the same for all graphs made here; another name, such as Jump, is a
    // fault in the content.
    content.write(name + ".xml", R"(<graph events="Hit Go Back">)" + states + "</graph>");
    // The graph is set while the object is off, so tests can change variables or add children
    // before its first state is entered.
    BehaviourGraph& graph = Object::createInactive("enemy").add<BehaviourGraph>();
    graph.setGraph(Resources::load<Graph>(name));
    return graph;
  }
  BehaviourGraph& play(const std::string& states) {
    BehaviourGraph& graph = make(states);
    graph.object().setActive(true);
    // The first state is entered during this frame, so the journal then holds the notes of
    // preparing and entering.
    step();
    return graph;
  }
  std::vector<std::string> next() {
    // Drops older notes, so that the result is what this one frame has added.
    Journal::take();
    step();
    return Journal::take();
  }
  ContentFolder content;
};

TEST_F(BehaviourGraphTest, VariablesAreThereBeforeAnyHookAndKeepTheirValues) {
  BehaviourGraph& original = make(R"(
    <int name="血量" value="7"/><bool name="是否受伤"/><vector name="start" value="0 1 2"/><object name="path"/>
    <state name="Rest"/>)");
  // The copy has its variables although neither object has ever been active.
  BehaviourGraph& graph = *original.object().copyInactive().get<BehaviourGraph>();
  auto health = graph.variable<int>("血量");
  EXPECT_EQ(health, 7);
  // 7 - 3 = 4 is set before the first activation and must outlive that as well as the switching
  // off and on below, which starts the states anew but not the variables.
  health.set(health - 3);
  graph.object().setActive(true);
  step();
  graph.object().setActive(false);
  graph.object().setActive(true);
  step();
  EXPECT_EQ(graph.variable<int>("血量"), 4);
  EXPECT_EQ(original.variable<int>("血量"), 7) << "each object has its own";
  EXPECT_EQ(graph.variable<Vec3>("start").get(), Vec3(0, 1, 2));

  using Lookup = GraphVariable<int>::Lookup;
  // A missing name and a name of another type are told apart, so that the caller can report which
  // of the two it was.
  EXPECT_EQ(graph.variable<int>("stamina").lookup(), Lookup::Missing);
  EXPECT_EQ(graph.variable<int>("是否受伤").lookup(), Lookup::OtherType);
  auto unbound = graph.variable<int>("stamina");
  // Writing to a variable that was not found does nothing, and reading it gives 0.
  unbound.set(3);
  EXPECT_EQ(unbound, 0);
  EXPECT_TRUE(graph.hasEvent("Hit"));
  EXPECT_FALSE(graph.hasEvent("技能进入3"));
}

TEST_F(BehaviourGraphTest, StateRunsItsActionsUntilEachHasFinished) {
  play(R"(
    <state name="A"><to state="B" when="end"/><Do name="long" frames="2"/><Do name="short" frames="1"/><Do name="none" frames="0"/></state>
    <state name="B"><Do name="late" isLate="true"/></state>)");
  // The actions of all states are prepared before the first one is entered, those of B included,
  // though B is not reached until later.
  EXPECT_THAT(Journal::take(), ElementsAre("long prepares", "short prepares", "none prepares",
                                           "late prepares", "long enters", "short enters", "none enters"));
  EXPECT_THAT(next(), ElementsAre("long acts", "short acts"));
  // none was done on entry and short after one frame, but they are left only when long has
  // finished too and the state ends. The three then leave in their written order, and B is entered
  // in the same frame.
  EXPECT_THAT(next(), ElementsAre("long acts", "long leaves", "short leaves", "none leaves", "late enters"))
      << "its own frames start with the next";
  EXPECT_THAT(next(), ElementsAre("late acts", "late acts late"));
}

TEST_F(BehaviourGraphTest, EventsWaitForTheEndOfTheFrameHooks) {
  BehaviourGraph& graph = play(R"(
    <any><to state="Hurt" when="Hit"/></any>
    <state name="Idle"><to state="Run" when="Go"/></state>
    <state name="Run"/>
    <state name="Hurt"><Do name="hurt"/></state>)");
  // Idle has no transition for Back, so it is passed over and does not keep Go behind it from
  // leading to Run.
  graph.raise("Back");
  graph.raise("Go");
  EXPECT_EQ(graph.state(), "Idle") << "never inside the raising call";
  step();
  EXPECT_EQ(graph.state(), "Run");
  graph.raise("Go");
  step();
  EXPECT_EQ(graph.state(), "Run") << "no transition, no change";
  graph.raise("Hit");
  graph.raise("Hit");
  step();
  EXPECT_EQ(graph.state(), "Hurt");
  Journal::take();
  // The transition under any also holds in Hurt itself, so the state is left and entered anew
  // instead of being kept.
  graph.raise("Hit");
  step();
  EXPECT_THAT(Journal::take(), ElementsAre("hurt acts", "hurt leaves", "hurt enters")) << "hit again";
}

TEST_F(BehaviourGraphTest, OnlyEventsFromOutsideOutliveTheirState) {
  // In each frame the actions of A raise Go twice and Back once. B would follow either on to C, so
  // a leftover event of A would show as a wrong state.
  BehaviourGraph& graph = play(R"(
    <state name="A"><Do name="1" event="Go"/><Do name="2" event="Go"/><Do name="3" event="Back"/>
      <to state="B" when="Go"/></state>
    <state name="B"><to state="C" when="Go"/><to state="C" when="Back"/><to state="D" when="Hit"/></state>
    <state name="C"/>
    <state name="D"/>)");
  step();
  EXPECT_EQ(graph.state(), "B") << "one of each name, and none of those that A left behind";
  // Starts the graph again in its first state, A.
  graph.object().setActive(false);
  graph.object().setActive(true);
  step();
  graph.raise("Go");
  // Go leads from A to B. Hit came from outside, so it is still waiting after that change and
  // leads on to D, where anything left by A would have led to C.
  graph.raise("Hit");
  step();
  EXPECT_EQ(graph.state(), "D") << "through B within one frame";
}

TEST_F(BehaviourGraphTest, StatesMayFollowEachOtherWithinAFrameButNotForever) {
  // Both actions raise Go on entry, so the graph passes through A and B in its first frame. A is
  // left although its action had already finished, as there is no transition for its end.
  BehaviourGraph& graph = play(R"(
    <state name="A"><Do name="a" frames="0" atOnce="Go"/><to state="B" when="Go"/></state>
    <state name="B"><Do name="b" atOnce="Go"/><to state="C" when="Go"/></state>
    <state name="C"/>)");
  EXPECT_EQ(graph.state(), "C");
  EXPECT_THAT(logged(), IsEmpty());
  // States without actions end at once, so these two would change for ever within one frame. The
  // graph has to give up and log it, or step would never return.
  play(
      R"(<state name="A"><to state="B" when="end"/></state><state name="B"><to state="A" when="end"/></state>)");
  EXPECT_THAT(logged(), ElementsAre("the states of enemy (BehaviourGraph) lead to each other in a circle"));
}

TEST_F(BehaviourGraphTest, PausedGraphKeepsEventsAndOneThatIsOffDropsThem) {
  BehaviourGraph& graph = play(R"(
    <state name="Idle"><Do name="idle"/><to state="Run" when="Go"/></state>
    <state name="Run"><Do name="run"/></state>)");
  graph.setPaused(true);
  graph.raise("Go");
  // A paused graph runs no frame hooks and changes no state, but it keeps Go, which leads to Run
  // in the first frame after the pause.
  EXPECT_THAT(next(), IsEmpty());
  graph.setPaused(false);
  EXPECT_THAT(next(), ElementsAre("idle acts", "idle leaves", "run enters"));

  Journal::take();
  // The state is left within this call, without waiting for a frame, so that an object that goes
  // back to its pool ends what its actions had begun.
  graph.object().setActive(false);
  EXPECT_THAT(Journal::take(), ElementsAre("run leaves")) << "pooled in mid-state";
  EXPECT_EQ(graph.state(), "");
  // Dropped, as the graph is off. Had it been kept, idle would have been left again once the
  // object was back on.
  graph.raise("Go");
  EXPECT_THAT(next(), IsEmpty());
  graph.object().setActive(true);
  EXPECT_THAT(next(), ElementsAre("idle enters"));
  EXPECT_THAT(next(), ElementsAre("idle acts"));
}

TEST_F(BehaviourGraphTest, StartsAnewWhenAnActionSwitchesItsObjectOffAndOn) {
  BehaviourGraph& graph = play(R"(
    <state name="A"><to state="B" when="Go"/></state>
    <state name="B"><Blink/><to state="C" when="Go"/></state>
    <state name="C"/>)");
  graph.raise("Go");
  step();
  EXPECT_EQ(graph.state(), "B");
  // Leaving B runs Blink, which restarts the graph. The change to C that was under way must then
  // be given up, or it would overwrite the new start in A.
  graph.raise("Go");
  step();
  EXPECT_EQ(graph.state(), "A");
}

TEST_F(BehaviourGraphTest, FieldsHoldConstantsVariablesAndObjects) {
  BehaviourGraph& graph = make(R"(
    <int name="power" value="2"/><object name="victim"/>
    <state name="A"><to state="B" when="end"/>
      <Show><blows><blow moment="0.5" damage="$power"/><blow moment="1"/></blows></Show>
      <Show target="Body/Arm"/><Show target="$victim"/>
    </state>
    <state name="B"/>)");
  // The child is made after the graph was set, so the path Body/Arm has to be looked up later than
  // that.
  Object::create("Arm", &Object::create("Body", &graph.object()));
  // Replaces the 2 of the content, and the first blow then shows 5. The second blow gives no
  // damage and shows 0, and the first Show has no target and names the owner.
  graph.variable<int>("power").set(5);
  graph.variable<Ref<Object>>("victim").set(Object::create("hero"));
  graph.object().setActive(true);
  step();
  EXPECT_THAT(Journal::take(), ElementsAre("enemy 5@0.5 0@1", "Arm", "hero"));
}

TEST_F(BehaviourGraphTest, BasicActions) {
  // Goes through the built-in actions in one chain. Wait lasts 0.1 s, Set fills two variables and
  // ends at once, and Look stays until one of its comparisons holds. There the first is asked in
  // each frame, the second finds isHurt set and raises nothing, and the third would raise Back, as
  // health is 3, if it were not switched off by when.
  BehaviourGraph& graph = play(R"(
    <int name="health" value="3"/><float name="speed"/><bool name="isHurt"/>
    <state name="Wait"><to state="Set" when="end"/><Wait seconds="0.1"/></state>
    <state name="Set"><to state="Look" when="end"/>
      <SetVariable variable="$speed" value="4"/><SetVariable variable="$isHurt" value="true"/>
    </state>
    <state name="Look">
      <Compare a="$health" b="0.5" less="Go" everyFrame="true"/><Compare a="$isHurt" b="false" equal="Back"/>
      <Compare a="$health" b="3" equal="Back" when="false"/>
      <to state="Dead" when="Go"/><to state="Wait" when="Back"/>
    </state>
    <state name="Dead"><to state="Choose" when="end"/><SendEvent event="Hit"/><to state="Choose" when="Hit"/></state>
    <state name="Choose">
      <ChooseEvent><choices><choice event="Back" weight="0"/><choice event="Go" weight="2"/></choices></ChooseEvent>
      <to state="End" when="Go"/><to state="Wait" when="Back"/>
    </state>
    <state name="End"/>)");
  // With the frame in play these are five, not yet enough for the wait. Two more end it, and Set
  // is passed through within a frame.
  step(4);
  EXPECT_EQ(graph.state(), "Wait");
  step(2);
  EXPECT_EQ(graph.state(), "Look");
  EXPECT_EQ(graph.variable<float>("speed"), 4);
  step();
  // 0 is less than 0.5, so Go is raised; a limit cut down to the int 0 would not do that. Dead and
  // Choose follow in the same frame, and as Back has the weight 0, the choice can only be Go.
  graph.variable<int>("health").set(0);
  step();
  EXPECT_EQ(graph.state(), "End");
  EXPECT_THAT(logged(), IsEmpty());
}

TEST_F(BehaviourGraphTest, MayBeLikeAnotherBut) {
  content.write("Foe.xml", R"(
    <graph events="Hit Calm">
      <int name="health" value="5"/><int name="power" value="1"/>
      <state name="Walk"><Do name="walk"/></state>
      <state name="Hurt"><Do name="hurt"/><to state="Walk" when="Calm"/></state>
      <any><to state="Hurt" when="Hit"/></any>
    </graph>)");
  // What has the same name replaces that of Foe: health becomes 90, and Walk gets another action.
  // power and Hurt are taken over, Roar is added, and the transitions under any of both graphs
  // apply.
  content.write("Boss.xml", R"(
    <graph like="Foe" events="Rage">
      <int name="health" value="90"/>
      <state name="Roar"><Do name="roar"/></state>
      <state name="Walk"><Do name="stomp"/></state>
      <any><to state="Roar" when="Rage"/></any>
    </graph>)");
  BehaviourGraph& boss = Object::create("boss").add<BehaviourGraph>();
  boss.setGraph(Resources::load<Graph>("Boss"));
  EXPECT_EQ(boss.variable<int>("health"), 90);
  EXPECT_EQ(boss.variable<int>("power"), 1);
  // The new Walk keeps the first place of the old one, so it is still the state to start in, and
  // the added Roar comes last.
  EXPECT_THAT(next(), ElementsAre("stomp prepares", "hurt prepares", "roar prepares", "stomp enters"));
  // All three are used up in one frame: Hit leads from Walk to Hurt, Calm back to Walk and Rage on
  // to Roar.
  for (const char* event : {"Hit", "Calm", "Rage"}) boss.raise(event);
  EXPECT_THAT(next(), ElementsAre("stomp acts", "stomp leaves", "hurt enters", "hurt leaves", "stomp enters",
                                  "stomp leaves", "roar enters"));
  EXPECT_THAT(logged(), IsEmpty());

  content.write("Self.xml", R"(<graph like="Self"><state name="A"/></graph>)");
  // The load gives nothing and logs the reason instead of following the graph to itself for ever.
  EXPECT_FALSE(Resources::load<Graph>("Self"));
  EXPECT_THAT(logged(), ElementsAre(EndsWith("it is like itself")));
}

TEST_F(BehaviourGraphTest, FaultsInContentAreLoggedWithTheirPlace) {
  make(R"(
    <int name="health" value="much"/><int name="power"/>
    <state name="A"><to state="Nowhere" when="end"/>
      <NoSuchAction/>
      <Do frames="$speed"/>
      <Do event="Jump" frames="$power" wings="2"/>
      <Wait seconds="$power"/>
      <to state="B" when="Go"/>
    </state>)");
  EXPECT_THAT(
      logged(),
      ElementsAre(
          EndsWith(".xml:2: \"much\" does not read as int"),
          EndsWith(".xml:3: there is no state \"Nowhere\""),
          EndsWith(".xml:4: there is no action NoSuchAction"),
          EndsWith(".xml:5: there is no variable \"speed\""), EndsWith(".xml:6: there is no event \"Jump\""),
          EndsWith(".xml:6: Do has no field \"wings\""), EndsWith(".xml:7: $power is of type int, not float"),
          EndsWith(".xml:8: there is no state \"B\"")));
}

}  // namespace
