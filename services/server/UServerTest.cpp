/*
 * Posts forms from the editor to one of several server addresses, picked by mSDKType. onCreated
 * registers the component, Instance hands it out, and getFromServer builds the form and starts
 * getFromServer_, which gives the reply to the callback. Outside the editor nothing is registered
 * and no request is made.
 */
#include "services/server/UServerTest.h"

#include "core/log/Log.h"
#include "engine/base/Numbers.h"
#include "engine/base/Routine.h"
#include "engine/device/Platform.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"
#include "services/facade/TavrinManager.h"
#include "services/facade/TavrinSDK.h"
#include "services/server/Tav_Editor.h"

const Class UServerTest::description =
    Class::of<UServerTest>("UServerTest").FIELDS(UServerTest, mSDKType, servers, version);

const Names& names(UServerTest::USDKType) {
  using E = UServerTest::USDKType;
  static const Names table{{"安卓", E::安卓}, {"国内IOS", E::国内IOS}, {"海外IOS", E::海外IOS}};
  return table;
}

UServerTest::UServerTest() : servers(3, Tav_Editor::server + "/fenbrook/") {}

void UServerTest::onCreated() {
  if (!platform.isEditor) return;
  _instance = this;
  object().keepAcrossScenes();
}

Ref<UServerTest> UServerTest::Instance() {
  if (!_instance && platform.isEditor)
    Log::e("你可以在场景中挂载UServerTest脚本，用来在PC上测试服务器的一些访问请求,手机无效");
  return _instance;
}

void UServerTest::getFromServer(const std::string& url, const Http::Form& datas,
                                const Callback<std::string>& callback) {
  if (!platform.isEditor || !callback) return;
  const TavrinSDK& facade = *TavrinManager::instance->tavrinSDK;
  Http::Form form{
      {"channel_id", facade.getChannelID()},
      {"app_id", toText(facade.appId)},
      {"guid", facade.getUid()},
      {"uid", facade.getUid()},
      {"version", version},
      {"unlock", "1"}};
  // Appended, not merged: a caller's field with the name of one above is sent as a second entry.
  form.insert(form.end(), datas.begin(), datas.end());
  // The parts are joined as they are, so an address needs its closing slash. The type's number is
  // the index: 海外IOS is 2 and needs three entries, or at throws.
  getFromServer_(servers.at(std::size_t(mSDKType)) + url, form, callback);
}

Routine UServerTest::getFromServer_(std::string url, Http::Form form, Callback<std::string> callback) {
  auto received = Http::post(url, form, Http::patience);
  co_await received;
  callback(received->body);
}
