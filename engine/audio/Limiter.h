// Keeps a mix of many sounds from going over full scale: it turns everything down at once when they get too loud
// together, and up again over a moment.
#pragma once

#include <span>

class Limiter {
 public:
  void limit(std::span<float> samples);

 private:
  float m_peak = 0;  // how loud it was lately
};
