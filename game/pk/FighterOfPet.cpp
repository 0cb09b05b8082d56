/*
 * Links a pet to the duel through the Fighter above it in the scene, which onPlaced must find
 * before anything else is asked. Position, facing and speed are those of the master, the target is
 * his opponent, and each hit ends in that opponent's takeBullet.
 */
#include "game/pk/FighterOfPet.h"

#include "engine/scene/Class.h"
#include "game/pets/PetAction.h"
#include "game/pk/Duel.h"
#include "game/pk/HeroFighter.h"
#include "ui/flow/DataSaveManger.h"
#include "ui/shell/panels/ScreenHelper.h"

const Class FighterOfPet::description = Class::of<FighterOfPet, PetMaster>("FighterOfPet");

void FighterOfPet::onPlaced() {
  m_fighter = object().getAbove<Fighter>();
}

bool FighterOfPet::isHero() const {
  return dynamic_cast<const HeroFighter*>(m_fighter.get());
}
Vec3 FighterOfPet::position() const {
  return m_fighter->object().position();
}
bool FighterOfPet::isLeft() const {
  return m_fighter->isLeft();
}
float FighterOfPet::speed() const {
  return m_fighter->speed();
}

// Shots have a pause that the scene sets: those of a level would decide a duel.
void FighterOfPet::arm(PetAction& pet) const {
  // The hero's pet and the opponent's take their attack from different saved values.
  if (GameHelper::isGame())
    pet.attack =
        DataSaveManger::instance->GetVal(isHero() ? GameData_Type::pet_Attack : GameData_Type::PK_Pet_Attack);
}

PetTarget FighterOfPet::findTarget(float) const {
  // An empty target keeps the pet from aiming outside the fight and during a finisher.
  if (!Duel::instance->isOn() || m_fighter->CheckPKFinish()) return {};
  Fighter& foe = m_fighter->other();
  return {foe, foe.object()};
}
bool FighterOfPet::isStanding(const PetTarget& target) const {
  // The target is only tested for being there; health is asked of the opponent himself.
  return target && m_fighter->other().health() > 0 && !m_fighter->isOnFinisherStage();
}
Vec3 FighterOfPet::placeOf(const PetTarget& target) const {
  return target.point->position() + kUp;
}
void FighterOfPet::hurt(const PetTarget&, int damage) const {
  m_fighter->other().takeBullet(damage);
}
