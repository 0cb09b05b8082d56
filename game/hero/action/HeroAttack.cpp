/*
 * Links the player's buttons, the chain of blows and the enemies. A press either sets an action
 * state or queues the next blow in the running chain. `update` advances the chain, decides at the
 * end of a blow whether to finish, go on or give way to something else, and then lets it play.
 * While it plays, the chain calls back into the methods at the end, which reach enemies, camera
 * and sound. Such calls can change the action state, so the state is compared before the chain
 * goes on.
 */
#include "game/hero/action/HeroAttack.h"

#include "engine/base/Clock.h"
#include "game/enemies/fields/EnemyField.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/hero/action/ModelControl.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/PlayerControl.h"
#include "game/hero/control/ShipsControl.h"
#include "game/hero/model/PlayerAnimatorControl.h"
#include "game/hero/model/PlayerAnimatorEvent.h"
#include "game/hero/model/PlayerModelController.h"
#include "game/run/control/GameControl.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/control/Master.h"
#include "game/run/roads/GroundManager.h"
#include "game/skills/SkillManage.h"
#include "game/tutorial/TutorialManager.h"
#include "ui/audio/MusicManager.h"

namespace {

constexpr int kThirdBlow = 2, kHitsOfThirdBlow = 5;  // it counts more in the combo

bool isTaught(TypeTeaching lesson) {
  return TutorialManager::instance->IsTeaching(lesson);
}

}  // namespace

void HeroAttack::Init(PlayerControl& hero) {
  m_hero = hero;
  m_model = hero.characterModelCtrl;
  // No set has this number, so the next `takeWeapon` loads even set 0.
  m_set = -1;
}

// In a duel `Fighter` strikes, and has the effects on this model to himself.
void HeroAttack::takeWeapon(int weaponId) {
  if (GameControl::instance && GameControl::instance->isPKMode) return;
  const ModelControlData& data = m_hero->modelControl->data;
  int set = data.setOf(weaponId);
  // A set without data is remembered as well, but the chain loaded before stays in use.
  if (std::exchange(m_set, set) == set || set >= int(data.allAttacksData.size())) return;
  if (data.allAttacksData.size() > 1) m_model->SetInteger("attacksIndex", set);
  // A set without a special attack gets an empty one, which has no keys and hits nobody.
  bool hasSpecial = set < int(data.specialAttackData.size());
  m_chain.load(data.allAttacksData[set], hasSpecial ? data.specialAttackData[set] : PlayerAttackDataArray(),
               m_model->object());
}

// --- the player's buttons

bool HeroAttack::isBusy() const {
  return m_action.curState == ActionState::Attack || m_action.curState == ActionState::SpecialAttack ||
         m_action.IsEndSkillState() || m_action.IsHurtState() || SkillManage::isSkill();
}

// During an attack a press can only queue a blow. Otherwise a finisher goes first, and a new chain
// has to wait until the body has left the last blow.
void HeroAttack::press() {
  TutorialManager::instance->SetButtonPressed();
  if (isBusy()) {
    // A press counts once in a blow, and not before its clip shows.
    if (!m_chain.hasClip() || m_chain.isNextQueued() || isTaught(TypeTeaching::Attack)) return;
    float left = m_chain.timeLeft();
    bool isLesson = isTaught(TypeTeaching::Attacks);
    // With a `doubleAttackTime` of 0.3 s, a press 0.25 s before the end counts and one at 0.4 s is
    // ignored. In the lesson any moment will do, but the chain does not start over after its last
    // blow.
    if (isLesson || (left >= 0 && left <= m_action.doubleAttackTime)) m_chain.queueNext(!isLesson);
  } else if (EnemyManager::instance->UpdateEndSkill()) {
    m_action.SetState(ActionState::EndSkill);
  } else if (!m_chain.isStillShown()) {
    m_action.SetState(ActionState::Attack);
  }
}

bool HeroAttack::pressSpecial() {
  if (isBusy() || EnemyManager::instance->UpdateEndSkill()) return false;
  m_action.SetState(ActionState::SpecialAttack);
  return true;
}

void HeroAttack::turnLater(TurnDir side) {
  // The turn waits for `beginNextBlow`, so that the present blow keeps its direction. A later call
  // replaces an earlier one.
  if (m_chain.isNextQueued()) m_turn = side;
}

// --- the course of a chain

void HeroAttack::begin() {
  m_chain.begin();
  beginChain();
  // `m_chain.begin` reads no data of the group, so the group may still change here.
  m_chain.takeGroup();
}

void HeroAttack::beginSpecial(const std::string& tag) {
  m_chain.beginSpecial(tag);
  beginChain();
  if (GameControl::instance && MusicManager::instance)
    MusicManager::PlayOneShotGame(
        GameControl::instance->PKSpecialAttackMusicName, false, m_hero->shipsContrl->playerId);
}

// Forgets a turn kept from the last chain and empties the hurt list, so that enemies hit before
// can be hit again.
void HeroAttack::beginChain() {
  m_turn = {};
  m_shownEnemy.beginChain();
  autoSeek();
  EnemyManager::instance->InitEnemyHurtList();
}

void HeroAttack::update() {
  // Kept because `blowIsOver` may finish the attack or start a finisher. The old chain must not
  // play on into the new state, nor while the game is paused.
  ActionState before = m_action.curState;
  AttackChain::Course course = m_chain.advance(Clock::delta());
  if (course == AttackChain::Course::Held) return;
  if (course == AttackChain::Course::BlowOver) blowIsOver();
  if (m_action.curState != before || !Master::IsGameRun()) return;
  if (m_isPulling) EnemyManager::instance->UpdateAbsorbEnemy();
  m_chain.play(Clock::delta());
}

// The order matters: what takes the hero over goes before the end of the chain, and that before
// the next blow.
void HeroAttack::blowIsOver() {
  if (isTakenOver()) return;
  if (m_action.curState == ActionState::SpecialAttack || mustEndChain()) {
    m_action.finish();
    EnemyManager::instance->AllEnemysEnterDead(m_chain.isClosed());
  } else if (Master::IsGameRun()) {
    beginNextBlow();
  }
}

// The hero runs on by himself, or a finisher begins.
bool HeroAttack::isTakenOver() {
  if (m_action.isAutoRunning()) {
    m_action.SetState(ActionState::Run);
    m_hero->TurnRight();
    return true;
  }
  if (!EnemyManager::instance->UpdateEndSkill()) return false;
  m_action.SetState(ActionState::EndSkill);
  return true;
}

// While the player learns to strike a whole chain, the game waits for him.
bool HeroAttack::mustEndChain() {
  // A queued blow is not enough, the body must also have a state for it.
  if (m_chain.isNextQueued() && m_chain.hasNext()) return false;
  if (!isTaught(TypeTeaching::Attacks)) return true;
  TutorialManager::instance->AttacksEnd(m_chain.isClosed());
  if (m_chain.isClosed()) return true;
  // The chain stays open during the pause. If the finished clip still shows when the game runs
  // again, `play` ends the blow once more, and a press made meanwhile is then found here.
  if (!m_chain.isNextQueued()) {
    Master::GameState(GameState::Pause);
    m_hero->holdKeyType = HoldDirKey::None;
    GameControl::instance->Pause();
  }
  return false;
}

void HeroAttack::beginNextBlow() {
  m_model->SetInteger("attackId", m_chain.next());
  // Number 0 means that the chain starts over, and that is when the next group takes its turn. The
  // event is raised only when the group differs from the last.
  if (m_chain.next() == 0) {
    m_shownEnemy.beginChain();
    if (m_chain.takeGroup()) m_action.raise(PlayerAnimatorEventType::Attack, m_chain.group());
  }
  m_chain.beginNext();

  // A turn asked for by the player is used up here and goes before the search for enemies, which
  // is left to the start of a new round.
  TurnDir side = std::exchange(m_turn, {});
  if (side == TurnDir::Left)
    m_hero->TurnLeft();
  else if (side == TurnDir::Right)
    m_hero->TurnRight();
  else if (m_chain.isClosed())
    autoSeek();
}

void HeroAttack::breakOff() {
  m_chain.breakOff();
  stopPull();
}

// Without a direction from the player he turns to the side with more enemies.
void HeroAttack::autoSeek() {
  if (m_hero->holdKeyType != HoldDirKey::None) return;
  const auto& roads = GroundManager::instance;
  // In a field with a boss he keeps his facing.
  if (roads && roads->curEnemyField && roads->curEnemyField->HasBoss()) return;
  // 0 leaves him as he stands.
  int side = EnemyManager::instance->GetDirectionEnemyMost();
  if (side < 0) m_hero->TurnLeft();
  if (side > 0) m_hero->TurnRight();
}

// --- what the chain asks for

AnimatorControl& HeroAttack::body() {
  return *m_model->aniControl;
}
void HeroAttack::setModelSpeed(float speed) {
  m_model->SetAnimatorSpeed(speed);
}
void HeroAttack::setLunge(float speed) {
  m_hero->CurrentSpeed(speed);
}
bool HeroAttack::isWayBlocked(const PlayerAttackData& firstKey) {
  return EnemyManager::instance->CheckPlayerStop(firstKey);
}

void HeroAttack::onBlowBegins(int blow) {
  if (MusicManager::instance) MusicManager::PalyRoleAttack(m_hero->shipsContrl->playerId, blow);
}

void HeroAttack::onBlowEnds() {
  // Lets the next blow hit the same enemies again; a pull does not outlast its blow.
  EnemyManager::instance->InitEnemyHurtList();
  stopPull();
}

void HeroAttack::onKeyCloses() {
  EnemyManager::instance->InitEnemyHurtList();
}

bool HeroAttack::strike(const PlayerAttackData& key, bool isClosing) {
  // Reward boxes are struck too but do not count as a hit, so they neither stop the clip nor add
  // to the combo.
  if (LevelModelManager::instance) LevelModelManager::instance->OnRewardBoxHurt(key);
  auto hit = EnemyManager::instance->EnemysHurt(key, isClosing);
  if (hit.empty()) return false;
  // Two enemies hit by the third blow add 2 * 5 = 10, by another blow 2. A special attack runs as
  // blow 0 and so counts once for each enemy.
  m_hero->RefreshCombo(int(hit.size()) * (m_chain.blow() == kThirdBlow ? kHitsOfThirdBlow : 1));
  m_shownEnemy.choose(hit);
  return true;
}

void HeroAttack::shakeCamera(int shakeId) {
  if (CameraFollow::instance) CameraFollow::instance->ShowSmoothCameraShake(shakeId);
}

void HeroAttack::pull(const EnemyAbsorbData& data) {
  m_isPulling = true;
  EnemyManager::instance->InitAbsorbEnemy(data);
}

void HeroAttack::stopPull() {
  // Both the end of a blow and `breakOff` come here; the exchange ends a pull once and does
  // nothing without one.
  if (std::exchange(m_isPulling, false)) EnemyManager::instance->AbsorbEnemyEnd();
}
