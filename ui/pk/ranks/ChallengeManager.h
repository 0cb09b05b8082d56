// What the player has reached in duels, and against whom he fights next.
#pragma once

#include <memory>

#include "core/saved/Saved.h"
#include "engine/base/Global.h"

struct RankLevel;

struct ChallengeManager {
  static inline Saved<int> NormalGameTimes{"_gameTimes", Store::Plain};  // runs that were no duels

  // Whom the player is in duels.
  static inline Saved<bool> IsRegistered{"_isRegistered", Store::Plain};
  static inline Saved<std::string> NickName{"_nickName", Store::Plain};
  static inline Saved<std::string> PlayerIconName{"_playerIconName", Store::Plain};  // a sprite
  static inline Saved<int> SelectRoleIndex{
      "_selectRoleIndex", Store::Plain, 1};  // the `showIndex` of the role that fights
  static inline Saved<int> RoleIndexBackup{
      "ROLEINDEX_BACKUP", Store::Scrambled};  // the item of the player's own role while he tries out another
  static bool Is_OnTrial();

  // A duel moves his points by one; they give his rank.
  static void countDuel(bool hasWon);
  static inline Saved<int> PlayerPoint{"_palyerPoint", Store::Plain};
  static inline Saved<int> HighPoint{"_userHighPoint", Store::Plain};  // the most he ever had
  static std::shared_ptr<RankLevel> UserRank();
  static std::shared_ptr<RankLevel> UserHighestRank();
  static inline Saved<int> PKGameTimes{"_pkGameTimes", Store::Plain};                // duels that have ended
  static inline Saved<int> PKContinueWinTimes{"_pkContinueWinTimes", Store::Plain};  // in a row
  static inline Saved<int> PKContinueLoseTimes{"_pkContinueLoseTimes", Store::Plain};

  // The boxes that ranks bring, counted from 1 on.
  static inline Saved<int> CurrentBoxNum{"_currentBoxNum", Store::Plain};  // the next one to open
  static inline Saved<int> MaxBoxNum{"_maxBoxNum", Store::Plain};          // the last one he may open
  static inline Saved<int> CanGetBoxNum{"_canGetBoxNum", Store::Plain};    // the last one of his present rank
  static inline Saved<bool> BoxEnough{"_boxGetEnough", Store::Plain};      // he asked for more than there are

  // The opponent. What else he fights with stands in `DataSaveManger`.
  static inline Global<std::shared_ptr<RankLevel>> EnemyRank;  // none before the first search after a start
  static inline Saved<std::string> EnemyNickName{"_enemyNickName", Store::Plain};
  static inline Saved<std::string> EnemyIconName{"_enemyIconName", Store::Plain};
  static inline Saved<int> EnemyPoint{"_enemyPoint", Store::Plain};  // above the first point of his rank
  static inline Saved<int> LastEnemy{"_lastEnemy", Store::Plain};    // the number of his role, from 0 on
  static inline Saved<int> AILevel{"_ailevel", Store::Plain};        // of his role
  static inline Saved<int> AISkinLevel{"_aiskinLevel", Store::Plain};
  static inline Saved<int> AIWingLevel{"_aiWingLevel", Store::Plain};
  static inline Saved<int> AIWeaponID{"_aiWeaponID", Store::Plain};  // an item
  static inline Saved<int> AIWeaponLevel{"_aiWeaponLevel", Store::Plain};
  static inline Saved<int> AIPetLevel{"_aiPetLevel", Store::Plain};

  // The roster's scores change once a day.
  static inline Saved<int> LoginTime{"_loginTime", Store::Plain};            // the day of the year
  static inline Saved<int> LoginGameTimes{"_loginGameTimes", Store::Plain};  // how often they have changed

  // Kept for players who have them; nothing asks for them.
  static inline Saved<int> UserPKSkill{"_userPKSkill", Store::Plain};
  static inline Saved<int> LastUseRoleID{"_lastUseRoleID", Store::Plain};
  static inline Saved<int> LastUseSkillID{"_lastUseSkillID", Store::Plain};
};
