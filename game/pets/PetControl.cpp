#include "game/pets/PetControl.h"

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "engine/scene/Template.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/hero/control/PlayerControl.h"
#include "game/pets/PetBullet.h"
#include "game/pets/PetModelController.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/control/Master.h"
#include "game/tutorial/TutorialManager.h"
#include "ui/flow/DataSaveManger.h"
#include "ui/shell/panels/ScreenHelper.h"

const Class PetControl::description =
    Class::of<PetControl>("PetControl")
        .field("moveOffset", &PetControl::moveOffset)
        .field("runTargetOffset", &PetControl::runTargetOffset)
        .field("moveSpeed", &PetControl::moveSpeed)
        .field("sideOffset", &PetControl::sideOffset)
        .field("outScreenSpeed", &PetControl::outScreenSpeed)
        .field("xOffset", &PetControl::xOffset)
        .field("yOffset", &PetControl::yOffset)
        .field("attackDis", &PetControl::attackDis);

void PetControl::Init(int petId) {
  if (GameHelper::isGame()) {
    m_attack = DataSaveManger::instance->GetVal(GameData_Type::pet_Attack);
    m_attackInterval = DataSaveManger::instance->GetValf(GameData_Type::pet_AttackSPeed);
  }
  m_bullet = Resources::load<Template>(fmt::format("Bullet/Bullet_{}", petId + 1));
  m_shootPoint = petModelCtrl ? petModelCtrl->object().findBelow("Shoot") : nullptr;
  isFollowPlayer = true;
  Reset();
}

void PetControl::Reset() {
  m_isLeft = false;
  SetState(State::Stand);
  placeBesideHero();
}

void PetControl::placeBesideHero() {
  Vec3 hero = PlayerControl::instance->trans->position();
  object().setPosition({hero.x + xOffset, hero.y + yOffset, hero.z - runTargetOffset});
}

void PetControl::SetPetLimited(float left, float right) {
  m_left = left + sideOffset;
  m_right = right - sideOffset;
  m_isReturning = z() < left || z() > right;
  if (m_isReturning) SetState(State::Run);
}

void PetControl::ClosePush() {
  if (std::exchange(m_isPush, false)) m_isReturning = true;
}

// --- what it does

void PetControl::SetState(State state) {
  if (m_state == state) return;
  m_state = state;
  m_speed = 0;
  if (state == State::Stand) m_curTime = m_attackInterval;
  if (petModelCtrl) petModelCtrl->play(state == State::Run ? "Run" : "Stand");
}

void PetControl::StartSkill() {
  SetState(State::Skill);
  if (petModelCtrl) petModelCtrl->playPreviews();
}

void PetControl::onLateFrame() {
  GameState state = Master::GameState();
  if (state != GameState::Running && state != GameState::LevelComplete) return;
  if (m_isPush) return showOffer();
  m_isPush = LevelModelManager::instance && LevelModelManager::instance->isStartPetPush;
  if (!isFollowPlayer) return;
  if (m_state == State::Stand) stand();
  if (m_state == State::Run) run();
  if (m_state == State::ReadyAttack) attack();
  moveWithin(Clock::delta());
}

void PetControl::showOffer() {
  object().setPosition(LevelModelManager::instance->petPos);
  turnTo(z() - 1);
  mirror();
}

void PetControl::stand() {
  float way = followPoint() - z();
  if (std::abs(PlayerControl::instance->trans->position().z - z()) > moveOffset) return SetState(State::Run);
  Ref<Object> target;
  bool hasEnemy = bool(EnemyManager::instance->GetNearestEnemy(moveOffset + attackDis, target));
  bool isAtEnd = followPoint() <= m_left || followPoint() >= m_right;
  if (!hasEnemy && std::abs(way) > 0.01f && !isAtEnd) return SetState(State::Run);
  if (TutorialManager::instance->isTutorial) return;
  m_curTime -= Clock::delta();
  if (m_curTime <= 0 && hasEnemy) SetState(State::ReadyAttack);
}

// It is a little faster than the hero until it has reached him.
void PetControl::run() {
  PlayerControl& hero = *PlayerControl::instance;
  float point = std::clamp(followPoint(), std::min(m_left, m_right), std::max(m_left, m_right));
  float step = (std::abs(hero.CurrentSpeed()) + moveSpeed) * Clock::delta();
  turnTo(point);
  if (std::abs(point - z()) > step) {
    m_speed = step / std::max(Clock::delta(), 1e-6f);
    return;
  }
  m_speed = 0;
  object().translate(kForward * (point - z()));
  if (hero.CurrentSpeed() != 0) return;
  turnTo(z() + hero.sign());
  SetState(State::Stand);
}

void PetControl::attack() {
  Ref<Object> target;
  Ref<EnemyBase> enemy = EnemyManager::instance->GetNearestEnemy(moveOffset + attackDis, target);
  if (!enemy) return SetState(State::Stand);
  turnTo(target->position().z);
  float way = std::abs(target->position().z - z());
  bool isHeldBack = z() <= m_left || z() >= m_right;
  if (way > attackDis && !isHeldBack) {
    m_speed = moveSpeed;
    return;
  }
  shoot(*enemy, target);
  SetState(State::Stand);
}

void PetControl::shoot(EnemyBase& enemy, const Ref<Object>& target) {
  if (!m_shootPoint || !m_bullet || !enemy.object().isActive()) return;
  petModelCtrl->play("Attack");
  Projectile::shoot(m_bullet, m_shootPoint->position()).get<PetBullet>()->StartShoot(enemy, target, m_attack);
}

// --- where it is

float PetControl::z() const {
  return object().position().z;
}

float PetControl::followPoint() const {
  const PlayerControl& hero = *PlayerControl::instance;
  return hero.trans->position().z - hero.sign() * runTargetOffset;
}

void PetControl::turnTo(float to) {
  if (to == z() || m_isLeft == (to < z())) return;
  m_isLeft = !m_isLeft;
}

void PetControl::moveWithin(float seconds) {
  Vec3 hero = PlayerControl::instance->trans->position();
  float place = z();
  if (m_isReturning) {
    float nearest = std::clamp(place, std::min(m_left, m_right), std::max(m_left, m_right));
    turnTo(nearest);
    place = moveTowards(place, nearest, outScreenSpeed * seconds);
    m_isReturning = place != nearest;
  } else {
    place += facing() * m_speed * seconds;
    if (m_left < m_right) place = std::clamp(place, m_left, m_right);
  }
  object().setPosition({hero.x + xOffset, hero.y + yOffset, place});
  mirror();
}

// It hangs on the hero, who is mirrored, too.
void PetControl::mirror() {
  object().setLocalScale({1, 1, facing() * PlayerControl::instance->sign()});
}
