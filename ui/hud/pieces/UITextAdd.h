// A number that counts up, or down, to its new value.
#pragma once

#include "engine/animation/TweenAnimation.h"
#include "engine/base/Routine.h"
#include "engine/ui/Text.h"
#include "ui/shell/widgets/UINumber.h"

class UITextAdd final : public Component {
 public:
  static const Class description;

  Ref<Text> m_text;  // one of the two shows it
  Ref<UINumber> m_textNumber;
  float m_duration = 1;       // seconds for one count
  bool m_isFromZero = false;  // otherwise it goes on from what it shows

  void init(int number);
  void OnComplete();  // the motion of its object has ended

  void onEnabled() override { m_numberTemp = 0; }

 private:
  Routine count();
  void Refresh();

  int m_number = 0, m_numberTemp = 0;
  RoutineSlot m_counting;
};
