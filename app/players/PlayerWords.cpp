// A word of play scripts that lets somebody play: player fighter; player fighter touch; player nobody
#include "app/players/VirtualPlayer.h"
#include "engine/base/Names.h"
#include "engine/play/PlayWords.h"

namespace {

const PlayCommand player("player", [](PlayLine& line) {
  std::string name = line.word();
  if (name == "nobody") return VirtualPlayer::end();
  if (auto kind = valueOf<VirtualPlayer::Kind>(name))
    return VirtualPlayer::begin(*kind, !line.isAtEnd() && line.word() == "touch");
  throw std::runtime_error("there is no player \"" + name + "\"");
});

}  // namespace
