// Draws a ribbon behind an object that moves, along its way in the last moments.
#pragma once

#include <deque>

#include "engine/render/Renderer.h"
#include "engine/render/Ribbon.h"

class TrailRenderer : public Renderer {
 public:
  static const Class description;

  float time = 0.4f;  // seconds; the ribbon shows the way of this time
  float width = 0.3f, endWidth = 0;
  Rgba endColour{1, 1, 1, 0};  // what its colour is multiplied with at the end

  void clear() { m_way.clear(); }

  Box bounds() const override;
  bool isEmpty() const override { return m_way.size() < 2; }
  void draw(DrawList& list) override;
  // The ribbon starts anew, without a line from the place where the object was switched off.
  void onEnabled() override;
  void onLateFrame() override;

 protected:
  const Asset<Material>& plainMaterial() const override;

 private:
  struct Step {
    Vec3 position{0};
    double when = 0;
  };
  void smoothen();
  std::deque<Step, Recycling<Step>> m_way;  // the latest first
  std::vector<Step> m_curve;                // the same without corners
  double m_now = 0;                         // seconds for which it has run
  Ribbon m_ribbon;
};
