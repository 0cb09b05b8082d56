/*
 * Passes on the two messages in which a payment's outcome arrives. OnSuccess treats its text as
 * the bare goods id.
 */
#include "services/stores/VkxPayCallback.h"

#include "core/log/Log.h"
#include "engine/scene/Class.h"
#include "engine/storage/Json.h"

const Class VkxPayCallback::description =
    Class::of<VkxPayCallback>("VkxPayCallback")
        .deviceOperation("OnSuccess", &VkxPayCallback::OnSuccess)
        .deviceOperation("OnFail", &VkxPayCallback::OnFail);

void VkxPayCallback::OnSuccess(std::string goodsId) {
  Log::d("Pay OnSuccess");
  OnSuccessEvt(std::move(goodsId));
}

void VkxPayCallback::OnFail(std::string text) {
  Log::d("Pay OnFail : " + text);
  // Here the text is JSON, from which goodsId and msg are taken.
  Json answer = Json::parse(text);
  OnFailEvt(answer["goodsId"].text(), answer["msg"].text());
}
