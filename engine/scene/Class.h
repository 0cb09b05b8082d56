// Each component class describes itself once, in its .cpp file. From this description the engine can make components by
// the name of their class, read them from templates, copy them, and call their operations by name.
//
//   const Class PausePanel::description = Class::of<PausePanel, Panel>("PausePanel")
//       .field("title", &PausePanel::title)
//       .operation("OnClose", &PausePanel::OnClose);
#pragma once

#include <typeinfo>

#include "engine/base/Argument.h"
#include "engine/base/Record.h"
#include "engine/scene/Component.h"
#include "engine/scene/Object.h"

struct Operation {
  std::string name;
  ArgumentKind kind;
  bool isOpen;  // texts from outside the program may call it
  std::function<Argument(Component&, const Argument&)> run;

  // Returns the result of the function, if an `Argument` can hold it. An argument of the wrong kind is logged, and the
  // function is not called. A function without a parameter ignores the argument.
  Argument call(Component& component, const Argument& argument) const;
};

class Class : public FieldList<Class> {
 public:
  template <class T>
  static constexpr bool describes = std::is_base_of_v<Component, T>;

  template <class T, class Base = Component>
  static Class of(const char* name);

  // The member function has one parameter at most. If it is virtual, the override of a derived class is called.
  template <class T, class R>
  Class& operation(const char* name, R (T::*function)());
  template <class T, class R, class A>
  Class& operation(const char* name, R (T::*function)(A));

  // The device may call this operation by name, too.
  template <class Function>
  Class& deviceOperation(const char* name, Function function) {
    operation(name, function);
    m_operations.back().isOpen = true;
    return *this;
  }

  const Operation* findOperation(std::string_view name) const;
  HookSet hooks() const { return m_hooks; }

  static const Class* named(std::string_view name);  // none when there is no such class
  static std::vector<const Class*> all();

  Component* make() const;  // throws for an abstract class
  const std::type_info& cppType() const { return *m_type; }
  const Class* base() const { return m_parent; }  // none for Component

 private:
  static void enlist(const char* name, const Class* description);
  void addOperation(const char* name, ArgumentKind kind,
                    std::function<Argument(Component&, const Argument&)> run);

  const Class* m_parent = nullptr;
  const std::type_info* m_type = nullptr;
  Component* (*m_make)() = nullptr;
  HookSet m_hooks;
  std::vector<Operation> m_operations;
};

// ---------------------------------------------------------------------------------------------------------

template <class T>
constexpr HookSet hooksOf() {
  HookSet set;
  // A hook that no class below Component overrides still has the type of Component's own function.
  auto note = [&]<class Mine, class Empty>(Hook hook, Mine, Empty) {
    set.add(hook, !std::is_same_v<Mine, Empty>);
  };
  note(Hook::Placed, &T::onPlaced, &Component::onPlaced);
  note(Hook::Created, &T::onCreated, &Component::onCreated);
  note(Hook::Enabled, &T::onEnabled, &Component::onEnabled);
  note(Hook::FirstFrame, &T::onFirstFrame, &Component::onFirstFrame);
  note(Hook::FixedStep, &T::onFixedStep, &Component::onFixedStep);
  note(Hook::Frame, &T::onFrame, &Component::onFrame);
  note(Hook::LateFrame, &T::onLateFrame, &Component::onLateFrame);
  note(Hook::Disabled, &T::onDisabled, &Component::onDisabled);
  note(Hook::Destroyed, &T::onDestroyed, &Component::onDestroyed);
  note(Hook::ContactEnter, &T::onContactEnter, &Component::onContactEnter);
  note(Hook::ContactStay, &T::onContactStay, &Component::onContactStay);
  note(Hook::ContactExit, &T::onContactExit, &Component::onContactExit);
  note(Hook::BecameVisible, &T::onBecameVisible, &Component::onBecameVisible);
  note(Hook::BecameInvisible, &T::onBecameInvisible, &Component::onBecameInvisible);
  note(Hook::RectResized, &T::onRectResized, &Component::onRectResized);
  note(Hook::ImagePass, &T::onImagePass, &Component::onImagePass);
  note(Hook::Overlay, &T::onOverlay, &Component::onOverlay);
  note(Hook::Paused, &T::onPaused, &Component::onPaused);
  note(Hook::Resumed, &T::onResumed, &Component::onResumed);
  note(Hook::Quitting, &T::onQuitting, &Component::onQuitting);
  note(Hook::Click, &T::onClick, &Component::onClick);
  note(Hook::PointerEnter, &T::onPointerEnter, &Component::onPointerEnter);
  note(Hook::PointerExit, &T::onPointerExit, &Component::onPointerExit);
  note(Hook::PointerDown, &T::onPointerDown, &Component::onPointerDown);
  note(Hook::PointerUp, &T::onPointerUp, &Component::onPointerUp);
  note(Hook::Select, &T::onSelect, &Component::onSelect);
  note(Hook::UpdateSelected, &T::onUpdateSelected, &Component::onUpdateSelected);
  note(Hook::BeginDrag, &T::onBeginDrag, &Component::onBeginDrag);
  note(Hook::Drag, &T::onDrag, &Component::onDrag);
  note(Hook::EndDrag, &T::onEndDrag, &Component::onEndDrag);
  return set;
}

template <class T, class Base>
Class Class::of(const char* name) {
  static_assert(std::is_base_of_v<Base, T>);
  Class description;
  description.m_name = name;
  description.m_type = &typeid(T);
  description.m_hooks = hooksOf<T>();
  if constexpr (!std::is_same_v<T, Component>) {
    description.m_base = &Base::description;
    description.m_parent = &Base::description;
  }
  if constexpr (!std::is_abstract_v<T>) description.m_make = []() -> Component* { return new T; };
  enlist(name, &T::description);
  return description;
}

// Calls the function and returns its result, if an `Argument` can hold it.
template <class Function>
Argument resultOf(Function&& function) {
  using Result = std::remove_cvref_t<std::invoke_result_t<Function>>;
  if constexpr (std::is_constructible_v<Argument, std::in_place_type_t<Result>>) return Argument(function());
  return function(), Argument();
}

template <class T, class R>
Class& Class::operation(const char* name, R (T::*function)()) {
  auto run = [function](Component& self, const Argument&) {
    return resultOf([&] { return (static_cast<T&>(self).*function)(); });
  };
  addOperation(name, ArgumentKind::None, run);
  return *this;
}

template <class T, class R, class A>
Class& Class::operation(const char* name, R (T::*function)(A)) {
  using Value = std::remove_cvref_t<A>;
  auto run = [function](Component& self, const Argument& argument) {
    return resultOf([&] { return (static_cast<T&>(self).*function)(std::get<Value>(argument)); });
  };
  addOperation(name, kindOf(Argument(Value{})), run);
  return *this;
}
