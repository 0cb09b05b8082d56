// A sequence that waits between its steps.
//
//   Routine PausePanel::closeLater(float delay) {   // parameters by value: the caller's are gone after a
//   wait
//     co_await seconds(delay);
//     while (busy) co_await nextFrame();
//     hide();
//   }
//
// Calling it starts it: it runs to its first wait inside the call. It belongs to the component (or object)
// whose member it is, or else to the first of its parameters that is one, and ends with the step it is in
// when that object is switched off or destroyed. Who waits for a routine goes on when it ends, whatever ended
// it.
#pragma once

#include <coroutine>
#include <functional>
#include <memory>
#include <utility>

#include "engine/base/Ref.h"

class Component;
class Object;
struct Task;

class Routine {
 public:
  struct promise_type;

  Routine() = default;  // one that has ended
  bool isRunning() const { return m_handle.target(); }
  void stop() const;  // in the middle of a step: after it

  static void stopAllOf(const Component& component);

  // For the engine: the steps of a frame, and what follows an object that was switched off.
  static void frameStep();
  static void fixedStep();
  static void stopInactive();

 private:
  explicit Routine(const Entity* promise) : m_handle(promise) {}
  Handle m_handle;
};

// What a routine can wait for.
struct Wait {
  enum class For { Frame, Time, FixedStep, Condition, End };
  For what = For::Frame;
  double until = 0;
  std::function<bool()> isOver;
  Routine routine;
};

Wait nextFrame();
Wait seconds(float scaled);
Wait realSeconds(float seconds);
Wait fixedStep();
Wait until(std::function<bool()> condition);  // tested once a frame
Wait ended(Routine routine);
Wait done(std::shared_ptr<const Task> task);

// A place for one routine of a kind: starting another stops the one that runs.
//   m_closing.start(*this, &PausePanel::closeLater, 0.5f);
class RoutineSlot {
 public:
  template <class Self, class... P, class... A>
  void start(Self& self, Routine (Self::*body)(P...), A&&... arguments) {
    m_routine.stop();
    Routine started = (self.*body)(std::forward<A>(arguments)...);
    if (m_routine.isRunning())
      started.stop();  // its first step has started another one
    else
      m_routine = started;
  }
  void stop() { m_routine.stop(); }
  bool isRunning() const { return m_routine.isRunning(); }
  Routine routine() const { return m_routine; }

 private:
  Routine m_routine;
};

// ---------------------------------------------------------------------------------------------------------

struct Routine::promise_type : Entity {
  // Sees the routine's parameters, the object of a member function first.
  template <class... P>
  explicit promise_type(P&... parameters) : promise_type(OwnedBy{ownerAmong(parameters...)}) {}
  ~promise_type() override;

  std::string path() const override;
  Routine get_return_object() { return Routine(this); }
  void unhandled_exception();
  void return_void() {}

  struct Start {
    bool mayRun;
    bool await_ready() const { return mayRun; }
    void await_suspend(std::coroutine_handle<>) const {}
    void await_resume() const {}
  };
  Start initial_suspend();
  std::suspend_never final_suspend() noexcept { return {}; }

  struct Pause {
    promise_type* promise;
    bool isOver;
    bool await_ready() const { return isOver; }
    void await_suspend(std::coroutine_handle<>) const { promise->m_isStepping = false; }
    void await_resume() const {}
  };
  Pause await_transform(Wait wait);
  Pause await_transform(const Routine& routine) { return await_transform(ended(routine)); }
  Pause await_transform(std::shared_ptr<const Task> task) { return await_transform(done(std::move(task))); }

 private:
  friend class Routine;
  friend class RoutineList;

  struct OwnedBy {
    const Entity* entity;
  };
  explicit promise_type(OwnedBy owner);

  template <class First, class... Rest>
  static const Entity* ownerAmong(const First& first, const Rest&... rest) {
    if constexpr (std::is_base_of_v<Entity, First>)
      return &first;
    else if constexpr (requires { first.handle().target(); })
      return first.handle().target();
    else
      return ownerAmong(rest...);
  }
  static const Entity* ownerAmong() = delete;  // a routine belongs to a component or an object

  const Object* object() const;  // none once it or the owner is gone
  bool isDue(Wait::For step) const;
  void resume();

  Handle m_owner, m_object;
  Wait m_wait;
  int m_waitingSince = 0;   // the frame, or the fixed step
  std::size_t m_place = 0;  // among all routines
  bool m_isStepping = true;
  bool m_isStopped = false;
};
