// The health bar above somebody's head. It follows the health smoothly and hides itself after a while.
#pragma once

#include "engine/render/Renderer.h"

class HPBarCtrl final : public Component {
 public:
  static const Class description;

  Ref<Renderer> rendererHP;
  float hideTime = 1;  // seconds after a change; 0 or less: it never hides

  void SetInitValue(int curHp, int maxHp);
  void SetValue(int curHp, int maxHp);

  void onFrame() override;

 private:
  float m_value = 0, m_target = 0;  // shares of the full health
  float m_showTime = 0;
};
