/*
 * Tests duels by letting both fighters perform every act in turn. play() starts a duel, and for
 * each act, act() tries until it succeeds, pauses the game in the midst of it, waits for calm and
 * checks both fighters; end() then decides the duel and checks its outcome. All of them go through
 * the singletons of the running duel. The first failure throws, with the acts so far from m_last,
 * so the rest of the bout is skipped.
 */
#include "app/players/Bouts.h"

#include "app/players/Fights.h"
#include "app/players/VirtualPlayer.h"
#include "engine/base/Clock.h"
#include "engine/base/EnumNames.h"
#include "engine/base/Random.h"
#include "engine/play/PlayWords.h"
#include "engine/play/ScriptHand.h"
#include "game/hero/control/Healthy.h"
#include "game/hero/model/PlayerAnimatorControl.h"
#include "game/hero/model/PlayerModelController.h"
#include "game/pets/PetControl.h"
#include "game/pk/Challenge.h"
#include "game/pk/Duel.h"
#include "game/pk/DuelInterface.h"
#include "game/pk/HeroFighter.h"
#include "game/pk/PKAIControl.h"
#include "game/skills/SkillManage.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/skills/SkillConfig.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/pk/fight/PKResultPanel.h"

using enum ActionState;

namespace {

constexpr int kRoles = 5, kWeapons = 3;
constexpr float kStuckAfter = 12;   // seconds in which everything that holds a fighter must be over
constexpr float kQuiet = 0.3f;      // seconds
constexpr float kUntilChance = 60;  // seconds in which everybody gets one

// Like rival(), this may be called only while a duel exists.
HeroFighter& player() {
  return *Duel::instance->player;
}
PKAIControl& rival() {
  return *Duel::instance->enemy;
}

// Tells whether the skill has begun, so that act() can ask again until it has. The hero goes
// through the interface of the duel; for the rival, the conditions are checked here first.
bool castSkill(const Fighter& one, int skillID) {
  auto skill = SkillManager::instance->getSkillAttrsBySkillID(skillID);
  return &one == &player()
             ? DuelInterface().UseSkill(skill, 0)
             : one.isFree() && !SkillManage::isSkill() && !one.other().CheckPKFinish() &&
                   rival().UseSkill(skill, 1);
}

bool enter(Fighter& one, ActionState state) {
  if (one.isFree()) one.SetState(state);
  // Reads the state back instead of trusting SetState(), and also succeeds if the fighter was
  // already in it.
  return one.curState() == state;
}

const char* clipOf(ActionState state) {
  return state == Run ? "Run" : state == DefendMoveBack ? "DefendMoveBack" : "Stand";
}

}  // namespace

const Bouts::Act Bouts::kActs[] = {
    {"blows", [](Fighter& one) { return enter(one, Attack); }},
    {"special attack", [](Fighter& one) { return one.CheckSpecialAttack(); }},
    {"guard", [](Fighter& one) { return enter(one, DefendMoveBack); }},
    {"roll", [](Fighter& one) { return one.UsePKRoll(); }},
    {"finisher",
     [](Fighter& one) {
       // Filled at each try, since the finisher may have to wait for its chance while the anger
       // changes.
       one.angerPower = 100;
       return one.CheckPKFinishAttack();
     }},
};

void Bouts::play(int role, int opponent, int weapon) {
  m_last = fmt::format("role {} with weapon {} against {}:", role, weapon, opponent);
  // Roles count from 1 in scripts but from 0 here. The foe gets the weapon after the hero's: 1
  // meets 2, 2 meets 3, and 3 meets 1.
  Challenge{
      .hero = role - 1,
      .ownWeapon = weapon,
      .role = opponent - 1,
      .weapon = weapon % kWeapons + 1,
      .pet = opponent - 1,
      .rank = 6,
      .isHarmless = true}
      .begin();
  Fights::passUntil("the opening", 40, [] { return Duel::instance && Duel::instance->isOn(); });
  VirtualPlayer::begin(VirtualPlayer::Kind::Careless);
  // The two have different classes, so the list needs the casts to their common base.
  for (Fighter* one : {static_cast<Fighter*>(&player()), static_cast<Fighter*>(&rival())}) {
    for (int skill : RoleManager::instance->getRoleAttr(one->role)->skillInfoIds)
      act(*one, "skill", [=] { return castSkill(*one, skill); });
    for (const Act& each : kActs) act(*one, each.name, [&] { return each.run(*one); });
  }
  // Comes after all acts, because it decides the duel and nobody could act any more.
  end();
  VirtualPlayer::end();
  Fights::leave();
}

void Bouts::act(Fighter& one, const char* name, const std::function<bool()>& run) {
  // Noted before the try, so that a failure names the act that caused it as the last one.
  m_last += fmt::format(" {}'s {},", &one == &player() ? "hero" : "foe", name);
  if (!ScriptHand::passUntil(run, kUntilChance)) fail(one, "cannot do that");
  // The random wait lets the pause fall into another moment of the act each time.
  ScriptHand::pass(Random::range(0.f, 1.2f));
  pause();
  ScriptHand::pass(Random::range(0.5f, 1.2f));
  settle();
  // An act can also upset the opponent, so both are checked.
  for (const Fighter* each : {&one, &one.other()}) check(*each);
}

void Bouts::pause() {
  auto look = [] {
    // Takes one edge of the view, and for each fighter the place, health, anger and progress of
    // the clip.
    std::vector<float> seen{Duel::instance->sides().first};
    for (const Fighter* one : {&player().other(), &rival().other()}) {
      Vec3 place = one->object().position();
      seen.insert(seen.end(), {place.y, place.z, float(one->health()), one->angerPower,
                               one->model->aniControl->GetCurrentStateNormalTime()});
    }
    return seen;
  };
  if (!WQUIInterface::instance->PauseGame()) fail(player(), "cannot pause");
  ScriptHand::pass(1);  // what a skill has touched is still hit
  std::vector<float> before = look();
  ScriptHand::pass(1);
  // The numbers are compared exactly: in a pause, nothing may move even a little.
  if (look() != before) fail(player(), "or his opponent moves in a pause");
  WQUIInterface::instance->ResumeGame();
}

// Waits until both stand still. Meanwhile nobody begins anything new.
void Bouts::settle() {
  rival().stopAttack = true;
  // The virtual player idles in the meantime; its former kind is put back below, for the next act.
  auto kind = std::exchange(VirtualPlayer::instance->kind, VirtualPlayer::Kind::Idler);
  double since = Clock::now();
  // No previous states are known yet, so the first look normally counts as a change.
  std::pair before{None, None};
  auto isQuiet = [&] {
    std::pair now{player().curState(), rival().curState()};
    bool isSame = std::exchange(before, now) == now;
    // Any change of state, a fighter who is not free or a running skill starts the quiet time
    // anew. Both must thus keep their states for 0.3 s without a break.
    if (!isSame || !player().isFree() || !rival().isFree() || SkillManage::isSkill()) since = Clock::now();
    return Clock::now() - since > kQuiet;
  };
  // If the hero is free, the blame falls on the foe.
  if (!ScriptHand::passUntil(isQuiet, kStuckAfter))
    fail(player().isFree() ? player().other() : player(), "sticks");
  VirtualPlayer::instance->kind = kind;
  rival().stopAttack = false;
  Healthy::instance->ResetBlood();  // finishers still cost him some
}

// Expects that settle() has come to its end, for in the midst of an act a fighter may well be off
// the floor or play another clip.
void Bouts::check(const Fighter& one) const {
  const Object& body = one.object();
  Vec3 place = body.position(), scale = body.localScale();
  auto [left, right] = Duel::instance->sides();
  // Written as a negation, so that a place that is not a number fails too.
  if (!(place.z > left && place.z < right)) fail(one, "is not in the picture");
  if (place.x != 0 || place.y != 0 || one.height() != 0) fail(one, "floats");
  // The absolute value lets a mirrored body pass, whose scale is -1 along an axis.
  if (abs(scale) != Vec3(1)) fail(one, "has another size");
  // Whoever looks left must have the opponent at a smaller z, and whoever looks right must not.
  if (one.isLeft() != (one.other().place() < place.z)) fail(one, "looks away");
  if (!one.model->object().isActive()) fail(one, "is hidden");
  if (!one.pet || !one.pet->object().isActive() ||
      std::abs(one.pet->object().position().z - place.z) > one.pet->moveOffset + 1)
    fail(one, "has lost his pet");
  if (!one.model->aniControl->IsName(clipOf(one.curState()))) fail(one, "moves as if he did something else");
}

// The next hit decides, whatever it is.
void Bouts::end() {
  m_last += " and the end";
  // Without defence, the damage below is meant to arrive in full.
  Healthy::instance->defend = rival().defend = 0;
  for (Fighter* one : {static_cast<Fighter*>(&player()), static_cast<Fighter*>(&rival())}) {
    auto weaken = [one] {
      // Leaves one point: of 80, it takes 79. It is repeated because a hit may have no effect at
      // that moment; a duel that is decided meanwhile will do as well.
      one->takeBullet(one->health() - 1);
      return one->health() == 1 || Duel::instance->isDecided();
    };
    if (!ScriptHand::passUntil(weaken, kStuckAfter)) fail(*one, "cannot be hurt");
  }
  Fights::passUntil("the last blow", kUntilChance, [] { return Duel::instance->isDecided(); });
  Fighter& winner = player().hasWin ? static_cast<Fighter&>(player()) : rival();
  // Remembered from the moment of the decision, to find hits that still land on the winner
  // afterwards.
  int health = winner.health();
  auto isOver = [&] { return winner.curState() == PKWin && winner.other().curState() == PKDead; };
  if (!ScriptHand::passUntil(isOver, kStuckAfter)) fail(winner, "has won, but somebody fights on");
  if (winner.health() != health) fail(winner, "is hurt after the end");
  // Asked only when both have reached their last states, by which time any slow motion must be
  // over.
  if (Clock::scale() != 1) fail(winner, "has won in slow motion");
  Fights::passUntil("the victory", kStuckAfter, [] { return Fights::isShown(PKResultPanel::Name); });
}

void Bouts::fail(const Fighter& one, const std::string& what) const {
  std::string told = fmt::format("the {} {}.", &one == &player() ? "hero" : "foe", what);
  // Tells the state, height and place of both, the one at fault first, since the cause often lies
  // with the opponent.
  for (const Fighter* each : {&one, static_cast<const Fighter*>(&one.other())})
    told += fmt::format(" {} at {:.2f} {:.2f}", nameOf(each->curState()), each->height(), each->place());
  throw std::runtime_error(told + "\n  " + m_last);
}

namespace {

// Words of play scripts: "bout 1 2 3" for two roles and a weapon, and "bouts" for all of them.
const PlayCommand bout("bout", [](PlayLine& line) {
  // Read in statements of their own, because C++ does not fix the order in which arguments of a
  // call are evaluated.
  int role = line.integer(), opponent = line.integer();
  Bouts().play(role, opponent, line.integer());
});
const PlayCommand bouts("bouts", [](PlayLine&) {
  // Makes 25 bouts. The weapon shifts with each opponent, so every role fights with all three:
  // role 1 takes 3, 1, 2, 3, 1.
  for (int role = 1; role <= kRoles; ++role)
    for (int other = 1; other <= kRoles; ++other) Bouts().play(role, other, (role + other) % kWeapons + 1);
});

}  // namespace
