// Sends the statistics through the device.
#pragma once

#include "engine/device/Bridge.h"
#include "services/logs/ILog.h"

namespace ServerLib_LOG {

class Log_CN : public ILog {
 public:
  void doInitLog() override;
  void InitLog(LogType type) override;
  void CallMethod(const std::string& setter, const DeviceValue& value) override;
  void SendLog(LogType type) override;

 private:
  Bridge mLogJavaCls;  // none without the maker's services
};

}  // namespace ServerLib_LOG
