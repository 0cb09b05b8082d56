// The words that play scripts know. Every layer adds its own, one line each, beside what they are about:
//
//   const PlayCommand giveItem("give item", [](PlayLine& line) { Items::add(line.integer(), line.integer());
//   }); const PlayValue item("item", [](PlayLine& line) { return [id = line.integer()] { return
//   Items::count(id); }; }); const PlayCondition isOpen("open", [](PlayLine& line) { return [door =
//   line.word()] { return isOpen(door); }; });
//
// A script then says: give item 2 500 / until item 2 >= 1000 / expect open Gate.
#pragma once

#include <functional>

#include "engine/play/PlayLine.h"

class PlayCommand {
 public:
  using Run = std::function<void(PlayLine&)>;
  PlayCommand(const char* name, Run run);

  static const Run& read(PlayLine& line);  // takes its name from the line; throws for an unknown one
};

class PlayCondition {
 public:
  using Test = std::function<bool()>;
  using Read = std::function<Test(PlayLine&)>;
  PlayCondition(const char* name, Read read);

  static Test read(PlayLine& line);
};

// A number, to be compared: item 2 >= 1000
class PlayValue {
 public:
  using Value = std::function<double()>;
  PlayValue(const char* name, std::function<Value(PlayLine&)> read);
};
