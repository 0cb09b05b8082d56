// Gives the particles of an effect the right size when an object above it is scaled.
#include "core/toolkit/CommonTools.h"
#include "engine/render/ParticleSystem.h"
#include "engine/scene/Class.h"

class ParticleFixScale final : public Component {
 public:
  static const Class description;

  float oriScaleValue = 1;        // the scale for which the effect was made
  Ref<Object> FollowScale;        // the topmost object unless the layout names another
  bool DontFixstartTime = false;  // the particles live as long as before

  void onCreated() override {
    lastScale = Vec3(oriScaleValue);
    for (const auto& system : object().getAllBelow<ParticleSystem>())
      m_systems.push_back({system, system->startSize, system->startLifetime});
  }

  void onFrame() override {
    if (!FollowScale) FollowScale = object().root();
    if (FollowScale->scale() == lastScale) return;
    lastScale = FollowScale->scale();
    FixScale(lastScale.x / oriScaleValue);
    object().setActive(false);  // the particles begin anew
    object().setActive(true);
  }

 private:
  struct System {
    Ref<ParticleSystem> system;
    Vec2 size, lifetime;
  };

  void FixScale(float rate) {
    for (const System& one : m_systems) {
      one.system->startSize = one.size * rate;
      if (!DontFixstartTime) one.system->startLifetime = one.lifetime * rate;
    }
  }

  Vec3 lastScale{1};
  std::vector<System> m_systems;
};
const Class ParticleFixScale::description =
    Class::of<ParticleFixScale>("ParticleFixScale")
        .FIELDS(ParticleFixScale, oriScaleValue, FollowScale, DontFixstartTime);
