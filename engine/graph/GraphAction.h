// Something that a behaviour graph does in a state. Each action is a small class that describes itself as a component
// does:
//
//   class Stroll : public GraphAction {
//    public:
//     static const ActionClass description;
//     void onFrame() override {
//       owner().translate(kForward * (speed * Clock::delta()));
//       if (owner().position().z > 10) raise(arrived);
//     }
//    private:
//     Bound<float> speed{2};
//     GraphEvent arrived;
//   };
//   const ActionClass Stroll::description = ActionClass::of<Stroll>("Stroll")
//       .field("speed", &Stroll::speed)
//       .field("arrived", &Stroll::arrived);
//
// Fields may be plain values, assets, `Bound` values, `GraphEvent`s, and records and lists of all of these.
#pragma once

#include <typeinfo>

#include "engine/base/Record.h"
#include "engine/graph/GraphValue.h"

class GraphAction;

class ActionClass : public FieldList<ActionClass> {
 public:
  template <class T>
  static constexpr bool describes = std::is_base_of_v<GraphAction, T>;

  template <class T, class Base = GraphAction>
  static ActionClass of(const char* name);

  static const ActionClass* named(std::string_view name);  // none if there is no such class
  std::unique_ptr<GraphAction> make() const;               // throws for an abstract class

 private:
  static void enlist(const char* name, const ActionClass* description);
  GraphAction* (*m_make)() = nullptr;
};

class GraphAction {
 public:
  static const ActionClass description;
  virtual ~GraphAction() = default;

  virtual void onPrepare() {}  // once for each object, before its first start
  virtual void onEnter() {}
  virtual void onFrame() {}      // every frame from the one after entering, until it has finished
  virtual void onLateFrame() {}  // the same, after all frame hooks
  virtual void onLeave() {}      // finished or not, also when the object is switched off

 protected:
  Object& owner() const;  // the object that carries the graph

  void finish() { m_isFinished = true; }  // it gets no more frames, but the other actions of the state do
  // Queues the event, which is handled before the late hooks of this frame. An event that is not set does nothing, and
  // neither does one after the state was left.
  void raise(const GraphEvent& event);

 private:
  friend class ActionClass;
  friend class BehaviourGraph;
  std::unique_ptr<GraphAction> copyFor(BehaviourGraph& graph) const;

  const ActionClass* m_class = nullptr;
  BehaviourGraph* m_graph = nullptr;
  bool m_isEntered = false;
  bool m_isFinished = false;
};

template <class T, class Base>
ActionClass ActionClass::of(const char* name) {
  static_assert(std::is_base_of_v<Base, T>);
  ActionClass description;
  description.m_name = name;
  if constexpr (!std::is_same_v<T, GraphAction>) description.m_base = &Base::description;
  if constexpr (!std::is_abstract_v<T>) description.m_make = []() -> GraphAction* { return new T; };
  enlist(name, &T::description);
  return description;
}
