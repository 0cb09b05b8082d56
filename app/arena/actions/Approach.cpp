// Walks toward the target until the weapon can reach it, and steps back when it stands too near.
#include "app/arena/figures/Fighter.h"
#include "engine/base/Clock.h"
#include "engine/graph/GraphAction.h"

namespace {

class Approach : public GraphAction {
 public:
  static const ActionClass description;

  void onPrepare() override { m_fighter = owner().get<Fighter>(); }

  void onFrame() override {
    // Only z counts, the axis along the stage; the lanes differ in x and do not matter here.
    float way = target->position().z - owner().position().z;
    m_fighter->face(way);
    // The step takes the sign of way: at speed 2 a frame of 0.02 s gives 0.04 or -0.04.
    float distance = std::abs(way), step = std::copysign(speed * Clock::delta(), way);
    // With a reach of 1.5 it walks nearer above 1.5, backs off below 0.75 while still facing the
    // target, and raises arrived in between.
    if (distance > reach)
      m_fighter->move(step);
    else if (distance < reach / 2)
      m_fighter->move(-step);
    else
      raise(arrived);
  }

 private:
  Bound<Ref<Object>> target;
  Bound<float> speed{2}, reach{1.5f};
  GraphEvent arrived;
  Ref<Fighter> m_fighter;
};

const ActionClass Approach::description =
    ActionClass::of<Approach>("Approach")
        .field("target", &Approach::target)
        .field("speed", &Approach::speed)
        .field("reach", &Approach::reach)
        .field("arrived", &Approach::arrived);

}  // namespace
