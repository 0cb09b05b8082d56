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
  void textField(const Rect&, std::string& text, const Overlay::Look&) override {
    if (typed) text = *std::exchange(typed, std::nullopt);
  }
  void label(const Rect&, const std::string& text, const Overlay::Look&) override { seen.push_back(text); }
  void scrolledText(const Rect&, Vec2&, const std::string& text, const Overlay::Look&) override {
    seen.push_back(text);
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
  pressed.clear();
}

void FakeOverlay::type(const std::string& text) {
  typed = text;
  draw();
}
