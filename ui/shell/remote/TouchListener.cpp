/*
 * Follows one press from frame to frame and emits at most one signal for it. The press counts only
 * if it began while the panel was on top, and only once its way is long and level enough.
 * Listeners added through GameHelper::addTouchListener() turn that signal into one of two
 * callbacks.
 */
#include "ui/shell/remote/TouchListener.h"

#include "core/guide/GuidManager.h"
#include "engine/device/Platform.h"
#include "engine/input/Input.h"
#include "engine/render/Screen.h"
#include "engine/scene/Class.h"
#include "engine/ui/Pointers.h"
#include "ui/shell/panels/UIManager.h"

const Class TouchListener::description =
    Class::of<TouchListener>("TouchListener").field("mOnSliderListener", &TouchListener::mOnSliderListener);

void TouchListener::onFrame() {
  // While text is being typed, these letters must not turn a page. D acts like a finger drawn to
  // the left.
  if (platform.hasDevelopmentKeys && isOnTop() && !Input::isAskedForText()) {
    if (Input::wasPressed(kKeyD)) mOnSliderListener.emit(true);
    if (Input::wasPressed(kKeyA)) mOnSliderListener.emit(false);
  }
  if (!Input::isPointerDown()) {
    m_isDrawing = false;
    return;
  }
  Vec2 place = Input::pointerPosition() * Screen::unitsPerPixel();
  bool isNew = !Input::touches().empty() && Input::touches().front().phase == Touch::Phase::Began;
  if (isNew) m_start = place, m_isDrawing = isOnTop();
  Vec2 way = place - m_start;
  // A way of (-150, 60) counts, as 60 is at most 90; (130, 100) does not, as 100 exceeds 78, but
  // the same press may still level out.
  if (!m_isDrawing || std::abs(way.x) < kLength || std::abs(way.y) > std::abs(way.x) * kSteepest) return;
  m_isDrawing = false;
  Pointers::clickNothing();  // it may have begun on a button, which is about another page now
  mOnSliderListener.emit(way.x < 0);
}

bool TouchListener::isOnTop() const {
  Ref<Object> top = UIManager::instance->GetTopPanel();
  Ref<GuidManager> guide = object().get<GuidManager>();
  return top && object().isBelow(*top) && !(guide && guide->isGuiding());
}

void GameHelper::addTouchListener(Component& mb, const Callback<>& callbackLeft,
                                  const Callback<>& callbackRight) {
  // Callbacks are captured by value because the lambda outlives this call.
  mb.object().getOrAdd<TouchListener>().mOnSliderListener.add(
      mb, [callbackLeft, callbackRight](bool isLeft) { isLeft ? callbackRight() : callbackLeft(); });
}
