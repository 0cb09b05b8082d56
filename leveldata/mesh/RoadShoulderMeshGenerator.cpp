/*
 * Turns the shoulder lists of a material into bands, and one band at a time into a mesh.
 * `RoadShoulders::of` places the bands side by side, and `build` uses the one stored by
 * `SetRoadShoulderAttribute`, which must therefore come before `GenerateMesh`. A band holds an
 * index and no look of its own, so the mesh needs the material that the band came from.
 */
#include "leveldata/mesh/RoadShoulderMeshGenerator.h"

#include "leveldata/mesh/TrackMaterial.h"

const Record RoadShoulderMeshGenerator::description =
    Record::of<RoadShoulderMeshGenerator>("RoadShoulderMeshGenerator");

const Family RoadShoulderMeshGenerator::family =
    Family::of<RoadShoulderMeshGenerator>()
        .member<RoadShoulderMeshGenerator>(0, "无")
        .member<RoadShoulderMeshGeneratorDefult>(1, "默认");

RoadShoulders RoadShoulders::of(const TrackMaterial& material) {
  RoadShoulders shoulders;
  auto walk = [&](bool isLeft, const std::vector<RoadShoulderTextureAttribute>& side, Vec2& end) {
    for (int i = 0; i < std::ssize(side); ++i) {
      // A band starts where the one before it ended: extents (2, 0) and (1, 1) give offsets (0, 0)
      // and (2, 0), and the end (3, 1).
      shoulders.bands.push_back({isLeft, end, i});
      end += side[i].extent();
    }
  };
  walk(true, material.leftRoadShoulder, shoulders.leftEnd);
  walk(false, material.rightRoadShoulder, shoulders.rightEnd);
  return shoulders;
}

void RoadShoulderMeshGeneratorDefult::build(const ChunkMesh& mesh) {
  const TrackMaterial& material = mesh.trackMaterial;
  const auto& side = m_band.isLeftShoulder ? material.leftRoadShoulder : material.rightRoadShoulder;
  const RoadShoulderTextureAttribute& look = side.at(m_band.textureIndex);

  AtlasPart part = material.part(look.textureRect);
  if (look.isFlipX) std::swap(part.uStart, part.uEnd);
  if (look.isFlipY) std::swap(part.vStart, part.vEnd);
  // The bands share one static `texture`; without this, a band would start where the last one
  // stopped.
  texture.restart();
  StripTexture strip = startStrip(mesh, MeshBuilder::SharedQuads1, part, look.textureLen);

  const Vec2 inner = m_band.offset, outer = inner + look.extent();
  for (const TrackPoint& point : mesh.trackPoints) {
    strip.nextRow();
    // The outer edge is left on a left band and right on a right one, so the row goes from left to
    // right in both cases.
    Vec3 left =
        m_band.isLeftShoulder ? point.left + point.beyondLeft(outer) : point.right + point.beyondRight(inner);
    Vec3 right =
        m_band.isLeftShoulder ? point.left + point.beyondLeft(inner) : point.right + point.beyondRight(outer);
    mesh.builder.addRow({strip.vertex(left, point.trackColor, part.uStart),
                         strip.vertex(right, point.trackColor, part.uEnd)});
  }
}
