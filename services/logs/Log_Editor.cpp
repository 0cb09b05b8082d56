/*
 * Gathers the fields of one record in a JSON object and logs it as a warning; InitLog() empties
 * the object for the next record.
 */
#include "services/logs/Log_Editor.h"

#include "core/log/Log.h"
#include "engine/device/CallValues.h"

namespace ServerLib_LOG {

void Log_Editor::InitLog(LogType) {
  logData = Json::object();
}
void Log_Editor::CallMethod(const std::string& setter, const DeviceValue& value) {
  logData.set(setter, textOf(value));
}
void Log_Editor::SendLog(LogType) {
  Log::w(logData.isNull() ? "日志信息为空?" : "sendLog : " + logData.toText());
}

}  // namespace ServerLib_LOG
