/*
 * Reads the command line into seeds, kinds and a frame length, plays through the callback, and
 * turns logged errors and a thrown exception into the exit code: 0 when there were none, else 1.
 */
#include "app/players/PlayerTool.h"

#include <map>

#include "app/players/Fights.h"
#include "engine/base/Console.h"
#include "engine/base/Numbers.h"

int PlayerTool::run(int count, char** words, int usualSeeds, const Kinds& usualKinds,
                    const PlayAll& playAll) {
  int seeds = usualSeeds;
  Kinds kinds;
  for (int i = 1; i < count; ++i) {
    int number = toInt(words[i], 0);
    if (auto kind = valueOf<VirtualPlayer::Kind>(words[i])) {
      kinds.push_back(*kind);
    } else if (number <= 0) {
      fmt::print(stderr, "\"{}\" means nothing here: see the top of tools/*/main.cpp\n", words[i]);
      return 1;
    } else if (i == 1) {
      // Just the first word can give the seeds: "50 15" plays 50 seeds at 15 frames a second,
      // while a kind followed by 15 keeps the usual seeds.
      seeds = number;
    } else {
      Fights::frame = 1 / float(number);
    }
  }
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
