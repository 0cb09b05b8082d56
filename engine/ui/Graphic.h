// Base of everything flat that a canvas draws. A finger cannot touch the widgets behind it.
#pragma once

#include "engine/paint/FlatMesh.h"
#include "engine/ui/Widget.h"

class Motion;

class Graphic : public Widget, public Sized {
 public:
  static const Class description;

  const Rgba& colour() const { return m_colour; }
  void setColour(const Rgba& colour);
  // Fades the widget in and out. The alpha of its colour stays as it is.
  float alpha() const { return m_alpha; }
  void setAlpha(float alpha);
  Motion fadeTo(float alpha, float seconds);
  // A control darkens its picture by a tint while it cannot be used.
  void setTint(const Rgba& tint);

  bool isTouchable = true;  // if false, a finger touches the widgets behind it

  // The triangles that show it, in the object's own space. They are made again only after a change.
  const FlatMesh& mesh();
  void redraw() { changed(); }
  // The same triangles in the space of the canvas. The matrix leads there from the object's own space.
  const FlatMesh& meshOn(const Mat4& canvas);

  void takePlace(CanvasOrder& order) override;
  void onRectResized() override { changed(); }

 protected:
  virtual void draw(FlatMesh& mesh) = 0;
  // True for pictures that are as large as they are seen. They are moved to whole pixels, or they would be blurred.
  virtual bool isDrawnInPixels() const { return false; }
  void changed() { ++m_version; }  // to be called after a change of its look
  void sizeChanged();              // to be called after a change of its look and its natural size
  // Every colour that is drawn has to be multiplied by this one.
  Rgba tint() const { return m_tint.withAlpha(m_tint.a * m_alpha); }

 private:
  Rgba m_colour, m_tint;
  float m_alpha = 1;
  FlatMesh m_mesh, m_meshOnCanvas;
  std::uint32_t m_version = 1, m_drawnVersion = 0, m_placedVersion = 0;
  Mat4 m_placedBy{1};
};
