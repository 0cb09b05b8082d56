// A behaviour graph from content: its variables, its events, and its states with their actions; see
// content/Graphs/README.md. Each `BehaviourGraph` that plays it has variables and actions of its own.
#pragma once

#include "engine/graph/GraphAction.h"
#include "engine/storage/Resources.h"

struct Graph : Resource {
  static constexpr const char* extensions[] = {".xml"};
  static std::shared_ptr<Graph> read(const AssetFile& file);

  struct Variable {
    std::string name;
    GraphValue initial;
  };
  struct Transition {
    int event;
    int to;
  };
  struct State {
    std::string name;
    std::vector<std::unique_ptr<const GraphAction>> actions;
    std::vector<Transition> transitions;
    int next = -1;  // the state that follows when all actions have finished; -1: none
  };

  std::vector<Variable> variables;
  std::vector<std::string> events;
  std::vector<State> states;  // the graph starts with the first one
  std::vector<Transition> fromAny;

  int event(std::string_view name) const;  // -1 if it is not declared
  const GraphValue* variable(std::string_view name) const;
  const Transition* transition(int state, int event) const;  // first the state's own, then those from any
};
