// A strip of triangles that is made anew in every frame, row by row, such as the streak behind a blade.
#pragma once

#include "engine/render/Mesh.h"

class Ribbon {
 public:
  struct Corner {
    Vec3 position{0};
    Rgba colour;
    Vec2 uv{0};
  };

  void clear();
  void addRow(std::initializer_list<Corner> corners);  // every row has the same number of corners
  const Mesh& mesh();                                  // with all rows so far

 private:
  Mesh m_mesh;
  std::vector<Vec3> m_positions;
  std::vector<Vec2> m_uvs;
  std::vector<Rgba8> m_colours;
  std::vector<int> m_triangles;
};
