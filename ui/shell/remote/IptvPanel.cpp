/*
 * Keeps the list of widgets that the remote control can visit on one panel and reports the panel's
 * changes to IptvManager. Showing, hiding and resizing go straight there, while focusOn() and
 * addCopy() first bring `buttonList` and `defaultButtonIndex` up to date. The two belong together,
 * since the index counts places in the list.
 */
#include "ui/shell/remote/IptvPanel.h"

#include "core/guide/GuidManager.h"
#include "engine/ui/Button.h"
#include "engine/ui/Toggle.h"
#include "ui/shell/remote/IptvManager.h"

const Class IptvPanel::description =
    Class::of<IptvPanel>("IptvPanel")
        .FIELDS(IptvPanel, buttonList, defaultButtonIndex, fingerContainer)
        .OPERATIONS(IptvPanel, OnClose, Cancel, GainFocus);

void IptvPanel::onEnabled() {
  if (IptvManager::Instance) IptvManager::Instance->InitButtons(*this, true);
}

void IptvPanel::onDisabled() {
  if (IptvManager::Instance) IptvManager::Instance->outPanel(*this);
}

void IptvPanel::onRectResized() {
  if (IptvManager::Instance) IptvManager::Instance->resized(*this);
}

void IptvPanel::GainFocus() {
  if (IptvManager::Instance) IptvManager::Instance->raise(object());
}

// A widget that is not in the list changes nothing, so the earlier choice stays.
void IptvPanel::focusOn(const Object& widget) {
  auto place = std::ranges::find_if(
      buttonList, [&](const Ref<Control>& button) { return button && &button->object() == &widget; });
  if (place == buttonList.end()) return;
  defaultButtonIndex = int(place - buttonList.begin());
  if (IptvManager::Instance) IptvManager::Instance->focus(*this, defaultButtonIndex);
}

bool IptvPanel::CheckButtonEnable(int index) const {
  if (index < 0 || index >= int(buttonList.size())) return false;
  const Ref<Control>& button = buttonList[index];
  bool isThere = button && !button->object().isLeaving() && button->object().isActive();
  if (!isThere || !IptvManager::Instance->isInSight(*button)) return false;
  // The guide is looked for on the panel's own object; without one, nothing counts as covered.
  Ref<GuidManager> guide = object().get<GuidManager>();
  return !guide || !guide->covers(button->object());
}

void IptvPanel::addCopy(const Object& first, const Object& last, const Object& copy) {
  auto isOn = [](const Object& cell) {
    return [&cell](const Ref<Control>& button) { return button && button->object().isBelow(cell); };
  };
  // Searching backwards, base() gives the place just behind the last widget that belongs to
  // `last`: found at index 2, it gives 3.
  auto end = std::find_if(buttonList.rbegin(), buttonList.rend(), isOn(last)).base();
  int place = int(end - buttonList.begin());
  // Originals and copies are paired by their order, and a copy is listed only if its original is.
  auto originals = first.getAllBelow<Control>(), copies = copy.getAllBelow<Control>();
  std::vector<Ref<Control>> added;
  for (std::size_t i = 0; i < originals.size() && i < copies.size(); ++i)
    if (std::ranges::find(buttonList, originals[i]) != buttonList.end()) added.push_back(copies[i]);
  if (added.empty()) return;
  buttonList.insert(buttonList.begin() + place, added.begin(), added.end());
  // Keeps the index on the same widget: with two added at 3, an index of 3 becomes 5, while 2
  // stays.
  if (defaultButtonIndex >= place) defaultButtonIndex += int(added.size());
  if (IptvManager::Instance) IptvManager::Instance->buttonsAdded(*this, place, int(added.size()));
}

void IptvPanel::FindAllButtons() {
  buttonList.clear();
  for (const Ref<Control>& control : object().getAllBelow<Control>())
    if (control->type().derivesFrom(Button::description) || control->type().derivesFrom(Toggle::description))
      buttonList.push_back(control);
}
