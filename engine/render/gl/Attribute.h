// The inputs of the vertex program, by their numbers.
#pragma once

namespace Attribute {

enum : unsigned {
  kPosition,
  kNormal,
  kUv,
  kCornerColour,  // one of each per corner
  kRows,
  kTint = kRows + 3,
  kColour,
  kValues,
  kTiling,  // per body, as `DrawList::Body` holds them
};
constexpr unsigned kFirstOfBody = kRows, kCount = kTiling + 1;

}  // namespace Attribute
