// The bonuses of the player's role, ship, VIP level and backpack, added up.
//
//   int coins = int(AdditionManager::instance->CalcCoinResult(collected));
//
// Each call adds them up anew. So whoever asks in every frame keeps the answer.
#pragma once

#include "core/tables/ConfigTable.h"
#include "engine/base/Lazy.h"
#include "ui/gear/bonuses/AdditionCount.h"

class SkillV2;

class AdditionManager {
 public:
  static inline Lazy<AdditionManager> instance;
  AdditionManager();
  void init() const;  // only logs that there is one

  std::shared_ptr<const AdditionItem> GetAddition(int additionId) const;  // an empty one for an unknown id

  AdditionCount CalcCount(bool ship = true, bool vip = true, bool backpack = true) const;
  AdditionCount CalcCountShipByLevel(int level) const;  // of the present ship, if it had that level
  AdditionCount CalcAdditionCount() const;              // without the VIP level

  // Each of these answers the value with its bonus.
  float CalcScoreResult(float score) const;
  float CalcCoinResult(float value) const;
  float CalcRewardResult(float reward) const;
  float CalcPropTimeResult(float value) const;
  float CalcPropCDTimeResult(float value) const;  // seconds until a prop can be used again
  float CalcDropAddResult(float value) const;
  int CalcDropResult(int value) const;
  float CalcDropPrababityResult(float value) const;  // a percentage
  float GetBossHurtAddionResult(float value) const;
  int getCoinMultiple(int coin) const;  // only with the role's bonus, which multiplies it

  // And these the bonus alone.
  float CalcRewardNumicResult() const;
  float CalcRewardRateResulet() const;
  float CalcLettryFreeResult() const;  // free draws
  float CalcPrivilegeResult() const;   // free retreats
  int CalcResurrection() const;
  float CalcHitPropbality() const;
  int CalcLuckyResult() const;
  bool CalcAutoShoot() const;
  float CalcCritAddResult() const;
  int CalcAttack() const;
  int CalcAttackDistance() const;
  int CalcAttackSpeed() const;

  // A skill as it is on that level, from 0 on; none for -1. All callers share it.
  std::shared_ptr<SkillV2> CalcSKillAddition(int skillId, int level) const;

  // The sum of a list of one's own.
  static AdditionCount CalcAdditions(const std::vector<std::shared_ptr<const AdditionItem>>& items);
  AdditionCount CalcAdditions() const;
  void Reset(std::vector<int> ids = {}) { additions = std::move(ids); }
  void AddAdition(int id) { additions.push_back(id); }

 private:
  ConfigTable<AdditionItem> m_items{"additionCfg", &AdditionItem::id};
  std::vector<int> additions;
};
