#include "services/publisher/ZLQControl.h"

#include "core/log/Log.h"
#include "engine/device/Bridge.h"
#include "engine/device/Platform.h"
#include "services/facade/TavrinManager.h"
#include "services/facade/TavrinSDK.h"
#include "services/publisher/SDKCallbackInf.h"
#include "services/publisher/SDKLinkUI.h"
#include "services/server/ITav.h"
#include "services/server/ServerLibControl.h"

namespace ZLQSDKUSER {
namespace {

class User_CN final : public IUser {
 public:
  void doInit() override {
    Log::d("cid=" + Bridge("com.games.qd.sdks.account.QDSDK").call<std::string>("getChannelId"));
    ITav& services = ServerLibControl::getViz();
    if (TavrinManager::instance) services.doInitTav(TavrinManager::instance->tavrinSDK->appId);
    services.GetSDKJavaClass().call("doInit", 1, "");
  }
  int getNeverReadMailNum() override { return 0; }
  std::string getCountry() override { return Bridge("java.util.Locale").call<std::string>("getCountry"); }
};

class User_Editor final : public IUser {
 public:
  void doInit() override {}
  int getNeverReadMailNum() override { return 1; }
  std::string getCountry() override { return "CN"; }
};

}  // namespace
}  // namespace ZLQSDKUSER

ZLQSDKUSER::IUser& ZLQControl::getUserImpl() {
  static ZLQSDKUSER::User_CN device;
  static ZLQSDKUSER::User_Editor editor;
  return platform.isEditor ? static_cast<ZLQSDKUSER::IUser&>(editor) : device;
}

// Payments and statistics have services of their own, which need no start here.
void ZLQControl::start() {
  SDKCallbackInf::open();
  SDKLinkUI::CheckEnv();
  getUserImpl().doInit();
}
