/*
 * Shows panels from the pool, or makes them on first use, with a depth taken from the priority;
 * hiding keeps them for the next time or destroys them.
 */
#include "ui/shell/panels/WQUIManager.h"

#include "core/log/OstrunLog.h"
#include "engine/base/Console.h"
#include "engine/scene/Class.h"

const Class WQUIManager::description = Class::of<WQUIManager, PanelStack>("WQUIManager");

void WQUIManager::onCreated() {
  PanelStack::onCreated();
  instance = this;
}

void WQUIManager::ShowPanel(const std::string& panelName, int priority) {
  Console::information("ShowPanel : {}", panelName);
  Ref<Object> panel = GetPanel(panelName);
  if (!panel) panel = make(panelName);
  if (!panel) return;
  Vec3 place = panel->localPosition();
  panel->setLocalPosition({place.x, place.y, -priority});
  panel->setActive(true);
  // A panel that is already shown keeps its place in the stack and isn't entered twice.
  if (std::ranges::find(showUIList, panel) == showUIList.end()) showUIList.push_back(panel);
}

void WQUIManager::HidePanel(const std::string& panelName, bool isDestroy) {
  Ref<Object> panel = find(panelName);
  if (!panel) return OstrunLog::Log("Can't HidePanel : " + panelName + " Because it not exist!");
  leaveStack(panel);
  // find may have met a panel placed in the scene; once in the pool, ShowPanel's GetPanel finds it
  // too.
  PanelsPool[panelName] = panel;
  panel->setActive(false);
  if (!isDestroy) return;
  PanelsPool.erase(panelName);
  panel->destroy();
}

void WQUIManager::showAlertTip(const std::string& tip) {
  AlertTip->copy(AlertTipPanel).send("showTip", tip);
}
