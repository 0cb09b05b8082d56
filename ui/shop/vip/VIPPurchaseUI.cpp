/*
 * Offers the next VIP level to a player who lacks a privilege and closes once it is paid. The name
 * given to Show() is only text; price and order come from getBuyMessage(), asked anew at each
 * redraw and each press.
 */
#include "ui/shop/vip/VIPPurchaseUI.h"

#include "core/events/GameEventDispatcher.h"
#include "core/events/TableUpdateEvent.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shop/pay/PayFlow.h"
#include "ui/shop/vip/VIPManager.h"

const Class VIPPurchaseUI::description =
    Class::of<VIPPurchaseUI, IptvPanel>("VIPPurchaseUI")
        .FIELDS(VIPPurchaseUI, message, labVipName, m_buttonBuy)
        .OPERATIONS(VIPPurchaseUI, OnClickPurchaseVIPButton, OnClickCloseButton);

// The name must be set before refresh(), which writes it into the labels. Opening by itself draws
// nothing, since onEnabled() only subscribes.
void VIPPurchaseUI::Show(const std::string& vipName, int depth) {
  constexpr int kInFront = 500;
  UIManager::instance->ShowPanel(Name, depth < 0 ? UIManager::instance->GetTopPanelZ() + kInFront : depth);
  instance->vipName = vipName;
  instance->refresh();
}

void VIPPurchaseUI::onEnabled() {
  IptvPanel::onEnabled();
  GameEventDispatcher::listen<TableUpdateEvent>(*this, &VIPPurchaseUI::refresh);
  GameEventDispatcher::listen<ItemCountChangeEvent>(*this, &VIPPurchaseUI::onCountChanged);
}

void VIPPurchaseUI::refresh() {
  message->setText("[77574D]您当前未获得该特权，\n是否升级为[-][D90303]" + vipName + "[-][77574D]?[-]");
  labVipName->setText(vipName);
  auto level = VIPManager::instance->getBuyMessage();
  // After the last level there is no row: the price becomes -1 and the condition false. The lambda
  // holds the row, so it stays valid if the table changes.
  m_buttonBuy->init(
      level ? level->getPayConfigIDUnlock() : -1, [level] { return level != nullptr; }, "购 买", "");
}

// The level is an item count, so a change to it moves the offer on to the following level.
void VIPPurchaseUI::onCountChanged(const ItemCountChangeEvent& event) {
  if (event.itemId == ItemID::VIP) refresh();
}

void VIPPurchaseUI::OnClickPurchaseVIPButton() {
  auto level = VIPManager::instance->getBuyMessage();
  if (!level) return OnClickCloseButton();  // the player has the highest one
  GameHelper::dealPay(level, DealReason::Unlock, PayPosCustom::VIP界面, {*this, &VIPPurchaseUI::paid, false});
}

// An order that fails or is cancelled leaves the panel open for another try.
void VIPPurchaseUI::paid(bool isPaid) {
  if (isPaid) OnClickCloseButton();
}

void VIPPurchaseUI::OnClickCloseButton() {
  UIManager::instance->HidePanel(Name);
}
