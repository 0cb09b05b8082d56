/*
 * Describes the stored field of the generators and registers each kind with a number and a name.
 */
#include "leveldata/mesh/TrackMeshGenerator.h"

#include "leveldata/mesh/TrackMeshGeneratorDefault.h"
#include "leveldata/mesh/TrackMeshGeneratorWater.h"

const Record TrackMeshGenerator::description =
    Record::of<TrackMeshGenerator>("TrackMeshGenerator")
        .field("probability", &TrackMeshGenerator::probability);

// The numbers equal the values of `TrackMeshGeneratorType`, from 0 for None to 3 for Water, so a
// new kind belongs at the same place in both.
const Family TrackMeshGenerator::family =
    Family::of<TrackMeshGenerator>()
        .member<TrackMeshGenerator>(0, "无")
        .member<TrackMeshGeneratorDefault>(1, "默认")
        .member<TrackMeshGeneratorEmpty>(2, "空")
        .member<TrackMeshGeneratorWater>(3, "水");
