// A window that shows a part of its first child, the content. A finger moves the content. The window needs a mask
// as well.
//
//   <scroll size="600 400"><grid columns="1" cellSize="600 90"/></scroll>
//
// A finger that stops a moving list does nothing else. It does not click the row under it.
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
  Vec2 contentPosition() const;  // the content's local position
  void setContentPosition(Vec2 position);
  // How far the content is scrolled: (0, 0) shows its upper left corner, (1, 1) its lower right one.
  Vec2 share();
  void setShare(Vec2 share);

  // Scrolls the windows around a widget until the widget can be seen.
  static void reveal(Object& widget);
  // The nearest window around a widget whose content moves, or none.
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
  // The smallest and the largest position of the content at which it fills the window.
  struct Range {
    Vec2 least, most;
  };
  Range range();
  Vec2 excess(Vec2 position);  // how far a position is outside of the range
  void keepInside();
  bool isMoving();
  void show(Object& widget);
  Routine glide();
  Routine slide(Vec2 position);

  static constexpr int kNobody = -2;
  int m_finger = kNobody;  // the finger that drags the content; if there are several, the last one
  Vec2 m_grabbed{0};       // the place of the finger when the drag began
  Vec2 m_start{0};         // the place of the content at that time
  Vec2 m_speed{0};
  double m_movedAt = 0;  // the real time when the finger last moved
  RoutineSlot m_gliding;
};
