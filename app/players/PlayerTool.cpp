#include "app/players/PlayerTool.h"

#include <map>

#include "app/players/Fights.h"
#include "engine/base/Console.h"
#include "engine/base/Numbers.h"

namespace {

PlayerTool::Kinds readKinds(int count, char** words) {
  PlayerTool::Kinds kinds;
  for (int i = 2; i < count; ++i)
    if (auto kind = valueOf<VirtualPlayer::Kind>(words[i])) kinds.push_back(*kind);
  return kinds;
}

}  // namespace

int PlayerTool::run(int count, char** words, int usualSeeds, const Kinds& usualKinds,
                    const PlayAll& playAll) {
  int seeds = count > 1 ? toInt(words[1], 1) : usualSeeds;
  Kinds kinds = readKinds(count, words);
  if (int frames = count > 2 ? toInt(words[count - 1], 0) : 0; frames > 0) Fights::frame = 1 / float(frames);
  std::map<std::string, int> errors;
  Console::printFrom(Console::Kind::Warning);  // the rest would hide the tables
  int listening = Console::subscribe([&](const Console::Message& message) {
    if (message.kind > Console::Kind::Warning) ++errors[message.text];
  });
  try {
    playAll(kinds.empty() ? usualKinds : kinds, seeds);
  } catch (const std::exception& error) {
    ++errors[error.what()];
  }
  Console::unsubscribe(listening);
  for (const auto& [text, times] : errors) fmt::print("{} x {}\n", times, text);
  return errors.empty() ? 0 : 1;
}
