// A value that changes over time. It is given at a few moments, the keys, and is smooth between them.
//
//   <height after="Loop"><keys>
//     <Key time="0" value="0" out="2"/> <Key time="1" value="1" in="0"/>
//   </keys></height>
#pragma once

#include "engine/base/Record.h"

struct Curve {
  enum class Beyond { Constant, Loop, PingPong };  // the values before the first and after the last key

  struct Key {
    float time = 0, value = 0;
    float in = 0, out = 0;  // the slopes to the left and to the right of the key
    static const Record description;
  };

  std::vector<Key> keys;  // ordered by time
  Beyond before = Beyond::Constant, after = Beyond::Constant;

  float at(double time) const;  // 0 without keys; a float could not tell the frames of a second day
  float end() const;            // the time of the last key

  static const Record description;
};

const Names& names(Curve::Beyond);
