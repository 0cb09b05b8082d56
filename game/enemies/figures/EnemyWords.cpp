// A word of play scripts that counts the enemies who are still up: until enemies = 1
#include "engine/play/PlayWords.h"
#include "game/enemies/figures/EnemyManager.h"

namespace {

const PlayValue enemies("enemies", [](PlayLine&) {
  return [] {
    return double(std::ranges::count_if(EnemyManager::instance->enemyList, [](const Ref<EnemyBase>& one) {
      return one && !one->IsDeadState();
    }));
  };
});

}  // namespace
