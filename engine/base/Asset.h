// A checked reference to what content gives or code has made: a mesh, a sound, a template. Its target lives as long as
// somebody refers to it. Using one that is none throws, as with `Ref`, which ends one call and not the game.
//
//   Asset<Sound> steps;                                     // a field: <Walker steps="Audios/step"/>
//   auto imp = Resources::load<Template>("Enemy/Imp");      // none when the file is missing or broken
//
// Whoever makes an asset fills it first: auto mesh = std::make_shared<Mesh>(); mesh->fill(...); shape.mesh = mesh;
#pragma once

#include <compare>
#include <memory>

#include "engine/base/Ref.h"

template <class T>
class Asset {
 public:
  Asset() = default;
  Asset(std::nullptr_t) {}
  template <class Made>
  requires std::is_convertible_v<Made*, const T*> Asset(std::shared_ptr<Made> made)
      : m_target(std::move(made)) {}
  template <class Derived>
  requires(!std::is_same_v<Derived, T> && std::is_convertible_v<Derived*, T*>)
      Asset(const Asset<Derived>& other)
      : m_target(other.m_target) {}

  // Read-only, but for the kinds that say `changesWhileShared`.
  auto& operator*() const {
    if (!m_target) throw NoneRef(typeid(T));
    if constexpr (requires { T::changesWhileShared; })
      return const_cast<T&>(*m_target);
    else
      return *m_target;
  }
  auto* operator->() const { return &**this; }
  const T* get() const { return m_target.get(); }               // none, not an error, when there is none
  operator std::weak_ptr<const T>() const { return m_target; }  // to see whether somebody still needs it
  explicit operator bool() const { return m_target != nullptr; }

  friend bool operator==(const Asset&, const Asset&) = default;
  friend auto operator<=>(const Asset&, const Asset&) = default;

 private:
  template <class Other>
  friend class Asset;
  std::shared_ptr<const T> m_target;
};
