/*
 * Collects lines in one list that all callers share, and draws them one to a row while mRayDebug
 * is set. Logging also creates the component when there is none, so callers need no setup. The
 * list is emptied when the component is created or disabled.
 */
#include "core/debug/GUIDebug.h"

#include <deque>

#include "engine/base/Global.h"
#include "engine/debug/Overlay.h"
#include "engine/render/Screen.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

const Class GUIDebug::description = Class::of<GUIDebug>("GUIDebug").field("mRayDebug", &GUIDebug::mRayDebug);

namespace {

constexpr std::size_t kMostLines = 21;
constexpr float kLineHeight = 22;

Global<std::deque<std::string>> mLines;

}  // namespace

void GUIDebug::LogString(const std::string& text) {
  // The oldest line makes room first, so the list stays within kMostLines.
  if (mLines->size() == kMostLines) mLines->pop_front();
  mLines->push_back(text);
  CreateInstance();
}

void GUIDebug::CreateInstance() {
  if (!mInstance) Object::create("_GUI Debug").add<GUIDebug>();
}

void GUIDebug::Clear() {
  mLines->clear();
}

void GUIDebug::onCreated() {
  if (!mInstance) mInstance = this;
  object().keepAcrossScenes();
  Clear();
}

void GUIDebug::onDisabled() {
  Clear();
}

void GUIDebug::onOverlay() {
  if (!mRayDebug) return;
  Overlay::Rows rows;
  for (const std::string& line : *mLines) {
    Overlay::label(rows.next({Screen::pixels.x, kLineHeight}), line);
    rows.newRow();
  }
}
