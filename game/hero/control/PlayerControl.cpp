/*
 * Ties the hero's parts together and moves him along the road. In each frame onFrame first lets
 * his life go on, then turns the held key into an action, moves him, lets a pushing enemy have its
 * turn, and last brings him back between the limits. His side is kept twice, in turnDir and in the
 * sign of his z scale, and turn and FixDir keep the two in step. What he touches is told of it
 * through the component found for its tag. Init has to follow onCreated, which finds the parts
 * that Init uses.
 */
#include "game/hero/control/PlayerControl.h"

#include "core/data/GameDataManager.h"
#include "core/events/GameEventDispatcher.h"
#include "engine/base/Clock.h"
#include "engine/physics/CharacterMover.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Class.h"
#include "game/enemies/boss/NianBoss.h"
#include "game/enemies/figures/Enemy.h"
#include "game/enemies/traps/TrapBase.h"
#include "game/hero/action/ModelControl.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/Healthy.h"
#include "game/hero/control/PlayerEffect.h"
#include "game/hero/control/ShipsControl.h"
#include "game/hero/model/PlayerAnimatorControl.h"
#include "game/hero/model/PlayerModelController.h"
#include "game/obstacles/ObstacleComponent.h"
#include "game/offers/PushCamera.h"
#include "game/pets/PetControl.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/control/Master.h"
#include "game/run/roads/GroundManager.h"
#include "game/skills/SkillManage.h"
#include "game/tutorial/TutorialManager.h"
#include "ui/flow/GameDataChangeEvent.h"
#include "ui/gear/pets/PetLevelUpEvent.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/shell/panels/ScreenHelper.h"

const Class PlayerControl::description =
    Class::of<PlayerControl>("PlayerControl")
        .FIELDS(PlayerControl, runSpeed, pkRollSpeed, moveDamp, sideOffset, resurrectKeyframe, ownerArrow,
                deadLeftTarget, deadRightTarget, deadSplineData, pushCamera, endSkillCamera,
                endSkillStartPoints, endSkillEndPoints, endSkillSounds);

namespace {

constexpr float kLeastRatio = 0.00001f;  // an animation at speed 0 would never begin

// Unlike std::clamp, it takes limits in the wrong order, too.
float inside(float value, float low, float high) {
  // With low 8 and high 3, a value of 5 gives 8 and one of 9 gives 3.
  return value < low ? low : std::min(value, high);
}

}  // namespace

void PlayerControl::onCreated() {
  instance = this;
  trans = object();
  xOffset = object().position().x;
  playerAction = object().get<PlayerAction>();
  shipsContrl = object().get<ShipsControl>();
  m_mover = object().get<CharacterMover>();
  GameEventDispatcher::addListener(
      GameDataChangeEvent::Evt_tag,
      OnGameEvent::member<GameDataChangeEvent>(*this, &PlayerControl::OnPlayerChanged));
  GameEventDispatcher::addListener<PetLevelUpEvent>(*this, &PlayerControl::OnPetLevelUp);
}

void PlayerControl::Init(const Ref<ModelControl>& attacks) {
  modelControl = attacks;
  // Until this is set, halt leaves his action alone, as it may be called before he is set up.
  m_isReady = true;
  turnDir = TurnDir::Right;
  playerAction->Init();
  hasWin = false;
  m_sinceHit = 0;
  if (GameHelper::isGame() && FightHud::current) m_comboTime = FightHud::current->getComboTime();
  if (PlayerEffect::instance) PlayerEffect::instance->InitIconPoint(characterModelCtrl->object());
  if (endSkillCamera) endSkillCamera->setActive(false);
}

void PlayerControl::onFrame() {
  // This stands before the check of the run, so the time between two hits of a combo goes on while
  // the run is stopped.
  m_sinceHit += Clock::realDelta();
  stateFrameProtect = false;
  // Dying and the flight of the camera go on in the state Die, so this must not wait behind the
  // check below.
  m_life.update();
  if (!Master::IsGameRun()) return;
  UpdateEvent();
  // While an enemy has him pinned, neither his own speed nor his action may move him.
  if (!m_push.isPinned()) {
    updateMove();
    playerAction->OnUpdate();
  }
  m_push.update();
  if (LevelModelManager::instance) LevelModelManager::instance->UpdateRewardBox();
  // It comes last, so that it also catches what his action or the pushing enemy did to his place
  // in this frame.
  stayInField();
}

// --- the player's buttons

bool PlayerControl::CloseButtonEvent() const {
  // True means that the buttons are shut. Lessons about attacks keep them open although the run
  // stands still.
  bool isOn = Master::IsGameRun() || TutorialManager::instance->IsTeaching(TypeTeaching::Attacks);
  return !isOn || !EnableInput() || playerAction->LockButtonState() || isCarried();
}

bool PlayerControl::CloseSkillButtonEvent() const {
  return !Master::IsGameRun() || CloseSkillButtonEventIgnorePause();
}

bool PlayerControl::CloseSkillButtonEventIgnorePause() const {
  // A pause counts as open here, which CloseSkillButtonEvent rules out by asking for the run
  // first.
  bool isOn = Master::IsGameRun() || Master::GameState() == GameState::Pause;
  return !isOn || !EnableInput() || playerAction->SkillLockButtonState() || isCarried();
}

void PlayerControl::UpdateEvent() {
  bool isDouble = !TutorialManager::instance->isTutorial && m_doublePress.update(holdKeyType, Clock::delta());
  // The key is used up in each frame, so it has to be set again for as long as it is held. The
  // double press above needs it before that.
  HoldDirKey held = std::exchange(holdKeyType, HoldDirKey::None);
  // This is asked before the shut buttons, because that check returns without touching his state
  // and would leave him running.
  if (mustStand()) return StandEvent();
  if (CloseButtonEvent()) return;
  if (held == HoldDirKey::None) return StandEvent();
  // On the back of a boss, left and right are exchanged.
  bool isLeft = (held == HoldDirKey::Left) != playerAction->isBounceToBoss;
  runEvent(isLeft ? TurnDir::Left : TurnDir::Right, isDouble);
  TutorialManager::instance->SetButtonPressed();
}

// Nobody tells him to walk any more, and nobody else moves him.
bool PlayerControl::mustStand() const {
  // The dead, the carried, and those whose action is locked or runs by itself keep the state they
  // have.
  return !lead.hasButtons() && !lead.isTakenBy(Leader::Death) && !isCarried() &&
         !playerAction->LockButtonState() && !playerAction->isAutoRunning();
}

void PlayerControl::runEvent(TurnDir side, bool isDouble) {
  // During an attack the key only hands the side to the action, and the attack goes on.
  if (playerAction->IsAttackState()) return playerAction->TurnDirById(int(side));
  turn(side);
  // The roll is tried only after a double press. If it starts, Run must not be set over it.
  if (!isDouble || !playerAction->UsePKRoll()) playerAction->SetState(ActionState::Run);
}

void PlayerControl::StandEvent() {
  holdKeyType = HoldDirKey::None;
  // An attack, or a skill that locks his movement, is left to finish by itself.
  if (!playerAction->IsAttackState() && !SkillManage::isSkillLockMove())
    playerAction->SetState(ActionState::Stand);
}

void PlayerControl::halt() {
  holdKeyType = HoldDirKey::None;
  if (!m_isReady || playerAction->LockButtonState()) return;
  // Unlike StandEvent, this does not ask whether he is attacking: whoever halts him wants him to
  // stand now.
  playerAction->force(ActionState::Stand);
}

// --- along the road

void PlayerControl::updateMove() {
  // A speed of 0 would be the divisor of the ratio below.
  if (m_currentSpeed == 0 || playerAction->IsRoll()) return;
  m_moveSpeed = blend(m_moveSpeed, m_currentSpeed, Clock::delta() * moveDamp);
  float ratio = m_moveSpeed / m_currentSpeed;
  // The steps of the animation follow the speed he has reached: at 3 of 6 it plays at 0.5.
  characterModelCtrl->aniControl->SetFloat("MoveSpeed", ratio == 0 ? kLeastRatio : ratio);
  move(Clock::delta() * m_moveSpeed);
}

void PlayerControl::move(float way) {
  // On a boss the action takes over the whole way, and the mover is not used.
  if (!playerAction->UpdateRunOnBoss(way)) m_mover->move(GetForwardDirect() * way);
}

void PlayerControl::stop() {
  m_currentSpeed = m_moveSpeed = 0;
}

float PlayerControl::inField(float z) const {
  float left = m_leftLimited, right = m_rightLimited;
  // Once the level is finished, the sides of the screen replace the limits of the road. They come
  // without the margin, so it is taken off here.
  if (LevelModelManager::instance && LevelModelManager::instance->isLevelFinish) {
    left = CameraFollow::instance->leftScreenSide + sideOffset;
    right = CameraFollow::instance->rightScreenSide - sideOffset;
  }
  return inside(z, left, right);
}

void PlayerControl::stayInField() {
  Vec3 place = object().position();
  float z = inField(place.z);
  if (z != place.z) object().setPosition({place.x, place.y, z});
}

void PlayerControl::SetPlayerLimited(float left, float right) {
  // The margin is already part of the stored limits: 0 to 50 with a sideOffset of 2 is kept as 2
  // to 48.
  m_leftLimited = left + sideOffset;
  m_rightLimited = right - sideOffset;
}

bool PlayerControl::IsOnRoad() const {
  // HeroLife waits for this before he falls, so a ride, a jump or an entrance puts his death off.
  return playerAction->IsPlayerCanDead() && !lead.isOffTheGround();
}

bool PlayerControl::IsInSide() const {
  float z = object().position().z;
  // Comparing exactly works because stayInField sets him on the limit itself.
  return z == m_leftLimited || z == m_rightLimited;
}

void PlayerControl::turn(TurnDir side) {
  // The new side is stored in any case, but the model is mirrored only if it differs, since a
  // second mirroring would undo the first.
  if (std::exchange(turnDir, side) != side) TurnRound();
}

void PlayerControl::TurnRound() {
  Vec3 scale = object().localScale();
  // He is mirrored, not rotated, so his object's forward stays the same and GetForwardDirect has
  // to add the sign.
  object().setLocalScale({scale.x, scale.y, -scale.z});
  if (!ownerArrow) return;
  scale = ownerArrow->localScale();
  ownerArrow->setLocalScale({-scale.x, scale.y, scale.z});
}

void PlayerControl::FixDir() {
  // It acts only when scale and side disagree, so it may be called at any time, as HeroLead does
  // after each leader.
  if ((object().localScale().z < 0) != IsDirectLeft()) TurnRound();
}

Vec3 PlayerControl::GetForwardDirect() const {
  return object().forward() * sign();
}

Vec3 PlayerControl::GetRelativeForwardDirect(const Object& target) const {
  // From 10 to a target at 4 the way is -6, which gives the reverse of kForward. A target at the
  // same z gives the side he looks to.
  float way = target.position().z - object().position().z;
  return way == 0 ? GetForwardDirect() : kForward * (way > 0 ? 1.f : -1.f);
}

Vec3 PlayerControl::GetPlayerOffset(float x, float y, float z) const {
  // Only z follows the side he looks to; x and y follow the axes of his object.
  return object().position() + GetForwardDirect() * z + object().up() * y + object().right() * x;
}

Ref<Object> PlayerControl::GetTargetTrans() const {
  const auto& level = LevelModelManager::instance;
  // While the level has somebody to protect, that one is the target instead of the hero.
  return level && level->IsProtectedNpcExist() ? level->protectTrans : trans;
}

// --- what he touches

void PlayerControl::onContactEnter(Collider& other) {
  const Object& object = other.object();
  if (object.hasTag("Obstacle")) {
    if (auto obstacle = object.getAbove<ObstacleComponent>()) obstacle->GetObstacle(*this);
  } else if (object.hasTag("Enemy")) {
    // True marks the first touch; onContactStay passes false for as long as it lasts.
    if (auto enemy = object.getAbove<Enemy>()) enemy->OnLightAttackHurt(true);
  } else if (object.hasTag("Trap")) {
    if (auto trap = object.getAbove<TrapBase>()) trap->TriggerEnterEvent();
  } else if (object.hasTag("Boss")) {
    if (auto boss = object.getAbove<NianBoss>()) boss->OnFireAttackHurt();
  }
}

void PlayerControl::onContactStay(Collider& other) {
  if (!other.object().hasTag("Enemy")) return;
  if (auto enemy = other.object().getAbove<Enemy>()) enemy->OnLightAttackHurt(false);
}

// --- others

void PlayerControl::RefreshCombo(int count) {
  if (!GameHelper::isGame()) return;
  // The time is read and started again in one step. With a combo time of 2, a hit after 1.5
  // seconds adds to the count, and one after 2.5 begins a new count.
  bool goesOn = std::exchange(m_sinceHit, 0) <= m_comboTime;
  m_comboCount = goesOn ? m_comboCount + count : count;
  if (m_comboCount > 1 && GameRunUI::instance) GameRunUI::instance->ShowCombo(m_comboCount);
}

void PlayerControl::showPet(bool show) {
  if (shipsContrl->isHavePet) shipsContrl->PetContainer->setActive(show);
}

void PlayerControl::ShowAttackDefendEffect(bool isWakeUp, bool isAttack, bool isDefend) {
  m_strengthening.start(*this, &PlayerControl::strengthen, isWakeUp, isAttack, isDefend);
}

Routine PlayerControl::strengthen(bool isWakeUp, bool isAttack, bool isDefend) {
  auto isPaused = [] { return Master::GameState() == GameState::Pause; };
  // Each effect returns how long it lasts, so the second waits for the first. The pause is asked
  // anew for each, as it may begin during the wait.
  if (isAttack && !isPaused()) co_await seconds(PlayerEffect::instance->PlayAttack(false));
  if (isDefend && !isPaused()) co_await seconds(PlayerEffect::instance->PlayDefend(false));
  if (!isWakeUp) co_return;
  // This is set even if a pause has skipped the effects, so the level's entrance is not held up by
  // them.
  LevelModelManager::instance->isEnterSceneFinish = true;
  if (GameHelper::isGame()) LevelModelManager::instance->ShowLevelStory();
}

// His gear has changed during the run.
void PlayerControl::OnPlayerChanged() {
  Healthy::instance->InitAttribute();
  if (FightHud::current) FightHud::current->OnPlayerDropBlood(0);
  shipsContrl->weaponId = GameDataManager::getVali(G_DataType::Weapon_Index);
  shipsContrl->dress();
}

// He has another pet, or a stronger one.
void PlayerControl::OnPetLevelUp() {
  int pet = GameDataManager::getCurrentPetIndex();
  // The new index is stored while the old one is compared: another pet is created afresh, the same
  // one is only set up again.
  if (std::exchange(shipsContrl->petId, pet) != pet)
    shipsContrl->createPet();
  else if (shipsContrl->isHavePet)
    shipsContrl->initPet();
}
