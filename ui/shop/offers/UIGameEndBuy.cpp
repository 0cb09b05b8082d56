/*
 * Runs the panel that offers one thing and tells its opener when it closes. m_payData holds the
 * offer, and Refresh draws buttons and card from it. When an event reports an upgrade or a changed
 * count, followWeapon first puts the weapon the role now carries into m_payData, so that the panel
 * goes on with its new stage.
 */
#include "ui/shop/offers/UIGameEndBuy.h"

#include "core/items/Item.h"
#include "core/items/TagString.h"
#include "ui/figures/UIModelHelper.h"
#include "ui/gear/panels/GearButton.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/menu/supply/Showcase.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shop/pay/NextStep.h"

const Class UIGameEndAttribute::description = Class::of<UIGameEndAttribute, OfferCard>("UIGameEndAttribute");
const Class UIGameEndBuy::description =
    Class::of<UIGameEndBuy, GearPanel>("UIGameEndBuy").FIELDS(UIGameEndBuy, m_endAttribute, m_stringBuy);

void UIGameEndBuy::Show(const Thing& payData, CallBack_Void_B callback) {
  // ShowPanel has to come first, because instance is set when the panel is created.
  UIManager::instance->ShowPanel(c_name);
  instance->init(payData, std::move(callback));
}

void UIGameEndBuy::init(const Thing& payData, CallBack_Void_B callback) {
  m_payData = payData;
  m_callback = std::move(callback);
  *GameRunUI::s_pushItemID = -1;
  followWeapon();
  Refresh(true);
}

void UIGameEndBuy::Refresh(bool isModel) {
  if (!m_payData) return;
  bool isArmour = m_payData->Iitem()->tag == TagString::Skin;
  for (const auto& button : object().getAllBelow<GearButton>())
    button->m_stringUnlock = isArmour ? "超级进化" : m_stringBuy;
  GearPanel::Refresh(isModel);
  m_endAttribute->Init(m_payData);
}

void UIGameEndBuy::showModel(const std::shared_ptr<Item>&) {
  m_model->init(Showcase::figureOf(*m_payData), false, m_payData->Iitem()->tag == TagString::Equipment);
  m_model->RefreshAnimation(true);
}

void UIGameEndBuy::buy(const Thing& thing, DealReason reason) {
  if (!NextStep(*thing, reason).isLast()) GearPanel::buy(thing, reason);
}

// An evolved weapon is offered on its new stage.
void UIGameEndBuy::followWeapon() {
  if (m_payData->Iitem()->tag != TagString::Equipment) return;
  // Finds the role by the weapon's show index; without a thing for him the old offer stays.
  int owner = dynamic_cast<const ICommonPay&>(*m_payData).getShowIndex();
  if (Thing carried = Showcase::thingOf(PayPosCustom::武器界面, owner)) m_payData = carried;
}

void UIGameEndBuy::OnItemUpgradeEvent(const ItemUpgradeEvent& evt) {
  if (!isAbout(evt.itemId)) return;
  followWeapon();
  Refresh(true);
  celebrate();
}

void UIGameEndBuy::OnItemCountChangeEvent(const ItemCountChangeEvent& evt) {
  if (!GameHelper::isOnEnable(*this) || !m_payData) return;
  // The base class hears of the change only after this, so thing() already answers with the
  // present weapon.
  followWeapon();
  GearPanel::OnItemCountChangeEvent(evt);
}

void UIGameEndBuy::OnClose() {
  // The answer is taken out before the panel hides and is called last, so an opener that shows the
  // panel again keeps its new callback.
  CallBack_Void_B opener = std::move(m_callback);
  UIManager::instance->HidePanel(c_name);
  opener(false);
}
