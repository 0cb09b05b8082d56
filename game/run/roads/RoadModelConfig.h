// Builds a road object from its segment:
//
//   Road_1_1       with `Ground` and `Obstacles`
//     model        one child for each chunk: model1, model2, ...
//     start, end
//     障碍方案1 ... its enemies and obstacles, one child for each scheme
//     装饰方案1 ... its scenery
//
// A scheme is off until the road is shown with it.
#pragma once

#include <memory>

#include "engine/scene/Object.h"

class Segment;

namespace RoadModelConfig {

// False when a chunk of the segment is broken. What has been built until then is no road.
bool CreateChunkFromSegmentGenerator(const std::shared_ptr<Segment>& segment, Object& root, Object& parent);
void CreateObstacles(const Segment& segment, Object& root);

}  // namespace RoadModelConfig
