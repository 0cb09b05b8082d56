/*
 * Keeps a list of the enabled cameras, sorted by depth, and converts places between the world and
 * the screen. `reach` tells how far a camera sees sideways at a depth; `toViewport` divides by it
 * and `fromScreen` multiplies by it, so the two undo each other. The z of a screen place is its
 * depth before the camera, in world units.
 */
#include "engine/render/Camera.h"

#include "engine/render/Renderer.h"
#include "engine/render/Screen.h"
#include "engine/render/Texture.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"
#include "engine/scene/Project.h"

namespace {

std::vector<Camera*> cameras;

}  // namespace

const Names& names(ClearMode) {
  static const Names table{
      {"Colour", ClearMode::Colour}, {"Depth", ClearMode::Depth}, {"Nothing", ClearMode::Nothing}};
  return table;
}

const Class Camera::description =
    Class::of<Camera>("Camera")
        .FIELDS(Camera, fieldOfView, near, far, isFlat, height, depth)
        .field("layers", &Camera::noLayers, &Camera::setLayers)
        .FIELDS(Camera, mask, clearMode, background);

void Camera::onEnabled() {
  cameras.push_back(this);
}

void Camera::onDisabled() {
  // The list holds plain pointers, so a camera must leave it before it is destroyed.
  std::erase(cameras, this);
}

const std::vector<Camera*>& Camera::running() {
  auto isBelow = [](const Camera* a, const Camera* b) { return a->depth < b->depth; };
  // `depth` is a public field and may change at any time, so the order is checked at each call.
  // Cameras of equal depth keep the order in which they were enabled.
  if (!std::is_sorted(cameras.begin(), cameras.end(), isBelow))
    std::stable_sort(cameras.begin(), cameras.end(), isBelow);
  return cameras;
}

Ref<Camera> Camera::main() {
  for (Camera* camera : running())
    if (camera->object().tag() == "MainCamera") return camera;
  return {};
}

bool Camera::films(const Renderer& renderer) const {
  // The shift binds before the &: a mask of 5, binary 101, films layers 0 and 2.
  return !renderer.isOnCanvas && mask >> renderer.object().layer() & 1;
}

void Camera::setLayers(const std::string& names) {
  // Without names the mask stays as it is.
  if (!names.empty()) mask = static_cast<int>(Project::layerMask(names));
}

Vec2 Camera::pixels() const {
  return m_target ? Vec2(m_target->width(), m_target->height()) : Screen::pixels;
}

View Camera::view() const {
  Vec2 size = pixels();
  float aspect = size.x / size.y;
  Mat4 projection =
      isFlat ? orthographic(height * aspect, height, near, far) : perspective(fieldOfView, aspect, near, far);
  return View::from(projection, object().position(), object().rotation());
}

// Half the width and half the height of what the camera sees at that depth.
Vec2 Camera::reach(float atDepth) const {
  Vec2 size = pixels();
  // The field of view is the full upright angle in degrees, so / 360 halves it as well: 60 degrees
  // at depth 10 reach 10 * tan(30°) = 5.77 up.
  float up = isFlat ? height / 2 : atDepth * std::tan(fieldOfView * kPi / 360);
  return {up * size.x / size.y, up};
}

Vec3 Camera::toViewport(Vec3 world) const {
  Vec3 seen = object().rotation().inverse() * (world - object().position());
  Vec2 half = reach(seen.z);
  if (half.x == 0) return {0.5f, 0.5f, 0};  // the point is at the camera itself
  // The edges of the view become 0 and 1, its middle 0.5. Behind a camera with perspective z is
  // negative, and x and y come out mirrored.
  return {seen.x / half.x / 2 + 0.5f, seen.y / half.y / 2 + 0.5f, seen.z};
}

Vec3 Camera::toScreen(Vec3 world) const {
  return toViewport(world) * Vec3(pixels(), 1);
}

Vec3 Camera::fromScreen(Vec3 screen) const {
  // Pixel 600 of 800 gives 0.75, then 0.5: half of the reach to the right of the middle.
  Vec2 sideways = (Vec2(screen) / pixels() * 2.0f - 1.0f) * reach(screen.z);
  return object().position() + object().rotation() * Vec3(sideways, screen.z);
}
