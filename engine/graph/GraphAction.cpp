/*
 * Keeps the classes of actions by name and makes actions from them. Each class enlists itself when
 * its static description is built; the actions read from a file are patterns, and `copyFor` makes
 * a copy whose bindings lead to the variables of one playing graph.
 */
#include "engine/graph/GraphAction.h"

#include "engine/base/Registry.h"
#include "engine/graph/BehaviourGraph.h"

const ActionClass GraphAction::description = ActionClass::of<GraphAction>("GraphAction");

namespace {

Registry<const ActionClass*>& actions() {
  // Made at its first use, since descriptions in other source files may enlist themselves before
  // the statics of this one are ready.
  static Registry<const ActionClass*> known("graph actions");
  return known;
}

// Descends through lists and records to the bindings within them; plain values need no connection.
void connect(const Type& type, void* value, const BehaviourGraph& graph) {
  if (type.kind == Type::Kind::Bound) {
    static_cast<Binding*>(value)->connect(graph);
  } else if (type.kind == Type::Kind::List) {
    for (std::size_t i = 0; i < type.count(value); ++i) connect(*type.element, type.at(value, i), graph);
  } else if (type.kind == Type::Kind::Record) {
    type.record->each([&](const Field& field) {
      field.edit(value, [&](void* inner) { connect(*field.type, inner, graph); });
    });
  }
}

}  // namespace

void ActionClass::enlist(const char* name, const ActionClass* description) {
  actions().add(name, description);
}

const ActionClass* ActionClass::named(std::string_view name) {
  const ActionClass* const* found = actions().find(name);
  return found ? *found : nullptr;
}

std::unique_ptr<GraphAction> ActionClass::make() const {
  if (!m_make) throw std::logic_error("the action " + name() + " is abstract");
  std::unique_ptr<GraphAction> action(m_make());
  // `copyFor` needs the class of the very action to find its fields.
  action->m_class = this;
  return action;
}

std::unique_ptr<GraphAction> GraphAction::copyFor(BehaviourGraph& graph) const {
  std::unique_ptr<GraphAction> copy = m_class->make();
  copy->m_graph = &graph;
  m_class->each([&](const Field& field) {
    // Copying comes first, as it would overwrite a connection with the pattern's unconnected
    // field.
    field.copy(copy.get(), this);
    field.edit(copy.get(), [&](void* value) { connect(*field.type, value, graph); });
  });
  return copy;
}

Object& GraphAction::owner() const {
  return m_graph->object();
}

void GraphAction::raise(const GraphEvent& event) {
  if (event && m_isEntered) m_graph->queue(event.index(), false);
}
