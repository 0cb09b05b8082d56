// The main menu. The player chooses a role, makes him stronger, and goes on to a fight or to what the role owns.
//
//   UIMain::Show(false, true, 0, true);                                   // with the role who fights
//   UIMain::instance->checkRoleAvailable({*this, &UIShip::start});         // the role shown goes along, if he can
//
// Each role has a page. After the last one comes a gift box with all of them, as long as the player lacks it.
#pragma once

#include "engine/base/Global.h"
#include "engine/base/Singleton.h"
#include "ui/gear/panels/GearPanel.h"

class GuidManager;
class SkillButtonMsg;
class Text;
class UIMainBottomButton;
class UIMaskHide;
struct RoleAttr;

class UIMain final : public GearPanel {
 public:
  static const Class description;
  static inline Singleton<UIMain> instance;
  static constexpr const char* Name = "UIMain";

  // `showIndex` is that of a role; 0 is the one who fights. With `isVideoFirst` the video button gets the red point. The stage
  // behind is cleared with `isShowModel`.
  static void Show(bool isVideoFirst, bool isShowUnlock, int showIndex, bool isShowModel);
  static int ShowIndex();  // of the role whom the menu is about

  Thing thing() const override;
  void Refresh(bool isModel) override;
  void buy(const Thing& thing, DealReason reason) override;

  // Runs the callback when the role shown may fight, and lets him fight from now on. Else it offers him.
  void checkRoleAvailable(const Callback<>& callback);
  void close(const Callback<>& callback = {});
  void OnClose() override;  // back to the cover

  void OnClickStartGame();
  void OnClickStartPK();
  void OnClicSkinUnlock();
  void OnClickVideo();

  // To what the role owns. Buttons whose panels do not exist are gone.
  void OnClickPet();
  void OnClickSkill();
  void OnClckWeapon();
  void OnClckWarWing();
  void OnClickHat();
  void OnClickBackpack();
  void OnClickShip();
  void OnClickTobble();
  void OnClickCommpanioMain();
  void OnClickActivity();  // to the map of activities

  // What the buttons say about coins.
  void RefreshBottomButton();
  void RefreshButtonTips();
  void RefreshDiamiondTips();

  // Set by the layout.
  Ref<PropertyInterface> m_card;
  Ref<Text> m_fightValue;
  std::vector<Ref<Object>> m_setInvisibleList;  // the first is for the gift box's page, the others for roles
  std::vector<Ref<UIMainBottomButton>> m_listBottom;
  std::vector<Ref<SkillButtonMsg>> m_SkillButtonList;
  Ref<Object> m_arrowTip;                // points to a skill that can get better
  Vec3 m_skillUpPos{0};                  // where it stands on the icon
  Ref<UIMaskHide> m_uiMask;              // opens on each page
  std::vector<Ref<Object>> m_redPoints;  // the first is that of the video button
  Ref<Object> m_objectVideo, m_objectGift, m_objectSkin, m_objectUpgradeTip, m_objectDiamondeTips;
  Ref<Object> m_objectVIP;  // says that the next VIP level brings the role
  Ref<Object> m_advance;    // leads to golden armour, where it is shown at all
  Ref<Object> startButton;  // of the duels
  Ref<GuidManager> m_guid;

  void onCreated() override;
  void onEnabled() override;
  void onDisabled() override;

 protected:
  void showModel(const std::shared_ptr<Item>& item) override;
  void celebrate() override;
  void OnItemUpgradeEvent(const ItemUpgradeEvent& evt) override;
  void OnItemCountChangeEvent(const ItemCountChangeEvent& evt) override;

 private:
  struct Opening {
    bool isVideoFirst = true, isShowUnlock = true;
    int showIndex = 0;
    bool isDone = false;
  };
  static inline Global<Opening> s_opening;

  void init();
  int page() const;
  std::vector<int> pages() const;
  bool isPackagePage() const;
  std::shared_ptr<RoleAttr> role() const;  // the one shown; none beside the gift box
  void turnTo(int page);
  void turned();
  void showOwnedRole();
  void showRole(const RoleAttr& role);
  void showSkills(const RoleAttr& role);

  void StartGame();
  void refuse();

  void showRedPoint(bool isVideoFirst);
  void StartGuid();
  void guide(int step, const Object& button);
  void endGuide(int nextStep);
  void open(const char* panel, const char* log);
};
