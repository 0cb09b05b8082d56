/*
 * Holds the switch and the buffer behind the templates of `OstrunLog`. `takeLine` lends the buffer
 * out, the templates fill it, and `PrintLog` adds the time, passes the line on and puts the buffer
 * back.
 */
#include "core/log/OstrunLog.h"

#include "core/debug/OstrunToolView.h"
#include "engine/base/Dates.h"
#include "engine/base/Global.h"

namespace {

Global<bool> isOpen{true};
std::string strBuild;  // keeps its memory from line to line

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

void OstrunLog::addCharacters(std::string& line, const char* text) {
  // Adding a null pointer to a string is undefined, so it becomes a word.
  line += text ? text : "Null";
}

void OstrunLog::addRecord(std::string& line, const Record& record, const void* value) {
  line += record.name();
  record.each([&](const Field& field) {
    field.view(value, [&](const void* inner) {
      line +=
          fmt::format(" {}={}", field.key, hasTextForm(*field.type) ? printValue(*field.type, inner) : "...");
    });
  });
}

void OstrunLog::PrintLog(Console::Kind level, std::string line) {
  RecycledText time = RecycledText("[时间: ").append(Date::now().text("mm:ss.ffff")).append("]");
  OstrunToolView::Log(line, time);
  Console::write(level, line, time);
  // This has to come last, since both calls above still read the line.
  strBuild = std::move(line);
}
