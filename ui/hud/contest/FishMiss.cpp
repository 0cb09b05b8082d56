#include "ui/hud/contest/FishMiss.h"

#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

const Class FishMiss::description =
    Class::of<FishMiss>("FishMiss").FIELDS(FishMiss, m_vec3offsetBefore, m_vec3Offset, m_vec3OffsetAfter);

namespace {

constexpr float kSeen = 1.5f, kFading = 0.3f;  // seconds

}  // namespace

void FishMiss::init(Vec3 position) {
  show(position + m_vec3offsetBefore);
}

Routine FishMiss::show(Vec3 place) {
  object().setLocalPosition(place);
  co_await seconds(kSeen);
  co_await seconds(kFading);
  object().destroy();
}
