// Keeps an effect at the place of another object and turns it with that, but does not scale it.
#include "engine/scene/Class.h"

class ParticleEffectPosFix final : public Component {
 public:
  static const Class description;

  Ref<Object> followTransParent;

  void onLateFrame() override {
    object().setPosition(followTransParent->position());
    object().setRotation(followTransParent->rotation());
  }
};
const Class ParticleEffectPosFix::description =
    Class::of<ParticleEffectPosFix>("ParticleEffectPosFix")
        .field("followTransParent", &ParticleEffectPosFix::followTransParent);
