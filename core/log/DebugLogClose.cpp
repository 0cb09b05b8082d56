/*
 * Applies both switches whenever the component is enabled. A false one also turns off what was on
 * before.
 */
#include "core/log/DebugLogClose.h"

#include "core/log/Log.h"
#include "core/log/OstrunLog.h"
#include "engine/scene/Class.h"

const Class DebugLogClose::description =
    Class::of<DebugLogClose>("DebugLogClose").FIELDS(DebugLogClose, showLog, ShowSDKLog);

void DebugLogClose::onEnabled() {
  showLog ? OstrunLog::Open() : OstrunLog::Close();
  Log::SetPrintLogTypes(ShowSDKLog ? PrintLogLevel::ALL : PrintLogLevel::NONE);
}
