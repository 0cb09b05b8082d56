/*
 * Answers the ITav calls on a PC: some go to a test server by HTTP, others get a constant reply.
 * Replies to requests do not come back as return values but through DeviceMessages, under the name
 * of the operation that handles them. The coroutines post and fetchIcon finish after their callers
 * have returned. TavrinManager::instance and its tavrinSDK must exist before facade is used, as it
 * dereferences both.
 */
#include "services/server/Tav_Editor.h"

#include "core/log/Log.h"
#include "core/tables/PathConfig.h"
#include "engine/base/Numbers.h"
#include "engine/base/Routine.h"
#include "engine/device/DeviceMessages.h"
#include "engine/render/Texture.h"
#include "engine/storage/Files.h"
#include "engine/storage/Http.h"
#include "services/facade/TavrinManager.h"
#include "services/facade/TavrinSDK.h"
#include "services/server/ServerLibControl.h"
#include "services/server/UServerTest.h"

namespace {

constexpr float kServerPatience = 30;  // seconds

const TavrinSDK& facade() {
  return *TavrinManager::instance->tavrinSDK;
}

void answer(const std::string& operation, const std::string& text) {
  DeviceMessages::send("TavrinManager", operation, text);
}

// The routine belongs to its first parameter.
Routine post(Ref<TavrinManager>, std::string page, Http::Form form, std::string operation) {
  // The three ids go in front of the fields that the caller has given, so each page gets them
  // without asking.
  form.insert(form.begin(), {{"app_id", toText(facade().appId)},
                             {"channel_id", facade().chanelId},
                             {"uid", ServerLibControl::getViz().getUid()}});
  auto received = Http::post(Tav_Editor::server + "/fenbrook/" + page, form, kServerPatience);
  co_await received;
  // A failed request sends no message, so whoever waits for the operation hears nothing.
  if (received->error.empty()) answer(operation, received->body);
}

Routine fetchIcon(Ref<TavrinManager>, Callback<std::string> callback) {
  auto received = Http::get(Tav_Editor::server + "/225/img_activity.png");
  co_await received;
  // After a failed download the callback is not called at all.
  if (!received->error.empty()) co_return;
  auto picture = Texture::decode(received->body);
  std::string file = PathConfig::getFilePath(ConfigType::IMAGE, "img_activity");
  // What is written are the decoded pixels, not the PNG. The span counts pixels, hence the
  // multiplication by the size of one to get bytes.
  Files::write(file, {reinterpret_cast<const char*>(picture->pixels().data()),
                      picture->pixels().size() * sizeof(Rgba8)});
  callback(file);
}

}  // namespace

void Tav_Editor::doInitTav(int) {
  Log::d("运维初始化");
}
std::string Tav_Editor::getChannelID() {
  return facade().chanelId;
}
std::string Tav_Editor::getUid() {
  return toText(facade().appId);
}

// The result says nothing about the name: it is true in both branches, and the verdict arrives as
// IsNameOK.
bool Tav_Editor::UpdateNickName(const std::string& nickName, const std::string& phoneNum) {
  if (Ref<UServerTest> test = UServerTest::Instance())
    test->getFromServer("user/updateUser", {{"nickname", nickName}, {"phone", phoneNum}},
                        {*test, [](const std::string& text) { answer("IsNameOK", text); }});
  else
    answer("IsNameOK", R"({"status": 1})");
  return true;
}
void Tav_Editor::getPackageListData() {
  post(*TavrinManager::instance, "getPacksList/", {}, "onGotPackageListData");
}
void Tav_Editor::getCDKeyData(const std::string& cdKey) {
  post(*TavrinManager::instance, "getCDKey", {{"cdKey", cdKey}}, "onGotCDKeyData");
}
void Tav_Editor::getGameRank() {
  post(*TavrinManager::instance, "getAddRank/?app_id=221", {}, "onGotRankInfo");
}
void Tav_Editor::getBeatRat(int) {
  answer("onGotBeatRat", "43%_124123");
}
void Tav_Editor::TestActivityIconPath(const Callback<std::string>& callback) {
  fetchIcon(*TavrinManager::instance, callback);
}
void Tav_Editor::showMailDialogT() {
  Log::d("显示邮箱");
}
