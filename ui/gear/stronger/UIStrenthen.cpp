/*
 * Runs a panel that offers one thing and passes the player's press on to the payment flow. Show
 * hands the thing to init before the panel opens; without one, getData picks from what the
 * managers list as available. nextReason turns the thing's state into the next deal, and
 * RefreshButton and OnClicUnlock both use it, so that caption and deal agree. m_data is what they
 * all read, and it must be set before Refresh runs.
 */
#include "ui/gear/stronger/UIStrenthen.h"

#include "core/items/Item.h"
#include "core/items/TagString.h"
#include "core/toolkit/Lots.h"
#include "core/tweens/TweenPop.h"
#include "engine/ui/Text.h"
#include "ui/gear/backpacks/BackpackManager.h"
#include "ui/gear/companions/CompanionManager.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/hud/offers/PushManager.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shop/buttons/ButtonPayConfig.h"
#include "ui/shop/pay/PayFlow.h"

const Class UIStrenthen::description =
    Class::of<UIStrenthen, GearPanel>("UIStrenthen")
        .FIELDS(UIStrenthen, m_buttonUnlock, m_buttonQuickUpgrade, m_stringUnlock, m_stringUpgrade,
                m_stringQuickUpgrade, m_stringUpgradeMax, m_tweenPop, m_textMessage, m_objectOther)
        .OPERATIONS(UIStrenthen, OnClicUnlock, OnClickQuickUpgrade);

namespace {

// Puts the same question to companions, weapons and backpacks, and sorts out weapons of roles the
// player lacks from the joined list.
GameHelper::Things offersOf(GameHelper::Things (*available)(const IManager&)) {
  GameHelper::Things offers = available(*CompanionManager::instance);
  for (const GameHelper::Things& more :
       {available(*EquipmentManage::instance), available(*BackpackManager::instance)})
    offers.insert(offers.end(), more.begin(), more.end());
  std::erase_if(offers, [](const auto& thing) { return !UIStrenthen::isUseful(*thing); });
  return offers;
}

}  // namespace

void UIStrenthen::Show(PayPosCustom payPos, const Thing& payData, const Callback<>& callback,
                       const Callback<>& callback1, bool other) {
  // The panel must exist before init can reach it, and init comes before ShowPanel so that
  // onEnabled finds the thing and picks none itself. The tween is reached through instance, which
  // onCreated sets.
  UIManager::instance->PrefarePanel(c_name);
  UIManager::instance->GetPanel(c_name)->get<UIStrenthen>()->init(
      payPos, payData, callback, callback1, other);
  UIManager::instance->ShowPanel(c_name);
  instance->m_tweenPop->init();
}

void UIStrenthen::Hide() {
  if (instance) instance->OnClose();
}

void UIStrenthen::onCreated() {
  GearPanel::onCreated();
  instance = this;
}

void UIStrenthen::onEnabled() {
  if (!m_data) m_data = getData();
  GearPanel::onEnabled();
}

void UIStrenthen::init(PayPosCustom payPos, const Thing& payData, const Callback<>& callback,
                       const Callback<>& callback1, bool other) {
  m_payPos = payPos;
  m_data = payData ? payData : getData();
  m_callback = callback;
  m_callBack = callback1;
  m_other = other;
  // A panel that is not running yet just keeps the values; a running one changes to the new thing
  // at once.
  if (isRunning()) Refresh(true);
}

bool UIStrenthen::isUseful(const IPayData& thing) {
  auto* weapon = dynamic_cast<const EquipmentConfig*>(&thing);
  // Things that are no weapon get a null role and pass, and so does a weapon for which no role is
  // found.
  auto role = weapon ? RoleManager::instance->getRoleAttrsByItemIDByIndex(weapon->index) : nullptr;
  return !role || role->isGet();
}

GearPanel::Thing UIStrenthen::getData() {
  // Unlocking goes before upgrading: with one unlock and five upgrades on offer, the unlock is
  // taken. Among several the lot decides; with none, the current role stands in.
  GameHelper::Things offers = offersOf(GameHelper::getListAvailableUnlock);
  if (offers.empty()) {
    offers = offersOf(GameHelper::getListAvailableUpgrade);
    // A weapon on its highest level could still evolve, but not here.
    std::erase_if(offers, [](const Thing& thing) { return GameHelper::isMaxLevel(*thing); });
  }
  if (offers.empty()) return RoleManager::instance->current();
  return Lots::oneOf(offers);
}

void UIStrenthen::Refresh(bool isModel) {
  GearPanel::Refresh(isModel);
  RefreshButton();
  RefreshMessage();
  m_objectOther->setActive(m_other);
}

// Companions and backpacks rise level by level, all else at once.
DealReason UIStrenthen::nextReason() const {
  if (!m_data->isGet()) return DealReason::Unlock;
  const std::string& tag = m_data->Iitem()->tag;
  bool isStepwise = tag == TagString::Companion || tag == TagString::Backpack;
  return isStepwise ? DealReason::Upgrade : DealReason::QuickUpgrade;
}

void UIStrenthen::RefreshButton() {
  DealReason reason = nextReason();
  // Something not owned does not count as highest here, so hasPrice stays true for it.
  bool isOwned = m_data->isGet(), isMax = isOwned && GameHelper::isMaxLevel(*m_data);
  // An owned role below its highest level gets its caption on m_buttonQuickUpgrade. A weapon has
  // the same reason but keeps the caption on m_buttonUnlock, which also takes m_stringUpgradeMax.
  bool isQuick = reason == DealReason::QuickUpgrade && !isMax && m_data->Iitem()->tag != TagString::Equipment;
  const std::string& caption =
      reason == DealReason::Unlock ? m_stringUnlock
      : reason == DealReason::Upgrade
          ? m_stringUpgrade
          : m_stringQuickUpgrade;
  auto hasPrice = [isMax] { return !isMax; };
  int payID = GameHelper::termsOf(*m_data, reason).payID;
  m_buttonUnlock->init(*m_data, payID, hasPrice, isQuick ? "" : caption, m_stringUpgradeMax,
                       isOwned ? TypeButtonPay::None : TypeButtonPay::Unlock);
  m_buttonQuickUpgrade->init(*m_data, payID, hasPrice, isQuick ? caption : "", "");
}

void UIStrenthen::RefreshMessage() {
  m_textMessage->setText(
      PushManager::getPushNotice(
          PushManager::PushType::Random, m_data->Iitem()->itemId, GameHelper::getLevel(*m_data))
          .message);
}

void UIStrenthen::OnClicUnlock() {
  // One button serves both deals, but just the unlocking reports back to onUnlocked, so m_callback
  // stays silent after an upgrade. On the highest level a press does nothing.
  if (!m_data->isGet())
    GameHelper::dealPay(m_data, DealReason::Unlock, m_payPos, {*this, &UIStrenthen::onUnlocked, false});
  else if (!GameHelper::isMaxLevel(*m_data))
    GameHelper::dealPay(m_data, nextReason(), m_payPos, {});
}

void UIStrenthen::OnClickQuickUpgrade() {
  if (m_data->isGet() && !GameHelper::isMaxLevel(*m_data))
    GameHelper::dealPay(m_data, DealReason::QuickUpgrade, m_payPos, {});
}

void UIStrenthen::onUnlocked(bool isPaid) {
  if (isPaid) m_callback.fire();
}
