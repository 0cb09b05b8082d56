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

  // Higher canvases are drawn and touched in front, and of two equal ones the later one. Give a canvas that is kept
  // across scenes a higher order than those of the scenes.
  int order() const { return m_order; }
  void setOrder(int order);

  // What a finger there would touch: the front-most widget of any canvas, or none.
  static Ref<Object> touched(Vec2 pixel);
  static Ref<Graphic> frontmost(const std::function<bool(Graphic&)>& isMeant);
  // The same point in an object's own space.
  static Vec2 pointIn(Object& object, Vec2 pixel);

  // The camera by which code finds places on the screen, usually "UICamera". It is kept as high as the canvas and
  // films nothing itself.
  Ref<Camera> camera;

  void refresh();            // catches up with the screen and the tree, as every frame does
  static void refreshAll();  // for the frame loop

  void onCreated() override;
  void onEnabled() override;
  void onDisabled() override;

 private:
  static std::vector<Canvas*>& all();  // from back to front
  void enlist();
  void fitScreen();
  Ref<Graphic> front(const std::function<bool(const CanvasOrder::Place&)>& isMeant) const;
  bool covers(const CanvasOrder::Place& place, Vec3 point) const;

  static void drawAll();
  void draw();
  void drawFlat(const CanvasOrder::Place& place, const Mat4& projection, const Mat4& fromWorld);
  void drawBodies(std::size_t first, std::size_t end, const Mat4& fromWorld);
  void findClips(const Mat4& fromWorld);
  std::optional<Graphics::Clip> clipOf(const CanvasOrder::Place& place) const;
  std::vector<Graphics::Clip> m_clips;  // of each mask, those around it included
  std::vector<Renderer*> m_bodies;      // being drawn

  int m_order = 0;
  CanvasOrder m_widgets;
  float m_drawnFor = 1;  // units per pixel
};
