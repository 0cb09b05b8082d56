// The objects of a scheme: its enemy fields and containers, and one object for each camera, trigger and trap.
#pragma once

class ObstacleGroupBase;
struct ObstacleGroupData;

namespace SchemeObjects {

// The containers come from the scheme's `obstacleContainerList`.
void create(ObstacleGroupBase& scheme, const ObstacleGroupData& data, bool isPlaying = true);
ObstacleGroupData read(const ObstacleGroupBase& scheme);  // as they stand now
void destroy(ObstacleGroupBase& scheme);

// --- for a designer, who moves, adds and removes them
void find(ObstacleGroupBase& scheme);      // all that stand below the scheme
void remember(ObstacleGroupBase& scheme);  // what `write` answers as long as he changes nothing
void write(const ObstacleGroupBase& scheme, ObstacleGroupData& data);

}  // namespace SchemeObjects
