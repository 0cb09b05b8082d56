// Makes a walking clip advance by the distance that the figure has moved, not by time, so that its feet do not slide.
// When the figure does not get anywhere, at a wall or on a panel, the clip plays by time as usual.
#pragma once

#include "engine/animation/Clips.h"

class Stride {
 public:
  // To be called once a frame while a clip with a stride plays.
  void follow(const Object& figure, float seconds);
  void forget() { m_isFollowing = false; }

  // How many seconds the clip advances in this frame.
  float advance(const AnimationClip& clip, float seconds, float legLength) const;

 private:
  Vec3 m_place{0};       // where the figure was in the last frame, in the world
  float m_way = 0;       // how far it has moved forward since then, in its own units
  float m_standing = 0;  // for how many seconds it has not moved
  bool m_isFollowing = false;
};
