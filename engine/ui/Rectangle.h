// Where a widget lies: how large it is and how it hangs on its parent's rectangle.
//
//   <image size="200 80"/>                                       in the middle of its parent
//   <image anchor="top right" position="-20 -20" size="60 60"/>  its own corner, 20 in from the parent's
//   <image anchor="stretch" size="-40 -40"/>                     as large as its parent, less 20 on each side
//   <text width="500" text="…"/>                                 as high as the text needs
//   <plate around="./Text" size="80 60"/>                        as large as its child Text, and 80 by 60 more
//
// A layout's `position` counts from the anchor. From then on the object's local position is free and counts
// from the parent's pivot, as for any other object; when the parent changes its size, the widget moves along
// with its anchor.
#pragma once

#include "engine/paint/Anchor.h"
#include "engine/scene/Object.h"

class Motion;

// A component that knows how large its widget would like to be: a picture, a text, a grid.
struct Sized {
  virtual ~Sized() = default;
  virtual Vec2 naturalSize(float width) = 0;  // at that width, or at the one it likes best for 0
};

class Rectangle final : public Component {
 public:
  static const Class description;

  Vec2 size();              // as laid out
  Rect bounds();            // in the object's own space, whose origin is the pivot
  void setSize(Vec2 size);  // whatever the anchors
  void setWidth(float width) { setSize({width, size().y}); }
  void setHeight(float height) { setSize({size().x, height}); }
  Motion sizeTo(Vec2 size, float seconds);

  // On an axis without a size of its own a widget follows what it shows.
  Vec2 naturalSize() const;
  void takeNaturalSize();  // of what it shows now
  void naturalSizeChanged();

  // What a layout gives as size: added to the part of the parent that the anchors span, and to the child around
  // which the widget lies. It is 0 where the widget has a natural size.
  Vec2 ownSize() const { return m_ownSize; }
  void setOwnSize(Vec2 size);

  Anchor anchor() const { return anchorOf(m_anchors); }
  void setAnchor(Anchor anchor);
  const AnchorPoints& anchors() const { return m_anchors; }
  void setAnchors(const AnchorPoints& anchors);

  // The point that the object's position means and about which it turns and scales. It is the middle unless
  // one is set; then the layout's position is where that point goes.
  Vec2 pivot() const { return m_pivot; }
  void setPivot(Vec2 pivot);

  void settle();  // catches up with a change of parent
  void childResized(const Rectangle& child);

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

  // Position 0 of the layout lies at `m_origin` in the space of `m_parent`. A copy takes these over, so that what
  // hangs on the edges of a copied widget hangs there in the copy.
  Vec2 m_origin{0};
  Ref<Object> m_parent;
  bool m_isPlaced = false;   // and its position counts from the parent's pivot
  bool m_wasMoved = false;   // to another parent, and stands where it was put there
  bool m_isSettled = false;  // a new copy is not, until all of it is there
};
