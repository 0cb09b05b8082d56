/*
 * Passes requests for panels and tips on to UIManager::instance, which must exist before the first
 * call.
 */
#include "ui/flow/ServicePanels.h"

#include "engine/scene/Class.h"
#include "ui/shell/panels/PanelNames.h"
#include "ui/shell/panels/UIManager.h"

const Class ServicePanels::description = Class::of<ServicePanels>("ServicePanels");

void ServicePanels::ShowAlertTip(const std::string& text) {
  UIManager::instance->showAlertTip(text);
}

void ServicePanels::ShowPanel(const std::string& panelName, int depth) {
  UIManager::instance->ShowPanel(panelName, depth);
}

Ref<Object> ServicePanels::getPanel(const std::string& panelName) {
  return UIManager::instance->GetPanel(panelName);
}

// All three arguments are ignored: whatever the origin, reason or text, the player sees the same
// panel about the missing network.
void ServicePanels::showNotePanel(NOTE_FROM, NOTE_REASON, const std::string&) {
  UIManager::instance->ShowPanel(PanelNames::NoNetworkAlertView);
}
