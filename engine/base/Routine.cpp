/*
 * Holds the started routines in two containers, a list in order of start and a map by object, and
 * moves them on in `frameStep` and `fixedStep`. A promise enters both containers in its
 * constructor and leaves both in its destructor. Each `co_await` stores a `Wait` in the promise,
 * which `RoutineList::step` later tests with `isDue` before it resumes the coroutine. Stopping
 * just marks a promise and retires it; a later step destroys the coroutine once it is suspended.
 */
#include "engine/base/Routine.h"

#include "engine/base/Clock.h"
#include "engine/base/Console.h"
#include "engine/base/Guard.h"
#include "engine/base/Task.h"
#include "engine/scene/Object.h"
#include "engine/scene/Standstill.h"

using Promise = Routine::promise_type;

namespace {

std::vector<Promise*> routines;  // in the order of their starts; none where one has ended
std::unordered_multimap<Handle, Promise*, std::hash<Handle>, std::equal_to<>,
                        Recycling<std::pair<const Handle, Promise*>>>
    byObject;

// A component stands for the object it sits on, and an object for itself. Any other owner, or
// none, gives null.
const Object* objectOf(const Entity* owner) {
  auto component = dynamic_cast<const Component*>(owner);
  return component ? &component->object() : dynamic_cast<const Object*>(owner);
}

}  // namespace

Promise::promise_type(OwnedBy owner)
    : m_owner(owner.entity), m_object(objectOf(owner.entity)), m_place(routines.size()) {
  routines.push_back(this);
  byObject.emplace(m_object, this);
}

Promise::~promise_type() {
  // Leaves an empty place instead of erasing it, because `step` may be walking the list by index
  // right now. `closeGaps` removes it later.
  routines[m_place] = nullptr;
  auto [first, last] = byObject.equal_range(m_object);
  byObject.erase(std::find_if(first, last, [this](const auto& entry) { return entry.second == this; }));
}

std::string Promise::path() const {
  return pathOf(m_owner.target());
}

// The exception ends here. The coroutine then runs to its final suspend, which does not suspend,
// so it ends as if it had returned.
void Promise::unhandled_exception() {
  reportError("a routine", path());
}

// A component may be gone while its object lives on, so the owner is tested first.
const Object* Promise::object() const {
  return m_owner.target() ? static_cast<const Object*>(m_object.target()) : nullptr;
}

Promise::Start Promise::initial_suspend() {
  const Object* object = this->object();
  bool mayRun = object && object->isActive();
  if (!mayRun) {
    Console::warning("a routine was started on {}, which is not active", path());
    // `Start` does not clear this flag when it suspends. If it stayed true, `step` would take the
    // routine for a running one and never destroy it.
    m_isStepping = false;
    Routine(this).stop();
  }
  return {mayRun};
}

Promise::Pause Promise::await_transform(Wait wait) {
  bool isOver = wait.what == Wait::For::End && !wait.routine.isRunning();
  m_wait = std::move(wait);
  m_waitingSince = m_wait.what == Wait::For::FixedStep ? Clock::fixedStep() : Clock::frame();
  // A stopped routine has to suspend here even if its wait is over, since it can be destroyed only
  // while suspended.
  return {this, isOver && !m_isStopped};
}

// Whoever waits for another routine still hears of its end.
bool Promise::standsStill(Wait::For step) {
  const Object* object = step == Wait::For::End ? nullptr : this->object();
  if (!object || !Standstill::holds(*object)) return false;
  // Moves the end of the wait along with the clock, so a routine with two seconds left still has
  // two left after the standstill.
  if (step == Wait::For::Frame && m_wait.what == Wait::For::Time) m_wait.until += Clock::delta();
  return true;
}

bool Promise::isDue(Wait::For step) const {
  // Comes before the tests of `step`, so waiting for a routine's end can be over in a step of any
  // kind.
  if (m_wait.what == Wait::For::End) return !m_wait.routine.isRunning();
  if (step == Wait::For::End) return false;
  if ((m_wait.what == Wait::For::FixedStep) != (step == Wait::For::FixedStep)) return false;
  if (step == Wait::For::FixedStep) return m_waitingSince != Clock::fixedStep();
  // A wait never ends in the frame it began in, so a loop around `nextFrame()` takes one turn a
  // frame.
  if (m_waitingSince == Clock::frame()) return false;
  if (m_wait.what == Wait::For::Time) return Clock::now() >= m_wait.until;
  if (m_wait.what != Wait::For::Condition) return true;
  bool isOver = false;
  // A condition that throws stops its routine, or it would fail again in each frame.
  if (!guarded("the condition of a routine", m_owner.target(), [&] { isOver = m_wait.isOver(); }))
    Routine(this).stop();
  return isOver && !m_isStopped;  // the condition may have stopped the routine
}

void Promise::resume() {
  m_isStepping = true;
  // The coroutine may run to its end in this call and destroy the promise, so nothing here may
  // touch `this` afterwards.
  std::coroutine_handle<Promise>::from_promise(*this).resume();
}

// Steps through all routines, but not through those that start meanwhile: they have had their first step.
class RoutineList {
 public:
  static bool step(Wait::For kind) {
    bool any = false;
    // Goes by index, as a resumed routine may start others and the list may then move in memory.
    for (std::size_t i = 0, count = routines.size(); i < count; ++i) {
      if (routines[i] && !routines[i]->m_isStopped && !routines[i]->m_isStepping &&
          !routines[i]->standsStill(kind) && routines[i]->isDue(kind)) {
        routines[i]->resume();
        any = true;
      }
      // The place is read again because the routine may have ended and emptied it. One that is
      // still in its step is left for later.
      if (routines[i] && routines[i]->m_isStopped && !routines[i]->m_isStepping) end(*routines[i]);
    }
    return any;
  }

  // Renumbers the promises, whose destructors rely on `m_place`. It must not run during a `step`,
  // whose index would then point to another routine.
  static void closeGaps() {
    std::erase(routines, nullptr);
    for (std::size_t i = 0; i < routines.size(); ++i) routines[i]->m_place = i;
  }

 private:
  static void end(Promise& promise) { std::coroutine_handle<Promise>::from_promise(promise).destroy(); }
};

void Routine::stop() const {
  auto promise = static_cast<Promise*>(m_handle.target());
  if (!promise) return;
  promise->m_isStopped = true;
  // From now on it counts as ended. Its memory is freed with the next step of all routines.
  promise->retire();
}

void Routine::stopAllOf(const Component& component) {
  auto [first, last] = byObject.equal_range(Handle(&component.object()));
  // Stopping leaves `byObject` as it is, since entries go with the promise's destructor, so the
  // loop may go on.
  for (; first != last; ++first)
    if (first->second->m_owner == Handle(&component)) Routine(first->second).stop();
}

void Routine::stopAllOf(const Object& object) {
  if (byObject.empty()) return;
  auto [first, last] = byObject.equal_range(Handle(&object));
  for (; first != last; ++first) Routine(first->second).stop();
}

void Routine::frameStep() {
  RoutineList::step(Wait::For::Frame);
  // Goes on with the routines that waited for one that has just ended.
  while (RoutineList::step(Wait::For::End)) {
  }
  RoutineList::closeGaps();
}

void Routine::fixedStep() {
  RoutineList::step(Wait::For::FixedStep);
}

Wait nextFrame() {
  return {};
}
Wait seconds(float scaled) {
  return {.what = Wait::For::Time, .until = Clock::now() + scaled};
}
Wait fixedStep() {
  return {.what = Wait::For::FixedStep};
}
Wait until(Function<bool()> condition) {
  return {.what = Wait::For::Condition, .isOver = std::move(condition)};
}
// The end is fixed when this is called and does not move during a standstill, unlike that of
// `seconds`.
Wait realSeconds(float seconds) {
  return until([end = Clock::realTime() + seconds] { return Clock::realTime() >= end; });
}
Wait ended(Routine routine) {
  return {.what = Wait::For::End, .routine = routine};
}
// The condition shares the task and so keeps it alive during the wait. No task counts as done.
Wait done(std::shared_ptr<const Task> task) {
  return until([task = std::move(task)] { return !task || task->isDone; });
}
