/*
 * Moves the water's texture by writing an offset made from the clock and the speed alone. It
 * doesn't build on the offset before, so several chunks that call it in one frame don't make the
 * water faster.
 */
#include "leveldata/mesh/TrackMaterialWater.h"

#include <cmath>

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"

const Class TrackMaterialWater::description =
    Class::of<TrackMaterialWater, TrackMaterial>("TrackMaterialWater")
        .FIELDS(TrackMaterialWater, WaterTextureLen, WaterTextureWidth, WaterSpeed);

namespace {

// Rises from 0 to 1, falls back to 0, and so on.
float thereAndBack(double way) {
  // A way of 1.3 gives 0.7, and 2.4 gives 0.4. Without `abs`, a negative speed would give negative
  // places.
  double place = std::fmod(std::abs(way), 2);
  return float(place > 1 ? 2 - place : place);
}

}  // namespace

void TrackMaterialWater::DynamicMaterial() {
  if (!material) return;
  double now = Clock::realTime();
  Vec4 offset{thereAndBack(now * WaterSpeed.x), thereAndBack(now * WaterSpeed.y), 0, 0};
  material->setVector("_WaveOffset", offset);
}
