// Counts up to the new fighting power after an upgrade, over everything else in the menu.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

class UITextAdd;

class FightAddManger final : public Component {
 public:
  static const Class description;
  static inline Singleton<FightAddManger> instance;

  void UpFightValue(int number);

  Ref<UITextAdd> m_textAdd;  // switched off until then

  void onCreated() override { instance = this; }

 private:
  int m_last = 0;
};
