// What one view shows, gathered from the renderers and put in order: as few steps as possible for what is opaque,
// from the farthest to the nearest for what can be seen through.
#pragma once

#include "engine/render/Material.h"
#include "engine/render/View.h"

struct Mesh;
class Renderer;

class DrawList {
 public:
  // Shadows are seen up to that distance from the eye.
  void begin(const View& view, float shadowReach = 0);
  const View& view() const { return m_view; }
  void take(Renderer& renderer);  // if the view reaches it

  // From `Renderer::draw`: once per mesh.
  void add(const Renderer& renderer, const Mesh& mesh, const Mat4& matrix);
  void add(const Renderer& renderer, const Mesh& mesh, const Mat4& matrix, const Rgba& tint);

  // Travels to the graphics card as it is.
  struct Body {
    Vec4 rows[3];  // of the matrix into the world
    Vec4 tint, colour, values;
    Vec4 tiling;  // of the texture, and its offset
  };
  static Body bodyOf(const Material& material, const Mat4& matrix, const Rgba& tint);
  struct Batch {  // bodies drawn by one call
    const Mesh* mesh;
    const Material* material;
    int queue;
    bool isMirrored, isOpaque, castsShadow, hasShadows;
    std::size_t first, count;
    float farEnd;  // of the nearest of them, from the eye
  };

  void sort();
  const std::vector<Body>& bodies() const { return m_bodies; }
  const std::vector<Batch>& batches() const { return m_batches; }

 private:
  struct Item {
    Batch look;
    int sortingOrder;
    float depth;
    std::size_t body;
  };
  void add(Item item, const Material& material, int queue, const Body& body);
  void addInk(Item item, int queue, const Body& line);
  static bool isBefore(const Item& a, const Item& b);
  void drawNearOnesFirst();
  static bool lookAlike(const Batch& a, const Batch& b);

  View m_view;
  float m_shadowReach = 0;
  bool m_hasShadows = false;  // on the renderer that is drawn now
  std::vector<Item> m_items;
  std::vector<Body> m_unsorted, m_bodies;
  std::vector<Batch> m_batches;
};
