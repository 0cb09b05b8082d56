#include "services/logs/LogSender.h"

#include "core/log/OstrunLog.h"

// So far the log line is all; the device's log service is not called yet.
void LogSender::SendPageLog(bool, const std::string& from, const std::string& to, const std::string& mark) {
  OstrunLog::Log("发送界面跳转日志 ： " + from + "__" + to + "__" + mark);
}
