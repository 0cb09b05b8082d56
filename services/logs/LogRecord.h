// One record of the game's statistics:
//
//   LogRecord(LogType::页面跳转日志).set("setPageFrom", from).set("setPageTo", to).send();
#pragma once

#include "services/logs/ILog.h"
#include "services/server/ServerLibControl.h"

class LogRecord {
 public:
  explicit LogRecord(LogType type) : m_type(type) { m_log.InitLog(type); }

  LogRecord& set(const std::string& setter, const DeviceValue& value) {
    m_log.CallMethod(setter, value);
    return *this;
  }
  void send() { m_log.SendLog(m_type); }

 private:
  LogType m_type;
  // Fields go straight into the log that getLog() returns, so send one record before starting the
  // next: the editor's log drops unsent fields when InitLog() runs.
  ServerLib_LOG::ILog& m_log = ServerLibControl::getLog();
};
