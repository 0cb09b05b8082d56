/*
 * Shows one notice at a time in a single reused panel. A first notice is filled in at once, while
 * one that comes during another waits briefly in m_waiting and then replaces it. Two named timers
 * drive this: "RefreshPageDelay" for the change and "Hide" for closing.
 */
#include "ui/shell/dialogs/NoticeUI.h"

#include "ui/shell/panels/UIManager.h"

const Class NoticeUI::description =
    Class::of<NoticeUI, IptvPanel>("NoticeUI")
        .field("labMessage", &NoticeUI::labMessage)
        .OPERATIONS(NoticeUI, OnConfirm, Close, RefreshPageDelay, Hide);

namespace {

constexpr float kGivesWay = 0.1f;  // seconds after which the next notice takes the place of an open one

}  // namespace

void NoticeUI::Show(const std::string& message, Callback<bool> callback, float timeToClose, int depth) {
  Page page{message, std::move(callback), timeToClose};
  if (instance && instance->object().isActive()) {
    // There is one waiting place, so of several notices in quick succession the last one remains,
    // and the delay starts anew with each.
    instance->m_waiting = page;
    instance->cancelCalls("RefreshPageDelay");
    instance->callLater("RefreshPageDelay", kGivesWay);
  } else {
    UIManager::instance->ShowPanel(Name, depth);
    instance->fill(page);
  }
}

void NoticeUI::RefreshPageDelay() {
  // The old notice may have been answered or timed out during the delay, so the panel is shown
  // again.
  UIManager::instance->ShowPanel(Name);
  fill(m_waiting);
}

void NoticeUI::fill(const Page& page) {
  labMessage->setText(page.message);
  m_callback = page.callback;
  // Stops the timer of the previous notice, which would otherwise close this one early.
  cancelCalls("Hide");
  if (page.timeToClose > 0) callLater("Hide", page.timeToClose);
}

void NoticeUI::answer(bool isConfirmed) {
  // The panel is still active here, so a notice shown by the callback goes to m_waiting instead of
  // being hidden at once by the next line.
  m_callback(isConfirmed);
  Hide();
}

void NoticeUI::Hide() {
  cancelCalls("Hide");
  UIManager::instance->HidePanel(Name);
}
