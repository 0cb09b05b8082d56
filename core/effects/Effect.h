// Gives all parts of an effect one colour and one size, so that the recipes in content/Effects serve many:
//
//   <copy of="Effects/Burst" colour="#ff8040" size="1.5"/>
//
// The recipes are painted in white and greys, and made for figures of two units.
#pragma once

#include "engine/render/ParticleSystem.h"

class Effect : public Component {
 public:
  static const Class description;

  const Rgba& colour() const { return m_colour; }
  void setColour(const Rgba& colour);
  float size() const { return m_size; }
  void setSize(float size);

  void onCreated() override;

 private:
  void apply();

  struct Part {
    Ref<Renderer> renderer;
    Rgba colour;
  };
  struct Spray {  // particles have sizes and speeds of the world, whatever the scale of their object
    Ref<ParticleSystem> particles;
    Vec2 size, speed;
    float radius;
    Vec3 pull;
  };
  Rgba m_colour;
  float m_size = 1;
  Vec3 m_scale{1};  // of the object at size 1
  std::vector<Part> m_parts;
  std::vector<Spray> m_sprays;
};
