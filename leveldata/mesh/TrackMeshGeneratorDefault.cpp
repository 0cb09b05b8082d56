/*
 * Builds the surface of a road in rows across it, one for each track point. The simple strip is
 * made for each road that gets here. A river first gets a fine grid in the chunk's own mesh, and
 * its strip then goes to the collider builder if one is set. The rows of the grid are counted,
 * filled and evened out in turn, because they must all have the same length. Both surfaces take
 * their colours from `colorOf`, so its warnings show in each.
 */
#include "leveldata/mesh/TrackMeshGeneratorDefault.h"

#include <algorithm>
#include <cmath>

#include "leveldata/mesh/TrackMaterial.h"

namespace {

using TrackPoints = std::span<const TrackPoint>;

constexpr Rgba8 kWarningColor{255, 0, 0, 255};
constexpr float kClosestRows = 0.5f;
constexpr float kSharpestTurn = 75;  // degrees between a step and the whole chunk

constexpr float kMostSteps = 10'000;  // more come from damaged data only

// Leaves out the height, so a slope counts neither as distance nor as a turn.
Vec3 wayOnGround(const TrackPoint& from, const TrackPoint& to) {
  Vec3 way = to.position() - from.position();
  return {way.x, 0, way.z};
}

// A warning colour shows level designers where track points are too close together or go back.
Rgba8 colorOf(TrackPoints points, std::size_t row) {
  // The first row has no step before it that could be judged.
  if (row == 0) return points[0].trackColor;
  Vec3 step = wayOnGround(points[row - 1], points[row]);
  // The length is tested first, so the angle of a step without length is never asked for. In a
  // chunk that runs along z, a step along x makes 90 degrees, more than 75, and its row turns red.
  bool isBad = length(step) < kClosestRows ||
               angleBetween(step, wayOnGround(points.front(), points.back())) > kSharpestTurn;
  return isBad ? kWarningColor : points[row].trackColor;
}

// A row of a river goes from the right edge to the left one and has three sections.
using Counts = std::array<int, 3>;
using Corners = std::array<Vec3, 4>;

Corners cornersOf(const TrackPoint& point) {
  return {point.right, point.rightSegment, point.leftSegment, point.left};
}

// Counts the vertices that each section adds to the row. With a spacing of 2, sections 5, 0 and 3
// wide take 3, 0 and 2 steps, and the counts are 4, 0 and 2.
Counts countsOf(const TrackPoint& point, float spacing) {
  Corners corners = cornersOf(point);
  Counts counts;
  for (int i = 0; i < 3; ++i) {
    float way = distance(corners[i], corners[i + 1]), steps = std::ceil(way / spacing);
    // Written as a negation so that NaN is refused too, such as 0 / 0 from an empty section with a
    // spacing of 0. It must come before the conversion, which is undefined for a float that
    // doesn't fit in an int.
    if (!(steps >= 0 && steps <= kMostSteps))
      throw std::runtime_error(
          fmt::format("part of a river is {} wide, and there should be a corner every {}", way, spacing));
    counts[i] = int(steps);
  }
  ++counts[0];  // the vertex on the edge itself
  return counts;
}

// Walks from corner to corner in steps of `spacing`. `counts` must come from `countsOf` for the
// same point and spacing, as the last step of a section is put exactly on its corner: a section 5
// wide is walked as 2, 2 and 1.
void fillRow(std::vector<RoadVertex>& row, const TrackPoint& point, const Counts& counts, float spacing,
             Rgba8 color, float v) {
  Corners corners = cornersOf(point);
  float width = 0, walked = 0;
  for (int i = 0; i < 3; ++i) width += distance(corners[i], corners[i + 1]);

  row.assign({{corners[0], color, {0, v}}});
  for (int i = 0; i < 3; ++i) {
    Vec3 step = normalized(corners[i + 1] - corners[i]) * spacing;
    // The count of the first section includes the edge vertex, which is already in the row.
    int steps = i == 0 ? counts[i] - 1 : counts[i];
    for (int k = 1; k <= steps; ++k) {
      Vec3 position = k == steps ? corners[i + 1] : row.back().position + step;
      walked += distance(row.back().position, position);
      // The texture follows the distance walked, and the clamp catches rounding beyond 1. A row
      // without width has no steps, so it never divides by 0 here.
      row.push_back({position, color, {clamp01(walked / width), v}});
    }
  }
}

// Makes all rows equally long: repeats the first vertex of each section that is shorter than in other rows.
void evenOut(std::vector<RoadVertex>& row, const Counts& counts, const Counts& most, Rgba8 fillColor) {
  // `start` is where the section begins once those before it are filled up. With counts 4, 0, 2
  // and most 4, 1, 3, one vertex goes in at 4 and one at 5, which makes 8.
  std::size_t start = 0;
  for (int i = 0; i < 3; ++i) {
    // When the sections from here on are empty, `start` is just past the end, and the last vertex
    // is repeated instead.
    RoadVertex filler = row[std::min(start, row.size() - 1)];
    filler.color = fillColor;
    // No count may exceed its `most`: a negative difference would turn into a huge number of
    // copies.
    row.insert(row.begin() + start, most[i] - counts[i], filler);
    start += most[i];
  }
}

}  // namespace

void TrackMeshGeneratorDefault::build(const ChunkMesh& mesh) {
  bool isRiver = mesh.trackMaterial.type == TrackMaterialType::River;
  if (isRiver) buildRiver(mesh);
  MeshBuilder& builder = isRiver && m_colliderMeshBuilder ? *m_colliderMeshBuilder : mesh.builder;
  buildStrip({builder, mesh.trackPoints, mesh.trackMaterial});
}

void TrackMeshGeneratorDefault::buildStrip(const ChunkMesh& mesh) const {
  const TrackMaterial& material = mesh.trackMaterial;
  StripTexture strip = startStrip(
      mesh, MeshBuilder::DefaultTrack, material.part(material.FloorTextureRect), material.FloorTextureLen);
  const AtlasPart& part = strip.part();

  // The first row is measured against itself, as it has none before it.
  const TrackPoint* previous = &mesh.trackPoints[0];
  for (std::size_t i = 0; i < mesh.trackPoints.size(); ++i) {
    const TrackPoint& point = mesh.trackPoints[i];
    strip.nextRow();

    // These distances reach to the row before. The textures of the roads were made for that.
    float left = distance(point.left, previous->leftSegment);
    float middle = distance(previous->leftSegment, previous->rightSegment);
    float right = distance(point.right, previous->rightSegment);
    // Distances of 2, 4 and 2 make a width of 8, which puts the segment points at 0.25 and 0.75 of
    // the texture's width.
    float width = left + middle + right;

    Rgba8 color = colorOf(mesh.trackPoints, i);
    mesh.builder.addRow(
        {strip.vertex(point.left, color, part.uStart),
         strip.vertex(point.leftSegment, color, part.u(left / width)),
         strip.vertex(point.rightSegment, color, part.u(1 - right / width)),
         strip.vertex(point.right, color, part.uEnd)});
    previous = &point;
  }
}

void TrackMeshGeneratorDefault::buildRiver(const ChunkMesh& mesh) const {
  const TrackMaterial& material = mesh.trackMaterial;
  const float spacing = material.RIVER_MESH_WIDTH;
  const float rowsPerPass = material.rowsPerPass(material.FloorTextureLen);
  const Rgba8 lastColor = colorOf(mesh.trackPoints, mesh.trackPoints.size() - 1);

  // The greatest count of each section must be known before the first row is added, so the points
  // are gone through twice.
  Counts most{};
  for (const TrackPoint& point : mesh.trackPoints) {
    Counts counts = countsOf(point, spacing);
    for (int i = 0; i < 3; ++i) most[i] = std::max(most[i], counts[i]);
  }

  std::vector<RoadVertex> row;
  row.reserve(most[0] + most[1] + most[2]);
  mesh.builder.startStrip(MeshBuilder::Endless);
  for (std::size_t i = 0; i < mesh.trackPoints.size(); ++i) {
    const TrackPoint& point = mesh.trackPoints[i];
    // The first row takes the offset as it stands; each later row moves it on first.
    if (i) texture.advanceStraight(rowsPerPass);
    Counts counts = countsOf(point, spacing);
    fillRow(row, point, counts, spacing, colorOf(mesh.trackPoints, i), texture.straightOffset);
    evenOut(row, counts, most, lastColor);
    // `fillRow` goes from right to left, while `buildStrip` adds its rows from left to right.
    // Turning the row round gives both surfaces the same order.
    std::ranges::reverse(row);
    mesh.builder.addRow(row);
  }
}
