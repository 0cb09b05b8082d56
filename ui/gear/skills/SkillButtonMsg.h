// The icon of a skill on the main menu: dark and marked as long as the role lacks it.
#pragma once

#include "engine/ui/Image.h"

struct RoleAttr;
struct SkillConfig;

class SkillButtonMsg final : public Component {
 public:
  static const Class description;

  Ref<Image> m_icon;
  Ref<Object> m_redPoint, m_add;

  void InitSkillInfor(const RoleAttr& role, const SkillConfig& skill);
};
