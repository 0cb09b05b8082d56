/*
 * Lends gear through a shared id, s_pushItemID, and tells the asker through a callback. The Show
 * methods begin with initPush, which keeps that callback, and end in pushEnd or pushEndPet. A pet
 * is put in place earlier, by initPetData, and dropPetData takes it back. Wings need ShowWing,
 * ShowWingModel and ShowWingMove in this order, and only the last one reports.
 */
#include "ui/hud/offers/GameRunPush.h"

#include "core/data/GameDataManager.h"
#include "core/events/GameEventDispatcher.h"
#include "engine/animation/Motion.h"
#include "engine/scene/Class.h"
#include "ui/figures/UIModelHelper.h"
#include "ui/flow/DataController.h"
#include "ui/flow/GameDataChangeEvent.h"
#include "ui/gear/pets/PetLevelUpEvent.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/wings/WingManger.h"
#include "ui/hud/pieces/PopUps.h"
#include "ui/hud/run/GameRunUI.h"

const Class GameRunPush::description =
    Class::of<GameRunPush>("GameRunPush").FIELDS(GameRunPush, m_model, m_Fduration, m_Fdelay);

std::shared_ptr<PetAnimalConfigs> GameRunPush::getPushPet() {
  PetManger& pets = *PetManger::instance;
  if (auto own = pets.current()) return own;
  return pets.getPetAttrsByItemID(RoleManager::instance->fighting()->getPushPetID());
}

bool GameRunPush::initPetData() {
  auto pet = getPushPet();
  // Leaves the lent id untouched, so after false there is nothing to drop.
  if (!pet || GameHelper::isMaxLevelTrue(*pet)) return false;
  *s_triedBefore = *GameRunUI::s_pushItemID;
  // A pet that is lent already needs no second save or event.
  if (*s_triedBefore != pet->itemID) tryPet(pet->itemID);
  return true;
}

// Since then something else may have been taken.
void GameRunPush::dropPetData() {
  auto pet = getPushPet();
  int tried = *GameRunUI::s_pushItemID;
  // If 7 was lent before and pet 12 is tried, 7 comes back as long as the id is still 12. If it
  // has become 30 meanwhile, 30 stays.
  tryPet(pet && tried == pet->itemID ? *s_triedBefore : tried);
}

// The hero keeps his wounds: he may only pass by.
void GameRunPush::tryPet(int item) {
  *GameRunUI::s_pushItemID = item;
  // Read before the save and written back after it, up to the present maximum: 80 stays 80 under a
  // maximum of 100, but becomes 60 under one of 60.
  int health = GameDataManager::getVali(G_DataType::Health);
  DataController::SaveGameData(true);
  GameDataManager::setVal(
      G_DataType::Health, std::min(health, GameDataManager::getVali(G_DataType::Health_Max)));
  GameEventDispatcher::dispatcherEvent(nullptr, PetLevelUpEvent());
}

void GameRunPush::onCreated() {
  // The flight of the wings moves the model, so ShowWing needs this place to start from again.
  m_vec3StartModel = m_model->object().localPosition();
}

// --- what is lent

void GameRunPush::ShowPet(const Callback<bool>& callback, Vec3) {
  initPush(callback);
  pushEndPet();
}

void GameRunPush::ShowEquipment(const Callback<bool>& callback, Vec3) {
  initPush(callback);
  *GameRunUI::s_pushItemID = GameRunUI::instance->m_roleAttr()->weaponID;
  // The id must be set by now, since pushEnd saves and tells the listeners.
  pushEnd();
}

void GameRunPush::ShowWingCollider(const Callback<bool>& callback, Vec3) {
  initPush(callback);
  *GameRunUI::s_pushItemID = GameRunUI::instance->m_roleAttr()->wingID;
  pushEnd();
}

void GameRunPush::ShowWing(const Callback<bool>& callback, Vec3 position,
                           const Callback<>& callbackWingShow) {
  initPush(callback);
  m_vec3Final = PopUps::onHud(position);
  m_model->object().setLocalPosition(m_vec3StartModel);
  callbackWingShow();
  GameRunUI::instance->HideUIExceptPush();
}

void GameRunPush::ShowWingModel() {
  int wing = GameRunUI::instance->m_roleAttr()->wingID;
  *GameRunUI::s_pushItemID = wing;
  if (auto record = WingManger::instance->getWingAttrsByItemID(wing))
    m_model->init(record->WingModeID, false);
}

void GameRunPush::ShowWingMove() {
  // With the default values the wings wait 0.2 seconds and fly for 0.8, so the asker hears of them
  // after about one second.
  Motion::moveInWorld(m_model->object(), m_vec3Final, m_Fduration).delay(m_Fdelay).onDone(*this, [this] {
    pushEnd();
  });
}

// --- the course of an offer

void GameRunPush::initPush(const Callback<bool>& callback) {
  GameRunUI::instance->SetStatePause(false);
  object().setActive(true);
  m_model->init(nullptr, false, false);
  m_callback = callback;
}

// Saves nothing, because tryPet did so when the pet was put in place.
void GameRunPush::pushEndPet() {
  Hide();
  m_callback.fire(true);
}

void GameRunPush::pushEnd() {
  Hide();
  // Without someone who asked, nothing is saved or announced.
  if (!m_callback) return;
  DataController::SaveGameData(true);
  GameEventDispatcher::dispatcherEvent(nullptr, GameDataChangeEvent());
  m_callback.fire(true);
}
