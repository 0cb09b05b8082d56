/*
 * Builds a closed copy of a mesh in which each place has one corner and one normal. merge has to
 * run first, because lengthenNormals and triangles look up places through m_placeOf.
 */
#include "engine/render/Hull.h"

namespace {

constexpr float kSamePlace = 1e-4f;  // corners that are nearer to each other are merged
constexpr float kLongestNormal = 2;  // the line is thinner at the tip of a needle

using Cell = std::array<long, 3>;

// Whole numbers can be keys of a map, where nearly equal floats would count as different.
Cell cellOf(Vec3 position) {
  Vec3 cell = glm::round(position / kSamePlace);
  return {static_cast<long>(cell.x), static_cast<long>(cell.y), static_cast<long>(cell.z)};
}

}  // namespace

Hull::Hull(const Mesh& body) : m_body(body) {
  merge();
  lengthenNormals();
}

// Each side counts once at a place, however many corners it has there.
void Hull::merge() {
  std::map<Cell, int> known;
  std::set<std::pair<int, Cell>> sides;
  for (std::size_t i = 0; i < m_body.positions().size(); ++i) {
    Vec3 position = m_body.positions()[i], normal = m_body.normals()[i];
    auto [place, isNew] = known.try_emplace(cellOf(position), static_cast<int>(m_places.size()));
    if (isNew) {
      m_places.push_back(position);
      m_normals.emplace_back(0);
    }
    m_placeOf.push_back(place->second);
    if (sides.emplace(place->second, cellOf(normal)).second) m_normals[place->second] += normal;
  }
}

void Hull::lengthenNormals() {
  std::vector<float> lengths(m_places.size(), 1);
  for (Vec3& normal : m_normals) normal = normalized(normal);
  for (std::size_t i = 0; i < m_placeOf.size(); ++i) {
    int place = m_placeOf[i];
    // At the corner of a cube the mean normal has 0.577 along each side, so its length becomes
    // 1.73 and each side moves out by 1. The lower limit of 1/2 keeps the length at 2 or less.
    float along = glm::dot(m_normals[place], m_body.normals()[i]);
    lengths[place] = std::max(lengths[place], 1 / std::max(along, 1 / kLongestNormal));
  }
  for (std::size_t place = 0; place < lengths.size(); ++place) m_normals[place] *= lengths[place];
}

std::vector<int> Hull::triangles() const {
  std::vector<int> triangles;
  const std::vector<int>& corners = m_body.triangles();
  for (std::size_t i = 0; i < corners.size(); i += 3) {
    int a = m_placeOf[corners[i]], b = m_placeOf[corners[i + 1]], c = m_placeOf[corners[i + 2]];
    // A triangle with two corners at one place has no area left.
    if (a != b && b != c && c != a) triangles.insert(triangles.end(), {a, b, c});
  }
  return triangles;
}

Asset<Mesh> Hull::make() const {
  auto hull = std::make_shared<Mesh>();
  hull->fill({.positions = m_places, .triangles = triangles()});
  hull->setNormals(m_normals);
  return hull;
}
