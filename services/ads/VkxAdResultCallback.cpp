/*
 * Turns the device's text messages into calls of OnResultEvt. Each operation stands for one result
 * code and passes through tell, which alone fires the event; messages with a number go through
 * tellWithNumber first.
 */
#include "services/ads/VkxAdResultCallback.h"

#include "engine/base/Numbers.h"
#include "engine/base/Utf8.h"
#include "engine/scene/Class.h"

const Class VkxAdResultCallback::description =
    Class::of<VkxAdResultCallback>("VkxAdResultCallback")
        .deviceOperation("OnSuccess", &VkxAdResultCallback::OnSuccess)
        .deviceOperation("OnVIPSkip", &VkxAdResultCallback::OnVIPSkip)
        .deviceOperation("OnFail", &VkxAdResultCallback::OnFail)
        .deviceOperation("OnSkip", &VkxAdResultCallback::OnSkip)
        .deviceOperation("OnNoData", &VkxAdResultCallback::OnNoData)
        .deviceOperation("OnPlaying", &VkxAdResultCallback::OnPlaying)
        .deviceOperation("OnLimit", &VkxAdResultCallback::OnLimit)
        .deviceOperation("OnCD", &VkxAdResultCallback::OnCD)
        .deviceOperation("OnZLQWallReward", &VkxAdResultCallback::OnZLQWallReward);

void VkxAdResultCallback::tell(const std::string& type, AdPlayResultCode code, float number) {
  bool isGood = code == AdPlayResultCode::成功 || code == AdPlayResultCode::VIP跳过;
  // The type arrives as the number of a PushType, so "1" means Video. A text that is no number
  // fires nothing.
  if (auto kind = parseInt(type)) OnResultEvt(isGood, PushType(*kind), code, number);
}

// "1_30"
void VkxAdResultCallback::tellWithNumber(const std::string& text, AdPlayResultCode code) {
  // "1_30" gives type 1 and the number 30. Without a readable second part the message is dropped.
  std::vector<std::string> parts = split(text, '_');
  auto number = parts.size() > 1 ? parseFloat(parts[1]) : std::nullopt;
  if (number) tell(parts[0], code, *number);
}
