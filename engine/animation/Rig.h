// Finds the parts of a figure that a set of clips moves, remembers how each of them rests, and moves them.
#pragma once

#include "engine/animation/Clips.h"
#include "engine/animation/Legs.h"

class Rig {
 public:
  // The first call looks for all parts, later calls only for parts that were missing.
  void bind(Object& figure, const Asset<ClipSet>& clips);
  bool isBoundTo(const Asset<ClipSet>& clips) const { return m_clips == clips; }
  void release();  // puts every part that was moved back to its rest
  // The same when only the component is destroyed: another one may move the figure next, and reads how it rests.
  void leave(const Object& figure) {
    if (!figure.isLeaving()) release();
  }

  // Shows a moment of one clip, or a blend of two. A part that a clip does not move counts as resting in it. Either
  // clip may be none.
  struct Moment {
    const AnimationClip* clip = nullptr;
    float time = 0;
  };
  void pose(Moment from, Moment to, float share);
  void pose(Moment moment) { pose(moment, {}, 0); }

  float legLength() const;  // as seen from the figure; 1 for a figure without legs

 private:
  struct Part {
    BoundProperty property;
    Vec4 rest{0};
    Vec4 from{0}, to{0};  // its values in the two clips of a blend
    bool isMoved = false;
    bool wasMoved = false;
  };

  Asset<ClipSet> m_clips;
  std::vector<Part> m_parts;  // same order as the targets of the clips
  Ref<Object> m_figure;
  Ref<Legs> m_legs;
  float m_size = 1;  // changes of a position in a clip are multiplied by it
};
