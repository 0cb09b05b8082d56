// Draws into the scene for one frame: lines, boxes and spheres that mark places, and meshes that are no part of it. Tools call
// it in every frame.
//
//   Sketch::line(start, end, Sketch::kRed);
//   Sketch::box(object().matrix(), Vec3(0), {2, 0.2f, 2}, Sketch::kRed);
#pragma once

#include <span>

#include "engine/base/Asset.h"
#include "engine/math/Math.h"

struct Material;
struct Mesh;

namespace Sketch {

constexpr Rgba kWhite{1, 1, 1, 1}, kRed{1, 0, 0, 1}, kGreen{0, 1, 0, 1}, kBlue{0, 0, 1, 1};
constexpr Rgba kYellow{1, 0.92f, 0.016f, 1}, kMagenta{1, 0, 1, 1};

void line(Vec3 from, Vec3 to, const Rgba& colour);  // in the world
void path(std::span<const Vec3> points, const Rgba& colour);
// These two show edges only. `space` is where the centre and the size are given, such as the matrix of an object.
void box(const Mat4& space, Vec3 centre, Vec3 size, const Rgba& colour);
void sphere(const Mat4& space, Vec3 centre, float radius, const Rgba& colour);

void mesh(const Asset<Mesh>& mesh, Vec3 position, const Quat& rotation, const Asset<Material>& material);

}  // namespace Sketch
