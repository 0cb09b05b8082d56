// Reads a road that is written as text. A piece of scenery whose name is that of a set stands for the whole set:
//
//   <BuildInfoData buildName="Scenery/Winter"/>
//
// Its pieces stand along the road from its z to that of the next set, or to the end of the road.
#pragma once

#include "leveldata/format/IDataSerializable.h"

class SegmentSequence;
struct BuildInfoData;

namespace RoadText {

// Errors begin with the file and the line, as "name:12". `name` is the file from which the text comes; its last part
// also decides all chance, so that each road looks different and every build makes the same one.
IDataSerializable read(const std::string& text, const std::string& name);

// The pieces of the sets in one scheme, each with the place of its set in the list of that scheme. The name of the file
// decides chance, as in `read`.
struct SpreadSet {
  std::size_t place;
  std::vector<BuildInfoData> pieces;
};
std::vector<SpreadSet> spreadSets(const SegmentSequence& road, std::size_t scheme, const std::string& name);
bool isSet(const BuildInfoData& piece);

}  // namespace RoadText
