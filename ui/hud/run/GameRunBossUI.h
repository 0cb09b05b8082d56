// The health of a boss, the banner that announces it, and a hand that points at its weak spot.
#pragma once

#include <map>

#include "engine/base/Global.h"
#include "ui/hud/pieces/Gauge.h"

class GameRunBossUI final : public Component {
 public:
  static const Class description;

  static inline Global<std::vector<std::map<int, int>>> s_bossCount;  // by boss, in this run
  static inline Global<int> s_bossIndex;                              // the present wave

  Ref<Gauge> m_sliderBoss;
  Ref<Object> m_objectBossShake;  // the frame, which every hit shakes
  Vec3 m_strength{0};
  int m_vibrato = 10;
  float m_randomness = 90;
  float m_Fduration = 0.3f;    // seconds in which the bar falls and the frame shakes
  Ref<Object> m_animatorTips;  // the banner; its motions call the three operations below
  Ref<Text> m_textWave;
  std::string m_stringWaveFormat = "{0}";
  Ref<Object> m_objectBossFinger, m_objectBossFinger1;  // a hand that points at something, and its picture

  bool m_isFirstTime() const;  // nobody has said yet that the player has seen it
  void m_isFirstTime(bool value);

  void Show(int maxBlood);
  void init(int maxBlood);
  void RefreshBlood(int blood);
  void RefreshBossBlood() { m_sliderBoss->jumpTo(int(m_sliderBoss->value())); }  // its text
  void ShowBossTips(const Callback<>& callback);
  void ShowBossFinger(bool isShow, Vec3 position);  // at that point of the screen
  void Hide() { object().setActive(false); }

  void PlayBossTips();
  void HideBossTips() { m_animatorTips->setActive(false); }
  void showBossCallback() { m_callback(); }

 private:
  Callback<> m_callback;
  Motion m_tweenShake;
  Vec3 m_home{0};  // of the frame
};
