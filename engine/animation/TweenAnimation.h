// A motion that a layout sets up for its own object.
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
  void setProperty(std::string name);  // named as in a clip; "scale" unless set
  // Values as in the layout, where a widget's position counts from its anchor. Empty means the value that the object has
  // there.
  std::string from, to;
  float delay = 0, duration = 1;
  int loops = 1;  // -1 for ever
  bool thereAndBack = false;
  Ease ease = Ease::OutQuad;
  bool autoplay = true;    // once, when the object is created
  bool whenShown = false;  // starts again whenever the object is switched on

  Signal<> played;  // when the delay is over
  Signal<> done;

  void rewind();  // goes to the start value and stays there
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
  Vec4 m_rest{0};            // the value that the object has in the layout
  Motion m_motion;
};
