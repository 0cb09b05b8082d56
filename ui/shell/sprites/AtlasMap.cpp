/*
 * Searches one atlas in list order, skipping null entries; the first match wins.
 */
#include "ui/shell/sprites/AtlasMap.h"

Asset<Sprite> AtlasMap::GetSpriteByName(const std::string& name) const {
  for (const auto& sprite : spriteList)
    if (sprite && sprite->name == name) return sprite;
  return nullptr;
}
