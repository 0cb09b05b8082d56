/*
 * Builds open water from rows of two vertices, one on each edge. After the first row, either the
 * last track point closes a single rectangle or each further point adds a row. With a material of
 * another class it reports an error and adds nothing.
 */
#include "leveldata/mesh/TrackMeshGeneratorWater.h"

#include <algorithm>

#include "engine/base/Console.h"
#include "leveldata/mesh/TrackMaterialWater.h"

namespace {

constexpr float kWideWater = 1000;  // wider water is a single rectangle when it has one colour

}  // namespace

void TrackMeshGeneratorWater::build(const ChunkMesh& mesh) {
  // The class decides here and not the `type` field, because only `TrackMaterialWater` has the
  // texture sizes used below.
  const auto* material = dynamic_cast<const TrackMaterialWater*>(&mesh.trackMaterial);
  if (!material) return Console::error("错误: 道路类型应设为Water类型!");

  const TrackPoint& first = mesh.trackPoints.front();
  // Counts how often the texture repeats across: water 640 wide with a texture 64 wide gives 10.
  // The first point's value serves for all rows.
  const float across = first.width() / material->WaterTextureWidth;
  StripTexture strip =
      startStrip(mesh, MeshBuilder::SharedQuads1, {0, across, 0, 1}, material->WaterTextureLen);
  auto addRow = [&](const TrackPoint& point, Rgba8 color) {
    mesh.builder.addRow({strip.vertex(point.left, color, 0), strip.vertex(point.right, color, across)});
  };

  strip.nextRow();
  addRow(first, first.trackColor);

  std::span<const TrackPoint> others = mesh.trackPoints.subspan(1);
  // Alpha isn't compared, so points that differ in it alone still count as one colour.
  bool isOneFace = std::ranges::all_of(others, [&](const TrackPoint& point) {
    Rgba8 a = point.trackColor, b = first.trackColor;
    return point.width() >= kWideWater && a.r == b.r && a.g == b.g && a.b == b.b;
  });
  if (isOneFace) return addRow(others.back(), first.trackColor);
  for (const TrackPoint& point : others) {
    strip.nextRow();
    addRow(point, point.trackColor);
  }
}
