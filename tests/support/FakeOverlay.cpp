/*
 * Takes the place of the overlay's drawing tools and notes the captions and texts that are drawn.
 * A press or a typed text is stored first, and a drawing pass then hands it to the widget that
 * asks for it. This state belongs to the file, not to a FakeOverlay object.
 */
#include "tests/support/FakeOverlay.h"

#include <optional>

#include "engine/debug/Overlay.h"
#include "engine/scene/Life.h"

namespace {

std::vector<std::string> seen;
std::string pressed;
std::optional<std::string> typed;

struct Tools : Overlay::Tools {
  bool button(const Rect&, const std::string& caption, const Overlay::Look&) override {
    seen.push_back(caption);
    return caption == pressed;
  }
  bool textField(const Rect&, std::string& text, const Overlay::Look&) override {
    if (!typed) return false;
    // The exchange empties typed, so only the first field that is drawn gets the text.
    text = *std::exchange(typed, std::nullopt);
    return true;
  }
  void label(const Rect&, const std::string& text, const Overlay::Look&) override { seen.push_back(text); }
  void scrolledText(const Rect&, Vec2&, const std::string& text, const Overlay::Look&) override {
    seen.push_back(text);
  }
  int buttonList(const Rect&, const std::vector<std::string>& captions, int, const Overlay::Look&) override {
    seen.insert(seen.end(), captions.begin(), captions.end());
    auto found = std::ranges::find(captions, pressed);
    // The place of the first match, or -1 for no press: "2X" among "1X" and "2X" gives 1.
    return found == captions.end() ? -1 : int(found - captions.begin());
  }
};

}  // namespace

FakeOverlay::FakeOverlay() {
  Overlay::use(std::make_unique<Tools>());
}
FakeOverlay::~FakeOverlay() {
  Overlay::use(nullptr);
}

std::vector<std::string> FakeOverlay::draw() {
  seen.clear();
  Life::overlay();
  return seen;
}

void FakeOverlay::press(const std::string& caption) {
  pressed = caption;
  draw();
  // Otherwise the next draw() would press the button again.
  pressed.clear();
}

void FakeOverlay::type(const std::string& text) {
  typed = text;
  draw();
}

void FakeOverlay::change(const std::string& field, const std::string& value) {
  std::vector<std::string> rows = draw();
  // The space keeps longer names out: "width" finds "width 4" but not "widthLeft 4".
  auto row = std::ranges::find_if(rows, [&](const auto& one) { return one.starts_with(field + " "); });
  if (row != rows.end()) press(*row);
  type(value);
  press("set");
}
