// Checks what a road needs so that a run can be played on it.
#pragma once

#include <string>
#include <vector>

#include "leveldata/records/SpawnType.h"

class Segment;

// Knows what can stand on a road. Both answer what to say about something that does not exist, and nothing otherwise.
class RoadStock {
 public:
  virtual std::string missing(SpawnType type, int number) = 0;
  virtual std::string missingBuild(const std::string& name) = 0;

 protected:
  ~RoadStock() = default;
};

struct RoadFault {
  std::string text;
  std::string part;  // for `RecordText::place`

  bool operator==(const RoadFault&) const = default;
};

// Each is named once. The materials of the road have to be in the scene. Without a stock, the numbers of enemies and other
// things are not checked.
std::vector<RoadFault> faultsOf(Segment& road, RoadStock* stock = nullptr);
