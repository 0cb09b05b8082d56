/*
 * Resolves the texts that content gives to the fields of actions. This happens in two steps:
 * `read` checks a name against the `Graph` while the file is read, and `connect` later finds the
 * value that belongs to one `BehaviourGraph`. A leading "$" marks a variable and is cut off before
 * the lookup.
 */
#include "engine/graph/GraphValue.h"

#include "engine/base/Console.h"
#include "engine/base/Numbers.h"
#include "engine/graph/BehaviourGraph.h"

namespace {

// As ordered in `GraphValue`.
const char* const kKinds[] = {"bool", "int", "float", "text", "vector", "object"};

const GraphValue& declared(const Graph& graph, const std::string& variable) {
  if (const GraphValue* value = graph.variable(variable.substr(1))) return *value;
  throw std::invalid_argument("there is no variable \"" + variable.substr(1) + "\"");
}

// The order decides the type: "3" becomes an int although it would read as a float too, and what
// nothing else accepts stays text.
GraphValue guessed(const std::string& text) {
  if (auto number = parseInt(text)) return *number;
  if (auto number = parseFloat(text)) return *number;
  if (auto flag = parseBool(text)) return *flag;
  Vec3 vector;
  if (parseValue(typeOf<Vec3>(), text, &vector)) return vector;
  return text;
}

}  // namespace

void Binding::require(const Graph& graph, const std::string& variable, std::size_t kind) {
  // Types must match exactly, since `GraphVariable` points straight at the value inside the
  // variant. A `Bound<int>` given a float variable compares index 2 with 1 and throws.
  std::size_t present = declared(graph, variable).index();
  if (present != kind)
    throw std::invalid_argument(
        fmt::format("{} is of type {}, not {}", variable, kKinds[present], kKinds[kind]));
}

std::shared_ptr<GraphValue> Binding::find(const BehaviourGraph& graph, const std::string& variable) {
  return graph.value(std::string_view(variable).substr(1));
}

Ref<Object> Binding::findObject(const BehaviourGraph& graph, const std::string& path) {
  if (path == ".") return graph.object();
  Ref<Object> object = graph.object().find(path);
  if (!object) Console::error("{}: there is no object \"{}\" for its graph", graph.path(), path);
  return object;
}

bool BoundAny::set(const GraphValue& value) {
  GraphValue& target = m_variable ? *m_variable : m_constant;
  const int* whole = std::get_if<int>(&value);
  // An int is converted for a float target, so 2 is stored as 2.0f. Storing the int itself would
  // change the type of the variable under the fields that point to its float.
  if (whole && std::holds_alternative<float>(target))
    target = static_cast<float>(*whole);
  else if (value.index() == target.index())
    target = value;
  else
    return false;
  return true;
}

void BoundAny::read(const Graph& graph, const std::string& text) {
  m_source.clear();
  if (Binding::isVariable(text)) {
    // Called for its exception alone; a variable of any type will do here.
    declared(graph, text);
    m_source = text;
  } else {
    m_constant = guessed(text);
  }
}

void BoundAny::connect(const BehaviourGraph& graph) {
  if (!m_source.empty()) m_variable = find(graph, m_source);
}

void GraphEvent::read(const Graph& graph, const std::string& text) {
  m_index = text.empty() ? -1 : graph.event(text);
  if (!text.empty() && m_index < 0) throw std::invalid_argument("there is no event \"" + text + "\"");
}
