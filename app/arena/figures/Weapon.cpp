/*
 * Passes a blow on to whatever fighter its volume touches. swing stores the blow and switches the
 * volume on, lower switches it off.
 */
#include "app/arena/figures/Weapon.h"

#include "app/arena/figures/Fighter.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Class.h"

const Class Weapon::description = Class::of<Weapon>("Weapon").field("foes", &Weapon::foes);

void Weapon::onCreated() {
  m_owner = object().getAbove<Fighter>();
  m_volume = object().get<Collider>();
  lower();
}

void Weapon::swing(const Blow& blow) {
  // Stored before the volume goes on, so that a contact finds the new blow.
  m_blow = blow;
  m_volume->setEnabled(true);
}

void Weapon::lower() {
  m_volume->setEnabled(false);
}

void Weapon::onContactEnter(Collider& other) {
  Ref<Fighter> victim = other.object().getAbove<Fighter>();
  // Skips things that belong to no fighter and fighters with another tag.
  if (!victim || !victim->object().hasTag(foes)) return;
  m_owner->slide(0);  // the figure stops when its weapon hits somebody
  victim->take(m_blow, *m_owner);
}
