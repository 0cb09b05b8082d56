/*
 * Puts a second question in front of the top panel before a purchase goes on. The panel builds its
 * buy button from the one that was pressed and passes the player's choice, true or false, to the
 * callback.
 */
#include "ui/shop/offers/UIUniversalViewPayTwice.h"

#include "ui/shell/panels/UIManager.h"
#include "ui/shop/buttons/ButtonPayConfig.h"

const Class UIUniversalViewPayTwice::description =
    Class::of<UIUniversalViewPayTwice, IptvPanel>("UIUniversalViewPayTwice")
        .field("m_buttonBuy", &UIUniversalViewPayTwice::m_buttonBuy)
        .operation("OnClickBuy", &UIUniversalViewPayTwice::OnClickBuy);

void UIUniversalViewPayTwice::Show(const Ref<ButtonPayConfig>& buttonConfig, const Callback<bool>& callback) {
  constexpr int kInFront = 1000;
  // Measured from the top panel: over one at 2000 it opens at 3000.
  UIManager::instance->ShowPanel(c_name, UIManager::instance->GetTopPanelZ() + kInFront);
  instance->init(buttonConfig, callback);
}

void UIUniversalViewPayTwice::Hide() {
  UIManager::instance->HidePanel(c_name);
}

void UIUniversalViewPayTwice::init(const Ref<ButtonPayConfig>& buttonConfig, const Callback<bool>& callback) {
  m_buttonInfo = buttonConfig;
  m_callback = callback;
  RefreshButton();
}

void UIUniversalViewPayTwice::RefreshButton() {
  if (m_buttonInfo) m_buttonBuy->init(*m_buttonInfo);
}
