/*
 * Draws one property as two bars, for its value now and on the next level, both as shares of the
 * same maximum.
 */
#include "ui/gear/panels/SliderProperty.h"

#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"
#include "engine/ui/Text.h"

const Class SliderProperty::description =
    Class::of<SliderProperty>("SliderProperty")
        .FIELDS(SliderProperty, m_name, m_curValue, m_curSlider, m_nextSlider);

void SliderProperty::Init(bool isShow, const std::string& name, float curValue, float nextValue,
                          float maxValue) {
  object().setActive(isShow);
  if (!isShow) return;
  // 30 of 120 fills a quarter. A maximum of 0 means that none is known and gives an empty bar.
  auto share = [maxValue](float value) { return maxValue > 0 ? value / maxValue : 0; };
  m_curSlider->setValue(share(curValue));
  m_nextSlider->setValue(share(nextValue));
  if (m_name) m_name->setText(name + ":");
  if (m_curValue) m_curValue->setText(textOf(name, curValue));
}

std::string SliderProperty::textOf(const std::string& name, float value) {
  // Only names with 速度 in them get the sign back that was cut off for the calculation. Fractions
  // are dropped, so 35.8 reads 35%.
  bool isShare = name.find("速度") != name.npos;
  return toText(int(value)) + (isShare ? "%" : "");
}
