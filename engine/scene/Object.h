// A scene object has a name, a pose, children and components. The engine owns it, and everybody else keeps a
// `Ref<Object>`.
#pragma once

#include <string>
#include <typeinfo>
#include <unordered_map>
#include <vector>

#include "engine/base/Argument.h"
#include "engine/scene/Component.h"
#include "engine/scene/Transform.h"

enum class Inactive { Include, LeaveOut };
enum class Receiver { Optional, Required };
enum class Pose { KeepWorld, KeepLocal };

class Object final : public Entity, public Transform {
 public:
  // The new object is active at once, so a component that is added to it is created before `add` returns. Without a
  // parent the object stands at the top of the scene. A parent that is gone throws, here and in the functions below.
  static Object& create(std::string name, const Ref<Object>& parent = {});
  // For an object that gets all its components before it is switched on.
  static Object& createInactive(std::string name, const Ref<Object>& parent = {});

  std::string path() const override;  // the names from the topmost object down, for look-ups and logs

  const std::string& name() const { return m_name; }
  void setName(std::string name) { m_name = std::move(name); }
  const std::string& tag() const { return m_tag; }
  void setTag(std::string tag);
  bool hasTag(std::string_view tag) const;  // throws for a tag that content does not declare
  int layer() const { return m_layer; }
  void setLayer(int layer) { m_layer = layer; }
  void setLayerOfAll(int layer);  // for its whole subtree

  // Switching an object on runs the created and enabled hooks of its whole subtree before this function returns.
  // Switching it off stops the routines there and then runs the disabled hooks.
  void setActive(bool active);
  bool isActiveSelf() const { return m_isActiveSelf; }
  bool isActive() const { return m_isActive; }       // it and all objects above it are switched on
  int activations() const { return m_activations; }  // how often it became active

  // The tree. Destroyed objects are neither counted nor found.
  Object* parent() const;  // none at the top of the scene
  Object& root();
  void setParent(const Ref<Object>& parent, Pose pose = Pose::KeepWorld);  // without a parent: to the top
  int childCount() const { return m_childCount; }
  Object& child(int index) const;  // throws when there is none
  Refs<Object> children() const;   // a new list, since the tree may change meanwhile
  int siblingIndex() const;
  void setSiblingIndex(int index);
  void makeFirstSibling() { setSiblingIndex(0); }
  void makeLastSibling();
  bool isBelow(const Object& other) const;  // or the same object

  // Look-ups also find inactive objects. If nothing fits, the result is none.
  Ref<Object> find(std::string_view path) const;  // by a path such as "Body/Arm (1)"
  Ref<Object> findBelow(std::string_view name);   // breadth first, itself included
  Ref<Object> findTagged(std::string_view tag);   // breadth first, itself included

  template <class T>
  T& add();
  Component& add(const Class& description);
  template <class T>
  Ref<T> get() const;  // the first one of this class or interface
  Ref<Component> get(std::string_view className) const;
  template <class T>
  T& getOrAdd();
  template <class T>
  Refs<T> getAll() const;
  template <class T>
  Ref<T> getAbove() const;  // on this object or else on the nearest one above it
  template <class T>
  Ref<T> getBelow(Inactive = Inactive::Include) const;  // depth first, itself included
  template <class T>
  Refs<T> getAllBelow(Inactive = Inactive::Include) const;

  // Calls the operation on every component of this object that has it, also while the object is off.
  void send(std::string_view operation, const Argument& argument = {}, Receiver = Receiver::Optional);

  // Copies the whole subtree with its present values and adds "(Clone)" to its name. The copy has its parent and its
  // pose before its first hook runs. An inactive copy gets no hook until it is switched on.
  Object& copy(const Ref<Object>& parent = {}) const;
  Object& copyAt(Vec3 position, const Quat& rotation = {}, const Ref<Object>& parent = {}) const;
  Object& copyInactive(const Ref<Object>& parent = {}) const;

  // The tree no longer contains it, but it works until the end of the frame.
  void destroy();
  void destroyLater(float seconds);  // in scaled time, also while it is off
  void destroyNow();                 // its last hooks run before this function returns
  bool isLeaving() const override;   // it, or an object above it, was destroyed

  void keepAcrossScenes();  // its whole tree, from the topmost object down

  // A number that changes when an object in its whole tree gets another place, or when a component there begins or
  // ceases to run. It tells whether a list of what stands below an object is still right.
  void treeChanged();
  std::uint32_t treeVersion() const { return const_cast<Object*>(this)->root().m_treeVersion; }

  // Calls `visit` with each component. It may destroy and add components; the added ones are not visited.
  template <class Visit>
  void eachComponent(Visit&& visit) const {
    for (std::size_t i = 0, count = m_components.size(); i < count; ++i)
      if (Component* component = m_components[i]; !component->m_isLeaving) visit(*component);
  }

 private:
  friend class Copier;
  friend class Life;
  friend class Roots;

  template <class T>
  static T* as(Component* component);

  Object() = default;
  ~Object() override = default;
  static Object& make(std::string name, const Ref<Object>& parent, bool active);
  static Object& placeBelow(const Ref<Object>& parent);  // the parent, or else the top of the scene
  void attach(Object& parent);
  void detach();

  std::string m_name, m_tag;
  int m_layer = 0, m_activations = 0;
  bool m_isActiveSelf = true;
  bool m_isActive = false;
  bool m_isLeaving = false;         // destroyed, but working until the end of the frame
  bool m_isEnding = false;          // its last hooks run, and nothing can switch it on again
  bool m_isRoot = false;            // one of the hidden objects in `Roots`
  std::uint32_t m_treeVersion = 0;  // counts in the topmost object only
  Object* m_parent = nullptr;
  std::vector<Object*> m_children;  // destroyed ones stand behind the others
  int m_childCount = 0;
  std::vector<Component*> m_components;
};

// ---------------------------------------------------------------------------------------------------------

void requireOwnDescription(const Class& description, const std::type_info& type);

template <class T>
T& Object::add() {
  requireOwnDescription(T::description, typeid(T));
  return static_cast<T&>(add(T::description));
}

// A search asks many components that are no T, and a cast that fails takes long. So each class is asked once.
template <class T>
T* Object::as(Component* component) {
  static std::unordered_map<const Class*, bool> known;
  auto [fits, isNew] = known.try_emplace(&component->type());
  if (isNew) fits->second = dynamic_cast<T*>(component) != nullptr;
  return fits->second ? dynamic_cast<T*>(component) : nullptr;
}

template <class T>
Ref<T> Object::get() const {
  for (Component* component : m_components)
    if (!component->m_isLeaving)
      if (T* fitting = as<T>(component)) return fitting;
  return {};
}

template <class T>
T& Object::getOrAdd() {
  Ref<T> present = get<T>();
  return present ? *present : add<T>();
}

template <class T>
Refs<T> Object::getAll() const {
  Refs<T> found;
  eachComponent([&](Component& component) {
    if (T* fitting = as<T>(&component)) found.push_back(fitting);
  });
  return found;
}

template <class T>
Ref<T> Object::getAbove() const {
  for (const Object* object = this; object; object = object->parent())
    if (Ref<T> found = object->get<T>()) return found;
  return {};
}

template <class T>
Ref<T> Object::getBelow(Inactive inactive) const {
  if (inactive == Inactive::LeaveOut && !m_isActive) return {};
  if (Ref<T> found = get<T>()) return found;
  for (int i = 0; i < m_childCount; ++i)
    if (Ref<T> found = m_children[i]->getBelow<T>(inactive)) return found;
  return {};
}

template <class T>
Refs<T> Object::getAllBelow(Inactive inactive) const {
  Refs<T> found;
  auto walk = [&](auto& self, const Object& object) -> void {
    if (inactive == Inactive::LeaveOut && !object.m_isActive) return;
    for (Ref<T>& one : object.getAll<T>()) found.push_back(one);
    for (int i = 0; i < object.m_childCount; ++i) self(self, *object.m_children[i]);
  };
  walk(walk, *this);
  return found;
}
