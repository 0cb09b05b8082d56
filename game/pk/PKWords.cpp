// Words of play scripts for duels:
//
//   start duel                              # against the first role, who is as strong as the player
//   start duel role 3 weapon 2 pet 1 rank 5 # with the skill and the wits of that rank
//   start duel as 2                         # the hero has that role
//   start duel harmless                     # blows and skills cost no health
//   until duel begins 20
//   until duel over 120
//   duel teaches                            # after "start duel": it begins with the lessons of the first one
//   foe calm                                # he only stands; "foe awake" ends it
//   foe does SpecialAttack                  # at once
//   foe casts 箭雨
//   foe falls                               # the last blow has hit him
//   duel casts 激光炮                       # the hero
//   duel rolls / duel special / duel finisher
//   expect foe health <= 0.5                # shares; "hero health" is that of the hero
#include "engine/base/Names.h"
#include "engine/play/PlayWords.h"
#include "game/pk/Challenge.h"
#include "game/pk/Duel.h"
#include "game/pk/DuelInterface.h"
#include "game/pk/HeroFighter.h"
#include "game/pk/PKAIControl.h"
#include "game/pk/PKTutorial.h"
#include "game/skills/TypeSkill.h"
#include "ui/gear/skills/SkillConfig.h"
#include "ui/gear/skills/SkillManager.h"

namespace {

Challenge readChallenge(PlayLine& line) {
  Challenge challenge;
  while (!line.isAtEnd()) {
    std::string word = line.word();
    if (word == "harmless") {
      challenge.isHarmless = true;
      continue;
    }
    int number = line.integer();
    if (word == "as") challenge.hero = number - 1;
    if (word == "role") challenge.role = number - 1;
    if (word == "weapon") challenge.weapon = number;
    if (word == "pet") challenge.pet = number - 1;
    if (word == "rank") challenge.rank = number;
  }
  return challenge;
}

// The strongest of that kind.
std::shared_ptr<SkillConfig> readSkill(PlayLine& line) {
  std::string name = line.word();
  auto type = valueOf<TypeSkill::Id>(name);
  for (int id = 0; auto one = SkillManager::instance->getSkillAttrsBySkillID(id); ++id)
    if (type && one->skillType == *type) return one;
  throw std::runtime_error("nobody has the skill \"" + name + "\"");
}

HeroFighter& hero() {
  return *Duel::instance->player;
}

const PlayCommand start("start duel", [](PlayLine& line) { readChallenge(line).begin(); });
const PlayCommand teaches("duel teaches", [](PlayLine&) { PKTutorial::IsPKTutorial = 1; });
const PlayCondition begins("duel begins", [](PlayLine&) {
  return [] { return Duel::instance && Duel::instance->isOn(); };
});
const PlayCondition over("duel over", [](PlayLine&) {
  return [] { return Duel::instance && Duel::instance->isDecided(); };
});

const PlayCommand calm("foe calm", [](PlayLine&) { PKAIControl::instance->setEnabled(false); });
const PlayCommand awake("foe awake", [](PlayLine&) { PKAIControl::instance->setEnabled(true); });
const PlayCommand falls("foe falls", [](PlayLine&) {
  PKAIControl::instance->SetState(ActionState::Stand);
  PKAIControl::instance->takeBullet(PKAIControl::instance->health());
});
const PlayCommand foeCasts("foe casts", [](PlayLine& line) {
  if (!PKAIControl::instance->UseSkill(readSkill(line), 1)) throw std::runtime_error("he cannot");
});
const PlayCommand casts("duel casts", [](PlayLine& line) {
  if (!DuelInterface().UseSkill(readSkill(line), 1)) throw std::runtime_error("he cannot");
});
const PlayCommand rolls("duel rolls", [](PlayLine&) { hero().UsePKRoll(); });
const PlayCommand special("duel special", [](PlayLine&) { hero().CheckSpecialAttack(); });
const PlayCommand finisher("duel finisher", [](PlayLine&) {
  hero().angerPower = 100;
  hero().CheckPKFinishAttack();
});
const PlayCommand foeDoes("foe does", [](PlayLine& line) {
  std::string name = line.word();
  auto state = valueOf<ActionState>(name);
  if (!state) throw std::runtime_error("there is no state " + name);
  PKAIControl::instance->SetState(*state);
});

const PlayValue foeHealth("foe health", [](PlayLine&) {
  return [] { return double(Duel::instance->opponent().healthShare()); };
});
const PlayValue heroHealth("hero health", [](PlayLine&) {
  return [] { return double(Duel::instance->hero().healthShare()); };
});

}  // namespace
