// The buttons on the HUD that help the hero for a video: attack and defence at first, and healing once he is weak. Each helps
// once in a run.
#pragma once

#include "engine/animation/Motion.h"
#include "engine/scene/Class.h"
#include "ui/hud/props/UIPropInfo.h"

class GameRunVideoProps final : public Component {
 public:
  static const Class description;

  std::vector<UIPropInfo> m_listProp;  // one of each type; attack and defence stand in the two places
  Ref<Object> m_buttons;               // carries their buttons
  Vec3 m_away{-200, 0, 0};             // where it comes from
  float m_slideTime = 0.3f;

  void ResetPropInfo();  // a new run
  void ShowPropButtons();
  void Hide() { object().setActive(false); }
  void SwitchPropButtons();  // the hero has lost half of his health

  void OnClickPropAttack() { press(UIPropType::攻击); }
  void OnClickPropDefend() { press(UIPropType::防御); }
  void OnClickPropHp() { press(UIPropType::血量); }

  void onCreated() override;

 private:
  UIPropInfo& prop(UIPropType type);
  void show(UIPropType type, const Vec3* slot);
  static void setUsed(UIPropInfo& prop, bool isUsed);
  void hideWithoutVideo();
  Motion slide(bool isComing);
  void exchange();
  void press(UIPropType type);
  void OnVideoSuccess();

  bool m_isWhole = false;  // the layout has all buttons; else none is shown
  Vec3 m_vec3Prop1{0}, m_vec3Prop2{0};
  bool isSwitchProp = true;  // healing has not come yet
  UIPropType m_curType = UIPropType::血量;
  Motion m_slide;
};
