/*
 * Lists the kinds of road sides with their numbers and labels.
 */
#include "leveldata/mesh/SidewallMeshGenerator.h"

#include "leveldata/mesh/SidewallMeshGeneratorCave.h"
#include "leveldata/mesh/SidewallMeshGeneratorHill.h"
#include "leveldata/mesh/SidewallMeshGeneratorWall.h"

const Record SidewallMeshGenerator::description = Record::of<SidewallMeshGenerator>("SidewallMeshGenerator");

// The numbers equal the values of `SidewallMeshGeneratorType`. Kinds 0 and 3 inherit the empty
// `build`, so they add no vertices.
const Family SidewallMeshGenerator::family =
    Family::of<SidewallMeshGenerator>()
        .member<SidewallMeshGenerator>(0, "无")
        .member<SidewallMeshGeneratorWall>(1, "墙壁")
        .member<SidewallMeshGeneratorCave>(2, "洞穴")
        .member<SidewallMeshGeneratorEmpty>(3, "空")
        .member<SidewallMeshGeneratorHill>(4, "山坡");
