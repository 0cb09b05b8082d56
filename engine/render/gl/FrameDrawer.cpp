/*
 * Draws a frame in two layers: the cameras' pictures into m_scene or a target of their own, then
 * the canvas into m_screen, which finish shows. m_film is the picture that is drawn on at the
 * moment, and use switches it. Flat triangles wait in m_flat until some of another kind come, so
 * code that draws something else or leaves the film has to flush first. Solid bodies go through
 * m_list, which shadows, cameras and panels refill in turn.
 */
#include "engine/render/gl/FrameDrawer.h"

#include "engine/base/Guard.h"
#include "engine/render/Atmosphere.h"
#include "engine/render/Camera.h"
#include "engine/render/Renderer.h"
#include "engine/render/Screen.h"
#include "engine/render/gl/Target.h"
#include "engine/render/gl/TextureBuffer.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

namespace {

constexpr std::size_t kMostCorners = 65536;  // the indices of flat triangles have 16 bits

// From the upper left front, whatever the hour in the scene behind the panels.
const Light kPanelLight{
    .direction{0.5f, -0.65f, 0.75f},
    .lamp{0.72f, 0.66f, 0.56f, 1},
    .sky{0.5f, 0.5f, 0.62f, 1},
    .ground{0.36f, 0.32f, 0.38f, 1}};

const Material& plainFlat() {
  static const std::shared_ptr<Material> material = Material::make("UnlitBothSides");
  return *material;
}

const Material& plainCopy() {
  static const std::shared_ptr<Material> material = Material::make("Veil");
  return *material;
}

template <class Films>
void gather(DrawList& list, std::span<Renderer* const> renderers, Films&& films) {
  for (Renderer* renderer : renderers)
    if (films(*renderer)) list.take(*renderer);
  // Painter::draw splits the batches at the first one that is not opaque, so it depends on this
  // order.
  list.sort();
}

// The height in pixels. Where edges are smooth, even half a pixel shows.
int detailOf(const RenderTexture& film) {
  return film.height() * (Target::of(film).isSmooth() ? 2 : 1);
}

}  // namespace

static void fit(Asset<RenderTexture>& film, Vec2 pixels) {
  int width = static_cast<int>(pixels.x), height = static_cast<int>(pixels.y);
  if (!film || film->width() != width || film->height() != height) film = RenderTexture::make(width, height);
}

void FrameDrawer::begin() {
  fit(m_screen, Screen::pixels);
  // Shared anew in each frame, since fit may just have replaced m_screen. A scene of another size
  // is rounded up: 0.5 of 1279 pixels gives 640.
  if (m_sceneSize == 1)
    m_scene = m_screen;
  else
    fit(m_scene, glm::ceil(Screen::pixels * m_sceneSize));
  m_hasScene = false;
  use(m_scene);
  useClip({});
  glClearColor(0, 0, 0, 1);
  glClear(GL_COLOR_BUFFER_BIT);
}

void FrameDrawer::use(Asset<RenderTexture> film) {
  m_film = std::move(film);
  Target::of(*m_film).begin();
}

void FrameDrawer::film(const Camera& camera) {
  // Comes first because it fills the same m_list. A camera that does not clear the colour keeps
  // the shadows of the one before it.
  if (camera.clearMode == ClearMode::Colour) drawShadows(camera);
  use(camera.target() ? camera.target() : m_scene);
  clear(camera);
  m_list.begin(camera.view(), detailOf(*m_film), m_shadowReach);
  gather(m_list, Renderer::running(), [&](Renderer& one) { return camera.films(one); });
  if (camera.clearMode == ClearMode::Colour || !m_list.batches().empty()) m_hasScene = true;
  m_painter.look(m_list.view(), {.hasFog = true, .lampView = m_lampView});
  m_shadows.bind();
  m_painter.draw(m_list);
  camera.object().eachComponent([](Component& component) {
    if (component.isRunning() && component.type().hooks().has(Hook::ImagePass))
      guarded("an image pass", &component, [&] { component.onImagePass(); });
  });
  // Flat triangles left by the image passes belong to this film, so they are drawn before another
  // one is used.
  flush();
  if (camera.target()) Target::of(*m_film).finish();
}

void FrameDrawer::beginCanvas() {
  use(m_screen);
  Target::of(*m_screen).finish();
  if (m_scene == m_screen) return;
  if (m_hasScene) return cover(m_scene, plainCopy(), {});
  glClear(GL_COLOR_BUFFER_BIT);
}

void FrameDrawer::drawShadows(const Camera& camera) {
  // Set before the early returns, so that each of them leaves the camera without shadows. With far
  // at 300 and a shadow distance of 80 the reach is 80.
  m_shadowReach = 0;
  float reach = std::min(camera.far, Atmosphere::light.shadowDistance);
  if (camera.isFlat || reach <= 0) return;
  m_list.beginShadows(Shadows::lampView(camera.view(), reach), Shadows::kSize);
  gather(m_list, Renderer::running(), [&](Renderer& one) { return one.castsShadows && camera.films(one); });
  if (m_list.batches().empty()) return;
  m_shadows.draw(m_painter, m_list);
  m_lampView = m_list.view().matrix;
  m_shadowReach = reach;
}

void FrameDrawer::clear(const Camera& camera) {
  if (camera.clearMode == ClearMode::Nothing) return;
  glDepthMask(true);
  glClearColor(camera.background.r, camera.background.g, camera.background.b, camera.background.a);
  glClear(camera.clearMode == ClearMode::Colour
              ? GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT
              : GL_DEPTH_BUFFER_BIT);
}

void FrameDrawer::drawThrough(const Material& material) {
  flush();
  m_hasScene = true;
  // OpenGL cannot reliably read a picture while drawing on it, so the material reads a copy, taken
  // after the flush so that it includes the waiting triangles.
  fit(m_copy, {m_film->width(), m_film->height()});
  Target::of(*m_film).copyTo(*m_copy);
  cover(m_copy, material, {});
}

void FrameDrawer::cover(const Asset<Texture>& texture, const Material& material, const Clip& clip) {
  // The corners are already in the range of the picture, so the matrix is the identity. The v of 1
  // at the bottom becomes 0 in addFlat.
  constexpr Graphics::FlatVertex kCorners[] = {
      {{-1, -1, 0}, {0, 1}}, {{-1, 1, 0}, {0, 0}}, {{1, 1, 0}, {1, 0}}, {{1, -1, 0}, {1, 1}}};
  constexpr std::uint16_t kTriangles[] = {0, 1, 2, 0, 2, 3};
  drawFlat(Mat4(1), texture, kCorners, kTriangles, &material, clip);
}

void FrameDrawer::drawFlat(
    const Mat4& viewProjection, const Asset<Texture>& texture, std::span<const Graphics::FlatVertex> vertices,
    std::span<const std::uint16_t> triangles, const Material* material, const Clip& clip) {
  // With 65530 corners waiting, 4 more still fit, but the next 4 would make 65538, so the waiting
  // ones are drawn first.
  bool fits = m_flat.texture == texture && m_flat.clip == clip && m_flat.view == viewProjection &&
              m_flat.corners.size() + vertices.size() <= kMostCorners;
  // Waiting triangles use the plain material, so they must not be drawn with this one.
  if (!fits || material) flush();
  m_flat.texture = texture;
  m_flat.clip = clip;
  m_flat.view = viewProjection;
  addFlat(vertices, triangles);
  if (material) flush(material);  // the caller may delete the material after this call
}

void FrameDrawer::addFlat(std::span<const Graphics::FlatVertex> vertices,
                          std::span<const std::uint16_t> triangles) {
  // Indices count from the call's own first corner: behind 4 waiting corners, index 2 becomes 6.
  // The v is turned over, as OpenGL counts it from the bottom.
  std::size_t first = m_flat.corners.size();
  for (const Graphics::FlatVertex& vertex : vertices)
    m_flat.corners.push_back({vertex.position, {vertex.uv.x, 1 - vertex.uv.y}, vertex.colour});
  for (std::uint16_t corner : triangles)
    m_flat.triangles.push_back(static_cast<std::uint16_t>(first + corner));
}

void FrameDrawer::flush(const Material* material) {
  if (m_flat.triangles.empty()) return;
  useClip(m_flat.clip);
  m_painter.look({.matrix = m_flat.view}, {});
  m_painter.drawFlat(
      material ? *material : plainFlat(), m_flat.texture.get(), m_flat.corners, m_flat.triangles);
  useClip({});
  m_flat.corners.clear();
  m_flat.triangles.clear();
}

void FrameDrawer::drawBodies(const View& view, std::span<Renderer* const> bodies, const Clip& clip) {
  flush();
  Target& target = Target::of(*m_film);
  if (target.isSmooth()) {  // the picture goes back to where edges are smooth
    target.begin();
    cover(m_film, plainCopy(), clip);
  }
  // Set before the depth is cleared, so that depths outside the panel stay.
  useClip(clip);
  glDepthMask(true);
  glClear(GL_DEPTH_BUFFER_BIT);
  m_list.begin(view, 2 * m_film->height());  // whoever looks at a panel looks closely
  gather(m_list, bodies, [](Renderer&) { return true; });
  m_painter.look(view, {.light = kPanelLight});
  m_painter.draw(m_list);
  target.finish();
  useClip({});
}

void FrameDrawer::useClip(const Clip& clip) {
  if (!clip) return glDisable(GL_SCISSOR_TEST);
  glEnable(GL_SCISSOR_TEST);
  // OpenGL refuses a negative size and would keep the earlier rectangle; 0 hides everything.
  glScissor(clip->x, clip->y, std::max(clip->width, 0), std::max(clip->height, 0));
}

void FrameDrawer::finish() {
  flush();
  Target::of(*m_screen).show();
}

bool FrameDrawer::prepare(bool hasShadows, std::optional<FogMode> fog) {
  // False until begin has made the first screen. Without fog the mode is -1, as in Painter::look.
  if (!m_screen) return false;
  use(m_screen);
  m_shadows.bind();
  return m_preparation.step(m_painter, {hasShadows, fog ? static_cast<int>(*fog) : -1});
}

void FrameDrawer::send(const Texture& texture) {
  TextureBuffer::bind(&texture);
}

std::shared_ptr<Texture> FrameDrawer::picture() const {
  return m_screen ? Target::of(*m_screen).read() : nullptr;
}
