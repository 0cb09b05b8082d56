// Offers to raise something during a run, and shows what it brings now and after that.
//
//   UpgradeInGame::Show(RoleManager::instance->current(), false);
#pragma once

#include "ui/gear/panels/GearPanel.h"

class ButtonPayConfig;
class GuidManager;
class Text;
class UILevelStar;

class UpgradeInGame final : public GearPanel {
 public:
  static const Class description;
  static constexpr const char* Name = "UpgradeInGame";
  static inline Ref<UpgradeInGame> instance;

  // `isGuid` leads the player through it. Where he has not asked for it, his first press costs nothing.
  static void Show(const Thing& payData, bool isGuid, bool isAsked = true);

  void init(const Thing& payData, bool isGuid);
  Thing thing() const override { return m_payData; }
  void Refresh(bool isModel) override;
  void OnClickUpgradeReborn();
  void OnClickQuickUpgrade();
  void OnClose() override;

  // Set by the layout. The first half of the texts is for now, the other one for later; so are every other row of stars.
  std::vector<Ref<Text>> m_listTextProperty2, m_listTextProperty4;
  Ref<Object> m_objectProperty2, m_objectProperty4;
  std::vector<Ref<UILevelStar>> m_listLevelStar;
  std::vector<Ref<Object>> m_listObjectUpgradeNext;
  Ref<ButtonPayConfig> m_buttonUpgrade, m_buttonQuickUpgrade;
  std::string m_stringUpgrade, m_stringUpgradeMax, m_stringQuickUpgrade, m_stringQuickUpgradeMax;
  Vec3 m_vec3OneUpgrade{0}, m_vec3TwoUpgrade{0}, m_vec3One{0}, m_vec3Two{0};  // alone, and side by side
  Ref<Object> m_obejectFinger;
  Ref<GuidManager> m_guid;

  void onCreated() override;
  void onEnabled() override;

 protected:
  void OnItemUpgradeEvent(const ItemUpgradeEvent& evt) override;

 private:
  bool is(const char* tag) const;
  void pay(DealReason reason);
  void RefreshProperty(int level, int next);
  void RefreshButton();

  Thing m_payData;
};
