// A fighter of a duel as the caster of his skills: they hurt the other one.
#pragma once

#include "game/skills/RunCaster.h"

class Fighter;

class DuelCaster final : public RunCaster {
 public:
  static const Class description;

  float hurtValue = 0;  // of his present skill

  Object& body() const override;
  void turn(bool toLeft) override;
  void gatherStrength() override;
  void perform(const SkillBase& skill) override;
  void performPart(int index) override;

  bool isInDuel() const override { return true; }
  void setCameraEnabled(bool isEnabled) override;
  int flashLayers(bool showsCaster) const override;

  void onBegin(SkillBase& skill) override;
  void onEnd(SkillBase& skill) override;
  Ref<Component> opponentAt(const Object& touched) const override;
  void hurt(Component& opponent, const Ref<SkillBase>& skill, Object& piece, bool isLastAttack) override;
  void hurtAround(const Ref<SkillBase>& skill, Object& piece, Vec3 point, float distance,
                  bool isLastAttack) override;

  void onCreated() override;

 private:
  Ref<Fighter> m_fighter;
  float m_start = 0;  // where he stood, along the road
};
