#include "engine/animation/Stride.h"

namespace {

constexpr float kNoWay = 1e-4f;    // shorter ways are rounding errors, far from the origin
constexpr float kStanding = 0.1f;  // seconds; whoever moves in fixed steps stands still in some frames
constexpr float kFastest = 4;  // times the usual pace; a longer way was a jump to another place, not a walk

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
