// The sprites of one atlas, as the sprite cache knows it.
#pragma once

#include "engine/base/Global.h"
#include "engine/paint/Sprite.h"

struct AtlasItem {
  std::string name, path;  // of a picture
};

class AtlasMap {
 public:
  using SpriteList = std::vector<Asset<Sprite>>;

  // The cache takes the pictures at `paths` in place of the sprites.
  static inline Global<bool> dontSerialized;

  AtlasMap() = default;
  explicit AtlasMap(const SpriteAtlas& atlas) : mAtalsName(atlas.name), spriteList(atlas.sprites) {}

  const std::string& name() const { return mAtalsName; }
  void SetName(const std::string& atlasName) { mAtalsName = atlasName; }
  Asset<Sprite> GetSpriteByName(const std::string& name) const;  // none when there is none
  void AddSprite(Asset<Sprite> sp) { spriteList.push_back(std::move(sp)); }
  void AddSprite(const std::string& name, const std::string& spPath) { paths.push_back({name, spPath}); }
  const SpriteList& Sprites() const { return spriteList; }
  const std::vector<AtlasItem>& SpriteItems() const { return paths; }

 private:
  std::string mAtalsName;
  SpriteList spriteList;
  std::vector<AtlasItem> paths;
};
