// An enemy as seen by the skill that has hit it. `SkillHelper` carries out how it reacts.
#pragma once

#include <string>

#include "engine/base/Record.h"

// How a skill throws enemies.
struct SkillEnemyDataFSM {
  float m_maxHeight = 1, m_distance = 1, m_accelerate = 1, m_gravity = 1;
  static const Record description;
};

struct SkillDataSelf {
  std::string m_stringFinishEvent;    // tells the enemy's graph that its reaction is over
  bool m_isDurationDontHurt = false;  // no skill can hit it now
};

class ISkill {
 public:
  static constexpr int kNoSkill = -1;
  virtual ~ISkill() = default;

  virtual SkillDataSelf& IDataSelf() = 0;
  virtual int IType() const = 0;  // the kind of the skill to which it reacts, or `kNoSkill`
  virtual void IType(int type) = 0;
  virtual void ChangeSkillState() = 0;  // its reaction is over

  virtual void ILostBlood() = 0;
  virtual void ILostBloodFly(const SkillEnemyDataFSM& data) = 0;  // and flies
  virtual void ISetLock(bool isLocked) = 0;                       // no skill can stop it meanwhile
  virtual void IResetHeight() = 0;                                // it is on the ground
};
