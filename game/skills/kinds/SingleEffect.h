// A skill that is one effect.
#pragma once

#include "game/skills/SkillBase.h"

// Shows one effect per cast: initData rearms the flag that UpdateSkill sets, and a subclass
// overrides showEffect to place it.
class SingleEffect : public SkillBase {
 public:
  static const Class description;
  float m_lifeTime1 = 0;

 protected:
  virtual Ref<Object> showEffect() { return showFacing("_1", m_vec3PlayerPointStart, m_isHitFly); }

 private:
  void initData() override { m_isTime0 = false; }
  void UpdateSkill() override;

  bool m_isTime0 = false;
};
