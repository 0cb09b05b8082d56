/*
 * Takes a dead hero through one offer: `Show` opens the panel, `init` picks the thing to offer,
 * `Refresh` draws it, and a press leads to `Revival` or to a payment. `m_payData` and `m_type`
 * belong together and decide which buttons, texts and model are seen. What was bought comes back
 * through item events, which draw the panel again, while `onBought` only handles a payment that
 * was not made. The callback given to `Show` runs when the panel is closed, not when the hero
 * comes back.
 */
#include "ui/hud/offers/PushUI.h"

#include "core/data/Channels.h"
#include "core/events/GameEventDispatcher.h"
#include "core/events/TableUpdateEvent.h"
#include "core/items/ItemManager.h"
#include "core/log/OstrunLog.h"
#include "services/logs/ButtonLog.h"
#include "services/logs/LogSender.h"
#include "ui/figures/UIModelHelper.h"
#include "ui/flow/DataController.h"
#include "ui/flow/ServerSwitches.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/pets/PetAnimalConfigs.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/gear/wings/WingConfig.h"
#include "ui/hud/offers/FightingGear.h"
#include "ui/hud/offers/GearOffer.h"
#include "ui/hud/offers/Revival.h"
#include "ui/menu/supply/Showcase.h"
#include "ui/shell/ads/Videos.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shop/pay/NextStep.h"
#include "ui/shop/vip/UIVIP.h"

const Class PushUI::description =
    Class::of<PushUI, IptvPanel>("PushUI")
        .FIELDS(PushUI, m_buttonContinue, tv, videoButton, m_stringContinueFree, m_stringContinueVIP,
                m_stringContinue, m_model, m_labelMessage, m_labName, m_buttonBuy, objBuyButton,
                m_buttonPackage, m_objectGift, m_listObjectRight, m_stringBuy, m_stringUpgrade,
                m_stringQuickUpgrade, m_stringUpgradeMax, m_stringEvolution, m_stringEvolutionSuper,
                m_stringBuyPackage, m_stringBuyPackageNot, m_guid)
        .OPERATIONS(PushUI, OnClickContinue, OnClickVideo, OnClickBuy, OnClickVIP);

namespace {

// Stands on the buy button of a skin that is still to be unlocked, in place of `m_stringBuy`.
constexpr const char* kArmourCaption = "超级进化";

bool always() {
  return true;
}
bool never() {
  return false;
}

}  // namespace

void PushUI::Show(const Callback<>& callBack) {
  // `onCreated` sets `instance`, so the panel has to be shown before `init` can be called on it.
  UIManager::instance->ShowPanel(Name);
  instance->init(callBack);
}

void PushUI::Hide(bool) {
  OstrunLog::Log("Hide PushUI");
  // The panel may not exist yet when a hero comes back. Unlike `OnClose`, this leaves the callback
  // alone.
  if (instance) UIManager::instance->HidePanel(Name);
}

void PushUI::onEnabled() {
  IptvPanel::onEnabled();
  GameEventDispatcher::listen<ItemUpgradeEvent>(*this, &PushUI::OnItemUpgradeEvent);
  GameEventDispatcher::listen<ItemCountChangeEvent>(*this, &PushUI::OnItemCountChangeEvent);
  GameEventDispatcher::listen<TableUpdateEvent>(*this, &PushUI::RefreshButtonContinue);
  GameEventDispatcher::listen<TableUpdateEvent>(*this, &PushUI::RefreshButtonBuy);
}

// The order matters: `Refresh` needs the offer and the state of the guide, and `takeFocus` asks
// the guide where to stand. A beginner gets his role offered without `chooseOffer` being asked.
void PushUI::init(const Callback<>& callBack) {
  m_callBack = callBack;
  FightingGear gear;
  initPayData(gear.isBeginner() ? gear.role : chooseOffer());
  m_firstUpgrade.begin(m_guid, gear.isBeginner());
  if (GameHelper::HasAdType(::PushType::Video)) canShowVideo = GameHelper::IsANDROID();
  Refresh();
  takeFocus();
}

// --- the offer

PushUI::Offer PushUI::chooseOffer() const {
  return GearOffer::afterDeath();
}

void PushUI::initPayData(Offer thing) {
  m_payData = std::move(thing);
  m_type = GearOffer::kindOf(*m_payData);
}

// The remote control stands on what the guide wants pressed, else on the first button.
void PushUI::takeFocus() {
  // Both lists need at least one button here, as `front` has no meaning on an empty one.
  focusOn(m_firstUpgrade.wantsUpgrade() ? m_buttonBuy.front()->object() : buttonList.front()->object());
}

// --- what is seen

void PushUI::Refresh() {
  RefreshButtonContinue();
  RefreshButtonBuy();
  int item = m_payData->Iitem()->itemId, level = m_payData->Iitem()->Level();
  if (m_labelMessage) m_labelMessage->setText(PushManager::getPushNotice(m_type, item, level).message);
  RefreshModel();
  bool isPackage = m_type == PushType::Package;
  m_objectGift->setActive(isPackage);
  for (const Ref<Object>& object : m_listObjectRight) object->setActive(!isPackage);
  // The server can switch the buy button off, but not for a beginner.
  objBuyButton->setActive(ServerSwitches::IsShowPushBuyButton() || FightingGear().isBeginner());
}

void PushUI::RefreshButtonContinue() {
  // Switched off first, so that it stays off on both early ways out.
  tv->setActive(false);
  if (m_buttonContinue.empty()) return;
  bool isFree = Revival::isFirst();
  int cost = Revival::cost();
  // A video is offered only in place of a price, so never when going on is free. The SDK is asked
  // last, once all else allows it.
  bool isVideo = cost > 0 && canShowVideo && *canPlayVideo &&
                 ZLQSDK::checkCanDisplayVideoEnter(int(DomobVideoPosType::死亡复活));
  videoButton->setActive(isVideo);
  for (const auto& button : m_buttonContinue) button->object().setActive(!isVideo);
  if (isVideo) return;
  tv->setActive(isFree);
  auto price = std::make_shared<PayConfigItem>(PayConfigItem{.priceInDiamond = cost});
  // A cost of 0 has two captions, one for the free revival of a lifetime and one for the rest.
  // After two paid revivals the cost is 5 * (2 + 1) = 15 diamonds, unless the server's limit is
  // lower, and the button gets that price.
  std::string caption = isFree ? m_stringContinueFree : cost == 0 ? m_stringContinueVIP : m_stringContinue;
  for (const auto& button : m_buttonContinue)
    button->init(cost > 0 ? price : nullptr, always, caption, caption, TypeButtonPay::Upgrade);
}

bool PushUI::isGuidedUpgrade() const {
  return m_type == PushType::Role && m_firstUpgrade.isOn() && FightingGear().isBeginner();
}

void PushUI::RefreshButtonBuy() {
  // `m_type` is `Random` until the first offer is set, so a table update that comes before `init`
  // does not reach the empty `m_payData`.
  if (m_type == PushType::Random) return;
  if (m_type == PushType::Package) {
    for (const auto& button : m_buttonBuy) button->init(nullptr, never, "", "");
    // The condition holds its own pointer to the package, so it goes on judging this one even if
    // `m_payData` changes.
    return m_buttonPackage->init(
        m_payData->getPayConfigIDUnlock(), [bundle = m_payData] { return !bundle->isGet(); },
        m_stringBuyPackage, m_stringBuyPackageNot, TypeButtonPay::Unlock);
  }
  m_buttonPackage->object().setActive(false);
  for (const auto& button : m_buttonBuy) showNextStep(*button);
}

// Keep these cases in step with `OnClickBuy`, which decides again at the press, or the button
// would show one deal and start another.
void PushUI::showNextStep(ButtonPayConfig& button) const {
  NextStep step(*m_payData);
  if (isGuidedUpgrade()) {
    // The guide asks for a plain upgrade from the present level, whatever `NextStep` would choose.
    int price = m_payData->getPayConfigIDUpgradeByLevel(GameHelper::getLevel(*m_payData));
    button.init(*m_payData, price, always, m_stringUpgrade, "", TypeButtonPay::Upgrade);
  } else if (step.isLast()) {
    button.init(nullptr, never, "", m_stringUpgradeMax);
  } else {
    button.init(*m_payData, step.payID, always, captionOf(step.reason), "", step.button);
  }
}

std::string PushUI::captionOf(DealReason reason) const {
  switch (reason) {
    case DealReason::Unlock:
      return m_type == PushType::Skin ? kArmourCaption : m_stringBuy;
    case DealReason::Evolution:
      return m_stringEvolution;
    case DealReason::SuperEvolution:
      return m_stringEvolutionSuper;
    default:
      return m_stringQuickUpgrade;
  }
}

// A weapon goes by the name of the next one, which its role shows.
void PushUI::RefreshModel() {
  if (m_type == PushType::Package) return;
  auto item = m_payData->Iitem();
  OstrunLog::Log("m_payData.Iitem", item->itemId);
  m_model->init(Showcase::figureOf(*m_payData), false, m_type == PushType::Equipment);
  if (auto weapon = std::dynamic_pointer_cast<EquipmentConfig>(m_payData)) {
    auto role = RoleManager::instance->getRoleAttrsByItemIDByIndex(weapon->index);
    // The cap keeps the name within two items of the role's first weapon. If `weaponID` is 100, a
    // weapon 101 with step 1 shows 102, and a weapon 102 with step 1 would give 103 but stays at
    // 102.
    item = ItemManager::instance->GetItem(
        std::min(weapon->itemID + weapon->getWeaponStepLv(), role->weaponID + 2));
  }
  if (m_labName) m_labName->setText(item->name);
  m_model->RefreshAnimation(true);
}

// --- presses

void PushUI::OnClickContinue() {
  Sdk::DebugLog::SendButtonLog(PageID::游戏推送界面, ButtonID::游戏推送界面_人物下方按钮, "");
  m_firstUpgrade.done();
  LogSender::SaveIntentPayInfo(
      PayReason::Buy, ItemID::Resurrect, RoleManager::instance->curRoleID(), 8, PayPos::死亡复活界面, "");
  DataController::SaveGameData(true);
  // Free and VIP revivals happen at once; with diamonds the hero gets up only after the payment.
  Revival::buy();
}

void PushUI::OnClickVideo() {
  canShowVideo = false;  // if it does not play, he can still pay
  GameHelper::ShowDomobVideo(
      DomobVideoPosType::死亡复活,
      {*this, [] {
         // Unless the server sets `IsDeadVideoLoop`, the first video that brings him back is the
         // last. The flag is static, so it outlives this panel.
         Revival::comeBack();
         *canPlayVideo = ServerData::GetBoolParam("IsDeadVideoLoop", false);
       }});
  // With `canShowVideo` now false, this puts the buttons for paying back in the place of the
  // video.
  RefreshButtonContinue();
}

void PushUI::OnClickBuy() {
  Sdk::DebugLog::SendButtonLog(PageID::游戏推送界面, ButtonID::游戏推送界面_右侧面板按钮, "");
  if (m_type == PushType::Random) return;
  if (isGuidedUpgrade()) return buy(DealReason::Upgrade);
  // A package that he already has, like a thing at its last step, makes the press do nothing.
  if (m_type == PushType::Package && m_payData->isGet()) return;
  NextStep step(*m_payData);
  if (!step.isLast()) buy(step.reason);
}

void PushUI::OnClickVIP() {
  UIVIP::Show(PayPosCustom::游戏中升级界面);
}

void PushUI::buy(DealReason reason) {
  GameHelper::dealPay(m_payData, reason, PayPosCustom::None, {*this, &PushUI::onBought, false});
}

// Whoever did not pay must not be asked again when he presses once more: he stands on what costs nothing, or on the way out.
void PushUI::onBought(bool isPaid) {
  if (isPaid) return;
  m_firstUpgrade.refused();
  bool goesOnForNothing = m_buttonContinue.empty() || videoButton->isActive() || Revival::cost() == 0;
  focusOn((goesOnForNothing ? buttonList.front() : buttonList.back())->object());
}

void PushUI::OnClose() {
  // As long as the guide is on, the panel cannot be closed and the callback does not run.
  if (m_firstUpgrade.isOn()) return;
  UIManager::instance->HidePanel(Name);
  m_callBack.fire();
}

// --- what was bought

bool PushUI::isAbout(int itemId) const {
  // Events also arrive while the panel is hidden or before it has an offer, and those must not
  // draw anything.
  return GameHelper::isOnEnable(*this) && m_payData && m_payData->Iitem()->itemId == itemId;
}

void PushUI::OnItemUpgradeEvent(const ItemUpgradeEvent& evt) {
  if (!isAbout(evt.itemId)) return;
  // The guide moves on before `Refresh`, because `isGuidedUpgrade` reads its state to choose the
  // button's deal.
  if (m_firstUpgrade.wantsUpgrade()) {
    m_firstUpgrade.upgraded(Revival::isFirst());
    takeFocus();
  }
  // Has to come after `isAbout`, which compares with the old weapon, and before `Refresh`, which
  // draws the new one.
  if (m_type == PushType::Equipment) m_payData = FightingGear().weapon;  // evolving makes it another one
  Refresh();
}

// A new VIP goes on for less.
void PushUI::OnItemCountChangeEvent(const ItemCountChangeEvent& evt) {
  // VIP is not the thing offered, but `Revival::cost` depends on it. An offer is still needed,
  // since `Refresh` reads it.
  if (isAbout(evt.itemId) || (evt.itemId == ItemID::VIP && GameHelper::isOnEnable(*this) && m_payData))
    Refresh();
}
