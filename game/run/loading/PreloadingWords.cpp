// A word of play scripts that writes the list of what a level needs: preload 4
#include "engine/play/PlayWords.h"
#include "engine/scene/Template.h"
#include "game/run/loading/PreloadingResources.h"
#include "leveldata/track/MapRandom.h"

namespace {

const PlayCommand preload("preload", [](PlayLine& line) {
  std::string name = fmt::format("Level{}", line.integer());
  Asset<Template> level = Resources::load<Template>("Levels/" + name);
  PreloadingResources::ExportXML(PreloadingResources::Calculate(*level->copy().get<MapRandom>()), name);
});

}  // namespace
