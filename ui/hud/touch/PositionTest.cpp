// For developers: logs where its object lies on its parent whenever it is switched on.
#include "core/log/OstrunLog.h"
#include "engine/scene/Class.h"

class PositionTest final : public Component {
 public:
  static const Class description;
  void onEnabled() override { OstrunLog::Error("localposition: ", object().localPosition()); }
};
const Class PositionTest::description = Class::of<PositionTest>("PositionTest");
