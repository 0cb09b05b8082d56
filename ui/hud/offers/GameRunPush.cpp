#include "ui/hud/offers/GameRunPush.h"

#include "core/data/GameDataManager.h"
#include "engine/scene/Class.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/roles/RoleManager.h"

const Class GameRunPush::description = Class::of<GameRunPush>("GameRunPush");

std::shared_ptr<PetAnimalConfigs> GameRunPush::getPushPet() {
  PetManger& pets = *PetManger::instance;
  if (auto own = pets.getPetAttrsByItemID(pets.curPetID())) return own;
  auto role = RoleManager::instance->getRoleAttr(GameDataManager::getVali(G_DataType::Role_Id));
  return pets.getPetAttrsByItemID(role->getPushPetID());
}
