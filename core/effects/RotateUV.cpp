// Turns the texture of a material with the shader "Turning", for all objects that share it.
//
//   <plane material="Materials/Halo"><RotateUV mfSpeed="30"/></plane>
#include "engine/base/Clock.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Class.h"

class RotateUV final : public Component {
 public:
  static const Class description;

  float mfSpeed = 10;          // degrees a second
  Vec2 mRotationCenter{0.5f};  // in the texture

  void onFrame() override {
    Vec3 centre(mRotationCenter, 0);
    Mat4 turned = glm::rotate(
        glm::translate(Mat4(1), centre), glm::radians(float(Clock::now()) * mfSpeed), Vec3(0, 0, 1));
    object().get<Renderer>()->sharedMaterial()->setMatrix("_Rotation", glm::translate(turned, -centre));
  }
};
const Class RotateUV::description =
    Class::of<RotateUV>("RotateUV").FIELDS(RotateUV, mfSpeed, mRotationCenter);
