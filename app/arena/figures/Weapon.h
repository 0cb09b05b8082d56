// The part of a figure that hurts others: a trigger volume that is on only while the figure strikes. One strike hurts
// each foe only once.
#pragma once

#include "app/arena/figures/Blow.h"
#include "engine/scene/Component.h"

class Fighter;

class Weapon : public Component {
 public:
  static const Class description;

  std::string foes;  // the tag of the figures that it hurts

  void swing(const Blow& blow);
  void lower();

  void onCreated() override;
  void onContactEnter(Collider& other) override;

 private:
  Blow m_blow;
  Ref<Fighter> m_owner;
  Ref<Collider> m_volume;
};
