#include "core/log/OstrunLog.h"

#include "core/debug/OstrunToolView.h"
#include "engine/base/Dates.h"
#include "engine/base/Global.h"

namespace {

Global<bool> isOpen{true};
std::string strBuild;  // keeps its room from line to line

}  // namespace

void OstrunLog::Open() {
  *isOpen = true;
}
void OstrunLog::Close() {
  *isOpen = false;
}
bool OstrunLog::IsOpen() {
  return *isOpen;
}

std::string OstrunLog::takeLine() {
  std::string line = std::exchange(strBuild, {});
  line.clear();
  return line;
}

void OstrunLog::PrintLog(Console::Kind level, std::string line) {
  line += "[时间: " + Date::now().text("mm:ss.ffff") + "]";
  OstrunToolView::Log(line);
  Console::write(level, line);
  strBuild = std::move(line);
}
