// A pet in a duel shoots at the opponent of its master. It hangs on him.
#pragma once

#include "game/pets/PetMaster.h"

class Fighter;

class FighterOfPet final : public PetMaster {
 public:
  static const Class description;

  Vec3 position() const override;
  bool isLeft() const override;
  float speed() const override;
  PetTarget findTarget(float reach) const override;
  bool isStanding(const PetTarget& target) const override;
  Vec3 placeOf(const PetTarget& target) const override;
  void hurt(const PetTarget& target, int damage) const override;
  void arm(PetAction& pet) const override;
  bool isHero() const override;

  void onPlaced() override;

 private:
  Ref<Fighter> m_fighter;
};
