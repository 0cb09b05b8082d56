// A window that shows a part of its first child, the content, which a finger moves. Give it a mask.
//
//   <scroll size="600 400"><grid columns="1" cellSize="600 90"/></scroll>
//
// A finger that stops a moving list does nothing else: the row below it is neither pressed nor clicked.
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

  // Scrolls every window around a widget until the widget is in sight. For who moves a focus by keys.
  static void reveal(Object& widget);
  // The nearest list around a widget that a finger or its own speed moves, or none.
  static Ref<Object> movingAround(Object& widget);

  void takePlace(CanvasOrder&) override {}
  void onPlaced() override;
  void onEnabled() override;
  void onRectResized() override { keepInside(); }
  void childResized() override { keepInside(); }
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
  void keepInside();
  bool isMoving();
  void show(Object& widget);
  Routine glide();
  Routine slide(Vec2 position);

  static constexpr int kNobody = -2;
  int m_finger = kNobody;  // that drags the content: the last of several
  Vec2 m_grabbed{0};       // finger and content when the drag began
  Vec2 m_start{0};
  Vec2 m_speed{0};
  double m_movedAt = 0;  // real time
  RoutineSlot m_gliding;
};
