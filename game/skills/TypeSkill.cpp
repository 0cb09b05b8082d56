/*
 * Gives the kinds of skill their names and draws one at random from the same table.
 */
#include "game/skills/TypeSkill.h"

#include "engine/base/Random.h"

const Names& names(TypeSkill::Id) {
  // None must stay first, because anySkill leaves it out by its position. A kind added below it
  // can be drawn from then on.
  static const Names table{
      {"None", TypeSkill::None},
      {"激光炮", TypeSkill::激光炮},
      {"暴风雪", TypeSkill::暴风雪},
      {"大海无量", TypeSkill::大海无量},
      {"星陨弹", TypeSkill::星陨弹},
      {"岩球弹", TypeSkill::岩球弹},
      {"火龙卷", TypeSkill::火龙卷},
      {"飓风", TypeSkill::飓风},
      {"龙卷风", TypeSkill::龙卷风},
      {"箭雨", TypeSkill::箭雨},
      {"毒弹", TypeSkill::毒弹},
      {"陨石天降", TypeSkill::陨石天降},
      {"电光一闪", TypeSkill::电光一闪},
      {"雷霆万钧", TypeSkill::雷霆万钧},
      {"万剑诀", TypeSkill::万剑诀},
      {"龙卷风移动", TypeSkill::龙卷风移动},
      {"未命名技能", TypeSkill::未命名技能},
      {"龙卷风群", TypeSkill::龙卷风群},
      {"火莲阵", TypeSkill::火莲阵},
      {"圆球弹", TypeSkill::圆球弹},
      {"千剑诀", TypeSkill::千剑诀},
  };
  return table;
}

TypeSkill::Id anySkill() {
  // The argument only selects this overload of `names`; its value is not used.
  const auto& skills = names(TypeSkill::None).entries();  // which is the first of them
  // Counting from 1 skips None. The number drawn is a position in the table, and the kind is the
  // value found there.
  return TypeSkill::Id(skills[Random::range(1, int(skills.size()))].value);
}
