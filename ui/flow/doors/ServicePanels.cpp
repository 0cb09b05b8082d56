#include "ui/flow/doors/ServicePanels.h"

#include "engine/base/Console.h"
#include "engine/scene/Class.h"
#include "ui/events/activity/UIActivity.h"
#include "ui/events/wheel/UIBigWheelMainPanel.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/levelmode/rank/UIRank.h"
#include "ui/menu/SelectModelUI.h"
#include "ui/menu/platform/UIInputCode.h"
#include "ui/shell/panels/PanelNames.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/tips/Refusal.h"
#include "ui/shop/store/StoreUI.h"
#include "ui/shop/vip/UIVIP.h"

const Class ServicePanels::description = Class::of<ServicePanels>("ServicePanels");

namespace {

// Their way out leads to the menu, so nothing else may be left open.
void showActivities() {
  UIManager::instance->HidePanels();
  UIActivity::Show();
}

// Web pages name the panels that they want. These fill themselves, and nothing is bought or given when they open.
constexpr struct {
  const char* name;
  void (*show)();
} kPages[] = {
    {UIInputCode::Name, UIInputCode::Show},     {UIRank::Name, UIRank::Show},
    {StoreUI::c_name, [] { StoreUI::Show(); }}, {UIVIP::c_name, [] { UIVIP::Show(PayPosCustom::活动入口); }},
    {UIActivity::Name, showActivities},         {UIBigWheelMainPanel::Name, SelectModelUI::ShowWheels}};

}  // namespace

void ServicePanels::ShowAlertTip(const std::string& text) {
  UIManager::instance->showAlertTip(text);
}
void ServicePanels::refuse(const std::string& why) {
  GameHelper::refuse(why);
}

void ServicePanels::ShowPanel(const std::string& panelName, int) {
  // It would cover a fight that goes on, and offer to begin another one.
  const WQUIInterface& facade = *WQUIInterface::instance;
  if (facade.IsSarvel() || facade.isChanging())
    return Console::warning("no web page may open a panel now: \"{}\"", panelName);
  for (const auto& page : kPages)
    if (panelName == page.name) return page.show();
  Console::warning("no web page may open the panel \"{}\"", panelName);
}

Ref<Object> ServicePanels::getPanel(const std::string& panelName) {
  return UIManager::instance->GetPanel(panelName);
}

void ServicePanels::showNotePanel(NOTE_FROM, NOTE_REASON, const std::string&) {
  UIManager::instance->ShowPanel(PanelNames::NoNetworkAlertView);
}
