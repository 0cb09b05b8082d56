/*
 * Carries an object through the points of one shake at a given speed for each, then sets it back.
 * ShowEffect checks the id and picks the shake, onLateFrame moves the object, and goToNextPoint
 * counts points and rounds until StopEffect ends it. Every point is measured from the place that
 * SetOriginalPos stored, so that must be called while the object is at rest.
 */
#include "game/hero/camera/SmoothShakeEffect.h"

#include "engine/base/Clock.h"
#include "engine/base/Console.h"
#include "engine/scene/Class.h"
#include "game/run/control/Master.h"

const Names& names(SmoothShakeDirect) {
  using enum SmoothShakeDirect;
  static const Names table{{"Center", Center}, {"Left", Left},   {"Right", Right}, {"Up", Up},
                           {"Down", Down},     {"Front", Front}, {"Back", Back}};
  return table;
}

const Record SmoothShakeAttribute::description =
    Record::of<SmoothShakeAttribute>("SmoothShakeAttribute")
        .FIELDS(SmoothShakeAttribute, shakeDirect, shakeSpeed, shakeOffset);

const Record SmoothShakeInfo::description =
    Record::of<SmoothShakeInfo>("SmoothShakeInfo").FIELDS(SmoothShakeInfo, shakeAttributes, loopTimer);

const Class SmoothShakeEffect::description =
    Class::of<SmoothShakeEffect>("SmoothShakeEffect").FIELDS(SmoothShakeEffect, shakeTarget, shakeList);

void SmoothShakeEffect::SetOriginalPos() {
  m_originalPos = shakeTarget->localPosition();
}

void SmoothShakeEffect::ShowEffect(int shakeId) {
  if (!shakeTarget->parent()) return Console::error("未找到震动对象父结点");
  if (shakeId < 1 || shakeId > int(shakeList.size())) return Console::error("震屏shakeId={}不存在", shakeId);
  const SmoothShakeInfo& shake = shakeList[shakeId - 1];
  if (shake.loopTimer < 1) return Console::error("震屏循环次数必须大于0");
  // This comes after the checks, so a wrong id leaves a running shake alone. It sets the object
  // back before the new shake starts, and a shake without points does nothing more than that.
  StopEffect();
  if (shake.shakeAttributes.empty()) return;
  // This points into shakeList, so the list must not change while the shake runs.
  m_shake = &shake;
  m_loops = 0;
  m_index = 0;
  m_point = GetShakePoint(shake.shakeAttributes[0]);
}

void SmoothShakeEffect::StopEffect() {
  if (std::exchange(m_shake, nullptr)) shakeTarget->setLocalPosition(m_originalPos);
}

void SmoothShakeEffect::onLateFrame() {
  if (!m_shake || !Master::IsGameRun()) return;
  float way = m_shake->shakeAttributes[m_index].shakeSpeed * Clock::delta();
  Vec3 place = moveTowards(shakeTarget->localPosition(), m_point, way);
  shakeTarget->setLocalPosition(place);
  // moveTowards stops at the point and does not pass it, so one frame reaches at most one point.
  if (same(place, m_point)) goToNextPoint();
}

void SmoothShakeEffect::goToNextPoint() {
  if (++m_index == m_shake->shakeAttributes.size()) {
    m_index = 0;
    // Three points and a loopTimer of 2 make six moves. The return is needed, because StopEffect
    // clears m_shake, which the line below reads.
    if (++m_loops == m_shake->loopTimer) return StopEffect();
  }
  m_point = GetShakePoint(m_shake->shakeAttributes[m_index]);
}

// Relative to the cameras, which go on following the hero meanwhile.
Vec3 SmoothShakeEffect::GetShakePoint(const SmoothShakeAttribute& attribute) const {
  // The order must be that of SmoothShakeDirect, whose value is the index. Center has no axis, so
  // its point is the original place whatever the offset.
  static constexpr Vec3 kAxes[] = {Vec3(0), -kRight, kRight, kUp, -kUp, kForward, -kForward};
  Vec3 axis = kAxes[std::size_t(attribute.shakeDirect)];
  return m_originalPos + shakeTarget->localRotation() * axis * attribute.shakeOffset;
}
