/*
 * Watches the hero's distance along z and turns a place of the level into an offer. A weapon or
 * wings are dropped as a prop that carries the speech id on. A pet takes two steps: it is set up
 * at the place, and the dialogue follows when he is nearer. Meanwhile `petPos` and
 * `isStartPetPush` of the level tell the pet where to wait, until an answer or `Withdraw` ends it.
 */
#include "game/offers/PushPoint.h"

#include "engine/scene/Class.h"
#include "game/hero/control/PlayerControl.h"
#include "game/offers/PropSpawn.h"
#include "game/offers/PushCamera.h"
#include "game/offers/RunOffer.h"
#include "game/pets/PetControl.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/control/Master.h"
#include "ui/hud/offers/GameRunPush.h"
#include "ui/hud/speak/UISpeak.h"
#include "ui/shell/panels/ScreenHelper.h"

const Class PushPoint::description = Class::of<PushPoint>("PushPoint").field("data", &PushPoint::m_data);

void PushPoint::Deserialize(const PushPointData& record) {
  m_data = record;
  object().setLocalPosition(record.localPosition);
  object().setLocalRotation(record.localRotation);
}

// The place comes from the object, so one moved since `Deserialize` is saved where it now stands.
PushPointData PushPoint::Serialize() const {
  PushPointData record = m_data;
  record.localPosition = object().localPosition();
  record.localRotation = object().localRotation();
  return record;
}

void PushPoint::onFrame() {
  if (GameHelper::IsIPTV() || !Master::IsGameRun() || !PlayerControl::instance) return;
  float distance = std::abs(PlayerControl::instance->trans->position().z - object().position().z);
  if (m_data.pushType == GamePushType::宠物) return offerPet(distance);
  if (isCreateFinish || distance >= m_data.createDisatnce) return;
  if (m_data.pushType == GamePushType::武器) offerProp(PropSpawn::kWeapon);
  if (m_data.pushType == GamePushType::翅膀) offerProp(PropSpawn::kWings);
}

// A prop of no use leaves `isCreateFinish` unset and is asked about again in the next frame; a
// drop that fails is not repeated.
void PushPoint::offerProp(int spawnID) {
  if (!PropSpawn::isOfUse(spawnID)) return;
  isCreateFinish = true;
  Vec3 place = object().position();
  if (Ref<PropSpawn> prop = PropSpawn::Drop(spawnID, place, place)) prop->speakID = m_data.speakId;
}

// The pet waits there from the moment in which the hero sees the place.
void PushPoint::offerPet(float distance) {
  LevelModelManager& level = *LevelModelManager::instance;
  if (isPushFinish) return;
  if (!isCreateFinish && distance < m_data.createDisatnce) {
    isCreateFinish = true;
    level.petPos = object().position();
    level.isStartPetPush = true;  // a pet that comes now begins there
    level.isStartPetPush = GameRunPush::initPetData();
  }
  // If something else holds him, the offer waits for a later frame, since `isPushFinish` is still
  // unset.
  if (!isCreateFinish || distance >= m_data.startDistance || !RunOffer::isPossible()) return;
  isPushFinish = true;
  if (level.isStartPetPush)
    RunOffer::make(UISpeak::ShowPush_Pet, m_data.speakId, {*this, &PushPoint::PetPushCallBack});
}

void PushPoint::Withdraw() {
  bool isPetWaiting = m_data.pushType == GamePushType::宠物 && isCreateFinish && !isPushFinish;
  if (isPetWaiting && LevelModelManager::instance->isStartPetPush) PetPushCallBack(false);
}

void PushPoint::PetPushCallBack(bool show) {
  // Cleared first, so that a pet set up below does not begin at the offer again. One already there
  // stays until `ClosePush`, because it remembers the offer in its own `isPush`.
  LevelModelManager::instance->isStartPetPush = false;
  if (show)
    GameRunPush::initPetData();  // in the meantime he may have tried something else
  else
    GameRunPush::dropPetData();
  const Ref<PushCamera>& closeUp = PlayerControl::instance->pushCamera;
  if (show && closeUp)
    closeUp->ShowPetPushCamera();
  else if (PetControl::instance)
    PetControl::instance->ClosePush();
}
