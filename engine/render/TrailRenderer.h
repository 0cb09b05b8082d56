// A ribbon behind whatever moves, as long as its way in the last moments.
#pragma once

#include <deque>

#include "engine/render/Mesh.h"
#include "engine/render/Renderer.h"

class TrailRenderer : public Renderer {
 public:
  static const Class description;

  float time = 0.4f;  // its length in seconds
  float width = 0.3f, endWidth = 0;
  Rgba endColour{1, 1, 1, 0};  // what its colour is multiplied with at the end

  void clear() { m_way.clear(); }

  Box bounds() const override;
  bool isEmpty() const override { return m_way.size() < 2; }
  void draw(DrawList& list) override;
  void onEnabled() override;  // with no streak from where it was switched off
  void onLateFrame() override;

 protected:
  const Asset<Material>& plainMaterial() const override;

 private:
  struct Step {
    Vec3 position{0};
    double when = 0;
  };
  void smoothen();
  std::deque<Step> m_way;     // the latest first
  std::vector<Step> m_curve;  // the same without corners
  Mesh m_ribbon;
  std::vector<Vec3> m_positions;
  std::vector<Vec2> m_uvs;
  std::vector<Rgba8> m_colours;
  std::vector<int> m_triangles;
};
