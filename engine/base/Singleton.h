// The one component of its class. The component sets it when it is created. Before that, and after its end, it is none.
//
//   class GroundManager : public Component {
//    public:
//     static inline Singleton<GroundManager> instance;
//     void onCreated() override { instance = this; }
//   };
//
//   if (GroundManager::instance) GroundManager::instance->startRun();
//
// A manager that is no component is a `Lazy`.
#pragma once

#include "engine/base/Ref.h"

template <class T>
class Singleton : public Ref<T> {
 public:
  Singleton() = default;
  Singleton(const Singleton&) = delete;  // to keep the component, use a `Ref`
  Singleton& operator=(T* one) {
    Ref<T>::operator=(one);
    return *this;
  }
};
