// Builds meshes from simple solids, each where and in which colour it was asked for.
#pragma once

#include <vector>

#include "engine/math/Math.h"

struct Mesh;

class Modeller {
 public:
  void place(const Mat4& matrix, Rgba8 colour);  // of what follows

  void box(Vec3 size, float round);  // with edges rounded off by that radius
  // Turned about the y axis: (distance from it, height) from the bottom to the top. Corners sharper than 40 degrees
  // stay sharp.
  void turned(const std::vector<Vec2>& profile, int sides);
  // Cut from a board that lies in the x-y plane. The outline may run either way, but not cross itself.
  void slab(const std::vector<Vec2>& outline, float thickness);
  void plane(Vec2 size);  // level, seen from above

  void fill(Mesh& mesh) const;

 private:
  int corner(Vec3 position, Vec3 normal, Vec2 uv);
  void triangle(int a, int b, int c);
  void quad(int a, int b, int c, int d) { triangle(a, b, c), triangle(a, c, d); }
  void strip(Vec2 from, Vec2 to, Vec2 fromNormal, Vec2 toNormal, int sides, float v0, float v1);
  void cap(const std::vector<Vec2>& outline, float z);

  Mat4 m_matrix{1};
  Rgba8 m_colour{255, 255, 255, 255};
  std::vector<Vec3> m_positions, m_normals;
  std::vector<Vec2> m_uvs;
  std::vector<Rgba8> m_colours;
  std::vector<int> m_triangles;
};
