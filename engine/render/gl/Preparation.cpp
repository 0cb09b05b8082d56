#include "engine/render/gl/Preparation.h"

#include <chrono>

#include "engine/render/Mesh.h"
#include "engine/render/Texture.h"

namespace {

constexpr auto kStep = std::chrono::milliseconds(8);

// How fights and panels use the shaders.
struct Use {
  const char* shader;
  bool hasPicture = false, fades = false;
};
constexpr Use kUses[] = {
    {"Figure"},
    {"Face", true},
    {"Ink"},
    {"Lit"},
    {"Lit", true},
    {"Unlit"},
    {"Sky", true},
    {"Water", true, true},
    {"UnlitBothSides", true, true},
    {"Ray", false, true},
    {"Glow", false, true},
    {"Glow", true, true},
    {"Shell", false, true},
    {"Figure", false, true},
    {"Face", true, true},
    {"Ink", false, true},
    {"UnlitBothSides", false, true}};

struct Way {
  Asset<Material> material;
  bool isMirrored, isOpaque, hasShadows;
};

std::vector<Way> ways() {
  std::shared_ptr<Texture> picture = Texture::makeEmpty(4, 4);
  picture->repeats = true;
  std::vector<Way> all;
  for (const Use& use : kUses) {
    std::shared_ptr<Material> material = Material::make(use.shader);
    if (use.hasPicture) material->setTexture("_MainTex", picture);
    for (bool hasShadows : {true, false})
      if (material->shader().isLit || !hasShadows) all.push_back({material, false, !use.fades, hasShadows});
  }
  return all;
}

const Mesh& speck() {
  static const Mesh mesh = [] {
    constexpr Vec3 kCorners[] = {
        {0, 0, 0}, {0, 0.1f, 0}, {0.1f, 0, 0}, {0.9f, 0, 0}, {0.9f, 0.1f, 0}, {9, 0, 9}};
    constexpr int kTriangles[] = {0, 1, 2, 3, 4, 5};
    Mesh made;
    made.fill({.positions = kCorners, .triangles = kTriangles});
    return made;
  }();
  return mesh;
}

}  // namespace

bool Preparation::step(Painter& painter, const Place& place) {
  static const std::vector<Way> all = ways();
  std::size_t& ready = m_ready[place];
  auto end = std::chrono::steady_clock::now() + kStep;
  while (ready < all.size() && std::chrono::steady_clock::now() < end) {
    const Way& way = all[ready++];
    if (way.hasShadows && !place.hasShadows) continue;
    painter.drawUnseen(
        {.mesh = &speck(),
         .material = way.material.get(),
         .isMirrored = way.isMirrored,
         .isOpaque = way.isOpaque,
         .hasShadows = way.hasShadows,
         .count = 1},
        place.air);
  }
  return ready == all.size();
}
