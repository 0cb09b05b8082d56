/*
 * Shows the stamina count and the wait for the next point, renewed once a second while stamina is
 * limited, and opens the panel that sells more.
 */
#include "ui/levelmode/stamina/UI_Physical.h"

#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"
#include "engine/ui/Text.h"
#include "ui/levelmode/levels/ModelLevelManager.h"
#include "ui/levelmode/stamina/UI_ModelLeveBuyPhysicalPanel.h"

const Class UI_Physical::description =
    Class::of<UI_Physical>("UI_Physical")
        .FIELDS(UI_Physical, physicalPoint, remainTime, button)
        .operation("OnClickBuyPhysicalButton", &UI_Physical::OnClickBuyPhysicalButton);

namespace {

constexpr const char* PERMANENT_PHYSICAL = "无限";

}  // namespace

void UI_Physical::OnClickBuyPhysicalButton() {
  UI_ModelLeveBuyPhysicalPanel::Show();
}

void UI_Physical::onEnabled() {
  show();
}

// Starts anew whenever the component is enabled. At 99 of 100 the countdown is shown, at 100 or
// above it is blank. When stamina becomes permanent the loop ends, and the text for endless
// stamina stays.
Routine UI_Physical::show() {
  while (!ModelLevelManager::instance->isPermanent()) {
    ModelLevelManager& levels = *ModelLevelManager::instance;
    int points = levels.getPhysicalNumber();
    bool isFull = points >= levels.getMaxPhysicalNumber();
    physicalPoint->setText("x" + toText(points));
    remainTime->setText(isFull ? "" : levels.getRemainTimeForRecoverPhysicalString());
    co_await seconds(1);
  }
  showWithoutEnd();
}

void UI_Physical::showWithoutEnd() {
  physicalPoint->setText(PERMANENT_PHYSICAL);
  remainTime->setText("");
  button->setActive(true);
}
