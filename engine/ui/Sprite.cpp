/*
 * Wraps finished textures as sprites and finds the sprites of the atlases by name. The first find
 * loads all atlases into one shared map, and forget empties it so that the next find loads them
 * again.
 */
#include "engine/ui/Sprite.h"

#include "engine/render/Texture.h"

namespace {

struct ReadyTexture : SpriteSource {
  explicit ReadyTexture(std::shared_ptr<const Texture> texture) : held(std::move(texture)) {}
  std::shared_ptr<const Texture> texture() override { return held; }
  std::shared_ptr<const Texture> held;
};

std::map<std::string, std::shared_ptr<const Sprite>> byName;
bool hasLoaded = false;

}  // namespace

std::shared_ptr<const Sprite> Sprite::make(std::shared_ptr<const Texture> texture, const Rect& pixels,
                                           Vec2 pivot) {
  auto sprite = std::make_shared<Sprite>();
  float width = static_cast<float>(texture->width()), height = static_cast<float>(texture->height());
  sprite->size = {pixels.width, pixels.height};
  sprite->pivot = pivot;
  // The area is a share of the texture: x = 64 in a texture 256 wide becomes 0.25.
  sprite->area = {pixels.x / width, pixels.y / height, pixels.width / width, pixels.height / height};
  sprite->source = std::make_shared<ReadyTexture>(std::move(texture));
  return sprite;
}

std::shared_ptr<const Sprite> Sprites::find(const std::string& name) {
  // The flag is set before loading, so an unknown name does not load again. Of two sprites with
  // the same name, the later one stays.
  if (!std::exchange(hasLoaded, true))
    for (const auto& atlas : Resources::loadAll<SpriteAtlas>(SpriteAtlas::folder))
      for (const auto& sprite : atlas->sprites) byName[sprite->name] = sprite;
  auto found = byName.find(name);
  return found == byName.end() ? nullptr : found->second;
}

void Sprites::forget() {
  byName.clear();
  hasLoaded = false;
}
