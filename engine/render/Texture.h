// A picture: from a PNG or JPEG file, painted from a description, or made at run time. Its pixels can always be read.
#pragma once

#include <span>
#include <vector>

#include "engine/storage/Resources.h"

struct Texture : Resource {
  static constexpr const char* extensions[] = {".png", ".jpg", ".jpeg", ".picture"};
  static std::shared_ptr<Texture> read(const AssetFile& file);  // the texture repeats

  // Rows run from the upper left.
  static std::shared_ptr<Texture> make(int width, int height, std::vector<Rgba8> pixels);
  static std::shared_ptr<Texture> makeEmpty(int width, int height);  // transparent
  static std::shared_ptr<Texture> makePage(int size);  // empty; nobody may show a part before it is written
  static std::shared_ptr<Texture> decode(std::string_view file);  // PNG or JPEG; throws what is wrong with it
  std::string encodePng() const;

  int width() const { return m_width; }
  int height() const { return m_height; }
  const std::vector<Rgba8>& pixels() const { return m_pixels; }  // none for a `RenderTexture`
  Rgba8 pixel(int x, int y) const;                               // from the upper left

  // A part of it, by its upper left corner. Throws when it does not lie inside.
  void write(int x, int y, int width, int height, std::span<const Rgba8> pixels);

  bool isSmooth = true;  // if not, single pixels are visible when it is shown large
  bool repeats = false;  // if not, the pixels at its edge continue without end

 protected:
  Texture() = default;
  int m_width = 0, m_height = 0;

 private:
  friend class TextureBuffer;
  std::vector<Rgba8> m_pixels;
  int m_endFilled = 0;                                    // the rows from there on show nothing yet
  mutable int m_firstChanged = 0, m_endChanged = 0;       // rows that the graphics card does not have yet
  mutable std::shared_ptr<class TextureBuffer> m_buffer;  // on the graphics card, once it was drawn
};

// A texture on which a camera draws, instead of the screen. Materials and widgets can show it.
struct RenderTexture : Texture {
  static std::shared_ptr<RenderTexture> make(int width, int height);

 private:
  friend class Target;
  mutable std::shared_ptr<class Target> m_target;
};
