// Turns the tails of stretched particles round when the figure of the effect is mirrored.
#include "engine/render/ParticleSystem.h"
#include "engine/scene/Class.h"

class EffectAdjust final : public Component {
 public:
  static const Class description;

  Ref<Object> mTransRoot;  // the topmost object unless the layout names another

  void onFirstFrame() override {
    if (!mTransRoot) mTransRoot = object().root();
    isDirectLeft = isMirrored();
  }

  void onFrame() override {
    Ref<ParticleSystem> particles = object().get<ParticleSystem>();
    if (!particles || particles->mode != ParticleMode::Stretch || isMirrored() == isDirectLeft) return;
    isDirectLeft = !isDirectLeft;
    particles->lengthScale = -particles->lengthScale;
  }

 private:
  bool isMirrored() const { return mTransRoot->scale().z < 0; }

  bool isDirectLeft = false;
};
const Class EffectAdjust::description =
    Class::of<EffectAdjust>("EffectAdjust").field("mTransRoot", &EffectAdjust::mTransRoot);
