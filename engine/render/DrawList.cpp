/*
 * Turns the renderers in one view into batches for the graphics card. After begin or beginShadows,
 * take calls the draw of each renderer in view, which calls back into add. There a mesh gets one
 * item for each material, and perhaps an ink line; for shadows it gets one item at most. sort then
 * joins neighbours that look alike. Only begin empties the lists, so sort belongs once after each
 * beginning.
 */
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

// Of all that throws shadows, whatever its colours are.
const Material& shade() {
  static const std::shared_ptr<Material> material = Material::make("Figure");
  return *material;
}

// Nobody sees when a surface is off by so many pixels of the picture, or of the shadow map, which is soft.
constexpr float kUnseen = 0.8f, kUnseenInShadow = 1.1f;

float largestScale(const Mat4& matrix) {
  return std::max({length(Vec3(matrix[0])), length(Vec3(matrix[1])), length(Vec3(matrix[2]))});
}

bool isDissolving(const Material& material) {
  return material.getFloat("_DissolvePercent") > 0;
}

}  // namespace

void DrawList::begin(const View& view, int pixels, float shadowReach) {
  m_view = view;
  m_pixels = pixels;
  m_isOfShadows = false;
  m_shadowReach = shadowReach;
  m_items.clear();
  m_unsorted.clear();
  m_bodies.clear();
  m_batches.clear();
}

void DrawList::beginShadows(const View& view, int pixels) {
  begin(view, pixels);
  // begin clears this mark, so it is set afterwards.
  m_isOfShadows = true;
}

void DrawList::take(Renderer& renderer) {
  if (renderer.isEmpty()) return;
  Box bounds = renderer.bounds();
  if (!m_view.sees(bounds)) return;
  // Half of the box's extent along the view lies before its centre: a box 4 deep with its centre
  // at 10 begins at 8. The result must be stored before draw runs, because add copies it into each
  // item.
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
  // Takes the view direction into the mesh's own space, scale included, so that the unturned box
  // of the mesh gives its extent in world units.
  Vec3 forward = glm::transpose(glm::mat3(matrix)) * m_view.forward;
  float half = glm::dot(glm::abs(forward), mesh.bounds().size()) / 2, nearEnd = depth - half,
        farEnd = depth + half;
  Item item{.look = {.mesh = &mesh, .isMirrored = size < 0, .hasShadows = m_hasShadows, .farEnd = farEnd},
            .sortingOrder = renderer.sortingOrder,
            .depth = depth};
  // Pixels for each metre of the mesh.
  float sharpness = m_view.sizeAt(nearEnd) * float(m_pixels) * largestScale(matrix);
  if (m_isOfShadows) return addShadow(item, renderer, matrix, tint, sharpness);
  const Mesh::Coarse* coarse = sharpness * Mesh::Coarse::kError < kUnseen ? mesh.coarse() : nullptr;
  if (coarse) item.look.mesh = coarse->body.get();
  for (int i = 0; i < renderer.materialCount(); ++i) {
    const Material& material = *renderer.sharedMaterial(i);
    float alpha = alphaOf(material, tint);
    bool isSolid = material.shader().blend == Shader::Blend::Opaque;
    int queue = material.renderQueue();
    // A body that fades must show what lies behind it, so it is sorted among the see-through ones.
    if (isSolid && alpha < 1) queue = std::max(queue, Material::kSeeThrough);
    add(item, material, queue, bodyOf(material, matrix, tint));
    if (i == 0 && isSolid && renderer.inkWidth > 0 && !isDissolving(material)) {
      Body line = bodyOf(ink(), matrix, renderer.inkColour);
      line.tint.w *= alpha;
      // The cube root of the volume factor is the mean scale: at a scale of 2 the determinant is
      // 8, and a width of 0.02 becomes 0.04.
      line.values.x = renderer.inkWidth * std::cbrt(std::abs(size));
      addInk(item, coarse ? *coarse->line : mesh.hull(), queue, line);
    }
  }
}

// Reads the first value directly, so a shader with "_Alpha" must keep it in slot X.
float DrawList::alphaOf(const Material& material, const Rgba& tint) {
  return material.shader().find("_Alpha") ? tint.a * material.m_values.x : tint.a;
}

void DrawList::addInk(Item item, const Mesh& hull, int queue, const Body& line) {
  item.look.mesh = &hull;
  // From queue 2000 the line moves to 2499, the last opaque one. A faded body at 2500 keeps its
  // line at 2500; their depths are equal there, so the line follows because it was added later.
  add(item, ink(), std::max(queue, kInkQueue), line);
}

void DrawList::addShadow(Item item, const Renderer& renderer, const Mat4& matrix, const Rgba& tint,
                         float sharpness) {
  // One material that is opaque and more than half visible is enough for the whole mesh to throw
  // its shadow.
  bool isThrown = false;
  for (int i = 0; i < renderer.materialCount(); ++i) {
    const Material& material = *renderer.sharedMaterial(i);
    isThrown |= material.shader().blend == Shader::Blend::Opaque && alphaOf(material, tint) > 0.5f;
  }
  if (!isThrown) return;
  if (const Mesh::Coarse* coarse = item.look.mesh->coarse()) {
    if (sharpness * Mesh::Coarse::kErrorOfShadow < kUnseenInShadow)
      item.look.mesh = coarse->shadow.get();
    else if (sharpness * Mesh::Coarse::kError < kUnseenInShadow)
      item.look.mesh = coarse->line.get();
  }
  add(item, shade(), shade().renderQueue(), bodyOf(shade(), matrix, tint));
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
  // glm stores columns. The fourth row of a matrix into the world is 0 0 0 1, so three rows are
  // enough.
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
  return std::tuple(&material.shader(), material.picture(), batch.isMirrored, batch.hasShadows, batch.mesh);
}

bool DrawList::lookAlike(const Batch& a, const Batch& b) {
  // The matrix is not part of a Body, so bodies whose shader uses it share a batch only if they
  // share the material.
  bool haveMatrix = a.material->shader().usesMatrix() && a.material != b.material;
  return a.queue == b.queue && lookOf(a) == lookOf(b) && !haveMatrix;
}

// The body index is unique and comes last, so no two items tie. See-through items obey
// sortingOrder before their queue, and the negated depth puts 8 before 5.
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
  // sort has put the opaque batches in front. Moving a batch leaves its bodies where they are,
  // since `first` still points to them.
  auto end = std::ranges::find(m_batches, false, &Batch::isOpaque);
  std::sort(m_batches.begin(), end, [](const Batch& a, const Batch& b) {
    return std::tuple(a.queue, a.farEnd, a.first) < std::tuple(b.queue, b.farEnd, b.first);
  });
}
