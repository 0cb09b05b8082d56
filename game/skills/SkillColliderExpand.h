// Another volume of a piece that hits, somewhere else in the same template.
#pragma once

#include "game/skills/SkillCollider.h"

class SkillColliderExpand final : public Component {
 public:
  static const Class description;
  Ref<SkillCollider> m_collider;
  void onContactEnter(Collider& other) override { m_collider->touch(other); }
};
