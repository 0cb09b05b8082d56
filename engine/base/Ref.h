// Checked references to scene objects and components. From the moment its target is gone, a `Ref` is none. Using a none
// `Ref` throws, which ends one call and not the game.
//
// For many of them see `Living`, for the one of a class `Singleton`.
#pragma once

#include <cstdint>
#include <functional>
#include <stdexcept>
#include <string>
#include <type_traits>
#include <typeinfo>

#include "engine/base/Recycled.h"

class Entity;

struct NoneRef : std::logic_error {
  explicit NoneRef(const std::type_info& wanted);
  const std::type_info* wanted;
};

// A place in the table of living entities, with the number of its holder, since one place has many holders in turn. All
// references consist of this.
class Handle {
 public:
  Handle() = default;
  explicit Handle(const Entity* target);
  // None when the target is gone.
  Entity* target() const {
    const Place& place = s_places[m_index];
    return place.generation == m_generation ? place.entity : nullptr;
  }

  auto operator<=>(const Handle&) const = default;

 private:
  friend struct std::hash<Handle>;
  friend class Entity;

  struct Place {
    Entity* entity = nullptr;
    std::uint32_t generation = 1;  // never 0, so that a default handle finds nobody
  };
  static Place s_nobody;
  static Place* s_places;  // its address changes when the table grows

  std::uint32_t m_index = 0, m_generation = 0;
};

// The base of scene objects and components: whatever a `Ref` can point to.
class Entity : public Recycled {
 public:
  Entity(const Entity&) = delete;
  Entity& operator=(const Entity&) = delete;
  virtual ~Entity();

  virtual std::string path() const = 0;  // for logs
  // The names of its fields that could refer to something of that class and do not, for logs.
  virtual std::string unsetFields(const std::type_info& /*wanted*/) const { return {}; }
  virtual bool isLeaving() const { return false; }  // destroyed, but working until the end of the frame

 protected:
  Entity();
  void retire();  // makes every reference to it none

 private:
  friend class Handle;
  friend class Copier;
  Handle m_handle;
  Entity* m_copy = nullptr;  // its counterpart while a subtree is being copied
};

template <class T>
class Ref {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  Ref(T* target) : m_handle(entity(target)) {}
  Ref(T& target) : Ref(&target) {}
  template <class Derived>
  requires(!std::is_same_v<Derived, T> && std::is_convertible_v<Derived*, T*>) Ref(const Ref<Derived>& other)
      : m_handle(other.handle()) {}

  // None, without an error, when the target is gone. The pointer is good for the present call only.
  T* get() const {
    Entity* target = m_handle.target();
    if constexpr (std::is_base_of_v<Entity, T>)
      return static_cast<T*>(target);
    else
      return dynamic_cast<T*>(target);  // T is an interface of a component
  }
  explicit operator bool() const { return m_handle.target() != nullptr; }
  T& operator*() const {
    if (T* target = get()) return *target;
    throw NoneRef(typeid(T));
  }
  T* operator->() const { return &**this; }

  // Two references are equal when they were made for the same target, even when that is gone. So they stay good keys.
  friend bool operator==(const Ref& a, const Ref& b) { return a.m_handle == b.m_handle; }
  friend auto operator<=>(const Ref& a, const Ref& b) { return a.m_handle <=> b.m_handle; }
  const Handle& handle() const { return m_handle; }

 private:
  static const Entity* entity(T* target) {
    if constexpr (std::is_base_of_v<Entity, T>)
      return target;
    else
      return dynamic_cast<const Entity*>(target);
  }
  Handle m_handle;
};

template <class T>
using Refs = RecycledList<Ref<T>>;  // what look-ups answer

template <>
struct std::hash<Handle> {
  std::size_t operator()(const Handle& h) const noexcept {
    return std::hash<std::uint64_t>()(std::uint64_t(h.m_generation) << 32 | h.m_index);
  }
};
template <class T>
struct std::hash<Ref<T>> {
  std::size_t operator()(const Ref<T>& ref) const noexcept { return std::hash<Handle>()(ref.handle()); }
};
