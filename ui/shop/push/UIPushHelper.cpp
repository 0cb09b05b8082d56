/*
 * Draws one thing from all that can be unlocked or improved, shows what its next step brings, and
 * sells that step. The picture, bonuses, caption, price and purchase all rest on m_data and on
 * step(), which is worked out afresh each time, so what is shown and what is bought agree. A
 * purchase is not followed through its answer: the item events lead to refreshAfter, which keeps
 * the thing, passes on to its successor or draws another. init must have run before there is
 * anything to show or buy.
 */
#include "ui/shop/push/UIPushHelper.h"

#include "core/events/GameEventDispatcher.h"
#include "core/items/Item.h"
#include "core/toolkit/Lots.h"
#include "engine/ui/Text.h"
#include "ui/figures/UIModelHelper.h"
#include "ui/gear/backpacks/BackpackManager.h"
#include "ui/gear/bonuses/AdditionManager.h"
#include "ui/gear/companions/CompanionManager.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/remote/IptvPanel.h"
#include "ui/shell/widgets/UILevelStar.h"
#include "ui/shop/pay/NextStep.h"

const Class UIPushHelper::description =
    Class::of<UIPushHelper>("UIPushHelper")
        .FIELDS(UIPushHelper, m_payPos, m_model, m_objectProperty4, m_objectProperty2, m_listTextProperty4,
                m_listTextProperty2, m_star4, m_star2, m_buttonUnlockAndQuickUpgrade, m_stringUnlock,
                m_stringReborn, m_stringQuickUpgrade, m_stringUpgrade, m_stringMax, m_behaviour)
        .OPERATIONS(UIPushHelper, init, OnClickUnlockAndQuickUpgrade);

namespace {

using Things = GameHelper::Things;

void append(Things& things, Things others) {
  things.insert(things.end(), others.begin(), others.end());
}

// A role offers what makes the weapon in his hand better.
Things carriedWeapons(bool areOwned) {
  Things weapons;
  // Goes through the roles that the player owns and takes the weapon each one carries, if its
  // ownership is as asked and it still has a step ahead.
  for (const auto& owned : GameHelper::getListAvailableIsGet(*RoleManager::instance)) {
    auto role = std::dynamic_pointer_cast<RoleAttr>(owned);
    auto weapon = EquipmentManage::instance->getEquipmentByItemID(role->getCurWeaponItemID());
    if (weapon && weapon->isGet() == areOwned && !NextStep(*weapon).isLast()) weapons.push_back(weapon);
  }
  return weapons;
}

// A weapon that has evolved makes way for the next one of its line.
UIPushHelper::Thing successorOf(const UIPushHelper::Thing& thing) {
  auto* weapon = dynamic_cast<const EquipmentConfig*>(thing.get());
  // The weapon's index leads back to its role, and the role knows what it carries now. Anything
  // that is not a weapon, or whose role or carried weapon is not found, stays as it is.
  auto role = weapon ? RoleManager::instance->getRoleAttrsByItemIDByIndex(weapon->index) : nullptr;
  UIPushHelper::Thing carried =
      role ? EquipmentManage::instance->getEquipmentByItemID(role->getCurWeaponItemID()) : nullptr;
  return carried ? carried : thing;
}

void showBonuses(const std::vector<Ref<Text>>& texts, const IPayData& thing, int level) {
  // Casting to a reference throws if the thing has no bonuses, so only things with IPropertyData
  // may come here. The number of texts in the layout decides how many slots are read.
  auto& bonuses = dynamic_cast<const IPropertyData&>(thing);
  for (int slot = 0; slot < int(texts.size()); ++slot)
    texts[slot]->setText(
        AdditionManager::instance->GetAddition(bonuses.getPropertyDataByLevel(level, slot))->desc);
}

}  // namespace

void UIPushHelper::onEnabled() {
  GameEventDispatcher::listen<ItemUpgradeEvent>(*this, &UIPushHelper::OnItemUpgradeEvent);
  GameEventDispatcher::listen<ItemCountChangeEvent>(*this, &UIPushHelper::OnItemCountChangeEvent);
}

// Draws anew, so a second call may change the offer; Refresh alone keeps the thing.
void UIPushHelper::init() {
  m_data = getData();
  Refresh();
}

UIPushHelper::Thing UIPushHelper::getData() const {
  const IManager &roles = *RoleManager::instance, &backpacks = *BackpackManager::instance,
                 &companions = *CompanionManager::instance;
  // Everything goes into one pool before the draw, so the order of these lines sets no priority.
  // Weapons come from the roles that carry them, the lacking ones here and the owned ones further
  // down.
  Things offers = GameHelper::getListAvailableUnlock(roles);
  append(offers, carriedWeapons(false));
  append(offers, GameHelper::getListAvailableUnlock(backpacks));
  append(offers, GameHelper::getListAvailableUnlock(companions));
  append(offers, GameHelper::getListAvailableUpgrade(roles));
  append(offers, GameHelper::getListAvailableUpgrade(backpacks));
  append(offers, carriedWeapons(true));
  append(offers, GameHelper::getListAvailableUpgrade(companions));
  // With nothing left to improve, the current role keeps the panel filled.
  if (offers.empty()) return RoleManager::instance->current();
  return Lots::oneOf(offers);
}

// --- what is seen

void UIPushHelper::Refresh() {
  if (!m_data) return;
  RefreshModel();
  RefreshProperty();
  RefreshButton();
}

void UIPushHelper::RefreshModel() {
  m_model->init(m_data->Iitem(), false, false);
}

// Shows what the next purchase leads to.
void UIPushHelper::RefreshProperty() {
  bool isWeapon = dynamic_cast<const EquipmentConfig*>(m_data.get());
  int level = step().level;
  m_objectProperty4->setActive(isWeapon);
  m_objectProperty2->setActive(!isWeapon);
  showBonuses(isWeapon ? m_listTextProperty4 : m_listTextProperty2, *m_data, level);
  // A companion's level is first turned into a number of stars; for all others the level is that
  // number.
  auto* companion = dynamic_cast<const CompanionConfig*>(m_data.get());
  (isWeapon ? m_star4 : m_star2)->init(companion ? companion->getStarNumberByLevel(level) : level);
}

// Roles and weapons go all the way at once.
bool UIPushHelper::isByLevel() const {
  return dynamic_cast<const BackpackConfig*>(m_data.get()) ||
         dynamic_cast<const CompanionConfig*>(m_data.get());
}

NextStep UIPushHelper::step() const {
  // Something owned that goes level by level is asked for a plain upgrade; otherwise NextStep
  // picks the reason itself.
  return isByLevel() && m_data->isGet() ? NextStep(*m_data, DealReason::Upgrade) : NextStep(*m_data);
}

void UIPushHelper::RefreshButton() {
  if (!m_buttonUnlockAndQuickUpgrade) return;
  NextStep next = step();
  auto caption = [&]() -> const std::string& {
    switch (next.reason) {
      case DealReason::Unlock:
        return m_stringUnlock;
      case DealReason::Upgrade:
        return m_stringUpgrade;
      case DealReason::QuickUpgrade:
        return m_stringQuickUpgrade;
      default:
        return m_stringReborn;
    }
  };
  // The lambda gets its own copy of isLast, because next ends with this function.
  m_buttonUnlockAndQuickUpgrade->init(
      *m_data, next.payID, [isLast = next.isLast()] { return !isLast; }, caption(), m_stringMax, next.button);
}

// --- buying

void UIPushHelper::OnClickUnlockAndQuickUpgrade() {
  if (!m_data) return;
  NextStep next = step();
  // At the last step a press does nothing. The empty answer is enough, as the item events bring
  // the display up to date.
  if (!next.isLast()) GameHelper::dealPay(m_data, next.reason, m_payPos, {});
}

void UIPushHelper::refreshAfter(int itemID) {
  if (!m_data || !GameHelper::isOnEnable(*m_behaviour)) return;
  Thing next = successorOf(m_data);
  // An evolution changes the item number, so the event may name the old weapon or the new one;
  // both count, and other items are ignored.
  if (itemID != m_data->Iitem()->itemId && itemID != next->Iitem()->itemId) return;
  m_data = next;
  // Tested after the successor has taken over: a weapon that is finished but has evolved stays on
  // offer as its next form, and only a thing with no step left is replaced.
  if (step().isLast()) m_data = getData();
  Refresh();
}
