// What the player has reached in PK fights. So far it has only what other modes ask for.
#pragma once

#include "core/saved/Saved.h"
#include "engine/base/Global.h"

struct ChallengeManager {
  static inline Saved<int> NormalGameTimes{"_gameTimes", Store::Plain};  // runs that were no PK fights
  static inline Saved<int> SelectRoleIndex{
      "_selectRoleIndex", Store::Plain, 1};  // the `showIndex` of who fights
  static inline Global<bool> Is_OnTrial;     // the player tries out a role that he does not own
};
