/*
 * Queues messages under a mutex and hands them to scene objects by name. send() only appends;
 * deliver() takes what is due and calls the named operation on each component of the receiver that
 * has it open. A message that no component takes ends in a warning.
 */
#include "engine/device/DeviceMessages.h"

#include <mutex>

#include "engine/base/Clock.h"
#include "engine/base/Console.h"
#include "engine/scene/Class.h"
#include "engine/scene/Scene.h"

namespace {

struct Message {
  std::string object, operation, text;
  float seconds;  // until it is delivered
};
std::mutex guard;
std::vector<Message> waiting;

// Keeps the messages that still wait in front and cuts off the due ones, both in the order of
// sending. With steps of 0.02, a message of 0.05 seconds goes to 0.03, 0.01 and -0.01, so the
// third call takes it.
std::vector<Message> takeDue() {
  std::lock_guard lock(guard);
  for (Message& message : waiting) message.seconds -= Clock::realDelta();
  auto isLate = [](const Message& message) { return message.seconds > 0; };
  auto due = std::stable_partition(waiting.begin(), waiting.end(), isLate);
  std::vector<Message> taken(std::make_move_iterator(due), std::make_move_iterator(waiting.end()));
  waiting.erase(due, waiting.end());
  return taken;
}

void deliverOne(const Message& message) {
  Ref<Object> receiver = Scene::find(message.object);
  bool isHeard = false;
  if (receiver)
    receiver->eachComponent([&](Component& component) {
      const Operation* operation = component.type().findOperation(message.operation);
      if (!operation || !operation->isOpen) return;
      isHeard = true;
      operation->call(component, message.text);
    });
  if (!isHeard)
    Console::warning("nobody takes the device's answer {} to {}", message.operation, message.object);
}

}  // namespace

void DeviceMessages::send(std::string object, std::string operation, std::string text, float seconds) {
  std::lock_guard lock(guard);
  waiting.push_back({std::move(object), std::move(operation), std::move(text), seconds});
}

void DeviceMessages::deliver() {
  // takeDue() has released the lock when it returns, so an operation may call send() without a
  // deadlock.
  for (const Message& message : takeDue()) deliverOne(message);
}

void DeviceMessages::forget() {
  std::lock_guard lock(guard);
  waiting.clear();
}
