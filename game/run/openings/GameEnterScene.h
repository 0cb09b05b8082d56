// The opening of most levels: the hero breaks in, stands for a moment and runs along the road, before the first fight begins
// where he came in.
#pragma once

#include "engine/base/Routine.h"
#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class Animator;
class Camera;
class PushCamera;

class GameEnterScene final : public Component {
 public:
  static const Class description;

  Ref<Animator> sceneAni;  // what happens around the hero
  Ref<Camera> cam;
  float enterWaitTime = 0;  // seconds for which the picture stands still when he breaks in
  float standWaitTime = 0;
  float runDistance = 0;
  Ref<Object> blackScreen;  // behind an offer of wings; may be none

  Routine OnStart();

 private:
  Routine ShowPushWing();
  void beginLevel();
  void WingPushCallBack(bool show);
  Routine showWings(Ref<PushCamera> closeUp);
  Routine RunIn();
  float cameraWay() const;
  void ShowNextRoad();

  Vec3 playerPos{0}, cameraPos{0}, petPos{0};  // at the start
};
