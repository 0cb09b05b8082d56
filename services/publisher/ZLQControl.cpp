/*
 * Chooses the publisher's user, payment, analysis and log services for the platform and starts
 * them. Each getter returns a reference to a static object that is made on the first call, so
 * callers share its state and must not delete it. `start` initializes the services and creates the
 * objects that receive the device's messages.
 */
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

namespace {

// A service that the publisher does not have in this country.
void printNotImpl(const char* method) {
  Log::d(std::string(method) + "方法在平台(CN)没有实现");
}

// While the level editor is running, the second one takes the place of the device's.
template <class Service, class Device, class Editor>
Service& forThisPlatform() {
  // Both objects are made on the first call, even in the editor, so the device classes open their
  // bridges in their init methods and not when they are constructed.
  static Device device;
  static Editor editor;
  // The cast gives both branches the type `Service`; two sibling classes would not compile here.
  return platform.isEditor ? static_cast<Service&>(editor) : device;
}

}  // namespace

namespace ZLQSDKUSER {
namespace {

class User_CN final : public IUser {
 public:
  void doInit() override {
    Log::d("cid=" + Bridge("com.games.qd.sdks.account.QDSDK").call<std::string>("getChannelId"));
    ITav& services = ServerLibControl::getViz();
    // Without a `TavrinManager` there is no app id, so this step is left out, but `doInit` below
    // is still called.
    if (TavrinManager::instance) services.doInitTav(TavrinManager::instance->tavrinSDK->appId);
    services.GetSDKJavaClass().call("doInit", 1, "");
  }
  int getNeverReadMailNum() override {
    printNotImpl("getNeverReadMailNum");
    return 0;
  }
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

namespace ZLQSDKPAY {
namespace {

class Payment_CN final : public IPayment {
 public:
  void doInit() override { printNotImpl("doInit"); }
};

}  // namespace
}  // namespace ZLQSDKPAY

namespace ZLQSDKLOG {
namespace {

class Log_CN final : public ILog {
 public:
  void Init() override { mJava = Bridge("com.tavr.gamecenter.sdk.offline.api.LogAPI"); }

 private:
  Bridge mJava;
};

}  // namespace
}  // namespace ZLQSDKLOG

ZLQSDKUSER::IUser& ZLQControl::getUserImpl() {
  using namespace ZLQSDKUSER;
  return forThisPlatform<IUser, User_CN, User_Editor>();
}
ZLQSDKPAY::IPayment& ZLQControl::getPayImpl() {
  using namespace ZLQSDKPAY;
  // In the editor the interface itself serves, so `IPayment` must stay a class that can be
  // created.
  return forThisPlatform<IPayment, Payment_CN, IPayment>();
}
ZLQSDKANALY::IAnaly& ZLQControl::getAnalyImpl() {
  static ZLQSDKANALY::IAnaly none;
  return none;
}
ZLQSDKLOG::ILog& ZLQControl::getLogImpl() {
  using namespace ZLQSDKLOG;
  return forThisPlatform<ILog, Log_CN, ILog>();
}

void ZLQControl::start() {
  getPayImpl().doInit();
  // Both receivers are made before the user service starts, since the device finds them by object
  // name and an early message would otherwise reach nobody.
  SDKCallbackInf::open();
  SDKLinkUI::CheckEnv();
  getUserImpl().doInit();
  getAnalyImpl().Init();
  getLogImpl().Init();
}
