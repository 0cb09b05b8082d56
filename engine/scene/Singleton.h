// The one component of its class, for whoever needs it from anywhere. It reads as none once its object is gone.
//
//   class GroundManager : public Component {
//    public:
//     static inline Singleton<GroundManager> instance;
//     void onCreated() override { instance = this; }
//   };
//
//   if (GroundManager::instance) GroundManager::instance->startRun();
#pragma once

#include "engine/scene/Scene.h"

template <class T>
class Singleton {
 public:
  Singleton& operator=(T* one) {
    m_one = one;
    return *this;
  }

  // Looks for one in the scene while none is known: keep that out of frame hooks.
  Ref<T> get() {
    if (!m_one) m_one = Scene::get<T>();
    return m_one;
  }
  operator Ref<T>() { return get(); }
  explicit operator bool() { return bool(get()); }
  T& operator*() { return *get(); }
  T* operator->() { return &*get(); }

 private:
  Ref<T> m_one;
};
