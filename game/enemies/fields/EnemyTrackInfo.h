// Where somebody is on a track: a line through nodes.
#pragma once

#include "engine/scene/Object.h"
#include "game/run/roads/TrackIndexAndOffset.h"

struct EnemyTrackInfo {
  TrackIndexAndOffset trackPoint;
  std::vector<Ref<Object>> curGroundNodes;

  // Of the stretch from the present node to the next. Whoever walks along the track keeps them right.
  Vec3 start{0}, moveDir{0};
  float wayPointDis = 0;

  Vec3 position() const { return start + moveDir * trackPoint.deltaDistance; }
};
