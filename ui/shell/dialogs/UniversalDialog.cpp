/*
 * Holds the common work of the question dialogs: finding a height above the other panels, filling
 * in the texts, and arranging one button or two. A derived dialog first calls open(), which
 * creates the panel if needed, and then fill() on its instance. Panels are reused, so fill() sets
 * every part anew, including those that the question leaves empty.
 */
#include "ui/shell/dialogs/UniversalDialog.h"

#include "ui/shell/panels/UIManager.h"
#include "ui/shell/sprites/ImageUtil.h"

const Class UniversalDialog::description =
    Class::of<UniversalDialog, IptvPanel>("UniversalDialog")
        .FIELDS(UniversalDialog, m_labelTitle, m_labelInfo, m_labelInfoItem, m_spriteItem, m_buttonOK,
                m_buttonCancel, m_listOne, m_listTwo, m_objectFingerOK, m_objectFingerCancel)
        .operation("OnClickOK", &UniversalDialog::OnClickOK);

namespace {

constexpr const char* kOnlineGift = "OnlineViewUI";  // asks its own questions right above itself

void setActive(const std::vector<Ref<Object>>& objects, bool isActive) {
  for (const Ref<Object>& object : objects) object->setActive(isActive);
}

// A label that has nothing to say goes with what it stands on.
void write(Text& label, const std::string& text) {
  label.setText(text);
  label.object().parent()->setActive(!text.empty());
}

int priorityOf(int depth) {
  // kLowest is a marker, not an offset, and must be caught before the sum below.
  if (depth == UniversalDialog::kLowest) return 0;
  UIManager& panels = *UIManager::instance;
  Ref<Object> top = panels.GetTopPanel();
  // Searches within the name, so a prefix or suffix does not matter.
  bool isGift = top && top->name().find(kOnlineGift) != std::string::npos;
  // With the top panel at 5, a depth of 3 gives 8; above the gift panel it gives 6 whatever the
  // depth.
  return panels.GetTopPanelZ() + (isGift ? 1 : depth);
}

}  // namespace

void UniversalDialog::onCreated() {
  // Taken before showButtons() first moves a button. A derived class that overrides this must call
  // it, or both places stay zero.
  m_vec3OK = m_buttonOK->object().localPosition();
  m_vec3Cancel = m_buttonCancel->object().localPosition();
}

void UniversalDialog::open(const std::string& panelName, int depth) {
  UIManager::instance->ShowPanel(panelName, priorityOf(depth));
}

void UniversalDialog::fill(const Question& question) {
  // Replaces the callback of an earlier question, which then gets no answer.
  m_callback = question.callback;
  bool hasPicture = !question.spriteName.empty();
  write(*m_labelTitle, question.tile);
  // The text goes to one of two labels; the other gets an empty one and disappears with its
  // parent.
  write(*m_labelInfo, hasPicture ? "" : question.info);
  write(*m_labelInfoItem, hasPicture ? question.info : "");
  GameHelper::SetSpriteCustom(*m_spriteItem, question.spriteName);
  m_buttonOK->object().get<Text>()->setText(question.ok);
  m_buttonCancel->object().get<Text>()->setText(question.cancel);
  // A question with a single button offers no choice, so it passes an empty offer.
  m_buttonOK->setOffer(question.cancel.empty() ? "" : question.info);
  m_buttonOK->isFree = question.isFree;
  m_objectFingerOK->setActive(question.fingerOK);
  m_objectFingerCancel->setActive(question.fingerCancel);
  showButtons(!question.cancel.empty());
}

void UniversalDialog::showButtons(bool areTwo) {
  setActive(m_listOne, !areTwo);
  setActive(m_listTwo, areTwo);
  m_buttonCancel->object().setActive(areTwo);
  // A lone button stands midway: places at x = -100 and 100 give 0. Using the recorded places
  // keeps repeated calls from drifting.
  m_buttonOK->object().setLocalPosition(areTwo ? m_vec3OK : (m_vec3OK + m_vec3Cancel) / 2.0f);
}
