/*
 * Plays the device's classes from scripts. A call is looked up in its script and noted, its
 * messages are put into DeviceMessages, and the result is returned at once; the messages therefore
 * reach the game only in a later deliver(). A method with choices also opens a DeviceQuestion,
 * whose answer sends further messages. Each class remembers the arguments that its script wants
 * kept, and these decide which methods answer later.
 */
#include "engine/device/StandInDevice.h"

#include <deque>

#include "engine/base/Console.h"
#include "engine/base/Global.h"
#include "engine/device/Application.h"
#include "engine/device/CallValues.h"
#include "engine/device/DeviceMessages.h"
#include "engine/device/DeviceQuestion.h"
#include "engine/device/Platform.h"
#include "engine/device/StandInScript.h"
#include "engine/storage/Json.h"

namespace {

constexpr std::size_t kMostCalls = 1000;  // older ones are forgotten
Global<std::deque<std::string>> calls;

class StandInClass : public DeviceClass {
 public:
  explicit StandInClass(Asset<StandInScript> script) : m_script(std::move(script)) {}

  std::optional<DeviceValue> call(const std::string& method,
                                  const std::vector<DeviceValue>& arguments) override {
    // The lookup comes before the argument is kept, so a method cannot fulfil its own need in the
    // same call.
    const StandInScript::Method* found = m_script->find(method, m_kept);
    // Unknown methods are noted too, before the call gives up.
    note(method, arguments, found && found->secret);
    if (!found) return std::nullopt;
    // Kept before the values are gathered, so this call's own messages can already use it. A
    // method that keeps something must be called with an argument, or at() throws.
    if (!found->keeps.empty()) m_kept[found->keeps] = textOf(arguments.at(0));
    CallValues values(arguments);
    for (const auto& [name, value] : m_kept) values.set(name, value);
    sendAll(found->messages, values);
    if (!found->choices.empty()) ask(*found, values);
    if (found->quits) Application::quit();
    // A method without a result gives an empty value here, which differs from the nullopt of an
    // unknown method.
    return found->result;
  }

 private:
  using Messages = std::vector<StandInScript::Message>;

  void note(const std::string& method, const std::vector<DeviceValue>& arguments, bool isSecret) const {
    std::string line;
    for (const DeviceValue& argument : arguments) line += (line.empty() ? "" : ", ") + textOf(argument);
    // "com.game.PaymentTav" becomes "PaymentTav". Without a dot, rfind gives npos, and adding 1
    // makes it 0, so the whole name stays.
    std::string shortName = m_script->className.substr(m_script->className.rfind('.') + 1);
    calls->push_back(fmt::format("{}.{}({})", shortName, method, line));
    Console::information("device: {}.{}({})", shortName, method, isSecret ? "..." : line);
    if (calls->size() > kMostCalls) calls->pop_front();
  }

  void ask(const StandInScript::Method& method, const CallValues& values) const {
    // The answer comes after this call has ended. The captured script keeps `method` alive, which
    // is a reference into it, and the values are copied.
    DeviceQuestion::ask(
        values.fillInto(method.question), method.choices, [script = m_script, &method, values](int choice) {
          const StandInScript::Choice& chosen = method.choices.at(choice);
          sendAll(chosen.messages, values);
          if (chosen.quits) Application::quit();
        });
  }

  static void sendAll(const Messages& messages, const CallValues& values) {
    // Read when the messages are sent; for a choice, that is the moment of the player's answer.
    const char* network = platform.isNetworkReachable() ? "on" : "off";
    for (const StandInScript::Message& message : messages) {
      if (!message.network.empty() && message.network != network) continue;
      if (message.each.empty()) {
        send(message, values);
        continue;
      }
      // The list ["a","b"] sends the message once with "a" and once with "b" as "$each"; with
      // `times` 2 that makes four. An empty list sends nothing.
      const Json list = Json::parse(values.fillInto(message.each));
      for (const Json& element : list.items()) {
        // A fresh copy for each element, so that "each" does not leak into the messages that
        // follow.
        CallValues withElement = values;
        withElement.set("each", element.text());
        send(message, withElement);
      }
    }
  }

  static void send(const StandInScript::Message& message, const CallValues& values) {
    for (int i = 0; i < message.times; ++i)
      DeviceMessages::send(values.fillInto(message.object), values.fillInto(message.method),
                           values.fillInto(message.text), message.after);
  }

  Asset<StandInScript> m_script;
  std::map<std::string, std::string> m_kept;  // what earlier calls have said, until the game ends
};

}  // namespace

void StandInDevice::install() {
  for (const Asset<StandInScript>& script : Resources::loadAll<StandInScript>("Device"))
    DeviceClass::install(script->className, std::make_shared<StandInClass>(script));
}

std::vector<std::string> StandInDevice::takeCalls() {
  std::vector<std::string> taken(calls->begin(), calls->end());
  calls->clear();
  return taken;
}
