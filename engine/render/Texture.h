#pragma once
#include "engine/storage/Resources.h"
struct Texture : Asset {
  static constexpr const char* extensions[] = {".png"};
  static std::shared_ptr<Texture> read(const AssetFile&) { return nullptr; }
  static std::shared_ptr<Texture> make(int w, int h, const std::vector<Rgba8>& p) { auto t = std::make_shared<Texture>(); t->w = w; t->h = h; t->pixels = p; return t; }
  static std::shared_ptr<Texture> makeEmpty(int w, int h) { return make(w, h, std::vector<Rgba8>(w * h)); }
  void write(int x, int y, int width, int height, const std::vector<Rgba8>& p) { for (int r = 0; r < height; ++r) std::copy_n(&p[r * width], width, &pixels[(y + r) * w + x]); }
  int width() const { return w; }
  int height() const { return h; }
  int w, h; std::vector<Rgba8> pixels;
};
