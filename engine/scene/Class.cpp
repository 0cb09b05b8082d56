/*
 * Keeps the descriptions of all component classes by name and does the work that needs them at run
 * time: finding a class, making a component and calling an operation.
 */
#include "engine/scene/Class.h"

#include <stdexcept>

#include "engine/base/Console.h"
#include "engine/base/Guard.h"
#include "engine/base/Registry.h"

namespace {

Registry<const Class*>& classes() {
  static Registry<const Class*> known("classes");
  return known;
}

}  // namespace

Argument Operation::call(Component& component, const Argument& argument) const {
  const int* number = std::get_if<int>(&argument);
  // A whole number also fits a Float operation: 2 is passed on as 2.0f, and the second call finds
  // matching kinds.
  if (kind == ArgumentKind::Float && number) return call(component, static_cast<float>(*number));
  Argument result;
  if (kind == ArgumentKind::None || kind == kindOf(argument))
    guarded(name.c_str(), &component, [&] { result = run(component, argument); });
  else
    Console::error("{} was called on {} with another kind of argument", name, component.path());
  return result;
}

const Operation* Class::findOperation(std::string_view name) const {
  for (const Operation& operation : m_operations)
    if (operation.name == name) return &operation;
  // The class's own operations come first, so one of the same name in a base class is hidden.
  return m_parent ? m_parent->findOperation(name) : nullptr;
}

const Class* Class::named(std::string_view name) {
  const Class* const* found = classes().find(name);
  return found ? *found : nullptr;
}

std::vector<const Class*> Class::all() {
  std::vector<const Class*> all;
  for (const auto& [name, description] : classes().all()) all.push_back(description);
  return all;
}

Component* Class::make() const {
  if (!m_make) throw std::logic_error("the class " + name() + " is abstract");
  Component* component = m_make();
  // Set after the constructor has run, so a constructor cannot use `type()` or `path()`.
  component->m_class = this;
  return component;
}

void Class::enlist(const char* name, const Class* description) {
  classes().add(name, description);
}

void Class::addOperation(const char* name, ArgumentKind kind,
                         std::function<Argument(Component&, const Argument&)> run) {
  m_operations.push_back({name, kind, false, std::move(run)});
}
