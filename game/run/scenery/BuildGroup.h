// One scheme of scenery of a road, with its invisible walls and deadly zones. The pieces come when the road is shown.
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Component.h"

struct BuildGroupData;

class BuildGroup final : public Component {
 public:
  static const Class description;

  void CreateBuildGroup(const BuildGroupData& data);
  void Init();
  void ShowBuild();
  void DestroyBuild();
  void ShowShakeColor(Rgba color, float duration, float speed);
};
