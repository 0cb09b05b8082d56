// The variables of a behaviour graph, and the fields of actions that can use them.
//
// Content decides whether a field of an action is a constant or always has the present value of a variable:
//
//   Bound<float> speed{2};                          <Stroll speed="3"/> or <Stroll speed="$speed"/>
//   Bound<Ref<Object>> target = GraphOwner{};       <Stroll target="Body/Arm"/>
//   GraphEvent arrived;                             <Stroll arrived="Close"/>
#pragma once

#include <memory>
#include <string>
#include <variant>

#include "engine/base/Ref.h"
#include "engine/base/Type.h"
#include "engine/scene/Object.h"

class BehaviourGraph;
struct Graph;

using GraphValue = std::variant<bool, int, float, std::string, Vec3, Ref<Object>>;

template <class T>
constexpr bool kIsGraphValue = std::is_constructible_v<GraphValue, std::in_place_type_t<T>>;

// A variable of one graph that plays, found once by its name and type. A variable that was not found reads as T(), and
// setting it does nothing.
template <class T>
class GraphVariable {
 public:
  enum class Lookup { Found, Missing, OtherType };

  GraphVariable() = default;
  explicit GraphVariable(const std::shared_ptr<GraphValue>& value) {
    if (value) m_lookup = std::get_if<T>(value.get()) ? Lookup::Found : Lookup::OtherType;
    if (isFound()) m_value = {value, std::get_if<T>(value.get())};
  }

  Lookup lookup() const { return m_lookup; }
  bool isFound() const { return m_lookup == Lookup::Found; }

  const T& get() const {
    static const T none{};
    return m_value ? *m_value : none;
  }
  void set(const T& value) const {
    if (m_value) *m_value = value;
  }
  operator const T&() const { return get(); }
  const T& operator->() const { return get(); }
  explicit operator bool() const requires std::is_same_v<T, Ref<Object>> { return bool(get()); }

 private:
  Lookup m_lookup = Lookup::Missing;
  std::shared_ptr<T> m_value;
};

// The base of all fields of actions that can refer to something in their graph.
class Binding {
 public:
  virtual ~Binding() = default;
  virtual void read(const Graph& graph, const std::string& text) = 0;  // throws if the text is wrong
  virtual void connect(const BehaviourGraph& /*graph*/) {}  // connects it to the variables of one object

 protected:
  static bool isVariable(const std::string& text) { return text.starts_with('$'); }
  static void require(const Graph& graph, const std::string& variable, std::size_t kind);
  static std::shared_ptr<GraphValue> find(const BehaviourGraph& graph, const std::string& variable);
  static Ref<Object> findObject(const BehaviourGraph& graph, const std::string& path);
};

struct GraphOwner {};  // the object that carries the graph

template <class T>
class Bound : public Binding {
 public:
  Bound() = default;
  Bound(T constant) : m_constant(std::move(constant)) {}
  Bound(GraphOwner) requires std::is_same_v<T, Ref<Object>> : m_source(".") {}

  const T& get() const {
    if constexpr (kIsGraphValue<T>)
      if (m_variable.isFound()) return m_variable.get();
    return m_constant;
  }
  void set(const T& value) {
    if constexpr (kIsGraphValue<T>)
      if (m_variable.isFound()) return m_variable.set(value);
    m_constant = value;
  }
  operator const T&() const { return get(); }
  operator std::string_view() const requires std::is_same_v<T, std::string> { return get(); }
  const T& operator->() const { return get(); }
  explicit operator bool() const requires std::is_same_v<T, Ref<Object>> { return bool(get()); }

  // Others may keep this variable. For a constant it is one that was not found.
  const GraphVariable<T>& variable() const { return m_variable; }

  void read(const Graph& graph, const std::string& text) override;
  void connect(const BehaviourGraph& graph) override;

 private:
  T m_constant{};
  std::string m_source;  // "$variable", or the path of an object
  std::conditional_t<kIsGraphValue<T>, GraphVariable<T>, std::monostate> m_variable;
};

// A field of any type. The type of a constant is guessed from its text.
class BoundAny : public Binding {
 public:
  const GraphValue& get() const { return m_variable ? *m_variable : m_constant; }
  // Returns false and changes nothing if the variable has a type that does not fit the value.
  bool set(const GraphValue& value);
  bool isVariable() const { return m_variable != nullptr; }

  void read(const Graph& graph, const std::string& text) override;
  void connect(const BehaviourGraph& graph) override;

 private:
  GraphValue m_constant;
  std::string m_source;
  std::shared_ptr<GraphValue> m_variable;
};

// One of the events that the graph declares, or none.
class GraphEvent : public Binding {
 public:
  explicit operator bool() const { return m_index >= 0; }
  int index() const { return m_index; }
  void read(const Graph& graph, const std::string& text) override;

 private:
  int m_index = -1;
};

// ---------------------------------------------------------------------------------------------------------

template <class T>
void Bound<T>::read(const Graph& graph, const std::string& text) {
  m_source.clear();
  if (isVariable(text)) {
    if constexpr (!kIsGraphValue<T>)
      throw std::invalid_argument("no variable can hold this");
    else
      require(graph, text, GraphValue(std::in_place_type<T>).index());
    m_source = text;
  } else if constexpr (std::is_same_v<T, Ref<Object>>) {
    m_source = text;
  } else if (!parseValue(typeOf<T>(), text, &m_constant)) {
    throw std::invalid_argument("\"" + text + "\" does not read as " + typeOf<T>().name);
  }
}

template <class T>
void Bound<T>::connect(const BehaviourGraph& graph) {
  if (m_source.empty()) return;
  if constexpr (kIsGraphValue<T>)
    if (isVariable(m_source)) m_variable = GraphVariable<T>(find(graph, m_source));
  if constexpr (std::is_same_v<T, Ref<Object>>)
    if (!isVariable(m_source)) m_constant = findObject(graph, m_source);
}

template <class T>
requires std::is_base_of_v<Binding, T>
struct TypeOf<T> {
  static constexpr Type type{
      .kind = Type::Kind::Bound, .name = "value", .make = types::make<T>, .assign = types::assign<T>};
};
