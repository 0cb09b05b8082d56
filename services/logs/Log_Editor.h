// Writes the statistics to the program's log while the level editor is running.
#pragma once

#include "engine/storage/Json.h"
#include "services/logs/ILog.h"

namespace ServerLib_LOG {

class Log_Editor : public ILog {
 public:
  void InitLog(LogType type) override;
  void CallMethod(const std::string& setter, const DeviceValue& value) override;
  void SendLog(LogType type) override;

 private:
  Json logData;
};

}  // namespace ServerLib_LOG
