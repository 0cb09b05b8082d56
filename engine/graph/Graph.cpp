/*
 * Turns an XML document into a `Graph` and looks things up in it by name. `Graph::read` makes an
 * empty graph and lets a `GraphReader` fill it in two passes: first the elements under the root
 * become variables and states, then the contents of the states and of `<any>` become actions and
 * transitions. The second pass needs the first one complete, because transitions store the index
 * of a state and the fields of actions are checked against the declared variables and events. The
 * reader uses the same lookups for this as the finished graph offers.
 */
#include "engine/graph/Graph.h"

#include <sstream>

#include "engine/storage/Xml.h"

namespace {

template <class T>
GraphValue initialValue(const std::string& text) {
  // An empty text keeps this zero value, so `<int name="n"/>` starts at 0: pugixml reads a missing
  // attribute as "".
  T value{};
  if (!text.empty() && !parseValue(typeOf<T>(), text, &value))
    throw std::invalid_argument("\"" + text + "\" does not read as " + typeOf<T>().name);
  return value;
}

GraphValue noObject(const std::string& text) {
  if (!text.empty()) throw std::invalid_argument("an object comes from the game, not from the file");
  // The variant then holds an empty reference rather than nothing, so the variable still has the
  // type that `Binding::require` compares.
  return Ref<Object>();
}

struct VariableElement {
  const char* name;
  GraphValue (*initial)(const std::string& text);
};
constexpr VariableElement kVariableElements[] = {
    {"bool", initialValue<bool>},        {"int", initialValue<int>},     {"float", initialValue<float>},
    {"text", initialValue<std::string>}, {"vector", initialValue<Vec3>}, {"object", noObject},
};

// Reads all declarations first, since a state may refer to any of them. Mistakes are logged with their place in the
// file, and all the rest is read.
class GraphReader {
 public:
  GraphReader(const AssetFile& file, Graph& graph) : m_file(file.file.string(), file.text()), m_graph(graph) {
    // The lambda keeps `this`, so a reader must not be copied or moved. The cast relies on
    // `TypeOf` giving the kind `Bound` to classes derived from `Binding`. The reference gets an
    // `attempt` of its own, so a wrong one does not cost the action its other fields.
    m_values.readReference =
        [this](const Type& type, const std::string& text, pugi::xml_node place, void* value) {
          if (type.kind != Type::Kind::Bound)
            return m_file.report(place, "an object can only be given to a bound field");
          m_file.attempt(place, [&] { static_cast<Binding*>(value)->read(m_graph, text); });
        };
  }

  void read() {
    m_file.completeFromModel({"events"});
    pugi::xml_node root = m_file.root();
    // Splits at white space: "Hit Close" makes Hit event 0 and Close event 1. Transitions and
    // `GraphEvent` fields store these numbers.
    std::istringstream events(root.attribute("events").value());
    for (std::string event; events >> event;) m_graph.events.push_back(event);
    eachElement(root, [&](pugi::xml_node element) { declare(element); });
    // This is thrown outside `attempt` and so ends the reading, unlike a mistake within one
    // element.
    if (m_graph.states.empty()) throw std::runtime_error("it has no state");

    // Pairs the elements with the entries of `states` by counting, which works because `declare`
    // adds one entry for each `<state>`, even for one it then refuses.
    int state = 0;
    for (pugi::xml_node element : root.children("state")) readState(element, m_graph.states[state++]);
    for (pugi::xml_node any : root.children("any"))
      eachElement(any, [&](pugi::xml_node element) { readTransition(element, m_graph.fromAny, nullptr); });
  }

 private:
  void declare(pugi::xml_node element) {
    std::string kind = element.name(), name = element.attribute("name").value();
    if (kind == "any") return;
    if (kind == "state") {
      // The name is looked up before the push, which would make it findable. The push comes before
      // the throw, so that a second "Hurt" still takes its place and the count in `read` stays in
      // step. `stateNamed` goes on finding the first.
      bool isTaken = stateNamed(name) >= 0;
      m_graph.states.push_back({.name = name});
      if (isTaken) throw std::invalid_argument("there is a state \"" + name + "\" already");
      return;
    }
    for (const VariableElement& variable : kVariableElements)
      if (kind == variable.name)
        return m_graph.variables.push_back({name, variable.initial(element.attribute("value").value())});
    throw std::invalid_argument("there is no element <" + kind + ">");
  }

  // `state` is a reference into `m_graph.states`, which must not grow during this pass. Actions
  // keep their order in the file, and an element other than `<to>` is taken for the name of an
  // action.
  void readState(pugi::xml_node element, Graph::State& state) {
    eachElement(element, [&](pugi::xml_node child) {
      if (std::string_view(child.name()) == "to")
        readTransition(child, state.transitions, &state.next);
      else
        state.actions.push_back(readAction(child));
    });
  }

  // <to state="Hurt" when="Hit"/> follows the event "Hit". With when="end" it follows when all actions have finished.
  void readTransition(pugi::xml_node element, std::vector<Graph::Transition>& transitions, int* atEnd) {
    std::string when = element.attribute("when").value();
    int state = stateNamed(element.attribute("state").value());
    if (state < 0)
      throw std::invalid_argument(
          fmt::format("there is no state \"{}\"", element.attribute("state").value()));
    // Tested before the events, so within a state "end" cannot mean an event of that name. Under
    // `<any>` there is no `atEnd`, and "end" is looked up like other events. If a state has
    // several of these, the last one counts.
    if (when == "end" && atEnd) {
      *atEnd = state;
      return;
    }
    int event = m_graph.event(when);
    if (event < 0) throw std::invalid_argument("there is no event \"" + when + "\"");
    transitions.push_back({event, state});
  }

  std::unique_ptr<GraphAction> readAction(pugi::xml_node element) {
    const ActionClass* description = ActionClass::named(element.name());
    if (!description) throw std::invalid_argument("there is no action " + std::string(element.name()));
    std::unique_ptr<GraphAction> action = description->make();
    // The fields are read into the new action before it joins the state, where it is const.
    m_values.readFields(*description, element, action.get());
    return action;
  }

  int stateNamed(std::string_view name) const {
    for (std::size_t i = 0; i < m_graph.states.size(); ++i)
      if (m_graph.states[i].name == name) return static_cast<int>(i);
    return -1;
  }

  template <class Read>
  void eachElement(pugi::xml_node parent, Read&& read) const {
    // Skips comments and text between the elements. Each element has its own `attempt`, so a
    // mistake in one does not stop its siblings.
    for (pugi::xml_node element : parent.children())
      if (element.type() == pugi::node_element) m_file.attempt(element, [&] { read(element); });
  }

  XmlFile m_file;
  Graph& m_graph;
  // Declared after `m_file`, which it is built from.
  XmlReader m_values{m_file};
};

}  // namespace

std::shared_ptr<Graph> Graph::read(const AssetFile& file) {
  auto graph = std::make_shared<Graph>();
  GraphReader(file, *graph).read();
  return graph;
}

int Graph::event(std::string_view name) const {
  auto found = std::find(events.begin(), events.end(), name);
  return found == events.end() ? -1 : static_cast<int>(found - events.begin());
}

// The pointer leads into `variables` and is good as long as that vector does not change.
const GraphValue* Graph::variable(std::string_view name) const {
  for (const Variable& variable : variables)
    if (variable.name == name) return &variable.initial;
  return nullptr;
}

// `state` must be a valid index, as it is not checked. If one list has the same event twice, the
// earlier entry wins.
const Graph::Transition* Graph::transition(int state, int event) const {
  for (const auto* transitions : {&states[state].transitions, &fromAny})
    for (const Transition& transition : *transitions)
      if (transition.event == event) return &transition;
  return nullptr;
}
