/*
 * Places its object beside a point and builds the sequence of motions with which a number jumps.
 * The sequence takes its start from where the number stands when it is built, so callers set that
 * position first.
 */
#include "ui/hud/pieces/JumpingNumber.h"

#include "engine/scene/Class.h"

const Class JumpingNumber::description =
    Class::of<JumpingNumber>("JumpingNumber")
        .FIELDS(JumpingNumber, m_scale1, m_scaleTime1, m_scale2, m_scaleTime2, m_scale3, m_scaleTime3,
                m_oneUpDis, m_onerUpTime, m_twoUpDis, m_twoUpTime, m_threeUpDis, m_threerUpTime, m_shiftX,
                m_shiftXleft, m_shiftXright, m_stepY);

namespace {

constexpr float kAbove = 1.5f;       // the place
constexpr float kApart = 0.618034f;  // steps of this share spread numbers evenly, however many there are

int shown = 0;

}  // namespace

void JumpingNumber::placeBeside(Vec3 place, int side) {
  // The count is shared by all instances, so numbers that follow each other land apart: the first
  // three get the shares 0.618, 0.236 and 0.854.
  float share = std::fmod(float(++shown % 1000) * kApart, 1.0f);
  float x = m_shiftX * float(side) + std::lerp(m_shiftXleft, m_shiftXright, share);
  object().setPosition({place.x + x, place.y + kAbove + m_stepY * float(shown % 3), 0});
}

MotionSequence JumpingNumber::jump(Object& number) const {
  Vec3 start = number.localPosition();
  auto rise = [&](float height, float seconds) {
    // Heights are measured from the start, hence the sums below: the defaults lead to 50, then 20,
    // then 100.
    return Motion::move(number, start + Vec3(0, height, 0), seconds);
  };
  auto grow = [&](float size, float seconds) { return Motion::scale(number, Vec3(size), seconds); };
  return MotionSequence()
      .then(grow(m_scale1, m_scaleTime1))
      .then(rise(m_oneUpDis, m_onerUpTime))
      .with(grow(m_scale2, m_scaleTime2))
      .then(rise(m_oneUpDis + m_twoUpDis, m_twoUpTime))
      .then(rise(m_oneUpDis + m_twoUpDis + m_threeUpDis, m_threerUpTime))
      .then(grow(m_scale3, m_scaleTime3));
}
