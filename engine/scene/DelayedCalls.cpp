#include "engine/scene/DelayedCalls.h"

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"

namespace {

struct Waiting {
  Ref<Component> component;
  const Operation* operation;
  double due;
  float interval;  // 0: only once
};
std::vector<Waiting> waiting;

struct Ending {
  Ref<Object> object;
  double due;
};
std::vector<Ending> endings;

bool concerns(const Waiting& call, const Component& component, std::string_view operation) {
  return call.component == Ref(const_cast<Component&>(component)) &&
         (operation.empty() || call.operation->name == operation);
}

}  // namespace

void DelayedCalls::add(Component& component, std::string_view name, float delay, float interval) {
  const Operation* operation = component.type().findOperation(name);
  if (!operation) throw std::logic_error(component.path() + " has no operation " + std::string(name));
  waiting.push_back({component, operation, Clock::now() + delay, interval});
}

void DelayedCalls::cancel(const Component& component, std::string_view operation) {
  // Only emptied: the list may be in the middle of its step.
  for (Waiting& call : waiting)
    if (concerns(call, component, operation)) call.component = nullptr;
}

bool DelayedCalls::isWaiting(const Component& component, std::string_view operation) {
  return std::any_of(waiting.begin(), waiting.end(),
                     [&](const Waiting& call) { return concerns(call, component, operation); });
}

void DelayedCalls::destroy(Object& object, float delay) {
  endings.push_back({object, Clock::now() + delay});
}

void DelayedCalls::step() {
  double now = Clock::now();
  for (std::size_t i = 0, count = waiting.size(); i < count; ++i) {
    Waiting call = waiting[i];  // the call may add others
    if (!call.component || call.due > now) continue;
    if (call.interval > 0) {
      waiting[i].due = std::max(call.due + call.interval, now);
    } else {
      waiting[i].component = nullptr;
    }
    call.operation->call(*call.component, {});
  }
  std::erase_if(waiting, [](const Waiting& call) { return !call.component; });

  for (Ending& ending : endings)
    if (ending.object && ending.due <= now) std::exchange(ending.object, nullptr)->destroy();
  std::erase_if(endings, [](const Ending& ending) { return !ending.object; });
}
