/*
 * Blends the light, sky and fog of the two places nearest to the main camera along z and writes
 * them to the shared Atmosphere. Enabled places enter a common list, and the first in it does this
 * once a frame for all.
 */
#include "leveldata/scenery/Weather.h"

#include "engine/render/Camera.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

namespace {

std::vector<Weather*> places;  // all that are switched on

}  // namespace

const Class Weather::description = Class::of<Weather>("Weather").FIELDS(
    Weather, lamp, sky, ground, high, low, fog, fogStart, fogEnd, isEverywhere, hasRoof, falling);

void Weather::onEnabled() {
  places.push_back(this);
}

void Weather::onDisabled() {
  // If this was the first, the next in the list takes over the work.
  std::erase(places, this);
}

// The first one does the work for all.
void Weather::onLateFrame() {
  Ref<Camera> camera = Camera::main();
  if (places.front() != this || !camera) return;
  float here = camera->object().position().z;
  const Weather *before = nullptr, *behind = nullptr;
  float nearestBefore = 0, nearestBehind = 0;
  for (const Weather* place : places) {
    if (place->isEverywhere) continue;
    // Negative or 0 is before the camera, positive is ahead of it. The weather of the whole level
    // has no place of its own and is left out.
    float away = place->object().position().z - here;
    if (away <= 0 && (!before || away > nearestBefore)) before = place, nearestBefore = away;
    if (away > 0 && (!behind || away < nearestBehind)) behind = place, nearestBehind = away;
  }
  // With places on one side alone, the nearest serves for both; with none at all, this one does.
  if (!before) before = behind ? behind : this;
  if (!behind) behind = before;
  for (const Weather* place : places)
    if (place->falling) place->falling->setActive(!before->hasRoof);
  float way = nearestBehind - nearestBefore;
  // With places at z 100 and 140 and the camera at 110, the distances are -10 and 30 and the share
  // is 10 / 40 = 0.25. A single place takes share 0, which avoids dividing by a length of 0.
  show(before->seen(), behind->seen(), before == behind ? 0 : -nearestBefore / way);
}

const Weather& Weather::seen() const {
  auto level = std::ranges::find(places, true, &Weather::isEverywhere);
  return hasRoof || level == places.end() ? *this : **level;
}

void Weather::show(const Weather& a, const Weather& b, float share) {
  Atmosphere::light.lamp = blend(a.lamp, b.lamp, share);
  Atmosphere::light.sky = blend(a.sky, b.sky, share);
  Atmosphere::light.ground = blend(a.ground, b.ground, share);
  Atmosphere::sky = {blend(a.high, b.high, share), blend(a.low, b.low, share)};
  if (!Atmosphere::fog.isOn) return;
  Atmosphere::fog.mode = FogMode::Linear;
  Atmosphere::fog.colour = blend(a.fog, b.fog, share);
  Atmosphere::fog.start = std::lerp(a.fogStart, b.fogStart, share);
  Atmosphere::fog.end = std::lerp(a.fogEnd, b.fogEnd, share);
}
