// The cameras of a run. They follow the hero, stay inside his field, and know where the screen ends on the road.
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Singleton.h"
#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class Camera;
struct CameraSplineData;

class CameraFollow final : public Component {
 public:
  static const Class description;
  static inline Singleton<CameraFollow> instance;

  Ref<Object> tr;                // its own object
  Ref<Object> target;            // the node to look from
  std::vector<Ref<Camera>> cam;  // the main camera, and one that draws skills over it

  float leftScreenSide = 0, rightScreenSide = 0, upScreenSide = 0;  // z, z and y, at the hero's depth
  float leftLimited = 0, rightLimited = 0;
  bool m_isObstacleCamera = false;  // a scripted shot plays
  bool isPKEndCameraEffectPlaying = false;
  int critSmoothShakeId = 0;

  void Init() {}
  void SetBackGroundColor(int /*id*/) {}  // both count from 1
  void SetFogData(int /*id*/) {}
  void SetCameraLimited(float /*left*/, float /*right*/) {}
  void UpdatePosition() {}
  void UpdateCameraMove() {}
  void UpdateScreenSide() {}

  void SetFieldOfView(float /*degrees*/) {}
  void ResetFieldOfView() {}
  void SetCameraEnable(bool /*enabled*/) {}
  void ResetDepth() {}
  Ref<Camera> GetMainCamera() const { return cam.empty() ? Ref<Camera>() : cam[0]; }

  bool playerStop() const { return false; }  // a shot holds the hero
  void playerStop(bool /*stop*/) {}

  void ShowSmoothCameraShake(int /*shakeId*/) {}
  void StopSmoothCameraShake() {}
  void SetSmoothCameraShakeOrigianlPos() {}
  void ShowWhiteEffect(float /*seconds*/) {}
  void ShowPKEndCameraEffect(const Callback<>& /*finished*/) {}

  // One entry for each key; the times and delays have one more, for the way back.
  void ShowObstacleCamera(std::vector<Vec3> /*rotate*/, std::vector<Vec3> /*movePos*/,
                          std::vector<float> /*time*/, std::vector<float> /*delay*/, bool /*isReturnStart*/) {
  }

  // A flight of the main camera, as `CameraFlight` does it with rotation and all.
  void SetupSplineInterpolator(const CameraSplineData& /*data*/, Vec3 /*target*/) {}
  Vec3 GetCameraCurvePos(float /*time*/) const { return Vec3(0); }

  void onCreated() override { instance = this, tr = &object(); }
};
