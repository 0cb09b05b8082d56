// Shows how a number has changed: the old one, and by how much.
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class TweenAnimation;
class UINumber;

class CompanionUpDown final : public Component {
 public:
  static const Class description;

  void init(int numberBase, int numberAdd);

  // Set by the layout.
  Ref<TweenAnimation> m_animator;
  Ref<UINumber> m_numberBase, m_numberAdd;
  Ref<Object> m_objectLeft;  // stands left of the old number, as far away as the offset says
  Vec3 m_vec3Offset{0};
};
