#include "engine/scene/BehaviorSingleton.h"

#include "engine/base/Console.h"
#include "engine/base/Global.h"
#include "engine/scene/Class.h"
#include "engine/scene/Scene.h"

const Class BehaviorSingleton::description = Class::of<BehaviorSingleton>("BehaviorSingleton");

namespace {

Global<Ref<BehaviorSingleton>> instance;
Global<bool> destroyed{true};
Global<bool> initializedAtLeastOnce;
Global<bool> needInitialization{true};

}  // namespace

bool BehaviorSingleton::Destroyed() {
  return *destroyed;
}
bool BehaviorSingleton::IsInitialized() {
  return *instance && !*destroyed;
}
bool BehaviorSingleton::IsAvailable() {
  return IsInitialized() || Scene::get<BehaviorSingleton>();
}

Ref<BehaviorSingleton> BehaviorSingleton::Instance() {
  if (!IsInitialized()) {
    if (Ref<BehaviorSingleton> found = Scene::get<BehaviorSingleton>()) {
      *instance = found;
      *destroyed = false;
    }
  }
  if (IsInitialized())
    (*instance)->initializeOnce();
  else if (!*initializedAtLeastOnce)
    Console::error("Missing Singleton '{}'", description.name());
  return *instance;
}

void BehaviorSingleton::Dispose() {
  if (!IsInitialized()) return;
  (*instance)->object().destroy();
  *instance = nullptr;
}

void BehaviorSingleton::onCreated() {
  if (!IsInitialized()) {
    *instance = this;
    *destroyed = false;
  } else if (instance->get() != this) {
    Console::error("Two instances of the same singleton '{}'", path());
  }
  initializeOnce();
}

void BehaviorSingleton::onDestroyed() {
  Destroy();
  *destroyed = true;
  *needInitialization = true;
  *instance = nullptr;
}

void BehaviorSingleton::initializeOnce() {
  if (!std::exchange(*needInitialization, false)) return;
  *initializedAtLeastOnce = true;
  Initialize();
}
