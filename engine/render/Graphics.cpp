#include "engine/render/Graphics.h"

#include "engine/render/Camera.h"
#include "engine/render/Texture.h"
#include "engine/render/Visibility.h"
#include "engine/render/gl/Stage.h"

namespace {

std::unique_ptr<Stage> stage;  // none without drawing
std::function<void()> canvasPass;

}  // namespace

void Graphics::start(Display display, const char* title) {
  stop();
  if (display == Display::None) return;
  GlContext::open(display == Display::Hidden, title);
  stage = std::make_unique<Stage>();
}

void Graphics::stop() {
  stage.reset();
  GlContext::close();
}

bool Graphics::isDrawing() {
  return stage != nullptr;
}

void Graphics::draw() {
  Visibility::step();
  if (!stage) return;
  GlContext::followWindow();
  stage->begin();
  std::vector<Ref<Camera>> cameras(Camera::running().begin(),
                                   Camera::running().end());  // image passes switch them
  for (const Ref<Camera>& camera : cameras)
    if (camera && camera->isRunning()) stage->film(*camera);
  stage->beginCanvas();
  if (canvasPass) canvasPass();
  stage->finish();
}

std::shared_ptr<Texture> Graphics::picture() {
  return stage ? stage->picture() : nullptr;
}

void Graphics::drawThrough(const Material& material) {
  if (stage) stage->drawThrough(material);
}

void Graphics::setCanvasPass(std::function<void()> pass) {
  canvasPass = std::move(pass);
}

void Graphics::drawFlat(const Mat4& viewProjection, const std::shared_ptr<const Texture>& texture,
                        std::span<const FlatVertex> vertices, std::span<const std::uint16_t> triangles,
                        const Material* material, const std::optional<Clip>& clip) {
  if (stage) stage->drawFlat(viewProjection, texture, vertices, triangles, material, clip);
}

void Graphics::drawBodies(const View& view, std::span<Renderer* const> bodies,
                          const std::optional<Clip>& clip) {
  if (stage) stage->drawBodies(view, bodies, clip);
}
