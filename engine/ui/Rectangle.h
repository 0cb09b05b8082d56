// The size of a widget and its place on the parent's rectangle.
//
//   <image size="200 80"/>                                       in the middle of its parent
//   <image anchor="top right" position="-20 -20" size="60 60"/>  near the upper right corner of its parent
//   <image anchor="stretch" size="-40 -40"/>                     as large as its parent, but 20 less on each side
//   <text width="500" text="…"/>                                 as high as the text needs
//   <plate around="./Text" size="80 60"/>                        larger than its child Text by 80 × 60
//
// The `position` in a layout counts from the anchor. In the game, the object's local position counts from the pivot
// of the parent, as for any other object. When the parent gets another size, the widget moves together with its
// anchor.
#pragma once

#include "engine/animation/Anchored.h"
#include "engine/paint/Anchor.h"
#include "engine/scene/Object.h"

// A component that knows the best size for its widget: a picture, a text, a grid.
struct Sized {
  virtual ~Sized() = default;
  virtual Vec2 naturalSize(float width) = 0;  // at this width; if it is 0, the width is free
};

class Rectangle final : public Component, public Anchored {
 public:
  static const Class description;

  Vec2 size();
  Rect bounds();  // in the object's own space, whose origin is the pivot
  void setSize(Vec2 size);
  void setWidth(float width) { setSize({width, size().y}); }
  void setHeight(float height) { setSize({size().x, height}); }

  // The best size for what the widget shows. A widget has this size if its layout gives no other.
  Vec2 naturalSize() const;
  void takeNaturalSize();     // the widget keeps this size when it shows something else
  void naturalSizeChanged();  // to be called by the component that knows the size

  // The `size` in a layout. The widget is larger than this by the part of the parent that its anchors span, and by
  // the child that it encloses. It is 0 for a widget that has its natural size.
  Vec2 ownSize() const { return m_ownSize; }
  void setOwnSize(Vec2 size);

  Anchor anchor() const { return anchorOf(m_anchors); }
  void setAnchor(Anchor anchor);
  void setAnchors(const AnchorPoints& anchors);

  // The widget turns and grows around this point, which lies at the object's position. It is the middle if the
  // layout gives no other. If the layout gives one, the `position` there is the place of this point.
  Vec2 pivot() const { return m_pivot; }
  void setPivot(Vec2 pivot);

  Vec2 origin() override;  // the place of the layout's `position` 0

  void settle();                              // brings the layout up to date after a change of the parent
  void childResized(const Rectangle& child);  // to be called by the child

  void onPlaced() override { settle(); }

 private:
  Vec2 anchorMin() const { return m_anchors.min; }
  Vec2 anchorMax() const { return m_anchors.max; }
  float ownWidth() const { return m_ownSize.x; }
  float ownHeight() const { return m_ownSize.y; }
  void setOwnWidth(float width);
  void setOwnHeight(float height);
  void setAnchorMin(Vec2 point) { setAnchors({point, m_anchors.max}); }
  void setAnchorMax(Vec2 point) { setAnchors({m_anchors.min, point}); }

  void changed();
  void layOut();
  Vec2 addedSize() const;
  Vec2 enclosedSize() const;
  void tellResized();

  AnchorPoints m_anchors;
  Vec2 m_pivot{0.5f}, m_ownSize{0}, m_spanned{0}, m_size{0};
  bool m_isWidthNatural = true, m_isHeightNatural = true, m_hasPivot = false;
  Ref<Rectangle> m_around;  // the child that it encloses

  // The `position` 0 of the layout lies at `m_origin` in the space of `m_parent`. A copy of a widget takes over
  // these values, so that everything on the widget has the same place in the copy.
  Vec2 m_origin{0};
  Ref<Object> m_parent;
  bool m_isPlaced = false;   // the object's position no longer counts from the anchor
  bool m_wasMoved = false;   // it has a new parent and keeps its position there
  bool m_isSettled = false;  // it has been laid out; false in a copy that is not complete yet
};
