/*
 * Leads a frame from the empty screen to the window. `begin` clears the screen and has to come
 * first, as it also makes the picture the others draw on; `film` then draws what a camera sees,
 * `beginCanvas` returns to the screen for panels, and `finish` shows the result. Flat triangles
 * are not drawn at once: they gather in `m_flat` until something that does not fit arrives or
 * another step calls `flush`. Bodies go through `m_list`, which is filled anew for the shadows,
 * for each camera and for each group on a panel.
 */
#include "engine/render/gl/Stage.h"

#include "engine/base/Guard.h"
#include "engine/render/Atmosphere.h"
#include "engine/render/Camera.h"
#include "engine/render/Renderer.h"
#include "engine/render/Screen.h"
#include "engine/render/gl/Target.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

namespace {

// An index of 16 bits reaches from 0 to 65535.
constexpr std::size_t kMostCorners = 65536;  // that the indices of flat triangles can tell apart

const Material& plainFlat() {
  static const std::shared_ptr<Material> material = Material::make("UnlitBothSides");
  return *material;
}

// Figures on panels are lit from the upper left front, whatever lamp shines in the scene.
Light panelLight(const View& view) {
  return {.direction = view.right * 0.6f - view.up * 0.8f + view.forward,
          .lamp = {0.86f, 0.76f, 0.6f, 1},
          .sky = {0.5f, 0.52f, 0.66f, 1},
          .ground = {0.34f, 0.3f, 0.38f, 1}};
}

template <class Films>
void gather(DrawList& list, std::span<Renderer* const> renderers, Films&& films) {
  // The list must have begun with its view by now, since `sees` tests against it. Sorting waits
  // until all renderers have added their batches.
  for (Renderer* renderer : renderers)
    if (films(*renderer) && !renderer->isEmpty() && list.view().sees(renderer->bounds()))
      guarded("drawing", renderer, [&] { renderer->draw(list); });
  list.sort();
}

}  // namespace

void Stage::begin() {
  int width = static_cast<int>(Screen::pixels.x), height = static_cast<int>(Screen::pixels.y);
  if (!m_screen || m_screen->width() != width || m_screen->height() != height)
    m_screen = RenderTexture::make(width, height);
  use(m_screen);
  // A clip left over from before would also limit the clearing below.
  useClip({});
  glClearColor(0, 0, 0, 1);
  glClear(GL_COLOR_BUFFER_BIT);
}

void Stage::use(Asset<RenderTexture> film) {
  m_film = std::move(film);
  Target::of(*m_film).begin();
}

void Stage::film(const Camera& camera) {
  // Comes before `use`, because drawing the map chooses another framebuffer and viewport. A camera
  // that does not clear the colours draws no map and goes on with the map and `m_lampView` of the
  // one before.
  if (camera.clearMode == ClearMode::Colour) drawShadows(camera);
  use(camera.target() ? camera.target() : m_screen);
  clear(camera);
  m_list.begin(camera.view());
  gather(m_list, Renderer::running(), [&](Renderer& one) { return camera.films(one); });
  m_painter.look(
      m_list.view(), {.hasFog = true, .shadow = m_lampView == Mat4(1) ? 0 : 0.85f, .lampView = m_lampView});
  m_shadows.bind();
  m_painter.draw(m_list);
  camera.object().eachComponent([](Component& component) {
    if (component.isRunning() && component.type().hooks().has(Hook::ImagePass))
      guarded("an image pass", &component, [&] { component.onImagePass(); });
  });
  // Flat triangles gathered by the image passes belong to this camera's target, so they are drawn
  // before it is finished or another is chosen.
  flush();
  if (camera.target()) Target::of(*m_film).finish();
}

void Stage::beginCanvas() {
  use(m_screen);
}

void Stage::drawShadows(const Camera& camera) {
  // The identity stands for no shadows. It stays when the camera is flat, when the light has no
  // shadow distance, or when nothing casts a shadow.
  m_lampView = Mat4(1);
  if (camera.isFlat || Atmosphere::light.shadowDistance <= 0) return;
  m_list.begin(Shadows::lampView(camera.view(), std::min(camera.far, Atmosphere::light.shadowDistance)));
  gather(m_list, Renderer::running(), [&](Renderer& one) { return one.castsShadows && camera.films(one); });
  if (m_list.batches().empty()) return;
  m_shadows.draw(m_painter, m_list);
  m_lampView = m_list.view().matrix;
}

void Stage::clear(const Camera& camera) {
  if (camera.clearMode == ClearMode::Nothing) return;
  // `glClear` leaves the depths as they are while writing them is switched off.
  glDepthMask(true);
  glClearColor(camera.background.r, camera.background.g, camera.background.b, camera.background.a);
  glClear(camera.clearMode == ClearMode::Colour
              ? GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT
              : GL_DEPTH_BUFFER_BIT);
}

void Stage::drawThrough(const Material& material) {
  // With the identity as the view these four corners cover the whole target. Their `uv` counts
  // from the upper left, and `addFlat` turns it over.
  constexpr Graphics::FlatVertex kCorners[] = {
      {{-1, -1, 0}, {0, 1}}, {{-1, 1, 0}, {0, 0}}, {{1, 1, 0}, {1, 0}}, {{1, -1, 0}, {1, 1}}};
  constexpr std::uint16_t kTriangles[] = {0, 1, 2, 0, 2, 3};
  flush();
  Target::of(*m_film).finish();
  drawFlat(Mat4(1), m_film, kCorners, kTriangles, &material, {});
}

void Stage::drawFlat(const Mat4& viewProjection, const Asset<Texture>& texture,
                     std::span<const Graphics::FlatVertex> vertices, std::span<const std::uint16_t> triangles,
                     const Material* material, const Clip& clip) {
  // Triangles join only if they share texture, clip and view, which keeps the order of drawing.
  // With 65534 corners waiting, 4 more would make 65538, so the waiting ones are drawn first.
  bool fits = m_flat.texture == texture && m_flat.clip == clip && m_flat.view == viewProjection &&
              m_flat.corners.size() + vertices.size() <= kMostCorners;
  if (!fits || material) flush();
  m_flat.texture = texture;
  m_flat.clip = clip;
  m_flat.view = viewProjection;
  addFlat(vertices, triangles);
  if (material) flush(material);  // which may not live any longer than this call
}

void Stage::addFlat(std::span<const Graphics::FlatVertex> vertices,
                    std::span<const std::uint16_t> triangles) {
  // Indices count from the caller's first corner and are moved behind those already waiting: after
  // 8 corners, 0, 2, 3 become 8, 10, 11.
  std::size_t first = m_flat.corners.size();
  for (const Graphics::FlatVertex& vertex : vertices)
    m_flat.corners.push_back({vertex.position, {vertex.uv.x, 1 - vertex.uv.y}, vertex.colour});
  for (std::uint16_t corner : triangles)
    m_flat.triangles.push_back(static_cast<std::uint16_t>(first + corner));
}

void Stage::flush(const Material* material) {
  if (m_flat.triangles.empty()) return;
  useClip(m_flat.clip);
  m_painter.look({.matrix = m_flat.view}, {});
  m_painter.drawFlat(
      material ? *material : plainFlat(), m_flat.texture.get(), m_flat.corners, m_flat.triangles);
  useClip({});
  m_flat.corners.clear();
  m_flat.triangles.clear();
}

void Stage::drawBodies(const View& view, std::span<Renderer* const> bodies, const Clip& clip) {
  flush();
  useClip(clip);
  glDepthMask(true);
  // Bodies on a panel must not be hidden by depths of the scene. The clip is already set, so only
  // the depths inside it are lost.
  glClear(GL_DEPTH_BUFFER_BIT);
  m_list.begin(view);
  gather(m_list, bodies, [](Renderer&) { return true; });
  m_painter.look(view, {.light = panelLight(view)});
  m_painter.draw(m_list);
  useClip({});
}

void Stage::useClip(const Clip& clip) {
  if (!clip) return glDisable(GL_SCISSOR_TEST);
  glEnable(GL_SCISSOR_TEST);
  // OpenGL refuses negative sizes and would keep the old clip. A size of 0 lets nothing through.
  glScissor(clip->x, clip->y, std::max(clip->width, 0), std::max(clip->height, 0));
}

void Stage::finish() {
  flush();
  Target::of(*m_screen).finish();
  Target::of(*m_screen).show();
}

std::shared_ptr<Texture> Stage::picture() const {
  // Null before the first `begin`. Otherwise it holds what had been drawn up to the last time the
  // screen was finished.
  return m_screen ? Target::of(*m_screen).read() : nullptr;
}
