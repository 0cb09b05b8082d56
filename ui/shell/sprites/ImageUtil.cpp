/*
 * Keeps sprites in two caches: `atlasMapCache` answers for a whole atlas, `imageCache` for single
 * names and prefixes. Both are filled by add(), either in one go or one atlas a frame, and
 * finish() then marks the work as done. GetSprite() loads only when a name is missing, whereas the
 * atlas and prefix queries call LoadAll() first. The GameHelper functions put the results on
 * images and buttons.
 */
#include "ui/shell/sprites/ImageUtil.h"

#include "engine/base/Clock.h"
#include "engine/base/Console.h"
#include "engine/base/Global.h"
#include "engine/render/Texture.h"

namespace {

struct ImageCache {
  std::string spriteName;
  ImageUtil::SpriteRef sprite;
};

Global<std::vector<AtlasMap>> atlasMapCache;
Global<std::vector<ImageCache>> imageCache;         // in the order in which their names came first
// Indexes stay right when the vector grows, as pointers would not; entries are never removed or
// reordered.
Global<std::map<std::string, std::size_t>> places;  // in it, by name
Global<bool> HasLoaded;

std::vector<Asset<SpriteAtlas>> readAtlases() {
  auto atlases = Resources::loadAll<SpriteAtlas>(SpriteAtlas::folder);
  if (atlases.empty()) Console::warning("在Images下面没有找到图片资源");
  return atlases;
}

ImageUtil::SpriteRef readPicture(const std::string& path) {
  auto texture = Resources::load<Texture>(path);
  return texture ? std::make_shared<Sprite>(texture) : nullptr;
}

// The pointer holds only until AddSprite() appends the next entry.
ImageCache* find(const std::string& name) {
  auto place = places->find(name);
  return place == places->end() ? nullptr : &(*imageCache)[place->second];
}

}  // namespace

// A finished load that left no sprites does not count, so the next query tries again.
bool ImageUtil::isLoaded() {
  return *HasLoaded && !imageCache->empty();
}

void ImageUtil::LoadAll() {
  if (isLoaded()) return;
  double startedAt = Clock::realTime();
  auto atlases = readAtlases();
  // Leaves before the old maps are cleared and without finish(), so a later call reads again.
  if (atlases.empty()) return;
  atlasMapCache->clear();
  for (const auto& atlas : atlases) add(AtlasMap(*atlas));
  finish(startedAt);
}

Routine ImageUtil::LoadAllAync(Ref<Component>) {
  if (isLoaded()) co_return;
  double startedAt = Clock::realTime();
  auto atlases = readAtlases();
  co_await nextFrame();
  if (atlases.empty()) co_return;
  atlasMapCache->clear();
  for (const auto& atlas : atlases) {
    add(AtlasMap(*atlas));
    co_await nextFrame();
  }
  finish(startedAt);
}

void ImageUtil::add(const AtlasMap& atlas) {
  atlasMapCache->push_back(atlas);
  if (*AtlasMap::dontSerialized) {
    for (const AtlasItem& item : atlas.SpriteItems())
      if (!item.name.empty()) AddSprite(item.name, readPicture(item.path));
  } else {
    for (const SpriteRef& sprite : atlas.Sprites())
      if (sprite) AddSprite(sprite->name, sprite);
  }
}

void ImageUtil::finish(double startedAt) {
  Console::information("加载图片资源，使用了 {}s", Clock::realTime() - startedAt);
  // Comes after the caches have taken their sprites, which are thus still in use.
  Resources::releaseUnused();
  *HasLoaded = true;
}

// Once loading is done, LoadAll() returns at once, so an unknown name costs a second lookup and a
// warning.
ImageUtil::SpriteRef ImageUtil::GetSprite(const std::string& imageName) {
  if (!find(imageName)) LoadAll();
  if (ImageCache* image = find(imageName)) return image->sprite;
  Console::warning("在Images文件夹下面没有找到:{}的图片资源,尝试更新图片资源或者检查是否资源丢失", imageName);
  return nullptr;
}

void ImageUtil::SetSprite(Image& image, const std::string& spriteName) {
  image.setSprite(GetSprite(spriteName));
}

// The result points into `atlasMapCache`, so use it before the cache changes. Of two atlases with
// the same name, the first is taken.
const AtlasMap::SpriteList* ImageUtil::GetSpritesAt(const std::string& folderName) {
  LoadAll();
  auto atlas = std::ranges::find(*atlasMapCache, folderName, &AtlasMap::name);
  return atlas == atlasMapCache->end() ? nullptr : &atlas->Sprites();
}

std::vector<ImageUtil::SpriteRef> ImageUtil::GetSpriteWithPrefix(const std::string& prefix) {
  LoadAll();
  std::vector<SpriteRef> found;
  for (const ImageCache& image : *imageCache)
    if (image.spriteName.starts_with(prefix)) found.push_back(image.sprite);
  return found;
}

// A known name gets the new sprite but keeps its place: with Coin at 0 and Star at 1, a second
// Coin replaces the sprite at 0. Prefix searches thus keep their order.
void ImageUtil::AddSprite(const std::string& spriteName, SpriteRef sprite) {
  if (ImageCache* image = find(spriteName)) {
    image->sprite = std::move(sprite);
    return;
  }
  (*places)[spriteName] = imageCache->size();
  imageCache->push_back({spriteName, std::move(sprite)});
}

// An empty name skips the lookup, and with it the warning and a possible load.
void GameHelper::SetSpriteCustom(Image& image, const std::string& spriteName) {
  SetSpriteCustom(image, spriteName.empty() ? nullptr : ImageUtil::GetSprite(spriteName));
}

// Without a sprite the image is only switched off and keeps its former picture.
void GameHelper::SetSpriteCustom(Image& image, ImageUtil::SpriteRef sprite) {
  image.setEnabled(sprite != nullptr);
  if (sprite) image.setSprite(std::move(sprite));
}

void GameHelper::SetSpriteCustom(Button& button, const std::string& spriteName) {
  SetSpriteCustom(button, spriteName.empty() ? nullptr : ImageUtil::GetSprite(spriteName));
}

// A button whose target is not an Image is left as it is.
void GameHelper::SetSpriteCustom(Button& button, ImageUtil::SpriteRef sprite) {
  if (auto image = dynamic_cast<Image*>(button.target().get())) SetSpriteCustom(*image, std::move(sprite));
}

// The smaller factor decides: 200 by 100 in a space of 100 by 100 gives 0.5, so 100 by 50. Small
// sprites are enlarged, too. The check for zero comes first because the size is a divisor.
void GameHelper::setScaleBySize(Image& us, float size_x, float size_y) {
  Vec2 natural = us.naturalSize(0);
  if (natural.x <= 0 || natural.y <= 0) return;
  us.rectangle().setSize(natural * std::min(size_x / natural.x, size_y / natural.y));
}
