/*
 * Builds a slope beside each edge of the road, with rows that go from the outer left edge to the
 * outer right one. `OnStartGeneratorType` sets the length at the start of the chunk, and `build`
 * changes it evenly to `sidewallLength`. `sidewallLengthFrom` carries the length across the
 * border, so two hills that meet are equally long there.
 */
#include "leveldata/mesh/SidewallMeshGeneratorHill.h"

#include <cmath>

#include "leveldata/mesh/TrackMaterial.h"

const Record SidewallMeshGeneratorHill::description =
    Record::of<SidewallMeshGeneratorHill, SidewallMeshGenerator>("SidewallMeshGeneratorHill")
        .field("sideWallLength", &SidewallMeshGeneratorHill::sidewallLength)
        .field("sideWallAngle", &SidewallMeshGeneratorHill::sidewallAngle);

void SidewallMeshGeneratorHill::OnStartGeneratorType(const MeshGenerator* last, const ChunkMesh&) {
  // The cast gives null when `last` is none or another kind; then both lengths are equal and the
  // slope does not grow.
  const auto* lastHill = dynamic_cast<const SidewallMeshGeneratorHill*>(last);
  sidewallLengthFrom = lastHill ? lastHill->sidewallLength : sidewallLength;
}

void SidewallMeshGeneratorHill::build(const ChunkMesh& mesh) {
  const TrackMaterial& material = mesh.trackMaterial;
  StripTexture strip = startStrip(
      mesh, MeshBuilder::SidewallHill, material.part(material.HillTextureRect), material.HillTextureLen);
  const AtlasPart& part = strip.part();
  const float radians = sidewallAngle * kPi / 180;
  // At 30 degrees, a slope of length 200 reaches about 173 outward and 100 up.
  const Vec2 outward{std::cos(radians), std::sin(radians)};
  // From 100 to 200 over 5 track points this is 25, so the rows get 100, 125, 150, 175 and 200.
  const float growth = (sidewallLength - sidewallLengthFrom) / float(mesh.trackPoints.size() - 1);

  for (std::size_t i = 0; i < mesh.trackPoints.size(); ++i) {
    const TrackPoint& point = mesh.trackPoints[i];
    strip.nextRow();
    Vec2 bank = outward * (sidewallLengthFrom + float(i) * growth);
    Rgba8 color = point.sidewallColor;

    RoadVertex row[] = {
        strip.vertex(point.left + point.beyondLeft(offset_left + bank), color, part.uEnd),
        strip.vertex(point.left + point.beyondLeft(offset_left), color, part.uStart),
        strip.vertex(point.right + point.beyondRight(offset_right), color, part.uStart),
        strip.vertex(point.right + point.beyondRight(offset_right + bank), color, part.uEnd),
    };
    // In the second set, the right slope continues the texture of the left one.
    row[0].uv2.x = row[2].uv2.x = part.uEnd * 0.5f;
    mesh.builder.addRow(row);
  }
  sidewallLengthFrom = sidewallLength;  // the next chunk may have the same generator
}
