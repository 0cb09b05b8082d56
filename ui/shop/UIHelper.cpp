/*
 * Offers click handlers that a layout can bind by name. Many only open a screen, and those for VIP
 * and the packages hand on m_payPos with it. Others first look at what the player owns or whether
 * there is a network, and choose a screen or a message by that. The handlers keep no state between
 * clicks.
 */
#include "ui/shop/UIHelper.h"

#include "engine/base/Random.h"
#include "services/facade/TavrinSDK.h"
#include "services/payment/PaymentSDK.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/ships/ShipManager.h"
#include "ui/gear/ships/UIShipUpgrade.h"
#include "ui/gear/stronger/UpgradeInGame.h"
#include "ui/levelmode/ModelLevelInterface.h"
#include "ui/levelmode/rank/UIRank.h"
#include "ui/shell/dialogs/NoticeUI.h"
#include "ui/shell/dialogs/UIUniversalView.h"
#include "ui/shell/tips/Refusal.h"
#include "ui/shop/gifts/GiftUI.h"
#include "ui/shop/packages/PackageManager.h"
#include "ui/shop/packages/PackagePanels.h"
#include "ui/shop/push/PackagePushManage.h"
#include "ui/shop/store/StoreUI.h"
#include "ui/shop/vip/UIVIP.h"

// Layouts name their handlers as text, so whoever renames one here must change the layouts too.
const Class UIHelper::description =
    Class::of<UIHelper>("UIHelper")
        .FIELDS(UIHelper, onEvent, onEvent1, onEvent2, m_payPos)
        .OPERATIONS(
            UIHelper, ExecuteEvent, ExecuteEvent1, ExecuteEvent2, OnClickStore, OnClickVIP, onClickGift,
            OnClickPackageRole, OnClickPackageWing, OnClickPackagePet, OnClickPackageCompanion,
            OnClickRandomRoleCompaionPackage, OnClickAcitivityDiamond, OnClickPageagePos, OnClickUpgrade,
            OnClickUpgradeShip, OnClickRank, OnClickWeb, OnClickActivity, OnClickActivityInter,
            onClickNothing, onClickExitingEvents);

namespace {

// A package without a row counts as not owned, so it can still be offered.
bool isOwned(int package) {
  auto row = PackageManager::instance->getPackage(package);
  return row && row->isGet();
}

}  // namespace

// --- the shop

void UIHelper::OnClickStore() {
  StoreUI::Show({*this, &UIHelper::ExecuteEvent});
}
void UIHelper::OnClickVIP() {
  UIVIP::Show(m_payPos);
}
void UIHelper::onClickGift() {
  GiftUI::Show(GiftType::QBGift, {}, false);
}

void UIHelper::OnClickPackageRole() {
  UIPackageRole::Show(m_payPos);
}
void UIHelper::OnClickPackageWing() {
  UIPackageWing::Show(m_payPos);
}
void UIHelper::OnClickPackagePet() {
  UIPackagePet::Show(m_payPos);
}
void UIHelper::OnClickPackageCompanion() {
  UIPackageCompanion::Show(m_payPos);
}

// The level model makes the choice; this only hands on the place.
void UIHelper::OnClickRandomRoleCompaionPackage() {
  (*ModelLevelUIController::ModelLevelImpl)->ShowRoleCompaionPet(m_payPos);
}

// The suit stands in for the wings.
void UIHelper::OnClickAcitivityDiamond() {
  bool hasWings = isOwned(UIPackageWing::kPackage), hasPets = isOwned(UIPackagePet::kPackage);
  // With just one of the two owned, the other is offered: pets alone lead to the suit, wings alone
  // to the pets. With both or neither, a random draw decides.
  bool isSuit = hasWings == hasPets ? Random::range(0, 2) == 0 : !hasWings;
  isSuit ? OnClickPackageCompanion() : OnClickPackagePet();
}

void UIHelper::OnClickPageagePos(int pos) {
  // The layout can only pass a plain number, which has to be that of a TypePos.
  PackagePushManage::Show(TypePos(pos));
}

// --- others

void UIHelper::OnClickUpgrade() {
  UpgradeInGame::Show(RoleManager::instance->current(), false);
}
void UIHelper::OnClickUpgradeShip() {
  // Looks up the ship by the fixed id kFree, whichever ship is in use.
  UIShipUpgrade::Show(ShipManager::instance->getShipConfigByItemID(ShipConfig::kFree), {});
}
void UIHelper::OnClickRank() {
  UIRank::Show();
}
void UIHelper::OnClickWeb() {
  // The same SDK call as in OnClickActivityInter, but with a fixed id instead of the contest's.
  TavrinSDK::openOldRank("", "reward");
}

void UIHelper::OnClickActivity() {
  // Asked first, so that a player who is offline hears about the network and not that the activity
  // has yet to open.
  if (!PaymentSDK::isHaveInternet()) return UIUniversalView::TellNoNetwork();
  if (!TavrinSDK::showActivityPage(false)) GameHelper::refuse("活动暂未开启，敬请期待！");
}

void UIHelper::OnClickActivityInter() {
  // Stays silent when offline or without an id, unlike OnClickActivity. The id is read at the
  // click, so the page is that of the contest known by then.
  if (PaymentSDK::isHaveInternet() && !UIRank::s_id().empty()) TavrinSDK::openOldRank("", UIRank::s_id());
}

void UIHelper::onClickNothing() {
  constexpr float kSeconds = 1.5f;
  NoticeUI::Show("该功能尚未开启，敬请期待！", {}, kSeconds);
}
