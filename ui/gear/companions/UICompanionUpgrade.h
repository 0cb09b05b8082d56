// All about one companion, over the page from which it is opened. He is bought and made stronger here, too.
#pragma once

#include "ui/gear/panels/GearPanel.h"

class GearButton;
class Image;
class Text;
class UILevelStar;

class UICompanionUpgrade final : public GearPanel {
 public:
  static const Class description;
  static constexpr const char* Name = "UICompanionUpgrade";

  using Closed = Callback<bool>;  // hears whether the player owns the thing now
  static void Show(const Thing& payData, bool close, const Closed& callback, bool isSpecial);
  void init(const Thing& payData, bool close, const Closed& callback, bool isSpecial);

  Thing thing() const override { return m_payData; }
  void Refresh(bool isModel) override;
  void OnClose() override;

  // Set by the layout.
  Ref<UILevelStar> m_bloodCurrecent, m_bloodNext;
  std::vector<Ref<Text>> m_listPropertyUpgrade;  // name and value of both bonuses on the next level
  Ref<Text> m_textSkill, m_textSkillName;
  Ref<Image> m_imageSkillItem;
  std::vector<Ref<Object>> m_listUpgrade, m_listUpgradeMax;  // while he can get better, and otherwise
  Ref<GearButton> m_buttonUnlock;
  std::string m_stringUnlock = "获 得", m_stringeUnlockSpecial = "立即获得";  // also for a special offer
  Ref<Object> m_objectSpecail, m_objectSpecailNot;  // seen in a special offer, and otherwise

 private:
  void RefreshCompanion();
  void RefreshProperty();

  Thing m_payData;
  bool m_autoClose = false, m_isSpecial = false;
  Closed m_closed;
};
