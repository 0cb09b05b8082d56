#include "engine/animation/Stride.h"

namespace {

constexpr float kNoWay = 1e-4f;    // rounding of places far from the origin
constexpr float kStanding = 0.1f;  // seconds: fixed steps may leave out a frame or two
constexpr float kFastest = 4;      // times the clip's own pace; who comes farther was put there

}  // namespace

void Stride::follow(const Object& figure, float seconds) {
  m_way = m_isFollowing ? -figure.toLocal(m_place).z : 0;
  m_standing = !m_isFollowing ? kStanding : std::abs(m_way) < kNoWay ? m_standing + seconds : 0;
  m_place = figure.position();
  m_isFollowing = true;
}

float Stride::advance(const AnimationClip& clip, float seconds, float legLength) const {
  if (seconds == 0 || clip.stride <= 0 || m_standing >= kStanding) return seconds;
  float advance = m_way / (clip.stride * legLength) * clip.length;
  return std::abs(advance) > kFastest * std::abs(seconds) ? seconds : advance;
}
