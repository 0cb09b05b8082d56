/*
 * Asks a question with a fixed caption on the first button and, for special users, with the text
 * set between two fixed phrases. The question is taken by value, so these changes do not reach the
 * caller's copy.
 */
#include "ui/shell/dialogs/UIUniversalViewSpecial.h"

#include "engine/base/Utf8.h"
#include "ui/shell/panels/UIManager.h"

const Class UIUniversalViewSpecial::description =
    Class::of<UIUniversalViewSpecial, UniversalDialog>("UIUniversalViewSpecial")
        .operation("OnCancel", &UIUniversalViewSpecial::OnCancel);

namespace {

constexpr const char* kCaption = "确 定";
constexpr const char* kBefore = "Glaivern捍卫和平！为了增强实力战胜邪恶";
constexpr const char* kBehind = "英雄使命，等你来战！";
constexpr std::size_t kOpening = 9;  // characters that the frame replaces

std::string framed(const std::string& text) {
  // A text of 12 characters keeps its last 3, one of exactly 9 keeps nothing, and a shorter one is
  // kept whole.
  return kBefore + (lengthOf(text) >= kOpening ? cut(text, kOpening) : text) + kBehind;
}

}  // namespace

void UIUniversalViewSpecial::onCreated() {
  UniversalDialog::onCreated();
  instance = this;
}

void UIUniversalViewSpecial::Show(Question question) {
  *m_isSpecial = question.isSpecal;
  question.ok = kCaption;
  // A text beside a picture is left as it is.
  if (*m_isSpecial && question.spriteName.empty()) question.info = framed(question.info);
  open(Name, question.depth);
  instance->fill(question);
}

void UIUniversalViewSpecial::Hide() {
  UIManager::instance->HidePanel(Name);
}
