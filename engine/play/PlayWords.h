// The words of play scripts. Each layer adds its own, beside the code that they are about:
//
//   const PlayCommand giveItem("give item", [](PlayLine& line) { Items::add(line.integer(), line.integer()); });
//   const PlayCondition isOpen("open", [](PlayLine& line) { return [door = line.word()] { return isOpen(door); }; });
//   const PlayValue item("item", [](PlayLine& line) { return [id = line.integer()] { return Items::count(id); }; });
//
// A script can then say: give item 2 500 / expect open Gate / until item 2 >= 1000
#pragma once

#include <functional>

#include "engine/play/PlayLine.h"

class PlayCommand {
 public:
  using Run = std::function<void(PlayLine&)>;
  PlayCommand(const char* name, Run run);

  static const Run& read(PlayLine& line);  // takes the name from the line; throws if it is unknown
};

class PlayCondition {
 public:
  using Test = std::function<bool()>;
  using Read = std::function<Test(PlayLine&)>;
  PlayCondition(const char* name, Read read);

  static Test read(PlayLine& line);
};

// A number that scripts can compare: item 2 >= 1000
class PlayValue {
 public:
  using Value = std::function<double()>;
  PlayValue(const char* name, std::function<Value(PlayLine&)> read);
};
