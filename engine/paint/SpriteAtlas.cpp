/*
 * Reads an atlas file into sprites, whose pictures come from one of three sources: an area of the
 * atlas picture, a painted file or shapes. SpriteAtlas::read first has SpriteRecipes complete each
 * element, then readSprite chooses the source. Painted files and shapes are only wrapped in a
 * function here; the work is done when Sprite::picture() first asks for it, and the result goes to
 * Pages.
 */
#include "engine/paint/ShapeReader.h"
#include "engine/paint/Sprite.h"
#include "engine/paint/SpriteRecipes.h"
#include "engine/render/Texture.h"

namespace {

constexpr float kPixelsPerUnit = 2;  // sprites are sharp on screens of up to 2560 × 1440

// Rounds the size up to whole pixels, so 24.3 units become 49 pixels. The first shape is painted
// first and lies lowest.
Picture paint(Vec2 size, const std::vector<Shape>& shapes) {
  Vec2 pixels = glm::ceil(size * kPixelsPerUnit);
  Bitmap bitmap(static_cast<int>(pixels.x), static_cast<int>(pixels.y));
  for (const Shape& shape : shapes) shape.paint(bitmap, pixels * 0.5f, kPixelsPerUnit);
  return Pages::add(bitmap.width, bitmap.height, bitmap.pixels);
}

// Anything but four widths uses the first for all sides, and an empty list means no border.
Vec4 borderOf(const std::vector<float>& widths) {
  if (widths.size() == 4) return {widths[0], widths[1], widths[2], widths[3]};
  return Vec4(widths.empty() ? 0 : widths[0]);
}

// The build has painted it.
Picture load(const std::string& path) {
  auto texture = Resources::loadFresh<Texture>(path);
  return Pages::add(texture->width(), texture->height(), texture->pixels());
}

std::shared_ptr<Sprite> readSprite(const XmlFile& file, pugi::xml_node element, const Asset<Texture>& whole) {
  std::string name, painted;
  Vec2 size(0), pivot(0.5f);
  std::vector<float> border;
  Rect area;
  XmlAttributes(file, element)
      .read("name", name)
      .read("size", size)
      .read("pivot", pivot)
      .read("border", border)
      .read("area", area)
      .read("painted", painted);
  std::shared_ptr<Sprite> sprite;
  if (whole) {
    sprite = std::make_shared<Sprite>(whole, area);
  } else {
    // The shapes are read now and kept by value, because the XML file is gone by the time the
    // picture is painted.
    if (painted.empty())
      sprite = std::make_shared<Sprite>([size, shapes = readShapes(file, element)] {
        return paint(size, shapes);
      });
    else
      sprite = std::make_shared<Sprite>([painted] { return load(painted); });
    // Only for sprites without an atlas picture; the others got their size from the area.
    sprite->size = size;
  }
  sprite->name = name;
  sprite->pivot = pivot;
  sprite->border = borderOf(border);
  return sprite;
}

}  // namespace

// If an atlas has a picture, its sprites are parts of this picture. Otherwise they are painted from shapes.
std::shared_ptr<SpriteAtlas> SpriteAtlas::read(const AssetFile& asset) {
  XmlFile file(asset.file.string(), asset.text());
  auto atlas = std::make_shared<SpriteAtlas>();
  Asset<Texture> picture;
  XmlAttributes(file, file.root()).read("name", atlas->name).read("picture", picture);

  // One object for all sprites of the atlas, so the files it opens for models and copies are kept
  // between them.
  SpriteRecipes recipes(asset.path);
  for (pugi::xml_node element : file.root().children("sprite"))
    file.attempt(element, [&] {
      // Must come before readSprite, which knows neither models nor copies.
      recipes.complete(element);
      atlas->sprites.push_back(readSprite(file, element, picture));
    });
  return atlas;
}
