#include "engine/render/DrawList.h"

#include "engine/render/Mesh.h"
#include "engine/render/Renderer.h"
#include "engine/render/Texture.h"

namespace {

constexpr int kInkQueue = Material::kSeeThrough - 1;  // after the bodies, which hide most of it

const Material& ink() {
  static const std::shared_ptr<Material> material = Material::make("Ink");
  return *material;
}

bool isDissolving(const Material& material) {
  return material.getFloat("_DissolvePercent") > 0;
}

}  // namespace

void DrawList::begin(const View& view) {
  m_view = view;
  m_items.clear();
  m_unsorted.clear();
  m_bodies.clear();
  m_batches.clear();
}

void DrawList::add(const Renderer& renderer, const Mesh& mesh, const Mat4& matrix) {
  add(renderer, mesh, matrix, renderer.colour);
}

void DrawList::add(const Renderer& renderer, const Mesh& mesh, const Mat4& matrix, const Rgba& tint) {
  float size = glm::determinant(glm::mat3(matrix));
  Item item{.look = {.mesh = &mesh, .isMirrored = size < 0},
            .sortingOrder = renderer.sortingOrder,
            .depth = m_view.depthOf(transformPoint(matrix, mesh.bounds().centre()))};
  for (int i = 0; i < renderer.materialCount(); ++i) {
    const Material& material = *renderer.sharedMaterial(i);
    const Shader& shader = material.shader();
    float alpha = shader.find("_Alpha") ? tint.a * material.m_values.x : tint.a;
    bool isSolid = shader.blend == Shader::Blend::Opaque;
    int queue = material.renderQueue();
    if (isSolid && alpha < 1) queue = std::max(queue, Material::kSeeThrough);
    item.look.castsShadow = renderer.castsShadows && isSolid && alpha > 0.5f;
    add(item, material, queue, bodyOf(material, matrix, tint));
    if (i == 0 && isSolid && renderer.inkWidth > 0 && !isDissolving(material)) {
      Body line = bodyOf(ink(), matrix, renderer.inkColour);
      line.tint.w *= alpha;
      line.values.x = renderer.inkWidth * std::cbrt(std::abs(size));
      addInk(item, queue, line);
    }
  }
}

void DrawList::addInk(Item item, int queue, const Body& line) {
  item.look.mesh = &item.look.mesh->hull();
  item.look.castsShadow = false;
  add(item, ink(), std::max(queue, kInkQueue), line);
}

void DrawList::add(Item item, const Material& material, int queue, const Body& body) {
  item.look.material = &material;
  item.look.isOpaque = queue < Material::kSeeThrough;
  item.queue = queue;
  item.body = m_unsorted.size();
  m_items.push_back(item);
  m_unsorted.push_back(body);
}

DrawList::Body DrawList::bodyOf(const Material& material, const Mat4& matrix, const Rgba& tint) {
  Mat4 rows = glm::transpose(matrix);
  return {.rows = {rows[0], rows[1], rows[2]},
          .tint = {tint.r, tint.g, tint.b, tint.a},
          .colour = material.m_colour,
          .values = material.m_values,
          .tiling = {material.tiling, material.offset}};
}

// Materials that differ only in what travels with the body count as the same.
static auto lookOf(const DrawList::Batch& batch) {
  const Material& material = *batch.material;
  return std::tuple(
      &material.shader(), material.getTexture().get(), batch.isMirrored, batch.castsShadow, batch.mesh);
}

bool DrawList::lookAlike(const Batch& a, const Batch& b) {
  bool haveMatrix = a.material->shader().usesMatrix() && a.material != b.material;
  return a.isOpaque == b.isOpaque && lookOf(a) == lookOf(b) && !haveMatrix;
}

bool DrawList::isBefore(const Item& a, const Item& b) {
  if (a.look.isOpaque != b.look.isOpaque) return a.look.isOpaque;
  if (a.look.isOpaque)
    return std::tuple(a.queue, lookOf(a.look), a.body) < std::tuple(b.queue, lookOf(b.look), b.body);
  return std::tuple(a.sortingOrder, a.queue, -a.depth, a.body) <
         std::tuple(b.sortingOrder, b.queue, -b.depth, b.body);
}

void DrawList::sort() {
  std::sort(m_items.begin(), m_items.end(), isBefore);
  for (const Item& item : m_items) {
    if (m_batches.empty() || !lookAlike(m_batches.back(), item.look)) {
      m_batches.push_back(item.look);
      m_batches.back().first = m_bodies.size();
      m_batches.back().count = 0;
    }
    ++m_batches.back().count;
    m_bodies.push_back(m_unsorted[item.body]);
  }
}
