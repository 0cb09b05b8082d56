// Counts hits in a row. The counter vanishes when the last of its effects is over, and that is also the time in which the next
// hit has to come.
#pragma once

#include "ui/hud/pieces/UITextAdd.h"
#include "ui/shell/effects/UITweenEffectBase.h"

class ComBo final : public Component {
 public:
  static const Class description;

  Ref<UITextAdd> m_numberAdd;
  std::vector<int> m_listScore;                    // the hits for each grade, rising
  std::vector<Ref<Object>> m_listObjectNumberMax;  // the praise of each grade
  Ref<Object> m_objectChange;                      // is seen when a new grade is reached

  void init(int comboTimes);
  float getDurationMax();  // seconds; starts the effects anew
  void RefreshCombo(int index);
  void CloseCombo();

 private:
  static constexpr int kClosed = -2, kNone = -1;
  int gradeOf(int hits) const;

  int m_index = kClosed;  // the grade that is shown
  Refs<UITweenEffectBase> m_effects;
};
