/*
 * Collects vertices and triangles for a mesh, mostly as strips of rows. A strip is started first,
 * then its rows are added, and GetMesh hands over the result. The indices of the seam and of the
 * track's end stay in the builder after that, so that normals can be smoothed on the finished
 * mesh. ReuseMesh resets everything for the next one.
 */
#include "leveldata/mesh/MeshBuilder.h"

#include <stdexcept>

#include "engine/base/Console.h"
#include "engine/render/Mesh.h"

namespace {

// Of a row with four vertices, the road lies between the two inner ones.
constexpr unsigned kOuterGaps = 0b101;

}  // namespace

const MeshBuilder::Strip MeshBuilder::DefaultTrack{.width = 4, .hasSecondSet = true, .connectors = {0, 3}};
// Bit i of the gaps fills the space between vertices i and i + 1. 0b101 fills 0-1 and 2-3 and
// leaves 1-2 open for the road.
const MeshBuilder::Strip MeshBuilder::SidewallWall{.width = 4, .gaps = kOuterGaps};
const MeshBuilder::Strip MeshBuilder::SidewallHill{
    .width = 4, .gaps = kOuterGaps, .hasSecondSet = true, .connectors = {1, 2}, .mergesSidewall = true};
const MeshBuilder::Strip MeshBuilder::SharedQuads4{
    .width = 5, .hasSecondSet = true, .connectors = {0, 4}, .mergesSidewall = true};
const MeshBuilder::Strip MeshBuilder::SharedQuads1{.width = 2, .hasSecondSet = true};
const MeshBuilder::Strip MeshBuilder::Endless{.mergesSidewall = true};

// Keeps tangents, connectors and trackEndOffset, which the smoothing methods still need after
// GetMesh.
void MeshBuilder::clearGeometry() {
  vertices.clear();
  uvs.clear();
  uv2s.clear();
  colors.clear();
  triangles.clear();
}

void MeshBuilder::ReuseMesh(std::shared_ptr<Mesh> mesh) {
  m_mesh = std::move(mesh);
  clearGeometry();
  tangents.clear();
  sidewallConnectors.clear();
  mergeSidewall = false;
  trackEndOffset = 0;
  m_strip = nullptr;
}

std::shared_ptr<Mesh> MeshBuilder::GetMesh(bool ignoreUv2) {
  std::shared_ptr<Mesh> mesh = m_mesh ? std::exchange(m_mesh, nullptr) : std::make_shared<Mesh>();
  MeshArrays arrays{.positions = vertices, .uvs = uvs, .colours = colors, .triangles = triangles};
  // The second set is passed on only with one entry per vertex. Quads from AddQuadNCT add none, so
  // a mesh with such a quad goes without it.
  if (!ignoreUv2 && uv2s.size() == vertices.size()) arrays.uv2s = uv2s;  // some strips have no second set
  mesh->fill(arrays);
  clearGeometry();
  return mesh;
}

// Keeps the address of the strip, which must therefore live as long as rows are added. A width of
// 0 marks that no row exists yet, so the first row is not joined to the strip before it.
void MeshBuilder::startStrip(const Strip& strip) {
  m_strip = &strip;
  m_width = 0;
  mergeSidewall |= strip.mergesSidewall;
}

void MeshBuilder::addRow(std::span<const RoadVertex> row) {
  int first = int(vertices.size()), width = int(row.size());
  // A strip width of 0 accepts a first row of any length, which then binds the later rows.
  int expected = m_width ? m_width : m_strip->width;
  if (expected && width != expected)
    throw std::logic_error(fmt::format("a row of {} vertices in a strip of {}", width, expected));

  for (const RoadVertex& vertex : row) append(vertex);
  if (m_strip->hasSecondSet)
    for (const RoadVertex& vertex : row) uv2s.push_back(vertex.uv2);
  for (int connector : m_strip->connectors)
    if (connector >= 0) sidewallConnectors.push_back(first + connector);
  // Compares addresses, so a copy of DefaultTrack would not be counted. SmoothTrackEndpoints
  // counts from vertex 0, so the track must be the first strip in the mesh.
  if (m_strip == &DefaultTrack) trackEndOffset += width;

  if (m_width)
    for (int i = 0; i + 1 < width; ++i)
      if (m_strip->gaps == Strip::kAllGaps || m_strip->gaps >> i & 1) join(first - width + i, first + i);
  m_width = width;
}

void MeshBuilder::append(const RoadVertex& vertex) {
  vertices.push_back(vertex.position);
  colors.push_back(vertex.color);
  uvs.push_back(vertex.uv);
}

// Both triangles share the diagonal from before + 1 to row: join(0, 4) gives 1, 0, 4 and 4, 5, 1.
void MeshBuilder::join(int before, int row) {
  for (int corner : {before + 1, before, row, row, row + 1, before + 1}) triangles.push_back(corner);
}

void MeshBuilder::AddQuadNCT(const RoadVertex (&corners)[4], TriangleOrder order) {
  int first = int(vertices.size());
  for (const RoadVertex& corner : corners) append(corner);

  static constexpr int kClockwise[] = {0, 1, 2, 2, 3, 0}, kCounterclockwise[] = {2, 1, 0, 0, 3, 2};
  for (int corner : order == TriangleOrder::Clockwise ? kClockwise : kCounterclockwise)
    triangles.push_back(first + corner);

  // Each corner takes the direction of the edge to the next one; the fourth has no next corner
  // here and repeats the third.
  for (int i : {0, 1, 2, 2})
    tangents.push_back(Vec4(normalized(corners[i + 1].position - corners[i].position), 0));
}

void MeshBuilder::SmoothTrackEndpoints(Mesh& mesh, Vec3 startNormal, Vec3 endNormal) const {
  std::vector<Vec3> normals = mesh.normals();
  const int width = DefaultTrack.width;
  for (int i = 0; i < width && i < trackEndOffset; ++i) normals.at(i) = normalized(startNormal);
  // With 3 rows of 4 the offset is 12, so vertices 11 to 8 get the end normal. A single row keeps
  // the start normal.
  for (int i = 0; i < width && trackEndOffset > width; ++i)
    normals.at(trackEndOffset - 1 - i) = normalized(endNormal);
  mesh.setNormals(normals);
}

void MeshBuilder::MergeSidewallNormals(Mesh& mesh) const {
  std::vector<Vec3> normals = mesh.normals();
  mergeConnectors(normals);
  mesh.setNormals(normals);
}

void MeshBuilder::SmoothSidewallTangents() {
  mergeConnectors(tangents);
}

// `sidewallConnectors` has two halves. Each vertex of the first half gets the same value as that of the second.
template <class Vector>
void MeshBuilder::mergeConnectors(std::vector<Vector>& values) const {
  std::size_t count = sidewallConnectors.size();
  // An odd count cannot be paired, so the values stay as they are.
  if (count % 2) return Console::warning("Missing sidewall vertices to merge: {}", count);
  if (!mergeSidewall) return;
  for (std::size_t i = 0; i < count / 2; ++i) {
    // Of 6 connectors, 0 pairs with 3, 1 with 4 and 2 with 5, so both halves must follow the same
    // order.
    Vector &a = values.at(sidewallConnectors[i]), &b = values.at(sidewallConnectors[i + count / 2]);
    Vec3 both = normalized(Vec3(a) + Vec3(b));
    // Only x, y and z are written; the w of a tangent stays.
    a.x = b.x = both.x, a.y = b.y = both.y, a.z = b.z = both.z;
  }
}
