/*
 * Opens the general question dialog, or passes the question on to the special one. The shared base
 * fills in texts and buttons; afterwards a question with a video gets its own arrangement, in
 * which the caption of the second button moves to the video button.
 */
#include "ui/shell/dialogs/UIUniversalView.h"

#include "ui/shell/dialogs/UIUniversalViewSpecial.h"
#include "ui/shell/panels/UIManager.h"

const Class UIUniversalView::description =
    Class::of<UIUniversalView, UniversalDialog>("UIUniversalView")
        .FIELDS(UIUniversalView, m_labelVideo, m_objectFingerVideo)
        .operation("OnClickVideo", &UIUniversalView::OnClickVideo);

void UIUniversalView::onCreated() {
  // The base records the button positions that the layout methods rely on.
  UniversalDialog::onCreated();
  instance = this;
}

void UIUniversalView::Show(const Question& question) {
  if (question.isSpecal) return UIUniversalViewSpecial::Show(question);
  open(Name, question.depth);
  instance->fill(question);
  instance->m_objectFingerVideo->setActive(question.fingerVideo);
  // Must follow fill(), whose showButtons() would put the buttons back into their usual places.
  if (question.fingerVideo) instance->showVideoButton(question.cancel);
}

void UIUniversalView::Hide() {
  if (UIManager::instance) UIManager::instance->HidePanel(Name);
}

void UIUniversalView::TellNoNetwork() {
  // Without a cancel caption there is one button, and any answer, closing included, hides the
  // dialog.
  Show(
      {.tile = "提 示", .info = "当前无网络!", .ok = "确定", .callback = Callback<int>([](int) { Hide(); })});
}

// In the place of the first button, which moves to that of the second.
void UIUniversalView::showVideoButton(const std::string& caption) {
  // Hides the cancel button and centres the first one, which the next line then moves to the free
  // place.
  showButtons(false);
  m_buttonOK->object().setLocalPosition(m_vec3Cancel);
  m_labelVideo->setText(caption);
}
