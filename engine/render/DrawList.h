// Collects all bodies in one view and puts them in order. Opaque bodies that look the same come together, so that one
// call draws them. See-through bodies are ordered from the farthest to the nearest.
#pragma once

#include "engine/render/Material.h"
#include "engine/render/View.h"

struct Mesh;
class Renderer;

class DrawList {
 public:
  // `pixels` is the height of the picture, and `shadowReach` the distance from the eye up to which bodies show shadows.
  void begin(const View& view, int pixels, float shadowReach = 0);
  void beginShadows(const View& view, int pixels);  // only of what throws shadows, and without colours
  const View& view() const { return m_view; }
  void take(Renderer& renderer);  // adds what it draws, if it is in view

  // `Renderer::draw` calls one of these for each mesh.
  void add(const Renderer& renderer, const Mesh& mesh, const Mat4& matrix);
  void add(const Renderer& renderer, const Mesh& mesh, const Mat4& matrix, const Rgba& tint);

  // The graphics card reads it in exactly this form.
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
    bool isMirrored, isOpaque, hasShadows;
    std::size_t first, count;
    float farEnd;  // distance from the eye to the far end of the nearest body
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
  static float alphaOf(const Material& material, const Rgba& tint);
  void add(Item item, const Material& material, int queue, const Body& body);
  void addInk(Item item, const Mesh& hull, int queue, const Body& line);
  void addShadow(Item item, const Renderer& renderer, const Mat4& matrix, const Rgba& tint, float sharpness);
  static bool isBefore(const Item& a, const Item& b);
  void drawNearOnesFirst();
  static bool lookAlike(const Batch& a, const Batch& b);

  View m_view;
  int m_pixels = 0;
  float m_shadowReach = 0;
  bool m_isOfShadows = false;
  bool m_hasShadows = false;  // whether the renderer that adds meshes now shows shadows
  std::vector<Item> m_items;
  std::vector<Body> m_unsorted, m_bodies;
  std::vector<Batch> m_batches;
};
