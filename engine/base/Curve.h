// A value over time, given at a few moments and smooth between them.
//
//   <height after="Loop"><keys>
//     <Key time="0" value="0" out="2"/> <Key time="1" value="1" in="0"/>
//   </keys></height>
#pragma once

#include "engine/base/Record.h"

struct Curve {
  enum class Beyond { Constant, Loop, PingPong };  // what it does before its first and after its last key

  struct Key {
    float time = 0, value = 0;
    float in = 0, out = 0;  // slopes on the left and on the right
    static const Record description;
  };

  std::vector<Key> keys;  // in the order of their times
  Beyond before = Beyond::Constant, after = Beyond::Constant;

  float at(float time) const;  // 0 without keys
  float end() const;           // time of the last key

  static const Record description;
};

const Names& names(Curve::Beyond);
