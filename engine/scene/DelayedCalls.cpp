#include "engine/scene/DelayedCalls.h"

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "engine/scene/Standstill.h"

namespace {

struct Waiting {
  Ref<Component> component;
  const Operation* operation;
  double due;
  float interval;
};
std::vector<Waiting> waiting;

struct Ending {
  Ref<Object> target;
  double due;
};
std::vector<Ending> endings;

bool concerns(const Waiting& call, const Component& component, std::string_view operation) {
  return call.component.handle() == Handle(&component) &&
         (operation.empty() || call.operation->name == operation);
}

void run(Waiting& call) {
  Waiting present = call;  // a copy, since the call may add others and so move the list
  if (!present.component) return;
  if (call.interval < 0)
    call.component = nullptr;
  else
    call.due = std::max(call.due + call.interval, Clock::now());
  present.operation->call(*present.component, {});
}

template <class T>
void waitWith(const Ref<T>& target, double& due) {
  if (target && Standstill::holds(*target)) due += Clock::delta();
}

void endDue() {
  std::erase_if(endings, [](const Ending& ending) {
    bool isDue = ending.due <= Clock::now();
    if (isDue && ending.target) ending.target->destroy();
    return isDue || !ending.target;
  });
}

}  // namespace

void DelayedCalls::add(Component& component, std::string_view name, float delay, float interval) {
  const Operation* operation = component.type().findOperation(name);
  if (!operation) throw std::logic_error(component.path() + " has no operation " + std::string(name));
  waiting.push_back({component, operation, Clock::now() + delay, interval});
}

void DelayedCalls::cancel(const Component& component, std::string_view operation) {
  // The entries themselves stay, since a call in the middle of `step` may be the one that cancels.
  for (Waiting& call : waiting)
    if (concerns(call, component, operation)) call.component = nullptr;
}

void DelayedCalls::destroy(Object& object, float delay) {
  endings.push_back({object, Clock::now() + delay});
}

void DelayedCalls::step() {
  for (Waiting& call : waiting) waitWith(call.component, call.due);
  for (Ending& ending : endings) waitWith(ending.target, ending.due);
  static std::vector<std::size_t> due;
  due.clear();
  for (std::size_t i = 0; i < waiting.size(); ++i)
    if (waiting[i].due <= Clock::now()) due.push_back(i);
  // Calls that are due at the same time run in the order in which they were added.
  std::sort(due.begin(), due.end(), [](std::size_t a, std::size_t b) {
    return std::pair(waiting[a].due, a) < std::pair(waiting[b].due, b);
  });
  for (std::size_t i : due) run(waiting[i]);
  std::erase_if(waiting, [](const Waiting& call) { return !call.component; });

  endDue();
}
