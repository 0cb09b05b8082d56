/*
 * Sets the owner's local height in each frame from a curve, read at the present time plus the
 * owner's world x and z.
 */
#include "game/obstacles/movers/WaveObstacleAttribute.h"

#include "engine/scene/Standstill.h"

const Record WaveObstacleAttribute::description =
    Record::of<WaveObstacleAttribute>("WaveObstacleAttribute")
        .field("WaterClip", &WaveObstacleAttribute::WaterClip);

void WaveObstacleAttribute::Reset() {
  ObstacleMover::Reset();
  // Update adds the wave to this fixed height; adding it to the current one would pile up. The
  // owner must therefore be in place before Reset.
  if (Self) m_height = Self->localPosition().y;
}

void WaveObstacleAttribute::Update() {
  if (!Self) return;
  Vec3 place = Self->position(), local = Self->localPosition();
  local.y = m_height + WaterClip.at(Standstill::now() + place.z + place.x);
  Self->setLocalPosition(local);
}

void WaveObstacleAttribute::GetCurve() {
  // Both ends are 0, so running back and forth makes no jump; 1.25 reads the value at 0.75, which
  // is -0.5.
  WaterClip = {
      .keys = {{.time = 0, .value = 0},
               {.time = 0.25f, .value = 0.5f},
               {.time = 0.75f, .value = -0.5f},
               {.time = 1, .value = 0}},
      .before = Curve::Beyond::PingPong,
      .after = Curve::Beyond::PingPong};
}
