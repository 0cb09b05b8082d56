#include "leveldata/mesh/MeshBuilder.h"

#include <stdexcept>

namespace {

constexpr unsigned kAllGaps = ~0u;
constexpr unsigned kOuterGaps = 0b101;  // of four: the road lies between the two inner ones

}  // namespace

const MeshBuilder::Strip MeshBuilder::DefaultTrack{4, kAllGaps, true, {0, 3}, false};
const MeshBuilder::Strip MeshBuilder::SidewallWall{4, kOuterGaps, false, {-1, -1}, false};
const MeshBuilder::Strip MeshBuilder::SidewallHill{4, kOuterGaps, true, {1, 2}, true};
const MeshBuilder::Strip MeshBuilder::SharedQuads4{5, kAllGaps, true, {0, 4}, true};
const MeshBuilder::Strip MeshBuilder::SharedQuads1{2, kAllGaps, true, {-1, -1}, false};
const MeshBuilder::Strip MeshBuilder::Endless{0, kAllGaps, false, {-1, -1}, true};

void MeshBuilder::CreateNewMesh() {
  vertices.clear();
  uvs.clear();
  uv2s.clear();
  colors.clear();
  triangles.clear();
  tangents.clear();
  sidewallConnectors.clear();
  mergeSidewall = false;
  trackEndOffset = 0;
  m_strip = nullptr;
}

void MeshBuilder::startStrip(const Strip& strip) {
  m_strip = &strip;
  m_width = 0;
  mergeSidewall |= strip.mergesSidewall;
}

void MeshBuilder::addRow(std::span<const RoadVertex> row) {
  int first = int(vertices.size()), width = int(row.size());
  int expected = m_width ? m_width : m_strip->width;
  if (expected && width != expected)
    throw std::logic_error(fmt::format("a row of {} vertices in a strip of {}", width, expected));

  for (const RoadVertex& vertex : row) append(vertex);
  if (m_strip->hasSecondSet)
    for (const RoadVertex& vertex : row) uv2s.push_back(vertex.uv2);
  for (int connector : m_strip->connectors)
    if (connector >= 0) sidewallConnectors.push_back(first + connector);
  if (m_strip == &DefaultTrack) trackEndOffset += width;

  if (m_width)
    for (int i = 0; i + 1 < width; ++i)
      if (m_strip->gaps == kAllGaps || m_strip->gaps >> i & 1) join(first - width + i, first + i);
  m_width = width;
}

void MeshBuilder::append(const RoadVertex& vertex) {
  vertices.push_back(vertex.position);
  colors.push_back(vertex.color);
  uvs.push_back(vertex.uv);
}

void MeshBuilder::join(int before, int row) {
  for (int corner : {before + 1, before, row, row, row + 1, before + 1}) triangles.push_back(corner);
}

void MeshBuilder::AddQuadNCT(const RoadVertex (&corners)[4], TriangleOrder order) {
  int first = int(vertices.size());
  for (const RoadVertex& corner : corners) append(corner);

  static constexpr int kClockwise[] = {0, 1, 2, 2, 3, 0}, kCounterclockwise[] = {2, 1, 0, 0, 3, 2};
  for (int corner : order == TriangleOrder::Clockwise ? kClockwise : kCounterclockwise)
    triangles.push_back(first + corner);

  for (int i : {0, 1, 2, 2})
    tangents.push_back(Vec4(normalized(corners[i + 1].position - corners[i].position), 0));
}
