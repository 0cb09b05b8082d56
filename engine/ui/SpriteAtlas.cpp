/*
 * Reads an atlas from XML and gives each sprite an area in a shared texture. Without a picture
 * path, the sprites' shapes are packed into rows and painted into one bitmap; with one, the areas
 * are cut from that picture. Reading only plans the places: the sprites share a source, which
 * paints or loads its texture when it is first asked for it.
 */
#include "engine/animation/Attributes.h"
#include "engine/render/Texture.h"
#include "engine/ui/Shape.h"
#include "engine/ui/Sprite.h"

namespace {

constexpr int kWidth = 1024, kGap = 2;  // pixels

// Sprites drawn from shapes, side by side in one texture. It is painted when the first of them is shown.
struct PaintedSprites : SpriteSource {
  struct Piece {
    int x, y, width, height;
    std::vector<Shape> shapes;
  };

  std::shared_ptr<const Texture> texture() override {
    if (!painted) painted = paint();
    return painted;
  }

  std::shared_ptr<const Texture> paint() const {
    Bitmap all(kWidth, height);
    for (const Piece& piece : pieces) {
      // Each piece gets a bitmap of its own, with the origin of its shapes in the middle, so a
      // shape that is too large is not copied into the neighbours.
      Bitmap one(piece.width, piece.height);
      for (const Shape& shape : piece.shapes)
        shape.paint(one, Vec2(piece.width, piece.height) * 0.5f, pixelsPerUnit);
      for (int y = 0; y < one.height; ++y)
        std::copy_n(&one.at(0, y), one.width, &all.at(piece.x, piece.y + y));
    }
    return Texture::make(all.width, all.height, all.pixels);
  }

  // In rows, from the upper left.
  Piece& add(Vec2 size) {
    // Sizes are rounded up to whole pixels. At 2 pixels a unit, a first sprite of 100 × 50 takes
    // 200 × 100 pixels, which sets rowEnd to 202 and height to 102.
    Piece piece{rowEnd,
                row,
                static_cast<int>(std::ceil(size.x * pixelsPerUnit)),
                static_cast<int>(std::ceil(size.y * pixelsPerUnit)),
                {}};
    // A piece that does not fit begins a new row below the tallest piece so far. After the sprite
    // above, one 1000 pixels wide would end at 1202, so it goes to x = 0, y = 102.
    if (piece.x + piece.width > kWidth) piece.x = 0, piece.y = row = height;
    rowEnd = piece.x + piece.width + kGap;
    height = std::max(height, piece.y + piece.height + kGap);
    // The reference holds only until the next add, which may move the pieces in memory.
    return pieces.emplace_back(std::move(piece));
  }

  float pixelsPerUnit = 2;
  int row = 0, rowEnd = 0, height = 0;
  std::vector<Piece> pieces;
  std::shared_ptr<const Texture> painted;
};

// Sprites cut from a picture.
struct Picture : SpriteSource {
  std::shared_ptr<const Texture> texture() override {
    if (!loaded) loaded = Resources::load<Texture>(path);
    return loaded;
  }
  std::string path;
  std::shared_ptr<const Texture> loaded;
};

std::vector<Shape> readShapes(const XmlFile& file, pugi::xml_node sprite) {
  XmlReader values([&](pugi::xml_node place, const std::string& problem) { reportAt(file, place, problem); });
  std::vector<Shape> shapes;
  for (pugi::xml_node element : sprite.children()) {
    if (element.type() != pugi::node_element) continue;
    Shape& shape = shapes.emplace_back();
    // The element's name gives the kind of the shape, and its attributes fill the other fields.
    values.readText(typeOf<Shape::Kind>(), element.name(), element, &shape.kind);
    values.readFields(Shape::description, element, &shape);
  }
  return shapes;
}

Vec4 borderOf(const std::vector<float>& widths) {
  // Four widths are taken one by one. With any other number the first counts for all four sides,
  // and an empty list gives 0.
  if (widths.size() == 4) return {widths[0], widths[1], widths[2], widths[3]};
  return Vec4(widths.empty() ? 0 : widths[0]);
}

}  // namespace

std::shared_ptr<SpriteAtlas> SpriteAtlas::read(const AssetFile& asset) {
  XmlFile file(asset.file.string(), asset.text());
  auto atlas = std::make_shared<SpriteAtlas>();
  auto painted = std::make_shared<PaintedSprites>();
  auto picture = std::make_shared<Picture>();
  // If the file gives no size for its picture, dividing by 1 leaves the areas as they are written.
  Vec2 pictureSize(1);
  Attributes(file, file.root())
      .read("name", atlas->name)
      .read("picture", picture->path)
      .read("size", pictureSize)
      .read("sharpness", painted->pixelsPerUnit);

  std::vector<std::shared_ptr<Sprite>> sprites;
  for (pugi::xml_node element : file.root().children("sprite")) {
    auto sprite = std::make_shared<Sprite>();
    std::vector<float> border;
    Rect pixels;
    Attributes(file, element)
        .read("name", sprite->name)
        .read("size", sprite->size)
        .read("pivot", sprite->pivot)
        .read("border", border)
        .read("area", pixels);
    sprite->border = borderOf(border);
    if (picture->path.empty()) {
      PaintedSprites::Piece& piece = painted->add(sprite->size);
      piece.shapes = readShapes(file, element);
      pixels = Rect(piece.x, piece.y, piece.width, piece.height);
      sprite->source = painted;
    } else {
      sprite->size = {pixels.width, pixels.height};
      sprite->source = picture;
    }
    sprite->area = pixels;
    sprites.push_back(sprite);
  }
  // The height is final only after the last piece is placed, so the areas stay in pixels until
  // here.
  Vec2 whole = picture->path.empty() ? Vec2(kWidth, painted->height) : pictureSize;
  for (const auto& sprite : sprites) {
    Rect& area = sprite->area;
    area = {area.x / whole.x, area.y / whole.y, area.width / whole.x, area.height / whole.y};
  }
  atlas->sprites.assign(sprites.begin(), sprites.end());
  return atlas;
}
