// What a road has to be like so that a run can be played on it.
#pragma once

#include <string>
#include <vector>

class SegmentSequence;

// Each with the record that has it. The looks of roads have to be in the scene.
std::vector<std::string> faultsOf(SegmentSequence& road);
