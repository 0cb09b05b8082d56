// Serves `TrackMaterialFactory` and `BehaviorSingleton`; all other managers are a `Singleton`.
//
// A component that a scene may hold once. The class searches the scene for it, never makes one, and initialises it
// once in its life.
//
//   class TrackMaterialFactory : public SceneSingleton<TrackMaterialFactory> { ... };
//
//   if (Ref<TrackMaterialFactory> factory = TrackMaterialFactory::Instance()) ...
#pragma once

#include <utility>

#include "engine/base/Console.h"
#include "engine/base/Global.h"
#include "engine/scene/Class.h"
#include "engine/scene/Scene.h"

template <class Self>
class SceneSingleton : public Component {
 public:
  static Ref<Self> Instance() {
    if (!IsInitialized())
      if (Ref<Self> found = Scene::get<Self>()) found->adopt();
    if (IsInitialized())
      (*s_instance)->initializeOnce();
    else if (!*s_initializedAtLeastOnce)
      Console::error("Missing Singleton '{}'", Self::description.name());
    return *s_instance;
  }
  static void Dispose() {
    if (!IsInitialized()) return;
    (*s_instance)->object().destroy();
    *s_instance = nullptr;
  }
  static bool IsInitialized() { return *s_instance && !*s_destroyed; }
  static bool IsAvailable() { return IsInitialized() || Scene::get<Self>(); }
  static bool Destroyed() { return *s_destroyed; }

  virtual void Initialize() {}
  virtual void Destroy() {}

  void onCreated() override {
    if (!IsInitialized())
      adopt();
    else if (s_instance->get() != this)
      Console::error("Two instances of the same singleton '{}'", path());
    initializeOnce();
  }
  void onDestroyed() override {
    Destroy();
    *s_destroyed = true;
    *s_needInitialization = true;
    *s_instance = nullptr;
  }

 private:
  void adopt() {
    *s_instance = static_cast<Self*>(this);
    *s_destroyed = false;
  }
  void initializeOnce() {
    if (!std::exchange(*s_needInitialization, false)) return;
    *s_initializedAtLeastOnce = true;
    Initialize();
  }

  static inline Global<Ref<Self>> s_instance;
  static inline Global<bool> s_destroyed{true};
  static inline Global<bool> s_initializedAtLeastOnce;
  static inline Global<bool> s_needInitialization{true};
};
