/*
 * Registers both alert classes and, when the player confirms, has UIManager hide the panel by its
 * name.
 */
#include "ui/shell/network/NetworkAlert.h"

#include "ui/shell/panels/UIManager.h"

const Class NetworkAlert::description =
    Class::of<NetworkAlert, IptvPanel>("NetworkAlert").operation("OnConfirm", &NetworkAlert::OnConfirm);
const Class NoNetworkAlertViewUI::description =
    Class::of<NoNetworkAlertViewUI, NetworkAlert>("NoNetworkAlertViewUI");

void NetworkAlert::OnConfirm() {
  UIManager::instance->HidePanel(Name);
}
