// Draws the objects on its layers, as seen from its place, on the screen or on a texture. Its calculations also work when
// nothing is drawn, because rules measure distances to the edges of the screen.
#pragma once

#include "engine/base/Asset.h"
#include "engine/base/Names.h"
#include "engine/render/View.h"
#include "engine/scene/Component.h"

class Renderer;
struct RenderTexture;

enum class ClearMode { Colour, Depth, Nothing };
const Names& names(ClearMode);

class Camera : public Component {
 public:
  static const Class description;
  static Ref<Camera> main();  // the first running camera on an object with the tag "MainCamera"
  static const std::vector<Camera*>& running();  // in the order in which they draw

  float fieldOfView = 60;  // degrees from the lower to the upper edge
  float near = 0.3f, far = 1000;
  bool isFlat = false;  // without perspective; `height` then replaces the field of view
  float height = 10;    // in the world, from the lower to the upper edge
  float depth = 0;      // cameras draw from the lowest to the highest
  int mask = -1;        // one bit per layer
  ClearMode clearMode = ClearMode::Colour;
  Rgba background{0.1f, 0.12f, 0.2f, 1};

  const Asset<RenderTexture>& target() const { return m_target; }
  void setTarget(Asset<RenderTexture> target) { m_target = std::move(target); }  // none: the screen

  // Pixels from the lower left; z is how far in front of the camera the point lies, negative behind it.
  Vec3 toScreen(Vec3 world) const;
  Vec3 fromScreen(Vec3 screen) const;
  Vec3 toViewport(Vec3 world) const;  // 0 to 1 from the lower left

  bool films(const Renderer& renderer) const;
  bool sees(const Box& bounds) const { return view().sees(bounds); }
  View view() const;
  Vec2 pixels() const;  // the size of what it draws on

  void onEnabled() override;
  void onDisabled() override;

 private:
  // Content gives the names of layers, and code the mask.
  std::string noLayers() const { return {}; }
  void setLayers(const std::string& names);
  Vec2 reach(float atDepth) const;
  Asset<RenderTexture> m_target;
};
