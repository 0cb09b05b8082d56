// Fires a skill of the hero.
#pragma once

#include <memory>

#include "ui/hud/skills/CoolingButton.h"

struct SkillConfig;

class GameRunSkillButton : public CoolingButton {
 public:
  static const Class description;

  int m_index = 0;  // set by the layout: which of the role's skills, from 0 on

  virtual void init(const std::shared_ptr<SkillConfig>& skill);  // it can be used at once
  void follow(const std::shared_ptr<SkillConfig>& skill);        // it may be another one now
  bool isGet() const;                                            // the player has the skill

  void OnClickSkill() override;
  bool OnIptvSkill() { return isReady() && isUsable() && fire(); }  // for the remote control: it has fired

 protected:
  bool isReady() const { return m_skill && isCool(); }
  bool isUsable() const override { return isGet(); }
  float fullTime() const override;
  float shade() const override { return m_skill ? CoolingButton::shade() : 0; }
  virtual bool fire();

  std::shared_ptr<SkillConfig> m_skill;  // may be none
};
