#include "engine/scene/Class.h"

#include <stdexcept>

#include "engine/base/Console.h"
#include "engine/base/Guard.h"

namespace {

std::vector<const Class*>& enlisted() {
  static std::vector<const Class*> classes;
  return classes;
}

}  // namespace

Argument Operation::call(Component& component, const Argument& argument) const {
  const int* number = std::get_if<int>(&argument);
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
  return m_parent ? m_parent->findOperation(name) : nullptr;
}

bool Class::derivesFrom(const Class& other) const {
  return this == &other || (m_parent && m_parent->derivesFrom(other));
}

const Class* Class::named(std::string_view name) {
  static const auto byName = [] {
    std::map<std::string, const Class*, std::less<>> found;
    for (const Class* description : enlisted())
      if (!found.emplace(description->name(), description).second)
        Console::error("two classes are called {}", description->name());
    return found;
  }();
  auto found = byName.find(name);
  return found == byName.end() ? nullptr : found->second;
}

std::vector<const Class*> Class::all() {
  return enlisted();
}

Component* Class::make() const {
  if (!m_make) throw std::logic_error("the class " + name() + " is abstract");
  Component* component = m_make();
  component->m_class = this;
  return component;
}

void Class::enlist(const Class* description) {
  enlisted().push_back(description);
}
