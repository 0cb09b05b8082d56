// Widgets for debug windows. The hook `onOverlay` calls them in every frame. Places are in pixels from the upper left.
//
//   void RoadName::onOverlay() { Overlay::label({0, 0, 800, 100}, "Road 3", {.fontSize = 35}); }
//
// A released game has no toolkit to draw them. Then nothing is visible, and nothing counts as pressed.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/math/Math.h"

namespace Overlay {

struct Look {
  int fontSize = 16;
  Rgba colour{};
};

bool button(const Rect& place, const std::string& caption, const Look& look = {});  // true when pressed
// One line. True while the player types.
bool textField(const Rect& place, std::string& text, const Look& look = {});
void label(const Rect& place, const std::string& text, const Look& look = {});
void scrolledText(const Rect& place, Vec2& scroll, const std::string& text, const Look& look = {});
// A column of buttons that scrolls. Answers the one that is pressed, or -1. The chosen one is marked.
int buttonList(const Rect& place, const std::vector<std::string>& captions, int chosen = -1,
               const Look& look = {});

// Places widgets side by side, in one row below the other.
class Rows {
 public:
  Rect next(Vec2 size);
  void newRow();

 private:
  Vec2 m_at{0};
  float m_bottom = 0;
};

// The toolkit that draws the widgets and knows which one is pressed.
class Tools {
 public:
  virtual ~Tools() = default;
  virtual bool button(const Rect& place, const std::string& caption, const Look& look) = 0;
  virtual bool textField(const Rect& place, std::string& text, const Look& look) = 0;
  virtual void label(const Rect& place, const std::string& text, const Look& look) = 0;
  virtual void scrolledText(const Rect& place, Vec2& scroll, const std::string& text, const Look& look) = 0;
  virtual int buttonList(const Rect& place, const std::vector<std::string>& captions, int chosen,
                         const Look& look) = 0;
};
void use(std::unique_ptr<Tools> tools);

}  // namespace Overlay
