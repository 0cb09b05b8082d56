// A skill in the list of the panel of skills: its level, and a mark when it is worth a look. `PageButton` beside it does the rest.
#pragma once

#include "engine/scene/Object.h"

class Text;
struct SkillConfig;

class SkillButton final : public Component {
 public:
  static const Class description;

  Ref<Text> m_skillLv;
  Ref<Object> m_arrowObj, m_redPointObj;  // can become stronger; can be bought

  void init(const SkillConfig& skill, bool hasArrow, bool hasRedPoint);
};
