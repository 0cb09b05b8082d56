/*
 * Confirms the skill of the selected slot. An owned one is recorded at once; otherwise a purchase
 * question comes first, and its answer arrives in onBought. Recording closes the panel, and
 * closing brings the preparation for the match back.
 */
#include "ui/pk/lobby/PKSkillPanel.h"

#include "core/items/Item.h"
#include "ui/gear/roles/RoleAttr.h"
#include "ui/gear/skills/SkillConfig.h"
#include "ui/pk/lobby/PKRecordUserSkill.h"
#include "ui/pk/lobby/PrepareForMatchPanel.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shop/pay/UnlockQuestion.h"

const Class PKSkillPanel::description =
    Class::of<PKSkillPanel, SkillUI>("PKSkillPanel")
        .operation("OnClickConfirm", &PKSkillPanel::OnClickConfirm);

static constexpr int kInFront = 800;

void PKSkillPanel::Show(int roleId, const Callback<>& callback, int skillID, PayPosCustom payPosFrom) {
  *s_opening = {roleId, skillID, payPosFrom, callback};
  UIManager::instance->ShowPanel(Name, kInFront);
}

void PKSkillPanel::OnClickConfirm() {
  if (!thing()) return;
  auto chosen = skill(slot());
  if (chosen->isGet()) return choose();
  UnlockQuestion::ask(
      *this, chosen,
      {.tile = "提 示",
       .info = chosen->Iitem()->name + "尚未购买,是否花费{0}购买该技能？",
       .spriteName = chosen->highSkillName,
       .ok = "购 买"},
      m_payPos, {*this, &PKSkillPanel::onBought, false});
}

void PKSkillPanel::choose() {
  // The bare slot number is stored, so the slots must keep the order of the role's skillInfoIds.
  PKRecordUserSkill::SetRoleSkillID(role().showIndex, slot());
  OnClose();
}

// Without payment the panel closes, unless the skill is owned by now: then it stays open for
// another confirm.
void PKSkillPanel::onBought(bool isPaid) {
  if (isPaid) return choose();
  if (!thing()->isGet()) OnClose();  // a late order may have brought it
}

void PKSkillPanel::OnClose() {
  SkillUI::OnClose();
  PrepareForMatchPanel::Show();
}
