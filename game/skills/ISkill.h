// An enemy as seen by the skill that has hit it. `SkillReactions` carry out how it reacts.
#pragma once

#include <string>

#include "engine/math/Math.h"
#include "engine/scene/Object.h"

class ClipPlayer;
class SkillEnemyDataFSM;

// How far its reaction has come.
struct SkillDataSelf {
  int m_state = 0;            // of the reaction's states, in their order
  float m_FDurationTime = 0;  // seconds since it was hit
  Vec3 m_vec3Position{0};     // about which it turns, or toward which it is drawn
  Vec3 m_vec3PositionStart{0};
  Vec3 m_vec3PositionFinal{0};
  bool m_isCarried = false;    // by a storm, which can touch it again
  Vec3 m_vec3PositionLast{0};  // where the piece that carries it was one frame ago
  float m_FskillRange = 0;     // so near to its point it begins to turn

  // Speeds with what they gain each second: degrees for turns, units for the others.
  float m_FrotateSpeed = 0, m_FrotateSpeedAdd = 0;
  float m_FmoveSpeed = 0, m_FmoveSpeedAdd = 0;
  float m_FdropSpeedY = 0, m_FdropSpeedYAdd = 0;
  float m_FdropSpeedZ = 0, m_FdropSpeedZAdd = 0;
  Vec3 m_vec3RotateDirection = kUp;                   // the axis of its turns
  float m_FrotateHeight = 0, m_FrotateHeightMax = 0;  // how high it has risen
  float m_Fdela = 0;                                  // seconds since the last jolt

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

  virtual Object& IMono() = 0;
  virtual Ref<ClipPlayer> IAnimation() = 0;
  virtual Ref<Object> ITransformSkill() const = 0;  // the piece that has hit it

  virtual void ILostBlood() = 0;
  virtual void ILostBloodFly(const SkillEnemyDataFSM& data) = 0;  // and flies
  virtual void ISetLock(bool isLocked) = 0;                       // no skill can stop it meanwhile
  virtual void IResetHeight() = 0;                                // it is on the ground
  virtual void ISetMaxHeight(float /*height*/) {}                 // it was thrown so high, and stands again
};
