// How enemies react to a skill. Most lose health once, or are thrown. The kinds that carry them go through states: the tables
// are in the files beside this one.
#pragma once

class ISkill;

namespace SkillReactions {

void begin(ISkill& enemy, int type);  // `ISkill::kNoSkill` ends it
void step(ISkill& enemy);             // once a frame
void enter(ISkill& enemy, int state);

struct State {
  void (*begin)(ISkill& enemy) = nullptr;
  void (*step)(ISkill& enemy) = nullptr;
};
struct States {
  const State* first = nullptr;
  int count = 0;
};

// 火龙卷 and 龙卷风群; 飓风; 龙卷风; 雷霆万钧.
States whirl();
States hurricane();
States tornado();
States thunder();

}  // namespace SkillReactions
