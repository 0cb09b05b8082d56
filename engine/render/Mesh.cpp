/*
 * Keeps the arrays of a triangle mesh, checks them as they come in and works out what follows from
 * them: normals, bounds, a hull and whether the body is closed. fill() replaces all arrays and
 * raises both version numbers, while setPositions() and setNormals() raise m_version alone. hull()
 * and isClosed() compare these numbers with the ones they last worked for, and compute again only
 * after a change.
 */
#include "engine/render/Mesh.h"

#include "engine/render/Hull.h"
#include "engine/render/solids/MeshRecipe.h"

namespace {

constexpr float kNoSurface = 1e-12f;  // square units: rounded edges have very small triangles

template <class T>
void requireOneEach(std::span<const T> values, std::size_t positions, const char* what) {
  if (!values.empty() && values.size() != positions)
    throw std::invalid_argument(
        fmt::format("a mesh of {} corners with {} {}", positions, values.size(), what));
}

template <class T>
void copyInto(std::vector<T>& to, std::span<const T> from) {
  to.assign(from.begin(), from.end());
}

}  // namespace

std::shared_ptr<Mesh> Mesh::read(const AssetFile& file) {
  auto mesh = std::make_shared<Mesh>();
  MeshRecipe::read(file, *mesh);
  return mesh;
}

const Mesh& Mesh::square() {
  static const Mesh mesh = [] {
    // The first three corners run lower left, upper left, upper right, and their cross product is
    // (0, 0, -1), towards whoever looks along z.
    constexpr Vec3 kCorners[] = {{-0.5f, -0.5f, 0}, {-0.5f, 0.5f, 0}, {0.5f, 0.5f, 0}, {0.5f, -0.5f, 0}};
    constexpr Vec2 kUvs[] = {{0, 0}, {0, 1}, {1, 1}, {1, 0}};
    constexpr int kTriangles[] = {0, 1, 2, 0, 2, 3};
    Mesh made;
    made.fill({.positions = kCorners, .uvs = kUvs, .triangles = kTriangles});
    return made;
  }();
  return mesh;
}

void Mesh::fill(const MeshArrays& arrays) {
  std::size_t count = arrays.positions.size();
  // All checks come before the first copy, so a throw leaves the old arrays whole. Later code uses
  // the indices without testing them: with 4 corners, 0 to 3 pass.
  requireOneEach(arrays.uvs, count, "texture coordinates");
  requireOneEach(arrays.uv2s, count, "second texture coordinates");
  requireOneEach(arrays.colours, count, "colours");
  requireOneEach(arrays.tangents, count, "tangents");
  if (arrays.triangles.size() % 3) throw std::invalid_argument("a mesh with a part of a triangle");
  for (int corner : arrays.triangles)
    if (corner < 0 || std::size_t(corner) >= count)
      throw std::out_of_range(fmt::format("a triangle with corner {} of {}", corner, count));

  copyInto(m_positions, arrays.positions);
  copyInto(m_uvs, arrays.uvs);
  copyInto(m_uv2s, arrays.uv2s);
  copyInto(m_colours, arrays.colours);
  copyInto(m_tangents, arrays.tangents);
  copyInto(m_triangles, arrays.triangles);
  ++m_shapeVersion;
  // Both calls read the new arrays, so they follow the copies. Each raises m_version, after which
  // coarse() gives nothing.
  recomputeNormals();
  recomputeBounds();
}

// The number of corners has to stay, since the triangles and the other arrays count on it.
void Mesh::setPositions(std::span<const Vec3> positions) {
  if (positions.size() != m_positions.size())
    throw std::invalid_argument(
        fmt::format("{} positions for {} corners", positions.size(), m_positions.size()));
  std::copy(positions.begin(), positions.end(), m_positions.begin());
  ++m_version;
}

void Mesh::setNormals(std::span<const Vec3> normals) {
  if (normals.size() != m_positions.size())
    throw std::invalid_argument(fmt::format("{} normals for {} corners", normals.size(), m_positions.size()));
  std::copy(normals.begin(), normals.end(), m_normals.begin());
  ++m_version;
}

// Each triangle adds its cross product, which is longer for larger ones. So they count for more.
void Mesh::recomputeNormals() {
  m_normals.assign(m_positions.size(), Vec3(0));
  for (std::size_t i = 0; i < m_triangles.size(); i += 3) {
    int a = m_triangles[i], b = m_triangles[i + 1], c = m_triangles[i + 2];
    Vec3 normal = glm::cross(m_positions[b] - m_positions[a], m_positions[c] - m_positions[a]);
    for (int corner : {a, b, c}) m_normals[corner] += normal;
  }
  // A corner without triangles, or one whose triangles cancel out, has a sum near 0 and so no
  // direction to scale.
  for (Vec3& normal : m_normals)
    if (float size = length(normal); size > kNoSurface)
      normal /= size;
    else
      normal = Vec3(0);
  ++m_version;
}

void Mesh::setCoarse(Coarse coarse) {
  m_coarse = std::move(coarse);
  // coarse() gives these meshes only while m_version is still this one, so set them after the last
  // change.
  m_coarseVersion = m_version;
}

const Mesh& Mesh::hull() const {
  // The exchange notes the current version and gives back the old one. m_hullVersion starts at 0
  // and m_version at 1, so the first call builds a hull.
  if (std::exchange(m_hullVersion, m_version) != m_version) m_hull = Hull(*this).make();
  return *m_hull;
}

// Worked out along any axis, a closed body has the same volume, and what does not lie on that axis cancels out.
static bool hasVolume(const Mesh& mesh) {
  constexpr float kExact = 1e-3f;
  const std::vector<Vec3>& places = mesh.positions();
  const std::vector<int>& corners = mesh.triangles();
  glm::mat3 volumes(0);
  Vec3 sum(0), centre = mesh.bounds().centre();
  for (std::size_t i = 0; i < corners.size(); i += 3) {
    Vec3 a = places[corners[i]] - centre, b = places[corners[i + 1]] - centre,
         c = places[corners[i + 2]] - centre;
    Vec3 front = glm::cross(b - a, c - a);
    // The middle of the triangle times its front, which is twice as long as the area, adds up to
    // twice the volume on the diagonal. A cube of side 1 gives 2 in all three places there and 0
    // elsewhere.
    volumes += glm::outerProduct((a + b + c) / 3.0f, front);
    sum += front;
  }
  // The fronts of a closed body add up to 0, so what is left of them counts as error. An empty or
  // inside-out mesh fails too, as its volume is not above 0.
  float volume = volumes[0][0], error = length(sum) * length(mesh.bounds().size());
  for (int axis = 0; axis < 3; ++axis) error += length(volumes[axis] - glm::mat3(volume)[axis]);
  return error < volume * kExact;
}

// It stays closed while its corners move.
bool Mesh::isClosed() const {
  if (std::exchange(m_closedVersion, m_shapeVersion) != m_shapeVersion) m_isClosed = hasVolume(*this);
  return m_isClosed;
}

void Mesh::recomputeBounds() {
  // Starts without size at the first corner, and the others widen it.
  m_bounds = m_positions.empty() ? Box{} : Box{m_positions[0], m_positions[0]};
  for (Vec3 position : m_positions) m_bounds.include(position);
  ++m_version;
}
