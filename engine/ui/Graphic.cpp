/*
 * Turns the look of a widget into triangles in two cached steps: mesh() lets the derived class
 * draw in the object's own space, and meshOn() carries the result over into the space of the
 * canvas. A change only raises m_version. Both caches remember the version they were made from, so
 * the work waits until a mesh is asked for.
 */
#include "engine/ui/Graphic.h"

#include "engine/animation/Motion.h"
#include "engine/base/Guard.h"
#include "engine/render/Screen.h"
#include "engine/scene/Class.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasOrder.h"

const Class Graphic::description =
    Class::of<Graphic, Widget>("Graphic")
        .field("colour", &Graphic::colour, &Graphic::setColour)
        .field("alpha", &Graphic::alpha, &Graphic::setAlpha)
        .field("touchable", &Graphic::isTouchable);

void Graphic::setColour(const Rgba& colour) {
  m_colour = colour;
  changed();
}

void Graphic::setAlpha(float alpha) {
  m_alpha = alpha;
  changed();
}

Motion Graphic::fadeTo(float alpha, float seconds) {
  return Motion::to(
      *this, [this] { return m_alpha; }, alpha, seconds, [this](float value) { setAlpha(value); });
}

void Graphic::setTint(const Rgba& tint) {
  m_tint = tint;
  changed();
}

const FlatMesh& Graphic::mesh() {
  if (m_drawnVersion != m_version) {
    m_mesh.clear();
    // With no alpha left, nothing is drawn, but the empty mesh still counts as up to date.
    if (m_colour.a * m_alpha > 0) guarded("drawing", this, [&] { draw(m_mesh); });
    m_drawnVersion = m_version;
  }
  return m_mesh;
}

// Moves a picture to the nearest place where its first corner lies on the corner of a pixel. A picture that is
// turned or scaled stays where it is.
static Mat4 ontoPixels(Mat4 canvas, const FlatMesh& mesh) {
  bool isUpright = distance(Vec3(canvas[0]), kRight) + distance(Vec3(canvas[1]), kUp) < 1e-4f;
  if (!isUpright || mesh.parts().empty()) return canvas;
  Vec2 corner(transformPoint(canvas, mesh.parts().front().vertices.front().position));
  // The origin of the canvas is the middle of the screen. With 0.5 units per pixel and a screen
  // 1000 pixels wide, a corner at 10.1 lies on pixel 520.2, so the canvas moves by -0.1 units.
  Vec2 pixel = corner / Screen::unitsPerPixel() + Screen::pixels * 0.5f;
  canvas[3] += Vec4((glm::round(pixel) - pixel) * Screen::unitsPerPixel(), 0, 0);
  return canvas;
}

const FlatMesh& Graphic::meshOn(const Mat4& canvas) {
  const FlatMesh& now = mesh();
  // A moved object needs only this step again, not a new drawing.
  if (m_placedVersion != m_version || m_placedBy != canvas) {
    m_meshOnCanvas.setTransformed(now, isDrawnInPixels() ? ontoPixels(canvas, now) : canvas);
    m_placedVersion = m_version;
    m_placedBy = canvas;
  }
  return m_meshOnCanvas;
}

void Graphic::takePlace(CanvasOrder& order) {
  order.add(*this);
}

void Graphic::sizeChanged() {
  changed();
  if (Ref<Rectangle> rectangle = object().get<Rectangle>()) rectangle->naturalSizeChanged();
}
