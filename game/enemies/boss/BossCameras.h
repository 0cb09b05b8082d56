// The cameras of a boss fight. The main camera looks on from farther away, and in the scenes of the boss another one takes its
// place, which has clips of its own.
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Object.h"

class ClipPlayer;

class BossCameras final : public Component {
 public:
  static const Class description;

  // Set by the template of the boss.
  Ref<ClipPlayer> cameraAni;
  Vec3 mainCameraPos{0}, mainCameraRot{0};  // below the rig of the cameras; degrees
  float mainCameraFieldOfView = 30;

  void beginFight();
  void endFight();
  void showScene(const std::string& clip);
  void endScene();
  bool isScenePlaying() const;

  void Pause();
  void Resume();

 private:
  struct View {
    Vec3 place{0};
    Quat rotation;
    float fieldOfView = 0;
  };
  static void look(const View& view);
  static void show(bool show);

  View m_before;
  std::string m_clip;  // of the scene
};
