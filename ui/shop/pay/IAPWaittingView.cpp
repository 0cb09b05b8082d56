/*
 * Covers the game with a waiting panel while a payment runs. The payment event shows and hides it;
 * if that takes long, a close button appears, with which the player can end the wait himself.
 */
#include "ui/shop/pay/IAPWaittingView.h"

#include "services/payment/PaymentManager.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/remote/IptvManager.h"

const Class IAPWaittingView::description =
    Class::of<IAPWaittingView, IptvPanel>("IAPWaittingView")
        .FIELDS(IAPWaittingView, m_closeButton, delay)
        .operation("OnClickClose", &IAPWaittingView::OnClickClose);

void IAPWaittingView::install(Component& owner) {
  constexpr int kAbove = 2000;
  PaymentManager::OnPayTriggerEvent->add(owner, [](bool isBegun, int) {
    UIManager& panels = *UIManager::instance;
    // Placed relative to the topmost panel: if that is at 5500, this one goes to 7500.
    isBegun ? panels.ShowPanel(Name, panels.GetTopPanelZ() + kAbove) : panels.HidePanel(Name);
  });
}

void IAPWaittingView::onEnabled() {
  IptvPanel::onEnabled();
  m_waiting.start(*this, &IAPWaittingView::showCloseButton);
}

Routine IAPWaittingView::showCloseButton() {
  m_closeButton->setActive(false);
  // Until the delay is over, the button stays hidden.
  co_await realSeconds(delay);
  m_closeButton->setActive(true);
  // The button has just become visible, so the remote's buttons are refreshed after that and not
  // before.
  if (IptvManager::Instance) IptvManager::Instance->RefreshButtonID();
}

void IAPWaittingView::OnClickClose() {
  UIManager::instance->HidePanel(Name);
  PaymentManager::instance->StopWaiting();
}

void IAPWaittingView::OnClose() {
  // A request to close is ignored as long as the button is hidden.
  if (m_closeButton->isActive()) OnClickClose();
}
