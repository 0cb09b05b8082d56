// Things that come down all over the screen, wave after wave. The screen has slots, and each is hit once before any is hit
// again.
#pragma once

#include "game/skills/SkillBase.h"

class VolleySkill : public SkillBase {
 public:
  static const Class description;

  float m_delaTime = 1;   // seconds between two waves
  float m_delaCount = 0;  // pieces in a wave; a part of one counts as one
  float m_offsetX = 0;    // how far they scatter across the road
  float m_offsetZ = 0;    // from how far away along the road they come
  float m_height = 0;     // and from how high
  float m_speed = 0, m_speedAdd = 0;

 protected:
  explicit VolleySkill(int slots) : m_slots(slots) {}

  void initData() override;
  void UpdateSkill() override;
  virtual float slotWidth() const { return screenWidth() / float(m_slots); }
  virtual void launch(Vec3 landing, bool isLastAttack) = 0;

  // One piece falls and stays for a while, and another one shows where it hits.
  struct Fall {
    const char *piece, *impact;
    float pieceStays, impactStays;
  };
  void drop(const Fall& fall, Vec3 from, Vec3 landing, bool isLastAttack);

 private:
  void launchWave(int wave);
  Vec3 landingPoint();

  const int m_slots;
  int m_lastWave = 0, m_pieces = 0;  // of the present cast; pieces of a wave
  int count = -1, tmp = 0;           // the last wave, and the present one
  RecycledList<int> randomI;
  std::size_t randomJ = 0;
};

// A volley that falls straight along the road, so its caster stands upright meanwhile, even on a slope.
class UprightVolley : public VolleySkill {
 protected:
  UprightVolley() : VolleySkill(6) {}

  void initData() override;
  void UpdateSkillEnd() override;

 private:
  Quat initPlayerRotate = Quat::none();  // how he stood before
};
