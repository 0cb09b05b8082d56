/*
 * Turns a number into a fight and keeps it varied. enter() runs a play script with random gear and
 * then hands the hero to a random virtual player; act() adds what that player does not do,
 * according to the state of the game. The singletons of the game hold all state of the fight, so
 * act() belongs between enter() and leave().
 */
#include "app/players/AnyFight.h"

#include "app/players/Fights.h"
#include "app/players/RandomActs.h"
#include "app/players/VirtualPlayer.h"
#include "core/items/ItemManager.h"
#include "engine/base/Random.h"
#include "engine/play/PlayScript.h"
#include "game/contest/FishContest.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/control/PlayerControl.h"
#include "game/offers/PropSpawn.h"
#include "game/pk/Duel.h"
#include "game/pk/DuelInterface.h"
#include "game/run/control/Master.h"
#include "game/skills/SkillManage.h"
#include "ui/gear/skills/SkillConfig.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/hud/offers/PushUI.h"
#include "ui/hud/run/FightHud.h"

namespace {

// The number of a level, or else what chance decides, stands in place of {}.
constexpr const char* kLevel = R"(start level {}
until panel GameRunPanel 40
skip story)";
constexpr const char* kChallenge = R"(start challenge {}
until panel GameRunPanel 40
wait 4
press confirm
wait 1
press confirm
wait 8
press confirm
wait 1)";
constexpr const char* kDuel = R"(start duel as {} role {} weapon {} pet {} rank {}
until duel begins 40)";
constexpr const char* kContest = R"(start contest
until panel GameRunPanel 40
wait 2
press confirm
wait 1)";
constexpr int kLevels = 12, kArena = 501, kBosses = 502;

int upTo(int last) {
  // The upper end of the range is excluded, so upTo(3) gives 1, 2 or 3.
  return Random::range(1, last + 1);
}

std::string scriptOf(int kind) {
  // Kinds 0 to 11 are the levels 1 to 12; 12 is the arena, 13 the bosses, 14 a duel, and 15 the
  // contest.
  if (kind < kLevels) return fmt::format(kLevel, kind + 1);
  switch (kind - kLevels) {
    case 0:
      return fmt::format(kChallenge, kArena);
    case 1:
      return fmt::format(kChallenge, kBosses);
    case 2:
      return fmt::format(kDuel, upTo(5), upTo(5), upTo(3), upTo(5), upTo(11));
    default:
      return kContest;
  }
}

std::string gear() {
  return fmt::format(
      "fight as {} weapon {} {} pet {}", upTo(5), upTo(3), upTo(2) == 1 ? "wings" : "armour", upTo(4));
}

PlayerControl& fighter() {
  return *PlayerControl::instance;
}

void useAnySkill() {
  TypeSkill::Id kind = anySkill();
  auto skill = SkillManager::instance->anyOfType(kind);
  // A duel has its own way to use skills. Elsewhere the skill is used only if
  // CloseSkillButtonEvent() returns false.
  if (Duel::instance)
    DuelInterface().UseSkill(skill, 1);
  else if (!fighter().CloseSkillButtonEvent())
    SkillManage::instance->UseSkill(kind, upTo(3) == 1, skill);
}

void dropAnyProp() {
  Vec3 place = fighter().trans->position() + kUp * 1.5f;
  if (!Duel::instance) PropSpawn::Drop(upTo(4), place, place + kForward * 2.f);
}

void die() {
  // A duel is left to its own rules: neither this nor dropAnyProp() does anything there.
  if (!Duel::instance) fighter().OnDead();
}

constexpr RandomActs::Act kExtras[] = {
    {"nothing", [] {}, 8}, {"skill", useAnySkill, 2},
    {"prop", dropAnyProp}, {"roll", [] { fighter().playerAction->UsePKRoll(); }},
    {"death", die, 0.5f},
};

}  // namespace

int AnyFight::kinds() {
  // Must grow with the cases of scriptOf(), whose default would otherwise hide a new kind.
  return kLevels + 4;
}

std::string AnyFight::enter(int kind) {
  constexpr int kPlayers = 4;
  ItemManager::instance->AddItem(ItemID::Coin, 2000);
  std::string script = scriptOf(kind);
  // The gear comes first, because the fight starts with what the hero wears by then.
  PlayScript("any fight", gear() + "\n" + script).run();
  VirtualPlayer::begin(VirtualPlayer::Kind(Random::range(0, kPlayers)));
  // The first line serves as the name, such as "start level 3" for kind 2.
  return script.substr(0, script.find('\n'));
}

bool AnyFight::isOn() {
  return FightHud::current && FightHud::current->object().isActive();
}

void AnyFight::act() {
  // Made at the first call and kept for all later fights.
  static RandomActs extras(kExtras);
  // The contest has its own controls, so it is asked for before the ordinary run.
  if (FishContest::instance) {
    FishContest::instance->turn(upTo(2) == 1 ? 1.f : -1.f);
    FishContest::instance->fire();
  } else if (Master::IsGameRun()) {
    extras.next("");
  } else if (Fights::isShown(PushUI::Name)) {
    // The panel is closed and the hero revived, so the fight goes on after a death.
    PushUI::Hide(false);
    fighter().Resurrection();
  }
}

void AnyFight::leave() {
  // The virtual player ends first, so that it does not act while the fight is being left.
  VirtualPlayer::end();
  Fights::leave();
}
