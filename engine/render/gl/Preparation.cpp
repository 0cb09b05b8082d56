/*
 * Draws small shapes through the painter so that programs are built before a fight or a panel
 * needs them. `step` is meant to be called repeatedly and works through two lists: the flat
 * pictures, counted once for all places, and the ways to draw bodies, counted anew for each
 * `Place`. Neither list changes its order, so a plain counter tells where the next call goes on.
 */
#include "engine/render/gl/Preparation.h"

#include <chrono>

#include "engine/render/Mesh.h"
#include "engine/render/Texture.h"

namespace {

// The clock is read only between two draws, so a single slow build can take longer than this.
constexpr auto kStep = std::chrono::milliseconds(8);

// The software renderer compiles anew for pictures that repeat, and for sides that are no power of two.
struct Picture {
  // A width of 0 stands for no picture: `ways` then sets no texture on the material.
  int width = 0, height = 0;
  bool repeats = false;
};
constexpr Picture kNone, kTile{4, 4, true}, kFeatures{6, 4, true}, kPanorama{6, 5, true}, kSpot{4, 4};

// How fights and panels use the shaders.
struct Use {
  const char* shader;
  Picture picture = kNone;
  bool fades = false;
};
constexpr Use kUses[] = {
    {"Figure"},
    {"Face", kFeatures},
    {"Ink"},
    {"Lit"},
    {"Lit", kTile},
    {"Unlit"},
    {"Sky", kPanorama},
    {"Water", kTile, true},
    {"UnlitBothSides", kTile, true},
    {"UnlitBothSides", kSpot, true},
    {"Ray", kNone, true},
    {"Glow", kNone, true},
    {"Glow", kTile, true},
    {"Glow", kSpot, true},
    {"Shell", kNone, true},
    {"Figure", kNone, true},
    {"Face", kFeatures, true},
    {"Ink", kNone, true},
    {"UnlitBothSides", kNone, true}};

// Of sprites and panels.
constexpr Picture kFlats[] = {
    {4, 4}, {6, 6}, {4, 6}, {6, 4}, {4, 4, true}, {6, 6, true}, {4, 6, true}, {6, 4, true}};

// Once the mesh has changed so often, the software renderer reads corners in another way, and compiles anew for it all that it has
// used before.
constexpr int kChangesOfMesh = 64;

struct Way {
  Asset<Material> material;
  bool isMirrored, isOpaque, hasShadows;
};

// `repeats` has to be set before the first draw, because `TextureBuffer` tells the graphics card
// how to wrap a texture only while its buffer is new.
std::shared_ptr<Texture> make(const Picture& picture) {
  std::shared_ptr<Texture> made = Texture::makeEmpty(picture.width, picture.height);
  made->repeats = picture.repeats;
  return made;
}

// A lit shader gives two ways that share one material, first with shadows and then without. A
// shader that is not lit gives only the second.
std::vector<Way> ways() {
  std::vector<Way> all;
  for (const Use& use : kUses) {
    std::shared_ptr<Material> material = Material::make(use.shader);
    if (use.picture.width) material->setTexture("_MainTex", make(use.picture));
    for (bool hasShadows : {true, false})
      if (material->shader().isLit || !hasShadows) all.push_back({material, false, !use.fades, hasShadows});
  }
  return all;
}

Mesh makeSpeck() {
  constexpr Vec3 kCorners[] = {
      {0, 0, 0}, {0, 0.1f, 0}, {0.1f, 0, 0}, {0.9f, 0, 0}, {0.9f, 0.1f, 0}, {9, 0, 9}};
  constexpr int kTriangles[] = {0, 1, 2, 3, 4, 5};
  Mesh made;
  made.fill({.positions = kCorners, .triangles = kTriangles});
  return made;
}

void drawFlat(Painter& painter, const Picture& picture) {
  static const std::shared_ptr<Material> material = Material::make("UnlitBothSides");
  constexpr Painter::Corner kCorners[] = {{{9, 9, 0}}, {{9, 8, 0}}, {{8, 9, 0}}};
  constexpr std::uint16_t kTriangles[] = {0, 1, 2};
  painter.look({}, {});
  painter.drawFlat(*material, make(picture).get(), kCorners, kTriangles);
}

void drawBody(Painter& painter, const Way& way, int air, int speck = 0) {
  static const Mesh specks[] = {makeSpeck(), makeSpeck()};
  painter.drawUnseen(
      {.mesh = &specks[speck],
       .material = way.material.get(),
       .isMirrored = way.isMirrored,
       .isOpaque = way.isOpaque,
       .hasShadows = way.hasShadows,
       .count = 1},
      air);
}

void passChange(Painter& painter) {
  Way plain{Material::make("Unlit"), false, true, false};
  for (int i = 0; i < kChangesOfMesh; ++i) drawBody(painter, plain, -1, i % 2);
}

}  // namespace

bool Preparation::step(Painter& painter, const Place& place) {
  static const std::vector<Way> all = ways();
  std::size_t& ready = m_ready[place];
  auto end = std::chrono::steady_clock::now() + kStep;
  auto isInTime = [end] { return std::chrono::steady_clock::now() < end; };
  // Comes before the other draws, since the renderer would otherwise compile again what they had
  // already built.
  if (m_flats == 0) passChange(painter);
  while (m_flats < std::size(kFlats) && isInTime()) drawFlat(painter, kFlats[m_flats++]);
  while (ready < all.size() && isInTime()) {
    const Way& way = all[ready++];
    // A way with shadows is skipped where the place has none. `ready` has counted it all the same,
    // so it still reaches the end of the list.
    if (place.hasShadows || !way.hasShadows) drawBody(painter, way, place.air);
  }
  return m_flats == std::size(kFlats) && ready == all.size();
}
