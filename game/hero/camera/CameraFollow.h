// The cameras of a run. They follow the hero, stay inside his field, and know where the screen ends on the road.
//
// The hero looks along the road; the cameras stand at his right. `target` hangs on him a few steps ahead, so they show
// more of the side to which he turns.
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "engine/math/Math.h"
#include "engine/scene/Component.h"
#include "game/hero/camera/BossCamera.h"
#include "game/hero/camera/CameraParam.h"
#include "game/hero/camera/ObstacleShot.h"
#include "game/run/roads/FogRenderSettingData.h"

class Camera;
class CameraBlur;
class CameraColorEffect;
class ShakeEffect;
class SmoothShakeEffect;
class SplineObstacleInterpolator;
struct CameraSplineData;

class CameraFollow final : public Component {
 public:
  static const Class description;
  static inline Singleton<CameraFollow> instance;

  // Set by the scene.
  Ref<Object> target;
  std::vector<Ref<Camera>> cam;  // the main camera, and one that draws skills over it
  Ref<Object> bossCamera;        // takes its place on the back of a boss
  CameraParam param;
  float cameraDamping = 10;      // how quickly they look to the hero's other side
  float enterFieldDamping = 10;  // how quickly they go where a new field ends
  int critSmoothShakeId = 0;     // for critical hits; 0 for none
  std::vector<Rgba> backgroundColors;
  std::vector<FogRenderSettingData> fogData;
  float targetAngle = 0, bossCameraRotateSpeed = 0;  // of the boss camera: degrees, and degrees a second

  // Set by the scene of a duel. Its last blow is seen in slow motion, with these colours in turn behind the fighters. The seconds are
  // those of the slowed clock.
  Ref<Camera> audienceCamera;  // films the crowd
  std::vector<Rgba> PKEndCameraColor;
  float PKEndCameraEffectTime = 0.3f;
  int PKEndCameraEffectLoop = 3;

  Ref<Object> tr;                                                   // its own object
  float leftScreenSide = 0, rightScreenSide = 0, upScreenSide = 0;  // z, z and y, at the hero's depth
  float leftLimited = 0, rightLimited = 0;
  bool m_isObstacleCamera = false;  // a scripted shot plays
  Ref<Object> opponent;             // in a duel the cameras film the middle between him and the hero
  bool isPKStopLogic = false;       // both are on the stage of a finisher
  bool isPKEndCameraEffectPlaying = false;

  void Init();                      // when the settings of the level are known
  void SetBackGroundColor(int id);  // both count from 1
  void SetFogData(int id);
  void SetCameraLimited(float left, float right);
  void UpdatePosition();  // at once
  void UpdateCameraMove();
  void UpdateScreenSide();

  void SetFieldOfView(float degrees);
  void ResetFieldOfView() { SetFieldOfView(m_firstFieldOfView); }
  void SetCameraEnable(bool enabled);
  void ResetDepth();
  Ref<Camera> GetMainCamera() const;

  // While a shot holds the hero he stands, and the player's buttons do nothing.
  bool playerStop() const;
  void playerStop(bool stop);

  void replaceCameraParam(const CameraParam& wanted);
  // Back to the settings of the level. They come with the dampings of `latest`, if `withDampings` says so.
  void RestoreCameraParam(const CameraParam& latest = {}, bool withDampings = false);
  void AutoRestoreCamera(float seconds);

  // Flies the main camera. `CameraFlight` does it for you, and turns it, too.
  void SetupSplineInterpolator(const CameraSplineData& data, Vec3 end);
  Vec3 GetCameraCurvePos(float time) const;

  // The shot goes through keys. `time` and `delay` have one entry more, for the way back.
  void ShowObstacleCamera(
      const std::vector<Vec3>& rotate, const std::vector<Vec3>& movePos, const std::vector<float>& time,
      const std::vector<float>& delay, bool isReturnStart);

  void InitBosssCamera();
  void ExitBossCamera();

  void ShowSmoothCameraShake(int shakeId);
  void StopSmoothCameraShake();
  void SetSmoothCameraShakeOrigianlPos();
  Ref<ShakeEffect> shakeEffect;

  Ref<CameraColorEffect> colorEffect;
  void ShowCameraColor(float duration, float dela1, float dela2, const Rgba& color, int layer);
  Ref<CameraBlur> cameraBlur;
  void OpenCameraBlur(const Rgba& color, float lerpTime);
  void CloseCameraBlur();
  void ShowWhiteEffect(float seconds);  // the picture turns white, and is back then
  void HideAudienceCamera();
  void ShowAudienceCamera();

  void ShowPKEndCameraEffect(const Callback<>& finished);

  void onCreated() override;
  void onLateFrame() override;

 private:
  Vec3 offset() const;
  void filmDuel();
  Routine flashAtEnd(Callback<> finished);
  void easeLens();
  float stepIntoField();
  Routine restoreLater(float seconds);

  CameraParam m_firstParam;
  Vec3 m_offset{0};  // the present shift, height and distance
  float m_firstFieldOfView = 0, m_firstDepth = 0;
  float m_lookAhead = 0;            // along the road
  bool m_isChangingLimits = false;  // on the way into a new field
  bool m_isLimitedError = false;    // the field is narrower than the screen
  ObstacleShot m_shot;
  BossCamera m_bossCamera;
  Ref<SplineObstacleInterpolator> m_curve;
  Ref<SmoothShakeEffect> m_smoothShake;
  RoutineSlot m_restoring;
};
