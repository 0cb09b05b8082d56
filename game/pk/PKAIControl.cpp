/*
 * Plays the opponent: prepares his strength, model and pet, then chooses his moves by weighted
 * draws. Timers run while he stands, walks or guards, and when one is over `ActionJudgement` tries
 * finisher, skill and counter, and after them strikes, guards or moves according to the distance.
 * A new state restarts the timers in `onStateBegins`, so `reactionDelay` sets his pace. `init` has
 * to come before `SetConfig`, which looks up skills by the role that `init` reads.
 */
#include "game/pk/PKAIControl.h"

#include "core/log/OstrunLog.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/render/Paint.h"
#include "engine/scene/Class.h"
#include "game/hero/control/Healthy.h"
#include "game/hero/model/FighterModels.h"
#include "game/hero/model/PlayerAnimatorControl.h"
#include "game/hero/model/PlayerModelController.h"
#include "game/pets/PetControl.h"
#include "game/pets/PetModelController.h"
#include "game/pk/Duel.h"
#include "game/pk/DuelCaster.h"
#include "game/pk/PKAIGroupManager.h"
#include "game/run/control/GameControl.h"
#include "game/run/control/Master.h"
#include "game/skills/SkillManage.h"
#include "ui/flow/DataController.h"
#include "ui/flow/DataSaveManger.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/skills/SkillConfig.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/pk/fight/PKGameRunPanel.h"
#include "ui/shell/panels/ScreenHelper.h"
#include "ui/shell/panels/UIManager.h"

using enum ActionState;

const Class PKAIControl::description =
    Class::of<PKAIControl, Fighter>("PKAIControl")
        .FIELDS(PKAIControl, HP, attack, defend, critRate, critMultiple, nearDistance, AISkillStartCD,
                firstBlowCurve, PlayerContainer, PetContainer, defendRate, moveRate, attackRate, skillRate,
                PKFinishAttackRate, reactionDelay);

namespace {

constexpr float kTooNear = 1.6f;
constexpr float kTouch = 0.05f;   // metres; then he can come no nearer
constexpr float kEager = 0.85f;   // of the time until he decides, for whoever has arrived
constexpr float kGuards = 0.8f;   // rather than rolls
constexpr float kStrikes = 0.8f;  // rather than with his special attack
constexpr float kGuardsAfterFall = 0.9f;
constexpr float kHurtPause = 0.2f;  // seconds between two thoughts of rolling away
constexpr float kQueueTime = 0.1f;  // seconds before the end of a blow
constexpr int kMostBlows = 4;

bool chance(float rate) {
  return Random::range(0.f, 1.f) < rate;
}

}  // namespace

// --- how he comes to the duel

void PKAIControl::init() {
  // The order matters: `makeModel` needs the role and weapon read here, and maxHP has to be set
  // before `setHealth`, which compares with it to decide whether to store.
  readStrength();
  maxHP = HP;
  setHealth(HP);
  m_untilSkill = AISkillStartCD;
  makeModel();
  caster = object().getOrAdd<DuelCaster>();
  createPet();
}

void PKAIControl::readStrength() {
  const GameControl& control = *GameControl::instance;
  role = control.PKAIID;
  weapon = control.PKWeaponId;
  // Outside the game the strength set by the scene stays.
  if (!GameHelper::isGame()) return;
  const DataSaveManger& saved = *DataSaveManger::instance;
  HP = std::max(1, saved.GetVal(GameData_Type::PK_AIMaxBlood));
  attack = saved.GetVal(GameData_Type::PK_AIAttack);
  defend = saved.GetVal(GameData_Type::PK_AIDefend);
  critRate = saved.GetValf(GameData_Type::PK_AICritRate);
  critMultiple = saved.GetValf(GameData_Type::PK_AICritMultiple);
}

void PKAIControl::makeModel() {
  Ref<Object> made = FighterModels::makeRole(role, PlayerContainer);
  auto body = made->get<PlayerModelController>();
  prepare(*made, role);
  putOn(weapon);
  bool isGolden = GameControl::instance->PKAI_HasSkin;
  body->ShowGoldDress(isGolden);
  if (isGolden || role == duel().hero().role)  // nobody could tell them apart
    made->add<Paint>().setPalette(
        Resources::load<Palette>(isGolden ? "Palettes/GoldenRival" : "Palettes/Rival"));
  if (GameHelper::isGame()) body->isWingShow = DataController::GetWingStatus();
  body->ShowWing(GameControl::instance->PKAI_HasWing);
  body->SetInteger("weaponId", weapon);
  turn(true);
}

void PKAIControl::createPet() {
  int number = GameControl::instance->PKAIPetID;
  // A negative number means no pet, and its container is then switched off.
  Ref<Object> made = number < 0 ? nullptr : FighterModels::makePet(number, PetContainer);
  PetContainer->setActive(bool(made));
  if (!made) return;
  pet = PetContainer->get<PetControl>();
  pet->petModelCtrl = made->get<PetModelController>();
  pet->petModelCtrl->init();
  if (GameHelper::isGame())
    pet->petModelCtrl->ChangeSkin(DataSaveManger::instance->GetVal(GameData_Type::PK_Pet_Skin));
  pet->Init(number);
}

void PKAIControl::SetConfig(const PKAIConfig& row) {
  defendRate = row.defendRate;
  moveRate = row.moveRate;
  attackRate = row.attackRate;
  skillRate = row.skillRate;
  reactionDelay = row.reactionDelay;
  PKFinishAttackRate = row.PKFinishAttackRate;
  if (!GameHelper::isGame()) return;
  auto record = RoleManager::instance->getRoleAttr(role);
  const PKAISkillRandom slots[] = {row.skillRadom1, row.skillRadom2, row.skillRadom3};
  float drawn = Random::range(0.f, 1.f);
  // The rates are rising thresholds, not separate chances: with 0.3, 0.7 and 1, a draw of 0.5
  // takes the second slot, which thus comes up in 40% of draws. When no rate is above the draw,
  // the first slot is taken.
  auto slot = std::ranges::find_if(slots, [=](const PKAISkillRandom& one) { return drawn < one.rate; });
  std::size_t index = slot == std::end(slots) ? 0 : slot - slots;
  // Without a record, or when the role has no skill at this place, m_skill stays as it was; while
  // it is none, `trySkill` does nothing.
  if (!record || index >= record->skillInfoIds.size()) return;
  m_skill = SkillManager::instance->getSkillAttrsBySkillID(record->skillInfoIds[index]);
  const PKAISkillRandom& chosen = slots[index];
  // The upper level is excluded: 2 and 5 give 2, 3 or 4. Equal or reversed bounds give the lower
  // one, and the result is at least 1.
  m_skillLevel = std::max(
      1,
      chosen.minLevel < chosen.maxLevel ? Random::range(chosen.minLevel, chosen.maxLevel) : chosen.minLevel);
}

// --- his strength

float PKAIControl::blow() const {
  return Healthy::hit(float(attack), critRate, critMultiple, true).value;
}

// The screen hears of each change. Where the result looks for it, it is stored only when it decides something: to store takes long.
void PKAIControl::setHealth(int value) {
  if (std::exchange(m_health, value) == value) return;
  if (value == 0 || value == maxHP) DataSaveManger::instance->SetVal(GameData_Type::PK_AIBlood, value);
}
void PKAIControl::onLoss(int) {
  if (PKGameRunPanel::instance) PKGameRunPanel::instance->OnAIDropBlood(m_health);
}

PlayerAllAttacksData PKAIControl::attacks(const PlayerAllAttacksData& ofWeapon) const {
  // The curve goes into a copy, so the data passed in stays as it is. Only the first blow of each
  // group gets it, and a curve of 0 changes nothing.
  PlayerAllAttacksData own = ofWeapon;
  for (PlayerAttackDataConfig& group : own.attackDataCfg)
    if (firstBlowCurve > 0 && !group.attackDataArray.empty())
      group.attackDataArray.front().animationSpeedCurveId = firstBlowCurve;
  return own;
}

void PKAIControl::setModelSpeed(float speed) {
  // While the hero attacks, a slow wind-up is raised to normal speed: 0.4 becomes 1, but 1.2
  // stays.
  Fighter::setModelSpeed(other().IsAttackState() ? std::max(1.f, speed) : speed);
}

// --- when he decides

void PKAIControl::onFrame() {
  // Time outside the running game does not bring his next skill nearer.
  if (Master::IsGameRun()) m_untilSkill -= Clock::delta();
  Fighter::onFrame();
}

void PKAIControl::onStateBegins() {
  m_timer = m_rollTimer = 0;
  // A reactionDelay of 0.3 gives 0.21 to 0.39 seconds.
  m_reactionTime = Random::range(0.7f, 1.3f) * reactionDelay;
  m_guardTime = Random::range(0.f, 1.f);
  m_blowsLeft = stopAttack ? kMostBlows : Random::range(1, kMostBlows + 1);  // a lesson shows all of them
}

void PKAIControl::steer() {
  if (isPKSkilling) return;
  if (isGuarding()) return steerGuard();
  m_timer += Clock::delta();
  if (m_timer >= m_reactionTime) return ActionJudgement();
  if (curState() == Run && distance() < room() + kTouch) waitThere();
}

// He has arrived before it is time to decide, and does not run on the spot until then.
void PKAIControl::waitThere() {
  // Taken before `SetState`, because a new state sets m_timer to 0 and draws another
  // m_reactionTime. With 0.3 seconds drawn and 0.1 gone, 0.2 are left, and he decides after 0.17.
  float rest = m_reactionTime - m_timer;
  SetState(Stand);
  m_reactionTime = rest * kEager;
}

void PKAIControl::steerGuard() {
  // An attack of the other sets the time back to 0, so the guard outlasts it by m_guardTime, up to
  // one second, unless a roll comes first.
  m_timer = other().IsAttackState() ? 0 : m_timer + Clock::delta();
  if (m_timer >= m_guardTime) return ActionJudgement();
  m_rollTimer += Clock::delta();
  if (m_rollTimer < m_reactionTime) return;
  m_rollTimer = 0;
  if (!chance(0.5f) || !isReadyToRoll() || stopAttack) return;
  auto [left, right] = duel().sides();
  // With the side at 10, a sideOffset of 0.5 and him at 9, 0.5 is left, which counts as the edge.
  // There half of the rolls take the other direction.
  bool isAtEdge = std::min(place() - left, right - place()) - sideOffset < 1;
  roll(isAtEdge && chance(0.5f) ? 1 : -1);
}

void PKAIControl::steerBlow() {
  // The first blow is already under way, so a count of 3 queues two more: 3 becomes 2, then 1, and
  // 1 ends the chain. Without the check for a queued blow, one blow could be counted several times
  // within its last 0.1 seconds.
  if (m_blowsLeft < 2 || !chain().hasClip() || chain().isNextQueued()) return;
  float left = chain().timeLeft();
  if (left < 0 || left > kQueueTime) return;
  --m_blowsLeft;
  chain().queueNext();
}

void PKAIControl::steerHurt() {
  // A thought uses up the whole pause whether or not it leads to a roll, so defendRate is drawn at
  // most five times a second and not in each frame.
  m_rollTimer += Clock::delta();
  if (m_rollTimer <= kHurtPause) return;
  m_rollTimer = 0;
  if (chance(defendRate) && isReadyToRoll() && !other().isPKSkilling && !stopAttack) roll(1);
}

// In the first duels he has neither skills nor a finisher.
bool PKAIControl::growsAngry() const {
  return !GameControl::instance->isStopPKAISkill;
}

void PKAIControl::afterFall() {
  if (chance(kGuardsAfterFall) && !stopAttack) SetState(DefendMoveBack);
}

// The player has struck his last blow and holds its pose, so it is the moment to strike back.
void PKAIControl::onOtherSpent() {
  bool mayStrike = duel().isOn() && isFree() && !stopAttack;
  if (mayStrike && distance() < nearDistance && chance(attackRate)) SetState(Attack);
}

void PKAIControl::onTurned() {
  if (curState() == Run && !stopAttack) SetState(DefendMoveBack);
}

// --- what he decides

// The first that he does ends the decision; he may also go on with what he does.
void PKAIControl::ActionJudgement() {
  if (!duel().isOn()) return SetState(Stand);
  // Restarted here too, as a decision may leave his state as it is, and he would then decide again
  // in the next frame.
  m_timer = 0;
  m_reactionTime = Random::range(0.7f, 1.3f) * reactionDelay;
  float way = distance();
  if (stopAttack) return SetState(way > nearDistance ? Run : Stand);
  if (tryFinisher() || trySkill() || tryCounter()) return;
  if (way < nearDistance) {
    // Within reach, after the three tries above: with an attackRate of 0.5 and a defendRate of
    // 0.2, he strikes in 50% of cases, tries to guard or roll in 10%, and in 40% backs off if
    // nearer than 1.6 or else runs closer.
    if (chance(attackRate)) return strikeNow();
    if (chance(defendRate)) return void(guardOrRoll());
    return SetState(way < kTooNear ? DefendMoveBack : Run);
  }
  // Each draw gets what the former ones left: with a moveRate of 0.5 he runs in 50% of cases,
  // strikes in 15% and stands in 24.5%; in the last 10.5% he may guard or roll, or goes on as
  // before.
  if (chance(moveRate)) return SetState(Run);
  if (chance(0.3f)) return strikeNow();
  if (chance(0.7f)) return SetState(Stand);
  if (chance(defendRate)) guardOrRoll();
}

bool PKAIControl::tryFinisher() {
  if (angerPower < 100 || SkillManage::isSkill() || !chance(PKFinishAttackRate)) return false;
  SetState(PKFinishStart);
  return true;
}

bool PKAIControl::trySkill() {
  bool isReady = m_skill && m_untilSkill <= 0 && !GameControl::instance->isStopPKAISkill &&
                 !SkillManage::isSkill() && !other().CheckPKFinish() && height() <= 0;
  // skillRate is drawn only when all of this holds. If `UseSkill` is refused, the decision goes on
  // to a counter or a blow.
  return isReady && chance(skillRate) && UseSkill(m_skill, m_skillLevel);
}

bool PKAIControl::UseSkill(const std::shared_ptr<SkillConfig>& skill, int level) {
  // Needs the caster that `init` made, as this cast does not check the type. The damage is put on
  // it before it is handed to the skill.
  auto& own = static_cast<DuelCaster&>(*caster);
  own.hurtValue = float(skill->getAttackDataByLevel(level));
  SetState(Stand);
  if (!SkillManage::instance->UseSkill(skill->skillType, false, skill, own)) return false;
  // The cooldown starts only when the skill was accepted, so a refused one can be tried again at
  // the next decision.
  m_untilSkill = skill->getCDTimeDataByLevel(level);
  return true;
}

bool PKAIControl::tryCounter() {
  return other().IsAttackState() && chance(defendRate) && guardOrRoll();
}

bool PKAIControl::guardOrRoll() {
  // Guards in 80% of calls and otherwise rolls if he can. If he cannot, his state is untouched,
  // and the false result lets `ActionJudgement` go on after a failed counter.
  if (chance(kGuards)) {
    SetState(DefendMoveBack);
  } else if (isReadyToRoll()) {
    roll(isGuarding() ? -1 : 1);
  } else {
    return false;
  }
  return true;
}

void PKAIControl::strikeNow() {
  // While his skills are held back he uses the plain attack without a draw; otherwise he does so
  // in 80% of cases.
  bool isPlain = GameControl::instance->isStopPKAISkill || chance(kStrikes);
  SetState(isPlain ? Attack : SpecialAttack);
}
