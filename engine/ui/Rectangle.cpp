#include "engine/ui/Rectangle.h"

#include "engine/animation/Motion.h"
#include "engine/base/Guard.h"
#include "engine/render/Screen.h"
#include "engine/scene/Class.h"
#include "engine/ui/Widget.h"

const Class Rectangle::description =
    Class::of<Rectangle>("Rectangle")
        .field("anchor", &Rectangle::anchor, &Rectangle::setAnchor)
        .field("anchorMin", &Rectangle::anchorMin, &Rectangle::setAnchorMin)
        .field("anchorMax", &Rectangle::anchorMax, &Rectangle::setAnchorMax)
        .field("pivot", &Rectangle::pivot, &Rectangle::setPivot)
        .field("size", &Rectangle::ownSize, &Rectangle::setOwnSize)
        .field("width", &Rectangle::ownWidth, &Rectangle::setOwnWidth)
        .field("height", &Rectangle::ownHeight, &Rectangle::setOwnHeight)
        .field("around", &Rectangle::m_around)
        // A copy reads the fields in this order. These come last, since the setters above change them.
        .field("hasPivot", &Rectangle::m_hasPivot)
        .field("isWidthNatural", &Rectangle::m_isWidthNatural)
        .field("isHeightNatural", &Rectangle::m_isHeightNatural)
        .field("isPlaced", &Rectangle::m_isPlaced)
        .field("parent", &Rectangle::m_parent)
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

Vec2 Rectangle::origin() {
  settle();
  return m_origin;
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

// What is added to the part of the parent that the anchors span and to the child that it encloses. Without either
// of them, a widget whose layout gives no size has its natural size.
Vec2 Rectangle::addedSize() const {
  Vec2 span = m_anchors.max - m_anchors.min, added = m_ownSize;
  bool followsWidth = m_isWidthNatural && span.x == 0 && !m_around;
  bool followsHeight = m_isHeightNatural && span.y == 0 && !m_around;
  Ref<Sized> content = followsWidth || followsHeight ? object().get<Sized>() : nullptr;
  if (!content) return added;
  Vec2 natural = content->naturalSize(followsWidth ? 0 : m_ownSize.x + m_spanned.x);
  if (followsWidth) added.x = natural.x;
  if (followsHeight) added.y = natural.y;
  return added;
}

// The size of the child that it encloses. An axis on which that child is as long as the widget does not count.
Vec2 Rectangle::enclosedSize() const {
  if (!m_around) return Vec2(0);
  Vec2 size = m_around->size(), span = m_around->m_anchors.max - m_around->m_anchors.min;
  return {span.x == 0 ? size.x : 0, span.y == 0 ? size.y : 0};
}

void Rectangle::childResized(const Rectangle& child) {
  if (m_around.get() == &child) changed();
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
  if (m_isSettled) layOut();
}

void Rectangle::settle() {
  if (!m_isSettled || m_parent != Ref<Object>(object().parent())) layOut();
}

void Rectangle::layOut() {
  Object* parent = object().parent();
  m_wasMoved = m_wasMoved || (m_isPlaced && m_parent != Ref<Object>(parent));
  m_parent = parent;
  m_isPlaced = m_isSettled = true;  // already now, since the child that it encloses asks for its size
  Ref<Rectangle> above = parent ? parent->get<Rectangle>() : nullptr;
  Vec2 outer = above ? above->size() : parent ? Vec2(0) : Screen::kReference;
  Vec2 outerPivot = above ? above->m_pivot : Vec2(0.5f);

  Vec2 span = m_anchors.max - m_anchors.min;
  m_spanned = span * outer + enclosedSize();
  Vec2 size = glm::max(addedSize() + m_spanned, Vec2(0));

  // This point of the widget lies on the anchor. It is the pivot, or without one the edge that the anchor names.
  Vec2 point = m_pivot;
  for (int axis = 0; axis < 2; ++axis)
    if (!m_hasPivot) point[axis] = span[axis] == 0 ? m_anchors.min[axis] : 0.5f;
  Vec2 origin = (m_anchors.min + span * point - outerPivot) * outer + (m_pivot - point) * size;

  if (!std::exchange(m_wasMoved, false) && origin != m_origin) {
    Vec3 position = object().localPosition();
    object().setLocalPosition(position + Vec3(origin - m_origin, 0));
  }
  m_origin = origin;
  if (size == m_size) return;
  m_size = size;
  tellResized();
}

// The children are at their new places before a component looks at them or moves them.
void Rectangle::tellResized() {
  for (const Ref<Object>& child : object().children())
    if (Ref<Rectangle> rectangle = child ? child->get<Rectangle>() : nullptr) rectangle->changed();
  object().eachComponent([](Component& component) {
    // The component before this one may have destroyed it.
    if (Ref(&component) && component.type().hooks().has(Hook::RectResized))
      guarded("resizing", &component, [&] { component.onRectResized(); });
  });
  Object* parent = object().parent();
  if (!parent) return;
  if (Ref<Rectangle> above = parent->get<Rectangle>()) above->childResized(*this);
  parent->eachComponent([](Component& component) {
    if (Ref(&component) && component.type().derivesFrom(Widget::description))
      guarded("resizing", &component, [&] { static_cast<Widget&>(component).childResized(); });
  });
}
