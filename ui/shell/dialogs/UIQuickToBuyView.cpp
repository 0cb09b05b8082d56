/*
 * Puts a purchase question into the shared dialog and reduces its answer to yes or no. The panel
 * is opened first and filled afterwards, because instance is set when the panel is created.
 */
#include "ui/shell/dialogs/UIQuickToBuyView.h"

#include "ui/shell/panels/UIManager.h"

const Class UIQuickToBuyView::description = Class::of<UIQuickToBuyView, UniversalDialog>("UIQuickToBuyView");

void UIQuickToBuyView::onCreated() {
  UniversalDialog::onCreated();
  instance = this;
}

void UIQuickToBuyView::Show(Question question, const Callback<bool>& callback) {
  // kOK becomes true; both the second button and closing become false.
  question.callback = Callback<int>([callback](int answer) { callback(answer == kOK); });
  open(Name, question.depth);
  instance->fill(question);
  // Comes after fill(), which passes an empty offer when there is no cancel caption.
  instance->m_buttonOK->setOffer(question.info);
}

void UIQuickToBuyView::Hide() {
  if (UIManager::instance) UIManager::instance->HidePanel(Name);
}
