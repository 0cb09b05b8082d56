#include "ui/hud/pieces/JumpingNumber.h"

#include "engine/scene/Class.h"

const Class JumpingNumber::description =
    Class::of<JumpingNumber>("JumpingNumber")
        .field("m_scale1", &JumpingNumber::m_scale1)
        .field("m_scaleTime1", &JumpingNumber::m_scaleTime1)
        .field("m_scale2", &JumpingNumber::m_scale2)
        .field("m_scaleTime2", &JumpingNumber::m_scaleTime2)
        .field("m_scale3", &JumpingNumber::m_scale3)
        .field("m_scaleTime3", &JumpingNumber::m_scaleTime3)
        .field("m_oneUpDis", &JumpingNumber::m_oneUpDis)
        .field("m_onerUpTime", &JumpingNumber::m_onerUpTime)
        .field("m_twoUpDis", &JumpingNumber::m_twoUpDis)
        .field("m_twoUpTime", &JumpingNumber::m_twoUpTime)
        .field("m_threeUpDis", &JumpingNumber::m_threeUpDis)
        .field("m_threerUpTime", &JumpingNumber::m_threerUpTime)
        .field("m_shiftX", &JumpingNumber::m_shiftX)
        .field("m_shiftXleft", &JumpingNumber::m_shiftXleft)
        .field("m_shiftXright", &JumpingNumber::m_shiftXright)
        .field("m_stepY", &JumpingNumber::m_stepY);

namespace {

constexpr float kAbove = 1.5f;       // the place
constexpr float kApart = 0.618034f;  // steps of this share spread numbers evenly, however many there are

int shown = 0;

}  // namespace

void JumpingNumber::placeBeside(Vec3 place, int side) {
  float share = std::fmod(float(++shown % 1000) * kApart, 1.0f);
  float x = m_shiftX * float(side) + std::lerp(m_shiftXleft, m_shiftXright, share);
  object().setPosition({place.x + x, place.y + kAbove + m_stepY * float(shown % 3), 0});
}

MotionSequence JumpingNumber::jump(Object& number) const {
  Vec3 start = number.localPosition();
  auto rise = [&](float height, float seconds) {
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
