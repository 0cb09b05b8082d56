// The player chooses which skill his role takes into duels. The last one of the role is no choice: he has it in every duel.
#pragma once

#include "ui/gear/skills/SkillUI.h"

class PKSkillPanel final : public SkillUI {
 public:
  static const Class description;
  static constexpr const char* Name = "PKSkillPanel";

  static void Show(int roleId, const Callback<>& callback, int skillID, PayPosCustom payPosFrom);

  void OnClickConfirm();
  void OnClose() override;  // back to the preparation

 protected:
  int slotCount() const override { return SkillUI::slotCount() - 1; }

 private:
  void choose();
  void onBought(bool isPaid);
};
