/*
 * Takes an effect through its delay and its repeats, while the subclass does what can be seen.
 * Init clears the counters and starts it; onFrame uses up the delay, then advances the time until
 * the last repeat is over and the callback runs.
 */
#include "ui/shell/effects/UITweenEffectBase.h"

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"

const Class UITweenEffectBase::description =
    Class::of<UITweenEffectBase>("UITweenEffectBase")
        .FIELDS(UITweenEffectBase, delay, duration, loopTimer, isEnable);

void UITweenEffectBase::Init(const Callback<>& _callback) {
  callback = _callback;
  curDelay = curTime = 0;
  curLoopTimer = 0;
  showEffect = isInit = true;
  OnInit();
}

void UITweenEffectBase::onEnabled() {
  if (isEnable) Init();
}

void UITweenEffectBase::onDisabled() {
  // Before the first Init a subclass may not have noted its start value, so there is nothing to go
  // back to.
  if (isInit) Reset();
}

void UITweenEffectBase::onFrame() {
  if (!showEffect) return;
  if (curDelay < delay) {
    curDelay += Clock::delta();
  } else if (advance()) {
    ++curLoopTimer;
    if (curLoopTimer == loopTimer) {
      showEffect = false;
      callback();
    } else {
      curTime = 0;
      OnInit();
    }
  }
}

// Answers whether this time is over.
bool UITweenEffectBase::advance() {
  // Ends at once without OnUpdate, whose share would be a division by 0.
  if (duration <= 0) return true;
  curTime = std::min(curTime + Clock::delta(), duration);
  OnUpdate(curTime / duration);
  return curTime >= duration;
}
