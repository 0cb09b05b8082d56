// The table in which an object finds its template.
#pragma once

#include "engine/base/Names.h"

// Bosses, obstacles, pickups, props, enemies, traps.
enum class SpawnType { Boss1, 障碍物, 收集物, 道具, 小怪, 陷阱 };
const Names& names(SpawnType);

// Placed along a curve, or one by one.
enum class SpawnGroupType { 曲线, 手动 };
const Names& names(SpawnGroupType);
