// Keeps many sounds together from being louder than the speaker can play. When their sum gets too loud it turns all of
// them down at once, and then slowly up again.
#pragma once

#include <span>

class Limiter {
 public:
  void limit(std::span<float> samples);

 private:
  float m_peak = 0;  // the loudest sample of late; an old one counts less and less
};
