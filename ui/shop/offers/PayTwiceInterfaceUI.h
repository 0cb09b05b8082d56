// Stands between the menu and the map when the server asks for it. It offers what the role who fights could have next: his weapon,
// wings or golden armour, or a pet. A figure shows on the preview stage what he can do with it.
//
//   PayTwiceInterfaceUI::Show(PayPosCustom::武器界面);
//
// A kind of offer goes by the screen of the menu that sells it.
#pragma once

#include "engine/base/Global.h"
#include "engine/base/Singleton.h"
#include "ui/figures/PosInfo.h"
#include "ui/gear/panels/GearPage.h"

class PayTwiceAttribute;
class PayTwiceBtn;
class UIHelper;

class PayTwiceInterfaceUI final : public GearPage {
 public:
  static const Class description;
  static inline Singleton<PayTwiceInterfaceUI> instance;
  static constexpr const char* Name = "PayTwiceInterfaceUI";

  // A role with a better weapon than his first one gets any kind of offer.
  static void Show(PayPosCustom payPosCustom);

  std::vector<int> pages() const override;
  Thing thingOn(int page) const override;
  int firstPage() const override;
  int roleShown() const override { return m_role; }
  void Refresh(bool isModel) override;
  void buy(const Thing& thing, DealReason reason) override;
  void logPress(ButtonID button, const IPayData& thing, DealReason reason) override;
  void OnClose() override;  // back to the menu

  void PlayParticleWeapon();  // when the figure swings a new weapon

  void OnClickStartGame();  // on to the map
  void OnClickVideo();
  void OncClickPackage();
  void OnClickPet();
  void OnClckWeapon();
  void OnClckWarWing();
  void RefreshAnimation();  // runs what the layout has bound to these helpers
  void RandomRedPoint();    // one of the buttons gets it
  void RefreshDiamiondTips();

  // Set by the layout.
  Ref<PayTwiceAttribute> m_payTwiceAttribute;
  std::vector<Ref<PayTwiceBtn>> m_payTwiceBtn;
  float m_moveModelShowPos = 0, m_delay = 0.3f;  // how far the figure steps aside, and how long that takes
  Ref<Object> m_paricletWeapon;
  std::vector<PosInfo> m_paricletWeaponPos;  // one for each role
  Ref<Object> m_objectVideo, m_objectPackage, m_objectDiamondeTips;
  std::vector<Ref<Object>> m_redPoints;
  std::vector<Ref<UIHelper>> m_listAnimator;

  void onCreated() override;
  void onEnabled() override;
  void onDisabled() override;

 protected:
  void showModel(const std::shared_ptr<Item>& item) override;
  void OnItemUpgradeEvent(const ItemUpgradeEvent& evt) override;

 private:
  static inline Global<PayPosCustom> s_wanted{PayPosCustom::武器界面};  // when it opens

  void choose();
  void turnToKind(PayPosCustom kind, const char* log);
  void RefreshSmallVideo() const;
  void showCaptions();
  void onPackage(bool isBought);

  PayPosCustom m_showCustom = PayPosCustom::武器界面;
  int m_role = 1;  // the `showIndex` of the one who fights
};
