/*
 * Shows and hides a notice panel; the confirm button does no more than close it.
 */
#include "ui/menu/platform/CUUserPanel.h"

#include "ui/shell/panels/UIManager.h"

const Class CUUserPanel::description =
    Class::of<CUUserPanel, IptvPanel>("CUUserPanel")
        .operation("OnClickConfirm", &CUUserPanel::OnClickConfirm);

namespace {

constexpr int kAboveOthers = 500;

}  // namespace

void CUUserPanel::Show() {
  UIManager& panels = *UIManager::instance;
  // The offset counts from the topmost panel: with that at 200, this one gets 700.
  panels.ShowPanel(Name, panels.GetTopPanelZ() + kAboveOthers);
}
void CUUserPanel::OnClose() {
  UIManager::instance->HidePanel(Name, true);
}
