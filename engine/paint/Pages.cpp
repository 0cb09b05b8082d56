#include "engine/paint/Pages.h"

#include "engine/render/Texture.h"

namespace {

constexpr int kSize = 1024, kGap = 2;

std::shared_ptr<Texture> page;  // the page that gets the next picture; it is filled in rows
int column = 0, row = 0, rowEnd = 0;

void makeRoom(int width, int height) {
  if (column + width > kSize) column = 0, row = rowEnd;
  if (page && row + height <= kSize) return;
  page = Texture::makePage(kSize);
  column = row = rowEnd = 0;
}

}  // namespace

Picture Pages::add(int width, int height, std::span<const Rgba8> pixels) {
  if (width > kSize || height > kSize) return {Texture::make(width, height, {pixels.begin(), pixels.end()})};
  makeRoom(width, height);
  page->write(column, row, width, height, pixels);
  constexpr float kShare = 1.0f / kSize;
  Picture picture{page, {column * kShare, row * kShare, width * kShare, height * kShare}};
  column += width + kGap;
  rowEnd = std::max(rowEnd, row + height + kGap);
  return picture;
}

const Picture& Pages::white() {
  static const Picture picture = [] {
    constexpr int kSide = 4;
    std::vector<Rgba8> pixels(kSide * kSide, Rgba8{255, 255, 255, 255});
    Picture whole = add(kSide, kSide, pixels);
    // Only the point in the middle is used, since the edges could mix with the neighbours.
    return Picture{whole.texture, {whole.area.centre().x, whole.area.centre().y, 0, 0}};
  }();
  return picture;
}
