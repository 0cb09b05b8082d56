// The kinds of skills. Their names are paths: the template of `龙卷风` is "Skill/Skill_龙卷风".
#pragma once

#include "engine/base/Names.h"

struct TypeSkill {
  enum Id : int {
    None = -1,
    激光炮 = 1,
    暴风雪 = 2,
    大海无量 = 3,
    星陨弹 = 4,
    岩球弹 = 5,
    火龙卷 = 6,
    飓风 = 7,
    龙卷风 = 8,
    箭雨 = 9,
    毒弹 = 10,
    陨石天降 = 12,
    电光一闪 = 13,
    雷霆万钧 = 14,
    万剑诀 = 15,
    龙卷风移动 = 22,  // the only one in which the caster walks on
    未命名技能 = 23,
    龙卷风群 = 24,
    火莲阵 = 25,
    圆球弹 = 26,
    千剑诀 = 27,
  };
};
const Names& names(TypeSkill::Id);
TypeSkill::Id anySkill();  // by chance, for tests and virtual players
