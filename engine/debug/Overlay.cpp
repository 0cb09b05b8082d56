/*
 * Passes the widget calls on to the toolkit that `use` has stored and owns here, and works out
 * places for widgets in rows.
 */
#include "engine/debug/Overlay.h"

namespace Overlay {
namespace {
std::unique_ptr<Tools> tools;
}

void use(std::unique_ptr<Tools> others) {
  tools = std::move(others);
}

bool button(const Rect& place, const std::string& caption, const Look& look) {
  return tools && tools->button(place, caption, look);
}
bool textField(const Rect& place, std::string& text, const Look& look) {
  return tools && tools->textField(place, text, look);
}
void label(const Rect& place, const std::string& text, const Look& look) {
  if (tools) tools->label(place, text, look);
}
void scrolledText(const Rect& place, Vec2& scroll, const std::string& text, const Look& look) {
  if (tools) tools->scrolledText(place, scroll, text, look);
}
int buttonList(const Rect& place, const std::vector<std::string>& captions, int chosen, const Look& look) {
  return tools ? tools->buttonList(place, captions, chosen, look) : -1;
}

Rect Rows::next(Vec2 size) {
  Rect place{m_at.x, m_at.y, size.x, size.y};
  m_at.x += size.x;
  // The tallest widget decides where the next row begins. After sizes 30x20 and 50x40 the places
  // are at x 0 and 30, and `newRow` goes on at {0, 40}.
  m_bottom = std::max(m_bottom, m_at.y + size.y);
  return place;
}

void Rows::newRow() {
  m_at = {0, m_bottom};
}

}  // namespace Overlay
