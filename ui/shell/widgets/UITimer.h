// Counts down to a moment, once a second, as long as its object is switched on.
//
//   timer->init({*this, &GiftUI::open}, {}, steadyNow().plusSeconds(90), UITimer::TypeTimer::Minuts_Seconds, true);   // "01:30"
#pragma once

#include <optional>

#include "core/time/Countdown.h"
#include "engine/base/Callback.h"
#include "engine/base/Routine.h"
#include "engine/ui/Text.h"

enum class TypeTimer { Hours_Minuts_Seconds, Minuts_Seconds, Seconds };

class UITimer : public Component {
 public:
  static const Class description;

  Ref<Text> m_textTime;

  // `callback_finish` is called every second from then on, until the timer stops. `callback_update` hears the seconds that
  // are left. Without `isClearLastTime` a countdown that still runs keeps its end.
  void init(const Callback<>& callback_finish, const Callback<int>& callback_update, const Date& timeFinish,
            TypeTimer type, bool isClearLastTime);
  // Shows a wait that goes on while the game is closed. `callback_update` hears of each of its seconds, and then that 0 are left.
  void init(const Callback<int>& callback_update, const Countdown& wait, int seconds, TypeTimer type);
  void StopTime() { m_ticking.stop(); }
  void RefreshTime(const std::string& st);

 private:
  Routine UpdateTime();

  struct Wait {
    Countdown countdown;
    int seconds;
  };

  Date m_timeFinish;
  std::optional<Wait> m_wait;  // it says when it ends, also after the clock was set back
  Callback<> m_callbackFinish;
  Callback<int> m_callbackUpdate;
  const char* m_stringFormat = "";
  RoutineSlot m_ticking;
};
