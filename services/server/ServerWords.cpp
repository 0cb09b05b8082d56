// Lets play scripts change what the server says, such as: set server ShowGiftsbox "1_1_100_9"
#include "engine/play/PlayWords.h"
#include "services/server/ServerData.h"

namespace {

const PlayCommand setParameter("set server", [](PlayLine& line) {
  std::string key = line.word();
  ServerData::Dynamicparams->insert_or_assign(key, line.word());
});

}  // namespace
