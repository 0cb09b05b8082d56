// What a clip does at its end. The numbers and names are stored in level data.
#pragma once

#include "engine/base/Names.h"

enum class WrapMode {
  Default = 0,  // the mode that the clip was given in its file
  Once = 1,     // stops
  Loop = 2,
  PingPong = 4,
  ClampForever = 8,  // holds its last pose and goes on playing
};
const Names& names(WrapMode);
