/*
 * Shows the name of a lent weapon for a few seconds. Show clears a tip left from before, ShowTips
 * brings a new one and orders its end.
 */
#include "ui/hud/run/GameRunEquipmentUI.h"

#include "core/items/Item.h"
#include "engine/base/Format.h"
#include "engine/scene/Class.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/hud/pieces/PopUps.h"

const Class GameRunEquipmentUI::description =
    Class::of<GameRunEquipmentUI>("GameRunEquipmentUI")
        .FIELDS(GameRunEquipmentUI, m_objectEquipmentTips, m_textEquipmentTips, m_stringFormat, m_FTimeTips)
        .operation("invoke_hideTips", &GameRunEquipmentUI::invoke_hideTips);

void GameRunEquipmentUI::Show() {
  object().setActive(true);
  invoke_hideTips();
}

void GameRunEquipmentUI::ShowTips(int id) {
  auto weapon = EquipmentManage::instance->getEquipmentByItemID(id);
  // An unknown id, or a weapon already owned, brings no tip.
  if (!weapon || weapon->isGet()) return;
  m_textEquipmentTips->setText(fillIn(m_stringFormat, weapon->Iitem()->name));
  PopUps::replay(*m_objectEquipmentTips);
  // With 3 seconds, tips at 0 and 2 vanish at 5; the first timer would have cut the second tip off
  // at 3.
  cancelCalls("invoke_hideTips");
  callLater("invoke_hideTips", m_FTimeTips);
}
