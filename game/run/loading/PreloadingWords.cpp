// Words of play scripts for whoever builds levels. One writes the list of what a level needs, the other logs how many enemies it
// has: preload 4 / count enemies 4
#include "engine/play/PlayWords.h"
#include "engine/scene/Template.h"
#include "game/run/loading/PreloadingResources.h"
#include "leveldata/track/MapRandom.h"

namespace {

MapRandom& roadsOfLevel(const std::string& name) {
  return *Resources::load<Template>("Levels/" + name)->copy().get<MapRandom>();
}

const PlayCommand preload("preload", [](PlayLine& line) {
  std::string name = fmt::format("Level{}", line.integer());
  PreloadingResources::ExportXML(PreloadingResources::Calculate(roadsOfLevel(name)), name);
});
const PlayCommand countEnemies("count enemies", [](PlayLine& line) {
  PreloadingResources::StatisticsEnemyCount(roadsOfLevel(fmt::format("Level{}", line.integer())));
});

}  // namespace
