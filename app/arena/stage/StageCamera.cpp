/*
 * Moves the camera along z only, easing it toward a limited share of the hero's own z.
 */
#include "app/arena/stage/StageCamera.h"

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

const Class StageCamera::description =
    Class::of<StageCamera>("StageCamera")
        .field("hero", &StageCamera::hero)
        .field("share", &StageCamera::share)
        .field("farthest", &StageCamera::farthest);

namespace {

constexpr float kHaste = 4;  // a higher value follows the hero faster

}  // namespace

void StageCamera::onLateFrame() {
  Vec3 place = object().position();
  float goal = glm::clamp(hero->position().z * share, -farthest, farthest);
  // The exponential makes the speed independent of the frame rate: in a quarter of a second, about
  // 63% of the gap closes.
  place.z += (goal - place.z) * (1 - std::exp(-kHaste * Clock::delta()));
  object().setPosition(place);
}
