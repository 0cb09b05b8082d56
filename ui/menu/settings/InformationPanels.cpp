/*
 * Fills and opens four small panels with texts from the payment and platform services, and passes
 * clicks on the terms to pages elsewhere. The static Show methods ask the UIManager for a panel by
 * its Name, and OnClose hides it under the same Name. Closing the terms also records that they
 * were shown.
 */
#include "ui/menu/settings/InformationPanels.h"

#include "core/saved/Saved.h"
#include "services/facade/TavrinSDK.h"
#include "services/payment/PaymentSDK.h"
#include "services/publisher/WCommonAPI.h"
#include "services/server/SDKManager.h"
#include "ui/menu/SelectModelUI.h"
#include "ui/shell/panels/UIManager.h"

const Class UIHelp::description = Class::of<UIHelp, IptvPanel>("UIHelp").FIELDS(UIHelp, help, labPlayerID);
const Class AboutUI::description = Class::of<AboutUI, IptvPanel>("AboutUI").field("other", &AboutUI::other);
const Class AgeUI::description = Class::of<AgeUI, IptvPanel>("AgeUI");
const Class UserPolicyPanel::description =
    Class::of<UserPolicyPanel, IptvPanel>("UserPolicyPanel")
        .OPERATIONS(UserPolicyPanel, OnClickPolicyDetail, OnClicklegalProvisions, OnclickExit);

namespace {

constexpr int kAgePriority = 1500;

Saved<int> HasShowUserPolicy{"HasShowUserPolicy", Store::Plain};

}  // namespace

void UIHelp::Show() {
  UIManager::instance->ShowPanel(Name);
}

void UIHelp::onFirstFrame() {
  // Read once, at the first frame; AboutUI fetches its text again each time it is enabled.
  help->setText(PaymentSDK::getHelp());
  labPlayerID->setText(TavrinSDK::getUid());
}

void UIHelp::OnClose() {
  UIManager::instance->HidePanel(Name);
}

void AboutUI::Show() {
  UIManager::instance->ShowPanel(Name);
}

void AboutUI::onEnabled() {
  IptvPanel::onEnabled();
  other->setText(PaymentSDK::getAbout());
}

void AboutUI::OnClose() {
  UIManager::instance->HidePanel(Name);
}

void AgeUI::Show() {
  UIManager::instance->ShowPanel(Name, kAgePriority);
}

void AgeUI::OnClose() {
  UIManager::instance->HidePanel(Name, true);
}

void UserPolicyPanel::Show() {
  UIManager::instance->ShowPanel(Name);
}

void UserPolicyPanel::OnClickPolicyDetail() {
  UserJumpAPI::jumpUserprivacyPage();
}

void UserPolicyPanel::OnClicklegalProvisions() {
  UserJumpAPI::jumpUserServerPage();
}

void UserPolicyPanel::OnclickExit() {
  // Leaves HasShowUserPolicy as it is; only OnClose sets it.
  SDKManager::instance->sdkInstance->ExitGame();
}

void UserPolicyPanel::OnClose() {
  // Written before the refresh, so that SelectModelUI can find the new value. That screen may not
  // exist, hence the test.
  HasShowUserPolicy = 1;
  if (SelectModelUI::s_instance) SelectModelUI::s_instance->RefreshLegalToogle();
  UIManager::instance->HidePanel(Name);
}
