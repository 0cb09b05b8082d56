/*
 * Keeps panels in two places: PanelsPool finds one by name, shown or not, and showUIList holds the
 * shown ones with the top last. make fills the pool with an inactive copy of a template; the
 * derived managers put panels into showUIList and switch them on. find falls back from the pool to
 * what stands below UIRoot.
 */
#include "ui/shell/panels/PanelStack.h"

#include <ranges>

#include "engine/scene/Class.h"

const Class PanelStack::description =
    Class::of<PanelStack>("PanelStack").FIELDS(PanelStack, UIRoot, AlertTipPanel, AlertTip);

namespace {

constexpr const char* kFolder = "UI/";

}  // namespace

void PanelStack::onCreated() {
  object().keepAcrossScenes();
  if (AlertTipPanel) AlertTipPanel->keepAcrossScenes();
}

bool PanelStack::hasTemplate(const std::string& panelName) {
  return Resources::find<Template>(kFolder + panelName).has_value();
}

Ref<Object> PanelStack::make(const std::string& panelName) {
  auto original = Resources::load<Template>(kFolder + panelName);
  if (!original) return {};
  return PanelsPool[panelName] = original->copyInactive(UIRoot);
}

Ref<Object> PanelStack::GetPanel(const std::string& panelName) const {
  auto found = PanelsPool.find(panelName);
  return found == PanelsPool.end() ? Ref<Object>() : found->second;
}

Ref<Object> PanelStack::find(const std::string& panelName) const {
  Ref<Object> panel = GetPanel(panelName);
  return panel ? panel : UIRoot->find(panelName);
}

Ref<Object> PanelStack::GetTopPanel(int topIndex) const {
  // Empty entries are passed over without being counted, because the index goes down only after
  // the panel itself was tested.
  for (const Ref<Object>& panel : std::views::reverse(showUIList))
    if (panel && topIndex-- == 0) return panel;
  return {};
}

std::string PanelStack::nameOf(const Object& panel) const {
  auto isIt = [&](const auto& entry) { return entry.second.get() == &panel; };
  auto found = std::ranges::find_if(PanelsPool, isIt);
  return found == PanelsPool.end() ? "" : found->first;
}

void PanelStack::sendToBack(const std::string& panelName) {
  Ref<Object> panel = GetPanel(panelName);
  auto place = std::ranges::find(showUIList, panel);
  if (place == showUIList.end()) return;
  // Brings this one entry to the front and keeps the order of the others: A, B, C becomes C, A, B
  // when C is sent back.
  std::rotate(showUIList.begin(), place, place + 1);
  panel->makeFirstSibling();
}

void PanelStack::CallPanelFunction(const std::string& panelName, const std::string& function,
                                   const Argument& param) {
  if (Ref<Object> panel = GetPanel(panelName)) panel->send(function, param);
}
