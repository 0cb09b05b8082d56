/*
 * Turns the device's text into a bool, true when it reads as 1, and gives up its object, so it
 * serves one answer.
 */
#include "services/publisher/OnShareResult.h"

#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"

const Class OnShareResult::description =
    Class::of<OnShareResult>("OnShareResult").deviceOperation("OnResult", &OnShareResult::OnResult);

void OnShareResult::OnResult(std::string text) {
  object().destroy();
  callback.fire(toInt(text, 0) == 1);
}
