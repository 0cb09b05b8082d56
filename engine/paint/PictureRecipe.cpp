#include "engine/paint/PictureRecipe.h"

#include "engine/paint/ShapeReader.h"
#include "engine/render/Texture.h"

namespace {

// When a texture is seen from far away, the pixels near a part mix with the part. So these pixels get the colours
// of its edge.
constexpr int kMargin = 16;

int wrapped(int place, int size) {
  return (place % size + size) % size;
}

struct Part {
  int x = 0, y = 0;
  Bitmap bitmap;

  // The picture repeats, so what reaches over one of its edges goes on at the opposite one.
  void copyTo(Bitmap& picture, int margin) const {
    for (int row = -margin; row < bitmap.height + margin; ++row)
      for (int column = -margin; column < bitmap.width + margin; ++column)
        picture.at(wrapped(x + column, picture.width), wrapped(y + row, picture.height)) =
            pixelNear(column, row);
  }

 private:
  Rgba8 pixelNear(int column, int row) const {
    std::size_t nearest = std::size_t(std::clamp(row, 0, bitmap.height - 1)) * bitmap.width;
    return bitmap.pixels[nearest + std::clamp(column, 0, bitmap.width - 1)];
  }
};

Part readPart(const XmlFile& file, pugi::xml_node element) {
  Rect area;
  std::string name;  // a picture that is like this one can replace the part by this name
  XmlAttributes(file, element).read("name", name).read("area", area);
  if (area.width < 1 || area.height < 1)
    throw std::runtime_error(file.place(element) + ": a part without an area");
  Part part{int(area.x), int(area.y), Bitmap(int(area.width), int(area.height))};
  for (const Shape& shape : readShapes(file, element))
    shape.paint(part.bitmap, Vec2(area.width, area.height) * 0.5f, 1);
  return part;
}

}  // namespace

std::shared_ptr<Texture> PictureRecipe::paint(const AssetFile& asset) {
  XmlFile file(asset.file.string(), asset.text());
  file.completeFromModel({});
  fillIn(file.root());
  Vec2 size(0);
  XmlAttributes(file, file.root()).read("size", size);
  if (size.x < 1 || size.y < 1)
    throw std::runtime_error(file.place(file.root()) + ": a picture without a size");
  Bitmap picture(int(size.x), int(size.y));

  std::vector<Part> parts;
  for (pugi::xml_node element : file.root().children("part")) parts.push_back(readPart(file, element));
  for (int margin : {kMargin, 0})
    for (const Part& part : parts) part.copyTo(picture, margin);
  return Texture::make(picture.width, picture.height, std::move(picture.pixels));
}
