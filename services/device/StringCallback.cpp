/*
 * Creates an object with a unique name whose component waits for the device's answer and passes it
 * to the callback. The device finds it by object name and METHOD, so both must reach it unchanged.
 */
#include "services/device/StringCallback.h"

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"

const Class StringCallback::description =
    Class::of<StringCallback>("StringCallback").deviceOperation(METHOD, &StringCallback::OnResult);

namespace {

constexpr const char* kSharedObject = "SDKLinkUI";  // it has other receivers too

}  // namespace

StringCallback& StringCallback::createCallback(const std::string& tag, LateCallback<std::string> callback) {
  static int number = 0;  // two receivers can begin in the same tick
  Object& object = Object::create(fmt::format("{}_Result_Callback_{}_{}", tag, Clock::wallTicks(), ++number));
  object.keepAcrossScenes();
  StringCallback& receiver = object.add<StringCallback>();
  receiver.callback = std::move(callback);
  return receiver;
}

void StringCallback::OnResult(std::string text) {
  if (!autoDestroy) return callback(std::move(text));
  // On the shared object only this component is removed, so that the other receivers stay.
  // Otherwise the whole object goes.
  if (object().name().find(kSharedObject) != std::string::npos)
    destroy();
  else
    object().destroy();
  callback.fire(std::move(text));
}
