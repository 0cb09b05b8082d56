// All sprites by name, for panels that choose their pictures while the game runs.
//
//   ImageUtil::SetSprite(*icon, "Coin");
//   GameHelper::SetSpriteCustom(*icon, item->spriteName);     // and hides the image when there is no name
#pragma once

#include "engine/base/Routine.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "ui/shell/sprites/AtlasMap.h"

class ImageUtil {
 public:
  using SpriteRef = Asset<Sprite>;

  // Reads all atlases, once; asking for a sprite does it, too.
  static void LoadAll();
  static Routine LoadAllAync(Ref<Component> owner);  // one atlas a frame

  static SpriteRef GetSprite(const std::string& imageName);  // none, and a warning, when no atlas has it
  static void SetSprite(Image& image, const std::string& spriteName);
  static bool HasImage(const std::string& imageName) { return GetSprite(imageName) != nullptr; }
  // Those of one atlas, or none.
  static const AtlasMap::SpriteList* GetSpritesAt(const std::string& folderName);
  // In the order of the atlases.
  static std::vector<SpriteRef> GetSpriteWithPrefix(const std::string& prefix);
  static void AddSprite(const std::string& spriteName, SpriteRef sprite);

 private:
  static bool isLoaded();
  static void add(const AtlasMap& atlas);
  static void finish(double startedAt);
};

namespace GameHelper {

// An image without a sprite is switched off.
void SetSpriteCustom(Image& image, const std::string& spriteName);
void SetSpriteCustom(Image& image, ImageUtil::SpriteRef sprite);
void SetSpriteCustom(Button& button, const std::string& spriteName);
void SetSpriteCustom(Button& button, ImageUtil::SpriteRef sprite);

// Makes the image as large as fits into that space, in the shape of its sprite.
void setScaleBySize(Image& us, float size_x, float size_y);

}  // namespace GameHelper
