// Anything flat that a canvas draws in its place among the widgets. It blocks touches to what lies behind it.
#pragma once

#include "engine/paint/FlatMesh.h"
#include "engine/ui/Widget.h"

class Motion;

class Graphic : public Widget, public Sized {
 public:
  static const Class description;

  const Rgba& colour() const { return m_colour; }
  void setColour(const Rgba& colour);
  // Apart from the colour, for what fades a widget in and out.
  float alpha() const { return m_alpha; }
  void setAlpha(float alpha);
  Motion fadeTo(float alpha, float seconds);
  Motion colourTo(const Rgba& colour, float seconds);
  // What a control does to its colour to show its state.
  void setTint(const Rgba& tint);

  bool isTouchable = true;  // off: fingers reach what lies behind

  // As it looks now, in the object's own space. Drawn anew only after a change.
  const FlatMesh& mesh();
  void redraw() { changed(); }
  const FlatMesh& meshOn(const Mat4& canvas);  // the same on its canvas, by the matrix that leads there

  void takePlace(CanvasOrder& order) override;
  void onRectResized() override { changed(); }

 protected:
  virtual void draw(FlatMesh& mesh) = 0;
  virtual bool isDrawnInPixels() const { return false; }              // and blurs when it stands between two
  void changed() { ++m_version; }                                     // what it looks like
  void sizeChanged();                                                 // and how large it would like to be
  Rgba tint() const { return m_tint.withAlpha(m_tint.a * m_alpha); }  // on every colour that is drawn

 private:
  Rgba m_colour, m_tint;
  float m_alpha = 1;
  FlatMesh m_mesh, m_meshOnCanvas;
  std::uint32_t m_version = 1, m_drawnVersion = 0, m_placedVersion = 0;
  Mat4 m_placedBy{1};
};
