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

constexpr int kLevels = 12, kPlayers = 4;
constexpr const char* kLevel = "start level {}\nuntil panel GameRunPanel 40\nskip story";
constexpr const char* kOthers[] = {
    "start challenge 501\nuntil panel GameRunPanel 40\nwait 4\npress confirm\nwait 1\npress confirm\nwait "
    "8\npress confirm\nwait 1",
    "start challenge 502\nuntil panel GameRunPanel 40\nwait 4\npress confirm\nwait 1\npress confirm\nwait "
    "8\npress confirm\nwait 1",
    "start duel as {0} role {1} weapon {2} pet {0} rank {3}\nuntil duel begins 40",
    "start contest\nuntil panel GameRunPanel 40\nwait 2\npress confirm\nwait 1"};

int upTo(int last) {
  return Random::range(1, last + 1);
}

std::string scriptOf(int kind) {
  std::string gear = fmt::format(
      "fight as {} weapon {} {} pet {}\n", upTo(5), upTo(3), upTo(2) == 1 ? "wings" : "armour", upTo(4));
  if (kind < kLevels) return gear + fmt::format(fmt::runtime(kLevel), kind + 1);
  return gear + fmt::format(fmt::runtime(kOthers[kind - kLevels]), upTo(5), upTo(5), upTo(3), upTo(11));
}

PlayerControl& fighter() {
  return *PlayerControl::instance;
}

void useAnySkill() {
  const auto& kinds = names(TypeSkill::None).entries();  // which is the first of them
  int kind = int(kinds[Random::range(1, int(kinds.size()))].value);
  auto skill = SkillManager::instance->anyOfType(kind);
  if (Duel::instance)
    DuelInterface().UseSkill(skill, 1);
  else if (!fighter().CloseSkillButtonEvent())
    SkillManage::instance->UseSkill(kind, upTo(3) == 1, skill);
}

void dropAnyProp() {
  Vec3 place = fighter().trans->position() + kUp * 1.5f;
  if (!Duel::instance) PropSpawn::Drop(upTo(4), place, place + kForward * 2.f);
}

constexpr RandomActs::Act kExtras[] = {
    {"nothing", [] {}, 8},
    {"skill", useAnySkill, 2},
    {"prop", dropAnyProp},
    {"roll", [] { fighter().playerAction->UsePKRoll(); }},
};

}  // namespace

int AnyFight::kinds() {
  return kLevels + int(std::size(kOthers));
}

std::string AnyFight::enter(int kind) {
  ItemManager::instance->AddItem(ItemID::Coin, 2000);
  std::string script = scriptOf(kind);
  PlayScript("any fight", script).run();
  auto player = VirtualPlayer::Kind(Random::range(0, kPlayers));
  VirtualPlayer::begin(player);
  std::string start = script.substr(script.find('\n') + 1);
  return start.substr(0, start.find('\n'));
}

bool AnyFight::isOn() {
  return FightHud::current && FightHud::current->object().isActive();
}

void AnyFight::act() {
  static RandomActs extras(kExtras);
  if (FishContest::instance) {
    FishContest::instance->turn(upTo(2) == 1 ? 1.f : -1.f);
    FishContest::instance->fire();
  } else if (Master::IsGameRun()) {
    extras.next("");
  } else if (Fights::isShown(PushUI::Name)) {
    PushUI::Hide(false);
    fighter().Resurrection();
  }
}

void AnyFight::leave() {
  VirtualPlayer::end();
  Fights::leave();
}
