/*
 * Turns the device's text answer to a payment into a number and emits it through
 * OnPayResultHandle. testSuccess() takes the same path with "1", but does nothing until
 * onCreated() has set self.
 */
#include "services/payment/JavaInterface.h"

#include "core/log/Log.h"
#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"

const Class JavaInterface::description =
    Class::of<JavaInterface>("JavaInterface").deviceOperation("handleResult", &JavaInterface::handleResult);

void JavaInterface::onCreated() {
  object().keepAcrossScenes();
  self = this;
}

void JavaInterface::testSuccess(int) {
  if (self) self->handleResult("1");
}

void JavaInterface::handleResult(std::string text) {
  int code = toInt(text, 0);
  Log::d(fmt::format("handleResult|||||||||||||||| : {}__{}", text, code));
  OnPayResultHandle->emit(code, -1, -1);
}
