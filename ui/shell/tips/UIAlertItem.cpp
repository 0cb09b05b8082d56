/*
 * Shows one tip: showTip() sets the text, fits the label to it and places the object, then fly()
 * runs the movement over several frames. The callback is stored before the flight starts, since
 * fly() calls it at the top point and again at the end.
 */
#include "ui/shell/tips/UIAlertItem.h"

#include "engine/animation/Motion.h"
#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "ui/shell/panels/UIManager.h"

// The cast picks the overload that takes only a text.
const Class UIAlertItem::description =
    Class::of<UIAlertItem>("UIAlertItem")
        .field("tipLabel", &UIAlertItem::tipLabel)
        .operation("showTip", static_cast<void (UIAlertItem::*)(const std::string&)>(&UIAlertItem::showTip));

namespace {

constexpr float kPop = 0.15f;  // seconds
constexpr float kLeave = 0.3f;

}  // namespace

void UIAlertItem::onCreated() {
  if (!tipLabel) tipLabel = object().getBelow<Text>();
  object().makeLastSibling();
}

void UIAlertItem::showTip(const std::string& tips, float delayTime, float time, Vec3 fromPos, Vec3 toPos,
                          Vec3 endPos, OnAlertTipFinish evt) {
  mEvt = std::move(evt);
  // Text of nothing but line breaks becomes empty, because npos + 1 is 0.
  tipLabel->setText(tips.substr(0, tips.find_last_not_of('\n') + 1));  // lists end with an empty line
  Rectangle& room = tipLabel->rectangle();
  room.setSize(tipLabel->naturalSize(room.size().x));  // a short tip covers little of what lies below
  object().setLocalPosition(fromPos);
  object().setActive(true);
  fly(delayTime, time, toPos, endPos);
}

void UIAlertItem::showTip(const std::string& tips) {
  UIManager& manager = *UIManager::instance;
  showTip(
      tips, 0, manager.defaultTime, manager.defaultFromPos, manager.defaultTopPos, manager.defaultEndPos, {});
}

float UIAlertItem::untilItRises() const {
  return float(m_risesAt - Clock::now());
}

// With a delay of 1 and a time of 2, it pops up at 0.8 seconds, rises at 1, reaches the top at 2
// and is gone at 2.3.
Routine UIAlertItem::fly(float delay, float time, Vec3 to, Vec3 end) {
  m_risesAt = Clock::now() + delay;
  object().setLocalScale(Vec3(0));
  co_await seconds(delay - kStands);
  Motion::scale(object(), Vec3(1), kPop).ease(Ease::OutBack);
  // Waits for what is really left, so a late frame in the first wait does not delay the rise.
  co_await seconds(untilItRises());
  co_await Motion::move(object(), to, time / 2).ease(Ease::Linear);
  mEvt(this, true);
  Motion::scale(object(), Vec3(0), kLeave).ease(Ease::InCubic);
  co_await Motion::move(object(), end, kLeave).ease(Ease::InQuad);
  object().setActive(false);
  mEvt(this, false);
}
