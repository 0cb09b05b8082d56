// Moves its first child, the content, under the finger. Its own rectangle is the window; give it a mask.
//
//   <scroll size="600 400"><grid columns="1" cellSize="600 90"/></scroll>
#pragma once

#include "engine/base/Routine.h"
#include "engine/scene/Signal.h"
#include "engine/ui/Widget.h"

class ScrollView : public Widget {
 public:
  static const Class description;

  bool isHorizontal = false, isVertical = true;
  Signal<> scrolled;

  Ref<Rectangle> content() const;
  Vec2 contentPosition() const;  // the content's local position, which code may also set itself
  void setContentPosition(Vec2 position);
  // How far it is scrolled, as a share of the way: (0, 0) shows the upper left end, (1, 1) the lower right one.
  Vec2 share();
  void setShare(Vec2 share);
  void reveal(Object& object);  // scrolls something in the content into the window

  void takePlace(CanvasOrder&) override {}
  void onPlaced() override;
  void onBeginDrag(const Pointer& pointer) override;
  void onDrag(const Pointer& pointer) override;
  void onEndDrag(const Pointer& pointer) override;
  void onPointerDown(const Pointer&) override;
  void onPointerUp(const Pointer&) override;

 private:
  // Where the content may stand: from showing its lower right end to showing its upper left one.
  struct Range {
    Vec2 least, most;
  };
  Range range();
  Vec2 excess(Vec2 position);  // how far that is outside the range
  Routine glide();

  int m_finger = 0;   // that moves it: the last of several
  Vec2 m_grabbed{0};  // finger and content when the drag began
  Vec2 m_start{0};
  Vec2 m_speed{0};
  double m_movedAt = 0;  // real time
  RoutineSlot m_gliding;
};
