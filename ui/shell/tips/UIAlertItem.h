// A line of text that pops up, rises slowly to its top point, then leaves fast.
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Routine.h"
#include "engine/ui/Text.h"

class UIAlertItem : public Component {
 public:
  static const Class description;
  using OnAlertTipFinish = Callback<Ref<UIAlertItem>, bool>;  // true at its top point, false at the end

  static constexpr float kStands = 0.2f;  // seconds for which it is seen before it rises

  // It rises after `delayTime` seconds; the way to `toPos` takes half of `time`.
  void showTip(const std::string& tips, float delayTime, float time, Vec3 fromPos, Vec3 toPos, Vec3 endPos,
               OnAlertTipFinish evt);
  void showTip(const std::string& tips);  // on the panel manager's usual way

  float untilItRises() const;  // seconds; below 0 when it has begun to

  Ref<Text> tipLabel;  // its own text unless the layout names another

  void onCreated() override;

 private:
  Routine fly(float delay, float time, Vec3 to, Vec3 end);

  OnAlertTipFinish mEvt;
  double m_risesAt = 0;
};
