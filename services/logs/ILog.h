// Takes the game's statistics, one record after the other: it is opened, filled field by field, and sent.
#pragma once

#include "engine/device/DeviceClass.h"
#include "services/logs/LogType.h"

namespace ServerLib_LOG {

class ILog {
 public:
  virtual ~ILog() = default;
  virtual void doInitLog() {}
  virtual void InitLog(LogType /*type*/) {}
  virtual void CallMethod(const std::string& /*setter*/, const DeviceValue& /*value*/) {}
  virtual void SendLog(LogType /*type*/) {}
};

}  // namespace ServerLib_LOG
