// The last stop before a duel. The player looks after what his role takes along, and starts the search for an opponent, which takes
// place on the same panel.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/ui/Image.h"
#include "ui/shell/remote/IptvPanel.h"
#include "ui/shop/pay/PayPosCustom.h"

class RankBadge;

// Shows what the role has of one kind, and beckons as long as that is nothing.
class PKEquipButton final : public Component {
 public:
  static const Class description;

  void Init(int roleIndex);  // the `showIndex` of the role

  // Set by the layout.
  PayPosCustom m_payPosCustom = PayPosCustom::武器界面;  // names the kind by its panel
  Ref<Image> m_icon;
  Ref<Object> m_redPoint;

 private:
  std::string ownedIcon(int roleIndex) const;  // empty for nothing
};

class PrepareForMatchPanel final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<PrepareForMatchPanel> instance;
  static constexpr const char* Name = "PrepareForMatchPanel";

  static void Show();
  static void Close();

  void OnClickWeapon();
  void OnClickWarWing();
  void OnClickPet();
  void OnClickSkill();
  void OnStartMatchClick();
  void OnBackClick();
  void OnClose() override;  // not during the search

  // Set by the layout.
  PayPosCustom m_ShowCustom = PayPosCustom::选人界面;  // what stands on the stage, as in `Showcase`
  Ref<Object> m_page;                                  // all but the search
  Ref<Object> matchPanel;                              // the search
  std::vector<Ref<PKEquipButton>> m_PKEquipBuuton;
  Ref<RankBadge> m_rank;

  void onCreated() override { instance = this; }
  void onEnabled() override;
};
