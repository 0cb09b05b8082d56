/*
 * Registers the kinds of segment by number and restarts a segment from a seed.
 */
#include "leveldata/track/Segment.h"

#include "leveldata/track/SegmentSequence.h"

const Record Segment::description = Record::of<Segment>("Segment");

const Family Segment::family =
    Family::of<Segment>().member<Segment>(0, "无").member<SegmentSequence>(1, "序列");

void Segment::Init(int randomSeed) {
  // Seeds first, because `OnInit` may draw numbers.
  rnd.Init(randomSeed);
  OnInit();
}
