// A place on a track of nodes.
#pragma once

struct TrackIndexAndOffset {
  int curIndex = 0;         // the node that was passed last
  float deltaDistance = 0;  // the way since then
};
