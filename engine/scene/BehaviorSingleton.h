// A component that a scene may hold once. It is looked for, never made, and initialised once in its life.
#pragma once

#include "engine/scene/Component.h"

class BehaviorSingleton : public Component {
 public:
  static const Class description;

  static Ref<BehaviorSingleton> Instance();
  static void Dispose();
  static bool IsInitialized();
  static bool IsAvailable();
  static bool Destroyed();

  virtual void Initialize() {}
  virtual void Destroy() {}

  void onCreated() override;
  void onDestroyed() override;

 private:
  void initializeOnce();
};
