/*
 * Turns a value into marks that lie over a row of slots. Each init places all slots, then as many
 * marks as the value's share of the range is worth, and emits onValueChange last, when value()
 * already gives the new number.
 */
#include "ui/shell/widgets/UIProgress.h"

#include "engine/scene/Class.h"
#include "ui/shell/widgets/Cells.h"

const Class UIProgress::description =
    Class::of<UIProgress>("UIProgress")
        .FIELDS(UIProgress, minValue, maxValue, m_listImageForeground, m_listImageBackground, m_IImageCount,
                m_vec3Interval, m_testInt, onValueChange)
        .operation("test", &UIProgress::test);

void UIProgress::init(int value) {
  // place() moves these first images, so their layout positions are taken once, before that.
  // Otherwise the row would wander with each call.
  if (std::exchange(m_isFirstTime, false)) {
    m_vec3StartForeground = m_listImageForeground.at(0)->object().localPosition();
    m_vec3StartBackground = m_listImageBackground.at(0)->object().localPosition();
  }
  m_IValue = value;
  place(m_listImageBackground, m_IImageCount, m_vec3StartBackground);
  place(m_listImageForeground, marks(), m_vec3StartForeground);
  for (const Ref<Image>& mark : m_listImageForeground) mark->object().makeLastSibling();
  onValueChange.emit();
}

void UIProgress::place(std::vector<Ref<Image>>& images, int count, Vec3 middle) {
  showCells(images, count);
  // Counts the slots even for the marks, so that mark i lies on slot i. Five slots 40 apart begin
  // 80 before the middle.
  Vec3 first = middle - m_vec3Interval * (float(m_IImageCount - 1) / 2);
  for (int i = 0; i < count; ++i) images[i]->object().setLocalPosition(first + m_vec3Interval * float(i));
}

int UIProgress::marks() const {
  if (maxValue <= minValue) return 0;
  double share = double(m_IValue - minValue) / (maxValue - minValue);
  // Rounds down: 50 of 100 with five slots is 2.5, so two marks. The tiny addition keeps a
  // rounding error from costing a mark.
  return std::max(0, int(std::floor(share * m_IImageCount + 1e-9)));
}
