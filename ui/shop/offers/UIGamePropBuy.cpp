/*
 * Runs the panel that sells a pack of one item. Show sets the item and the answer before Refresh
 * draws the item, a press on the button starts the payment, and close, which both a paid purchase
 * and OnClose go through, hands the result to the opener.
 */
#include "ui/shop/offers/UIGamePropBuy.h"

#include "core/items/Item.h"
#include "engine/scene/Class.h"
#include "engine/ui/Text.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shop/buttons/ButtonPayConfig.h"
#include "ui/shop/pay/PayFlow.h"

const Class UIGamePropBuy::description =
    Class::of<UIGamePropBuy>("UIGamePropBuy")
        .FIELDS(UIGamePropBuy, m_imageItem, m_textName, m_textDescription, m_button, m_stringUnlock)
        .OPERATIONS(UIGamePropBuy, OnClickBuy, OnClose);

namespace {

constexpr int kAtOnce = 5;

}  // namespace

void UIGamePropBuy::Show(const std::shared_ptr<Item>& item, CallBack_Void_B callback) {
  UIManager::instance->ShowPanel(c_name);
  instance->m_item = item;
  instance->m_callback = std::move(callback);
  instance->Refresh();
}

void UIGamePropBuy::Refresh() {
  if (!m_item) return;
  m_textDescription->setText(m_item->descriptionText);
  GameHelper::SetSpriteCustom(*m_imageItem, m_item->spriteName);
  m_textName->setText(m_item->name);
  m_button->init(
      m_item->price, [] { return true; }, m_stringUnlock, "", TypeButtonPay::Unlock);
}

void UIGamePropBuy::OnClickBuy() {
  // Takes the same price as the button shows; it is not multiplied by kAtOnce here.
  GameHelper::dealPay(m_item->itemId, m_item->price, PayPosCustom::道具购买界面,
                      {*this, &UIGamePropBuy::bought, false}, kAtOnce, m_item->itemId);
}

void UIGamePropBuy::bought(bool isPaid) {
  // A failed payment leaves the panel open, so the player can try again or close it.
  if (isPaid) close(true);
}

void UIGamePropBuy::close(bool isBought) {
  CallBack_Void_B opener = std::move(m_callback);
  UIManager::instance->HidePanel(c_name);
  opener(isBought);
}
