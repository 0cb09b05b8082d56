#include "ui/pk/lobby/PKSkillPanel.h"

#include "core/items/Item.h"
#include "services/prices/PayConfigManager.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleAttr.h"
#include "ui/gear/skills/SkillConfig.h"
#include "ui/pk/lobby/PKRecordUserSkill.h"
#include "ui/pk/lobby/PrepareForMatchPanel.h"
#include "ui/shell/dialogs/UIQuickToBuyView.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shop/buttons/PriceText.h"
#include "ui/shop/pay/PayFlow.h"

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
  auto price = PayConfigManager::instance->getPayConfig(chosen->getPayConfigIDUnlock());
  if (!price) return;
  std::string cost = PriceText::ofUnlocking(*chosen);
  if (cost.empty() || GameHelper::needsMoney(*price)) return UnLockSkill(true);
  UIQuickToBuyView::Show(
      {.tile = "提 示",
       .info = chosen->Iitem()->name + "尚未购买,是否花费" + cost + "购买该技能？",
       .spriteName = chosen->highSkillName,
       .ok = "购 买"},
      {*this, [=, this](bool isWanted) {
         bool isOther = isWanted && !chosen->isGet() && PriceText::ofUnlocking(*chosen) != cost;
         if (!isOther) return UnLockSkill(isWanted);
         UIQuickToBuyView::Hide();
         OnClickConfirm();
       }});
}

void PKSkillPanel::choose() {
  PKRecordUserSkill::SetRoleSkillID(role().showIndex, slot());
  OnClose();
}

void PKSkillPanel::UnLockSkill(bool isWanted) {
  if (isWanted && thing() && thing()->isGet())
    return UIQuickToBuyView::Hide();  // a late order has brought it
  if (isWanted)
    return GameHelper::dealPay(
        thing(), DealReason::Unlock, m_payPos, {*this, &PKSkillPanel::onBought, false});
  UIQuickToBuyView::Hide();
  OnClose();
}

void PKSkillPanel::onBought(bool isPaid) {
  UIQuickToBuyView::Hide();
  isPaid ? choose() : OnClose();
}

void PKSkillPanel::OnClose() {
  SkillUI::OnClose();
  PrepareForMatchPanel::Show();
}
