/*
 * Shows a tip unless one with exactly the same text is found below the tip panel.
 */
#include "ui/shell/tips/Refusal.h"

#include "ui/shell/panels/UIManager.h"
#include "ui/shell/tips/UIAlertItem.h"

void GameHelper::refuse(const std::string& why) {
  UIManager& manager = *UIManager::instance;
  if (manager.AlertTipPanel)
    for (const Ref<UIAlertItem>& tip : manager.AlertTipPanel->getAllBelow<UIAlertItem>())
      if (tip->tipLabel->text() == why) return;
  manager.showAlertTip(why);
}
