/*
 * Animates the width or height of a mask between m_start and m_final. Each run first stops the one
 * before and jumps to its own starting length, so an old motion cannot go on writing the size.
 */
#include "ui/menu/UIMaskHide.h"

#include "engine/scene/Class.h"
#include "engine/ui/Rectangle.h"

const Class UIMaskHide::description =
    Class::of<UIMaskHide>("UIMaskHide")
        .FIELDS(UIMaskHide, m_type, m_delay, m_duration, m_start, m_final, m_auto);

void UIMaskHide::onCreated() {
  m_start = std::max(m_start, 1.f);
  m_final = std::max(m_final, 1.f);
}

void UIMaskHide::onEnabled() {
  if (m_auto) init(true);
}

void UIMaskHide::onDisabled() {
  // Back to the starting length, so the next showing does not begin with an open mask.
  if (m_auto) initStart();
}

void UIMaskHide::initStart() {
  m_tween.stop();
  setLength(m_start);
}

void UIMaskHide::initFinal() {
  m_tween.stop();
  setLength(m_final);
}

Motion UIMaskHide::init(bool isForward) {
  isForward ? initStart() : initFinal();
  m_tween = Motion::value(*this, isForward ? m_start : m_final, isForward ? m_final : m_start, m_duration,
                          [this](float length) { setLength(length); });
  // Only opening waits; until then the mask stands at m_start.
  if (isForward) m_tween.delay(m_delay);
  return m_tween;
}

void UIMaskHide::setLength(float length) {
  Rectangle& mask = *object().get<Rectangle>();
  m_type == 0 ? mask.setWidth(length) : mask.setHeight(length);
}
