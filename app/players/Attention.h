// Whether somebody notices a thing: at once, or not at all until it is over.
#pragma once

#include <utility>

#include "engine/base/Random.h"

class Attention {
 public:
  // `share` of all such things are noticed.
  bool notices(bool isThere, float share) {
    if (std::exchange(m_isThere, isThere) != isThere)
      m_isNoticed = isThere && Random::range(0.0f, 1.0f) < share;
    return m_isNoticed;
  }

 private:
  bool m_isThere = false, m_isNoticed = false;
};
