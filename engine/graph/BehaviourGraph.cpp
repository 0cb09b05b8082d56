/*
 * Runs the states of a graph, each with its own copies of the graph's actions. Frames only run
 * actions and queue events; changes of state happen in handleEvents(), which settles each graph
 * that has put itself on the shared list `awaited`. settle() prepares the actions once, enters the
 * first state and then follows events, or the state's `next` when all its actions have finished.
 * m_visit counts entries and leavings, so that a loop over actions notices when a call has taken
 * the state away beneath it.
 */
#include "engine/graph/BehaviourGraph.h"

#include "engine/base/Clock.h"
#include "engine/base/Console.h"
#include "engine/base/Guard.h"
#include "engine/scene/Class.h"

const Class BehaviourGraph::description =
    Class::of<BehaviourGraph>("BehaviourGraph")
        .field("graph", &BehaviourGraph::graph, &BehaviourGraph::setGraph);

namespace {

// More changes of state in one frame mean that the states lead to each other in a circle. The graph then goes on in the
// next frame.
constexpr int kMostMoves = 100;

std::vector<Ref<BehaviourGraph>> awaited;  // these have something to do before the late hooks

}  // namespace

BehaviourGraph::~BehaviourGraph() = default;

void BehaviourGraph::setGraph(const Asset<Graph>& graph) {
  // A playing state still uses the actions and values that are cleared below. The empty m_actions
  // later tells settle() to prepare new ones.
  if (m_state >= 0) throw std::logic_error("another graph plays on " + path());
  m_graph = graph;
  m_actions.clear();
  m_values.clear();
  if (!graph) return;
  for (const Graph::Variable& variable : graph->variables)
    m_values.push_back(std::make_shared<GraphValue>(variable.initial));
  awaitHandling();
}

// m_values runs parallel to the graph's variables. The caller shares the value itself, but a value
// fetched before setGraph() no longer belongs to the graph after it.
std::shared_ptr<GraphValue> BehaviourGraph::value(std::string_view variable) const {
  for (std::size_t i = 0; i < m_values.size(); ++i)
    if (m_graph->variables[i].name == variable) return m_values[i];
  return nullptr;
}

// --- life

void BehaviourGraph::onEnabled() {
  awaitHandling();
}

void BehaviourGraph::onFirstFrame() {
  m_hadFirstFrame = true;
  awaitHandling();
}

void BehaviourGraph::onDisabled() {
  leave();
  ++m_visit;
  // leave() drops only the events of the state's own actions; this also drops those from outside.
  m_raised.clear();
}

void BehaviourGraph::setPaused(bool isPaused) {
  m_isPaused = isPaused;
  awaitHandling();
}

const std::string& BehaviourGraph::state() const {
  static const std::string none;
  return m_state < 0 ? none : m_graph->states[m_state].name;
}

// --- states and their actions

void BehaviourGraph::prepare() {
  m_actions.resize(m_graph->states.size());
  for (std::size_t state = 0; state < m_actions.size(); ++state)
    for (const auto& original : m_graph->states[state].actions)
      guarded("the preparation of an action", this, [&] {
        std::unique_ptr<GraphAction> action = original->copyFor(*this);
        action->onPrepare();
        // Reached only when the preparation did not throw, so a failed action is missing from its
        // state and does not hold up hasFinished().
        m_actions[state].push_back(std::move(action));
      });
}

// Stops as soon as a call leaves the state, for example because it switches the object off.
template <class Call>
void BehaviourGraph::eachAction(const char* during, Call&& call) {
  if (m_state < 0) return;
  for (int visit = m_visit; const auto& action : m_actions[m_state]) {
    guarded(during, this, [&] { call(*action); });
    if (m_visit != visit) return;
  }
}

void BehaviourGraph::enter(int state) {
  m_state = state;
  m_enteredFrame = Clock::frame();
  ++m_visit;
  eachAction("the start of an action", [](GraphAction& action) {
    // Set before onEnter(), so an action that fails or switches the object off there still gets
    // its onLeave(), while the actions after it, which were not entered, get none.
    action.m_isEntered = true;
    action.m_isFinished = false;
    action.onEnter();
  });
}

// The flag is cleared before onLeave() runs. If that call switches the object off, onDisabled()
// comes back into this method, and no action is left twice.
void BehaviourGraph::leave() {
  if (m_state < 0) return;
  ++m_visit;
  for (const auto& action : m_actions[m_state])
    if (std::exchange(action->m_isEntered, false))
      guarded("the end of an action", this, [&] { action->onLeave(); });
  m_state = -1;
  // What the old state's actions raised has no meaning in the next state. Events from outside stay
  // for it.
  std::erase_if(m_raised, [](const Raised& raised) { return !raised.isFromOutside; });
}

void BehaviourGraph::onFrame() {
  m_moves = 0;
  eachAction("a frame of an action", [this](GraphAction& action) {
    if (!action.m_isFinished && !m_isPaused) action.onFrame();
  });
  if (!m_raised.empty() || hasFinished()) awaitHandling();
}

void BehaviourGraph::onLateFrame() {
  // A state entered in this frame has not had its onFrame() yet, so its late hook waits for the
  // next frame as well.
  if (m_enteredFrame == Clock::frame()) return;
  eachAction("a late frame of an action", [this](GraphAction& action) {
    if (!action.m_isFinished && !m_isPaused) action.onLateFrame();
  });
}

// A state without actions counts as finished at once and goes straight on to its `next`. Without a
// `next`, a state stays until an event moves it.
bool BehaviourGraph::hasFinished() const {
  if (m_state < 0 || m_graph->states[m_state].next < 0) return false;
  const auto& actions = m_actions[m_state];
  return std::all_of(actions.begin(), actions.end(), [](const auto& action) { return action->m_isFinished; });
}

// --- events

bool BehaviourGraph::hasEvent(std::string_view name) const {
  return m_graph && m_graph->event(name) >= 0;
}

void BehaviourGraph::raise(std::string_view event) {
  int index = m_graph ? m_graph->event(event) : -1;
  if (index >= 0 && isRunning()) queue(index, true);
}

// An action may raise its event in every frame until the state is left, so each event is queued only once.
void BehaviourGraph::queue(int event, bool isFromOutside) {
  // An event that is already queued keeps its place. If it now also comes from outside, it is
  // marked so and outlives the state.
  auto same =
      std::find_if(m_raised.begin(), m_raised.end(), [&](const Raised& one) { return one.event == event; });
  if (same == m_raised.end())
    m_raised.push_back({event, isFromOutside});
  else
    same->isFromOutside |= isFromOutside;
  awaitHandling();
}

void BehaviourGraph::awaitHandling() {
  // The flag is touched only while the component runs, and it keeps a graph from standing in the
  // list twice.
  if (isRunning() && !std::exchange(m_isAwaited, true)) awaited.push_back(*this);
}

void BehaviourGraph::handleEvents() {
  // An index and not an iterator, because push_back may move the list. A graph that was destroyed
  // in the meantime gives a null pointer and is skipped.
  for (std::size_t i = 0; i < awaited.size(); ++i)  // grows while graphs raise events in each other
    if (BehaviourGraph* graph = awaited[i].get()) graph->settle();
  awaited.clear();
}

void BehaviourGraph::settle() {
  // Cleared first, so that the graph can get on the list again while it is being settled.
  m_isAwaited = false;
  if (!m_graph || !m_hadFirstFrame || !isRunning() || m_isPaused) return;
  if (m_actions.empty()) prepare();
  if (m_state < 0) enter(0);
  while (m_state >= 0 && !m_isPaused && m_moves < kMostMoves) {
    int next = nextState();
    if (next < 0) return;
    // The hundredth change is still carried out, then the loop ends. Events that remain are taken
    // up again by onFrame(), which sets the count back to 0.
    if (++m_moves == kMostMoves) Console::error("the states of {} lead to each other in a circle", path());
    // A plain leave() raises the count by exactly one, say from 6 to 7. If onDisabled() runs
    // inside it, the count ends higher.
    int left = m_visit + 1;
    leave();
    if (m_visit != left) return;  // an action switched the object off, and perhaps on again
    enter(next);
  }
}

// Takes events from the front until one has a transition; those without one are lost. Events
// behind it stay in the queue. Any event with a transition goes before the `next` of a finished
// state.
int BehaviourGraph::nextState() {
  while (!m_raised.empty()) {
    int event = m_raised.front().event;
    m_raised.erase(m_raised.begin());
    if (const Graph::Transition* transition = m_graph->transition(m_state, event)) return transition->to;
  }
  return hasFinished() ? m_graph->states[m_state].next : -1;
}
