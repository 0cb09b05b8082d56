// A person whom the hero must protect. Enemies go for him, and when he falls the hero has failed.
#pragma once

#include "engine/scene/Component.h"

class ClipPlayer;
class HPBarCtrl;

class ProtectedNpc final : public Component {
 public:
  static const Class description;

  // Set by its template. Both may be none.
  Ref<HPBarCtrl> hpBar;
  Ref<ClipPlayer> figure;

  void Init(int hp, int defend);
  void OnHurt(int damage);
  void Resurrection();
  int hp() const { return m_hp; }

 private:
  void show(const char* clip) const;

  int m_hp = 0, m_maxHp = 0, m_defend = 0;
};
