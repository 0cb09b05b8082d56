// Shows the parts of an effect some time after it was switched on: once, or again and again.
//
//   <ZorvinDelay delayTime="0.5"/>                  after half a second
//   <Delay delayTime="0.5" loopDelay="3"/>          for three seconds each time
#include "core/toolkit/CommonTools.h"
#include "engine/animation/Animator.h"
#include "engine/base/Clock.h"
#include "engine/base/Routine.h"
#include "engine/scene/Class.h"

namespace {

void setChildrenActive(const Object& object, bool isActive) {
  for (const Ref<Object>& child : object.children()) child->setActive(isActive);
}

}  // namespace

class ZorvinDelay final : public Component {
 public:
  static const Class description;

  float delayTime = 1;  // seconds

  void onEnabled() override { show(); }

 private:
  Routine show() {
    setChildrenActive(object(), false);
    co_await seconds(delayTime);
    setChildrenActive(object(), true);
  }
};
const Class ZorvinDelay::description =
    Class::of<ZorvinDelay>("ZorvinDelay").field("delayTime", &ZorvinDelay::delayTime);

class Delay final : public Component {
 public:
  static const Class description;

  float delayTime = 1, loopDelay = 5;  // seconds

  void onEnabled() override { begin(); }

  void onFrame() override {
    if (curTime < delayTime) {
      curTime += Clock::delta();
      if (curTime >= delayTime) DelayFunc();
    } else if (curLoopTime < loopDelay) {
      curLoopTime += Clock::delta();
      if (curLoopTime >= loopDelay) begin();
    }
  }

 private:
  void begin() {
    setChildrenActive(object(), false);
    curTime = curLoopTime = 0;
  }

  void DelayFunc() {
    setChildrenActive(object(), true);
    CommonTools::PlayEffect(object());
    for (const auto& animator : object().getAllBelow<Animator>()) animator->rebind();
  }

  float curTime = 0, curLoopTime = 0;
};
const Class Delay::description = Class::of<Delay>("Delay").FIELDS(Delay, delayTime, loopDelay);
