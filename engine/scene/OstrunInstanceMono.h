// Serves `OstrunCameraFade`; all other managers are a `Singleton`.
//
// The base of a component that exists once and is made when somebody first asks for it.
//
//   class OstrunCameraFade : public OstrunInstanceMono<OstrunCameraFade> { static const Class description; ... };
//
//   OstrunCameraFade::Instance().FadeIn(0.3f, {});
#pragma once

#include "engine/base/Global.h"
#include "engine/scene/Class.h"
#include "engine/scene/Scene.h"

template <class T>
class OstrunInstanceMono : public Component {
 public:
  static T& Instance() {
    if (!*m_instance) {
      Ref<T> found = Scene::get<T>();
      *m_instance = found ? *found : Object::create(T::description.name()).template add<T>();
      (*m_instance)->OnInstance();  // `onCreated` has already called it once if the object is new
    }
    return **m_instance;
  }
  static bool HasInstance() { return *mHasInstance; }
  static void DontDestroy() { (*m_instance)->object().keepAcrossScenes(); }

  virtual void OnInstance() {}

  void onCreated() override {
    if (*m_instance) return;
    *mHasInstance = true;
    *m_instance = static_cast<T*>(this);
    OnInstance();
  }
  // When any component of the class ends, the object of the one instance is destroyed.
  void onDestroyed() override {
    if (!*m_instance) return;
    *mHasInstance = false;
    (*m_instance)->object().destroy();
  }

 private:
  static inline Global<Ref<T>> m_instance;
  static inline Global<bool> mHasInstance;
};
