// Small tools for skills, and for enemies that a skill has hit.
#pragma once

#include <vector>

#include "engine/scene/Object.h"

class ISkill;

namespace SkillHelper {

constexpr float s_minFloat = 1e-10f;  // the least by which anything is divided

// A fighter that faces left is mirrored.
bool isLeft(const Object& fighter);
void setLeft(Object& fighter, bool isLeft);
void LookAtVector3(Object& fighter, Vec3 point);
bool isLeftByVec3(const Object& fighter, Vec3 point);

// The reaction of an enemy: it begins, and goes on in every frame. So far it is a single loss of health for each skill.
void setSkillType(ISkill& enemy, int type);
void updateSkill(ISkill& enemy);

std::vector<int> RandomRange(int min, int max);  // all numbers from `min` to below `max`, in any order
float RandomRange();                             // 0.9 to 1.1
float RandomRangeMax();                          // 0.75 to 1.25

}  // namespace SkillHelper
