// A named piece of a picture. Layouts and code know it by its name alone: <image sprite="Coin"/>.
#pragma once

#include <functional>

#include "engine/paint/Pages.h"
#include "engine/storage/Resources.h"

class Sprite {
 public:
  std::string name;
  Vec2 size{0};      // units, which are pixels on a screen of 1280 × 720
  Vec2 pivot{0.5f};  // for one in the 3D world
  Vec4 border{0};    // left, bottom, right, top: what keeps its size when the picture is stretched

  Sprite() = default;
  explicit Sprite(std::function<Picture()> load) : m_load(std::move(load)) {}
  // A piece of any texture, in its pixels from the upper left.
  Sprite(Asset<Texture> texture, const Rect& pixels, Vec2 pivot = Vec2(0.5f));

  const Picture& picture() const;  // loaded or painted when it is first shown

 private:
  mutable std::function<Picture()> m_load;
  mutable Picture m_picture;
};

// The sprites of one file below "UI/Atals/"; see content/UI/README.md.
struct SpriteAtlas : Resource {
  static constexpr const char* extensions[] = {".xml"};
  static constexpr const char* folder = "UI/Atals";
  static std::shared_ptr<SpriteAtlas> read(const AssetFile& file);

  std::string name;
  std::vector<Asset<Sprite>> sprites;
};

namespace Sprites {

Asset<Sprite> find(const std::string& name);  // in all atlases; none when there is none
void forget();                                // reads the atlases anew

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
      .load = load,
      .path = path};
};
