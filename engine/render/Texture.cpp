/*
 * Makes textures from files or pixels, and notes which rows the graphics card still lacks. Those
 * run from `m_firstChanged` up to, but not including, `m_endChanged`. `make` marks all rows as
 * changed, a page starts with none, and `write` widens the range.
 */
#include "engine/render/Texture.h"

#include "engine/paint/PictureRecipe.h"
#include "engine/render/PictureFiles.h"

std::shared_ptr<Texture> Texture::read(const AssetFile& file) {
  bool isPainted = file.file.extension() == ".picture";
  // Apart from painted ones, the content decides and not the extension, so a JPEG named `.png` can
  // be read too.
  std::shared_ptr<Texture> texture = isPainted ? PictureRecipe::paint(file) : decode(file.text());
  texture->repeats = true;
  return texture;
}

std::shared_ptr<Texture> Texture::make(int width, int height, std::vector<Rgba8> pixels) {
  if (width < 0 || height < 0 || pixels.size() != std::size_t(width) * std::size_t(height))
    throw std::invalid_argument(
        fmt::format("{} pixels for a picture of {} x {}", pixels.size(), width, height));
  // The constructor is protected, so `std::make_shared` cannot call it.
  std::shared_ptr<Texture> texture(new Texture);
  texture->m_width = width;
  texture->m_height = height;
  texture->m_pixels = std::move(pixels);
  texture->m_endChanged = texture->m_endFilled = height;
  return texture;
}

std::shared_ptr<Texture> Texture::makeEmpty(int width, int height) {
  return make(width, height, std::vector<Rgba8>(std::size_t(width) * std::size_t(height)));
}

std::shared_ptr<Texture> Texture::makePage(int size) {
  std::shared_ptr<Texture> page = makeEmpty(size, size);
  page->m_endChanged = page->m_endFilled = 0;
  return page;
}

std::shared_ptr<Texture> Texture::decode(std::string_view file) {
  PictureFiles::Pixels picture = PictureFiles::decode(file);
  return make(picture.width, picture.height, std::move(picture.pixels));
}

std::string Texture::encodePng() const {
  return PictureFiles::encodePng(m_width, m_height, m_pixels);
}

Rgba8 Texture::pixel(int x, int y) const {
  if (x < 0 || y < 0 || x >= m_width || y >= m_height) throw std::out_of_range("a pixel outside its picture");
  return m_pixels.at(std::size_t(y) * m_width + x);
}

void Texture::write(int x, int y, int width, int height, std::span<const Rgba8> pixels) {
  // Subtracting avoids the overflow that `x + width` could have with large numbers.
  bool isInside =
      x >= 0 && y >= 0 && width >= 0 && height >= 0 && x <= m_width - width && y <= m_height - height;
  // A `RenderTexture` has a size but no pixels, so it is refused here.
  if (!isInside || m_pixels.empty()) throw std::out_of_range("pixels written outside a picture");
  if (pixels.size() != std::size_t(width) * std::size_t(height))
    throw std::invalid_argument(fmt::format("{} pixels for a part of {} x {}", pixels.size(), width, height));
  for (int row = 0; row < height; ++row)
    std::copy_n(&pixels[std::size_t(row) * width], width, &m_pixels[std::size_t(y + row) * m_width + x]);
  // The rows next to it are smoothed into its edges, so they go along.
  int first = std::min(y, m_endFilled), end = std::min(y + height + 1, m_height);
  m_endFilled = std::max(m_endFilled, end);
  // An empty range means that nothing is waiting, so its old limits must not be mixed into the new
  // ones.
  bool isAllSeen = m_firstChanged >= m_endChanged;
  m_firstChanged = isAllSeen ? first : std::min(m_firstChanged, first);
  m_endChanged = isAllSeen ? end : std::max(m_endChanged, end);
}

std::shared_ptr<RenderTexture> RenderTexture::make(int width, int height) {
  if (width <= 0 || height <= 0) throw std::invalid_argument("a camera's picture without a size");
  auto texture = std::make_shared<RenderTexture>();
  texture->m_width = width;
  texture->m_height = height;
  return texture;
}
