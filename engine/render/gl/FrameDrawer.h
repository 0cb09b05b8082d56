// Draws the frames on the graphics card. `Graphics` makes one when drawing starts, and says what each call does.
#pragma once

#include "engine/render/Graphics.h"
#include "engine/render/gl/Preparation.h"
#include "engine/render/gl/Shadows.h"

class Camera;
struct RenderTexture;

class FrameDrawer {
 public:
  using Clip = std::optional<Graphics::Clip>;

  // The cameras' pictures are drawn at this share of the screen's size, and stretched. The canvas stays sharp.
  explicit FrameDrawer(float sceneSize = 1) : m_sceneSize(sceneSize) {}

  void begin();  // a new frame
  void film(const Camera& camera);
  void beginCanvas();  // what follows covers the pictures of the cameras
  void drawThrough(const Material& material);
  void drawFlat(const Mat4& viewProjection, const Asset<Texture>& texture,
                std::span<const Graphics::FlatVertex> vertices, std::span<const std::uint16_t> triangles,
                const Material* material, const Clip& clip);
  void drawBodies(const View& view, std::span<Renderer* const> bodies, const Clip& clip);
  void finish();  // shows the frame
  bool prepare(bool hasShadows, std::optional<FogMode> fog);
  void send(const Texture& texture);
  std::shared_ptr<Texture> picture() const;

 private:
  // Flat triangles that are not drawn yet, because more of the same kind may follow.
  struct Flat {
    Mat4 view{1};
    Asset<Texture> texture;
    Clip clip;
    std::vector<Painter::Corner> corners;
    std::vector<std::uint16_t> triangles;
  };

  void use(Asset<RenderTexture> film);
  void drawShadows(const Camera& camera);
  void clear(const Camera& camera);
  void addFlat(std::span<const Graphics::FlatVertex> vertices, std::span<const std::uint16_t> triangles);
  void flush(const Material* material = nullptr);
  void cover(const Asset<Texture>& texture, const Material& material, const Clip& clip);
  void useClip(const Clip& clip);

  Painter m_painter;
  Shadows m_shadows;
  Preparation m_preparation;
  Mat4 m_lampView{1};
  float m_shadowReach = 0;  // metres; 0 without shadows
  DrawList m_list;
  Flat m_flat;
  float m_sceneSize;
  bool m_hasScene = false;                                 // some camera has drawn in this frame
  Asset<RenderTexture> m_screen, m_scene, m_copy, m_film;  // `m_film` is the one that is drawn on now
};
