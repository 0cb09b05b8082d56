/*
 * Offers to switch on the network and gives a reward for the first acceptance. With a network,
 * Show() goes straight on to InitOperator(); without one the panel appears, and closing it leads
 * to the same call.
 */
#include "ui/menu/platform/UINetworkLink.h"

#include "core/items/ItemManager.h"
#include "core/saved/Saved.h"
#include "engine/base/Format.h"
#include "services/payment/PaymentSDK.h"
#include "ui/shell/network/NetworkHelper.h"
#include "ui/shell/panels/UIManager.h"

const Class UINetworkLink::description =
    Class::of<UINetworkLink, IptvPanel>("UINetworkLink")
        .FIELDS(UINetworkLink, itemID, itemCount, m_stringGetF, m_stringGotG)
        .operation("OnClickGet", &UINetworkLink::OnClickGet);

namespace {

constexpr int kAboveAll = 1000;

Saved<int> isRewarded{"UINetworkLink_isGetNetLink", Store::Scrambled};

}  // namespace

void UINetworkLink::Show() {
  if (PaymentSDK::isHaveInternet()) return PaymentSDK::InitOperator();
  UIManager::instance->ShowPanel(Name, kAboveAll);
}

void UINetworkLink::OnClickGet() {
  std::string tip = m_stringGotG;
  if (isRewarded == 0) {
    // The flag is saved, and set before the item is added, so later presses, even after a restart,
    // get only the second text.
    isRewarded = 1;
    ItemManager& items = *ItemManager::instance;
    items.AddItem(itemID, itemCount);
    tip = fillIn(m_stringGetF, itemCount, items.GetItem(itemID)->name);
  }
  UIManager::instance->showAlertTip(tip);
  PaymentSDK::SetMobileNet(true);
  NetworkHelper::instance().openNet();
  // Uses close() and not OnClose(), which would also call InitOperator().
  close();
}

void UINetworkLink::OnClose() {
  PaymentSDK::InitOperator();
  close();
}

void UINetworkLink::close() {
  UIManager::instance->HidePanel(Name);
}
