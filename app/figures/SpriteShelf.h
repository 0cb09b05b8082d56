// Shows all sprites of some atlases side by side, so that a developer can check them. In a play script, `sprites Gear Skills`
// does this and takes the picture Gear.png.
#pragma once

#include "engine/scene/Component.h"

class Image;

class SpriteShelf : public Component {
 public:
  static const Class description;

  Ref<Image> cell;  // copied for each sprite; stands below this object

  void show(const std::string& atlas);
};
