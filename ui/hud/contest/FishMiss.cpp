#include "ui/hud/contest/FishMiss.h"

#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

const Class FishMiss::description =
    Class::of<FishMiss>("FishMiss").FIELDS(FishMiss, m_vec3offsetBefore, m_vec3Offset, m_vec3OffsetAfter);

namespace {

constexpr float kSeen = 1.8f;  // seconds

}  // namespace

// Its end comes even while the HUD is hidden.
void FishMiss::init(Vec3 position) {
  object().setLocalPosition(position + m_vec3offsetBefore);
  object().destroyLater(kSeen);
}
