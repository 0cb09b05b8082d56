// The managers of a run, with roads that a test writes. Each road is straight and has one scheme of each kind.
#pragma once

#include "game/run/roads/GroundManager.h"
#include "leveldata/track/SegmentSequence.h"
#include "tests/game/run/schemes/RoadTest.h"

class MapRandom;

class RunTest : public RoadTest {
 protected:
  RunTest();

  SegmentSequence straight(float length) const;
  void write(int map, const SegmentSequence& road) const;  // Road_1_<map>
  void sequence(const std::vector<int>& maps);             // of level 4

  GroundManager& chain = *GroundManager::instance;
  Ref<MapRandom> roads;
};
