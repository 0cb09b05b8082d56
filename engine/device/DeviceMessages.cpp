#include "engine/device/DeviceMessages.h"

#include <mutex>

#include "engine/base/Console.h"
#include "engine/scene/Class.h"
#include "engine/scene/Scene.h"

namespace {

struct Message {
  std::string object, operation, text;
};
std::mutex guard;
std::vector<Message> waiting;

std::vector<Message> takeAll() {
  std::lock_guard lock(guard);
  return std::exchange(waiting, {});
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

void DeviceMessages::send(std::string object, std::string operation, std::string text) {
  std::lock_guard lock(guard);
  waiting.push_back({std::move(object), std::move(operation), std::move(text)});
}

void DeviceMessages::deliver() {
  for (const Message& message : takeAll()) deliverOne(message);
}

void DeviceMessages::forget() {
  takeAll();
}
