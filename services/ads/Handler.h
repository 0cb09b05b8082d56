// The clock of the advertisements. What it runs at its time comes one a frame, in the order in which it came due.
//
//   GHandler::Timer retry = GHandler::WaitForMillSeconds(60000, [] { load(); });
//   retry.stop();
#pragma once

#include <map>

#include "engine/base/Function.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

class Handler : public Component {
 public:
  static const Class description;
  static Handler& Instance();                                // made when there is none
  static void ExecuteOnMainThread(Function<void()> action);  // in a later frame

  static int waiting();  // how many actions

  void onFrame() override;
  void onPaused() override;
  void onResumed() override;

 private:
  friend struct GHandler;
  using Moment = std::pair<double, int>;  // in real time, and in the order of the calls

  static inline Singleton<Handler> s_instance;
  std::map<Moment, Function<void()>> m_actions;
  int m_calls = 0;
  double m_pausedAt = 0;
};

struct GHandler {
  class Timer {
   public:
    Timer() = default;
    bool isRunning() const;
    void stop();

   private:
    friend GHandler;
    explicit Timer(Handler::Moment moment) : m_moment(moment) {}
    Handler::Moment m_moment;
  };

  static Timer WaitForMillSeconds(std::int64_t delay, Function<void()> action);
};
