// The hero's buttons in a duel: his roll, the special attack of his role, and the skill that the player has chosen for him.
#pragma once

#include <memory>
#include <vector>

#include "engine/base/Callback.h"
#include "engine/math/Math.h"
#include "engine/scene/Object.h"
#include "ui/hud/skills/GameRunSkillButton.h"

class PKGameRunSkillButton final : public GameRunSkillButton {
 public:
  static const Class description;
  void OnClickSkill() override;

 private:
  bool isUsable() const override { return m_skill != nullptr; }
  bool fire() override;
};

class PKGameRunSkillUI final : public Component {
 public:
  static const Class description;

  // Set by the layout.
  std::vector<Ref<Object>> m_listSkillButton;  // all; the first one flies to its place when the player learns
  Ref<PKGameRunSkillButton> pkSkillSelfButton;     // of the role, with the number 1
  Ref<PKGameRunSkillButton> pkSkillSpecialButton;  // the chosen one, with the number 0
  Ref<Object> m_objectButtonGuid;                  // from here it flies
  float m_FdurationGuid = 0.6f;

  static std::shared_ptr<SkillConfig> s_pkSkillSelfButton();
  static std::shared_ptr<SkillConfig> s_pkSkillSpecialButton();

  void init();  // all can be used at once
  void ShowButtonSkill(bool isShowButton);
  void ShowGuid(const Callback<>& callback);
  bool useSkill();  // the first one that can be used
};
