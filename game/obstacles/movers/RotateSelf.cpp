#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "game/run/control/Master.h"
#include "leveldata/records/BuildGroupData.h"

namespace {

// Spins its object.
class RotateSelf final : public Component {
 public:
  static const Class description;

  float speed = 0;  // degrees a second
  RotateType rotateType = RotateType::X轴;

  // The axis is that of the world at the object's creation, and counts in its own space from then on.
  void onCreated() override { m_rotateAxis = axisOf(rotateType, object()); }
  void onFrame() override {
    if (Master::GameState() == GameState::Pause) return;
    Quat turn = Quat::fromAxis(m_rotateAxis, speed * Clock::delta());
    object().setLocalRotation(object().localRotation() * turn);
  }

 private:
  Vec3 m_rotateAxis{0};
};

const Class RotateSelf::description =
    Class::of<RotateSelf>("RotateSelf").FIELDS(RotateSelf, speed, rotateType);

}  // namespace
