// The base of small effects for widgets. An effect waits, changes something for a time, and may repeat that.
//
//   <image><UIDotweenScaleEffect startSize="2" targetSize="1" duration="0.2" isEnable="true"/></image>
//
//   for (auto& effect : object().getAllBelow<UITweenEffectBase>()) effect->Init();      // begins anew
#pragma once

#include "engine/base/Callback.h"
#include "engine/scene/Component.h"

class UITweenEffectBase : public Component {
 public:
  static const Class description;

  float delay = 0, duration = 0;  // seconds; the delay comes only once
  int loopTimer = 1;              // how often; without an end when it is 0 or less
  bool isEnable = false;          // begins by itself whenever it is switched on

  void Init(const Callback<>& _callback = {});  // the callback runs at the end of the last time

  void onEnabled() override;
  void onFrame() override;
  void onDisabled() override;  // back to where it began

 protected:
  virtual void OnInit() = 0;               // each time begins
  virtual void OnUpdate(float share) = 0;  // how much of the time is over; at last 1
  virtual void Reset() = 0;

 private:
  bool advance();

  float curDelay = 0, curTime = 0;
  int curLoopTimer = 0;
  bool showEffect = false;  // it runs
  bool isInit = false;      // it has run at least once
  Callback<> callback;
};
