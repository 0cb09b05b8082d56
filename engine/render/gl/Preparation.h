// Uses the programs of the graphics card once before anything needs them. Building one takes long, up to a fifth of a
// second where the processor draws, and every way of using it counts anew.
#pragma once

#include "engine/render/gl/Painter.h"

class Preparation {
 public:
  // Where bodies are seen: what lies in the shade and behind the air needs programs of its own.
  struct Place {
    bool hasShadows = false;
    int air = -1;  // the mode of the fog, or -1
    auto operator<=>(const Place&) const = default;
  };
  // Builds some, for a few milliseconds. True when all are ready.
  bool step(Painter& painter, const Place& place);

 private:
  std::size_t m_flats = 0;               // how many kinds of flat pictures are ready
  std::map<Place, std::size_t> m_ready;  // how many are
};
