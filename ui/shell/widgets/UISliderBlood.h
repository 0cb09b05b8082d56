// The health bar over a character in the 3D world, with its level.
#pragma once

#include "engine/animation/Motion.h"
#include "engine/ui/MeshText.h"

class UISliderBlood : public Component {
 public:
  static const Class description;

  Ref<MeshText> m_textLevel;
  std::string m_stringFLevel = "Lv.{0}";
  Ref<Object> m_transformScale;  // the bar, which is scaled along x
  float m_time = 0.3f;           // seconds for which the bar moves after a hit

  void init(int level, int value, int maxValue, int minValue);
  void Refresh();
  bool hurtBlood(int hurt);  // whether anything is left
  void test0() { init(5, 100, 100, 0); }
  void test1() { hurtBlood(50); }

 private:
  float share() const;
  void show(float share);

  int m_ILevel = 0, m_minValue = 0, m_maxValue = 100;
  float m_IValue = 100;
  Motion m_moving;
};
