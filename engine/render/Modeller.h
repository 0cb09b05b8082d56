// Builds meshes from simple solids, each where and in which colour it was asked for.
#pragma once

#include <vector>

#include "engine/math/Math.h"

struct Mesh;

class Modeller {
 public:
  // For what follows. Its colour runs from that of its lowest corner to that of its highest.
  void place(const Mat4& matrix, const Rgba& bottom, const Rgba& top);

  // With edges rounded off by that radius, in so many steps.
  void box(Vec3 size, float round, int steps);
  // Turned about the y axis: (distance from it, height) from the bottom to the top. Corners sharper than 40 degrees
  // stay sharp.
  void turned(const std::vector<Vec2>& profile, int sides);
  // Cut from a board that lies in the x-y plane. The outline may run either way, but not cross itself.
  void slab(const std::vector<Vec2>& outline, float thickness);
  void plane(Vec2 size);  // level, seen from above

  void fill(Mesh& mesh);

 private:
  int corner(Vec3 position, Vec3 normal, Vec2 uv);
  void triangle(int a, int b, int c);
  void quad(int a, int b, int c, int d) { triangle(a, b, c), triangle(a, c, d); }
  int ring(Vec2 point, Vec2 normal, int sides, float v);
  void paint();  // what was added since the last time
  void cap(const std::vector<Vec2>& outline, float z);

  Mat4 m_matrix{1};
  Rgba m_bottom, m_top;
  std::vector<Vec3> m_positions, m_normals;
  std::vector<Vec2> m_uvs;
  std::vector<Rgba8> m_colours;
  std::vector<int> m_triangles;
};
