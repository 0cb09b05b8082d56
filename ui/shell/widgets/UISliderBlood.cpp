/*
 * Keeps a health value within its bounds and shows its share as the x scale of a bar. init and
 * Refresh set the bar at once; hurtBlood lowers the value at once and lets the bar slide after it.
 */
#include "ui/shell/widgets/UISliderBlood.h"

#include "engine/base/Format.h"
#include "engine/scene/Class.h"

const Class UISliderBlood::description =
    Class::of<UISliderBlood>("UISliderBlood")
        .FIELDS(UISliderBlood, m_textLevel, m_stringFLevel, m_transformScale, m_time)
        .OPERATIONS(UISliderBlood, test0, test1);

void UISliderBlood::init(int level, int value, int maxValue, int minValue) {
  m_ILevel = level;
  m_IValue = float(value);
  m_maxValue = maxValue;
  m_minValue = minValue;
  // A slide from a former hit would otherwise overwrite the new bar.
  m_moving.stop();
  Refresh();
}

void UISliderBlood::Refresh() {
  m_textLevel->setText(fillIn(m_stringFLevel, m_ILevel));
  show(share());
}

bool UISliderBlood::hurtBlood(int hurt) {
  if (m_IValue <= float(m_minValue)) return false;
  m_IValue = std::max(m_IValue - float(hurt), float(m_minValue));
  m_moving.stop();
  // Starts at the scale now on display, so a second hit during a slide causes no jump. A hit of 50
  // on a full 100 slides from 1 to 0.5.
  m_moving = Motion::value(
      *this, m_transformScale->localScale().x, share(), m_time, [this](float now) { show(now); });
  return m_IValue > float(m_minValue);
}

float UISliderBlood::share() const {
  return m_maxValue > m_minValue ? (m_IValue - float(m_minValue)) / float(m_maxValue - m_minValue) : 0;
}

void UISliderBlood::show(float share) {
  m_transformScale->setLocalScale({share, 1, 1});
}
