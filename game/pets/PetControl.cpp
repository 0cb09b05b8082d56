/*
 * Moves a pet along z and keeps it within the limits of the field, beside its master. In each late
 * frame it either shows itself at an offer or lets `PetAction` choose speed and facing, moves, and
 * reports its arrival back. `isPush` and `isChangeLimited` override that: the first pins it to the
 * offer, the second sends it back into the field.
 */
#include "game/pets/PetControl.h"

#include "core/events/GameEventDispatcher.h"
#include "core/toolkit/CommonTools.h"
#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "engine/scene/Template.h"
#include "game/hero/control/PlayerControl.h"
#include "game/pets/PetAction.h"
#include "game/pets/PetAnimatorEvent.h"
#include "game/pets/PetBullet.h"
#include "game/pets/PetMaster.h"
#include "game/pets/PetModelController.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/control/Master.h"

const Class PetControl::description =
    Class::of<PetControl>("PetControl")
        .FIELDS(
            PetControl, moveOffset, runTargetOffset, moveSpeed, sideOffset, outScreenSpeed, xOffset, yOffset);

void PetControl::onCreated() {
  turnDir = TurnDir::Right;
  petAction = object().getOrAdd<PetAction>();
  master = object().get<PetMaster>();
  if (!master) master = object().add<HeroOfPet>();
  if (master->isHero()) instance = this;
}

// The model has to be set before, as the first animation and the search for the shoot point use
// it. A `petId` of 0 loads Bullet_1.
void PetControl::Init(int petId) {
  turnDir = TurnDir::Right;
  petAction->Init();
  m_bullet = Resources::load<Template>(fmt::format("Bullet/Bullet_{}", petId + 1));
  shootPoint = petModelCtrl ? CommonTools::FindChildByName(petModelCtrl->object(), "Shoot") : nullptr;
  isOffered() ? showOffer() : placeBesideMaster();
  isFollowPlayer = true;
}

void PetControl::Reset() {
  turnDir = TurnDir::Right;
  petAction->SetState(PetAction::State_Stand);
  GameEventDispatcher::dispatcherEvent(*this, PetAnimatorEvent(PetAnimatorEventType::Stand));
  placeBesideMaster();
}

void PetControl::SetPetLimited(float left, float right) {
  leftLimited = left + sideOffset;
  rightLimited = right - sideOffset;
  // Tested against the bare ends. In a field from 0 to 20 with a `sideOffset` of 1, a pet at 0.5
  // is simply clamped to 1, while one at -3 runs back.
  isChangeLimited = z() < left || z() > right;
  if (isChangeLimited) petAction->SetState(PetAction::State_Run);
}

void PetControl::ClosePush() {
  // Without an offer nothing happens. After one the pet may stand outside its limits, so it runs
  // back instead of jumping.
  if (std::exchange(isPush, false)) isChangeLimited = true;
}

void PetControl::CreateBullet(const PetTarget& target) {
  if (!shootPoint || !m_bullet) return;
  Object& bullet = Projectile::shoot(m_bullet, shootPoint->position());
  bullet.setLayerOfAll(object().layer());  // whoever films the pet films it, too
  bullet.get<PetBullet>()->StartShoot(*master, target, petAction->attack);
}

// --- its way

void PetControl::onLateFrame() {
  GameState state = Master::GameState();
  if (state != GameState::Running && state != GameState::LevelComplete) return;
  if (isOffered()) return showOffer();
  if (!isFollowPlayer) return;
  petAction->OnUpdate();
  if (isChangeLimited)
    returnToField();
  else
    setZ(std::clamp(
        z() + sign() * currentSpeed * Clock::delta(), leftLimited, std::max(leftLimited, rightLimited)));
  // Asked again, since `returnToField` may just have cleared it.
  if (!isChangeLimited) petAction->UpdateArrivedTarget();
  mirror();
}

// Until the offer is over, whatever the level says by then.
bool PetControl::isOffered() {
  const auto& level = LevelModelManager::instance;
  // Once seen, the level's flag is kept here, so clearing it there does not release the pet;
  // `ClosePush` does.
  isPush = isPush || (level && level->isStartPetPush);
  return isPush;
}

void PetControl::showOffer() {
  object().setPosition(LevelModelManager::instance->petPos);
  turnDir = TurnDir::Left;
  mirror();
}

void PetControl::returnToField() {
  // In a field narrower than two offsets the left limit exceeds the right one, which `std::clamp`
  // does not allow; `std::max` then makes the left limit the only place.
  float nearest = std::clamp(z(), leftLimited, std::max(leftLimited, rightLimited));
  TurnTo(nearest - z());
  setZ(moveTowards(z(), nearest, outScreenSpeed * Clock::delta()));
  isChangeLimited = std::abs(nearest - z()) > kArrived;
}

float PetControl::wayToMaster() const {
  // With the master at 20, an offset of 1 and the pet at 15, the way is 4 if his sign is 1, and 6
  // if it is -1.
  return master->position().z - master->sign() * runTargetOffset - z();
}

bool PetControl::CheckPetInSide() const {
  // The end behind the master counts, as its place is on that side.
  float end = master->isLeft() ? rightLimited : leftLimited;
  return std::abs(z() - end) <= kArrived;
}

bool PetControl::CheckRunToTarget() {
  float way = wayToMaster();
  // Measured along its facing, so a place it has run past counts as reached: facing right at 19.1
  // with the place at 19, the way is -0.1 and it is set back to 19.
  if (way * sign() > kArrived) return false;
  setZ(z() + way);
  return true;
}

// --- its place

float PetControl::z() const {
  return object().position().z;
}

// It keeps beside him and above the ground whatever he does.
void PetControl::setZ(float z) {
  Vec3 place = master->position();
  object().setPosition({place.x + xOffset, place.y + yOffset, z});
}

void PetControl::placeBesideMaster() {
  setZ(master->position().z - runTargetOffset);
}

float PetControl::sign() const {
  return turnDir == TurnDir::Left ? -1.f : 1.f;
}

void PetControl::TurnTo(float way) {
  if (way != 0) turnDir = way < 0 ? TurnDir::Left : TurnDir::Right;
}

// It hangs on its master, who is mirrored, too.
void PetControl::mirror() {
  // If both signs are -1 the product is 1: the master's mirroring already turns the pet.
  object().setLocalScale({1, 1, sign() * master->sign()});
}
