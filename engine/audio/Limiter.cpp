#include "engine/audio/Limiter.h"

#include "engine/audio/Sound.h"

namespace {

constexpr float kCeiling = 0.95f;  // the loudest sample that may come out; 1 is full scale
constexpr float kRelease = 0.25f;  // seconds until the volume has mostly come back after a loud moment

}  // namespace

void Limiter::limit(std::span<float> samples) {
  static const float kFall = std::exp(-1 / (kRelease * Sound::kRate));
  for (float& sample : samples) {
    m_peak = std::max(std::abs(sample), m_peak * kFall);
    if (m_peak > kCeiling) sample *= kCeiling / m_peak;
  }
}
