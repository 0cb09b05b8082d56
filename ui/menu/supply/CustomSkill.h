// A skill of the role on the energy supply. A press chooses it there.
#pragma once

#include "engine/ui/Image.h"

struct SkillConfig;

class CustomSkill final : public Component {
 public:
  static const Class description;

  // Set by the layout.
  int m_showIndex = 0;  // its place among the role's skills
  Ref<Image> m_skillIcon;
  Ref<Object> m_skillCDIcon, m_skillSelectIcon;  // while the player lacks it; around the one that is chosen

  void show(const SkillConfig& skill, bool isChosen);
  void OnClickBtn();
};
