/*
 * Keeps one table of sprites by name for the whole program and gives each sprite its picture when
 * it is first needed. Sprites::find compares the resource folders with those of the last reading
 * and lets readAtlases refill the table only if the atlas files differ too.
 */
#include "engine/paint/Sprite.h"

#include "engine/base/Console.h"
#include "engine/render/Texture.h"

namespace {

std::vector<std::filesystem::path> folders, files;  // of the atlases
std::map<std::string, Asset<Sprite>> byName;

// Games with the same atlases share their sprites: tests start hundreds of them, and pictures take long to read.
void readAtlases() {
  folders = Resources::folders();
  std::vector<std::filesystem::path> found;
  for (const std::string& path : Resources::list(SpriteAtlas::folder, SpriteAtlas::extensions))
    found.push_back(Resources::find<SpriteAtlas>(path)->file);
  // Other folders can still lead to the same files; then the table and its painted pictures stay.
  if (std::exchange(files, found) == found) return;
  byName.clear();
  for (const auto& atlas : Resources::loadAll<SpriteAtlas>(SpriteAtlas::folder))
    for (const auto& sprite : atlas->sprites)
      if (!byName.insert_or_assign(sprite->name, sprite).second)
        Console::warning("two sprites have the name \"{}\"; the last one counts", sprite->name);
}

}  // namespace

Sprite::Sprite(const Asset<Texture>& texture)
    : Sprite(texture, {0, 0, float(texture->width()), float(texture->height())}) {}

Sprite::Sprite(Asset<Texture> texture, const Rect& pixels, Vec2 pivot)
    : size(pixels.width, pixels.height), pivot(pivot) {
  // Read before the texture is moved away below. The area becomes shares: 32 pixels of a texture
  // 256 wide are 0.125.
  auto width = static_cast<float>(texture->width()), height = static_cast<float>(texture->height());
  m_picture = {std::move(texture),
               {pixels.x / width, pixels.y / height, pixels.width / width, pixels.height / height}};
}

const Picture& Sprite::picture() const {
  // The loader is taken out before it runs, so it runs at most once. If it throws, the picture
  // stays empty and later calls return it that way.
  if (m_load) m_picture = std::exchange(m_load, nullptr)();
  return m_picture;
}

Asset<Sprite> Sprites::find(const std::string& name) {
  if (folders != Resources::folders()) readAtlases();
  auto found = byName.find(name);
  return found == byName.end() ? nullptr : found->second;
}
