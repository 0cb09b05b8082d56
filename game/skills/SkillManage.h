// The skill that the hero performs. There are no skills yet.
#pragma once

#include <memory>

#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

struct SkillConfig;

class SkillManage final : public Component {
 public:
  static const Class description;
  static inline Singleton<SkillManage> instance;

  static bool isSkill() { return false; }
  static bool isSkillLockMove() { return false; }
  static bool isType(int /*type*/) { return false; }

  bool UseSkill(int /*type*/, bool /*isPet*/, const std::shared_ptr<SkillConfig>& /*skill*/) { return false; }
  void ClearSkill() {}

  void onCreated() override { instance = this; }
};
