#include "engine/render/Graphics.h"

#include "engine/base/Guard.h"
#include "engine/device/Platform.h"
#include "engine/render/Camera.h"
#include "engine/render/Screen.h"
#include "engine/render/Texture.h"
#include "engine/render/Visibility.h"
#include "engine/render/gl/Stage.h"

namespace {

std::unique_ptr<Stage> stage;  // none without drawing
std::function<void()> canvasPass, overlayPass;
Graphics::Curtain curtain;
bool isHidden = false;
bool isWaiting = false;  // nobody has asked yet for the picture of this frame

void drawCurtain() {
  if (!curtain.texture) return;
  const Rect& place = curtain.place;
  Rgba8 colour = curtain.colour.to8();
  const Graphics::FlatVertex corners[] = {
      {{place.x, place.y, 0}, {0, 0}, colour},
      {{place.right(), place.y, 0}, {1, 0}, colour},
      {{place.right(), place.top(), 0}, {1, 1}, colour},
      {{place.x, place.top(), 0}, {0, 1}, colour}};
  constexpr std::uint16_t kTriangles[] = {0, 1, 2, 0, 2, 3};
  Graphics::drawFlat(Graphics::pixelView(), curtain.texture, corners, kTriangles);
}

void drawFrame() {
  stage->begin();
  static std::vector<Ref<Camera>> cameras;  // a list of its own: image passes switch them
  cameras.assign(Camera::running().begin(), Camera::running().end());
  for (const Ref<Camera>& camera : cameras)
    if (camera && camera->isRunning()) guarded("filming", camera.get(), [&] { stage->film(*camera); });
  stage->beginCanvas();
  if (canvasPass) guarded("drawing the canvas", nullptr, canvasPass);
  drawCurtain();
  if (overlayPass) overlayPass();
  stage->finish();
}

// Where the processor draws, a fight would take twice as long at its full size. Pictures that a script takes are sharp.
std::unique_ptr<Stage> makeStage() {
  constexpr float kCoarse = 2 / 3.0f;
  return std::make_unique<Stage>(GlContext::isSoftware() && !isHidden ? kCoarse : 1);
}

}  // namespace

void Graphics::start(Display display, const char* title) {
  stop();
  if (display == Display::None) return;
  GlContext::open(display == Display::Hidden, title);
  platform.graphicsDevice = GlContext::device();
  isHidden = display == Display::Hidden;
  stage = makeStage();
}

void Graphics::stop() {
  stage.reset();
  GlContext::close();
}

void Graphics::renew() {
  if (!stage) return;
  GlContext::renew();
  stage = makeStage();
}

bool Graphics::isDrawing() {
  return stage != nullptr;
}

void Graphics::draw() {
  Visibility::step();
  if (!stage) return;
  isWaiting = isHidden;
  if (isHidden) return;
  GlContext::followWindow();
  drawFrame();
}

Asset<Texture> Graphics::picture() {
  if (!stage) return nullptr;
  if (std::exchange(isWaiting, false)) drawFrame();
  return stage->picture();
}

// Without a visible window nobody waits for a picture.
bool Graphics::prepare(bool hasShadows, std::optional<FogMode> fog) {
  return !stage || isHidden || stage->prepare(hasShadows, fog);
}

void Graphics::send(const Texture& texture) {
  if (stage && !isHidden) stage->send(texture);
}

void Graphics::setCurtain(Curtain other) {
  curtain = std::move(other);
}

void Graphics::drawThrough(const Material& material) {
  if (stage) stage->drawThrough(material);
}

void Graphics::setCanvasPass(std::function<void()> pass) {
  canvasPass = std::move(pass);
}

void Graphics::setOverlayPass(std::function<void()> pass) {
  overlayPass = std::move(pass);
}

void Graphics::drawFlat(
    const Mat4& viewProjection, const Asset<Texture>& texture, std::span<const FlatVertex> vertices,
    std::span<const std::uint16_t> triangles, const Material* material, const std::optional<Clip>& clip) {
  if (stage) stage->drawFlat(viewProjection, texture, vertices, triangles, material, clip);
}

Mat4 Graphics::pixelView() {
  return poseMatrix({-1, 1, 0}, Quat::none(), {2 / Screen::pixels.x, -2 / Screen::pixels.y, 0});
}

void Graphics::drawBodies(const View& view, std::span<Renderer* const> bodies,
                          const std::optional<Clip>& clip) {
  if (stage) stage->drawBodies(view, bodies, clip);
}
