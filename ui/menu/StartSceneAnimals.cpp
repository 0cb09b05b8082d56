// The two animals that move on the first screen.
#include "engine/animation/ClipPlayer.h"
#include "engine/base/Routine.h"
#include "engine/scene/Class.h"

// Jumps out of the water, and then waits.
class StartSceneFlog final : public Component {
 public:
  static const Class description;

  Ref<ClipPlayer> ani;
  Ref<Object> child;  // its body

  void onFirstFrame() override {
    jump();
    float length = ani->state(kJump).length();
    // Draws the body towards its parent's origin, the more the longer the clip: 0.4 seconds leave
    // 0.6 of the distance, one second or more leaves none.
    child->setLocalPosition(child->localPosition() * (1 - clamp01(length)));
  }
  // Puts the body at a fixed place, whatever onFirstFrame has made of its position.
  void onDisabled() override { child->setLocalPosition({1.831609f, -1.529627f, -1.661295f}); }

 private:
  static constexpr const char *kJump = "JumpFromWater", *kWait = "AwaitLocal";

  // Waits for exactly the length of the jump. The second clip is set to loop before it starts, so
  // the waiting has no end.
  Routine jump() {
    ani->play(kJump);
    co_await seconds(ani->state(kJump).length());
    ani->state(kWait).setWrapMode(WrapMode::Loop);
    ani->play(kWait);
  }
};
const Class StartSceneFlog::description =
    Class::of<StartSceneFlog>("StartSceneFlog").FIELDS(StartSceneFlog, ani, child);

// Flies past after a while.
class StartSceneMonkey final : public Component {
 public:
  static const Class description;

  Ref<ClipPlayer> ani;

  void onEnabled() override { fly(); }

 private:
  // Starts again at each enabling. The object is made active before the clip is played on it,
  // since it may be hidden during the two seconds.
  Routine fly() {
    co_await seconds(2);
    ani->object().setActive(true);
    ani->state("fly").setWrapMode(WrapMode::Once);
    ani->play("fly");
  }
};
const Class StartSceneMonkey::description =
    Class::of<StartSceneMonkey>("StartSceneMonkey").field("ani", &StartSceneMonkey::ani);
