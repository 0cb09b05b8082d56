// The parts below an object that a set of clips moves, found once, and how they rest.
#pragma once

#include "engine/animation/Clips.h"
#include "engine/animation/Legs.h"

class Rig {
 public:
  // Looks for the parts at the first call, and later only for those that are missing.
  void bind(Object& figure, const Asset<ClipSet>& clips);
  bool isBoundTo(const Asset<ClipSet>& clips) const { return m_clips == clips; }
  void release();  // lets everything rest

  // Moves all parts into a pose of one clip, or between two. What only one of them names goes to or from its rest,
  // and what neither names any more is put to rest. A clip may be none.
  struct Moment {
    const AnimationClip* clip = nullptr;
    float time = 0;
  };
  void pose(Moment from, Moment to, float share);
  void pose(Moment moment) { pose(moment, {}, 0); }

  float legLength() const;  // in units of the figure; 1 without legs

 private:
  struct Part {
    BoundProperty property;
    Vec4 rest{0};
    Vec4 from{0}, to{0};  // of the blend being made
    bool isMoved = false;
    bool wasMoved = false;
  };

  Asset<ClipSet> m_clips;
  std::vector<Part> m_parts;  // as the targets of the set
  Ref<Object> m_figure;
  Ref<Legs> m_legs;
  float m_size = 1;  // what clips measure changes of a position in
};
