// What the player's latest payments of each kind were for. The device names an order only by its charge, also when it reports it
// at the next start of the game.
#pragma once

#include "core/saved/Saved.h"

struct MissionOrderCensor {
  static inline Saved<std::string> RecordForCharge1{"RecordForCharge1", Store::Plain};    // an evolution
  static inline Saved<std::string> RecordForCharge2{"RecordForCharge2", Store::Plain};    // a super evolution
  static inline Saved<int> RecordForCharge3{"RecordForCharge3", Store::Plain};            // a role's skills
  static inline Saved<std::string> RecordForCharge10{"RecordForCharge10", Store::Plain};  // the highest level
  static inline Saved<int> RecordForCharge11{"RecordForCharge11", Store::Plain};          // wings
};
