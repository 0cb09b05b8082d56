/*
 * Passes the log's calls on to a Java class over the bridge. doInitLog() has to come before the
 * first record, and it leaves the bridge unset when the SDK has no Java class.
 */
#include "services/logs/Log_CN.h"

#include "core/log/Log.h"
#include "services/server/ITav.h"
#include "services/server/ServerLibControl.h"

namespace ServerLib_LOG {

void Log_CN::doInitLog() {
  if (!ServerLibControl::getViz().GetSDKJavaClass()) return;
  std::string name = "com.tavr.gamecenter.sdk.offline.api.LogAPI";
  mLogJavaCls = Bridge(name);
  Log::d("mLogJavaCls:" + name);
}
void Log_CN::InitLog(LogType type) {
  mLogJavaCls.call("initLogT", int(type));
}
void Log_CN::CallMethod(const std::string& setter, const DeviceValue& value) {
  mLogJavaCls.call(setter, value);
}
void Log_CN::SendLog(LogType type) {
  mLogJavaCls.call("sendLogT", int(type), "OnSendLogResult");
}

}  // namespace ServerLib_LOG
