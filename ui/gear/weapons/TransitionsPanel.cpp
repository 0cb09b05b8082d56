/*
 * Shows the next stage of the carried weapon on top of the other panels, with a sound and an
 * effect, then closes and fires callBack. WaitAnimation() is the one way out, whether the timer, a
 * confirm press, OnClose() or the weapon's own animation leads there.
 */
#include "ui/gear/weapons/TransitionsPanel.h"

#include "core/items/ItemManager.h"
#include "core/log/OstrunLog.h"
#include "core/models/GameModelHelper.h"
#include "core/toolkit/CommonTools.h"
#include "engine/scene/Class.h"
#include "ui/audio/MusicManager.h"
#include "ui/figures/UIModelHelper.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/shell/panels/UIManager.h"

const Class TransitionsPanel::description =
    Class::of<TransitionsPanel, IptvPanel>("TransitionsPanel")
        .FIELDS(TransitionsPanel, m_mode, m_paricletWeapon, m_paricletWeaponPos)
        .operation("WaitAnimation", &TransitionsPanel::WaitAnimation);

namespace {

constexpr int kInFrontOfTop = 500;
constexpr float kClosesAfter = 6;  // whatever the weapon does
constexpr int kLine = 3;           // weapons

}  // namespace

void TransitionsPanel::Show() {
  UIManager::instance->ShowPanel(Name, UIManager::instance->GetTopPanelZ() + kInFrontOfTop);
}

void TransitionsPanel::onEnabled() {
  IptvPanel::onEnabled();
  bool isSomething = SetWeaponModel();
  if (isSomething) OnEnablef();
  // Without a model the delay is 0, so the panel closes and callBack still fires; whoever waits
  // for it is not left hanging.
  callLater("WaitAnimation", isSomething ? kClosesAfter : 0);
}

// False when there is nothing to see.
bool TransitionsPanel::SetWeaponModel() {
  int weapon = RoleManager::instance->current()->getCurWeaponItemID();
  // The last weapon of a line has an id divisible by 3 and shows itself: 4 leads to 5, 5 to 6, and
  // 6 stays 6.
  int next = weapon % kLine == 0 ? weapon : weapon + 1;
  auto item = ItemManager::instance->GetItem(next);
  OstrunLog::Log(weapon, item->tag);
  m_mode->init(item, false, false);
  MusicManager::PlayEquipmentUpgrade(next - int(ItemIDCustom::Weapon_Start));
  if (!m_mode->getModel()) return false;
  m_mode->getModel()->send("PlayWeaponAnimator", true);
  return true;
}

void TransitionsPanel::OnEnablef() {
  OstrunLog::Log("OnEnablef");
  if (!m_paricletWeapon) return;
  m_paricletWeapon->setActive(true);
  m_paricletWeaponPos.applyTo(*m_paricletWeapon);
  CommonTools::PlayEffect(*m_paricletWeapon);
}

void TransitionsPanel::WaitAnimation() {
  // The timer may still be pending when something else ends the panel; left alone, it would close
  // a later showing too early.
  cancelCalls("WaitAnimation");
  UIManager::instance->HidePanel(Name);
  callBack.fire();
}
