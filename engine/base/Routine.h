// A sequence that waits between its steps.
//
//   Routine PausePanel::closeLater(float delay) {
//     co_await seconds(delay);
//     while (busy) co_await nextFrame();
//     hide();
//   }
//
// A call starts the routine, which runs to its first wait before the call returns. Its parameters are values, since a
// reference would outlive what it refers to.
//
// A routine belongs to the component or object whose member it is, or else to the first parameter that is one. When
// that object is switched off or destroyed, the routine finishes its present step and ends. Whoever waits for a routine
// goes on when it ends, for whatever reason.
#pragma once

#include <coroutine>
#include <memory>
#include <utility>

#include "engine/base/Function.h"
#include "engine/base/Ref.h"

class Component;
class Object;
struct Task;

class Routine {
 public:
  struct promise_type;

  Routine() = default;  // like one that has ended
  bool isRunning() const { return m_handle.target(); }
  void stop() const;  // a step that is running is finished first

  static void stopAllOf(const Component& component);
  static void stopAllOf(const Object& object);  // for the engine, when the object is switched off

  // The engine calls these.
  static void frameStep();
  static void fixedStep();

 private:
  explicit Routine(const Entity* promise) : m_handle(promise) {}
  Handle m_handle;
};

// Something that a routine can wait for.
struct Wait {
  enum class For { Frame, Time, FixedStep, Condition, End };
  For what = For::Frame;
  double until = 0;
  Function<bool()> isOver;
  Routine routine;
};

Wait nextFrame();
Wait seconds(float scaled);
Wait realSeconds(float seconds);
Wait fixedStep();
Wait until(Function<bool()> condition);  // tested once a frame
Wait ended(Routine routine);
Wait done(std::shared_ptr<const Task> task);

// A place for one routine: starting another one stops the one that runs.
//
//   m_closing.start(*this, &PausePanel::closeLater, 0.5f);
class RoutineSlot {
 public:
  template <class Self, class... P, class... A>
  void start(Self& self, Routine (Self::*body)(P...), A&&... arguments) {
    m_routine.stop();
    Routine started = (self.*body)(std::forward<A>(arguments)...);
    if (m_routine.isRunning())
      started.stop();  // its first step has started another routine here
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
  // The compiler hands over the routine's parameters. For a member function the object comes first.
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
  bool standsStill(Wait::For step);
  bool isDue(Wait::For step) const;
  void resume();

  Handle m_owner, m_object;
  Wait m_wait;
  int m_waitingSince = 0;   // the frame, or the fixed step
  std::size_t m_place = 0;  // among all routines
  bool m_isStepping = true;
  bool m_isStopped = false;
};
