// Works out what a level needs at once, for its file in content/PreloadingData. It goes along the roads as a run does; two
// waves of a field are there together, and on a train two roads.
//
//   ./run --play FILE, with the line: preload 4
#pragma once

#include "engine/base/Ref.h"
#include "game/run/loading/PreloadingData.h"

class MapRandom;
class Object;

namespace PreloadingResources {

// Throws when the list of roads has a mistake.
PreloadingData Calculate(MapRandom& mapRandom);
// How many of each enemy the level has: logs one line. All waves count, and none twice.
void StatisticsEnemyCount(MapRandom& mapRandom);
std::vector<Ref<MapRandom>> AddMapRandomInfoOneKey(const Object& levels);  // of all levels below the object
void ExportXML(const PreloadingData& data, const std::string& name);       // beside the folder of that level

}  // namespace PreloadingResources
