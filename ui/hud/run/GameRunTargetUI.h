// The goal of the level: first a tip in the middle of the screen, then a counter at its top.
#pragma once

#include "engine/animation/TweenAnimation.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

class GameRunTargetUI final : public Component {
 public:
  static const Class description;

  Ref<Object> m_objectTips;  // its motion ends with `callback_showTops`
  Ref<Image> m_imageTargetTips;
  Ref<Text> m_textTargetTips;
  Ref<Object> m_objectBlackBackground;  // behind the tip

  Ref<Object> m_objectTop;
  Ref<Image> m_imageTargetTop;  // flies here from the tip
  Ref<Text> m_textKind;         // what is counted, or what else is asked
  Ref<Text> m_textTargetTop;
  std::vector<Ref<Object>> m_listObjectsTop;  // come when the picture has arrived
  Ref<TweenAnimation> m_tweenTargetChange;    // plays at each new count; may be missing
  float m_timeMove = 0.4f;                    // seconds for the flight

  void init();
  void SetTarget(float point);
  void callback_showTops();
  void PlayGameEndAni();  // the end of the level needs the whole screen
  void hide() { object().setActive(false); }

  // The HUD does not show these.
  void RefreshLeftAsNPCDistance(float distance);
  void GameDead(float point);
  void GameTimeOver(float point);

  void onCreated() override { m_home = m_imageTargetTop->object().localPosition(); }

 private:
  void initData();

  int m_tempPoint = -1;  // the count that is shown
  Vec3 m_home{0};        // of the picture
};
