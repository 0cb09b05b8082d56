#include "engine/scene/Class.h"
#include "engine/scene/Object.h"
#include "game/run/roads/TrainContainer.h"

namespace {

constexpr float kSlow = 2;

// Shows its children only while the ride moves: spray, and what flies past.
class RideWind final : public Component {
 public:
  static const Class description;

  void onEnabled() override { show(false); }
  void onFrame() override {
    bool blows = TrainContainer::instance && TrainContainer::instance->GetCurSpeed() > kSlow;
    if (blows != m_blows) show(blows);
  }

 private:
  void show(bool blows) {
    m_blows = blows;
    for (const Ref<Object>& child : object().children()) child->setActive(blows);
  }
  bool m_blows = false;
};

const Class RideWind::description = Class::of<RideWind>("RideWind");

}  // namespace
