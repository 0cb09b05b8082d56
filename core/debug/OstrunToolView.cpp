/*
 * Draws one page at a time, chosen by type, and lets the buttons of that page act at once or
 * switch to another page. Other code reaches the window through the static Show and Log, which
 * work on the one instance set in onCreated. The log text, its counter and the search text outlast
 * a change of page. Each page takes its places from m_rows, so the order of the calls is the
 * layout.
 */
#include "core/debug/OstrunToolView.h"

#include "core/debug/OstrunFPS.h"
#include "core/log/OstrunLog.h"
#include "engine/base/Clock.h"
#include "engine/base/Numbers.h"
#include "engine/base/Utf8.h"
#include "engine/device/Platform.h"
#include "engine/render/Screen.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

const Class OstrunToolView::description = Class::of<OstrunToolView>("OstrunToolView");

namespace {

constexpr std::size_t kLogLength = 8192;  // a longer log loses its older half with the next line
constexpr Rgba kRed{1, 0, 0, 1};

struct Pace {
  const char* label;
  float scale;
};
constexpr Pace kPaces[] = {{"0.2X", 0.2f}, {"0.6X", 0.6f}, {"1.5X", 1.5f}, {"2X", 2}, {"3X", 3}};

}  // namespace

void OstrunToolView::Show() {
  if (!instance) Object::create("OstrunLogView").add<OstrunToolView>();
}

void OstrunToolView::Log(const std::string& line, std::string_view stamp) {
  // Without a window the line is dropped, not kept for later.
  if (instance) instance->LogSelf(line + std::string(stamp));
}

void OstrunToolView::LogSelf(const std::string& line) {
  // The search text filters lines as they arrive: one that does not match is lost and takes no
  // number. Empty lines pass.
  if (!line.empty() && line.find(logFindStr) == line.npos) return;
  // A text has at least as many bytes as characters, so its characters need no counting in most cases.
  if (logStr.size() > kLogLength && lengthOf(logStr) > kLogLength) logStr = cut(logStr, kLogLength / 2);
  logStr += "\n[" + toText(logCount++) + "]" + line;
}

void OstrunToolView::onCreated() {
  instance = this;
  Vec2 screen = Screen::pixels;
  bool isWide = screen.x > screen.y;
  // A screen of 1920 by 1080 gives buttons of 120 by 135, one of 1080 by 1920 gives 135 by 120.
  btnW = int(screen.x) / (isWide ? 16 : 8);
  btnH = int(screen.y) / (isWide ? 8 : 16);
  if (platform.isEditor) fontSize = 16;
}

void OstrunToolView::onOverlay() {
  // Every call lays the page out from the start again.
  m_rows = {};
  switch (type) {
    case ToolViewType::TOOL:
      return DrawTool();
    case ToolViewType::LOG:
      return DrawLog();
    case ToolViewType::TIME_SCALE:
      return DrawTime();
    case ToolViewType::FPS:
      return DrawFPS();
  }
}

void OstrunToolView::DrawTool() {
  if (isToolMini) {
    if (Overlay::button(m_rows.next({btnW / 2, btnH / 2}), "+")) isToolMini = false;
    return;
  }
  // A press changes only the state; the rest of this page is still drawn in this call.
  if (CheckBtn("收起")) isToolMini = true;
  if (CheckBtn("LOG")) type = ToolViewType::LOG;
  if (CheckBtn("Time")) type = ToolViewType::TIME_SCALE;
  if (CheckBtn("FPS")) type = ToolViewType::FPS;
}

void OstrunToolView::DrawLog() {
  DrawToolBtn();
  if (!OstrunLog::IsOpen()) {
    if (CheckBtn("开")) OstrunLog::Open();
  } else if (CheckBtn("关")) {
    // Closing the log also empties the text, and numbers start again from 0.
    logStr.clear();
    logCount = 0;
    OstrunLog::Close();
  }
  // A new search text affects later lines only, not those already in logStr.
  Overlay::textField(m_rows.next({2 * btnW, btnH}), logFindStr, {.fontSize = fontSize});
  m_rows.newRow();
  Vec2 size = Screen::pixels - Vec2(10, 1.5f * float(btnH));
  Overlay::scrolledText(m_rows.next(size), scrollVec, logStr, {.fontSize = fontSize, .colour = kRed});
}

void OstrunToolView::DrawTime() {
  DrawToolBtn();
  if (CheckBtn("恢复")) Clock::setScale(1);
  // The label carries the present scale, read before a press sets it to 0.
  if (CheckBtn("暂停 " + toText(Clock::scale()))) Clock::setScale(0);
  m_rows.newRow();
  for (const Pace& pace : kPaces)
    if (CheckBtn(pace.label)) Clock::setScale(pace.scale);
}

void OstrunToolView::DrawFPS() {
  DrawToolBtn();
  if (fpsObj) {
    if (CheckBtn("Remove")) fpsObj->destroy();
  } else if (CheckBtn("ADD")) {
    // The counter joins this window's own object, and fpsObj decides which of the two buttons is
    // offered.
    fpsObj = object().add<OstrunFPS>();
  }
}

void OstrunToolView::DrawToolBtn() {
  if (CheckBtn("返回")) type = ToolViewType::TOOL;
}

bool OstrunToolView::CheckBtn(const std::string& label) {
  return Overlay::button(m_rows.next({btnW, btnH}), label, {.fontSize = fontSize});
}
