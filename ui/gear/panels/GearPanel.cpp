/*
 * Keeps a panel in step with the one thing that thing() returns. Refresh hands it to the buy
 * buttons, set buttons and property card below the panel, and a press on a buy button comes back
 * through buy. The result of a deal is not drawn there: it arrives as an item or table event,
 * which leads to Refresh again. Subclasses change single steps by overriding thing, showModel,
 * celebrate or buy.
 */
#include "ui/gear/panels/GearPanel.h"

#include "core/events/GameEventDispatcher.h"
#include "core/events/TableUpdateEvent.h"
#include "core/items/ItemManager.h"
#include "engine/ui/Pointers.h"
#include "ui/figures/UIModelHelper.h"
#include "ui/gear/outfits/UICollocationButton.h"
#include "ui/gear/panels/GearButton.h"
#include "ui/gear/panels/PropertyInterface.h"
#include "ui/gear/records/Progression.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/tips/Refusal.h"
#include "ui/shop/packages/PackageConfigUI.h"
#include "ui/shop/pay/NextStep.h"

const Class GearPanel::description =
    Class::of<GearPanel, IptvPanel>("GearPanel")
        .FIELDS(GearPanel, m_payPos, m_pageID, m_besideID, m_propertyInterface, m_model, m_listObjectUnlock,
                m_listObjectUpgrade, m_objectMax)
        .operation("OnClickBigBuyCheck", &GearPanel::OnClickBigBuyCheck);

namespace {

// Whoever wants to improve one of these beyond its highest level is told so. The others leave it to their grey buttons.
constexpr struct {
  // The tag is compared with that of the item, and the name opens the message, as in 武器已满级!
  const char *tag, *name;
} kKinds[] = {
    {TagString::Role, "角色"}, {TagString::Equipment, "武器"}, {TagString::Pet, "精灵"},
    {TagString::Wing, "战翅"}, {TagString::Skill, "技能"},     {TagString::Skin, "黄金铠甲"},
};

void tellItIsBest(const Item& item) {
  for (const auto& kind : kKinds)
    if (item.tag == kind.tag) GameHelper::refuse(kind.name + std::string("已满级!"));
}

}  // namespace

void GearPanel::onEnabled() {
  IptvPanel::onEnabled();
  GameEventDispatcher::listen<ItemUpgradeEvent>(*this, &GearPanel::OnItemUpgradeEvent);
  GameEventDispatcher::listen<ItemCountChangeEvent>(*this, &GearPanel::OnItemCountChangeEvent);
  GameEventDispatcher::listen<TableUpdateEvent>(*this, &GearPanel::OnTableUpdateEvent);
  // This call is virtual, so an override of Refresh already runs here. Whatever it needs must be
  // ready before a subclass calls this onEnabled.
  Refresh(true);
}

void GearPanel::Refresh(bool isModel) {
  Thing shown = thing();
  // Without a thing everything keeps its last state, and the buttons hold on to the thing they
  // had.
  if (!shown) return;
  for (const auto& button : object().getAllBelow<GearButton>()) button->init(shown);
  for (const auto& button : object().getAllBelow<UICollocationButton>()) button->init(shown->Iitem()->itemId);
  for (const auto& part : m_listObjectUnlock) part->setActive(!shown->isGet());
  for (const auto& part : m_listObjectUpgrade) part->setActive(shown->isGet());
  if (m_objectMax) m_objectMax->setActive(GameHelper::isMaxLevel(*shown));
  // InitProPerMsg casts to an ICommonPay reference, which throws for other things, so they must be
  // kept out here.
  if (m_propertyInterface && dynamic_cast<ICommonPay*>(shown.get()))
    m_propertyInterface->InitProPerMsg(*shown, NextStep(*shown, DealReason::Upgrade).level);
  if (isModel) showModel(shown->Iitem());
}

void GearPanel::showModel(const std::shared_ptr<Item>& item) {
  if (m_model) m_model->init(item, false, false);
}

void GearPanel::celebrate() {
  if (!m_model) return;
  m_model->PlayRoleUpgradeEffect();
  m_model->playUpgradeAnimation();
}

void GearPanel::buy(const Thing& thing, DealReason reason) {
  // The step is worked out at the press, from the state of that moment, and step.reason can be
  // more exact than the reason asked for. When no step is left, an owned thing may get a message,
  // and one that is not owned gets no answer.
  NextStep step(*thing, reason);
  if (!step.isLast())
    GameHelper::dealPay(thing, step.reason, m_payPos, {});
  else if (thing->isGet())
    tellItIsBest(*thing->Iitem());
}

void GearPanel::logPress(ButtonID button, const IPayData&, DealReason) {
  Sdk::DebugLog::SendButtonLog(m_pageID, button, "");
}

// It is a press of the button in everything but the logs.
void GearPanel::OnClickBigBuyCheck() {
  if (!PackageConfigUI::s_isBigButton()) return;
  // Hidden buttons are left out, so a press beside the button cannot buy what the panel does not
  // offer at the moment.
  for (const auto& button : object().getAllBelow<GearButton>(Inactive::LeaveOut)) {
    if (button->reason != DealReason::Unlock) continue;
    // GearButton::onClick reads m_buttonID for the log, so it is exchanged just for the click and
    // put back for later direct presses. With m_besideID at None such a press is not logged.
    ButtonID own = std::exchange(button->m_buttonID, m_besideID);
    Pointers::click(button->object());
    button->m_buttonID = own;
  }
}

std::string GearPanel::panelName() const {
  return UIManager::instance->nameOf(object());
}

void GearPanel::OnClose() {
  // The panel is hidden first, so whoever waits in m_callBack runs when that has been asked for.
  UIManager::instance->HidePanel(panelName());
  m_callBack.fire();
}

bool GearPanel::isAbout(int itemId) const {
  // The order matters: thing() may be null and is tested before its item is read.
  return GameHelper::isOnEnable(*this) && thing() && thing()->Iitem()->itemId == itemId;
}

void GearPanel::OnItemUpgradeEvent(const ItemUpgradeEvent& evt) {
  if (!isAbout(evt.itemId)) return;
  // The figure stays as it is, and celebrate then plays on it.
  Refresh(false);
  celebrate();
}

// A package can bring the thing with it.
void GearPanel::OnItemCountChangeEvent(const ItemCountChangeEvent& evt) {
  bool isPackage = ItemManager::instance->GetItem(evt.itemId)->tag == TagString::Package;
  if (isPackage ? GameHelper::isOnEnable(*this) : isAbout(evt.itemId)) Refresh(true);
}
