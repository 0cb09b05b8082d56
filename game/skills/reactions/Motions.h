// What the reactions have in common: an enemy is drawn near, turns in the air, and falls.
#pragma once

#include <string>

#include "game/skills/ISkill.h"
#include "game/skills/SkillManage.h"

namespace Motions {

// The record of its reaction.
template <class Data>
const Data& dataOf(const ISkill& enemy) {
  return dynamic_cast<const Data&>(*SkillManage::instance->getEnemyData(enemy.IType()));
}

// What a speed makes of this frame. Then it has grown.
float advance(float& speed, float add);

bool approach(ISkill& enemy);  // true when it is near enough
void circle(ISkill& enemy);    // and rises
void spin(ISkill& enemy, Vec3 centre);

// These answer true when it has landed.
bool fall(ISkill& enemy);
bool fallAside(ISkill& enemy);
bool land(ISkill& enemy, float depth, Vec3 aside = Vec3(0));  // if there is ground so far below
void stand(ISkill& enemy);                                    // upright, where it stood across the road

void play(ISkill& enemy, const std::string& clip, float speed);
void suffer(ISkill& enemy, const std::string& clip, float speed = 0);  // again whenever the clip has ended

}  // namespace Motions
