/*
 * Calls the maker's Java class for pages about the account, privacy and the register. Where an
 * answer is expected, a `StringCallback` object is made, and its name and method are passed along
 * so that the device can send its text there.
 */
#include "services/publisher/WCommonAPI.h"

#include "engine/device/Bridge.h"
#include "engine/device/Platform.h"
#include "engine/storage/Json.h"
#include "services/device/StringCallback.h"

namespace {

constexpr const char* kRegister = "https://beian.miit.gov.cn";

// While the level editor is running there are no pages.
Bridge commonApi() {
  return platform.isEditor ? Bridge() : Bridge("com.tavr.gamecenter.sdk.offline.api.SdkAPI");
}

}  // namespace

void WCommonAPI::AccountCancellation(Answer<bool> callback) {
  // Without the device no answer can come, so the callback is dropped here and not left waiting.
  if (!commonApi()) return callback.drop();
  // Shared, so that copies of `answered` still refer to one and the same answer.
  auto answer = std::make_shared<Answer<bool>>(std::move(callback));
  auto answered = [answer](const std::string& text) {
    (*answer)(Json::parse(text)["status"].integer() == 1);
  };
  StringCallback& receiver =
      StringCallback::createCallback("AccountCancellation", LateCallback<std::string>(answered));
  commonApi().call("AccountLogout", receiver.object().name(), StringCallback::METHOD);
}

void WCommonAPI::OpenBeianWebPage(const LateCallback<>& closed) {
  // In the editor `closed` is not called at all.
  if (!commonApi()) return;
  auto answered = [closed](const std::string&) { closed(); };
  StringCallback& receiver =
      StringCallback::createCallback("OpenWebPage", LateCallback<std::string>(answered));
  commonApi().call("showPortH5Page", kRegister, receiver.object().name(), StringCallback::METHOD);
}

std::string WCommonAPI::GetGameLicense() {
  // The editor gets a fixed text in place of the number.
  return platform.isEditor ? "备案号-PC测试" : commonApi().call<std::string>("getGameRecordPermit");
}
void WCommonAPI::ShowPersionInfo(const std::string& nickname) {
  commonApi().call("ShowPersionInfo", nickname);
}
void WCommonAPI::ShowSDKInfo() {
  commonApi().call("ShowSDKInfo");
}

void UserJumpAPI::jumpUserprivacyPage() {
  commonApi().call("jumpUserprivacyPage");
}
void UserJumpAPI::jumpUserServerPage() {
  commonApi().call("jumpUserServerPage");
}
