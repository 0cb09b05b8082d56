// Counts up to the new fighting power after an upgrade, over everything else in the menu.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

class FightAddManger final : public Component {
 public:
  static const Class description;
  static inline Singleton<FightAddManger> instance;

  void UpFightValue(int number);

  Ref<Object> m_textAdd;  // the counter

  void onCreated() override { instance = this; }
};
