#include "engine/render/DrawList.h"

#include "engine/base/Guard.h"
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

void DrawList::begin(const View& view, float shadowReach) {
  m_view = view;
  m_shadowReach = shadowReach;
  m_items.clear();
  m_unsorted.clear();
  m_bodies.clear();
  m_batches.clear();
}

void DrawList::take(Renderer& renderer) {
  if (renderer.isEmpty()) return;
  Box bounds = renderer.bounds();
  if (!m_view.sees(bounds)) return;
  float nearest = m_view.depthOf(bounds.centre()) - glm::dot(glm::abs(m_view.forward), bounds.size()) / 2;
  m_hasShadows = renderer.receivesShadows && nearest < m_shadowReach;
  guarded("drawing", &renderer, [&] { renderer.draw(*this); });
}

void DrawList::add(const Renderer& renderer, const Mesh& mesh, const Mat4& matrix) {
  add(renderer, mesh, matrix, renderer.colour);
}

void DrawList::add(const Renderer& renderer, const Mesh& mesh, const Mat4& matrix, const Rgba& tint) {
  float size = glm::determinant(glm::mat3(matrix));
  float depth = m_view.depthOf(transformPoint(matrix, mesh.bounds().centre()));
  Vec3 forward = glm::transpose(glm::mat3(matrix)) * m_view.forward;
  float farEnd = depth + glm::dot(glm::abs(forward), mesh.bounds().size()) / 2;
  Item item{.look = {.mesh = &mesh, .isMirrored = size < 0, .hasShadows = m_hasShadows, .farEnd = farEnd},
            .sortingOrder = renderer.sortingOrder,
            .depth = depth};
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
  item.look.queue = queue;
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

// Materials count as the same when they differ only in values that each body has for itself.
static auto lookOf(const DrawList::Batch& batch) {
  const Material& material = *batch.material;
  return std::tuple(&material.shader(), material.picture(), batch.isMirrored, batch.castsShadow,
                    batch.hasShadows, batch.mesh);
}

bool DrawList::lookAlike(const Batch& a, const Batch& b) {
  bool haveMatrix = a.material->shader().usesMatrix() && a.material != b.material;
  return a.queue == b.queue && lookOf(a) == lookOf(b) && !haveMatrix;
}

bool DrawList::isBefore(const Item& a, const Item& b) {
  if (a.look.isOpaque != b.look.isOpaque) return a.look.isOpaque;
  if (a.look.isOpaque)
    return std::tuple(a.look.queue, lookOf(a.look), a.body) <
           std::tuple(b.look.queue, lookOf(b.look), b.body);
  return std::tuple(a.sortingOrder, a.look.queue, -a.depth, a.body) <
         std::tuple(b.sortingOrder, b.look.queue, -b.depth, b.body);
}

void DrawList::sort() {
  std::sort(m_items.begin(), m_items.end(), isBefore);
  for (const Item& item : m_items) {
    if (m_batches.empty() || !lookAlike(m_batches.back(), item.look)) {
      m_batches.push_back(item.look);
      m_batches.back().first = m_bodies.size();
      m_batches.back().count = 0;
    }
    DrawList::Batch& batch = m_batches.back();
    ++batch.count;
    batch.farEnd = std::min(batch.farEnd, item.look.farEnd);
    m_bodies.push_back(m_unsorted[item.body]);
  }
  drawNearOnesFirst();
}

// The graphics card then skips all pixels that they cover. Grounds and the sky reach far, so they come last.
void DrawList::drawNearOnesFirst() {
  auto end = std::ranges::find(m_batches, false, &Batch::isOpaque);
  std::sort(m_batches.begin(), end, [](const Batch& a, const Batch& b) {
    return std::tuple(a.queue, a.farEnd, a.first) < std::tuple(b.queue, b.farEnd, b.first);
  });
}
