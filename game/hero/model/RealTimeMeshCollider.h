// A volume with the shape of a moving figure. It takes on the figure's present pose every now and then, because that is too
// much work for each frame.
#pragma once

#include "engine/physics/MeshCollider.h"

class RealTimeMeshCollider final : public Component {
 public:
  static const Class description;

  float refreshStep = 0.7f;  // seconds

  void onFirstFrame() override;
  void onFrame() override;

 private:
  void bake();

  Ref<MeshCollider> m_collider;
  float m_stepTime = 0;  // since the last time
};
