// One of two buttons that stand side by side. While the other one is hidden, it takes the place in the middle.
//
//   <buy name="m_buttonUpgrade" ...><MiddleWhenAlone other="../m_buttonQuickUpgrade"/></buy>
#pragma once

#include "engine/scene/Object.h"

class MiddleWhenAlone final : public Component {
 public:
  static const Class description;

  Ref<Object> other;
  Ref<Object> instead;  // may stand in the place of the other one

  void onLateFrame() override;  // after all that hides buttons

 private:
  Vec3 m_way{0};  // that it has gone to the middle
};
