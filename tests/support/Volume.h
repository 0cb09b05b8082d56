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
