// A bar behind another one, which shows for a moment what the last blow has taken.
//
//   <bar name="Trace"><GaugeTrace of="Health"/></bar>
#pragma once

#include "engine/ui/Slider.h"

class GaugeTrace final : public Component {
 public:
  static const Class description;

  Ref<Slider> of;
  float wait = 0.35f;  // seconds after the last blow
  float speed = 0.7f;  // bars a second

  void onFrame() override;

 private:
  float m_last = 0, m_shown = 0;  // shares of the bar
  float m_untilFall = 0;          // seconds
};
