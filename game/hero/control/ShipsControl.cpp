/*
 * Reads the chosen role, gear and pet from the saved data and builds the figures from them.
 * initShips sets the role, then reads the loadout, makes the hero and last the pet; the ids stored
 * on the way are what the later steps work with. The hero's parts are handed to PlayerControl and
 * the pet's to PetControl, so both instances must exist before Init is called.
 */
#include "game/hero/control/ShipsControl.h"

#include "core/data/GameDataManager.h"
#include "core/items/ItemID.h"
#include "core/log/OstrunLog.h"
#include "engine/scene/Class.h"
#include "game/hero/action/ModelControl.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/control/Healthy.h"
#include "game/hero/control/PlayerControl.h"
#include "game/hero/model/FighterModels.h"
#include "game/hero/model/PlayerAnimatorControl.h"
#include "game/hero/model/PlayerModelController.h"
#include "game/pets/PetControl.h"
#include "game/pets/PetModelController.h"
#include "game/run/roads/GroundManager.h"
#include "ui/flow/DataController.h"
#include "ui/flow/DataSaveManger.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/shell/panels/ScreenHelper.h"

const Class ShipsControl::description =
    Class::of<ShipsControl>("ShipsControl")
        .FIELDS(ShipsControl, healthy, PlayerContainer, PetContainer, shadowObj);

namespace {

int cell(G_DataType type) {
  return GameDataManager::getVali(type);
}

// A camera that flashes shows only some layers, and his figure brings none.
void filmLike(const Object& parent, Object& figure) {
  figure.setLayerOfAll(parent.layer());
}

}  // namespace

void ShipsControl::Init(const Callback<>& callback) {
  // Stored before initShips, because createPlayer fires it. At that moment the pet is not yet made
  // and Healthy::Init has not yet been called from here.
  m_initialized = callback;
  if (!healthy) healthy = object().get<Healthy>();
  initShips();
  if (healthy) healthy->Init();
}

void ShipsControl::initShips() {
  playerId = GameDataManager::getCurrentRoleIndex();
  readLoadout();
  createPlayer();
  createPet();
}

// Leaves playerId alone, so a revival can read the gear again without changing the role.
void ShipsControl::readLoadout() {
  skinId = RoleManager::getNewSkinID();
  bagId = cell(G_DataType::背包);
  petId = GameDataManager::getCurrentPetIndex();
  // The stored value is an item id; Rider_Start itself gives driver 0, and a smaller id gives a
  // negative number.
  driverId = cell(G_DataType::Rider_ID) - ItemID::Rider_Start;
  weaponId = cell(G_DataType::Weapon_Index);
  OstrunLog::Log("initShips.driverId", driverId, cell(G_DataType::Rider_ID), int(ItemID::Rider_Start));
  OstrunLog::Log("initShips.PlayerId:", playerId);
  OstrunLog::Log("initShips.petId:", petId);
}

// --- the hero

void ShipsControl::createPlayer() {
  OstrunLog::Log("createPlayer:", playerId);
  if (Player) Player->destroy();
  // makeRole takes playerId by reference and sets it to 0 when it has to fall back, so the
  // comparison below reveals the swap. The chosen skin belonged to the other role and is dropped.
  int chosen = playerId;
  Player = FighterModels::makeRole(playerId, PlayerContainer);
  if (playerId != chosen) skinId = 0;  // the first role stands in for him
  if (!Player) throw std::runtime_error("no role has a model");
  initModel(Player->child(0));
  // Comes after initModel, so parts that dressing has hung on the figure by then get the layer
  // too.
  filmLike(*PlayerContainer, *Player);
  m_initialized.fire();
}

void ShipsControl::initModel(Object& body) {
  PlayerControl& hero = *PlayerControl::instance;
  auto& attacks = body.getOrAdd<ModelControl>();
  // Attack sets count from 1, so role 0 loads set 1.
  attacks.load(playerId + 1);

  // Must be set before dress, which reaches the model through the hero.
  hero.characterModelCtrl = Player->get<PlayerModelController>();
  hero.Init(attacks);
  dress();
}

void ShipsControl::dress() {
  PlayerModelController& model = *PlayerControl::instance->characterModelCtrl;
  model.PutOnWeapon(weaponId);
  model.ShowGoldDress(cell(G_DataType::Skin_Index) == 1);
  // Otherwise the model keeps the wing setting it already has.
  if (GameHelper::isGame()) model.isWingShow = DataController::GetWingStatus();
  model.ShowWing(model.isWingShow);
  PlayerControl::instance->playerAction->ChangeWeaponEffect(weaponId);
  model.aniControl->SetInteger("weaponId", weaponId);
}

// Keeps the hero's model and only dresses it again, so the callback does not fire; the pet is
// built anew.
void ShipsControl::ResurrectionRefresh() {
  readLoadout();
  dress();
  createPet();
}

void ShipsControl::hideShadow() {
  if (shadowObj) shadowObj->setActive(false);
}
void ShipsControl::showShadow() {
  if (shadowObj) shadowObj->setActive(true);
}

// --- his pet

void ShipsControl::createPet() {
  OstrunLog::Log("createPet:", petId);
  // Stays false until the new pet is fully set up, and remains so when none could be made. In that
  // case -1 is also written back as the pet's id.
  isHavePet = false;
  if (Pet) Pet->destroy();
  Pet = petId < 0 ? nullptr : FighterModels::makePet(petId, PetContainer);
  PetContainer->setActive(bool(Pet));
  if (!Pet) return GameDataManager::setVal(G_DataType::Pet_ID, -1);

  PetControl& pet = *PetControl::instance;
  pet.petModelCtrl = Pet->get<PetModelController>();
  pet.petModelCtrl->init();
  filmLike(*PetContainer, *Pet);
  initPet();
  if (const auto& road = GroundManager::instance) pet.SetPetLimited(road->curLeftLimit, road->curRightLimit);
  isHavePet = true;
  GameDataManager::setVal(G_DataType::Pet_ID, petId);
}

// Relies on petModelCtrl, which createPet sets, so a pet must exist before this is called.
void ShipsControl::initPet() {
  PetControl& pet = *PetControl::instance;
  if (GameHelper::isGame())
    pet.petModelCtrl->ChangeSkin(DataSaveManger::instance->GetVal(GameData_Type::pet_Skin));
  pet.Init(petId);
}
