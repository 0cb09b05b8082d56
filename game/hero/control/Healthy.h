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

  // Set by the scene, for one that is opened without the menu.
  int HP = 1, attack = 100, defend = 10;

  int maxHP = 1;
  float critRate = 0, critMultiple = 1;

  void Init();
  void InitAttribute();  // reads his strength again, and leaves his health as it is
  void ResetBlood();
  void Resurrection() { ResetBlood(); }

  int HealthyValue() const;
  void HealthyValue(int value);
  float HPPercent() const { return float(HealthyValue()) / maxHP; }
  void heal(int value);                  // unless he is beaten already
  void AddHealthyValueMul(int percent);  // the same, of the most that he can have

  int TempAttack() const { return m_tmpAttack; }  // what props add, in percent
  void TempAttack(int percent) { m_tmpAttack = percent; }
  int TempDefend() const { return m_tmpDefend; }
  void TempDefend(int percent) { m_tmpDefend = percent; }
  int GetAttack() const;
  int GetDefend() const;

  // By chance a hit is a critical one. Then the picture shakes, if `needShake` says so.
  Hit GetAttackValue(float attack, bool needShake) const;
  Hit GetSkillAttackValue(const SkillConfig& skill, bool needShake) const;
  static Hit hit(float value, float rate, float multiple, bool needShake);  // of anybody

  void onCreated() override { instance = this; }

 private:
  int m_tmpAttack = 0, m_tmpDefend = 0;
};
