// A behaviour graph as content describes it: variables, events, and states with their actions; see
// content/Graphs/README.md. Every `BehaviourGraph` that plays it has variables and actions of its own.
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
    int next = -1;  // when all actions have finished
  };

  std::vector<Variable> variables;
  std::vector<std::string> events;
  std::vector<State> states;  // the first one is where it starts
  std::vector<Transition> fromAny;

  int event(std::string_view name) const;  // -1 when it is not declared
  const GraphValue* variable(std::string_view name) const;
  const Transition* transition(int state, int event) const;  // the state's own come before those from any
};
