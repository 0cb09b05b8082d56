#pragma once

#include "engine/render/Mesh.h"

// Positive when all triangles face outward and no side is missing.
inline float volumeOf(const Mesh& mesh) {
  float volume = 0;
  for (std::size_t i = 0; i < mesh.triangles().size(); i += 3) {
    auto corner = [&](std::size_t j) { return mesh.positions()[mesh.triangles()[i + j]]; };
    volume += glm::dot(corner(0), glm::cross(corner(1), corner(2))) / 6;
  }
  return volume;
}

// Edges of triangles that are not an edge of another one, too, which runs the other way.
inline int openEdgesOf(const Mesh& mesh) {
  using Place = std::array<float, 3>;
  std::map<std::pair<Place, Place>, int> edges;
  auto placeOf = [&](std::size_t i) {
    Vec3 place = mesh.positions()[mesh.triangles()[i]];
    return Place{place.x, place.y, place.z};
  };
  for (std::size_t i = 0; i < mesh.triangles().size(); i += 3)
    for (std::size_t side = 0; side < 3; ++side) {
      Place from = placeOf(i + side), to = placeOf(i + (side + 1) % 3);
      ++edges[{from, to}], --edges[{to, from}];
    }
  return int(std::ranges::count_if(edges, [](const auto& edge) { return edge.second > 0; }));
}
