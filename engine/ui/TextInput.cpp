/*
 * Feeds typed letters into a text and shows it through the Text on the same object. While the
 * player writes, each frame first checks that the object is still the selected one, then asks for
 * text, takes what was typed and blinks the caret. Typed or set from outside, a new text goes
 * through setText, which cuts it to the limit, redraws the label and only then emits `changed`.
 */
#include "engine/ui/TextInput.h"

#include "engine/base/Clock.h"
#include "engine/base/Utf8.h"
#include "engine/input/Input.h"
#include "engine/paint/Font.h"
#include "engine/scene/Class.h"
#include "engine/ui/Pointers.h"
#include "engine/ui/Text.h"

const Class TextInput::description =
    Class::of<TextInput, Control>("TextInput")
        .field("text", &TextInput::text, &TextInput::setText)
        .FIELDS(TextInput, limit, hint, changed, submitted);

namespace {

constexpr float kHintAlpha = 0.45f;
constexpr double kBlink = 1;  // seconds in which the caret appears and disappears once

// Counts in UTF-16 so that a letter stored as a surrogate pair goes as a whole: "a" and an emoji
// are three units, and two of them are cut. An empty text stays empty.
std::string withoutLast(const std::string& text) {
  std::u16string units = toUtf16(text);
  bool isPair = units.size() > 1 && (units.back() & 0xFC00) == 0xDC00;
  return toUtf8(units.substr(0, units.size() - std::min<std::size_t>(isPair ? 2 : 1, units.size())));
}

// Takes only what the font can show. A name of emoji alone would be invisible.
std::string written(std::string text, std::string_view typed) {
  while (!typed.empty()) {
    std::string_view rest = typed;
    char32_t letter = takeCharacter(rest);
    if (letter == '\b')
      text = withoutLast(text);
    else if (Font::has(letter))
      text += typed.substr(0, typed.size() - rest.size());
    typed = rest;
  }
  return text;
}

}  // namespace

void TextInput::setText(const std::string& text) {
  std::string kept = limit > 0 ? cut(text, 0, limit) : text;
  // A letter typed when the limit is reached is cut off again, so the text is the same and nobody
  // is told of a change.
  if (kept == m_text) return;
  m_text = std::move(kept);
  show();
  changed.emit();
}

void TextInput::setWriting(bool writing) {
  m_isWriting = writing && isInteractable();
  show();
}

void TextInput::onCreated() {
  Control::onCreated();
  show();
}

void TextInput::onFrame() {
  if (!m_isWriting) return;
  if (Pointers::selected() != &object()) return setWriting(false);
  Input::askForText();
  write();
  bool showsCaret = std::fmod(Clock::realTime(), kBlink) < kBlink / 2;
  // The label is set again only when the caret flips, twice in a second, and not in every frame.
  if (std::exchange(m_showsCaret, showsCaret) != showsCaret) show();
}

void TextInput::write() {
  setText(written(m_text, Input::typedText()));
  if (!Input::wasPressed(kReturn)) return;
  // Writing ends before the signal, so a listener that calls setWriting(true) is not overruled.
  setWriting(false);
  submitted.emit();
}

void TextInput::onDisabled() {
  Control::onDisabled();
  m_isWriting = false;
}

void TextInput::show() {
  Ref<Text> label = object().get<Text>();
  if (!label) return;
  label->setLiteral(true);
  bool showsHint = m_text.empty() && !m_isWriting;
  label->setText(showsHint ? hint : m_text + (m_isWriting && m_showsCaret ? "|" : ""));
  label->setAlpha(showsHint ? kHintAlpha : 1);
}
