/*
 * Moves a place along a chain of nodes, kept as the index of a stretch and an offset into it.
 * `RefreshGroundNode` stores the direction and length of the current stretch in the track, and the
 * walking methods rely on these, so it must run after each change of the index.
 */
#include "game/hero/action/MovementBehaviour.h"

#include "engine/scene/Class.h"
#include "game/enemies/fields/EnemyTrackInfo.h"

const Class MovementBehaviour::description = Class::of<MovementBehaviour>("MovementBehaviour");

namespace {

Vec3 stretch(const EnemyTrackInfo& track, int from) {
  const auto& nodes = track.curGroundNodes;
  return nodes.at(from + 1)->position() - nodes.at(from)->position();
}

}  // namespace

// Needs a node after `curIndex`, so the index may go up to the number of nodes less 2.
void MovementBehaviour::RefreshGroundNode(EnemyTrackInfo& track) {
  int index = track.trackPoint.curIndex;
  Vec3 way = stretch(track, index);
  track.start = track.curGroundNodes[index]->position();
  track.moveDir = normalized(way);
  track.wayPointDis = length(way);
}

bool MovementBehaviour::isLast(const EnemyTrackInfo& track) {
  return track.trackPoint.curIndex >= std::ssize(track.curGroundNodes) - 2;
}

Vec3 MovementBehaviour::MoveForward(EnemyTrackInfo& track, float distance) {
  auto& [index, offset] = track.trackPoint;
  Vec3 way{0};
  // With 1 left of this stretch, a distance of 3 uses up that 1, enters the next stretch at offset
  // 0 and goes on with 2.
  for (float rest = track.wayPointDis - offset; distance >= rest; rest = track.wayPointDis) {
    way += track.moveDir * rest;
    if (isLast(track)) {
      offset = track.wayPointDis;
      return way;
    }
    distance -= rest;
    offset = 0;
    ++index;
    RefreshGroundNode(track);
  }
  offset += distance;
  return way + track.moveDir * distance;
}

Vec3 MovementBehaviour::MoveBack(EnemyTrackInfo& track, float distance) {
  auto& [index, offset] = track.trackPoint;
  Vec3 way{0};
  while (distance > offset) {
    way += track.moveDir * offset;
    if (index < 1) {
      offset = 0;
      return way;
    }
    distance -= offset;
    --index;
    RefreshGroundNode(track);
    // He enters the earlier stretch at its far end; the length is right only after the refresh.
    offset = track.wayPointDis;
  }
  offset -= distance;
  return way + track.moveDir * distance;
}

Vec3 MovementBehaviour::GetNextDirection(const EnemyTrackInfo& track) {
  return isLast(track) ? track.moveDir : normalized(stretch(track, track.trackPoint.curIndex + 1));
}

Vec3 MovementBehaviour::GetDirectionLerp(const EnemyTrackInfo& track) {
  // A quarter of the way along, he has turned a quarter towards the next stretch. On the last one
  // both directions are equal, so he stops turning.
  return blend(track.moveDir, GetNextDirection(track), track.trackPoint.deltaDistance / track.wayPointDis);
}
