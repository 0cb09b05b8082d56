// The base of animations that layouts put on their widgets. An animation plays its intro, stays shown, and plays its outro
// when it is asked to, or by itself after `timerToEnd`.
//
//   <image><WQAlphaAnima endAlpha="1" startSpeed="2" startOnEnable="true" timerToEnd="3"/></image>
#pragma once

#include "engine/base/Names.h"
#include "engine/scene/Class.h"
#include "engine/scene/Signal.h"

class WQAnimation : public Component {
 public:
  static const Class description;

  // It plays in INTRO and OUTRO, and rests in the others.
  enum class AnimaStatus { SHOW, INTRO, HIDE, OUTRO };
  enum class AnimaType { ALPHA, SCALE, POSITION, SLIDEBOUNCE, SCALEBOUND };
  enum class CURVE { LINE, LN, CONIC, COS };

  Ref<Object> target;  // what it moves: its own object unless set
  Ref<Object> Tag;     // for whoever made the layout
  CURVE mCurve = CURVE::LINE;
  float timeToShow = 0;  // seconds until the intro moves, counted anew by `reset` only
  float timerToEnd = 0;  // seconds from the intro to the outro; without them there is no outro by itself
  bool startOnEnable = false, startOnDisable = false;  // the intro, the outro
  // What happens after an intro or an outro. An animation that is enabled goes on telling that it has finished.
  bool hideAfterIntro = false, hideAfterFinish = false;      // `hideAfterFinish` is for the outro
  bool disableAfterIntro = false, disableAfterOutro = true;  // `disableAfterOutro` is for both
  bool removeAnimaAfterFinished = false;

  // Tells whether it is the intro, and whether it has finished or only begins.
  Signal<Ref<WQAnimation>, bool, bool> callback;
  Signal<Ref<WQAnimation>, bool> onTimeReach;  // true when `timeToShow` is over, false for `timerToEnd`

  AnimaStatus status() const { return mStatus; }
  AnimaType getAnimaType() const { return mType; }

  virtual void startIntro();
  virtual void startOutro();
  virtual void stop();   // at its end
  virtual void reset();  // it waits again before it moves
  void bindTarget(Object& target) { this->target = target; }

  void onCreated() override;
  void onEnabled() override;
  void onFixedStep() override;
  void onDisabled() override;

 protected:
  explicit WQAnimation(AnimaType type) : mType(type) {}

  virtual void onAnimaStart() {}  // the status says what begins
  virtual void onUpdate(float deltaTime) = 0;
  virtual void onAnimationEnd() {}

  bool isPlaying() const { return mStatus == AnimaStatus::INTRO || mStatus == AnimaStatus::OUTRO; }
  bool isIntro() const { return mStatus == AnimaStatus::INTRO || mStatus == AnimaStatus::SHOW; }

  void takeTarget();  // its own object when it has none, or no longer

  // A layout may have swapped the two, and `std::clamp` would end the game.
  static float limited(float value, float least, float most) {
    return std::min(std::max(value, least), most);
  }

  AnimaStatus mStatus = AnimaStatus::HIDE;

 private:
  void start(AnimaStatus status);
  bool hasWaited(float& left, float seconds, bool show);
  void complete();

  AnimaType mType;
  float mStartTime = 0, mEndTime = 0;  // what is left of `timeToShow` and `timerToEnd`; -1 once that was told
  bool stopAtEnd = false;              // the outro follows by itself
  bool autoEnabled = true;             // false while it plays, when it switches itself on and off
};

const Names& names(WQAnimation::CURVE);
