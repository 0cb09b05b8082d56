#include "ui/shell/remote/IptvPanel.h"

#include "engine/ui/Button.h"
#include "engine/ui/Toggle.h"
#include "ui/shell/remote/IptvManager.h"

const Class IptvPanel::description =
    Class::of<IptvPanel>("IptvPanel")
        .field("buttonList", &IptvPanel::buttonList)
        .field("defaultButtonIndex", &IptvPanel::defaultButtonIndex)
        .field("fingerContainer", &IptvPanel::fingerContainer)
        .operation("OnClose", &IptvPanel::OnClose)
        .operation("Cancel", &IptvPanel::Cancel)
        .operation("GainFocus", &IptvPanel::GainFocus);

void IptvPanel::onEnabled() {
  if (IptvManager::Instance) IptvManager::Instance->InitButtons(*this, true);
}

void IptvPanel::onDisabled() {
  if (IptvManager::Instance) IptvManager::Instance->outPanel(*this);
}

void IptvPanel::GainFocus() {
  if (IptvManager::Instance) IptvManager::Instance->raise(object());
}

bool IptvPanel::CheckButtonEnable(int index) const {
  if (index < 0 || index >= int(buttonList.size())) return false;
  const Ref<Control>& button = buttonList[index];
  bool isThere = button && !button->object().isLeaving() && button->object().isActive();
  return isThere && IptvManager::Instance->isInSight(*button);
}

void IptvPanel::FindAllButtons() {
  buttonList.clear();
  for (const Ref<Control>& control : object().getAllBelow<Control>())
    if (control->type().derivesFrom(Button::description) || control->type().derivesFrom(Toggle::description))
      buttonList.push_back(control);
}
