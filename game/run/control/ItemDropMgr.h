// How likely a run drops boxes and cards.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

class ItemDropMgr final : public Component {
 public:
  static const Class description;
  static inline Singleton<ItemDropMgr> instance;

  static void LevelInit();  // at the start of each run
  static bool IsDropBox();  // draws whether a group of pickups has a box

  void onCreated() override { instance = this; }
};
