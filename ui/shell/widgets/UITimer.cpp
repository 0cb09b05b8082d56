/*
 * Runs a countdown as a routine that works out the seconds left in each round, writes them to the
 * text and reports them. The two init methods differ in where the end comes from: a fixed date, or
 * a Countdown that is asked again each round. Both set the callbacks and the format before they
 * start the routine, which reads them.
 */
#include "ui/shell/widgets/UITimer.h"

#include "core/log/OstrunLog.h"
#include "core/time/SteadyTime.h"
#include "engine/base/Format.h"
#include "engine/scene/Class.h"

const Class UITimer::description =
    Class::of<UITimer>("UITimer")
        .field("m_textTime", &UITimer::m_textTime)
        .operation("StopTime", &UITimer::StopTime);

namespace {

// 0 hours, 1 minutes, 2 seconds, 3 all minutes, 4 all seconds. Whole days are not counted but in the last one.
const char* formatOf(TypeTimer type) {
  switch (type) {
    case TypeTimer::Hours_Minuts_Seconds:
      return "{0:D2}:{1:D2}:{2:D2}";
    case TypeTimer::Minuts_Seconds:
      return "{3:D2}:{2:D2}";
    default:
      return "{4}";
  }
}

}  // namespace

void UITimer::init(const Callback<>& callback_finish, const Callback<int>& callback_update,
                   const Date& timeFinish, TypeTimer type, bool isClearLastTime) {
  if (!object().isActive()) return;
  // A wait left by the other init would replace m_timeFinish in each round.
  m_wait.reset();
  m_callbackFinish = callback_finish;
  m_callbackUpdate = callback_update;
  // A countdown that has run out takes the new end even without the flag.
  if (isClearLastTime || steadyNow() >= m_timeFinish) m_timeFinish = timeFinish;
  m_stringFormat = formatOf(type);
  m_ticking.start(*this, &UITimer::UpdateTime);
}

void UITimer::init(const Callback<int>& callback_update, const Countdown& wait, int seconds, TypeTimer type) {
  if (!object().isActive()) return;
  m_wait.emplace(wait, seconds);
  // Drops the callback of an earlier init, which UpdateTime would otherwise call at the end.
  m_callbackFinish = {};
  m_callbackUpdate = callback_update;
  m_stringFormat = formatOf(type);
  m_ticking.start(*this, &UITimer::UpdateTime);
}

Routine UITimer::UpdateTime() {
  while (true) {
    if (m_wait) m_timeFinish = m_wait->countdown.end(m_wait->seconds);
    if (steadyNow() >= m_timeFinish) m_callbackFinish();
    double rest = std::max(0.0, m_timeFinish.secondsSince(steadyNow()));
    // Cuts off the fraction: with 2.4 seconds left it shows 2 and waits 0.4, so the next round
    // finds a little under 2 and shows 1.
    int left = int(rest);
    // 3700 seconds give 1 hour, 1 minute and 40 seconds, or 61:40 in the format without hours.
    int hours = left / 3600 % 24, minutes = left / 60 % 60;
    RefreshTime(fillIn(m_stringFormat, hours, minutes, left % 60, hours * 60 + minutes, left));
    m_callbackUpdate(left);
    // Until the next number. Waits of a whole second all end a little late, and would leave one out now and then.
    co_await seconds(rest > 0 ? float(rest - left) : 1);
  }
}

void UITimer::RefreshTime(const std::string& st) {
  OstrunLog::Log("st=", st);
  if (m_textTime) m_textTime->setText(st);
}
