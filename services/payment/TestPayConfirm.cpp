/*
 * Shows a window with a text and two buttons, drawn anew by onOverlay. Show creates the box under
 * the canvas and gives it text and callback through ShowPage; a button then ends it through
 * answer.
 */
#include "services/payment/TestPayConfirm.h"

#include "engine/debug/Overlay.h"
#include "engine/render/Screen.h"
#include "engine/scene/Class.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Image.h"

const Class TestPayConfirm::description = Class::of<TestPayConfirm>("TestPayConfirm");

namespace {

constexpr Rgba kShade{0.5f, 0.5f, 0.5f, 0.5f};
constexpr float kInFront = -3000;
constexpr Vec2 kButton{100, 50};
constexpr float kGap = 20;

}  // namespace

void TestPayConfirm::Show(const std::string& text, const Callback<bool>& callback) {
  Object& box = Object::create("计费确认框", Scene::find("Canvas"));
  box.add<Image>().setColour(kShade);
  box.setLocalPosition({0, 0, kInFront});
  box.add<TestPayConfirm>().ShowPage(text, callback);
}

void TestPayConfirm::ShowPage(const std::string& text, const Callback<bool>& callback) {
  // Both are kept as members, since the buttons are drawn and pressed long after this call.
  m_text = text;
  m_callback = callback;
}

void TestPayConfirm::onOverlay() {
  Vec2 screen = Screen::pixels;
  // On a screen of 1200 by 1000 the label starts at 400, 400 and measures 600 by 100. The buttons
  // follow at height 500, from 400 and 520 across.
  Vec2 corner{screen.x / 3, screen.y / 5 * 2}, label{screen.x / 2, screen.y / 10};
  Overlay::label({corner.x, corner.y, label.x, label.y}, m_text);
  float row = corner.y + label.y;
  // Returns at once, so that a closed window draws no second button and cannot answer twice.
  if (Overlay::button({corner.x, row, kButton.x, kButton.y}, "取消")) return answer(false);
  if (Overlay::button({corner.x + kButton.x + kGap, row, kButton.x, kButton.y}, "确认")) answer(true);
}

void TestPayConfirm::answer(bool isPaid) {
  object().destroy();
  m_callback.fire(isPaid);
}
