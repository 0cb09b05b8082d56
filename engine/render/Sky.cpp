/*
 * Draws the sky as one square that faces the camera and lies just before the farthest depth. The
 * list of skies keeps the order of switching on, and all but its last one report that they are
 * empty. The material is made at the first drawing, while the colours are taken from `Atmosphere`
 * each time.
 */
#include "engine/render/Sky.h"

#include "engine/render/Atmosphere.h"
#include "engine/render/DrawList.h"
#include "engine/render/Mesh.h"
#include "engine/render/Texture.h"
#include "engine/scene/Class.h"

namespace {

constexpr float kFarthest = 0.99999f;               // depth on the screen, where 1 would be cut off
constexpr float kShape = 2.4f;                      // width by height; wider than any screen
constexpr Vec3 kEverywhere{1e5f};                   // metres
constexpr int kLast = Material::kSeeThrough - 100;  // after all that hides it

std::vector<const Sky*> skies;  // all that are switched on

}  // namespace

const Class Sky::description = Class::of<Sky, Renderer>("Sky").field("picture", &Sky::picture);

void Sky::onEnabled() {
  Renderer::onEnabled();
  skies.push_back(this);
}

void Sky::onDisabled() {
  Renderer::onDisabled();
  std::erase(skies, this);
}

bool Sky::isEmpty() const {
  // This needs a sky in the list, so it may be asked only while one is switched on.
  return skies.back() != this;
}

Box Sky::bounds() const {
  return Box::around(Vec3(0), kEverywhere);
}

void Sky::draw(DrawList& list) {
  if (!hasMaterial()) {
    std::shared_ptr<Material> material = Material::make("Sky");
    material->setTexture("_MainTex", picture ? picture : Texture::makeEmpty(1, 1));
    material->setRenderQueue(kLast);
    setSharedMaterial(material);
  }
  material().setColour("_Color", Atmosphere::sky.low);

  const View& view = list.view();
  Mat4 fromScreen = glm::inverse(view.matrix);
  auto onScreen = [&](float x, float y) {
    Vec4 point = fromScreen * Vec4(x, y, kFarthest, 1);
    return Vec3(point) / point.w;
  };
  // The screen's height at that depth, from its lower edge to its upper one, sets the size of the
  // square.
  Vec3 middle = onScreen(0, 0), up = onScreen(0, 1) - onScreen(0, -1);
  Vec3 right = view.right * (length(up) * kShape);
  list.add(*this, Mesh::square(), Mat4(Vec4(right, 0), Vec4(up, 0), Vec4(view.forward, 0), Vec4(middle, 1)),
           Atmosphere::sky.high);
}
