// A figure that stands still in one moment of a clip, whatever moves it in the game: for pictures of it.
#pragma once

#include "engine/animation/ClipPlayer.h"

class StillFigure {
 public:
  explicit StillFigure(Object& figure);

  const std::vector<AnimationClip>& clips() const;  // empty for a figure without clips
  void pose(const std::string& clip, float seconds);

  Box bounds() const;    // of all that is solid now
  float lowest() const;  // exactly: the bounds of a turned part are larger than the part

 private:
  Ref<Object> m_figure;
  Refs<ClipPlayer> m_players;
};
