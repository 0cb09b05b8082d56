// Lets a walk keep pace with the ground, so that no foot slides: its clip goes on by the way that the figure has
// come, not by time. Who gets nowhere, before a wall or on a panel, walks on the spot at the clip's own pace.
#pragma once

#include "engine/animation/Clips.h"

class Stride {
 public:
  // Once a frame, while a clip with a stride plays.
  void follow(const Object& figure, float seconds);
  void forget() { m_isFollowing = false; }

  // By how many seconds the clip goes on in this frame.
  float advance(const AnimationClip& clip, float seconds, float legLength) const;

 private:
  Vec3 m_place{0};       // of the figure, in the world
  float m_way = 0;       // forward since the last frame, in units of the figure
  float m_standing = 0;  // seconds without any
  bool m_isFollowing = false;
};
