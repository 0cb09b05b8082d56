// Opens a mask, and closes it again, by growing along one axis.
//
//   <mask size="400 300"><UIMaskHide m_type="0" m_final="400" m_duration="0.3" m_auto="true"/>…</mask>
#pragma once

#include "engine/animation/Motion.h"
#include "engine/scene/Component.h"

class UIMaskHide final : public Component {
 public:
  static const Class description;

  Motion init(bool isForward);
  void initStart();
  void initFinal();

  // Set by the layout. Sizes are at least 1.
  int m_type = 0;  // 0: its width changes, 1: its height
  float m_delay = 0, m_duration = 0.3f, m_start = 1, m_final = 1;
  bool m_auto = false;  // it opens whenever it is shown

  void onCreated() override;
  void onEnabled() override;
  void onDisabled() override;

 private:
  void setLength(float length);

  Motion m_tween;
};
