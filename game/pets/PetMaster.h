// The fighter beside whom a pet fights, as the pet sees him, and whom it shoots. A pet whose object has no other master belongs
// to the hero.
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Object.h"

class PetAction;

struct PetTarget {
  Ref<Component> fighter;
  Ref<Object> point;  // of his body, at which the pet aims
  explicit operator bool() const { return fighter && point; }
};

class PetMaster : public Component {
 public:
  static const Class description;

  virtual Vec3 position() const = 0;
  virtual bool isLeft() const = 0;  // he looks to the left
  virtual float speed() const = 0;  // along his facing
  float sign() const { return isLeft() ? -1.f : 1.f; }

  virtual bool isHero() const { return true; }
  virtual void arm(PetAction& pet) const;  // it fights as its level says

  virtual PetTarget findTarget(float reach) const = 0;  // the nearest one, so far from him; may be none
  virtual bool isStanding(const PetTarget& target) const = 0;
  virtual Vec3 placeOf(const PetTarget& target) const = 0;
  virtual void hurt(const PetTarget& target, int damage) const = 0;
};

class HeroOfPet final : public PetMaster {
 public:
  static const Class description;

  Vec3 position() const override;
  bool isLeft() const override;
  float speed() const override;
  PetTarget findTarget(float reach) const override;
  bool isStanding(const PetTarget& target) const override;
  Vec3 placeOf(const PetTarget& target) const override;
  void hurt(const PetTarget& target, int damage) const override;
};
