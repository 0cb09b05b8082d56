#include "game/hero/control/ShipsControl.h"

#include "core/data/GameDataManager.h"
#include "core/log/OstrunLog.h"
#include "core/models/GameModelHelper.h"
#include "engine/scene/Class.h"
#include "game/hero/action/ModelControl.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/control/Healthy.h"
#include "game/hero/control/PlayerControl.h"
#include "game/hero/control/WordConfig.h"
#include "game/hero/model/PlayerAnimatorControl.h"
#include "game/hero/model/PlayerModelController.h"
#include "game/pets/PetControl.h"
#include "game/pets/PetModelController.h"
#include "game/run/roads/GroundManager.h"
#include "ui/flow/DataController.h"
#include "ui/flow/DataSaveManger.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/shell/panels/ScreenHelper.h"
#include "ui/shell/panels/UIManager.h"

const Class ShipsControl::description =
    Class::of<ShipsControl>("ShipsControl")
        .FIELDS(ShipsControl, healthy, PlayerContainer, PetContainer, shadowObj);

namespace {

constexpr int kFirstRole = 100, kFirstPet = 31, kFirstRider = 930;  // items

int cell(G_DataType type) {
  return GameDataManager::getVali(type);
}

void placeUnder(const Ref<Object>& parent, Object& object) {
  object.setParent(parent);
  object.setLocalPosition(Vec3(0));
  object.setLocalRotation(Quat::none());
  object.setLocalScale(Vec3(1));
}

// A camera that flashes shows only some layers, and his figure brings none.
void filmLike(const Object& parent, Object& figure) {
  figure.setLayerOfAll(parent.layer());
}

}  // namespace

Ref<Object> ShipsControl::makeAlone(const char* holderPath, const std::string& modelPath) {
  auto holder = Resources::load<Template>(holderPath);
  auto model = Resources::load<Template>(modelPath);
  if (!holder || !model) return {};
  Object& made = holder->copy();
  placeUnder(made, model->copy());
  return made;
}

void ShipsControl::Init(const Callback<>& callback) {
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

void ShipsControl::readLoadout() {
  skinId = RoleManager::getNewSkinID();
  bagId = cell(G_DataType::背包);
  petId = cell(G_DataType::Pet_ID);
  driverId = cell(G_DataType::Rider_ID) - kFirstRider;
  weaponId = cell(G_DataType::Weapon_Index);
  OstrunLog::Log("initShips.driverId", driverId, cell(G_DataType::Rider_ID), kFirstRider);
  OstrunLog::Log("initShips.PlayerId:", playerId);
  OstrunLog::Log("initShips.petId:", petId);
}

// --- the hero

void ShipsControl::createPlayer() {
  OstrunLog::Log("createPlayer:", playerId);
  if (Player) Player->destroy();
  Player = makeModel();
  if (!Player) return;
  placeUnder(PlayerContainer, *Player);
  initModel(Player->child(0));
  filmLike(*PlayerContainer, *Player);
  m_initialized.fire();
}

Ref<Object> ShipsControl::makeModel() {
  Ref<GameModelHelper> models =
      GameHelper::isGame() ? GameModelHelper::getGameModelHelperByItemIDStart(kFirstRole) : nullptr;
  if (!models)
    return makeAlone(
        "Players/Prefab/PlayerPrefab", WordConfig::PLAYER_MODEL_RESOURCE_PATH + std::to_string(playerId + 1));
  if (Ref<Object> model = models->loadModle(playerId).modelObj) return model;

  OstrunLog::Error("人物模型加载失败！！！");
  if (UIManager::instance) UIManager::instance->showAlertTip(WordConfig::MODEL_LOAD_FAIL);
  playerId = skinId = 0;
  return models->loadModle(playerId).modelObj;
}

void ShipsControl::initModel(Object& body) {
  PlayerControl& hero = *PlayerControl::instance;
  auto& attacks = body.getOrAdd<ModelControl>();
  attacks.load(playerId + 1);

  hero.characterModelCtrl = Player->get<PlayerModelController>();
  PlayerModelController& model = *hero.characterModelCtrl;
  model.init();
  model.LoadAndShowEffect(playerId);
  model.ChangeAnimatorController(playerId);
  model.SetPlayerId(playerId);
  hero.Init(attacks);
  dress();
}

void ShipsControl::dress() {
  PlayerModelController& model = *PlayerControl::instance->characterModelCtrl;
  model.PutOnWeapon(weaponId);
  model.ShowGoldDress(cell(G_DataType::Skin_Index) == 1);
  if (GameHelper::isGame()) model.isWingShow = DataController::GetWingStatus();
  model.ShowWing(model.isWingShow);
  PlayerControl::instance->playerAction->ChangeWeaponEffect(weaponId);
  model.aniControl->SetInteger("weaponId", weaponId);
}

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
  isHavePet = false;
  if (Pet) Pet->destroy();
  Pet = petId < 0 ? nullptr : makePet();
  PetContainer->setActive(bool(Pet));
  if (!Pet) return GameDataManager::setVal(G_DataType::Pet_ID, -1);

  placeUnder(PetContainer, *Pet);
  PetControl& pet = *PetControl::instance;
  pet.petModelCtrl = Pet->get<PetModelController>();
  pet.petModelCtrl->init();
  filmLike(*PetContainer, *Pet);
  initPet();
  if (const auto& road = GroundManager::instance) pet.SetPetLimited(road->curLeftLimit, road->curRightLimit);
  isHavePet = true;
  GameDataManager::setVal(G_DataType::Pet_ID, petId);
}

void ShipsControl::initPet() {
  PetControl& pet = *PetControl::instance;
  if (GameHelper::isGame())
    pet.petModelCtrl->ChangeSkin(DataSaveManger::instance->GetVal(GameData_Type::pet_Skin));
  pet.Init(petId);
}

Ref<Object> ShipsControl::makePet() const {
  if (!GameHelper::isGame())
    return makeAlone(
        "Pets/Prefab/PetPrefab", WordConfig::PET_MODEL_RESOURCE_PATH + std::to_string(petId + 1));
  Ref<GameModelHelper> models = GameModelHelper::getGameModelHelperByItemIDStart(kFirstPet);
  return models ? models->loadModle(petId + kFirstPet).modelObj : nullptr;
}
