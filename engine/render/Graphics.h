// Draws the frames: every running camera in its order, then what lies over the scene.
//
// The picture can go to a window, to memory only, or nowhere at all; all but the drawing is the same then.
#pragma once

#include <functional>
#include <span>

#include "engine/base/Asset.h"
#include "engine/render/Display.h"
#include "engine/render/View.h"

class Renderer;
struct Material;
struct Texture;

class Graphics {
 public:
  static void start(Display display, const char* title = "");  // throws when there is no way to draw
  static void stop();
  static bool isDrawing();
  static inline int samples = 0;  // a pixel, for smooth edges; 0: as many as the device can afford
  static void renew();            // a phone took all from the graphics card and gives it back empty

  static void draw();  // for the frame loop
  // The last frame; none without drawing. What nobody sees is drawn only when it is asked for here.
  static Asset<Texture> picture();

  // Lies over the whole game until another one, or none, takes its place.
  struct Curtain {
    Asset<Texture> texture;
    Rect place;  // in pixels from the upper left
    Rgba colour;
  };
  static void setCurtain(Curtain curtain);

  // Inside `onImagePass`: draws the camera's finished picture once more, as the "_MainTex" of that material.
  static void drawThrough(const Material& material);

  // ---- For the canvas, whose pass runs after the cameras.
  static void setCanvasPass(std::function<void()> pass);
  static void setOverlayPass(std::function<void()> pass);  // over all else

  struct FlatVertex {
    Vec3 position{0};
    Vec2 uv{0};  // in the texture, from its upper left
    Rgba8 colour{255, 255, 255, 255};
  };
  struct Clip {  // in pixels from the lower left
    int x = 0, y = 0, width = 0, height = 0;
    bool operator==(const Clip&) const = default;
  };

  // Over all that was drawn before, whatever its depth. Neighbours with the same texture, material and clip are
  // drawn at once, so widgets can be handed over one by one. Without a texture it is plain; without a material it is
  // texture times colour.
  static void drawFlat(const Mat4& viewProjection, const Asset<Texture>& texture,
                       std::span<const FlatVertex> vertices, std::span<const std::uint16_t> triangles,
                       const Material* material = nullptr, const std::optional<Clip>& clip = {});
  static Mat4 pixelView();  // for corners in pixels from the upper left

  // Bodies of the 3D world in their place among flat ones: in front of all that was drawn before and behind all
  // that follows, with depth among themselves only.
  static void drawBodies(const View& view, std::span<Renderer* const> bodies,
                         const std::optional<Clip>& clip = {});
};
