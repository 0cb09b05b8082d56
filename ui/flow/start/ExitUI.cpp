/*
 * Turns the player's answer into an action: OnSure quits the program, while cancelling or closing
 * only hides the panel.
 */
#include "ui/flow/start/ExitUI.h"

#include "engine/device/Application.h"
#include "ui/shell/panels/UIManager.h"

const Class ExitUI::description = Class::of<ExitUI, IptvPanel>("ExitUI").OPERATIONS(ExitUI, OnSure, OnCancel);

void ExitUI::OnSure() {
  Application::quit();
}

void ExitUI::OnCancel() {
  UIManager::instance->HidePanel(Name);
}
