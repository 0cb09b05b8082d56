// A small picture with a name, by which layouts and code find it: <image sprite="Coin"/>
#pragma once

#include <functional>

#include "engine/paint/Pages.h"
#include "engine/storage/Resources.h"

class Sprite {
 public:
  std::string name;
  Vec2 size{0};      // canvas units
  Vec2 pivot{0.5f};  // the point that lies at the object's position, for a sprite in the 3D world
  Vec4 border{0};    // left, lower, right and upper border, whose width stays when the picture is stretched

  Sprite() = default;
  explicit Sprite(std::function<Picture()> load) : m_load(std::move(load)) {}
  explicit Sprite(const Asset<Texture>& texture);  // all of it
  // A part of a texture. Its place is given in pixels from the upper left corner.
  Sprite(Asset<Texture> texture, const Rect& pixels, Vec2 pivot = Vec2(0.5f));

  const Picture& picture() const;  // the first call loads or paints it

 private:
  mutable std::function<Picture()> m_load;
  mutable Picture m_picture;
};

// All sprites of a file in "UI/Atals/". See content/UI/README.md. The build paints them: an .sprites file has a picture
// for each sprite in place of its shapes.
struct SpriteAtlas : Resource {
  static constexpr const char* extensions[] = {".sprites", ".xml"};
  static constexpr const char* folder = "UI/Atals";
  static std::shared_ptr<SpriteAtlas> read(const AssetFile& file);

  std::string name;
  std::vector<Asset<Sprite>> sprites;
};

namespace Sprites {

Asset<Sprite> find(const std::string& name);  // none if no atlas has it

}  // namespace Sprites

template <>
struct TypeOf<Asset<Sprite>> {
  using Held = Asset<Sprite>;
  static bool load(void* sprite, const std::string& name) {
    Held& held = *static_cast<Held*>(sprite);
    held = name.empty() ? nullptr : Sprites::find(name);
    return held || name.empty();
  }
  static std::string path(const void* sprite) {
    const Held& held = *static_cast<const Held*>(sprite);
    return held ? held->name : std::string();
  }

  static constexpr Type type{
      .kind = Type::Kind::Asset,
      .name = "sprite",
      .make = types::make<Held>,
      .assign = types::assign<Held>,
      .equal = types::equal<Held>,
      .targetClass = &typeid(Sprite),
      .load = load,
      .path = path};
};
