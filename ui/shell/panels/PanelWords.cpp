// What play scripts can say of panels, tips and the remote control.
#include "engine/play/PlayWords.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/remote/IptvManager.h"

namespace {

// On which widget the remote control stands, from its panel down: "UISet/Plate/Close".
bool isFocus(const std::string& path) {
  Ref<Control> focus = IptvManager::Instance->focused();
  if (!focus) return false;
  std::string whole = focus->object().path();
  constexpr std::string_view kCopy = "(Clone)";
  for (std::size_t at; (at = whole.find(kCopy)) != whole.npos;) whole.erase(at, kCopy.size());
  return whole.ends_with("/" + path);
}

const PlayCommand commands[] = {
    {"show panel", [](PlayLine& line) { UIManager::instance->ShowPanel(line.word()); }},
    {"hide panel", [](PlayLine& line) { UIManager::instance->HidePanel(line.word()); }},
    {"show tip", [](PlayLine& line) { UIManager::instance->showAlertTip(line.word()); }},
};

const PlayCondition focusCondition("focus", [](PlayLine& line) {
  return [path = line.word()] { return isFocus(path); };
});

}  // namespace
