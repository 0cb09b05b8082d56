// Lines about made-up winners that pass over other panels, as long as there is a network.
//
//   UIBroadCast::Show(-1);               // the lines for the map of activities
//   UIBroadCast::instance->setToTop();   // over a panel that was opened later
#pragma once

#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "engine/ui/Text.h"
#include "ui/events/wheel/BigWheelConfig.h"

class UIBroadCast final : public Component {
 public:
  static const Class description;
  static inline Singleton<UIBroadCast> instance;
  static constexpr const char* c_name = "UIBroadCast";

  static void Show(int id);  // the version of the lines
  static void Hide();

  void init(int id);
  void RefreshBroadCast();
  void HideBradCast();
  void setToTop();

  // Set by the layout.
  Ref<Text> m_textTips;
  Ref<Object> m_animatorTips;
  float m_FMinTime = 4, m_FMaxTime = 10;  // seconds between two lines

  void onCreated() override { instance = this; }

 private:
  Routine RefreshBroadCast1();

  std::vector<BigWheelBroadCastConfig> m_listBroadConfig;
  int typeID = 0;
  RoutineSlot m_showing;
};
