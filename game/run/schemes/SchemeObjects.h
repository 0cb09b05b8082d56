// The objects of a scheme: its enemy fields and containers, and one object for each camera, trigger and trap.
#pragma once

class ObstacleGroupBase;
struct ObstacleGroupData;

namespace SchemeObjects {

// The containers come from the scheme's `obstacleContainerList`.
void create(ObstacleGroupBase& scheme, const ObstacleGroupData& data);
ObstacleGroupData read(const ObstacleGroupBase& scheme);  // as they stand now
void destroy(ObstacleGroupBase& scheme);

}  // namespace SchemeObjects
