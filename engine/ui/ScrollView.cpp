#include "engine/ui/ScrollView.h"

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Pointer.h"

const Class ScrollView::description =
    Class::of<ScrollView, Widget>("ScrollView")
        .field("horizontal", &ScrollView::isHorizontal)
        .field("vertical", &ScrollView::isVertical)
        .field("scrolled", &ScrollView::scrolled);

namespace {

// The first three are rates: after a second, a movement with rate r has 1 / e^r of its way before it.
constexpr float kSlowing = 4;       // a content that a finger has thrown comes to rest
constexpr float kPullingBack = 12;  // a content beyond its end comes back
constexpr float kSliding = 18;      // a widget is scrolled into sight
constexpr float kStill = 5;         // canvas units a second; a slower content stops
constexpr float kSlow = 60;         // canvas units a second; a slower content seems to stand still
constexpr float kGive = 0.4f;       // a content beyond its end moves by this share of the finger's way
constexpr double kHeld = 0.1;       // a finger that rests for so many seconds does not throw the content
constexpr Vec2 kRoom{24};  // space around a widget that was scrolled into sight, for the frame of a focus

// How far something has to move to lie between `from` and `to`. If it is too long for that, its beginning counts.
float wayInto(float from, float to, float begin, float end) {
  if (begin < from || end - begin > to - from) return from - begin;
  return std::min(to - end, 0.0f);
}

}  // namespace

Ref<Rectangle> ScrollView::content() const {
  return object().childCount() ? object().child(0).get<Rectangle>() : nullptr;
}

Vec2 ScrollView::contentPosition() const {
  Ref<Rectangle> content = this->content();
  return content ? Vec2(content->object().localPosition()) : Vec2(0);
}

void ScrollView::setContentPosition(Vec2 position) {
  Ref<Rectangle> content = this->content();
  if (!content || position == contentPosition()) return;
  content->object().setLocalPosition(Vec3(position, content->object().localPosition().z));
  scrolled.emit();
}

ScrollView::Range ScrollView::range() {
  Rect window = rectangle().bounds();
  Ref<Rectangle> content = this->content();
  if (!content) return {};
  Vec2 scale = content->object().localScale();
  Vec2 size = content->size() * scale, pivot = content->pivot() * size;
  Vec2 showsStart = Vec2(window.x, window.top() - size.y) + pivot;
  Vec2 showsEnd = Vec2(window.right() - size.x, window.y) + pivot;
  // A content that is smaller than the window stays in the upper left corner.
  return {
      {std::min(showsStart.x, showsEnd.x), showsStart.y}, {showsStart.x, std::max(showsStart.y, showsEnd.y)}};
}

Vec2 ScrollView::excess(Vec2 position) {
  Range range = this->range();
  return position - glm::clamp(position, range.least, range.most);
}

// The content moves to the left to show its right end, and up to show its lower end.
Vec2 ScrollView::share() {
  Range range = this->range();
  Vec2 way = range.most - range.least, position = contentPosition();
  return {way.x > 0 ? (range.most.x - position.x) / way.x : 0,
          way.y > 0 ? (position.y - range.least.y) / way.y : 0};
}

void ScrollView::setShare(Vec2 share) {
  Range range = this->range();
  Vec2 way = range.most - range.least;
  setContentPosition({range.most.x - share.x * way.x, range.least.y + share.y * way.y});
}

// A content without an anchor in its layout begins in the upper left corner.
void ScrollView::onPlaced() {
  Ref<Rectangle> content = this->content();
  if (content && content->anchor() == Anchor::Center) content->setAnchor(Anchor::TopLeft);
}

// The window may have been switched off during a drag, while the content was beyond its end.
void ScrollView::onEnabled() {
  m_finger = kNobody;
  keepInside();
}

// Brings a content back that has become shorter, for example because rows were sold. A finger may be dragging it.
void ScrollView::keepInside() {
  if (!isRunning()) return;
  Vec2 over = excess(contentPosition());
  if (over == Vec2(0)) return;
  m_start -= over;
  m_speed = Vec2(0);
  setContentPosition(contentPosition() - over);
}

bool ScrollView::isMoving() {
  if (m_finger != kNobody) return true;
  float returning = glm::length(excess(contentPosition())) * kPullingBack;
  return m_gliding.isRunning() && glm::length(m_speed) + returning > kSlow;
}

Ref<Object> ScrollView::movingAround(Object& widget) {
  for (Object* object = &widget; object; object = object->parent())
    if (Ref<ScrollView> list = object->get<ScrollView>(); list && list->isMoving()) return object;
  return {};
}

void ScrollView::reveal(Object& widget) {
  if (Ref<Canvas> canvas = widget.getAbove<Canvas>()) canvas->refresh();  // it may be a new row
  for (Object* object = widget.parent(); object; object = object->parent())
    if (Ref<ScrollView> list = object->get<ScrollView>()) list->show(widget);
}

void ScrollView::show(Object& widget) {
  Ref<Rectangle> shown = widget.get<Rectangle>();
  Rect window = rectangle().bounds(), bounds = shown ? shown->bounds() : Rect{};
  Vec2 a = object().toLocal(widget.toWorld(Vec3(bounds.x, bounds.y, 0)));
  Vec2 b = object().toLocal(widget.toWorld(Vec3(bounds.right(), bounds.top(), 0)));
  Vec2 low = glm::min(a, b) - kRoom, high = glm::max(a, b) + kRoom;
  Vec2 way(
      wayInto(window.x, window.right(), low.x, high.x), -wayInto(-window.top(), -window.y, -high.y, -low.y));
  Vec2 position = contentPosition() + way * Vec2(isHorizontal, isVertical);
  position -= excess(position);
  if (!isRunning()) return setContentPosition(position);
  // Even if it is there: a thrown content would take the widget along.
  m_gliding.start(*this, &ScrollView::slide, position);
}

void ScrollView::onPointerDown(const Pointer&) {
  m_gliding.stop();
  m_speed = Vec2(0);
}

// The finger may have stopped the content beyond its end.
void ScrollView::onPointerUp(const Pointer&) {
  m_gliding.start(*this, &ScrollView::glide);
}

void ScrollView::onBeginDrag(const Pointer& pointer) {
  m_gliding.stop();
  m_finger = pointer.finger;
  m_grabbed = Canvas::pointIn(object(), pointer.pressedAt);
  m_start = contentPosition();
  m_speed = Vec2(0);
}

void ScrollView::onDrag(const Pointer& pointer) {
  if (pointer.finger != m_finger) return;
  m_movedAt = Clock::realTime();
  Vec2 way = (Canvas::pointIn(object(), pointer.position) - m_grabbed) * Vec2(isHorizontal, isVertical);
  Vec2 position = m_start + way;
  position -= excess(position) * (1 - kGive);
  if (Clock::realDelta() > 0)
    m_speed = blend(m_speed, (position - contentPosition()) / Clock::realDelta(), 0.5f);
  setContentPosition(position);
}

void ScrollView::onEndDrag(const Pointer& pointer) {
  if (pointer.finger != m_finger) return;
  m_finger = kNobody;
  if (Clock::realTime() - m_movedAt > kHeld) m_speed = Vec2(0);
  m_gliding.start(*this, &ScrollView::glide);
}

Routine ScrollView::glide() {
  while (true) {
    Vec2 over = excess(contentPosition());
    if (glm::length(m_speed) < kStill && glm::length(over) < 0.5f) break;
    co_await nextFrame();
    float time = Clock::realDelta();
    if (over != Vec2(0)) m_speed = Vec2(0);
    m_speed *= std::exp(-kSlowing * time);
    setContentPosition(contentPosition() + m_speed * time - over * (1 - std::exp(-kPullingBack * time)));
  }
  setContentPosition(contentPosition() - excess(contentPosition()));
}

// The first step is done at once, so that it arrives even if it is started again in every frame.
Routine ScrollView::slide(Vec2 position) {
  m_speed = Vec2(0);
  while (true) {
    Vec2 end = position - excess(position);  // the range may change on the way
    if (glm::distance(contentPosition(), end) < 0.5f) co_return setContentPosition(end);
    setContentPosition(blend(contentPosition(), end, 1 - std::exp(-kSliding * Clock::realDelta())));
    co_await nextFrame();
  }
}
