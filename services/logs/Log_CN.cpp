#include "services/logs/Log_CN.h"

#include "services/server/ITav.h"
#include "services/server/ServerLibControl.h"

namespace ServerLib_LOG {

void Log_CN::doInitLog() {
  if (ServerLibControl::getViz().GetSDKJavaClass())
    mLogJavaCls = Bridge("com.tavr.gamecenter.sdk.offline.api.LogAPI");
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
