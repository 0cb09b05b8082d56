// Builds a mesh from simple solids.
#pragma once

#include <vector>

#include "engine/render/solids/SolidPaint.h"

// How exactly solids are made. Nobody sees the sides of small ones from afar.
struct Fineness {
  float error = 0;       // metres by which a surface may be off; 0 makes it as described
  bool hasPaint = true;  // without, it has no colours, and no corners that only they need
  bool isRough = false;  // as shadows may be: it need not look round, nor keep its sharp edges
};

class Modeller {
 public:
  explicit Modeller(const Fineness& fineness = {}) : m_fineness(fineness) {}

  // The place and the colours of the solids that follow.
  void place(const Mat4& matrix, const SolidPaint& paint);

  // With edges rounded off by that radius, in so many steps.
  void box(Vec3 size, float round, int steps);
  void sphere(float radius, int sides);
  void capsule(float radius, float height, int sides);
  // Turned about the y axis: (distance from it, height) from the bottom to the top. Corners sharper than 40 degrees
  // stay sharp.
  void turned(std::vector<Vec2> profile, int sides);
  // Cut from a board that lies in the x-y plane. The outline may run either way, but not cross itself.
  void slab(const std::vector<Vec2>& outline, float thickness);
  // Round, along a smooth line through the points, with radii that are spread evenly over it. `flat` are its half width
  // and height for a radius of 1. To its bands it is straight: its path is y from 0 to 1, its top z at 1.
  void tube(const std::vector<Vec3>& points, const std::vector<float>& radii, Vec2 flat, int sides);
  void plane(Vec2 size);  // level, seen from above

  void fill(Mesh& mesh);

 private:
  struct Circle {
    int sides;
    float growth;  // of its radius, for the corners that it lacks
  };
  Circle circle(float radius, int sides) const;
  void turn(const std::vector<Vec2>& profile, int sides, bool isRound);
  int corner(Vec3 position, Vec3 normal, Vec2 uv) { return corner(position, normal, uv, position); }
  int corner(Vec3 position, Vec3 normal, Vec2 uv, Vec3 place);
  void facet(const MeshDraft::Facet& corners);
  void joinRings(int lower, int upper, int sides);
  void disc(int ring, int sides);
  int ring(Vec2 point, Vec2 normal, int sides, float v);
  void paint();  // all that was added since the last call
  void cap(const std::vector<Vec2>& outline, float z);

  Fineness m_fineness;
  Mat4 m_matrix{1};
  glm::mat3 m_upright{1};  // turns normals
  float m_scale = 1;
  SolidPaint m_paint;
  MeshDraft m_draft;
  std::size_t m_paintedCorners = 0, m_paintedFacets = 0;
};
