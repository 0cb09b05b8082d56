// Small tools for skills, and for enemies that a skill has hit.
#pragma once

#include <vector>

#include "engine/base/Callback.h"
#include "engine/math/Math.h"
#include "engine/scene/Object.h"

class ISkill;

namespace SkillHelper {

constexpr float s_minFloat = 1e-10f;  // the least by which anything is divided

// A fighter that faces left is mirrored.
bool isLeft(const Object& fighter);
void setLeft(Object& fighter, bool isLeft);
void LookAtVector3(Object& fighter, Vec3 point);
bool isLeftByVec3(const Object& fighter, Vec3 point);
void turnAround(Object& object, Vec3 centre, Vec3 axis, float degrees);  // its place, and itself

// All that skills show comes from a pool and goes back to it. Whoever gives something back can wait for its end.
Ref<Object> InstanceObject(std::string_view path);  // none when there is no such template
void DestroyObjectDelay(const Ref<Object>& object, float delay, const Callback<>& callback = {});

// The reaction of an enemy: it begins, and goes on in every frame.
void setSkillType(ISkill& enemy, int type);
void updateSkill(ISkill& enemy);

int getLayerSkillHideLayer(bool isLayerPlayerPet);  // the layers that a flash shows
RecycledList<int> RandomRange(int min, int max);    // all numbers from `min` to below `max`, in any order
float RandomRange();                                // 0.9 to 1.1
float RandomRangeMax();                             // 0.75 to 1.25

}  // namespace SkillHelper
