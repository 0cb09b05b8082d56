// Turns its object evenly, from the rotation in the layout or from none.
#include "engine/scene/Class.h"
#include "engine/scene/Standstill.h"

class SimpleRotation final : public Component {
 public:
  static const Class description;

  Vec3 rotationVector{0};  // degrees a second, times the velocity
  float velocity = 0;
  bool mantainOriginalRotation = false;

  void onFirstFrame() override {
    if (mantainOriginalRotation) originalRotation = object().localRotation();
  }
  void onFrame() override {
    Quat turn = Quat::fromEuler({angle(rotationVector.x), angle(rotationVector.y), angle(rotationVector.z)});
    object().setLocalRotation(originalRotation * turn);
  }

 private:
  // The angle of a device that has been on for days would turn in jerks as a float.
  float angle(float speed) const {
    return float(std::fmod(double(speed) * velocity * Standstill::now(), 360));
  }

  Quat originalRotation = Quat::none();
};
const Class SimpleRotation::description =
    Class::of<SimpleRotation>("SimpleRotation")
        .FIELDS(SimpleRotation, rotationVector, velocity, mantainOriginalRotation);
