/*
 * Owns the one drawer and passes all drawing on to it. Without a drawer the calls do nothing or
 * return at once, so callers need not ask whether there is a display. With a hidden window, draw
 * only notes that a frame is due, and picture draws it on demand. The passes and the cover are
 * kept apart from the drawer and outlive stop and renew.
 */
#include "engine/render/Graphics.h"

#include "engine/base/Guard.h"
#include "engine/device/Platform.h"
#include "engine/render/Camera.h"
#include "engine/render/Screen.h"
#include "engine/render/Texture.h"
#include "engine/render/Visibility.h"
#include "engine/render/gl/FrameDrawer.h"

namespace {

std::unique_ptr<FrameDrawer> drawer;  // none without drawing
std::function<void()> canvasPass, overlayPass;
Graphics::Cover cover;
bool isHidden = false;
bool isWaiting = false;  // nobody has asked yet for the picture of this frame

// The place counts pixels downward, so top() is the lower edge here and gets the texture's lower
// end.
void drawCover() {
  if (!cover.texture) return;
  const Rect& place = cover.place;
  Rgba8 colour = cover.colour.to8();
  const Graphics::FlatVertex corners[] = {
      {{place.x, place.y, 0}, {0, 0}, colour},
      {{place.right(), place.y, 0}, {1, 0}, colour},
      {{place.right(), place.top(), 0}, {1, 1}, colour},
      {{place.x, place.top(), 0}, {0, 1}, colour}};
  constexpr std::uint16_t kTriangles[] = {0, 1, 2, 0, 2, 3};
  Graphics::drawFlat(Graphics::pixelView(), cover.texture, corners, kTriangles);
}

void drawFrame() {
  drawer->begin();
  static std::vector<Ref<Camera>> cameras;  // a list of its own: image passes switch them
  // Each camera is checked again before its turn, because the pass of an earlier one may have
  // removed or disabled it.
  cameras.assign(Camera::running().begin(), Camera::running().end());
  for (const Ref<Camera>& camera : cameras)
    if (camera && camera->isRunning()) guarded("filming", camera.get(), [&] { drawer->film(*camera); });
  drawer->beginCanvas();
  if (canvasPass) guarded("drawing the canvas", nullptr, canvasPass);
  // The cover hides the cameras and the canvas, but the overlay still comes on top.
  drawCover();
  if (overlayPass) overlayPass();
  drawer->finish();
}

// Where the processor draws, a fight would take twice as long at its full size. Pictures that a script takes are sharp.
std::unique_ptr<FrameDrawer> makeDrawer() {
  constexpr float kCoarse = 2 / 3.0f;
  return std::make_unique<FrameDrawer>(GlContext::isSoftware() && !isHidden ? kCoarse : 1);
}

}  // namespace

void Graphics::start(Display display, const char* title) {
  stop();
  if (display == Display::None) return;
  GlContext::open(display == Display::Hidden, title);
  platform.graphicsDevice = GlContext::device();
  // makeDrawer reads this, and asks the open context whether the processor draws, so both come
  // first.
  isHidden = display == Display::Hidden;
  drawer = makeDrawer();
}

void Graphics::stop() {
  drawer.reset();
  GlContext::close();
}

void Graphics::renew() {
  if (!drawer) return;
  GlContext::renew();
  drawer = makeDrawer();
}

bool Graphics::isDrawing() {
  return drawer != nullptr;
}

void Graphics::draw() {
  // Runs without a drawer too, so that visibility goes on in the same way with each display.
  Visibility::step();
  if (!drawer) return;
  isWaiting = isHidden;
  if (isHidden) return;
  GlContext::followWindow();
  drawFrame();
}

Asset<Texture> Graphics::picture() {
  if (!drawer) return nullptr;
  // The mark is cleared before drawing, so further calls in the same frame return the same
  // picture. With a visible window it is never set, and the last drawn frame is returned.
  if (std::exchange(isWaiting, false)) drawFrame();
  return drawer->picture();
}

// Without a visible window nobody waits for a picture.
bool Graphics::prepare(bool hasShadows, std::optional<FogMode> fog) {
  return !drawer || isHidden || drawer->prepare(hasShadows, fog);
}

void Graphics::send(const Texture& texture) {
  if (drawer && !isHidden) drawer->send(texture);
}

void Graphics::setCover(Cover other) {
  cover = std::move(other);
}

void Graphics::drawThrough(const Material& material) {
  if (drawer) drawer->drawThrough(material);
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
  if (drawer) drawer->drawFlat(viewProjection, texture, vertices, triangles, material, clip);
}

Mat4 Graphics::pixelView() {
  // Maps pixels to the range from -1 to 1 and turns y upward: on a screen of 800 by 600, (0, 0)
  // becomes (-1, 1) and (400, 300) becomes (0, 0).
  return poseMatrix({-1, 1, 0}, Quat::none(), {2 / Screen::pixels.x, -2 / Screen::pixels.y, 0});
}

void Graphics::drawBodies(const View& view, std::span<Renderer* const> bodies,
                          const std::optional<Clip>& clip) {
  if (drawer) drawer->drawBodies(view, bodies, clip);
}
