#include "engine/ui/Rectangle.h"

#include "engine/animation/Motion.h"
#include "engine/base/Guard.h"
#include "engine/render/Screen.h"
#include "engine/scene/Class.h"

const Class Rectangle::description =
    Class::of<Rectangle>("Rectangle")
        .field("anchor", &Rectangle::anchor, &Rectangle::setAnchor)
        .field("anchorMin", &Rectangle::anchorMin, &Rectangle::setAnchorMin)
        .field("anchorMax", &Rectangle::anchorMax, &Rectangle::setAnchorMax)
        .field("pivot", &Rectangle::pivot, &Rectangle::setPivot)
        .field("size", &Rectangle::ownSize, &Rectangle::setOwnSize)
        .field("width", &Rectangle::ownWidth, &Rectangle::setOwnWidth)
        .field("height", &Rectangle::ownHeight, &Rectangle::setOwnHeight)
        // Last, since the setters above touch them: so a copy stands exactly as the original does.
        .field("hasPivot", &Rectangle::m_hasPivot)
        .field("isWidthNatural", &Rectangle::m_isWidthNatural)
        .field("isHeightNatural", &Rectangle::m_isHeightNatural)
        .field("isPlaced", &Rectangle::m_isPlaced)
        .field("origin", &Rectangle::m_origin);

Vec2 Rectangle::size() {
  settle();
  return m_size;
}

Rect Rectangle::bounds() {
  Vec2 size = this->size(), corner = -m_pivot * size;
  return {corner.x, corner.y, size.x, size.y};
}

void Rectangle::setSize(Vec2 size) {
  settle();
  setOwnSize(size - m_spanned);
}

Motion Rectangle::sizeTo(Vec2 size, float seconds) {
  return Motion::to(
      *this, [this] { return this->size(); }, size, seconds, [this](Vec2 value) { setSize(value); });
}

Vec2 Rectangle::naturalSize() const {
  Ref<Sized> content = object().get<Sized>();
  return content ? content->naturalSize(0) : Vec2(0);
}

void Rectangle::takeNaturalSize() {
  setSize(naturalSize());
}

void Rectangle::naturalSizeChanged() {
  if (m_isWidthNatural || m_isHeightNatural) changed();
}

void Rectangle::setOwnSize(Vec2 size) {
  m_ownSize = size;
  m_isWidthNatural = m_isHeightNatural = false;
  changed();
}

void Rectangle::setOwnWidth(float width) {
  m_ownSize.x = width;
  m_isWidthNatural = false;
  changed();
}

void Rectangle::setOwnHeight(float height) {
  m_ownSize.y = height;
  m_isHeightNatural = false;
  changed();
}

// Where the parent is spanned, a widget without a size of its own takes just that.
void Rectangle::takeNaturalAxes() {
  Vec2 span = m_anchors.max - m_anchors.min;
  bool followsWidth = m_isWidthNatural && span.x == 0, followsHeight = m_isHeightNatural && span.y == 0;
  if (m_isWidthNatural) m_ownSize.x = 0;
  if (m_isHeightNatural) m_ownSize.y = 0;
  Ref<Sized> content = followsWidth || followsHeight ? object().get<Sized>() : nullptr;
  if (!content) return;
  Vec2 natural = content->naturalSize(followsWidth ? 0 : m_ownSize.x + m_spanned.x);
  if (followsWidth) m_ownSize.x = natural.x;
  if (followsHeight) m_ownSize.y = natural.y;
}

void Rectangle::setAnchor(Anchor anchor) {
  if (anchor != Anchor::Custom) setAnchors(pointsOf(anchor));
}

void Rectangle::setAnchors(const AnchorPoints& anchors) {
  m_anchors = anchors;
  changed();
}

void Rectangle::setPivot(Vec2 pivot) {
  m_pivot = pivot;
  m_hasPivot = true;
  changed();
}

void Rectangle::changed() {
  if (m_isPlaced) layOut();
}

void Rectangle::settle() {
  if (!m_isPlaced || m_parent.get() != object().parent()) layOut();
}

void Rectangle::layOut() {
  Object* parent = object().parent();
  Ref<Rectangle> above = parent ? parent->get<Rectangle>() : nullptr;
  Vec2 outer = above ? above->size() : parent ? Vec2(0) : Screen::kReference;
  Vec2 outerPivot = above ? above->m_pivot : Vec2(0.5f);

  Vec2 span = m_anchors.max - m_anchors.min;
  m_spanned = span * outer;
  takeNaturalAxes();
  Vec2 size = glm::max(m_ownSize + m_spanned, Vec2(0));

  // Which of its own points is laid on the anchor: the pivot, or the edge that the anchor names.
  Vec2 point = m_pivot;
  for (int axis = 0; axis < 2; ++axis)
    if (!m_hasPivot) point[axis] = span[axis] == 0 ? m_anchors.min[axis] : 0.5f;
  Vec2 origin = (m_anchors.min + span * point - outerPivot) * outer + (m_pivot - point) * size;

  bool wasMoved = m_isPlaced && m_parent.get() != parent;  // and stands where the move has put it
  if (!wasMoved && origin != m_origin) {
    Vec3 position = object().localPosition();
    object().setLocalPosition(position + Vec3(origin - m_origin, 0));
  }
  m_origin = origin;
  m_parent = parent;
  m_isPlaced = true;
  if (size == m_size) return;
  m_size = size;
  tellResized();
}

void Rectangle::tellResized() {
  object().eachComponent([](Component& component) {
    // The one before may have removed them all.
    if (Ref(&component) && component.type().hooks().has(Hook::RectResized))
      guarded("resizing", &component, [&] { component.onRectResized(); });
  });
  for (const Ref<Object>& child : object().children())
    if (Ref<Rectangle> rectangle = child ? child->get<Rectangle>() : nullptr) rectangle->changed();
}
