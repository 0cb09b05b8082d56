// An object that is made when it is first needed and lives as long as the game: most managers are such.
//
//   class ShipManager { public: static inline Lazy<ShipManager> instance; ... };
//
//   int count = ShipManager::instance->getShipCount();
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
