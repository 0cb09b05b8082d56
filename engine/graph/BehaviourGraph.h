// Plays a behaviour graph on its object.
//
//   auto health = graph.variable<int>("health");      // once; then health.get() and health.set(3)
//   if (!health.isFound()) ...                        // `lookup` tells what is wrong: its name or its type
//   graph.raise("Hit");
//
// It starts at its first state whenever it is switched on; its variables keep their values.
#pragma once

#include "engine/graph/Graph.h"
#include "engine/scene/Component.h"

class BehaviourGraph : public Component {
 public:
  static const Class description;
  ~BehaviourGraph() override;

  const Asset<Graph>& graph() const { return m_graph; }
  void setGraph(const Asset<Graph>& graph);  // throws while a graph plays

  // The variables exist as soon as the graph is set, before any hook runs.
  template <class T>
  GraphVariable<T> variable(std::string_view name) const {
    return GraphVariable<T>(value(name));
  }
  std::shared_ptr<GraphValue> value(std::string_view variable) const;  // none if it is not declared

  // Events are queued, and handled before the late hooks of the same frame. An event for which the present state has no
  // transition is ignored. A paused graph keeps its events, and a graph that is off drops them.
  bool hasEvent(std::string_view name) const;
  void raise(std::string_view event);

  bool isPaused() const { return m_isPaused; }
  void setPaused(bool isPaused);

  const std::string& state() const;  // its name; empty while it is off

  static void handleEvents();  // for all graphs; the frame loop calls it

  void onEnabled() override;
  void onFirstFrame() override;
  void onFrame() override;
  void onLateFrame() override;
  void onDisabled() override;

 private:
  friend class GraphAction;

  struct Raised {
    int event;
    bool isFromOutside;  // such an event stays when its state is left
  };

  void prepare();
  template <class Call>
  void eachAction(const char* during, Call&& call);
  void enter(int state);
  void leave();
  bool hasFinished() const;

  void queue(int event, bool isFromOutside);
  void awaitHandling();
  void settle();
  int nextState();

  Asset<Graph> m_graph;
  std::vector<std::shared_ptr<GraphValue>> m_values;
  std::vector<std::vector<std::unique_ptr<GraphAction>>> m_actions;  // of each state; made at the first start
  RecycledList<Raised> m_raised;
  int m_state = -1;
  int m_visit = 0;  // changes whenever a state is entered or left
  int m_enteredFrame = 0;
  int m_moves = 0;  // changes of state in this frame
  bool m_isPaused = false;
  bool m_hadFirstFrame = false;
  bool m_isAwaited = false;
};
