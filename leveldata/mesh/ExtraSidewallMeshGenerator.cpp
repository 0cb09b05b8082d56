/*
 * Describes the optional scenery beside a road to the record system and builds the cave variant.
 * The cave is one strip along the chunk, with rows of five vertices that run from one foot over
 * the roof to the other foot.
 */
#include "leveldata/mesh/ExtraSidewallMeshGenerator.h"

#include <algorithm>

#include "leveldata/mesh/TrackMaterial.h"

const Record ExtraSidewallMeshGenerator::description =
    Record::of<ExtraSidewallMeshGenerator>("ExtraSidewallMeshGenerator");

const Record ExtraSidewallMeshGeneratorBigCave::description =
    Record::of<ExtraSidewallMeshGeneratorBigCave, ExtraSidewallMeshGenerator>(
        "ExtraSidewallMeshGeneratorBigCave")
        .FIELDS(ExtraSidewallMeshGeneratorBigCave, width, heightAboveFloor, heightAboveFloorMiddle,
                heightBelowFloor);

// RecordWriter stores the id of a held member as the type of its node, so these numbers are part
// of the level data.
const Family ExtraSidewallMeshGenerator::family =
    Family::of<ExtraSidewallMeshGenerator>()
        .member<ExtraSidewallMeshGenerator>(0, "无")
        .member<ExtraSidewallMeshGeneratorBigCave>(1, "大洞穴");

void ExtraSidewallMeshGeneratorBigCave::build(const ChunkMesh& mesh) {
  const TrackMaterial& material = mesh.trackMaterial;
  StripTexture strip = startStrip(
      mesh, MeshBuilder::SharedQuads4, material.part(material.BigCaveTextureRect), material.BigCaveTextureLen,
      MESH_GENERATION_STEP);

  const std::size_t last = mesh.trackPoints.size() - 1;
  // The last point always gets a row, so the strip reaches the end of the chunk: 11 points give
  // rows at 0, 4, 8 and 10.
  for (std::size_t i = 0;; i = std::min(i + MESH_GENERATION_STEP, last)) {
    const TrackPoint& point = mesh.trackPoints[i];
    strip.nextRow();
    // Dropping y before normalizing keeps the full width level: (0.6, 0.8, 0) becomes (200, 0, 0).
    Vec3 across = normalized(Vec3(point.tangent.x, 0, point.tangent.z)) * width;
    Vec3 top = point.position() + kUp * heightAboveFloorMiddle;
    Vec3 toFoot = kUp * -(heightAboveFloor + heightBelowFloor);

    addVaultRow(mesh.builder, strip, material.BigCaveTextureWall, point.sidewallColor,
                {top + across + toFoot, top + across, top + kUp * heightAboveFloor, top - across,
                 top - across + toFoot});
    if (i == last) break;
  }
}
