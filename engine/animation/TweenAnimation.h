// A motion set up in a layout, for its own object.
//
//   <TweenAnimation property="scale" from="0 0 1" duration="0.4" ease="OutBack" done="OnShown"/>
//   <TweenAnimation property="Image.colour" to="#ffffff00" duration="1" loops="-1" thereAndBack="true"/>
#pragma once

#include "engine/animation/Anchored.h"
#include "engine/animation/Motion.h"
#include "engine/animation/PartProperty.h"
#include "engine/scene/Class.h"
#include "engine/scene/Signal.h"

class TweenAnimation : public Component {
 public:
  static const Class description;

  const std::string& property() const { return m_propertyName; }
  void setProperty(std::string name);  // as in a clip; scale without it
  // As in the layout: a widget's position counts from its anchor. Without one, the object stands there as it does in the
  // layout.
  std::string from, to;
  float delay = 0, duration = 1;
  int loops = 1;  // -1 has no end
  bool thereAndBack = false;
  Ease ease = Ease::OutQuad;
  bool autoplay = true;    // once, when the object is created
  bool whenShown = false;  // and again whenever it is switched on

  Signal<> played;  // when it begins, after the delay
  Signal<> done;

  void rewind();  // to its start, where it stays
  void restart();
  void pause();

  void onCreated() override;
  void onEnabled() override;

 private:
  void findTarget();
  Vec4 valueOf(const std::string& text) const;
  Vec4 origin() const;
  void write(Vec4 value) const;

  std::string m_propertyName = "scale";
  PartProperty m_property{m_propertyName};
  BoundProperty m_target;
  Ref<Anchored> m_anchored;  // if it moves a widget
  Vec4 m_rest{0};            // as the object stands in the layout
  Motion m_motion;
};
