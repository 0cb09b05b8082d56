// Draws the frames: first the picture of each running camera, in their order, then the canvas and what covers it.
//
// `Display` says whether there is a window, a hidden one, or none. The game works in the same way with each.
#pragma once

#include <functional>
#include <span>

#include "engine/base/Asset.h"
#include "engine/render/Atmosphere.h"
#include "engine/render/Display.h"
#include "engine/render/View.h"

class Renderer;
struct Material;
struct Texture;

class Graphics {
 public:
  static void start(Display display, const char* title = "");  // throws when the graphics card cannot be used
  static void stop();
  static bool isDrawing();
  static inline int samples = 0;  // of each pixel, for smooth edges; 0 lets the device decide
  static void renew();            // after a phone has emptied the graphics card

  static void draw();  // called by the frame loop
  // The last frame; none when nothing is drawn. Without a visible window, frames are drawn only when this is called.
  static Asset<Texture> picture();

  // For loading screens, so that nothing halts when it is seen for the first time.
  // Makes the graphics card ready for all kinds of bodies, a few in each call; true when all are. Those on panels have
  // neither shadows nor fog.
  static bool prepare(bool hasShadows = false, std::optional<FogMode> fog = {});
  static void send(const Texture& texture);  // to the graphics card, before it is first drawn

  // A picture that covers the whole game until another one, or none, replaces it.
  struct Cover {
    Asset<Texture> texture;
    Rect place;  // in pixels from the upper left
    Rgba colour;
  };
  static void setCover(Cover cover);

  // Inside `onImagePass`: draws the camera's finished picture once more, as the "_MainTex" of that material.
  static void drawThrough(const Material& material);

  // ---- For the canvas. Its pass runs after those of the cameras.
  static void setCanvasPass(std::function<void()> pass);
  static void setOverlayPass(std::function<void()> pass);  // runs last and covers everything

  struct FlatVertex {
    Vec3 position{0};
    Vec2 uv{0};  // in the texture, from its upper left
    Rgba8 colour{255, 255, 255, 255};
  };
  struct Clip {  // in pixels from the lower left
    int x = 0, y = 0, width = 0, height = 0;
    bool operator==(const Clip&) const = default;
  };

  // Flat triangles cover all that was drawn before them, whatever its depth is. Calls with the same texture, material and
  // clip are collected and drawn at once. Without a texture the triangles are plain; without a material they show the
  // texture times their colour.
  static void drawFlat(const Mat4& viewProjection, const Asset<Texture>& texture,
                       std::span<const FlatVertex> vertices, std::span<const std::uint16_t> triangles,
                       const Material* material = nullptr, const std::optional<Clip>& clip = {});
  static Mat4 pixelView();  // a view for corners that are given in pixels from the upper left

  // Bodies of the 3D world between flat triangles. They cover all that was drawn before them, and what follows covers
  // them. Their depth counts only among themselves.
  static void drawBodies(const View& view, std::span<Renderer* const> bodies,
                         const std::optional<Clip>& clip = {});
};
