/*
 * Shows the set around one item and sells it through GameHelper::dealPay. init looks the set up
 * once, while Refresh redraws it, also after item count events and from the callback given to the
 * deal. isOffered decides both whether the button is seen and whether a press counts.
 */
#include "ui/gear/outfits/UICollocationButton.h"

#include "core/events/GameEventDispatcher.h"
#include "core/events/ItemEvents.h"
#include "core/items/ItemManager.h"
#include "engine/scene/Class.h"
#include "ui/gear/outfits/CollocationManager.h"
#include "ui/gear/panels/GearPanel.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shop/buttons/ButtonPayConfig.h"
#include "ui/shop/pay/PayFlow.h"

const Class UICollocationButton::description =
    Class::of<UICollocationButton>("UICollocationButton")
        .FIELDS(UICollocationButton, m_spriteListItemSpriteName, m_objectNotBuy);

// The player may get one of the things in another way.
void UICollocationButton::onEnabled() {
  GameEventDispatcher::listen<ItemCountChangeEvent>(*this, &UICollocationButton::Refresh);
}

void UICollocationButton::init(int id) {
  // This becomes null for an item that belongs to no set, which isOffered reads as nothing to
  // sell.
  m_collocationConfig = CollocationManager::instance->getCollocationByBuyItemID(id);
  Refresh();
}

// With one thing missing there is no price for the set: the thing is bought alone.
bool UICollocationButton::isOffered() const {
  // The pointer is tested first because the two calls after it go through it.
  return m_collocationConfig && !m_collocationConfig->isGet() &&
         m_collocationConfig->getPayConfigIDUnlock() > 0;
}

void UICollocationButton::Refresh() {
  object().setActive(isOffered());
  // Without this return the lines below would go through a null set.
  if (!isOffered()) return;
  auto items = m_collocationConfig->items();
  for (int i = 0; i < int(items.size()); ++i) {
    auto item = ItemManager::instance->GetItem(items[i]);
    // The layout must give both lists an entry for each of the three items, in the order A, B, C;
    // at() throws on a shorter list.
    GameHelper::SetSpriteCustom(*m_spriteListItemSpriteName.at(i), item->spriteName);
    m_objectNotBuy.at(i)->setActive(item->Count() < 1);
  }
  object().get<ButtonPayConfig>()->init(
      m_collocationConfig->getPayConfigIDUnlock(), [] { return true; }, m_collocationConfig->Iitem()->name,
      "");
}

void UICollocationButton::collocation(PayPosCustom pay) {
  // The same test again keeps a null or completed set from reaching dealPay when collocation is
  // called from elsewhere.
  if (!isOffered()) return;
  GameHelper::dealPay(
      m_collocationConfig, DealReason::Unlock, pay, {*this, [this](bool) { Refresh(); }, false});
}

void UICollocationButton::onClick(const Pointer&) {
  collocation(object().getAbove<GearPanel>()->m_payPos);
}
