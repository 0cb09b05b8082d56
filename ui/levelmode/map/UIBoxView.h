// A box on the map that gives a few coins at each press, until it is empty and has to fill again.
//
//   <UIBoxView m_minCoin="2" m_maxCoin="6" c_energyMax="5" c_minuteMax="10" m_stringGet="还有 {0} 次"/>
#pragma once

#include "core/time/Countdown.h"
#include "engine/scene/Component.h"

class ParticleSystem;
class UITimer;

class UIBoxView final : public Component {
 public:
  static const Class description;

  // Set by the layout.
  int m_minCoin = 0, m_maxCoin = 0;  // for a press; both are possible
  float m_probablity = 0;            // with which a press offers a gift package
  int c_energyMax = 30;              // presses of a full box
  float c_minuteMax = 1;             // until it is full again
  std::string m_stringGet;           // {0} stands for the presses that are left
  Ref<UITimer> m_timer;
  Ref<Object> m_objectGet, m_Obj;                   // seen while it has something: a mark, and the box itself
  std::vector<Ref<ParticleSystem>> m_listParticle;  // one for each press, in turn

  void AddInit();  // fills it
  void OnClickCollection();

  void onEnabled() override;

 private:
  Saved<int> m_energy() const;
  int fillingTime() const { return int(c_minuteMax * 60); }
  void init();
  void showTime(int seconds);
  void celebrate();
  void ShowRandomPackage();

  Countdown m_filling{"MapCollection_time1", Store::Scrambled};
  int m_particleIndex = 0;
};
