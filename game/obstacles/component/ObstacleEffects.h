// The sound and the particles of an obstacle.
#pragma once

#include "engine/animation/ClipPlayer.h"

class AudioSource;
class ObstacleComponent;

class ObstacleEffects {
 public:
  explicit ObstacleEffects(ObstacleComponent& obstacle) : m_obstacle(obstacle) {}

  void Create();
  void Init();    // at a new place
  void Update();  // in each late frame
  void PlaySound();

 private:
  ObstacleComponent& m_obstacle;
  Ref<AudioSource> m_audioSource;
  ClipState m_audioAnimClip;   // with which the sound comes
  bool m_enableAudio = true;   // the player wants sound
  bool m_isPlayAudio = false;  // the sound of the clip has come
};
