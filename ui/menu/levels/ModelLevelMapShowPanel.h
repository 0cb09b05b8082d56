// Tells of a level and starts it. Beside the start stands something that would make the hero stronger, drawn anew each time.
//
//   ModelLevelMapShowPanel::Show(120, -40, 0, 4, {});     // it grows out of that place
#pragma once

#include "engine/base/Global.h"
#include "engine/base/Singleton.h"
#include "ui/gear/panels/GearPanel.h"

class GearButton;
class MapButton;
class ModelLevelRewardButton;
class Text;
struct RoleAttr;

class ModelLevelMapShowPanel final : public GearPanel {
 public:
  static const Class description;
  static inline Singleton<ModelLevelMapShowPanel> instance;
  static constexpr const char* Name = "ModelLevelShowPanel";

  static void Show(float v_x, float v_y, float v_z, int level, const Callback<>& callBack);

  Thing thing() const override;
  void Refresh(bool isModel) override;
  void OnClose() override;

  void OnClickStartGame();
  bool isEnableClick() const;  // the level is open

  void OnClickWeapon();
  void OnClickWarWing();
  void OnClickPet();
  void OnClickSkill();

  // Set by the layout.
  Ref<Object> m_Panel, m_title;
  float m_durition = 0.25f;  // seconds until it has grown
  Ref<Text> m_tileLevel, m_textLab, m_modelName, m_modelLevel, m_textReward;
  std::string m_stringLevelFormat = "第 {} 关";
  Ref<UIModelHelper> m_modelPet;
  Ref<GearButton> m_buttonUnlock, m_buttonUpgrade, m_buttonSkinUnlock;
  std::vector<Ref<MapButton>> m_mapBuuton;
  Ref<ModelLevelRewardButton> m_reward;  // of this level, or of the next one that has one

  void onCreated() override { instance = this; }
  void onEnabled() override;

 protected:
  void showModel(const std::shared_ptr<Item>& item) override;
  void OnItemUpgradeEvent(const ItemUpgradeEvent& evt) override;

 private:
  struct Opening {
    Vec3 from{0};
    Callback<> callBack;  // when the level starts
  };
  static inline Global<Opening> s_opening;

  int showIndex() const;
  std::shared_ptr<RoleAttr> role() const;
  std::string nameOf(int level) const;
  void showLevel();
  void showReward();
  void showTexts();
  void RefreshShortcuts();
  void openSupply(PayPosCustom view, const Thing& thing, ButtonID button);

  bool checkRoleAvailable();
  void startGame();

  PayPosCustom m_ShowCustom = PayPosCustom::选人界面;  // what it offers, as in `Showcase`
  int m_level = 0;
};
