// The hero's health, attack and defence in this run. His present health is a cell of the blackboard.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

struct SkillConfig;

class Healthy final : public Component {
 public:
  static const Class description;
  static inline Singleton<Healthy> instance;

  struct Hit {
    float value = 0;
    bool isCrit = false;
  };

  int HealthyValue() const { return 0; }
  void HealthyValue(int /*value*/) {}
  int maxHP = 1;
  float HPPercent() const { return 1; }
  void AddHealthyValueMul(int /*percent*/) {}  // of the most that he can have

  int attack = 100, defend = 10;
  int TempAttack() const { return 0; }  // what props add, in percent
  void TempAttack(int /*percent*/) {}
  int TempDefend() const { return 0; }
  void TempDefend(int /*percent*/) {}

  int GetAttack() const { return attack; }
  int GetDefend() const { return defend; }
  Hit GetAttackValue(float attack, bool /*needShake*/) const { return {attack, false}; }
  Hit GetSkillAttackValue(const SkillConfig& /*skill*/, bool /*needShake*/) const { return {}; }

  void onCreated() override { instance = this; }
};
