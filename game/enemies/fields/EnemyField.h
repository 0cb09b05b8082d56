// A part of the road where the hero fights. It stays closed until its waves are beaten.
#pragma once

#include "engine/scene/Component.h"

class EnemyContainer;
class EnemyControl;

using BossPuaseEnemyField = std::function<bool()>;  // true while the boss wants no other enemies to enter

class EnemyField : public Component {
 public:
  static const Class description;

  Ref<Object> start, end;  // marks on the road; their z are its left and right limits
  int id = 0;              // its place in the scheme, counted from 1
  int waveCounter = 0;     // the present wave, counted from 0
  bool stopEnemyCreate = false;

  bool CheckEnemyWave(const Ref<EnemyContainer>& /*wave*/) const { return false; }
  bool CheckEnemyField(int /*fieldId*/, int /*waveIndex*/) const { return false; }
  Ref<EnemyContainer> GetEnemyContainer(int /*id*/) const { return {}; }  // none when there is no such wave

  void BossCreated(BossPuaseEnemyField /*isPaused*/) {}
  void BossDead() {}  // no further wave comes
  bool HasBoss() const { return false; }
  bool IsBossPause() const { return false; }
};
