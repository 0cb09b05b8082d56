// The one object of its class, made when somebody first asks for it. It lives until the game ends.
//
//   class ShipManager {
//    public:
//     static inline Lazy<ShipManager> instance;
//   };
//
//   int count = ShipManager::instance->getShipCount();
//
// A manager that is a component is a `Singleton`.
#pragma once

#include <memory>

#include "engine/base/Global.h"

template <class T>
class Lazy {
 public:
  T& operator*() {
    if (!*m_object) *m_object = std::make_shared<T>();
    return **m_object;
  }
  T* operator->() { return &**this; }

 private:
  Global<std::shared_ptr<T>> m_object;
};
