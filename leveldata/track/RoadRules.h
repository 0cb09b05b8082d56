// Checks what a road needs so that a run can be played on it.
#pragma once

#include <string>
#include <vector>

class Segment;

// Each problem names its record. The materials of the road have to be in the scene.
std::vector<std::string> faultsOf(Segment& road);
