// The plane on which panels lie. It is 1280 × 720 units large with its origin in the middle, and larger along one
// side on screens of another shape; whatever stands below its object is laid out, drawn and touched in the order
// of the tree. It may stand anywhere in the world, but not turned.
#pragma once

#include "engine/render/Graphics.h"
#include "engine/ui/CanvasOrder.h"

class Camera;

class Canvas final : public Component {
 public:
  static const Class description;

  // Between the screen, in pixels from its lower left, and the plane in the world.
  Vec3 toWorld(Vec2 pixel) const;
  Vec2 toScreen(Vec3 world) const;

  // What a finger there would touch: the front-most widget of any canvas, or none.
  static Ref<Object> touched(Vec2 pixel);
  // The same point in an object's own space.
  static Vec2 pointIn(Object& object, Vec2 pixel);

  // The camera by which code finds places on the screen, usually "UICamera". It is kept as high as the canvas and
  // films nothing itself.
  Ref<Camera> camera;

  static void refreshAll();  // for the frame loop: catches up with the screen and the tree

  void onCreated() override;
  void onEnabled() override;
  void onDisabled() override;

 private:
  static std::vector<Canvas*>& all();
  void fitScreen();
  void refresh();
  bool covers(const CanvasOrder::Place& place, Vec3 point) const;

  static void drawAll();
  void draw();
  void drawFlat(const CanvasOrder::Place& place, const Mat4& projection, const Mat4& fromWorld);
  void drawBodies(std::size_t first, std::size_t end, const Mat4& fromWorld);
  void findClips(const Mat4& fromWorld);
  std::optional<Graphics::Clip> clipOf(const CanvasOrder::Place& place) const;
  std::vector<Graphics::Clip> m_clips;  // of each mask, those around it included
  std::vector<Renderer*> m_bodies;      // being drawn

  CanvasOrder m_order;
  float m_drawnFor = 1;  // units per pixel
};
