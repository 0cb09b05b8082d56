// Draws an ink line around a whole figure, and around each part of it: <Ink width="0.02" colour="#5a0c14"/>
// A part of the figure that has one of its own, such as a golden weapon, keeps that.
#pragma once

#include "engine/render/Renderer.h"

class Ink : public Component {
 public:
  static const Class description;

  float width() const { return m_width; }
  const Rgba& colour() const { return m_colour; }
  void setWidth(float width);
  void setColour(const Rgba& colour);

  void onCreated() override;

 private:
  void draw();

  float m_width = 0.02f;
  Rgba m_colour = kInkColour;
  Refs<Renderer> m_parts;
};
