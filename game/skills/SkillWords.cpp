// A word of play scripts that lets the hero perform a skill: cast 箭雨
#include "engine/base/Names.h"
#include "engine/play/PlayWords.h"
#include "game/skills/SkillManage.h"
#include "ui/gear/skills/SkillManager.h"

namespace {

const PlayCommand cast("cast", [](PlayLine& line) {
  std::string name = line.word();
  auto type = valueOf<TypeSkill::Id>(name);
  if (!type) throw std::runtime_error("there is no skill \"" + name + "\"");
  if (!SkillManage::instance->UseSkill(*type, false, SkillManager::instance->anyOfType(*type)))
    throw std::runtime_error(name + " cannot begin");
});

const PlayCondition isCasting("skill", [](PlayLine&) { return SkillManage::isSkill; });

}  // namespace
