// What falls out of an enemy when it dies: coins, diamonds and stones, and props.
#pragma once

#include "engine/math/Math.h"
#include "leveldata/records/EnemyData.h"

namespace EnemyDrops {

// `from` is the place of the enemy, `ground` the point below it, around which everything lands.
void scatter(const EnemyLostItemData& items, const std::vector<EnemyLostPropData>& props, Vec3 from,
             Vec3 ground);

}  // namespace EnemyDrops
