// A motion set up in a layout, for its own object.
//
//   <TweenAnimation property="scale" from="0 0 1" duration="0.4" ease="OutBack" done="OnShown"/>
//   <TweenAnimation property="Image.colour" to="#ffffff00" duration="1" loops="-1" thereAndBack="true"/>
#pragma once

#include "engine/animation/Motion.h"
#include "engine/animation/PartProperty.h"
#include "engine/scene/Class.h"
#include "engine/scene/Signal.h"

class TweenAnimation : public Component {
 public:
  static const Class description;

  std::string property = "scale";  // as in a clip
  std::string from, to;            // left empty: as the object stands in the layout
  float delay = 0, duration = 1;
  int loops = 1;  // -1 has no end
  bool thereAndBack = false;
  Ease ease = Ease::OutQuad;
  bool autoplay = true;  // once, when the object is created

  Signal<> played;  // when it begins, after the delay
  Signal<> done;

  void rewind();  // to its start, where it stays
  void restart();
  void pause();

  void onCreated() override;

 private:
  bool prepare();
  Vec4 valueOr(const std::string& text) const;

  BoundProperty m_target;
  std::optional<Vec4> m_rest;
  Motion m_motion;
};
