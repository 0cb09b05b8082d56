// The zone into which a blow of the hero pulls enemies. Its four quarters are taken in turn, so that they do not all end
// at one point.
#pragma once

#include "game/hero/action/AttackData.h"

class PullArea {
 public:
  void begin(const EnemyAbsorbData& data);  // from where the hero stands and looks now

  const EnemyAbsorbData& data() const { return m_data; }
  bool reaches(float z) const { return m_from <= z && z <= m_to; }
  Vec3 target() const { return m_target; }  // where the next enemy goes
  void takeNext();                          // to be called when an enemy has got its target

 private:
  void drawTarget();

  EnemyAbsorbData m_data;
  float m_from = 0, m_to = 0;    // enemies between them are pulled
  Vec3 m_corner{0};              // the lower one of the zone, with the lower z
  RecycledList<int> m_quarters;  // in their order; 0 and 1 are the upper ones
  int m_taken = 0;
  Vec3 m_target{0};
};
