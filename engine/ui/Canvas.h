// The plane on which panels lie. It is 1280 × 720 units large, or longer on one side if the screen has another
// shape, and its origin is in the middle. Everything below its object is laid out, drawn and touched in the order
// of the tree. The plane can stand anywhere in the world, but it cannot be turned.
#pragma once

#include "engine/render/Graphics.h"
#include "engine/ui/CanvasOrder.h"

class Camera;

class Canvas final : public Component {
 public:
  static const Class description;

  // Points of the screen are pixels from its lower left corner.
  Vec3 toWorld(Vec2 pixel) const;
  Vec2 toScreen(Vec3 world) const;

  // A canvas with a higher order lies in front of the others. If two are equal, the later one lies in front. So a
  // canvas that is kept across scenes needs a higher order than the canvases of the scenes.
  int order() const { return m_order; }
  void setOrder(int order);

  // The widget that a finger touches at this pixel, or none.
  static Ref<Object> touched(Vec2 pixel);
  // Of all widgets for which `isMeant` is true, the one that lies in front.
  static Ref<Graphic> frontmost(const std::function<bool(Graphic&)>& isMeant);
  // The point of an object, in its own space, that is seen at this pixel.
  static Vec2 pointIn(Object& object, Vec2 pixel);

  // Code asks this camera, usually "UICamera", for places on the screen. It draws nothing, and the canvas sets its
  // height.
  Ref<Camera> camera;

  // Brings the layout up to date after a change of the screen or of the tree. The engine does it in every frame.
  void refresh();
  static void refreshAll();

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
  std::vector<Graphics::Clip> m_clips;  // what each mask shows, together with the masks around it
  std::vector<Renderer*> m_bodies;      // the neighbouring 3D bodies that are drawn at this moment

  int m_order = 0;
  CanvasOrder m_widgets;
  float m_drawnFor = 1;  // units per pixel when the widgets were last drawn
};
