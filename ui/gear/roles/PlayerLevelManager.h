// The level of the player himself, whatever role he plays, and the experience that leads to the next one.
//
//   PlayerLevelManager::Instance->ExpUp(30, {});
#pragma once

#include "core/events/GameEvent.h"
#include "core/tables/LevelValues.h"
#include "engine/base/Callback.h"
#include "engine/base/Lazy.h"
#include "engine/base/Record.h"

// The table "playerLevelExperienceCfg" holds one.
struct PlayerLevelExpsCfg {
  static const Record description;

  int maxLevel = 100;
  LevelValues<int> exps{"60_100_200", '_'};  // needed to leave each level, from 0 on
};

// The tag "PlayerLevelUpEvent" belongs to pets: whoever hears it builds the pet anew.
struct PlayerLevelUpEvent : GameEvent {
  static constexpr const char* EVT_TAG = "PlayerAccountLevelUpEvent";
  static constexpr const char* Tag = EVT_TAG;
  explicit PlayerLevelUpEvent(int curLevel) : GameEvent(Tag), curLevel(curLevel) {}
  int curLevel;
};

struct PlayerAttribute {
  int experience = 0, level = 0;
  int maxLevel = PlayerLevelExpsCfg().maxLevel;
  LevelValues<int> levelExps = PlayerLevelExpsCfg().exps;
};

class PlayerLevelManager {
 public:
  static inline Lazy<PlayerLevelManager> Instance;
  static constexpr const char* PlayerLevelExperience = "playerLevelExperienceCfg";
  PlayerLevelManager();

  int Level() const { return mAttribute.level; }
  void setLevel(int level);
  int Exp() const { return mAttribute.experience; }
  void setExp(int experience);

  bool isMaxLevel() const { return mAttribute.level >= mAttribute.maxLevel; }
  float ExpProgress() const { return float(Exp()) / float(getLevelExp(Level())); }
  int getLevelExp(int level) const { return mAttribute.levelExps.nearest(level, 0); }
  void ExpUp(int value, const Callback<bool>& onLevelUp);  // by one level at most

 private:
  void load();
  void save() const;

  PlayerAttribute mAttribute;
  PlayerLevelUpEvent mEvent{-1};
};
