// The skills of a role: what each can do, shown on a little stage, and what makes it stronger.
//
//   SkillUI::Show(role->itemID, {*this, &RolePanel::Refresh}, -1, PayPosCustom::选人界面);
#pragma once

#include "engine/base/Global.h"
#include "ui/gear/panels/GearPanel.h"

class ButtonPayConfig;
class SliderProperty;
class Text;
struct RoleAttr;
struct SkillConfig;

class SkillUI : public GearPanel {
 public:
  static const Class description;
  static constexpr const char* Name = "SkillUI";
  static inline Global<int> skillID;  // a bit for each slot whose skill a video has paid for in this run

  // With the skill -1 it begins with any. The callback runs when the panel closes.
  static void Show(int roleId, const Callback<>& callback, int skillID, PayPosCustom payPosFrom);

  Thing thing() const override;
  void Refresh(bool isModel) override;
  void buy(const Thing& thing, DealReason reason) override;
  void OnClickAllUnlock();
  void OnClickVideo();

  // Set by the layout.
  Ref<Text> m_skillName, m_skillLv, m_desc, m_skillCD;
  Ref<SliderProperty> m_skillPower;
  Ref<ButtonPayConfig> m_buttonAllUnlock;
  Ref<Object> m_objectVideo, m_objectUnlock;

  void onCreated() override;
  void onEnabled() override;

 protected:
  struct Opening {
    int roleId = 0, skillID = -1;  // without a role it is the one whom the menu shows
    PayPosCustom payPos = PayPosCustom::选人界面;
    Callback<> callback;
  };
  static inline Global<Opening> s_opening;

  virtual int slotCount() const;  // skills that are shown, from the first one on
  int slot() const;               // that of the chosen one, from 0 on
  const std::shared_ptr<SkillConfig>& skill(int slot) const { return m_skillList.at(slot); }
  const RoleAttr& role() const { return *m_role; }

  void OnItemUpgradeEvent(const ItemUpgradeEvent& evt) override;
  void OnItemCountChangeEvent(const ItemCountChangeEvent& evt) override;

 private:
  void init();
  void chooseMarks();
  void showSlots();
  void showNumbers(const SkillConfig& shown);
  bool isVideoOffered(const std::shared_ptr<SkillConfig>& shown) const;
  void PlaySmallVideo() const;
  void OnVideoPlaySuccess(int slot);

  std::shared_ptr<RoleAttr> m_role;
  std::vector<std::shared_ptr<SkillConfig>> m_skillList;  // his; an update of the table takes none away
  bool m_isVideoAsked = false;                            // since the panel has opened
  int m_arrow = -1, m_redPoint = -1;                      // the slots that are marked
};
