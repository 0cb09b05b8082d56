/*
 * Builds a cave with five vertices for each track point. They go from the right foot over the
 * ridge to the left foot, which makes the surface visible from inside.
 */
#include "leveldata/mesh/SidewallMeshGeneratorCave.h"

#include "leveldata/mesh/TrackMaterial.h"

const Record SidewallMeshGeneratorCave::description =
    Record::of<SidewallMeshGeneratorCave, SidewallMeshGenerator>("SidewallMeshGeneratorCave")
        .FIELDS(SidewallMeshGeneratorCave, roofWidthPercent, roofHeight, isTopCenter);

void SidewallMeshGeneratorCave::build(const ChunkMesh& mesh) {
  const TrackMaterial& material = mesh.trackMaterial;
  StripTexture strip = startStrip(
      mesh, MeshBuilder::SharedQuads4, material.part(material.CaveTextureRect), material.CaveTextureLen);
  // Outward offsets of 2 on the left and 6 on the right move the ridge 2 to the right, to the
  // middle between the walls.
  const Vec2 ridgeShift = isTopCenter ? Vec2(0) : (offset_right - offset_left) * 0.5f;

  for (const TrackPoint& point : mesh.trackPoints) {
    strip.nextRow();
    // Width 10 and `roofWidthPercent` 0.6 move each wall top inward by 2, which leaves 6 between
    // them before the offsets.
    float inward = point.width() * (1 - roofWidthPercent) * 0.5f;
    Vec3 topLeft = point.left + point.beyondLeft({-inward, point.height});
    Vec3 topRight = point.right + point.beyondRight({-inward, point.height});
    Vec3 toLeft = point.beyondLeft(offset_left), toRight = point.beyondRight(offset_right);
    Vec3 ridge =
        topLeft + (topRight - topLeft) * 0.5f + point.normal * roofHeight + point.beyondRight(ridgeShift);

    addVaultRow(mesh.builder, strip, material.CaveTextureWall, point.sidewallColor,
                {point.right + toRight, topRight + toRight, ridge, topLeft + toLeft, point.left + toLeft});
  }
}
