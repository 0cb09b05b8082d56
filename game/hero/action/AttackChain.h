// A chain of blows. Each blow is a clip with keys: the moments in which it can hit. A hit stops the clip for a moment. At
// the end of the clip the fighter holds his pose, and then the next blow follows if it was asked for in time.
//
//   switch (m_chain.advance(Clock::delta())) {
//     case AttackChain::Course::Held: return;
//     case AttackChain::Course::BlowOver: if (!startNextBlow()) return; break;
//     case AttackChain::Course::Free: break;
//   }
//   m_chain.play(Clock::delta());
#pragma once

#include "game/hero/action/AttackData.h"
#include "game/hero/action/BlowEffects.h"
#include "game/hero/action/Lunge.h"

class Attacker;
class NamedClock;

class AttackChain {
 public:
  AttackChain(Attacker& attacker, std::string_view clock) : m_attacker(attacker), m_clockName(clock) {}

  void load(const PlayerAllAttacksData& groups, const PlayerAttackDataArray& special, Object& model);
  void unload();

  // --- the course of a chain

  void begin();  // waits for the clip of its first blow
  void beginSpecial(std::string_view tag);
  void breakOff();
  void resetClock() { setEffectSpeed(1); }

  enum class Course { Held, BlowOver, Free };
  Course advance(float seconds);
  void play(float seconds);

  // --- the next blow

  // Seconds until the blow is over with all that follows; while a hit stops it, until it goes on.
  float timeLeft() const;
  void queueNext(bool startsOver = true);  // after the last blow comes the first
  bool isNextQueued() const { return m_isNextQueued; }
  bool hasNext() const;  // the body knows it
  void beginNext();

  bool hasClip() const { return m_hasClip; }
  bool isStillShown() const;                    // the body has not left the last blow yet
  bool isClosed() const { return m_isClosed; }  // its last key was reached
  int next() const { return m_next; }
  int blow() const { return m_blow; }

  // --- groups of blows, in the order that the scene gives them

  std::vector<int> groupOrder{0};
  bool takeGroup();  // true when it is another one
  int group() const { return m_group; }

  const PlayerAttackData* lastKey() const;  // of the present group

 private:
  void reset();
  void beginBlow();
  const PlayerAttackDataArray* present() const;  // none beyond the end of the group
  BlowEffects& effects();
  bool isExpected(bool next) const;
  bool hasNewClip();
  void follow(const PlayerAttackDataArray& blow, float time);
  void tryKey(const PlayerAttackDataArray& blow, float time);
  void showHit(const PlayerAttackData& key);
  void endBlow();
  void moveOn(float seconds);
  void setEffectSpeed(float speed);

  Attacker& m_attacker;
  std::string m_clockName;
  Ref<NamedClock> m_clock;

  std::vector<PlayerAttackDataConfig> m_groups;
  PlayerAttackDataArray m_special;
  std::vector<std::vector<BlowEffects>> m_effects;  // by group and blow
  BlowEffects m_specialEffects, m_noEffects;
  std::size_t m_place = 0;  // in the order of groups
  int m_group = 0, m_lastGroup = -1;

  enum class Freeze { None, Hit, BlowEnd };
  Freeze m_freeze = Freeze::None;
  float m_frozen = 0, m_freezeTime = 0;  // seconds

  bool m_isSpecial = false;
  std::string m_expected, m_shown;  // states of the body
  int m_blow = 0, m_next = 0;       // of the group, from 0 on
  std::size_t m_key = 0;
  bool m_hasClip = false, m_isNextQueued = false, m_isClosed = false;
  bool m_hasOldClip = false;  // the body still shows the end of an earlier chain, which has the same name
  bool m_isGoing = false;     // nothing has broken it off
  bool m_hasLunge = false, m_hasShaken = false, m_hasPulled = false;
  Lunge m_lunge;
};
