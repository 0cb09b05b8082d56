// A button of a fight that has to fill up again after each use, while the fight runs.
#pragma once

#include "engine/base/Routine.h"
#include "engine/scene/Component.h"

class Image;
class Text;
class TweenAnimation;

class CoolingButton : public Component {
 public:
  static const Class description;

  // Set by the layout.
  Ref<Image> m_imageCD, m_imageIcon;       // the rest of the waiting time, and what the button does
  Ref<Text> m_textCD;                      // its seconds
  Ref<TweenAnimation> m_tweenAniamtion;    // when it is over
  Ref<Object> m_objectActive;              // while the button can be used
  Ref<Object> m_objectOnce, m_objectLoop;  // a blast when it can be used again, and a glow from then on
  float m_FloopDelay = 1;                  // seconds between the two

  virtual void OnClickSkill() = 0;  // for fingers: it says why nothing happens
  void initPop();                   // the motion that shows that the wait is over
  void refresh();                   // what it does may have become usable

  void onEnabled() override;
  void onFrame() override;

 protected:
  virtual bool isUsable() const { return true; }  // at all, now or later
  virtual float fullTime() const = 0;             // seconds that it waits after a use
  virtual float shade() const;                    // the share of it that is dark
  bool isCool() const { return m_time <= 0; }
  void coolDown(float seconds);
  void makeReady();  // without a blast
  void refreshTime();

 private:
  void playOnce();
  Routine playLoop();

  float m_time = 0;  // seconds until it can be used
  RoutineSlot m_looping;
};
