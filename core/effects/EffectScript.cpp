// Ends its object after 1.5 seconds.
#include "engine/scene/Class.h"

class EffectScript final : public Component {
 public:
  static const Class description;
  void onFirstFrame() override { object().destroyLater(1.5f); }
};
const Class EffectScript::description = Class::of<EffectScript>("EffectScript");

// Effects may carry these two, which do nothing.
class IncrementRenderQueue final : public Component {
 public:
  static const Class description;
};
const Class IncrementRenderQueue::description = Class::of<IncrementRenderQueue>("IncrementRenderQueue");

class TTTTTT final : public Component {
 public:
  static const Class description;
};
const Class TTTTTT::description = Class::of<TTTTTT>("TTTTTT");
