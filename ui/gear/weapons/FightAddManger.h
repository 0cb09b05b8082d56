// Counts up to the new fighting power after an upgrade, over everything else in the menu. It belongs to what was made stronger, so
// it goes with the page that shows that.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

class UITextAdd;

class FightAddManger final : public Component {
 public:
  static const Class description;
  static inline Singleton<FightAddManger> instance;

  void UpFightValue(int number);
  static void Hide();

  Ref<UITextAdd> m_textAdd;  // switched off until then

  void onCreated() override;
  void onDestroyed() override;

 private:
  int m_last = 0;
};
