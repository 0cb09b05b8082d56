/*
 * Gives a pet what it asks of its master: where he is, whom to shoot, and how a hit is passed on.
 * `HeroOfPet` answers from the `PlayerControl` and `EnemyManager` singletons and keeps no state of
 * its own. A target from `findTarget` goes back into the other methods.
 */
#include "game/pets/PetMaster.h"

#include "engine/scene/Class.h"
#include "game/enemies/figures/EnemyBase.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/hero/control/PlayerControl.h"
#include "game/pets/PetAction.h"
#include "ui/flow/DataSaveManger.h"
#include "ui/shell/panels/ScreenHelper.h"

const Class PetMaster::description = Class::of<PetMaster>("PetMaster");
const Class HeroOfPet::description = Class::of<HeroOfPet, PetMaster>("HeroOfPet");

namespace {

// The cast is unchecked. It holds because `findTarget` fills `fighter` from `EnemyManager`, so a
// target made by another kind of master must not come here.
EnemyBase& enemy(const PetTarget& target) {
  return static_cast<EnemyBase&>(*target.fighter);
}

}  // namespace

// When `isGame` is false, the pet keeps the values that it already has.
void PetMaster::arm(PetAction& pet) const {
  if (!GameHelper::isGame()) return;
  pet.attack = DataSaveManger::instance->GetVal(GameData_Type::pet_Attack);
  pet.attackInterval = DataSaveManger::instance->GetValf(GameData_Type::pet_AttackSPeed);
}

Vec3 HeroOfPet::position() const {
  return PlayerControl::instance->trans->position();
}
bool HeroOfPet::isLeft() const {
  return PlayerControl::instance->IsDirectLeft();
}
float HeroOfPet::speed() const {
  return PlayerControl::instance->CurrentSpeed();
}

PetTarget HeroOfPet::findTarget(float reach) const {
  PetTarget target;
  target.fighter = EnemyManager::instance->GetNearestEnemy(reach, target.point);
  return target;
}

// The tests run in this order because an empty target has no fighter to ask.
bool HeroOfPet::isStanding(const PetTarget& target) const {
  return target && target.fighter->object().isActive() && !enemy(target).CheckDead();
}
Vec3 HeroOfPet::placeOf(const PetTarget& target) const {
  return enemy(target).GetShootPosition(target.point);
}
void HeroOfPet::hurt(const PetTarget& target, int damage) const {
  enemy(target).OnHurtBullet(target.point, damage);
}
