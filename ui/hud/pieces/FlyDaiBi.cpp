// Ends the flight of a token: its picture vanishes at once, and the object when the flash has faded. The clip of the flight
// calls it.
#include "engine/base/Routine.h"
#include "engine/render/ParticleSystem.h"
#include "engine/scene/Class.h"

namespace {

class FlyDaiBi final : public Component {
 public:
  static const Class description;

  Routine FlyAniEnd() {
    object().find("daibi_sprite")->setActive(false);
    co_await seconds(object().find("flashlight")->get<ParticleSystem>()->duration);
    object().destroy();
  }
};

const Class FlyDaiBi::description =
    Class::of<FlyDaiBi>("FlyDaiBi").operation("FlyAniEnd", &FlyDaiBi::FlyAniEnd);

}  // namespace
