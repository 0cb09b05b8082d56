// The energy supply: all that makes a role, his weapons, his wings or a pet stronger. It opens over the levels, and for the pet
// also in a run.
//
//   CustomPassUI::Show(PayPosCustom::宠物界面, pet, PayPosCustom::大地图界面, {}, nullptr);
//
// The first argument chooses the view: it is the screen of the menu that sells the same kind. By its name it opens with the role
// who fights.
#pragma once

#include "engine/base/Global.h"
#include "engine/base/Singleton.h"
#include "ui/gear/panels/GearPanel.h"

class CustomSkill;
class GearButton;
class Image;
class Text;
class WeaponStep;
struct RoleAttr;
struct SkillConfig;

class CustomPassUI final : public GearPanel {
 public:
  static const Class description;
  static inline Singleton<CustomPassUI> instance;
  static constexpr const char* c_name = "CustomPassUI";

  // The purchases belong to `payPosFrom`. `transUI`, a part of the opener, stays out of sight until the panel closes.
  static void Show(PayPosCustom payPos, const Thing& payData, PayPosCustom payPosFrom,
                   const Callback<>& callBack, const Ref<Object>& transUI);

  Thing thing() const override;
  void Refresh(bool isModel) override;
  void buy(const Thing& thing, DealReason reason) override;
  void pay(const Thing& thing, DealReason reason);
  void OnClose() override;

  // Offers one of the role's skills; -1 draws one that can still get better.
  void RoleRefreshSkill(int skillIndex);

  // Set by the layout.
  Ref<Object> m_targetRoleUI, m_targetWeaponUI, m_targetPetOrWingUI, m_targetModelUI;
  Ref<Object> m_select;  // for pets only
  Ref<Text> m_curZl, m_nextZl;
  Ref<GearButton> m_buttonUnlock, m_buttonQuickUpgrade, m_buttoSkinUnlock;
  std::vector<Ref<CustomSkill>> m_listSkill;
  Ref<Text> m_skillName;
  Ref<Image> m_skillgradeImage;
  Ref<GearButton> m_buttonSkillUnlock, m_buttonSkillQuickUpgrade;
  std::vector<Ref<WeaponStep>> m_listWeapon;

  void onCreated() override { instance = this; }
  void onEnabled() override;
  void onDisabled() override;

 protected:
  void showModel(const std::shared_ptr<Item>& item) override;
  void OnItemUpgradeEvent(const ItemUpgradeEvent& evt) override;
  void OnItemCountChangeEvent(const ItemCountChangeEvent& evt) override;

 private:
  struct Opening {
    PayPosCustom payPos = PayPosCustom::选人界面;
    Thing payData;
    PayPosCustom payPosFrom = PayPosCustom::大地图界面;
    Callback<> callBack;
    Ref<Object> transUI;
  };
  static inline Global<Opening> s_opening;

  void init();
  void putBack();
  int showIndex() const;
  std::shared_ptr<RoleAttr> role() const;
  std::shared_ptr<SkillConfig> skill(int slot) const;

  void RefreshRoleUI();
  void RefrsehWeaponModeUI(bool isModel);
  void showPower();
  void demonstrate() const;
  void takePetAlong();

  PayPosCustom m_payPosFrom = PayPosCustom::大地图界面;
  PageID m_viewFront = PageID::大地图界面;
  Ref<Object> m_transUI;
  Vec3 m_transPos{0};
  int m_skillIndex = 0;  // the one drawn last
  int m_shownSkill = 0;
};
