#include "engine/render/solids/MeshDraft.h"

#include "engine/render/Mesh.h"

namespace {

constexpr float kTouching = 1e-5f;

MeshDraft::Corner between(const MeshDraft::Corner& a, const MeshDraft::Corner& b, float share) {
  return {.position = blend(a.position, b.position, share),
          .normal = normalized(blend(a.normal, b.normal, share)),
          .uv = blend(a.uv, b.uv, share),
          .place = blend(a.place, b.place, share)};
}

}  // namespace

void MeshDraft::cut(std::size_t first, Vec3 axis, float at) {
  std::vector<int> whole(triangles.begin() + std::ptrdiff_t(first), triangles.end());
  triangles.resize(first);
  std::map<std::pair<int, int>, int> made;  // by the edge that was split

  auto heightOf = [&](int corner) {
    float height = glm::dot(corners[corner].place, axis) - at;
    return std::abs(height) < kTouching ? 0 : height;
  };
  auto split = [&](int a, int b) {
    auto [edge, isNew] = made.try_emplace(std::minmax(a, b), int(corners.size()));
    if (isNew) {
      float share = heightOf(a) / (heightOf(a) - heightOf(b));
      corners.push_back(between(corners[a], corners[b], share));
    }
    return edge->second;
  };
  auto add = [&](const std::vector<int>& outline) {
    for (std::size_t i = 2; i < outline.size(); ++i)
      triangles.insert(triangles.end(), {outline[0], outline[i - 1], outline[i]});
  };
  for (std::size_t i = 0; i < whole.size(); i += 3) {
    std::vector<int> above, below;
    bool isBelow = false;
    for (std::size_t side = 0; side < 3; ++side) {
      int corner = whole[i + side], next = whole[i + (side + 1) % 3];
      float height = heightOf(corner);
      isBelow = isBelow || height < 0;
      if (height >= 0) above.push_back(corner);
      if (height <= 0) below.push_back(corner);
      if (height * heightOf(next) >= 0) continue;
      above.push_back(split(corner, next));
      below.push_back(above.back());
    }
    add(above);
    if (isBelow) add(below);
  }
}

void MeshDraft::fill(Mesh& mesh) const {
  std::vector<Vec3> positions, normals;
  std::vector<Vec2> uvs;
  std::vector<Rgba8> colours;
  // A face is the only thing that its picture may show on.
  bool hasFace = std::ranges::any_of(corners, &Corner::isOnFace);
  for (const Corner& corner : corners) {
    positions.push_back(corner.position);
    normals.push_back(corner.normal);
    uvs.push_back(hasFace && !corner.isOnFace ? Vec2(0) : corner.uv);
    colours.push_back(corner.colour);
  }
  mesh.fill({.positions = positions, .uvs = uvs, .colours = colours, .triangles = triangles});
  mesh.setNormals(normals);
}
